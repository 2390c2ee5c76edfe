/*
 * Lays two pictures over the screen and slides them sideways as acceleration events arrive. The
 * constructor scales and centres both, then subscribes tilt(), which turns a reading into a pixel
 * offset and gives each picture its own share. Tweens on the main clock do the moving, so
 * dispose() takes them off before the container goes.
 */
#include "poker/lobby/ParallaxLayer.h"

#include "platform/base/Numbers.h"
#include "platform/device/Application.h"
#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/core/screen/Scale.h"
#include "poker/core/screen/Scaler.h"
#include "poker/layout/IPositions.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

constexpr double OFFSET_FOR_G = 100, LEAST_CHANGE = 2, TIME = 0.08;  // device pixels, seconds

// The pictures hang over the edges of the layout, and the screen may be larger than that.
Ref<display::DisplayObject> centred(std::string_view textureId) {
    const double width = RelativePlacer::getWidth(), height = RelativePlacer::getHeight();
    const double larger = std::max({width / scaleValue(TABLET_WIDTH), height / scaleValue(TABLET_HEIGHT), 1.0});
    const auto image = ImageFactory::createByTextureId(textureId);
    image->setScale(larger);
    // The pivot counts in unscaled picture pixels, hence the division: 1500 wide at scale 1.25 on
    // a 1280 screen leaves 220 over, half is 110, so the pivot is 88.
    image->setPivotX(base::roundHalfUp((image->width() - width) / 2) / larger);
    return image;
}

void move(const Ref<display::DisplayObject>& image, double x) {
    // A tween still running would pull x towards the older target.
    motion::mainClock().removeTweens(image);
    motion::animate(image, TIME).to(display::X, std::trunc(x));
}

}  // namespace

ParallaxLayer::ParallaxLayer() {
    const auto& bg = inject<IPositions>()->lobbyScreenDescription.bg;
    back_ = centred(bg.textureId1);
    front_ = centred(bg.textureId2);
    front_->setY(base::roundHalfUp(RelativePlacer::getHeight() - front_->height()));
    addChild(back_);
    addChild(front_);
    device::Application::current().addEventListener(device::ACCELERATION, on(this, &ParallaxLayer::tilt));
}

void ParallaxLayer::dispose() {
    motion::mainClock().removeTweens(back_);
    motion::mainClock().removeTweens(front_);
    Container::dispose();
}

void ParallaxLayer::tilt(double acceleration) {
    const double offset = std::trunc(acceleration * OFFSET_FOR_G);
    if (std::abs(std::exchange(lastOffset_, offset) - offset) < LEAST_CHANGE) return;
    // An acceleration of 0.5 gives an offset of 50: the back goes to 25, the front to 10.
    move(back_, offset * 0.5);
    move(front_, offset * 0.2);
}

}  // namespace poker
