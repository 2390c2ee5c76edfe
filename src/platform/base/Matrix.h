// Moves, turns and scales of the plane.
#pragma once

#include "platform/base/Rectangle.h"

namespace gpu {

// x' = a x + c y + tx, y' = b x + d y + ty. Each operation comes after those before it.
struct Matrix {
    double a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    Matrix& translate(double x, double y) {
        tx += x, ty += y;
        return *this;
    }
    Matrix& scale(double x, double y) {
        a *= x, c *= x, tx *= x, b *= y, d *= y, ty *= y;
        return *this;
    }
    Matrix& rotate(double radians) {
        const double cosine = std::cos(radians), sine = std::sin(radians);
        return concat({cosine, sine, -sine, cosine, 0, 0});
    }
    Matrix& concat(const Matrix& next) {
        *this = {next.a * a + next.c * b,
                 next.b * a + next.d * b,
                 next.a * c + next.c * d,
                 next.b * c + next.d * d,
                 next.a * tx + next.c * ty + next.tx,
                 next.b * tx + next.d * ty + next.ty};
        return *this;
    }

    double determinant() const { return a * d - b * c; }
    bool isInvertible() const { return determinant() != 0 && std::isfinite(determinant()); }
    Matrix inverted() const {  // of a flat one: itself, since nothing can be undone
        if (!isInvertible()) return *this;
        const double by = 1 / determinant();
        return {d * by, -b * by, -c * by, a * by, (c * ty - d * tx) * by, (b * tx - a * ty) * by};
    }

    Point apply(Point point) const { return {a * point.x + c * point.y + tx, b * point.x + d * point.y + ty}; }
    Rectangle apply(const Rectangle& box) const {  // the upright box around the result
        const Point corners[] = {apply(Point{box.x, box.y}), apply(Point{box.right(), box.y}),
                                 apply(Point{box.x, box.bottom()}), apply(Point{box.right(), box.bottom()})};
        const auto [left, right] = std::ranges::minmax(corners, {}, &Point::x);
        const auto [top, bottom] = std::ranges::minmax(corners, {}, &Point::y);
        return {left.x, top.y, right.x - left.x, bottom.y - top.y};
    }
};

}  // namespace gpu
