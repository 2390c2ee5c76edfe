// What can be tapped: raised on a lip, two lower when pressed, grey when disabled.
#include "art/drawing/Glyphs.h"
#include "art/shapes/Shapes.h"

#include "platform/base/Numbers.h"

namespace art {

// The shadow is as soft as the room around the body allows, so that it ends inside the picture.
static void castFrom(Canvas& canvas, const Outline& outline, const Rectangle& lip) {
    const double below = canvas.height() - lip.bottom(), beside = lip.x + 2;
    const double blur = std::min({4.0, below / 2.5, beside / 2.2});
    if (blur < 0.4) return;
    canvas.shadow(outline({lip.x + 2, lip.y, lip.width - 4, lip.height}), {std::min(3.0, below - 2 * blur), blur, 0.6});
}

void drawRaised(Canvas& canvas, const Outline& outline, const Rectangle& body, const Tone& tone, const Raised& how) {
    const Rectangle lip = {body.x, body.y + how.lip, body.width, body.height};
    const Form top = outline({body.x, body.y + (how.isDown ? 2 : 0), body.width, body.height});
    if (how.hasShadow) castFrom(canvas, outline, lip);
    canvas.fill(outline(lip), tone.lip);
    canvas.fill(top, how.isDown ? Paint(tone.darker(0.2)) : how.hasGloss ? face(tone) : Paint(tone));
    canvas.edge(top, rimLight(how.isDown ? 0.4 : 0.75), 1.6);
}

namespace {

struct Body {
    Rectangle box;
    double radius;

    Outline outline() const {
        return [this](const Rectangle& box) { return rounded(box, radius); };
    }
};

// The label stands dy from the middle of the picture, and the body with it.
Body bodyOf(const Canvas& canvas, const Recipe& recipe) {
    const double width = canvas.width(), height = canvas.height();
    const double dy = recipe.number("dy", 0), margin = recipe.number("mx", width < 40 ? 0 : 2);
    const double above = std::max(1.0, 6 + 2 * dy), below = above - 2 * dy;
    Body body = {{margin, above, width - 2 * margin, height - above - below},
                 recipe.number("r", std::min(14.0, width < 70 ? width / 2 - 1 : 14))};
    if (const double own = recipe.number("h", 0)) body.box.y = (height - own) / 2 + dy, body.box.height = own;
    if (recipe.has("round")) {  // lip and shadow end inside the picture
        const double room = std::min(width, height), side = std::max(room - 12, room * 0.78);
        body.box = around({width / 2, height / 2 + dy - 1}, side, side);
    }
    return body;
}

Tone toneOf(const Recipe& recipe) {
    const Tone& tone = recipe.tone("grey");
    if (recipe.state() == "over") return recipe.colour == "status" ? tone.darker(0.08) : tone.lighter(0.06);
    if (recipe.state() == "disable") return art::tone(tone.isLight ? "disabled" : "grey");
    return recipe.colour == "status" ? tone.darker(0.12) : tone;  // white text stands on all metals
}

// An action that is not there now leaves a hollow.
bool isHollow(const Recipe& recipe) { return recipe.state() == "disable" && recipe.isIn("game/action-panel/"); }

void drawHollow(Canvas& canvas, const Body& body) {
    drawWell(canvas, rounded({body.box.x, body.box.y, body.box.width, body.box.height + 4}, body.radius));
}

Raised raisedBy(const Recipe& recipe) {
    const bool isOn = recipe.state() != "disable";
    const bool isSmall = std::min(recipe.width, recipe.height) < 40 && recipe.height < 50;
    return {.isDown = recipe.state() == "down", .hasGloss = isOn, .hasShadow = isOn, .lip = isSmall ? 2.0 : 4.0};
}

void reels(Canvas& canvas, const Rectangle& window) {
    canvas.fill(rounded(window, 5), Colour(0xFBF8F1));
    for (int i = 0; i < 3; ++i) {
        const Rectangle reel = {window.x + window.width * i / 3, window.y, window.width / 3, window.height};
        const double size = reel.width * 0.75;
        canvas.fill(textAround("7", middle(reel), std::min(size, reel.height * 0.5)), Paint(SUIT_RED));
        if (i) canvas.fill(box({reel.x - 0.5, reel.y, 1, reel.height}), INK.with(0.35));
    }
    canvas.fill(rounded(window, 5),
                Paint({{0, BLACK.with(0.4)}, {0.3, BLACK.with(0)}, {0.7, BLACK.with(0)}, {1, BLACK.with(0.4)}}, {0, 0},
                      {0, 1}));
    canvas.edge(rounded(window, 5), INK.with(0.6));
}

// White casts a shade, brown is pressed into gold.
void drawPressed(Canvas& canvas, std::string_view name, const Rectangle& box, bool isDark) {
    static const Paint LIGHT = {{{0, WHITE}, {0.5, WHITE}, {1, 0xC9BCF0}}, Point{0, 0}, Point{0, 1}};
    if (isDark) {
        canvas.faded(0.75, [&](Canvas&) {
            drawSign(canvas, name, {box.x, box.y + 1, box.width, box.height}, Colour(0xFFF3C4));
        });
        return drawSign(canvas, name, box, down(0x6A3A0C, 0x3A1E04));
    }
    canvas.shadowed({box.height * 0.05, 0.8, 0.5, 0x0A0420}, [&](Canvas& layer) { drawSign(layer, name, box, LIGHT); });
}

void buttonIcon(Canvas& canvas, const Recipe& recipe, const Rectangle& body, bool isDark) {
    std::string_view name = recipe.text("icon");
    if (name.empty()) return;
    Point at = middle(body);
    if (const std::size_t place = name.find('@'); place != name.npos) {
        at.x = base::toNumber(name.substr(place + 1));
        name = name.substr(0, place);
    }
    const std::string& id = recipe.id;
    if (name == "slot") {
        const double top = canvas.height() > 70 ? 19 : 18;
        return reels(canvas, {9, top, canvas.width() - 18, canvas.height() > 70 ? 42.0 : 30.0});
    }
    if (name == "auto") name = id.find("minus") != id.npos ? "minus" : "plus";
    const double size = std::min(body.height, body.width) * (recipe.has("round") ? 0.68 : 0.6);
    drawPressed(canvas, name, around(at, size, size), isDark);
}

}  // namespace

void button(Canvas& canvas, const Recipe& recipe) {
    const Body body = bodyOf(canvas, recipe);
    if (isHollow(recipe)) return drawHollow(canvas, body);
    const Tone tone = toneOf(recipe);
    const Outline outline = recipe.has("round") ? ellipse : body.outline();
    drawRaised(canvas, outline, body.box, tone, raisedBy(recipe));
    const double sunk = recipe.state() == "down" ? 2 : 0;
    buttonIcon(canvas, recipe, {body.box.x, body.box.y + sunk, body.box.width, body.box.height}, tone.isLight);
}

// A choice made ahead of the turn: dark with a bar of its colour below the text, and wholly in its colour once it is
// chosen.
void toggle(Canvas& canvas, const Recipe& recipe) {
    const Body body = bodyOf(canvas, recipe);
    if (isHollow(recipe)) return drawHollow(canvas, body);
    const bool isChosen = recipe.state() == "selected" || recipe.state() == "down";
    const Tone tone = isChosen ? recipe.tone() : art::tone("grey");
    drawRaised(canvas, body.outline(), body.box, tone, raisedBy(recipe));
    const double sunk = recipe.state() == "down" ? 2 : 0;
    const Rectangle face = {body.box.x, body.box.y + sunk, body.box.width, body.box.height};
    canvas.clipped(rounded(face, body.radius), [&](Canvas&) {
        const Rectangle bar = {face.x, face.bottom() - 6, face.width, 6};
        if (recipe.state() == "up") canvas.fill(box(bar), recipe.tone());
        if (recipe.state() == "selected") canvas.fill(box(bar), WHITE.with(0.7));
        if (!recipe.has("bars")) return;
        for (const double x : {face.right() - 30, face.right() - 16}) {
            const Form bar = polygon({{x, face.y}, {x + 7, face.y}, {x - 7, face.bottom()}, {x - 14, face.bottom()}});
            canvas.fill(bar, WHITE.with(0.22));
        }
    });
    if (recipe.state() == "selected") canvas.edge(rounded(face, body.radius), WHITE.with(0.7), 2);
}

// What is chosen shines in a dark frame, and the other half is a hole in it.
static constexpr Colour SWITCH_FRAME = 0x130B2A;

void switchBack(Canvas& canvas, const Recipe&) {
    const Form frame = rounded(canvas.box(), 8), lit = rounded(canvas.box().grown(-3.5), 4.5);
    canvas.fill(frame, SWITCH_FRAME);
    canvas.edge(frame, down(BLACK.with(0.6), Colour(0x9A84E0, 0.4)), 1.2);
    canvas.fill(lit, face(tone("green")));
    canvas.edge(lit, rimLight(), 1.4);
}

// Covers the half that is not chosen. Its corners are the frame's.
void switchHole(Canvas& canvas, const Recipe& recipe) {
    const double light = recipe.state() == "up" ? 0 : recipe.state() == "over" ? 0.04 : 0.09;
    canvas.fill(box(canvas.box()), SWITCH_FRAME.lighter(light));
    canvas.fill(box(canvas.box()), down(BLACK.with(0.35), Colour(0x2A1E56, 0.35)));
}

// Half of a switch with its part of the frame. Dark text stands on a half that cannot be chosen.
void switchHalf(Canvas& canvas, const Recipe& recipe) {
    const bool isLeft = recipe.has("left"), isHole = recipe.state() == "down";
    const Rectangle body = {isLeft ? 2.0 : 0.0, 4, canvas.width() - 2, canvas.height() - 8};
    const Form frame = rounded(body, 12, isLeft ? LEFT : RIGHT), lit = rounded(body.grown(-3), 9);
    canvas.fill(frame, SWITCH_FRAME);
    canvas.clipped(frame, [&](Canvas&) {  // its edge runs on in the other half
        const Rectangle whole = {isLeft ? body.x : body.x - body.width, body.y, 2 * body.width, body.height};
        canvas.edge(rounded(whole, 12), down(BLACK.with(0.6), Colour(0x9A84E0, 0.4)), 1.2);
    });
    if (isHole) return;
    const Tone tone = art::tone(recipe.state() == "disable" ? "disabled" : "green");
    canvas.fill(lit, face(recipe.state() == "over" ? tone.lighter(0.06) : tone));
    canvas.edge(lit, rimLight(), 1.4);
}

// The open tab is gold, or dark with a gold edge where its text is light. All others are lilac under their dark text.
void tab(Canvas& canvas, const Recipe& recipe) {
    static const Tone CLOSED = {0xA99CDC, 0x7C6CBC, {}, true}, OPEN = {0x6A48B0, 0x2E2064, {}};
    const bool isGold = recipe.colour == "gold", isLilac = recipe.colour == "lilac";
    const std::string_view state = recipe.state();
    const bool isOpen = isGold ? state != "down" : !isLilac || state == "select";
    Tone tone = !isOpen ? CLOSED : isGold ? art::tone("gold") : OPEN;
    if (isLilac && state == "down") tone = tone.darker(0.15);
    if (state == "over") tone = tone.lighter(0.06);
    const Rectangle body = canvas.box();
    const Form form = rounded(body, std::min(12.0, body.width / 2 - 1), TOP);
    canvas.fill(form, isOpen ? face(tone) : Paint(tone));
    canvas.clipped(box({0, 0, body.width, body.height - 2}), [&](Canvas&) {
        if (isOpen && !isGold) canvas.edge(form, down(0xFFE3A0, Colour(0xF2C56A, 0.2)), 2);
        else canvas.edge(form, rimLight(isOpen ? 0.95 : 0.5), 1.6);
    });
}

void cell(Canvas& canvas, const Recipe& recipe) {
    const std::string_view state = recipe.state();
    if (state == "up") return;
    canvas.fill(rounded(canvas.box(), std::min(12.0, canvas.width() / 2 - 1)),
                WHITE.with(state == "over" ? 0.05 : 0.1));
}

// Entries of a drop-down menu overlap by the soft edge that the last one keeps.
void menuEntry(Canvas& canvas, const Recipe& recipe) {
    const double soft = (canvas.height() > 70 ? 12 : 5) / 2.0;
    const Rectangle body = canvas.box().grown(-soft);
    const bool isTop = recipe.id.find("up-btn") != recipe.id.npos,
               isLast = recipe.id.find("down-btn") != recipe.id.npos;
    const Form form = rounded(body, 12, (isTop ? TOP : 0) | (isLast ? BOTTOM : 0));
    Tone tone = art::tone("panel2");
    if (recipe.state() == "over") tone = tone.lighter(0.06);
    if (recipe.state() == "down") tone = art::tone("violet");
    canvas.clipped(box({0, body.y, canvas.width(), canvas.height()}), [&](Canvas&) {
        canvas.shadow(form, {soft / 2, soft / 2, 0.5});
    });
    canvas.fill(form, tone);
    canvas.fill(box({body.x + 10, body.y, body.width - 20, 1.5}), WHITE.with(0.12));
    if (isTop) drawChevron(canvas, {body.right() - 0.12 * body.width, middle(body).y}, 12, -std::numbers::pi / 2, SOFT);
}

// Dark glass, so that the chair below it can be seen.
void emptySeat(Canvas& canvas, const Recipe& recipe) {
    const std::string_view state = recipe.state();
    const Form form = rounded(canvas.box().grown(-2), 24);
    const double light = state == "up" ? 0 : state == "over" ? 0.08 : 0.18;
    canvas.fill(form, art::down(Colour(0x1A0F30, 0.62).lighter(light), Colour(0x0E0720, 0.72).lighter(light)));
    canvas.edge(form, art::down(Colour(0xFFE0A8, 0.75), Colour(0xC98AC8, 0.3)), 1.6);
    const bool isBare = recipe.isIn("game/seat/reserve");  // its label stands below the picture
    const Point at = {canvas.width() / 2, canvas.height() * (isBare ? 0.5 : 0.71)};
    const double size = isBare ? 46 : 28;
    drawSign(canvas, recipe.text("icon"), around(at, size, size), tone("gold"));
}

}  // namespace art
