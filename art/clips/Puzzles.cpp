// The collection of three puzzles, and the machine that gives out their pieces.
#include "art/clips/Clips.h"
#include "art/clips/Lights.h"
#include "art/shapes/Shapes.h"

#include "platform/base/Random.h"

#include <fmt/format.h>

namespace art {

using std::numbers::pi;

namespace {

Canvas::Drawing part(const std::string& name) {
    // Takes the name by value, because the drawing is returned and may outlive the argument.
    return [=](Canvas& canvas) { canvas.part(name, canvas.box()); };
}

void nameRibbon(Canvas& canvas) {
    const double width = canvas.width(), height = canvas.height();
    const Paint dark({{0, ROOM_SHADE.with(0)}, {0.15, ROOM_SHADE}, {0.85, ROOM_SHADE}, {1, ROOM_SHADE.with(0)}},
                     Point{0, 0}, Point{1, 0});
    canvas.fill(box(canvas.box()), dark);
    const Paint line({{0, GOLD.with(0)}, {0.5, GOLD}, {1, GOLD.with(0)}}, Point{0, 0}, Point{1, 0});
    // Two lines of 3 units along the upper and lower edge: at a height of 92 they start at 0 and
    // 89.
    for (const double y : {0.0, height - 3}) canvas.fill(box({0, y, width, 3}), line);
}

void offerFields(Canvas& canvas) {
    constexpr int FIELDS = 3;
    // At the width of 1546 used below, each field is (1546 - 76) / 3 = 490 wide and the next one
    // begins 528 further on. That is the width and the step of the puzzles, so each field stands
    // under one of them.
    const double gap = 38, width = (canvas.width() - gap * (FIELDS - 1)) / FIELDS;
    for (int i = 0; i < FIELDS; ++i) {
        const Form plate = rounded({i * (width + gap), 0, width, canvas.height()}, 22);
        canvas.fill(plate, Tone{0x241A4C, 0x181034, {}});
        canvas.edge(plate, EDGE.with(0.8), 3);
    }
}

// All three are full. It stands above the reward, and in its place once that is collected.
void trophies(Canvas& canvas) {
    const Point centre = middle(canvas.box());
    canvas.fill(ellipse(canvas.box()), warmth(0.6));
    // Drawn from the outside in, as the things overlap: the bags cover the edges of the outer
    // pictures, and the trophy, drawn last, covers the inner edges of the bags.
    for (const double side : {-1.0, 1.0}) {
        canvas.part("events/default", around({centre.x + side * 250, centre.y + 16}, 120, 120));
        canvas.part("prizes/bag", around({centre.x + side * 134, centre.y + 20}, 150, 150));
    }
    canvas.part("prizes/trophy", around(centre, 196, 196));
}

}  // namespace

// Stands still in two frames: the second has the Russian panels. All places are those of the popup, in which the clip
// lies at (7, -5) at half its size.
void puzzles(Film& film) {
    // These are timeline numbers and must follow the order in which the timelines are created
    // below. The nine covers take 5 to 13.
    enum { NAME, MAIN, CHECK, OFFERS, FINAL, COVERS };  // the popup plays the second
    // Popup to clip: the clip's corner (7, -5) gives (0, 0), and (414, 75) gives (814, 160).
    const auto inClip = [](double x, double y) { return Point{2 * (x - 7), 2 * (y + 5)}; };
    // COLUMNS is a double, so that a third of 490 is 163.33 and not cut to a whole number. It
    // divides the height too, as the puzzle has as many rows as columns.
    constexpr double CHECKED = 130, WIDTH = 490, HEIGHT = 300, COLUMNS = 3,
                     TONGUE = 24;  // a piece reaches so far into the next
    static constexpr std::pair<const char*, const char*> GROUPS[] = {
        {"first", "puzzles/blackcat"}, {"second", "puzzles/witch"}, {"third", "puzzles/haunted"}};
    for (const auto& [group, picture] : GROUPS) film.picture(group, WIDTH, HEIGHT, part(picture));
    // A cover is drawn larger than its cell by a tongue on each side: 211.33x148 for a cell of
    // 163.33x100.
    for (int piece = 1; piece <= 9; ++piece)
        film.picture(fmt::format("cover{}", piece), WIDTH / COLUMNS + 2 * TONGUE, HEIGHT / COLUMNS + 2 * TONGUE,
                     part(fmt::format("puzzle-covers/{}", piece)));
    film.picture("name", WIDTH, 92, nameRibbon);
    film.picture("check", CHECKED, CHECKED, part("events/tick"));
    film.picture("offers", 1546, 270, offerFields);
    film.picture("final", 720, 200, trophies);
    film.picture("reward", 124, 124, part("prizes/bag"));
    film.picture("time", 124, 124, part("prizes/hourglass"));
    film.picture("crest", 1656, 300, part("puzzle-crest/crest"), 0.5);

    // A control's place is its upper left corner, a picture's its middle.
    const auto still = [&](const std::string& picture, double width, double height) {
        // The upper left corner of the control is at (0, 0) of its timeline, so the picture's
        // middle goes to half the size. The covers pass the size of their cell, and so reach 24
        // units beyond it on each side.
        film.timeline(1).show(picture, {{.f = 1, .x = width / 2, .y = height / 2}});
    };
    still("name", WIDTH, 92);
    // Created between name and check to become timeline 1. The reference stays good while still()
    // adds more timelines, since the film keeps them in a deque.
    Timeline& main = film.timeline(2);
    still("check", CHECKED, CHECKED);
    still("offers", 1546, 270);
    still("final", 720, 200);
    for (int piece = 1; piece <= 9; ++piece) still(fmt::format("cover{}", piece), WIDTH / COLUMNS, HEIGHT / COLUMNS);

    const Point crest = inClip(414, 75);
    main.show("crest", {{.f = 1, .x = crest.x, .y = crest.y}});
    const Point reward = inClip(95, 68), time = inClip(710, 62);
    main.show("reward", {{.f = 1, .x = reward.x, .y = reward.y}});
    main.show("time", {{.f = 1, .x = time.x, .y = time.y}});
    for (int group = 0; group < std::ssize(GROUPS); ++group) {
        const std::string name = GROUPS[group].first;
        // The corners are at x = 46, 574 and 1102, with y = 294 for the three puzzles.
        const auto [x, y] = inClip(30 + 264 * group, 142);
        const auto [nameX, nameY] = inClip(30 + 264 * group, 296);
        main.show(name, {{.f = 1, .x = x + WIDTH / 2, .y = y + HEIGHT / 2}});
        // Row by row, with the column from the remainder and the row from the whole division:
        // piece 5 is in column 2 and row 1, at x + 326.67 and y + 100, and is named with a 6 at
        // the end.
        for (int piece = 0; piece < 9; ++piece)
            main.play(COVERS + piece,
                      {{.f = 1, .x = x + piece % 3 * WIDTH / COLUMNS, .y = y + piece / 3 * HEIGHT / COLUMNS}},
                      "mcPuzzle_" + name + "_" + std::to_string(piece + 1));
        main.play(NAME, {{.f = 1, .x = nameX, .y = nameY}}, "mcName_" + name);
        // The tick reaches 20 units beyond the lower right corner of its puzzle.
        main.play(CHECK, {{.f = 1, .x = x + WIDTH - CHECKED + 20, .y = y + HEIGHT - CHECKED + 20}}, "mcCheck_" + name);
    }
    // The final panel is 720 wide, 360 in the popup, so 414 - 180 puts its middle at 414, right
    // under that of the crest.
    const Point bottom = inClip(28, 385), last = inClip(414 - 180, 341), close = inClip(776, -3);
    // Each panel is there twice, under two names for the popup. The English one is visible in
    // frame 1 and the Russian one in frame 2. Both keys must give v, as it would otherwise stay as
    // it was.
    for (const bool isRussian : {true, false}) {
        const std::string locale = isRussian ? "ru" : "en";
        main.play(OFFERS, {{.f = 1, .x = bottom.x, .y = bottom.y, .v = !isRussian}, {.f = 2, .v = isRussian}},
                  "mcBottomPanel_" + locale);
        main.play(FINAL, {{.f = 1, .x = last.x, .y = last.y, .v = !isRussian}, {.f = 2, .v = isRussian}},
                  "mcFinalPanel_" + locale);
    }
    main.carry("mcBtnClose", {{.f = 1, .x = close.x, .y = close.y}});
}

namespace {

constexpr Colour CAPSULES[] = {0xF0686A, 0x5AA2F2, 0x4CCB7F, 0xFFC34D, 0xB98CF5};
constexpr Point DOME = {279, 246};
// BALL is a radius: the capsule pictures are 2 * BALL wide.
constexpr double DOME_RADIUS = 172, BALL = 30;

void lowerHalf(Canvas& canvas, const Colour& colour) {
    const Point centre = middle(canvas.box());
    const double radius = canvas.width() / 2 - 1;
    // Angles from 0 to pi run along the lower side, as y grows downwards. The radius is one unit
    // short of the picture, to keep the round edge inside it.
    const Form half = arc(centre, radius, 0, pi).close();
    canvas.fill(half, Paint({{0, colour.lighter(0.25)}, {0.6, colour}, {1, colour.darker(0.35)}}, Point{0.35, 0}, 1));
    // A darker band over the straight cut, 2 units above and below the middle. The upper half,
    // drawn later, lies over its upper part.
    canvas.fill(rounded({centre.x - radius, centre.y - 2, 2 * radius, 4}, 2), colour.darker(0.25));
}

void upperHalf(Canvas& canvas) {
    const Point centre = middle(canvas.box());
    const double radius = canvas.width() / 2 - 1;
    // From pi to 2 pi, the half that lowerHalf leaves open. Its colours let a little of the ground
    // through.
    const Form half = arc(centre, radius, pi, 2 * pi).close();
    canvas.fill(half, Paint({{0, Colour(0xFFFFFF, 0.95)}, {1, Colour(0xCFC8EC, 0.85)}}, Point{0.35, 0.3}, 0.9));
    canvas.fill(ellipse(around({centre.x - radius * 0.35, centre.y - radius * 0.55}, radius * 0.5, radius * 0.26)),
                WHITE);
}

// The machine is split in two so that the capsules can move between its back and its glass. Both
// pictures have the size of the stage, so the numbers used in them are places on the stage.
void machineBack(Canvas& canvas) {
    canvas.fill(disc(DOME, DOME_RADIUS), Paint({{0, 0x5546A0}, {1, 0x1E1640}}, Point{0.45, 0.35}, 0.7));
}

void machineFront(Canvas& canvas) {
    const double x = DOME.x;
    const Rectangle body = {x - 150, 412, 300, 218};
    canvas.fill(ellipse(around({x, 640}, 400, 40)), glow(BLACK.with(0.7)));
    // The glass: an edge all round and light from above.
    canvas.fill(disc(DOME, DOME_RADIUS),
                Paint({{0, WHITE.with(0)}, {0.8, WHITE.with(0.03)}, {1, WHITE.with(0.3)}}, Point{0.5, 0.5}, 0.5));
    canvas.edge(disc(DOME, DOME_RADIUS), WHITE.with(0.45), 3);
    // Two strokes of reflected light at the upper left, where 1.5 pi is the top: a long one from
    // 1.08 to 1.42 pi and, after a gap, a short one around the top.
    canvas.stroke(arc(DOME, DOME_RADIUS * 0.84, pi * 1.08, pi * 1.42), WHITE.with(0.6), 11);
    canvas.stroke(arc(DOME, DOME_RADIUS * 0.84, pi * 1.47, pi * 1.51), WHITE.with(0.6), 11);
    // The cap and the body.
    canvas.fill(rounded({x - 62, 56, 124, 34}, 15), tone("gold"));
    canvas.edge(rounded({x - 62, 56, 124, 34}, 15), WHITE.with(0.4), 1.5);
    canvas.fill(disc({x, 54}, 13), tone("red"));
    const Form shell = polygon({{body.x + 18, body.y},
                                {body.right() - 18, body.y},
                                {body.right(), body.bottom() - 20},
                                {body.right() - 12, body.bottom()},
                                {body.x + 12, body.bottom()},
                                {body.x, body.bottom() - 20}});
    canvas.fill(shell, Tone{0x7A5FD0, 0x35246E, {}});
    canvas.edge(shell, WHITE.with(0.2), 2);
    // This collar from 396 to 426 hides where the glass, ending at 418, meets the body, beginning
    // at 412. The foot below does the same for the body's lower edge at 630.
    canvas.fill(rounded({x - 158, 396, 316, 30}, 14), tone("gold"));
    canvas.edge(rounded({x - 158, 396, 316, 30}, 14), WHITE.with(0.4), 1.5);
    canvas.fill(rounded({x - 164, 622, 328, 26}, 12), tone("gold"));
    canvas.edge(rounded({x - 164, 622, 328, 26}, 12), WHITE.with(0.4), 1.5);
    for (const double side : {-1.0, 1.0}) canvas.fill(star({x + side * 100, 478}, 19, 5, 0.5), GOLD.with(0.9));
    // The slot: a gold frame with a dark opening set 8 units inwards on each side. In open the
    // capsule comes to rest in front of it at y = 592.
    canvas.fill(rounded({x - 58, 532, 116, 84}, 30), tone("gold"));
    canvas.fill(rounded({x - 50, 540, 100, 68}, 22), Paint(Tone{0x0A0716, 0x251A4C, {}}));
}

void dial(Canvas& canvas) {
    const Point centre = middle(canvas.box());
    canvas.fill(disc(centre, 36), tone("gold").lip);
    canvas.fill(disc(centre, 33), tone("gold"));
    // The bar is what makes the turning visible, since the discs under it look the same at any
    // angle.
    canvas.fill(rounded(around(centre, 56, 15), 7), Tone{0xFFF6DC, 0xE8C27A, {}});
    canvas.edge(rounded(around(centre, 56, 15), 7), tone("gold").lip, 1.5);
}

void puzzlePiece(Canvas& canvas) {
    // Drawn on a square of 12 units and scaled afterwards, with a knob on the upper and on the
    // right side. The angles are chosen so that the arcs meet the sides: the first leaves the
    // upper side near x = 4, goes over the top and returns near x = 8.
    const Form outline = Form()
                             .moveTo({0, 0})
                             .arc({6, -1.7}, 2.6, 2.45, 2 * pi + 0.69)
                             .lineTo({12, 0})
                             .arc({13.7, 6}, 2.6, -2.26, 2.26)
                             .lineTo({12, 12})
                             .lineTo({0, 12})
                             .close();
    // The margin of 14 leaves room for the edge and the shadow within the picture.
    const Form piece = outline.fitted(canvas.box().grown(-14));
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) { layer.fill(piece, Tone{0xFFE49A, 0xE09A2B, {}}); });
    canvas.edge(piece, Colour(0xFFF6DC), 4);
}

// Where the capsules lie at rest, in three layers on the ground of the glass.
std::vector<Point> heap() {
    std::vector<Point> places;
    const auto row = [&](double radius, int count, double step) {
        for (int i = 0; i < count; ++i) {
            // Spreads the row evenly about pi / 2, the lowest point: 7 capsules with a step of
            // 0.44 go from 1.32 before it to 1.32 after it.
            const double angle = pi / 2 + (i - (count - 1) / 2.0) * step;
            places.push_back({DOME.x + radius * std::cos(angle), DOME.y + radius * std::sin(angle)});
        }
    };
    // The outer row keeps 4 units from the glass: 172 - 30 - 4 = 138. A step of 0.44 there is a
    // distance of about 60, so neighbours just touch. With the rows of 4 and 2 there are 13
    // places.
    row(DOME_RADIUS - BALL - 4, 7, 0.44), row(DOME_RADIUS - 3 * BALL, 4, 0.78), row(26, 2, 2.6);
    return places;
}

void whirl(Timeline& machine) {
    constexpr int START = 8, END = 84, REST = 98;
    const std::vector<Point> places = heap();
    base::Random random(100);
    for (std::size_t i = 0; i < places.size(); ++i) {
        // Gives each capsule an end place of its own: 5 and 13 have no common divisor, so no two
        // get the same. Capsules 0, 1 and 2 go to 3, 8 and 0. Another number of places must not be
        // a multiple of 5.
        const Point from = places[i], to = places[(i * 5 + 3) % places.size()];
        const double angle = std::atan2(from.y - DOME.y, from.x - DOME.x), far = 46 + 84 * random.unit();
        const double turns = 4 + 2 * random.unit(), phase = 2 * pi * random.unit();
        // The second key is empty and holds the capsule still until START.
        Keys keys = {{.f = 1, .x = from.x, .y = from.y, .r = 0}, {.f = START}};
        // A key every second frame, because the player moves straight from key to key and a circle
        // needs many short pieces.
        for (int frame = START + 4; frame <= END; frame += 2) {
            const double part = static_cast<double>(frame - START) / (END - START);
            // Starts from standstill and gathers speed: the factor is 0 at the start, 0.325
            // halfway and 1 at the end, which makes the full number of turns.
            const double now = angle + 2 * pi * turns * part * part * (1.6 - 0.6 * part);
            const double radius = far + 14 * std::sin(phase + frame * 0.5);
            keys.push_back({.f = frame,
                            .x = DOME.x + radius * std::cos(now),
                            .y = DOME.y + radius * std::sin(now),
                            .r = 12 * part});
        }
        // Lands at 93 to 98, not all at once but by the time the won capsule appears at 98. The
        // turn ends at 4 pi, two whole rounds, so the capsule stands upright again.
        keys.push_back(
            {.f = REST - static_cast<int>(random.below(6)), .x = to.x, .y = to.y, .r = 4 * pi, .ease = "bounce"});
        machine.show("capsule-" + std::to_string(i % std::size(CAPSULES)), keys);
    }
}

constexpr Point STAGE = {279, 330};  // where the won capsule opens
// One count of frames serves the whole clip, as the nested timelines start together with the main
// one at frame 1. LAST is the main timeline's length and AFTER that of the nested ones, so AFTER
// must stay the larger.
constexpr int OPENS = 124, LAST = 168, AFTER = 200;

// Out of the slot, up to the viewer, a shake, and the halves fly apart.
void open(Timeline& machine) {
    // The lower half is shown first, so the upper one lies over the seam. Until OPENS both have
    // the same keys and look like one capsule. Then the upper half flies to (159, 140) and the
    // lower one to (399, 520).
    for (const bool isUpper : {false, true}) {
        const double side = isUpper ? -1 : 1;
        machine.show(isUpper ? "upper" : "lower", {{.f = 98, .x = STAGE.x, .y = 556, .s = 0.7, .r = -1.6, .a = 0},
                                                   {.f = 100, .a = 1},
                                                   {.f = 106, .y = 592, .s = 1, .r = 0, .ease = "bounce"},
                                                   {.f = 116, .y = STAGE.y, .s = 2.8, .r = 2 * pi, .ease = "inOut"},
                                                   {.f = 118, .r = 2 * pi + 0.2},
                                                   {.f = 120, .r = 2 * pi - 0.2},
                                                   {.f = 122, .r = 2 * pi + 0.15},
                                                   {.f = OPENS, .r = 2 * pi},
                                                   {.f = OPENS + 16,
                                                    .x = STAGE.x + side * 120,
                                                    .y = STAGE.y + side * 190,
                                                    .r = 2 * pi + side * 1.2,
                                                    .a = 0,
                                                    .ease = "out"}});
    }
}

void winning(Timeline& timeline) {
    // Turns on until AFTER, so the rays are still moving when the main timeline ends at LAST.
    timeline.show("rays", {{.f = OPENS, .x = STAGE.x, .y = STAGE.y, .s = 0.1, .r = 0, .a = 0},
                           {.f = OPENS + 10, .s = 1, .a = 1, .ease = "out"},
                           {.f = AFTER, .r = 0.8}});
    timeline.show("gold", {{.f = OPENS, .x = STAGE.x, .y = STAGE.y, .s = 0.2, .a = 0},
                           {.f = OPENS + 6, .s = 1.2, .a = 1, .ease = "out"},
                           {.f = OPENS + 16, .s = 1}});
    // Comes after rays and gold and before the confetti, and so lies between them. It springs to
    // 1.2, settles, and swells once more before LAST.
    timeline.show("piece", {{.f = OPENS, .x = STAGE.x, .y = STAGE.y, .s = 0.1, .r = -0.8, .a = 0},
                            {.f = OPENS + 2, .a = 1},
                            {.f = OPENS + 9, .s = 1.2, .r = 0.12, .ease = "out"},
                            {.f = OPENS + 15, .s = 1, .r = 0, .ease = "inOut"},
                            {.f = OPENS + 28, .s = 1.06, .ease = "inOut"},
                            {.f = LAST, .s = 1, .ease = "inOut"}});
    base::Random random(24);
    for (int i = 0; i < 18; ++i) {
        // 18 directions for six colours: each colour comes three times, and neighbours differ.
        const double angle = 2 * pi * i / 18, far = 170 + 90 * random.unit();
        const Point to = {STAGE.x + far * std::cos(angle), STAGE.y + far * std::sin(angle)};
        timeline.show(confetti(i), {{.f = OPENS, .x = STAGE.x, .y = STAGE.y, .s = 0.2, .r = 0, .a = 0},
                                    {.f = OPENS + 3, .a = 1},
                                    {.f = OPENS + 18, .x = to.x, .y = to.y, .s = 0.8, .r = angle + 4, .ease = "out"},
                                    {.f = LAST, .y = to.y + 70, .r = angle + 8, .a = 0}});
    }
    // The sparks end at 150 and 164, before LAST.
    timeline.show("spark", twinkle(OPENS + 12, 14, {STAGE.x + 62, STAGE.y - 58}, 1));
    timeline.show("spark", twinkle(OPENS + 24, 16, {STAGE.x - 66, STAGE.y + 30}, 0.8));
}

void losing(Timeline& timeline) {
    base::Random random(7);
    for (int i = 0; i < 9; ++i) {
        // The first puff stays in the middle to fill the hole that the other eight leave, and
        // draws no random distance. The sideways spread is 60 to 110 units, and the height is
        // pressed to 0.7 of it.
        const double angle = 2 * pi * i / 9, far = i ? 60 + 50 * random.unit() : 0, size = 0.8 + 0.5 * random.unit();
        const Point to = {STAGE.x + far * std::cos(angle), STAGE.y + far * 0.7 * std::sin(angle)};
        // Ends at alpha 0.25, not 0, so a little smoke remains after the capsule has opened.
        timeline.show("puff", {{.f = OPENS, .x = STAGE.x, .y = STAGE.y, .s = 0.1, .a = 0},
                               {.f = OPENS + 3, .a = 0.9},
                               {.f = OPENS + 16, .x = to.x, .y = to.y, .s = size, .ease = "out"},
                               {.f = LAST, .y = to.y - 46, .s = size * 1.25, .a = 0.25}});
    }
}

}  // namespace

// 558x704, of which the middle 620 are seen. Both ends of the story run at once; the popup shows one of them.
void capsuleMachine(Film& film) {
    // The numbers of the timelines, which must be created in this order: main, screen, state, then
    // the calls to winning and losing.
    enum { MAIN, SCREEN, STATE, WON, LOST };
    constexpr double WIDTH = 558, HEIGHT = 704, SHARP = 2;
    const Point middle = {WIDTH / 2, HEIGHT / 2};
    film.picture("back", WIDTH, HEIGHT, halo(Colour(0x8A6BE8, 0.6)), 0.4);
    film.picture("dome", WIDTH, HEIGHT, machineBack, 1);
    film.picture("machine", WIDTH, HEIGHT, machineFront, SHARP);
    film.picture("dial", 76, 76, dial, SHARP);
    // The drawing may refer to i, as Film::picture calls it before it returns.
    for (int i = 0; i < std::ssize(CAPSULES); ++i)
        film.picture(
            "capsule-" + std::to_string(i), 2 * BALL, 2 * BALL,
            [&](Canvas& canvas) {
                lowerHalf(canvas, CAPSULES[i]);
                upperHalf(canvas);
            },
            SHARP);
    // Detail 4, since open enlarges these halves to 2.8: they then cover 168 units with 240 pixels
    // and stay sharp.
    film.picture(
        "lower", 2 * BALL, 2 * BALL, [](Canvas& canvas) { lowerHalf(canvas, CAPSULES[3]); }, 4);
    film.picture("upper", 2 * BALL, 2 * BALL, upperHalf, 4);
    film.picture("shade", 540, 540, halo(Colour(0x0D0A1A, 0.95)), 0.4);
    film.picture("rays", 620, 620, rays(14, Colour(0xFFD774, 0.75)), 0.8);
    film.picture("gold", 460, 460, halo(Colour(0xFFC457, 1)), 0.5);
    film.picture("piece", 170, 170, puzzlePiece, SHARP);
    film.picture("spark", 70, 70, sparkle, SHARP);
    film.picture("puff", 150, 150, [](Canvas& canvas) {
        canvas.fill(disc({75, 75}, 74),
                    Paint({{0, Colour(0xB9B5C8, 0.95)}, {0.55, Colour(0x9591A8, 0.7)}, {1, Colour(0x837D99, 0)}},
                          Point{0.45, 0.4}, 0.52));
    });
    addConfetti(film);

    Timeline& main = film.timeline(LAST);
    main.show("back", {{.f = 1, .x = middle.x, .y = middle.y, .s = 0.7, .a = 0}, {.f = 10, .s = 1, .a = 1}});
    // Played from frame 1, so the frame numbers in whirl, open and winning are also those of the
    // main timeline.
    main.play(SCREEN, {{.f = 1}}, "spinScreen");

    // What is nested runs beside the machine and rests longer than it, so that nothing begins anew.
    Timeline& screen = film.timeline(AFTER);
    // The order of the layers makes the depth: back, capsules, front with the glass, dial, then
    // the shade that dims them, the outcome, and the opening capsule on top.
    screen.show("dome", {{.f = 1, .x = middle.x, .y = middle.y}});
    whirl(screen);
    screen.show("machine", {{.f = 1, .x = middle.x, .y = middle.y}});
    // Moves with whirl: 8, 84 and 98 are its START, END and REST and have to change with them. It
    // ends at 7 pi, where the bar is level again as at the start.
    screen.show("dial", {{.f = 1, .x = DOME.x, .y = 478, .r = 0},
                         {.f = 8, .r = 0.6, .ease = "inOut"},
                         {.f = 84, .r = 6 * pi, .ease = "inOut"},
                         {.f = 98, .r = 6 * pi + pi, .ease = "out"}});
    // Darkens the machine from 106 to 118, while the won capsule comes forward.
    screen.show("shade", {{.f = 106, .x = STAGE.x, .y = STAGE.y, .s = 0.6, .a = 0}, {.f = 118, .s = 1.1, .a = 1}});
    screen.play(STATE, {{.f = 1}}, "winState");
    open(screen);

    Timeline& state = film.timeline(AFTER);
    // Both outcomes are nested under names of their own, by which the popup can tell them apart.
    state.play(WON, {{.f = 1}}, "animation_true");
    state.play(LOST, {{.f = 1}}, "animation_false");
    // These two calls create timelines 3 and 4, and so must stand in this order to match WON and
    // LOST.
    winning(film.timeline(AFTER));
    losing(film.timeline(AFTER));
}

}  // namespace art
