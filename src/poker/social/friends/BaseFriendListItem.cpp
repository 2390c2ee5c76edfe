/*
 * Builds the part that friend rows have in common and keeps it up to date. A row receives its
 * friend through setData and listens to him; his change event only marks the row's data as
 * invalid, and update then writes his values into the pieces that initialize has made. Taps travel
 * the other way, as bubbling events that carry the friend.
 */
#include "poker/social/friends/BaseFriendListItem.h"

#include "poker/popups/PopupManager.h"
#include "poker/popups/UsersProfileStartInfoVO.h"
#include "poker/toolkit/format/Texts.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void BaseFriendListItem::setData(const Any& data) {
    who_ = data.as<Ref<FriendDescription>>();
    // Listening to the friend himself lets a photo that arrives late, or a note that runs out,
    // redraw the row without new data from the list.
    heard_.follow(who_, {{kit::CHANGE, on(this, &BaseFriendListItem::redraw)}});
    BaseListItem::setData(data);
}

void BaseFriendListItem::initialize() {
    addImage(*this, look_.background);
    setMeasuredSize(scaleValue(look_.width), scaleValue(look_.height));
    icon_ = addPiece(*this, make<UserIcon>(scaleValue(look_.iconSize)), {.x = look_.iconX, .y = look_.iconY});
    // With the default look the texts start at 12 + 70 + 12 = 94.
    const double x = look_.iconX + look_.iconSize + 12;
    name_ = addLabel(*this, "", look_.nameStyle, {.x = x, .y = 6}, look_.nameWidth);
    stack_ = addLabel(*this, "", look_.stackStyle, {.x = x, .y = 52});

    // An invisible button over photo and name: it has no text or style, and the empty texture of
    // 300 by 85 gives it its size.
    const auto profile = addButton(SHOW_FRIEND_INFO_EVENT, "", "", {});
    profile->setSkin(ImageFactory::create(DynamicTextureFactory::getTextureEmpty(scaleValue(300), scaleValue(85))));
}

void BaseFriendListItem::update() {
    icon_->setVip(who_->vipActive);
    // The last picture is remembered, so a redraw for another reason does not set the same one
    // again.
    if (changes(photo_, who_->photo)) icon_->setIconBitmapData(photo_);
    name_->setText(limit(who_->name, look_.nameLength, "…"));
    stack_->setText(who_->stack);
}

Ref<MButton> BaseFriendListItem::addButton(std::string_view event, std::string_view text, std::string_view style,
                                           const PictureBox& box, double maxWidth) {
    // The event name is bound to the handler, so one raise serves every button. The prefix is
    // needed because this method hides the free function of the same name.
    return poker::addButton(*this, on(this, &BaseFriendListItem::raise).with(std::string(event)), text, style, box,
                            maxWidth);
}

void openFriendProfile(const FriendDescription& who, std::string_view place) {
    inject<PopupManager>()->openPopup("user-profile-popup",
                                      make<UsersProfileStartInfoVO>(who.friendProfileVO()->userId, std::string(place)));
    Tracker::track("show_friend_info", place, Value::map({{"profile_opening_place", place}}));
}

}  // namespace poker
