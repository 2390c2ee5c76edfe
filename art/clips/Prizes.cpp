// What is won: a bracelet, a status, a better chest.
#include "art/clips/Clips.h"
#include "art/clips/Lights.h"
#include "art/shapes/Shapes.h"

#include "platform/base/Random.h"

namespace art {

using std::numbers::pi;

namespace {

// Thrown up with the bracelet, it falls for ever: each piece ends where the next one of its column began, so that the
// last frame looks like the 35th.
void fallingConfetti(Timeline& main, Point source) {
    constexpr int COLUMNS = 19;
    constexpr double WIDTH = 2008, HEIGHT = 1480;
    // The draws below depend on their order: one more in between shifts those that follow and
    // changes the whole fall.
    base::Random random(35);
    for (int column = 0; column < COLUMNS; ++column) {
        // Gives 4, 6 or 5 pieces in turn. Each piece moves one step in the 60 frames from 35 to
        // 95, and a step is 1480 / 3 = 493 units with 4 pieces but 296 with 6.
        const int pieces = 4 + column * 5 % 3;  // fewer fall faster
        const double step = HEIGHT / (pieces - 1), start = random.unit() * step;
        const double x = WIDTH * (column + 0.5) / COLUMNS + 60 * (random.unit() - 0.5);
        // Sway, size and turn are drawn once for the column, not for each piece. The pieces must
        // look alike, since each takes over the place of another when the fall repeats.
        const double sway = 30 + 40 * random.unit(), size = 0.8 + 0.6 * random.unit(), turn = random.unit() * pi;
        // The height swings between full and 0.3 of the size, as if the paper tumbled. Even
        // columns are flat at 50 and 80, odd ones at 65. At 95 both are back at the full size they
        // had at 35.
        const double early = column % 2 ? size : size * 0.3, late = column % 2 ? size * 0.3 : size;  // not all at once
        for (int i = 0; i < pieces; ++i) {
            // The first piece starts one step above start and ends at start, where the second one
            // began. With 4 pieces the last begins at start + 987 and ends at start + 1480, at or
            // below the lower edge.
            const double y = start + (i - 1) * step;
            // The first piece is unseen until 35 and fades in until 65, the last one fades out
            // from 65 to 95. At 95 the first has alpha 1, just as the second had at 35, so the
            // handover does not show.
            const double before = i ? 1 : 0, after = i < pieces - 1 ? 1 : 0;  // out of nothing, into nothing
            main.show(confetti(column), {{.f = 14, .x = source.x, .y = source.y, .s = 0.2, .r = turn - 5, .a = 0},
                                         {.f = 17, .a = before},
                                         {.f = 35, .x = x, .y = y, .s = size, .r = turn, .ease = "out"},
                                         {.f = 50, .x = x + sway, .y = y + step / 4, .sy = early},
                                         {.f = 65, .x = x, .y = y + step / 2, .sy = late, .a = 1},
                                         {.f = 80, .x = x - sway, .y = y + step * 3 / 4, .sy = early},
                                         {.f = 95, .x = x, .y = y + step, .sy = size, .r = turn + 2 * pi, .a = after}});
        }
    }
}

}  // namespace

// On black, 2008x1480. Title, text and button of the popup stand above and below the bracelet.
void braceletWon(Film& film) {
    // The last argument is the detail: soft light is drawn at 0.4 to 0.6 of the stage's pixels,
    // and describe makes up for it in the scales.
    film.picture("rays", 1500, 1500, rays(12, Colour(0xFFC54F, 0.5)), 0.5);
    film.picture("far-rays", 1900, 1900, rays(16, Colour(0x8A6BE8, 0.4)), 0.4);
    film.picture("light", 1100, 900, halo(Colour(0xFFB545, 0.75)), 0.4);
    film.picture("flash", 900, 700, halo(Colour(0xFFF6DC, 1)), 0.4);
    film.picture("ring", 900, 900, ring(Colour(0xFFE3A0)), 0.6);
    film.picture("bracelet", 640, 370, [](Canvas& canvas) {
        canvas.shadowed(UNDER_PANEL, [](Canvas& layer) { drawBracelet(layer, around({320, 180}, 600, 330)); });
    });
    film.picture("spark", 170, 170, sparkle);
    addConfetti(film);

    const Point centre = {1004, 616};
    Timeline& main = film.timeline(95);
    // Turns by one of its 16 rays between 35 and 95, so the last frame matches the 35th. The 16
    // here and the count given to rays above must agree, or the picture jumps when it repeats.
    main.show("far-rays", {{.f = 3, .x = centre.x, .y = centre.y, .s = 0.2, .a = 0},
                           {.f = 24, .s = 1, .a = 1, .ease = "out"},
                           {.f = 35, .r = 0},
                           {.f = 95, .r = -2 * pi / 16}});
    // The other way round and by one of 12 rays, under the same condition as the far rays.
    main.show("rays", {{.f = 1, .x = centre.x, .y = centre.y, .s = 0.1, .r = -0.5, .a = 0},
                       {.f = 18, .s = 1, .a = 1, .ease = "out"},
                       {.f = 35, .r = 0},
                       {.f = 95, .r = 2 * pi / 12}});
    // Swells until 65 and comes back at 95 to the scale and alpha of 35, again for the sake of the
    // repeat.
    main.show("light", {{.f = 8, .x = centre.x, .y = centre.y, .s = 0.4, .a = 0},
                        {.f = 18, .s = 1.25, .a = 1, .ease = "out"},
                        {.f = 35, .s = 1, .a = 0.85},
                        {.f = 65, .s = 1.1, .a = 1, .ease = "inOut"},
                        {.f = 95, .s = 1, .a = 0.85, .ease = "inOut"}});
    fallingConfetti(main, centre);
    // Ring and flash break out as the bracelet first lands at 14. They come before it in the list
    // of layers and so stay behind it.
    main.show("ring", {{.f = 14, .x = centre.x, .y = centre.y, .s = 0.3, .a = 0},
                       {.f = 16, .s = 0.5, .a = 1},
                       {.f = 31, .s = 1.9, .a = 0, .ease = "out"}});
    main.show("flash", {{.f = 13, .x = centre.x, .y = centre.y, .s = 0.5, .a = 0},
                        {.f = 15, .s = 1, .a = 0.9},
                        {.f = 27, .s = 1.2, .a = 0, .ease = "out"}});
    // Lands at 14, rises by 90, lands at 24, rises by 26 and lies still from 30 on. It must be at
    // rest before 35, where the repeated part begins.
    main.show("bracelet", {{.f = 5, .x = centre.x, .y = -260, .r = -0.35, .a = 0},
                           {.f = 7, .a = 1},
                           {.f = 14, .y = centre.y, .r = 0.06, .ease = "in"},
                           {.f = 19, .y = centre.y - 90, .r = -0.03, .ease = "out"},
                           {.f = 24, .y = centre.y, .r = 0.02, .ease = "in"},
                           {.f = 27, .y = centre.y - 26, .r = 0, .ease = "out"},
                           {.f = 30, .y = centre.y, .ease = "in"}});
    // The sparks run from 36 to 52, 50 to 68, 63 to 81 and 76 to 94. None of them is alight at 35
    // or 95, so none is cut off by the repeat.
    main.show("spark", twinkle(36, 16, {centre.x, centre.y + 96}, 1.1));
    main.show("spark", twinkle(50, 18, {centre.x - 214, centre.y + 34}, 0.8));
    main.show("spark", twinkle(63, 18, {centre.x + 226, centre.y + 10}, 0.9));
    main.show("spark", twinkle(76, 18, {centre.x + 4, centre.y + 94}, 1.2));
}

namespace {

// Needs the pictures rays, flash, ring and spark in the film. The longest layers end 19 frames
// after from, so the timeline must have at least from + 19 frames.
void burst(Timeline& timeline, int from, Point centre) {
    timeline.show("rays", {{.f = from, .x = centre.x, .y = centre.y, .s = 0.3, .r = 0, .a = 0},
                           {.f = from + 3, .s = 0.8, .a = 1},
                           {.f = from + 19, .s = 1.15, .r = 0.35, .a = 0, .ease = "out"}});
    timeline.show("flash", {{.f = from, .x = centre.x, .y = centre.y, .s = 0.4, .a = 0},
                            {.f = from + 2, .s = 0.9, .a = 1},
                            {.f = from + 14, .s = 1.2, .a = 0, .ease = "out"}});
    timeline.show("ring", {{.f = from, .x = centre.x, .y = centre.y, .s = 0.3, .a = 0},
                           {.f = from + 2, .s = 0.5, .a = 1},
                           {.f = from + 17, .s = 1.2, .a = 0, .ease = "out"}});
    for (int i = 0; i < 14; ++i) {
        // The half step keeps the 14 sparks off the horizontal line through the centre, and the
        // two distances in turn make the circle less even.
        const double angle = 2 * pi * (i + 0.5) / 14, far = i % 2 ? 520 : 420;
        const Point to = {centre.x + far * std::cos(angle), centre.y + far * std::sin(angle)};
        timeline.show("spark", {{.f = from, .x = centre.x, .y = centre.y, .s = 0.4, .r = 0, .a = 0},
                                {.f = from + 3, .a = 1},
                                {.f = from + 19, .x = to.x, .y = to.y, .s = 0.5, .r = 2, .a = 0, .ease = "out"}});
    }
}

// Controls grow from their middle, though they hang at their upper left corner.
Keys growing(int from, int until, const Rectangle& control) {
    // At 0.6 of its size a control leaves 0.4 of its width free, 0.2 on each side. The close
    // button, 90 wide at 842, thus starts 54 wide at 860, and its middle is at 887 both times.
    constexpr double SMALL_SIZE = 0.6, SHIFT = (1 - SMALL_SIZE) / 2;
    const auto [x, y, width, height] = control;
    return {{.f = from, .x = x + SHIFT * width, .y = y + SHIFT * height, .s = SMALL_SIZE, .a = 0},
            {.f = until, .x = x, .y = y, .s = 1, .a = 1, .ease = "out"}};
}

}  // namespace

// 1032x1140: the frame, and on it the card of the new status.
void statusReached(Film& film) {
    film.picture("rays", 1240, 1240, rays(14, Colour(0xFFD774, 0.8)), 0.5);
    film.picture("flash", 1000, 1000, halo(Colour(0xFFF3CF, 1)), 0.4);
    film.picture("ring", 900, 900, ring(Colour(0xFFE9B0)), 0.6);
    film.picture("spark", 130, 130, sparkle);

    const Point card = {516, 480};
    // Becomes timeline 0, the burst alone, and the whole scene after it timeline 1. It starts at 1
    // and ends at 20, the last of its frames.
    burst(film.timeline(20), 1, card);

    Timeline& main = film.timeline(40);
    // The layers go from bottom to top: the frame, the burst over it, then the card and the other
    // controls, which the light must not cover.
    main.carry("mcBg", growing(1, 8, {76, 50, 878, 1038}));
    // Starts one frame before the card first reaches its place at 18, so the light is bright when
    // it lands.
    burst(main, 17, card);
    // The y values are those of the card's upper edge: it drops to 250, springs back by 28 and
    // settles at 24.
    main.carry("mcCard", {{.f = 8, .x = 176, .y = -420, .a = 0},
                          {.f = 11, .a = 1},
                          {.f = 18, .y = 250, .ease = "in"},
                          {.f = 21, .y = 222, .ease = "out"},
                          {.f = 24, .y = 250, .ease = "in"}});
    // The four controls start at 20, 24, 28 and 33 and take 7 frames each, so the last one is full
    // size exactly at frame 40, where the timeline ends.
    main.carry("mcTxtCongrats", growing(20, 27, {164, 76, 706, 80}));
    main.carry("mcTxtNewStatus", growing(24, 31, {130, 704, 770, 120}));
    main.carry("mcBtnBonuses", growing(28, 35, {280, 910, 470, 110}));
    main.carry("mcBtnClose", growing(33, 40, {842, 50, 90, 90}));
}

// 480x360, over the chest: the light hides it while another one takes its place.
void chestChanged(Film& film) {
    film.picture("rays", 560, 560, rays(12, Colour(0xFFD774, 0.75)), 0.5);
    film.picture("glow", 560, 460, halo(Colour(0xFFB545, 1)), 0.5);
    film.picture(
        "flash", 680, 540,
        [](Canvas& canvas) {
            // Unlike halo, the colours are given without alpha up to 0.66 and fade only beyond, so
            // the middle of the picture covers what lies under it.
            canvas.fill(ellipse(canvas.box()), Paint({{0, 0xFFFFFF},
                                                      {0.4, 0xFFF6D8},
                                                      {0.66, 0xFFE2A0},
                                                      {0.8, Colour(0xFFCF6E, 0.6)},
                                                      {1, Colour(0xFFB545, 0)}},
                                                     Point{0.5, 0.5}, 0.5));
        },
        0.5);
    film.picture("spark", 54, 54, sparkle);
    const Point centre = {240, 184};
    Timeline& main = film.timeline(32);
    // Rises by 60 units while it grows, as if it came up out of the chest.
    main.show("glow", {{.f = 1, .x = centre.x, .y = centre.y + 60, .s = 0.3, .a = 0},
                       {.f = 16, .y = centre.y, .s = 1, .a = 0.9, .ease = "out"},
                       {.f = 31, .a = 0}});
    main.show("rays", {{.f = 6, .x = centre.x, .y = centre.y, .s = 0.3, .r = 0, .a = 0},
                       {.f = 17, .s = 1, .a = 1, .ease = "out"},
                       {.f = 31, .r = 0.9, .a = 0}});
    // The empty key at 23 holds the flash at full size and alpha from 18 on. The chest can change
    // unseen only in these frames.
    main.show("flash", {{.f = 13, .x = centre.x, .y = centre.y, .s = 0.3, .a = 0},
                        {.f = 18, .s = 1, .a = 1, .ease = "out"},
                        {.f = 23},
                        {.f = 31, .s = 1.1, .a = 0, .ease = "out"}});
    base::Random random(18);
    for (int i = 0; i < 14; ++i) {
        // Spreads the sparks in lanes of 32 units with a shift of up to 20: the first lies between
        // 24 and 44, the last between 440 and 460, within the width of 480.
        const double x = 24 + 32.0 * i + 20 * random.unit(), top = 20 + 150 * random.unit();
        const double fall = 110 + 90 * random.unit(), size = 0.6 + 0.7 * random.unit();
        // Starts at 16 to 20, so the highest point comes at 24 at the latest and leaves time to
        // fall until 31.
        const int from = 16 + static_cast<int>(random.below(5));
        // Each spark begins at half its distance from the middle, moves outwards as it rises, and
        // then falls straight down, since the last key leaves x out.
        main.show("spark", {{.f = from, .x = centre.x + (x - centre.x) / 2, .y = centre.y, .s = 0.3, .r = 0, .a = 0},
                            {.f = from + 4, .x = x, .y = top, .s = size, .a = 1, .ease = "out"},
                            {.f = 31, .y = top + fall, .s = 0.3, .r = 1.5, .a = 0, .ease = "in"}});
    }
}

}  // namespace art
