// The lobby: its room, its tiles, and the strips and stars of the panels.
#include "art/drawing/Glyphs.h"
#include "art/scenes/Scenes.h"

namespace art {

using std::numbers::pi;

void lobby(Canvas& canvas, const Recipe& recipe) {
    drawRoom(canvas);
    const double width = canvas.width(), middleOfTiles = recipe.isIn("lobby/phone/") ? 320 : 360;
    canvas.shine(ellipse(around({width / 2, middleOfTiles}, width * 1.2, 640)), warmth(0.42));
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
    const Rectangle rim = around(middle(box), box.width, box.width * 0.6);
    canvas.shadow(pill(rim), UNDER_BUTTON);
    canvas.fill(pill(rim), art::down(0x8B7BD8, 0x3A2F6B));
    canvas.fill(pill(rim.grown(-8)), Paint({{0, 0x3BB08F}, {1, 0x1A5F50}}, Point{0.5, 0.35}, 0.75));
    canvas.stroke(pill(rim.grown(-14)), WHITE.with(0.25), 1.5);
    const double scale = box.width / 520;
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

void lobbyTile(Canvas& canvas, const Recipe& recipe) {
    const bool isPhone = recipe.isIn("lobby/phone/"), isDown = recipe.state() == "down",
               isGold = recipe.colour == "gold";
    const double extra = recipe.number("top", 0), height = canvas.height() - extra, sunk = isDown ? 2 : 0;
    const double width = isPhone ? 140 : 148, label = extra + height / 2 + (isPhone ? 97 : 80);
    const Rectangle body = {(canvas.width() - width) / 2, extra + 6, width, height - 18};
    const Tone face = isGold ? recipe.tone() : Tone{0x5A4CA0, 0x2E2560, 0x3A2F7A};
    const Outline outline = [](const Rectangle& box) { return rounded(box, 20); };
    drawRaised(canvas, outline, body, face, {.isDown = isDown, .hasGloss = false, .lip = 5});

    const Rectangle top = {body.x, body.y + sunk, body.width, body.height};
    const double bandTop = 2 * label - body.bottom() + sunk;
    canvas.clipped(outline(top.grown(-1.5)), [&](Canvas&) {
        canvas.fill(ellipse(around({middle(top).x, (top.y + bandTop) / 2}, 168, 168)),
                    glow(WHITE.with(isGold ? 0.6 : 0.42)));
        const Rectangle band = {top.x, bandTop, top.width, top.bottom() - bandTop};
        canvas.fill(box(band), isGold   ? Paint(WHITE.with(0.25))
                               : isDown ? Paint(tone("gold"))
                                        : Paint(ROOM_SHADE.with(0.6)));
        canvas.fill(box({band.x, band.y, band.width, 1.5}), WHITE.with(0.2));
    });
    canvas.edge(outline(top), WHITE.with(0.28));

    const std::string_view name = std::string_view(recipe.id).substr(0, recipe.id.rfind('/'));
    const std::string_view what = name.substr(name.rfind('/') + 1);
    const double size = std::min(104.0, bandTop - top.y - 16);
    const Rectangle picture = around({middle(top).x, (top.y + bandTop) / 2}, std::min(112.0, width - 24), size);
    tilePicture(canvas, what, picture);
    if (!extra) return;
    for (const int i : {-3, 3, -2, 2, -1, 1, 0}) {  // coins rising over the upper edge, the highest in front
        const double lift = (extra - 14) * (1 - 0.3 * std::abs(i)), x = middle(top).x + i * width * 0.12;
        canvas.shadow(disc({x, top.y + 2 - lift}, 13), SMALL);
        drawChip(canvas, {x, top.y + 2 - lift}, 13, 0xE2A52E);
    }
}

}  // namespace art
