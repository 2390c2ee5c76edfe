/*
 * Keeps a container's items and sets them in one row. Adding an item points its parent at the
 * container and removing it clears that, while layout writes each item's x and then the
 * container's own size.
 */
#include "poker/layout/BoxLayout.h"

#include <fmt/format.h>

namespace poker::boxes {

std::string Item::toString() const {
    return fmt::format("x: {}, y: {}, width: {}, height: {}, parent: {}", x, y, width, height, fmt::ptr(parent));
}

std::size_t Container::add(const Ref<Item>& item) {
    item->parent = this;
    items_.push_back(item);
    return items_.size();
}

void Container::remove(const Ref<Item>& item) {
    const auto found = std::find(items_.begin(), items_.end(), item);
    if (found != items_.end()) removeAt(found - items_.begin());
}

void Container::removeAt(int index) {
    if (index < 0) return;
    items_.at(index)->parent = nullptr;
    items_.erase(items_.begin() + index);
}

void Container::removeAll() {
    while (!items_.empty()) removeAt(0);
}

void HorizontalLayoutStrategy::layout(Container& container) const {
    // The end is kept apart from x so that no margin follows the last item. Items 10 and 20 wide,
    // margin 5, padding 3: x is 3 and 18, width 41.
    double x = side(paddingLeft), end = x, tallest = 0;
    for (const Ref<Item>& item : container.all()) {
        item->x = x;
        end = x + item->width;
        x = end + orZero(margin);
        tallest = std::max(tallest, item->height);
    }
    container.width = end + side(paddingRight);
    container.height = side(paddingTop) + tallest + side(paddingBottom);
}

}  // namespace poker::boxes
