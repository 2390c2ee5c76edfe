#include "platform/kit/Layout.h"

#include "platform/display/Stage.h"

namespace kit {

namespace {

double offset(double free, Place align) {
    return align == Place::BEGIN || !(free > 0) ? 0 : align == Place::END ? free : free / 2;
}

display::Rectangle boxOf(display::DisplayObject& child) {
    if (auto* control = dynamic_cast<Control*>(&child)) control->validate();
    return child.getBounds(child.parent());
}

}  // namespace

Layout::Tiles Layout::tiles(int count, double boxWidth, double boxHeight, double windowWidth,
                            double windowHeight) const {
    Tiles tiles;
    tiles.count = count;
    tiles.stepX = boxWidth + gap, tiles.stepY = boxHeight + gap;
    const double room = windowWidth - left - right;
    if (kind == HORIZONTAL) tiles.across = std::max(count, 1);
    if (kind == TILED_ROWS && tiles.stepX > 0 && room > 0)
        tiles.across = std::max(1, static_cast<int>((room + gap + 1e-6) / tiles.stepX));
    const int columns = std::min(tiles.across, std::max(count, 1)), rows = (count + tiles.across - 1) / tiles.across;
    tiles.width = count ? columns * tiles.stepX - gap : 0, tiles.height = count ? rows * tiles.stepY - gap : 0;
    tiles.startX = left + offset(room - tiles.width, horizontal);
    tiles.startY = top + offset(windowHeight - top - bottom - tiles.height, vertical);
    tiles.width += left + right, tiles.height += top + bottom;
    return tiles;
}

display::Point Layout::arrange(const display::Container& parent, double windowWidth, double windowHeight) const {
    struct Child {
        Ref<display::DisplayObject> object;
        display::Rectangle box;
    };
    std::vector<Child> children;
    for (std::size_t i = 0; i < parent.numChildren(); ++i)
        children.push_back({parent.getChildAt(i), boxOf(*parent.getChildAt(i))});
    double width = 0, height = 0;  // the largest child, or the sum of all
    for (const Child& child : children)
        width = std::max(width, child.box.width), height = std::max(height, child.box.height);
    const auto put = [](const Child& child, double x, double y) {  // its box, not its pivot
        child.object->setX(child.object->x() + x - child.box.x);
        child.object->setY(child.object->y() + y - child.box.y);
    };
    if (kind == NONE) {
        double right = 0, bottom = 0;
        for (const Child& child : children)
            right = std::max(right, child.box.right()), bottom = std::max(bottom, child.box.bottom());
        return {right, bottom};
    }
    if (kind == TILED_ROWS) {
        const Tiles places = tiles(static_cast<int>(children.size()), width, height, windowWidth, windowHeight);
        for (std::size_t i = 0; i < children.size(); ++i) {
            const display::Point corner = places.at(static_cast<int>(i));
            const display::Rectangle& box = children[i].box;
            put(children[i], corner.x + (width - box.width) / 2, corner.y + (height - box.height) / 2);
        }
        return {places.width, places.height};
    }
    const bool isRow = kind == HORIZONTAL;
    double length = children.empty() ? 0 : -gap;
    for (const Child& child : children) length += (isRow ? child.box.width : child.box.height) + gap;
    const double neededWidth = (isRow ? length : width) + left + right,
                 neededHeight = (isRow ? height : length) + top + bottom;
    const double wide = (std::isnan(windowWidth) ? neededWidth : windowWidth) - left - right;
    const double high = (std::isnan(windowHeight) ? neededHeight : windowHeight) - top - bottom;
    double at = isRow ? left + offset(wide - length, horizontal) : top + offset(high - length, vertical);
    for (const Child& child : children) {
        if (isRow) put(child, at, top + offset(high - child.box.height, vertical));
        else put(child, left + offset(wide - child.box.width, horizontal), at);
        at += (isRow ? child.box.width : child.box.height) + gap;
    }
    return {neededWidth, neededHeight};
}

void LayoutGroup::setLayout(const Layout& layout) {
    if (layout == layout_) return;
    layout_ = layout;
    invalidate(SIZE);
}

void LayoutGroup::addChildAt(const Ref<display::DisplayObject>& child, std::size_t index) {
    child->addEventListener(display::RESIZE, on(this, &LayoutGroup::childChanged));
    Control::addChildAt(child, index);
}

void LayoutGroup::draw() {
    display::Point size = layout_.arrange(*this, explicitWidth(), explicitHeight());
    if (std::isnan(explicitWidth()) && size.x < minWidth()) size = layout_.arrange(*this, minWidth(), explicitHeight());
    setMeasuredSize(size.x, size.y);
}

}  // namespace kit
