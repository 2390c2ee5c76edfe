/*
 * Plays a smile in a clear box of the plate's size. Each new texture drops the tweens of the one
 * before and starts again from small and transparent.
 */
#include "poker/tableview/player/SmileIcon.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

namespace {

Ref<display::Image> clearPicture(double width, double height) {
    return ImageFactory::create(DynamicTextureFactory::getTextureEmpty(scaleValue(width), scaleValue(height)));
}

}  // namespace

SmileIcon::SmileIcon() {
    addPiece(*this, clearPicture(105, 150));  // as large as the plate that it covers
    smile_ = addPiece(*this, clearPicture(60, 60), {.x = 52, .y = 75});
    // With the pivot in its middle the smile grows from the centre of the box, not from a corner.
    smile_->setPivotX(smile_->width() / 2);
    smile_->setPivotY(smile_->height() / 2);
}

void SmileIcon::setIconTexture(const Ref<gpu::Texture>& texture) {
    smile_->setTexture(texture);
    motion::mainClock().removeTweens(smile_);
    smile_->setScale(0.5);
    smile_->setAlpha(0);
    motion::animate(smile_, 0.5, "easeOut").to(display::ALPHA, 1);
    motion::animate(smile_, 0.5, "easeOutBack").to(display::SCALE, 1.3);
    // Waits 1.8 and fades for 0.2, so it ends 2 seconds after the picture came; SpeakerView closes
    // a smile 2 seconds after the request.
    motion::animate(smile_, 0.2, "easeOut").to(display::ALPHA, 0).to(display::SCALE, 0.5).delay(1.8);
}

}  // namespace poker
