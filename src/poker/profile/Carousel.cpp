#include "poker/profile/Carousel.h"

#include "poker/core/screen/Scale.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void Carousel::init() {
    const double side = (width_ - cellWidth_) / 2;  // lets the first and the last one reach the middle
    setWidth(width_);
    setLayout({.kind = kit::Layout::HORIZONTAL, .left = side, .right = side});
    setAxes(kit::Axis::ON, kit::Axis::OFF);
    setSelectable(false);
    addEventListener(kit::SCROLL_COMPLETE, on(this, &Carousel::snap));
    MList::init();
}

double Carousel::nearness() const {
    return 1 - std::abs(horizontalScrollPosition() - current_ * cellWidth_) / (cellWidth_ / 2);
}

void Carousel::goTo(int index, double seconds) { scrollTo(index * cellWidth_, NAN, seconds); }

void Carousel::scrolled() {
    MList::scrolled();
    const int before = std::exchange(current_, static_cast<int>(std::round(horizontalScrollPosition() / cellWidth_)));
    if (current_ != before) emit(EVENT_CHANGE_CURRENT_ITEM);
    emit(EVENT_CHANGE_CURRENT_ITEM_POSITION);
}

void Carousel::snap() {
    if (std::abs(horizontalScrollPosition() - current_ * cellWidth_) > 0.001) goTo(current_);
}

double screenMargin(const display::DisplayObject& shop) {
    return std::max(0.0, (RelativePlacer::getWidth() - shop.width()) / 2);
}

std::array<Ref<display::Image>, 2> edgeShadows(const display::DisplayObject& shop) {
    std::array<Ref<display::Image>, 2> shadows;
    const double margin = screenMargin(shop);
    for (const bool isRight : {false, true}) {
        const auto shadow = ImageFactory::createByTextureId("popups/avatars/bg-shadow", isRight);
        shadow->setX(isRight ? shop.width() - shadow->width() : -margin);
        shadow->setWidth(shadow->width() + margin);
        shadow->setHeight(shop.height());
        shadows[isRight] = shadow;
    }
    return shadows;
}

}  // namespace poker
