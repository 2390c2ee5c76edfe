#include "poker/tableview/seats/FakeFriendView.h"

#include "poker/assets/AssetID.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageFactory.h"
#include "poker/toolkit/pictures/ImageUtils.h"
#include "poker/tracking/Tracker.h"

namespace poker {

template <class T> Ref<T> FakeFriendView::put(const Ref<T>& child, double x, double y) {
    addPiece(*this, child, {.x = x, .y = y});
    return child;
}

void FakeFriendView::init() {
    const auto picture = [this](std::string_view id, double x, double y) {
        return put(ImageFactory::createByTextureId(id), x, y);
    };
    const auto background = picture(AssetID::GAME_FAKE_FRIEND_BG_TEXTURE, 0, 0);
    const double side = scaleValue(100);
    icon_ = put(make<PlayerIcon>(DynamicTextureFactory::getTextureFromColor(side, side, 0)), 7, 25);
    const auto call = ButtonFactory::create(on(this, &FakeFriendView::onCall),
                                            Strings::getString("FAKE_FRIEND_VIEW_CALL_TO_TABLE"), CALL_BUTTON);
    call->setAutoFlatten(false);
    call->mMaxWidth = scaleValue(92);
    put(call, 3, 125);
    picture(AssetID::GAME_FAKE_FRIEND_AVA_SHADOW_TEXTURE, 6, 67);
    picture(AssetID::GAME_FAKE_FRIEND_ONLINE_TEXTURE, 30, 112);
    name_ = put(LabelFactory::create({}, NAME_LABEL), 0, 4);
    name_->setWidth(scaleValue(110));
    put(LabelFactory::create(Strings::getString("FAKE_FRIEND_VIEW_ONLINE"), ONLINE_LABEL), 38, 106);
    setWidth(background->width());
    setHeight(background->height());
    Control::init();
}

void FakeFriendView::setFbFriendDescription() {
    friend_ = invitations_->fakeFbFriendDescription();
    if (!friend_) return;
    friend_->getName(on(this, &FakeFriendView::setName));
    friend_->getPhoto(on(this, &FakeFriendView::setIcon));
    Tracker::track("fake_friend_show", {}, Value::map({{"soc_id", friend_->socId()}}));
}

void FakeFriendView::setIcon(const Ref<Picture>& photo) {
    const double side = scaleValue(100);
    icon_->setIcon(gpu::Texture::fromBitmap(
        resizeImage(*photo, static_cast<unsigned>(side), static_cast<unsigned>(side), ResizeStyle::CROP)));
}

void FakeFriendView::onCall() {
    if (!friend_) return;
    invitations_->sendRequests({friend_->socId()});
    Tracker::track("fake_friend_button_click", {}, Value::map({{"soc_id", friend_->socId()}}));
}

}  // namespace poker
