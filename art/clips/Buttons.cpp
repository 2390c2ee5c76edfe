// Light on the buttons above the table. Both begin and end with nothing, since they always lie there.
#include "art/clips/Clips.h"
#include "art/clips/Lights.h"

namespace art {

using std::numbers::pi;

// Covers the three reels of the button, 90x60.
void slotButton(Film& film) {
    // Drawn once and shown three times below. At 28 wide and a step of 30 it leaves 2 units
    // between neighbours.
    film.picture("reel", 28, 56, [](Canvas& canvas) {
        const Form reel = rounded(canvas.box(), 5);
        canvas.fill(reel, Paint({{0, GOLD.with(0.55)}, {0.5, Colour(0xFFF6D8, 0.95)}, {1, GOLD.with(0.55)}},
                                Point{0, 0}, Point{0, 1}));
        canvas.edge(reel, WHITE.with(0.9), 2);
    });
    film.picture("frame", 90, 60, [](Canvas& canvas) { canvas.edge(rounded(canvas.box(), 8), GOLD, 4); });
    film.picture("spark", 48, 48, sparkle);
    Timeline& main = film.timeline(30);
    for (int reel = 0; reel < 3; ++reel) {
        // The reels start at frames 1, 5 and 9 and are dark again at 10, 14 and 18, so the key at
        // 20 finds the three of them dark and the second flash is common to them.
        const int from = 1 + 4 * reel;
        // The key at 20 gives no value and so holds alpha at 0 until then. Without it the light
        // would start to rise right after the key before.
        main.show("reel", {{.f = from, .x = 15.0 + 30 * reel, .y = 30, .a = 0},
                           {.f = from + 4, .a = 0.85, .ease = "out"},
                           {.f = from + 9, .a = 0},
                           {.f = 20},
                           {.f = 22, .a = 0.9, .ease = "out"},
                           {.f = 29, .a = 0, .ease = "in"}});
    }
    main.show("frame", {{.f = 1, .x = 45, .y = 30, .a = 0},
                        {.f = 5, .a = 1},
                        {.f = 14, .a = 0.5},
                        {.f = 22, .a = 1},
                        {.f = 29, .a = 0}});
    // The sparks last from 10 to 22 and from 17 to 29. They overlap, and the later one is out
    // before the 30 frames end.
    main.show("spark", twinkle(10, 12, {80, 8}, 1));
    main.show("spark", twinkle(17, 12, {10, 50}, 0.8));
}

// Lies on the event's sign, 120x124.
void eventButton(Film& film) {
    film.picture("ring", 150, 150, ring(GOLD));
    film.picture("light", 130, 130, halo(Colour(0xFFE9A8, 0.9)));
    film.picture("spark", 40, 40, sparkle);
    film.picture("star", 26, 26, [](Canvas& canvas) {
        const Form form = star({13, 13.5}, 12.5, 5, 0.5);
        canvas.fill(form, Paint({{0, 0xFFF3C4}, {1, GOLD_SHADE}}, Point{0.5, 0.5}, 0.55));
        canvas.edge(form, WHITE.with(0.6), 1);
    });
    // The middle of the 120x124 stage, from which light, ring and stars spread.
    const Point centre = {60, 62};
    Timeline& main = film.timeline(24);
    main.show("light", {{.f = 1, .x = centre.x, .y = centre.y, .s = 0.4, .a = 0},
                        {.f = 6, .s = 1, .a = 1, .ease = "out"},
                        {.f = 16, .s = 0.9, .a = 0}});
    main.show("ring", {{.f = 1, .x = centre.x, .y = centre.y, .s = 0.2, .a = 0},
                       {.f = 3, .s = 0.35, .a = 1},
                       {.f = 18, .s = 1, .a = 0, .ease = "out"}});
    for (int i = 0; i < 5; ++i) {
        // Five directions, the first straight up, since y grows downwards: for i = 0 the star
        // flies from (60, 50) to (60, 10).
        const double angle = 2 * pi * i / 5 - pi / 2;
        const auto away = [&](double radius) {
            return Point{centre.x + radius * std::cos(angle), centre.y + radius * std::sin(angle)};
        };
        const Point from = away(12), to = away(52);
        // Alpha stays at 1 from frame 6 on, as the key at 15 leaves it out. At the end the star
        // sinks 10 units while it shrinks and fades.
        main.show("star", {{.f = 3, .x = from.x, .y = from.y, .s = 0.3, .r = 0, .a = 0},
                           {.f = 6, .a = 1},
                           {.f = 15, .x = to.x, .y = to.y, .s = 1, .r = 1.4, .ease = "out"},
                           {.f = 23, .y = to.y + 10, .s = 0.4, .r = 2.4, .a = 0, .ease = "in"}});
    }
    main.show("spark", twinkle(9, 12, {92, 34}, 1));
}

}  // namespace art
