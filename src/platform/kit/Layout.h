// Rows, columns and tiles.
#pragma once

#include "platform/kit/Button.h"

namespace kit {

enum class Place { BEGIN, MIDDLE, END };  // along one direction

// Sizes count each child's scale. Invisible children keep their place. Gaps and paddings may be negative.
struct Layout {
    enum Kind { NONE, HORIZONTAL, VERTICAL, TILED_ROWS };  // tiles: as many in a row as fit, as large as the largest
    Kind kind = NONE;
    double gap = 0;
    double left = 0, top = 0, right = 0, bottom = 0;
    Place horizontal = Place::BEGIN, vertical = Place::BEGIN;

    bool operator==(const Layout&) const = default;

    // Places of equal boxes in a window of this size, without touching them: lists show thousands of rows.
    struct Tiles {
        int across = 1, count = 0;
        double stepX = 0, stepY = 0, startX = 0, startY = 0, width = 0, height = 0;  // width, height: of everything
        display::Point at(int index) const {
            return {startX + index % across * stepX, startY + index / across * stepY};
        }
    };
    Tiles tiles(int count, double boxWidth, double boxHeight, double windowWidth, double windowHeight) const;
    // Places the children; the size that they need. NaN: the window takes what it gets.
    display::Point arrange(const display::Container& parent, double windowWidth, double windowHeight) const;
};

// Lays its children out, and again whenever one of them changes its size.
class LayoutGroup : public Control {
public:
    const Layout& layout() const { return layout_; }
    void setLayout(const Layout& layout);
    void addChildAt(const Ref<display::DisplayObject>& child, std::size_t index) override;

protected:
    void draw() override;

private:
    void childrenChanged() override { invalidate(SIZE); }
    void childChanged() { invalidate(SIZE); }
    Layout layout_;
};

}  // namespace kit
