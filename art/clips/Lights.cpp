/*
 * Builds the light effects and confetti that the clips share. rays, halo and ring return a drawing
 * to hand to Film::picture, and sparkle is such a drawing itself. twinkle gives the keys that go
 * with a spark, and addConfetti puts the pictures into a film under the names that confetti
 * returns.
 */
#include "art/clips/Lights.h"

#include "art/shapes/Shapes.h"

namespace art {

using std::numbers::pi;

Canvas::Drawing rays(int count, const Colour& colour) {
    return [=](Canvas& canvas) {
        const Point centre = middle(canvas.box());
        // Each ray fills 0.45 of its share of the circle: with 12 rays that is 13.5 of 30 degrees,
        // and half is 6.75 degrees in radians.
        const double radius = canvas.width() / 2, half = pi / count * 0.45;
        Form all;
        for (int i = 0; i < count; ++i) {
            const double angle = 2 * pi * i / count;
            const auto at = [&](double turn) {
                return Point{centre.x + radius * std::cos(angle + turn), centre.y + radius * std::sin(angle + turn)};
            };
            all = all + polygon({centre, at(-half), at(half)});
        }
        canvas.fill(all, Paint({{0, colour}, {0.35, colour.with(colour.alpha * 0.6)}, {0.95, colour.with(0)}},
                               Point{0.5, 0.5}, 0.5));
    };
}

Canvas::Drawing halo(const Colour& colour) {
    return [=](Canvas& canvas) { canvas.fill(ellipse(canvas.box()), glow(colour)); };
}

Canvas::Drawing ring(const Colour& colour) {
    return [=](Canvas& canvas) {
        const Colour none = colour.with(0);
        // Clear up to 0.55 of the gradient, brightest at 0.88 and clear again at 1, so that
        // neither side has a hard edge.
        canvas.fill(ellipse(canvas.box()),
                    Paint({{0.55, none}, {0.8, colour.with(0.35)}, {0.88, colour}, {0.93, colour.with(0.4)}, {1, none}},
                          Point{0.5, 0.5}, 0.5));
    };
}

void sparkle(Canvas& canvas) {
    const Point centre = middle(canvas.box());
    const double radius = canvas.width() / 2;
    canvas.fill(disc(centre, radius * 0.8), glow(GOLD.with(0.85)));
    canvas.fill(star(centre, radius, 4, 0.13), Paint({{0, WHITE}, {1, Colour(0xFFF3C4)}}, Point{0.5, 0.5}, 0.5));
    canvas.fill(disc(centre, radius * 0.2), WHITE);
}

static constexpr Colour CONFETTI[] = {0xFFD774, 0xF0686A, 0x5AA2F2, 0x4CCB7F, 0xB98CF5, 0xFFF3E0};

// Six colours, so 7 gives confetti-1. The number must not be negative, since no picture has such a
// name.
std::string confetti(int number) { return "confetti-" + std::to_string(number % std::ssize(CONFETTI)); }

// A film that shows confetti needs this call before it is written, or the names are not found.
void addConfetti(Film& film) {
    for (int i = 0; i < std::ssize(CONFETTI); ++i)
        film.picture(confetti(i), 26, 18, [&](Canvas& canvas) {
            const Form paper = rounded(canvas.box().grown(-1), 3);
            canvas.fill(paper, Paint(Tone{CONFETTI[i].lighter(0.2), CONFETTI[i].darker(0.12), {}}));
        });
}

Keys twinkle(int from, int frames, Point at, double size) {
    // A third of the time to appear, the rest to go: from 10 with 12 frames the peak is at 14 and
    // the end at 22. Below 3 frames the first two keys would fall on the same frame.
    const int peak = from + frames / 3;
    return {{.f = from, .x = at.x, .y = at.y, .s = 0, .r = 0, .a = 0},
            {.f = peak, .s = size, .r = 0.5, .a = 1, .ease = "out"},
            {.f = from + frames, .s = 0, .r = 1.2, .a = 0, .ease = "in"}};
}

}  // namespace art
