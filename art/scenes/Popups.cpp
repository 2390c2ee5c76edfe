// Frames of popups and the larger pictures inside them.
#include "art/scenes/Scenes.h"

namespace art {

using std::numbers::pi;

// Paints popup frames and pictures for them straight onto the given canvas, partly scaled to its
// size and partly at fixed positions. The frames take their outline from one helper, so that fill,
// clip and edge meet; its corner radius is 20, or less in a box under 42 wide, where 30 gives 14.
// The fill comes first, then head or light inside a clip, and the edge last, over the border of
// that clip.
static Form popupBody(const Rectangle& box) { return rounded(box, std::min(20.0, box.width / 2 - 1)); }

// A dark head with a gold line below it, which throws a little shade on the body.
static void head(Canvas& canvas, const Rectangle& strip) {
    canvas.fill(box(strip), down(0x2A1D54, 0x150C2E));
    canvas.fill(box({strip.x, strip.bottom() - 1.6, strip.width, 1.6}), Colour(0xF2C56A, 0.75));
    // Falls below the strip, from 72 to 82 under a head of 72. These shapes have square corners,
    // so the caller must clip them to the body.
    canvas.fill(box({strip.x, strip.bottom(), strip.width, 10}), down(BLACK.with(0.35), BLACK.with(0)));
}

static const Paint POPUP = {{{0, 0x3E3078}, {0.3, 0x2A1E56}, {1, 0x150D30}}, Point{0, 0}, Point{0, 1}};
static const Paint POPUP_EDGE = {
    {{0, Colour(0xFFF0CC, 0.95)}, {0.12, Colour(0xD9B5E8, 0.6)}, {1, Colour(0x6F5AB8, 0.6)}}, Point{0, 0}, Point{0, 1}};

void drawPopup(Canvas& canvas, const Rectangle& box, const Paint& edge, double headHeight) {
    const Form body = popupBody(box);
    canvas.fill(body, POPUP);
    // Without this test a head of 0 would still lay the shade over the top ten pixels of the body.
    if (headHeight) canvas.clipped(body, [&](Canvas&) { head(canvas, {box.x, box.y, box.width, headHeight}); });
    canvas.edge(body, edge, 2);
}

void drawPopupGold(Canvas& canvas, const Rectangle& box) {
    const Form body = popupBody(box);
    canvas.fill(body, POPUP);
    canvas.clipped(body, [&](Canvas&) {
        // Centred on the top edge, so the clip drops its upper half and the light reaches 0.45 of
        // the height down.
        canvas.shine(ellipse(around({middle(box).x, box.y}, box.width * 1.1, box.height * 0.9)), warmth(0.42));
    });
    canvas.edge(body, gilding(), 4);
}

void popup(Canvas& canvas, const Recipe& recipe) {
    drawPopup(canvas, canvas.box(), POPUP_EDGE, recipe.number("head", 72));
}

// Lies over the head of a frame that is eight times as high, and looks the same.
void popupHead(Canvas& canvas, const Recipe&) {
    // On a canvas 72 high the frame is 576 high: the gold line ends at the last row, while the
    // shade, the lower corners and the lower edge fall outside.
    drawPopup(canvas, {0, 0, canvas.width(), canvas.height() * 8}, POPUP_EDGE, canvas.height());
}

void popupGold(Canvas& canvas, const Recipe& recipe) {
    drawPopupGold(canvas, canvas.box());
    const Rectangle strip = {0, 0, canvas.width(), recipe.number("head", 0)};
    if (strip.height > 0)
        canvas.clipped(popupBody(canvas.box()), [&](Canvas&) { canvas.fill(box(strip), face(tone("gold"))); });
}

void popupStar(Canvas& canvas, const Recipe& recipe) {
    drawPopup(canvas, canvas.box(), gilding(), 72);
    const Tone& metal = tone(recipe.status());
    const Point centre = {canvas.width() / 2, 205};
    // The light has a radius of 200 around y 205 and would reach up to y 5, over the head. The
    // clip starts one pixel below the head.
    canvas.clipped(box({0, 73, canvas.width(), canvas.height() - 75}),
                   [&](Canvas&) { canvas.shine(disc(centre, 200), glow(metal.top.with(0.5))); });
    canvas.shadowed(UNDER_PANEL, [&](Canvas& layer) {
        layer.fill(star(centre, 130, 5, 0.5), metal);
        layer.edge(star(centre, 130, 5, 0.5), metal.top.lighter(0.4), 4);
    });
    canvas.fill(star(centre, 92, 5, 0.5), Paint(Tone{metal.top.lighter(0.25), metal.bottom.lighter(0.1), {}}));
}

// Where avatars and tables are shown one at a time, under a light of their own.
void shop(Canvas& canvas, const Recipe&) {
    drawRoom(canvas);
    const double width = canvas.width(), height = canvas.height();
    const Colour dark = BLACK.with(0.55), none = BLACK.with(0);
    canvas.fill(box(canvas.box()), Paint({{0, dark}, {0.35, none}, {0.65, none}, {1, dark}}, Point{0, 0}, Point{1, 0}));
    const Colour night = 0x0E0722;  // no lamp behind the title
    canvas.fill(box({0, 0, width, height * 0.3}),
                Paint({{0, night.with(0.95)}, {0.6, night.with(0.9)}, {1, night.with(0)}}, Point{0, 0}, Point{0, 1}));
    canvas.shine(ellipse(around({width / 2, height * 0.74}, width * 0.62, 170)), warmth(0.6));
    // Behind the title.
    canvas.fill(box({0, 0, width, height * 0.3}),
                Paint({{0, 0x0A0518}, {0.5, {0x0A0518, 0.8}}, {1, {0x0A0518, 0}}}, Point{0, 0}, Point{0, 1}));
}

// Light paper. The upper and the lower half are two pictures, which meet at the tear line.
void ticket(Canvas& canvas, const Recipe& recipe) {
    const bool isUpper = recipe.state() == "up";
    const double width = canvas.width(), height = canvas.height(), seam = isUpper ? height : 0;
    canvas.fill(rounded(canvas.box(), 14, isUpper ? TOP : BOTTOM), tone("card"));
    // The discs sit on the corners of the seam, so each half loses two quarter discs and the
    // joined ticket has a round notch at both ends.
    for (const double x : {0.0, width}) canvas.cut(disc({x, seam}, 10));
    canvas.fill(box({14, isUpper ? height - 1 : 0, width - 28, 1}), tone("card").lip);
}

void digits(Canvas& canvas, const Recipe&) {
    drawWell(canvas, rounded(canvas.box(), 10));
    for (int i = 0; i < 7; ++i) {
        // The seventh field ends at 2.2 + 201.6 + 30 = 233.8, so the margins are equal on a canvas
        // 236 wide.
        const Rectangle field = {2.2 + 33.6 * i, 6, 30, canvas.height() - 12};
        canvas.fill(rounded(field, 5), tone("card"));
        canvas.fill(box({field.x, middle(field).y - 0.75, field.width, 1.5}), tone("card").lip.with(0.5));
    }
}

void graph(Canvas& canvas, const Recipe&) {
    const double width = canvas.width(), height = canvas.height();
    // Shared, so that the line runs exactly along the top of the area. The form must already stand
    // at {4, height - 8}.
    const auto rise = [&](Form& form) {
        form.curveTo({width * 0.45, height - 8}, {width * 0.62, height * 0.62}, {width - 6, 8});
    };
    Form area, curve;
    area.moveTo({0, height}).lineTo({4, height - 8});
    rise(area);
    area.lineTo({width - 6, height}).close();
    curve.moveTo({4, height - 8});
    rise(curve);
    const Colour green = tone("green").top;
    canvas.fill(area, Paint({{0, green.with(0.12)}, {1, GOLD.with(0.45)}}, Point{0, 0}, Point{1, 0}));
    canvas.stroke(curve, across(green, GOLD), 5);
}

// Chips springing up in a fountain.
void offer(Canvas& canvas, const Recipe&) {
    const double width = canvas.width(), height = canvas.height();
    canvas.fill(ellipse({0, 0, width, height * 0.95}), warmth(0.6));
    static constexpr Colour COLOURS[] = {0xE2A52E, 0xD8434F, 0x8A55D6, 0x3D7BE0, 0x2FA866};
    constexpr int COUNT = 24;
    for (int i = 0; i < COUNT; ++i) {
        // Steps of 0.618 scatter neighbours without a random number: chip 1 gets a side of 0.118,
        // chip 2 one of -0.264. The spread grows with the rise, yet the centres stay between 0.065
        // and 0.935 of the width.
        const double rise = (i + 0.5) / COUNT, side = std::fmod(i * 0.618, 1.0) - 0.5;
        const Point at = {width * (0.5 + side * (0.25 + 0.62 * rise)), height * (0.68 - 0.6 * rise)};
        const double radius = 26 - 10 * rise + 5 * std::sin(i * 1.3);
        // The steps apply in the order written: the chip is flattened and turned round its own
        // centre, and only then moved to its spot.
        const Matrix turned =
            Matrix().scale(1, 0.55 + 0.4 * std::abs(std::sin(i * 0.9))).rotate(i * 0.7).translate(at.x, at.y);
        canvas.placed(turned, [&](Canvas&) { drawChip(canvas, {0, 0}, radius, COLOURS[i % 5]); });
    }
    drawThing(canvas, "piles/6", {width * 0.06, height * 0.6, width * 0.88, height * 0.38});
}

void brace(Canvas& canvas, const Recipe&) {
    const double width = canvas.width(), height = canvas.height(), middle = height / 2, bend = height * 0.45;
    Form half;
    // The left half: down from the end, along the middle, and down to the tip. The straight piece
    // runs from 0.9 of the height to the same distance before the centre, so the canvas must be at
    // least 3.6 times as wide as high, or it would run backwards.
    half.moveTo({3, 3}).curveTo({3, middle}, {bend, middle}, {bend * 2, middle}).lineTo({width / 2 - bend * 2, middle});
    half.curveTo({width / 2 - bend, middle}, {width / 2, middle}, {width / 2, height - 3});
    canvas.stroke(half + half.mirrored(width / 2), GOLD, 3);
}

// Grey to white, since the client multiplies it by the colour of the status.

}  // namespace art
