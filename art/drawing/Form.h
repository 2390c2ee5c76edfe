// Outlines, without colour: what a canvas fills, strokes, clips to or casts a shadow of.
// They are values, so that a drawing can combine, move and turn them before it uses them.
#pragma once

#include "platform/base/Matrix.h"

namespace art {

using gpu::Matrix;
using gpu::Point;
using gpu::Rectangle;

inline Point middle(const Rectangle& box) { return {box.x + box.width / 2, box.y + box.height / 2}; }
inline Rectangle around(Point centre, double width, double height) {
    return {centre.x - width / 2, centre.y - height / 2, width, height};
}

class Form {
public:
    struct Step {
        enum Kind { MOVE, LINE, CURVE, CLOSE } kind;
        std::array<Point, 3> points = {};  // one for a move or a line, three for a curve
    };

    Form& moveTo(Point to);
    Form& lineTo(Point to);
    Form& curveTo(Point bend, Point otherBend, Point to);
    Form& close();
    Form& arc(Point centre, double radius, double from, double to);  // joined to what was there by a line

    Form transformed(const Matrix& matrix) const;
    Form moved(double x, double y) const;
    Form scaled(double by) const;  // from the origin
    Form turned(double radians, Point about) const;
    Form mirrored(double axis) const;              // left becomes right of the upright axis
    Form fitted(const Rectangle& box) const;       // as large as it goes, in the middle
    Form crisp() const;                            // its upright box is moved to whole pixels
    friend Form operator+(Form a, const Form& b);  // both

    Rectangle bounds() const;
    const std::vector<Step>& steps() const { return steps_; }
    bool isCrisp() const { return crisp_; }

private:
    std::vector<Step> steps_;
    bool crisp_ = false;
};

enum Corner {
    TOP_LEFT = 1,
    TOP_RIGHT = 2,
    BOTTOM_RIGHT = 4,
    BOTTOM_LEFT = 8,
    TOP = 3,
    RIGHT = 6,
    BOTTOM = 12,
    LEFT = 9,
    ALL = 15
};

Form box(const Rectangle& box);
Form rounded(const Rectangle& box, double radius, int corners = ALL);
Form pill(const Rectangle& box);
Form ellipse(const Rectangle& box);
Form disc(Point centre, double radius);
Form polygon(const std::vector<Point>& points);
Form star(Point centre, double radius, int points = 5, double inner = 0.45);
Form line(Point from, Point to);
Form arc(Point centre, double radius, double from, double to);  // radians, 0 at the right, clockwise

}  // namespace art
