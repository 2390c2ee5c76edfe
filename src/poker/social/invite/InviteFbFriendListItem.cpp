/*
 * Draws a social friend as a button with his name and, unless he is in the picked list, his photo.
 * The row's data is an index into the friend descriptions; name and photo arrive through callbacks
 * and are taken only if the row still shows the same friend.
 */
#include "poker/social/invite/InviteFbFriendListItem.h"

#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Texts.h"

namespace poker {

void InviteFbFriendListItem::initialize() {
    button_ = addButton(
        *this, on(this, &InviteFbFriendListItem::onTap), "",
        isPicked_ ? "InviteFbFriendListItemRenderer_BUTTON_STYLE" : "InviteFbFriendListLeftItemRenderer_BUTTON_STYLE");
    button_->setTriggeredSoundId("ZRpoker_markers");
    // The button knows its size only after validation, and the row takes its own size from it.
    button_->validate();
    setMeasuredSize(button_->width(), button_->height());

    name_ = addPiece(*this, LabelFactory::create("", "LABEL_HELVETICA_NEUE_CYR_MEDIUM_FONT_24_FFFFFF_LEFT"));
    if (isPicked_) return;
    photo_ = make<UserIcon>(scaleValue(64));
    photo_->setTouchable(false);
    addPiece(*this, photo_, {.x = 5, .y = 4});
}

void InviteFbFriendListItem::update() {
    const auto description = friendDescriptions_->getDescription(data().as<int>());
    if (!description) return;
    // Set before the requests, since each answer carries this id and is compared with it. Without
    // that, a late answer could put one friend's name on another's row.
    socId_ = description->socId();
    name_->setText("");
    description->getName(on(this, &InviteFbFriendListItem::setName).with(socId_));
    if (!photo_) return;
    photo_->setIconTexture(nullptr);
    description->getPhoto(on(this, &InviteFbFriendListItem::setPhoto).with(socId_));
}

void InviteFbFriendListItem::setName(const std::string& firstName, const std::string&, const std::string& socId) {
    if (socId != socId_) return;
    name_->setText(limit(firstName, 7, "…", 2));
    name_->validate();
    // With a photo, which ends at 5 + 64 = 69, the name starts at 76; without one, at 16.
    setPosition(*name_, scaleValue(photo_ ? 76 : 16), std::trunc((height() - name_->height()) / 2));
}

void InviteFbFriendListItem::setPhoto(const Ref<Picture>& photo, const std::string& socId) {
    if (socId == socId_) photo_->setIconBitmapData(photo);
}

}  // namespace poker
