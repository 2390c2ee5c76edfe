#include "poker/social/friends/PlayerNewsView.h"

#include "platform/base/Convert.h"
#include "poker/core/time/ServerTimeModel.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

PlayerNewsView::PlayerNewsView(std::string_view title, const Value& player) : player_(player), titleText_(title) {}

void PlayerNewsView::initialize() {
    initBg("popups/_stuff/style5/popup-background-3");
    initTitle("base-popup-view-title-label-5-style", titleText_);
    initCloseButton("base-popup-view-close-button-2-style");

    const auto frame = inject<AssetsProxy>()->getTexture("popups/join-your-friend/avatar/border");
    icon_ = make<UserIcon>(frame ? frame->width() : scaleValue(170));
    icon_->setVip(base::real(player_, "vipExpiration") > inject<IServerTimeModel>()->getServerTime());
    addPiece(*contentLayer_, icon_, {.x = 28, .y = 84});
    loader_->loadImage(base::text(player_, "photo").value_or(""), on(this, &PlayerNewsView::onPhoto));
    hideDuringAnimation();
}

Ref<MButton> PlayerNewsView::addButton(std::string_view event, std::string_view text, std::string_view style,
                                       const PictureBox& box) {
    return poker::addButton(*contentLayer_, emitting(event), text, style, box, *box.width - 40);
}

void PlayerNewsView::draw() {
    BasePopupView::draw();
    drawTitle(16);
}

void PlayerNewsView::drawCloseButton() {
    closeBtn_->validate();
    setPosition(*closeBtn_, width() - closeBtn_->width() + scaleValue(5), scaleValue(-5));
}

}  // namespace poker
