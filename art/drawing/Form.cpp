/*
 * Builds outlines as lists of move, line, curve and close steps. The building methods append to
 * the form and return it, so calls can be chained; the changing ones work on a copy and leave the
 * original alone. The free functions make the common figures out of these: boxes and pills come
 * from rounded(), ellipses and discs from a stretched unit circle. A crisp flag travels with the
 * copies: rounded() sets it, turning or joining clears it.
 */
#include "art/drawing/Form.h"

namespace art {

using std::numbers::pi;

Form& Form::moveTo(Point to) {
    steps_.push_back({Step::MOVE, {to}});
    return *this;
}

Form& Form::lineTo(Point to) {
    steps_.push_back({Step::LINE, {to}});
    return *this;
}

Form& Form::curveTo(Point bend, Point otherBend, Point to) {
    steps_.push_back({Step::CURVE, {bend, otherBend, to}});
    return *this;
}

Form& Form::close() {
    steps_.push_back({Step::CLOSE});
    return *this;
}

Form& Form::arc(Point centre, double radius, double from, double to) {
    // The point on the circle at this angle, pushed along the tangent by so many radii; a negative
    // push goes backwards. The bends of a curve lie on these tangents, which keeps the joints
    // smooth.
    const auto at = [&](double angle, double along) {
        return Point{centre.x + radius * (std::cos(angle) - along * std::sin(angle)),
                     centre.y + radius * (std::sin(angle) + along * std::cos(angle))};
    };
    // One curve covers at most a quarter turn. The small subtraction keeps a rounding error from
    // adding a piece, so a full circle takes 4; an arc of no length still gets 1.
    const int pieces = std::max(1, static_cast<int>(std::ceil(std::abs(to - from) / (pi / 2) - 1e-9)));
    const double turn = (to - from) / pieces;
    // The usual length of the bends for a circular arc: about 0.552 radii for a quarter turn.
    const double bend = 4.0 / 3 * std::tan(turn / 4);
    const Point start = at(from, 0);
    // After a close or at the very beginning there is nothing to join to, so the arc starts with a
    // move.
    steps_.push_back({steps_.empty() || steps_.back().kind == Step::CLOSE ? Step::MOVE : Step::LINE, {start}});
    for (int i = 0; i < pieces; ++i, from += turn) curveTo(at(from, bend), at(from + turn, -bend), at(from + turn, 0));
    return *this;
}

Form Form::transformed(const Matrix& matrix) const {
    Form form = *this;
    for (Step& step : form.steps_)
        for (Point& point : step.points) point = matrix.apply(point);
    return form;
}

Form Form::moved(double x, double y) const { return transformed(Matrix().translate(x, y)); }

Form Form::scaled(double by) const { return transformed(Matrix().scale(by, by)); }

// The matrix steps apply in the order written: the point goes to the origin, the form turns, the
// point goes back.
Form Form::turned(double radians, Point about) const {
    Form form = transformed(Matrix().translate(-about.x, -about.y).rotate(radians).translate(about.x, about.y));
    form.crisp_ = false;
    return form;
}

// With the axis at 10, an x of 3 becomes -7, then 7, then 17.
Form Form::mirrored(double axis) const {
    return transformed(Matrix().translate(-axis, 0).scale(-1, 1).translate(axis, 0));
}

Form Form::fitted(const Rectangle& box) const {
    const Rectangle own = bounds();
    // The smaller ratio wins, so both sides fit: 20 by 10 in a box of 100 by 100 grows 5 times, to
    // 100 by 50.
    const double scale = std::min(box.width / own.width, box.height / own.height);
    const Point from = middle(own), to = middle(box);
    return transformed(Matrix().translate(-from.x, -from.y).scale(scale, scale).translate(to.x, to.y));
}

Form Form::crisp() const {
    Form form = *this;
    form.crisp_ = true;
    return form;
}

Form operator+(Form a, const Form& b) {
    a.steps_.insert(a.steps_.end(), b.steps_.begin(), b.steps_.end());
    a.crisp_ = false;
    return a;
}

// Of curves, the bends count too: close enough for all that is drawn here.
Rectangle Form::bounds() const {
    double left = INFINITY, top = INFINITY, right = -INFINITY, bottom = -INFINITY;
    for (const Step& step : steps_) {
        // A close step still carries three points at the origin; counting them would pull the box
        // there.
        const int count = step.kind == Step::CLOSE ? 0 : step.kind == Step::CURVE ? 3 : 1;
        for (int i = 0; i < count; ++i) {
            const Point point = step.points[i];
            left = std::min(left, point.x), right = std::max(right, point.x);
            top = std::min(top, point.y), bottom = std::max(bottom, point.y);
        }
    }
    return steps_.empty() ? Rectangle() : Rectangle{left, top, right - left, bottom - top};
}

Form box(const Rectangle& box) { return rounded(box, 0); }

Form rounded(const Rectangle& box, double radius, int corners) {
    // At half the shorter side the arcs meet; a larger radius would make them overlap.
    radius = std::clamp(radius, 0.0, std::min(box.width, box.height) / 2);
    const auto corner = [&](Form& form, int which, double x, double y, double from) {
        if (radius == 0 || !(corners & which)) {
            form.steps().empty() ? form.moveTo({x, y}) : form.lineTo({x, y});
            return;
        }
        // The centre lies inside the box, so the given corner decides on which side of it the
        // radius is added. The angles follow the corners clockwise, because y points down, and the
        // arcs draw the straight sides between them by their joining lines.
        const Point centre = {x == box.x ? x + radius : x - radius, y == box.y ? y + radius : y - radius};
        form.arc(centre, radius, from, from + pi / 2);
    };
    Form form;
    corner(form, TOP_LEFT, box.x, box.y, pi);
    corner(form, TOP_RIGHT, box.right(), box.y, 1.5 * pi);
    corner(form, BOTTOM_RIGHT, box.right(), box.bottom(), 0);
    corner(form, BOTTOM_LEFT, box.x, box.bottom(), pi / 2);
    return form.close().crisp();
}

Form pill(const Rectangle& box) { return rounded(box, std::min(box.width, box.height) / 2); }

Form ellipse(const Rectangle& box) {
    const Point centre = middle(box);
    Form form;
    form.arc({}, 1, 0, 2 * pi).close();
    return form.transformed(Matrix().scale(box.width / 2, box.height / 2).translate(centre.x, centre.y));
}

Form disc(Point centre, double radius) { return ellipse(around(centre, 2 * radius, 2 * radius)); }

Form polygon(const std::vector<Point>& points) {
    Form form;
    for (const Point& point : points) form.steps().empty() ? form.moveTo(point) : form.lineTo(point);
    return form.close();
}

Form star(Point centre, double radius, int points, double inner) {
    std::vector<Point> corners;
    for (int i = 0; i < 2 * points; ++i) {
        // Begins at the top and alternates between tip and notch: 5 points give 10 corners, 36
        // degrees apart.
        const double angle = pi * i / points - pi / 2, length = i % 2 ? radius * inner : radius;
        corners.push_back({centre.x + length * std::cos(angle), centre.y + length * std::sin(angle)});
    }
    return polygon(corners);
}

Form line(Point from, Point to) { return Form().moveTo(from).lineTo(to); }

Form arc(Point centre, double radius, double from, double to) { return Form().arc(centre, radius, from, to); }

}  // namespace art
