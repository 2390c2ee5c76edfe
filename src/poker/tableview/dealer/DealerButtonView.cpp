/*
 * Puts the dealer button at the point its player's seat names. Whether the image was visible
 * before decides if it jumps there or slides.
 */
#include "poker/tableview/dealer/DealerButtonView.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/tableview/player/PlayerView.h"
#include "poker/tableview/seats/SeatView.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

DealerButtonView::DealerButtonView(const Ref<gpu::Texture>& texture)
    : image_(addPiece(*this, ImageFactory::create(texture))) {
    // Rounded down to a whole number: a width of 33 gives 16.
    image_->setPivotX(std::trunc(image_->width() / 2));
    image_->setPivotY(std::trunc(image_->height() / 2));
    image_->setVisible(false);
}

void DealerButtonView::setPlayer(const Ref<PlayerView>& player) {
    const auto seat = player ? player->seat() : nullptr;
    // Must be read before the next line overwrites it.
    const bool slides = image_->visible();
    image_->setVisible(seat != nullptr);
    if (!seat) return;
    const SeatInfo& info = seat->info;
    // A slide still under way would go on pulling the button to the old seat.
    motion::mainClock().removeTweens(this);
    if (!slides) return setPosition(*this, info.dealerBtnX, info.dealerBtnY);
    motion::animate(self(this), 0.5, "easeInOut").to(display::X, info.dealerBtnX).to(display::Y, info.dealerBtnY);
}

}  // namespace poker
