// The lobby: its room, its tiles, and the strips and stars of the panels.
#include "art/drawing/Glyphs.h"
#include "art/scenes/Scenes.h"

namespace art {

using std::numbers::pi;

// Under the lamp of the tablet's room: a royal flush and the chips that it has won.
static void loungeTable(Canvas& canvas, Point at) {
    const auto oval = [&](double width, double height) { return ellipse(around(at, width, height)); };
    canvas.shadow(oval(560, 250), UNDER_PANEL);
    canvas.fill(oval(560, 250), art::down(0x6A5BB4, 0x2A214F));
    canvas.fill(oval(522, 214), BLACK.with(0.35));
    canvas.fill(oval(514, 206), Paint({{0, 0x35A485}, {0.6, 0x1F6E5C}, {1, 0x123F38}}, Point{0.5, 0.4}, 0.6));
    canvas.stroke(oval(466, 170), GOLD.with(0.35), 2);
    constexpr double SCALE = 0.7, STEP = 66;
    double x = at.x - 2 * STEP - 42 * SCALE;
    for (const char* card : {"Ts", "Js", "Qs", "Ks", "As"}) {
        canvas.placed(Matrix().scale(SCALE, SCALE).translate(x, at.y - 74 * SCALE),
                      [&](Canvas&) { canvas.shadowed(SMALL, [&](Canvas& layer) { drawCard(layer, card); }); });
        x += STEP;
    }
    constexpr Colour GOLDEN = 0xE2A52E, RED = 0xC8404C, VIOLET = 0x6A5BD0;
    drawStack(canvas, {at.x - 192, at.y + 16}, 18, 5, GOLDEN);
    drawStack(canvas, {at.x + 192, at.y + 16}, 18, 7, RED);
    drawStack(canvas, {at.x - 146, at.y + 62}, 18, 3, VIOLET);
    drawStack(canvas, {at.x + 146, at.y + 62}, 18, 4, GOLDEN);
}

void lobby(Canvas& canvas, const Recipe& recipe) {
    drawRoom(canvas);
    const double width = canvas.width(), middleOfTiles = recipe.isIn("lobby/phone/") ? 320 : 360;
    const Paint dusk({{0, {0xC88240, 0.7}}, {0.25, {0xA0543C, 0.6}}, {0.6, {0x5E2C50, 0.45}}, {1, {0x3A2060, 0}}},
                     Point{0.5, 0.5}, 0.5);  // gold that turns to violet without grey between them
    canvas.fill(ellipse(around({width / 2, middleOfTiles}, width * 1.2, 640)), dusk);
    if (!recipe.isIn("lobby/phone/")) loungeTable(canvas, {width / 2, 330});
}

// A rail and plants close to the viewer, dark against the light.
void lobbyFront(Canvas& canvas, const Recipe&) {
    const double width = canvas.width(), height = canvas.height(), rail = height - 70;
    const Colour dark = 0x0D0A1A;
    const auto leaf = [&](Point foot, double length, double angle) {
        const Form blade = Form()
                               .moveTo({0, 0})
                               .curveTo({length * 0.3, -length * 0.16}, {length * 0.8, -length * 0.12}, {length, 0})
                               .curveTo({length * 0.75, length * 0.08}, {length * 0.3, length * 0.1}, {0, 0})
                               .close();
        canvas.fill(blade.turned(angle, {0, 0}).moved(foot.x, foot.y), dark);
    };
    for (const double x : {60.0, width - 60})
        for (int i = 0; i < 9; ++i) leaf({x, height}, 210 - 14.0 * std::abs(i - 4), -pi / 2 + (i - 4) * 0.3);
    canvas.fill(rounded({0, rail, width, 12}, 6), dark);
    for (double x = 24; x < width; x += 46) canvas.fill(box({x, rail + 6, 6, height - rail}), dark);
    canvas.fill(box({0, rail, width, 2}), GOLD.with(0.25));
    canvas.fill(box({0, height - 40, width, 40}), art::down(dark.with(0), dark));
}

// The phone shows one picture along both edges of the screen.
void bar(Canvas& canvas, const Recipe& recipe) {
    const bool isAtBoth = recipe.isIn("control-panel/iPhone/");
    const double width = canvas.width(), height = canvas.height();
    canvas.fill(box(canvas.box()), Tone{0x352B63, 0x1E1838, {}});
    canvas.fill(box({0, height - 1.5, width, 1.5}), EDGE);
    if (isAtBoth) canvas.fill(box({0, 0, width, 1.5}), EDGE);
}

// The star lies between the two heights between which it fills.
static Form missionStar(const Canvas& canvas, double grown = 0) {
    const bool isPhone = canvas.width() > 70;
    const double top = isPhone ? 10 : 8, bottom = isPhone ? 48 : 43;
    const double radius = (bottom - top) / (1 + std::cos(pi / 5));
    return star({canvas.width() / 2, top + radius}, radius + grown, 5, 0.5);
}

void starFrame(Canvas& canvas, const Recipe& recipe) {
    Recipe face = recipe;
    face.shape = "btn";
    face.colour = "violet";
    button(canvas, face);
    const double sunk = recipe.state() == "down" ? 2 : 0;
    const Form hole = missionStar(canvas, 1.5).moved(0, sunk);
    canvas.fill(hole, BLACK);
    canvas.cut(missionStar(canvas).moved(0, sunk));
    canvas.stroke(missionStar(canvas, 1.5).moved(0, sunk), GOLD.with(recipe.state() == "disable" ? 0.2 : 0.8), 2);
}

void starBack(Canvas& canvas, const Recipe&) { canvas.fill(missionStar(canvas, 1.5), WELL); }

void starFill(Canvas& canvas, const Recipe& recipe) {
    const Tone& gold = tone("gold");
    const std::string_view state = recipe.state();
    canvas.fill(missionStar(canvas), state == "over" ? gold.lighter(0.1) : state == "down" ? gold.darker(0.1) : gold);
}

namespace {

void fan(Canvas& canvas, Point foot, double scale, const std::vector<std::string>& cards) {
    for (std::size_t i = 0; i < cards.size(); ++i) {
        const double turn = (i - (cards.size() - 1) / 2.0) * 0.3;
        canvas.placed(Matrix()
                          .translate(-42, -118)
                          .scale(scale, scale)
                          .rotate(turn)
                          .translate(foot.x + turn * 60 * scale, foot.y),
                      [&](Canvas&) { canvas.shadowed(SMALL, [&](Canvas& layer) { drawCard(layer, cards[i]); }); });
    }
}

void smallTable(Canvas& canvas, const Rectangle& box) {
    const Rectangle rim = around(middle(box), box.width, box.width * 0.7);
    canvas.shadow(pill(rim), UNDER_BUTTON);
    canvas.fill(pill(rim), art::down(0x8B7BD8, 0x3A2F6B));
    canvas.fill(pill(rim.grown(-8)), Paint({{0, 0x3BB08F}, {1, 0x1A5F50}}, Point{0.5, 0.35}, 0.75));
    canvas.stroke(pill(rim.grown(-14)), WHITE.with(0.25), 1.5);
    const double scale = box.width / 420;
    for (int i = 0; i < 3; ++i) {
        const Point at = {middle(rim).x + (i - 1) * 92 * scale - 42 * scale, middle(rim).y - 59 * scale};
        canvas.placed(Matrix().scale(scale, scale).translate(at.x, at.y), [&](Canvas&) {
            drawCard(canvas, std::vector{"As", "Kh", "Qd"}[i]);
        });
    }
}

void tilePicture(Canvas& canvas, std::string_view name, const Rectangle& box) {
    static const std::map<std::string_view, std::string> GLYPHS = {
        {"golden-tournaments", "🏆"}, {"sng-tournaments", "🥇"}, {"dash-poker", "⚡"},           {"stars-journey", "🌟"},
        {"invite-friends", "🤝"},  {"jackpot-slot", "🎰"},       {"new-year-jackpot-slot", "🎰"}};
    if (name == "play-now") {
        fan(canvas, {middle(box).x, box.bottom() - 2}, 0.76, {"As", "Ah"});
        const Point at = {box.right() - 26, box.bottom() - 16};
        canvas.shadow(disc(at, 19), SMALL);
        canvas.fill(disc(at, 19), tone("green"));
        canvas.edge(disc(at, 19), WHITE.with(0.5));
        return canvas.fill(icon("play", around({at.x + 1, at.y}, 20, 20)), WHITE);
    }
    if (name == "holdem-tables") return smallTable(canvas, box.grown(4));
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) { layer.sticker(GLYPHS.at(name), box); });
    if (name == "new-year-jackpot-slot")
        canvas.shadowed(SMALL, [&](Canvas& layer) {
            layer.sticker("🎄", {box.right() - 46, box.bottom() - 62, 52, 62});
        });
}

}  // namespace

namespace {

// The label stands in the band at the lower edge.
void tileFace(Canvas& canvas, const Rectangle& face, double height, bool isGold, bool isDown) {
    const Rectangle band = {face.x, face.bottom() - height, face.width, height};
    const Tone& gold = tone("gold");
    const Paint ground = isGold ? Paint(gold.lighter(0.2)) : isDown ? Paint(gold) : Paint(ROOM_SHADE.with(0.6));
    canvas.clipped(rounded(face.grown(-1.5), 20), [&](Canvas&) {
        canvas.fill(disc({middle(face).x, (face.y + band.y) / 2}, 84), glow(WHITE.with(isGold ? 0.6 : 0.42)));
        canvas.fill(box(band), ground);
        canvas.fill(box({band.x, band.y, band.width, 1.5}), WHITE.with(0.2));
    });
    canvas.edge(rounded(face, 20), WHITE.with(0.28));
}

// Stand behind the tile and look over its upper edge.
void risingCoins(Canvas& canvas, const Rectangle& body, double height) {
    constexpr double RADIUS = 17;
    constexpr Colour GOLDEN = 0xE2A52E;
    if (height < 2 * RADIUS) {  // no room for stacks
        for (const auto& [x, part] : {std::pair{0.14, 0.5}, {0.86, 0.5}, {0.32, 0.8}, {0.68, 0.8}, {0.5, 1.0}})
            drawChip(canvas, {body.x + x * body.width, body.y - part * height + RADIUS}, RADIUS, GOLDEN);
        return;
    }
    for (const auto& [x, part] : {std::pair{0.2, 0.45}, {0.8, 0.55}, {0.36, 0.8}, {0.64, 1.0}, {0.5, 0.7}})
        drawStack(canvas, {body.x + x * body.width, body.y + 6}, RADIUS,
                  static_cast<int>((part * height) / (RADIUS * 0.24)), GOLDEN);
}

}  // namespace

void lobbyTile(Canvas& canvas, const Recipe& recipe) {
    const bool isPhone = recipe.isIn("lobby/phone/"), isDown = recipe.state() == "down";
    const std::string folder = recipe.id.substr(0, recipe.id.rfind('/'));
    const std::string_view what = std::string_view(folder).substr(folder.rfind('/') + 1);
    const bool isGold = recipe.colour == "gold", isJackpot = what.ends_with("jackpot-slot");

    const double extra = recipe.number("top", 0), top = extra + 6, width = isPhone ? 140 : 148;
    const Rectangle body = {(canvas.width() - width) / 2, top, width, canvas.height() - 12 - top};
    const double label = (canvas.height() + extra) / 2 + (isPhone ? 97 : 80);
    if (isJackpot) risingCoins(canvas, body, extra - 8);
    const Tone tone = isGold ? recipe.tone() : Tone{0x5A4CA0, 0x2E2560, 0x3A2F7A};
    drawRaised(canvas, [](const Rectangle& box) { return rounded(box, 20); }, body, tone,
               {.isDown = isDown, .hasGloss = false, .lip = 5});

    const Rectangle face = {body.x, body.y + (isDown ? 2 : 0), body.width, body.height};
    const double band = 2 * (body.bottom() - label), room = body.height - band;
    tileFace(canvas, face, band, isGold, isDown);
    const Point centre = {middle(face).x, face.y + room / 2};
    tilePicture(canvas, what, around(centre, std::min(112.0, width - 24), std::min(104.0, room - 16)));
}

}  // namespace art
