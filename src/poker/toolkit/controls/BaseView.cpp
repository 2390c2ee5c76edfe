/*
 * Keeps a wished-for parent from construction until init(), which adds the view to it, and lets go
 * of children and theme on dispose().
 */
#include "poker/toolkit/controls/BaseView.h"

namespace poker {

BaseView::BaseView(Ref<PokerTheme> theme, display::Container* parent, double x, double y)
    : theme_(std::move(theme)), joins_(parent) {
    setX(x), setY(y);
}

void BaseView::init() {
    AutoFlattenControl::init();
    // Cleared as it is used, so a second init() would not join again.
    if (joins_) std::exchange(joins_, nullptr)->addChild(self(this));
}

// A child at x 10 with width 50 gives 60; one that ends left of 0 does not count.
display::Point BaseView::calculateSize() const {
    display::Point size;
    for (std::size_t i = 0; i < numChildren(); ++i) {
        const auto child = getChildAt(i);
        size = {std::max(size.x, child->x() + child->width()), std::max(size.y, child->y() + child->height())};
    }
    return size;
}

void BaseView::dispose() {
    AutoFlattenControl::dispose();
    removeChildren(true);
    theme_ = nullptr;
}

}  // namespace poker
