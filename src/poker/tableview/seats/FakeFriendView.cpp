/*
 * Builds a card with a friend's picture, name and call button, and fills it when
 * setFbFriendDescription is called. The invitation service supplies the friend, whose name and
 * photo come back through callbacks. The friend is kept, because the button sends the request to
 * him.
 */
#include "poker/tableview/seats/FakeFriendView.h"

#include "poker/assets/AssetID.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageUtils.h"
#include "poker/tracking/Tracker.h"

namespace poker {

FakeFriendView::FakeFriendView() {
    const auto background = addImage(*this, AssetID::GAME_FAKE_FRIEND_BG_TEXTURE);
    const double side = scaleValue(100);
    icon_ =
        addPiece(*this, make<PlayerIcon>(DynamicTextureFactory::getTextureFromColor(side, side, 0)), {.x = 7, .y = 25});
    addButton(*this, on(this, &FakeFriendView::onCall), Strings::getString("FAKE_FRIEND_VIEW_CALL_TO_TABLE"),
              CALL_BUTTON, {.x = 3, .y = 125}, 92)
        ->setAutoFlatten(false);
    addImage(*this, AssetID::GAME_FAKE_FRIEND_AVA_SHADOW_TEXTURE, {.x = 6, .y = 67});
    addImage(*this, AssetID::GAME_FAKE_FRIEND_ONLINE_TEXTURE, {.x = 30, .y = 112});
    name_ = addText<kit::Label>(*this, {}, NAME_LABEL, 0, 4, 110);
    addPiece(*this, LabelFactory::create(Strings::getString("FAKE_FRIEND_VIEW_ONLINE"), ONLINE_LABEL),
             {.x = 38, .y = 106});
    // The card takes its size from the background; SeatView::setSitPos needs it to centre the
    // card.
    setWidth(background->width());
    setHeight(background->height());
}

void FakeFriendView::setFbFriendDescription() {
    friend_ = invitations_->fakeFbFriendDescription();
    // Without a friend the name and picture stay as they were, and nothing is tracked.
    if (!friend_) return;
    friend_->getName(on(this, &FakeFriendView::setName));
    friend_->getPhoto(on(this, &FakeFriendView::setIcon));
    Tracker::track("fake_friend_show", {}, Value::map({{"soc_id", friend_->socId()}}));
}

void FakeFriendView::setIcon(const Ref<Picture>& photo) {
    const double side = scaleValue(100);
    // Cropped to the same scaled square as the placeholder, so a photo that is not square is not
    // stretched.
    icon_->setIcon(gpu::Texture::fromBitmap(
        resizeImage(*photo, static_cast<unsigned>(side), static_cast<unsigned>(side), ResizeStyle::CROP)));
}

void FakeFriendView::onCall() {
    // The button can be pressed before a friend has been set; then nothing is sent.
    if (!friend_) return;
    invitations_->sendRequests({friend_->socId()});
    Tracker::track("fake_friend_button_click", {}, Value::map({{"soc_id", friend_->socId()}}));
}

}  // namespace poker
