// Points and upright rectangles.
#pragma once

namespace gpu {

// Keeps a rectangle as a corner and a size and derives the far edges from them, on which its tests
// and combinations work without changing their operands.
struct Point {
    double x = 0, y = 0;
    bool operator==(const Point&) const = default;
};

struct Rectangle {
    double x = 0, y = 0, width = 0, height = 0;

    double right() const { return x + width; }
    double bottom() const { return y + height; }
    // The far edges are outside, so boxes side by side do not both claim a point: with x 0 and
    // width 10, 0 is in and 10 is not.
    bool contains(Point point) const { return point.x >= x && point.x < right() && point.y >= y && point.y < bottom(); }
    bool holds(const Rectangle& part) const {  // nothing that is empty or not a number
        return part.width > 0 && part.height > 0 && part.x >= x && part.y >= y && part.right() <= right() &&
               part.bottom() <= bottom();
    }
    // An empty rectangle counts with its corner: a default one united with {10, 10, 5, 5} gives
    // {0, 0, 15, 15}.
    Rectangle united(const Rectangle& other) const {
        const double left = std::min(x, other.x), top = std::min(y, other.y);
        return {left, top, std::max(right(), other.right()) - left, std::max(bottom(), other.bottom()) - top};
    }
    Rectangle intersected(const Rectangle& other) const {  // sizes of 0 where they do not meet
        const double left = std::max(x, other.x), top = std::max(y, other.y);
        return {left, top, std::max(0.0, std::min(right(), other.right()) - left),
                std::max(0.0, std::min(bottom(), other.bottom()) - top)};
    }
    Rectangle grown(double by) const { return {x - by, y - by, width + 2 * by, height + 2 * by}; }
    bool operator==(const Rectangle&) const = default;
};

}  // namespace gpu
