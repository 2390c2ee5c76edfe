/*
 * Computes a gradient pixel by pixel. Each pixel is taken back through the inverted matrix into
 * design units, then into fractions of the form, then to a place along the gradient, whose colour
 * is packed with a little noise.
 */
#include "art/drawing/Gradient.h"

namespace art {

static Colour colourAt(const Paint& paint, double at) {
    // Stops must be in ascending order, with at least one. Places outside them take the nearest
    // end colour. As the stop found lies strictly beyond the place, the division below is never by
    // 0.
    const auto after = std::ranges::find_if(paint.stops, [&](const Paint::Stop& stop) { return stop.at > at; });
    if (after == paint.stops.begin()) return after->colour;
    const Paint::Stop& before = *std::prev(after);
    if (after == paint.stops.end()) return before.colour;
    return before.colour.mixed(after->colour, (at - before.at) / (after->at - before.at));
}

static double placeAlong(const Paint& paint, Point point) {
    const double x = point.x - paint.from.x, y = point.y - paint.from.y;
    if (paint.radius) return std::hypot(x, y) / paint.radius;
    const double dx = paint.to.x - paint.from.x, dy = paint.to.y - paint.from.y;
    // The projection onto the line between the two points, which must differ: 0 at the first, 1 at
    // the second.
    return (x * dx + y * dy) / (dx * dx + dy * dy);
}

// Between 0 and 1, never the same for neighbours.
static double noiseAt(int x, int y) {
    const double wave = 52.9829189 * std::fmod(0.06711056 * x + 0.00583715 * y, 1);
    return wave - std::floor(wave);
}

static std::uint32_t pixelOf(const Colour& colour, double noise) {
    const auto byte = [&](double value) {
        // Cutting off after adding noise rounds by chance: 10.3 becomes 11 where the noise is 0.7
        // or more, else 10.
        return static_cast<std::uint32_t>(std::clamp(value, 0.0, 1.0) * 255 + noise);
    };
    const std::uint32_t alpha = byte(colour.alpha);
    const auto part = [&](double value) { return std::min(alpha, byte(value * colour.alpha)); };
    return alpha << 24 | part(colour.red) << 16 | part(colour.green) << 8 | part(colour.blue);
}

Picture paintGradient(const Paint& paint, const Rectangle& form, const Matrix& toPixels, const Rectangle& part) {
    Picture picture(static_cast<int>(part.width), static_cast<int>(part.height));
    const Matrix toForm = toPixels.inverted();
    for (int y = 0; y < picture.height(); ++y)
        for (int x = 0; std::uint32_t & pixel : picture.row(y)) {
            // The half steps aim at the pixel's middle.
            const Point at = toForm.apply(Point{part.x + x + 0.5, part.y + y + 0.5});
            const Point inForm = {(at.x - form.x) / form.width, (at.y - form.y) / form.height};
            pixel = pixelOf(colourAt(paint, placeAlong(paint, inForm)), noiseAt(x++, y));
        }
    return picture;
}

}  // namespace art
