// The lobby: its room, its tiles, and the strips and stars of the panels.
#include "art/scenes/Scenes.h"

namespace art {

using std::numbers::pi;

// The phone shows one picture along both edges of the screen, each time with one of its lines beyond the edge, and
// stretches it when it is long.
void bar(Canvas& canvas, const Recipe& recipe) {
    const bool isAtBoth = recipe.isIn("control-panel/iPhone/");
    const double width = canvas.width(), height = canvas.height();
    const Colour gold = 0xFFE7AE;
    // The points are fractions of the filled form, so the line is brightest in its middle at any
    // width and falls to a quarter of its strength at both ends.
    const Paint line({{0, gold.with(0.25)}, {0.5, gold}, {1, gold.with(0.25)}}, Point{0, 0}, Point{1, 0});
    canvas.fill(box(canvas.box()), art::down(0x3D3074, 0x160D34));
    canvas.fill(box({0, height - 6, width, 4}), art::down({0xFFB84A, 0}, {0xFFB84A, 0.3}));
    canvas.fill(box({0, height - 2, width, 2}), line);
    if (!isAtBoth) return;
    // The same glow and line as at the lower edge, mirrored: the glow is strongest beside the line
    // and fades into the bar.
    canvas.fill(box({0, 2, width, 4}), art::down({0xFFB84A, 0.3}, {0xFFB84A, 0}));
    canvas.fill(box({0, 0, width, 2}), line);
}

// Hangs from the bar above it, on phones also from the edge of the screen.
void bonus(Canvas& canvas, const Recipe& recipe) {
    const bool isPhone = recipe.isIn("lobby/phone/");
    const double beyond = isPhone ? 20 : 0;
    // Starts 20 above the picture, and on phones ends 20 beyond its right edge. The corners have a
    // radius of 17, so those on these sides fall outside and the edges there look straight.
    const Form body = rounded({0, -20, canvas.width() + beyond, canvas.height() + 20}, 17);
    canvas.fill(body, art::down(0x2A1E58, 0x43357E));
    canvas.edge(body, art::down({0xF2C56A, 0.2}, 0xFFE3A0), 1.6);
    if (isPhone) canvas.part("panel/stack", {6, 18, 50, 47});
}

// The star lies between the two heights between which it fills.
static Form missionStar(const Canvas& canvas, double grown = 0) {
    const bool isPhone = canvas.width() > 70;
    const double top = isPhone ? 10 : 8, bottom = isPhone ? 48 : 43;
    // The upper tip is one radius above the centre and the two lowest are cos(pi / 5) of it below,
    // so the star is about 1.81 radii high. On phones 38 / 1.81 gives a radius of 21. What is
    // added as grown spreads from the same centre.
    const double radius = (bottom - top) / (1 + std::cos(pi / 5));
    return star({canvas.width() / 2, top + radius}, radius + grown, 5, 0.5);
}

void starFrame(Canvas& canvas, const Recipe& recipe) {
    // A copy, since button takes its shape and colour from the recipe; the state stays that of the
    // original.
    Recipe face = recipe;
    face.shape = "btn";
    face.colour = "violet";
    button(canvas, face);
    // When pressed, the opening and its rim move down by 2 together.
    const double sunk = recipe.state() == "down" ? 2 : 0;
    const Form hole = missionStar(canvas, 1.5).moved(0, sunk);
    canvas.fill(hole, BLACK);
    // Clears the star out of the larger black one, which leaves a dark ring of 1.5 in radius for
    // the gold line to lie on.
    canvas.cut(missionStar(canvas).moved(0, sunk));
    canvas.stroke(missionStar(canvas, 1.5).moved(0, sunk), GOLD.with(recipe.state() == "disable" ? 0.2 : 0.8), 2);
}

void starBack(Canvas& canvas, const Recipe&) { canvas.fill(missionStar(canvas, 1.5), art::down(0x24184A, 0x3E2F7A)); }

void starFill(Canvas& canvas, const Recipe& recipe) {
    const Tone& gold = tone("gold");
    const std::string_view state = recipe.state();
    canvas.fill(missionStar(canvas), state == "over" ? gold.lighter(0.1) : state == "down" ? gold.darker(0.1) : gold);
}

namespace {

// The light glows behind the picture, the ground colours the upper part of the face and the shade
// its lower part. Darkened, the shade is also the side below the face.
struct Hue {
    Colour light, ground, shade;
};
// The keys are the names that lobbyTile takes from the id. A new tile needs an entry here and a
// part of the same name in "tiles/".
const std::map<std::string_view, Hue> HUES = {{"play-now", {0xFFE08A, 0xF2A93A, 0xC8701C}},
                                              {"holdem-tables", {0x3FC096, 0x136A56, 0x062E2C}},
                                              {"golden-tournaments", {0xFFB84A, 0x6A2C78, 0x240B3A}},
                                              {"jackpot-slot", {0xF0587A, 0x9A1F56, 0x34093A}},
                                              {"new-year-jackpot-slot", {0x8AD0FF, 0x2A5AB4, 0x121C5E}},
                                              {"sng-tournaments", {0x5FA8F8, 0x2A4FB4, 0x141C5E}},
                                              {"dash-poker", {0x5FE0E8, 0x2A6ABF, 0x1A1C66}},
                                              {"stars-journey", {0x7A5AE8, 0x3A2796, 0x150E48}},
                                              {"invite-friends", {0xF59AB8, 0xA8447E, 0x3A1448}}};

constexpr Rectangle PICTURE = {0, 0, 148, 200};  // of a tile, its lower part on tablets

// The label stands in the band at the lower edge.
void drawBand(Canvas& canvas, const Rectangle& band, bool isGold) {
    if (isGold) {
        canvas.fill(box(band), Paint({{0, 0xFFF0B8}, {0.5, 0xFFD774}, {1, 0xEFA63C}}, Point{0, 0}, Point{0, 1}));
        return canvas.fill(box({band.x, band.y, band.width, 1.8}), WHITE.with(0.8));
    }
    const Colour night = 0x0D0620, gold = 0xFFD98A;
    // A dark veil over the last 26 of the picture leads into the band; the gold line then lies
    // across the border, half above and half below.
    canvas.fill(box({band.x, band.y - 26, band.width, 26}), art::down(night.with(0), night.with(0.6)));
    canvas.fill(box(band), art::down(0x22154A, 0x110A28));
    canvas.fill(box({band.x, band.y - 0.8, band.width, 1.6}),
                Paint({{0, gold.with(0.15)}, {0.5, gold}, {1, gold.with(0.15)}}, Point{0, 0}, Point{1, 0}));
}

}  // namespace

void lobbyTile(Canvas& canvas, const Recipe& recipe) {
    const bool isPhone = recipe.isIn("lobby/phone/"), isDown = recipe.state() == "down";
    // The name is the last folder of the id: "lobby/phone/play-now/x" gives "play-now". One that
    // HUES does not hold throws below.
    const std::string folder = recipe.id.substr(0, recipe.id.rfind('/')), name = folder.substr(folder.rfind('/') + 1);
    const bool isGold = recipe.colour == "gold";
    const Hue& hue = HUES.at(name);

    // The recipe can ask for free room above the tile, which moves the body down and not its lower
    // edge, 12 above that of the picture.
    const double extra = recipe.number("top", 0), top = extra + 6, width = isPhone ? 140 : 148;
    const Rectangle body = {(canvas.width() - width) / 2, top, width, canvas.height() - 12 - top};
    // Measured from the middle of the picture without the extra room, so the label keeps its
    // distance from the lower edge when room is added above.
    const double label = (canvas.height() + extra) / 2 + (isPhone ? 97 : 80);
    const double middleX = middle(body).x;
    // Only what leads to a table at once shines, as far as the picture has room.
    if (isGold && isPhone)
        canvas.shadow(rounded({body.x - 2, body.y + 14, width + 4, body.height - 20}, 22), {0, 6.5, 0.6, 0xFFB93A});
    if (isGold && !isPhone) canvas.shadow(rounded(body.grown(0.5), 21), {0, 1.2, 0.6, 0xFFB93A});
    // Comes before the body, which covers the lower part of the stacks.
    if (name.ends_with("jackpot-slot")) canvas.part("tiles/stacks", {middleX - 74, -115, 148, 200});

    const double sunk = isDown ? 2 : 0;
    const Rectangle face = {body.x, body.y + sunk, body.width, body.height};
    // Reaches as far above the label as the body does below it, so the label is in its middle. On
    // a phone with a height of 300 and no extra room, the label is at 247 and the body ends at
    // 288: the band starts at 206 and is 82 high.
    const Rectangle band = {face.x, 2 * label - body.bottom() + sunk, face.width, 2 * (body.bottom() - label)};
    const Rectangle view = {face.x, face.y, face.width, band.y - face.y};
    canvas.shadow(rounded({body.x + 3, body.y + 12, width - 6, body.height - 8}, 19), {2, 2.4, 0.7});
    // The side stays where it is when the tile is pressed. The face sinks by 2 over it, so 3 of
    // its 5 remain visible.
    canvas.fill(rounded({body.x, body.y + 5, width, body.height}, 20),
                isGold ? Colour(0x7A430E) : hue.shade.darker(0.25));
    canvas.clipped(rounded(face, 20), [&](Canvas&) {
        canvas.fill(box(face), Paint({{0, hue.ground}, {0.32, hue.ground}, {0.74, hue.shade}, {1, hue.shade}},
                                     Point{0, 0}, Point{0, 1}));
        const double strength = isGold ? 0.95 : 0.7;
        canvas.fill(
            ellipse(around({middleX, view.y + view.height * 0.48}, 194, 220)),
            Paint({{0, hue.light.with(strength)}, {0.5, hue.light.with(strength * 0.43)}, {1, hue.light.with(0)}},
                  Point{0.5, 0.5}, 0.5));
        canvas.faded(isGold ? 1 : 0.32,
                     [&](Canvas&) { canvas.part("tiles/rays", around(middle(view), PICTURE.width, PICTURE.height)); });
        // The second clip keeps the picture out of the band.
        canvas.clipped(box(view), [&](Canvas&) { canvas.part("tiles/" + name, view); });
        // Darkens the picture before the band is drawn, so the band of a pressed tile stays
        // bright, and gold whatever the tile's colour.
        if (isDown) canvas.fill(box(face), BLACK.with(0.15));
        drawBand(canvas, band, isGold || isDown);
    });
    // Outside the clip, so that the line keeps its full width.
    canvas.edge(rounded(face, 20),
                Paint({{0, {0xFFF6DE, 0.95}}, {0.2, WHITE.with(0.45)}, {0.7, {0xC9B2FF, 0.3}}, {1, {0xFFD98A, 0.55}}},
                      Point{0, 0}, Point{0, 1}),
                1.8);
}

}  // namespace art
