/*
 * Lays out the frame shared by popups about one player: background, title, close button and his
 * icon, with the photo loaded afterwards. Derived views call this initialize first and then add
 * their own texts and buttons, whose events the view emits.
 */
#include "poker/social/friends/PlayerNewsView.h"

#include "platform/base/Convert.h"
#include "poker/core/time/ServerTimeModel.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

PlayerNewsView::PlayerNewsView(std::string_view title, const Value& player) : player_(player), titleText_(title) {}

void PlayerNewsView::initialize() {
    initBg("popups/_stuff/style5/popup-background-3");
    initTitle("base-popup-view-title-label-5-style", titleText_, 16);
    initRoundCloseButton();

    const auto frame = inject<AssetsProxy>()->getTexture("popups/join-your-friend/avatar/border");
    // Must exist before the photo is requested, because onPhoto writes into it. Without the
    // frame's texture the icon is 170 units wide.
    icon_ = make<UserIcon>(frame ? frame->width() : scaleValue(170));
    // An expiry time that has passed on the server's clock gives no VIP mark.
    icon_->setVip(base::real(player_, "vipExpiration") > inject<IServerTimeModel>()->getServerTime());
    addPiece(*contentLayer_, icon_, {.x = 28, .y = 84});
    loader_->loadImage(base::text(player_, "photo").value_or(""), on(this, &PlayerNewsView::onPhoto));
    hideDuringAnimation();
}

std::string PlayerNewsView::firstName() const { return base::text(player_, "first_name").value_or(""); }

void PlayerNewsView::addInfo(std::string_view text) {
    addLabel(*contentLayer_, text, "LABEL_HELVETICA_NEUE_FONT_CYR_30_FFFFFF_BOLD_LEFT", {.x = TEXT_X, .y = 130}, 322);
}

void PlayerNewsView::addButton(std::string_view event, std::string_view text, std::string_view style,
                               const PictureBox& box) {
    // The box must have a width, as it is dereferenced here. The text gets 40 units less: 346 of
    // 386.
    poker::addButton(*contentLayer_, emitting(event), text, style, box, *box.width - 40);
}

}  // namespace poker
