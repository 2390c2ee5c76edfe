/*
 * Tracks the cell nearest to the middle while the row scrolls, and slides to it if scrolling ends
 * elsewhere.
 */
#include "poker/profile/Carousel.h"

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
    if (changes(current_, static_cast<int>(std::round(horizontalScrollPosition() / cellWidth_))))
        emit(EVENT_CHANGE_CURRENT_ITEM);
    // Sent after current_ is settled, so listeners read an index and a nearness that belong
    // together.
    emit(EVENT_CHANGE_CURRENT_ITEM_POSITION);
}

void Carousel::snap() {
    // The tolerance keeps a rounding remainder from starting one more slide.
    if (std::abs(horizontalScrollPosition() - current_ * cellWidth_) > 0.001) goTo(current_);
}

}  // namespace poker
