// What can be tapped: raised on a lip, two lower when pressed, grey when disabled.
#include "art/drawing/Glyphs.h"
#include "art/shapes/Shapes.h"

#include "platform/base/Numbers.h"

namespace art {

void drawRaised(Canvas& canvas, const Outline& outline, const Rectangle& body, const Tone& tone, const Raised& how) {
    const double sunk = how.isDown ? 2 : 0;
    const Rectangle top = {body.x, body.y + sunk, body.width, body.height};
    const Form lip = outline({body.x, body.y + how.lip, body.width, body.height}), face = outline(top);
    if (how.hasShadow) canvas.shadow(lip, UNDER_BUTTON);
    canvas.fill(lip, tone.lip);
    canvas.fill(face, how.isDown ? tone.darker(0.08) : tone);
    canvas.edge(face, WHITE.with(0.28));
    if (!how.hasGloss || how.isDown) return;
    const Rectangle gloss = {top.x + 4, top.y + 3, top.width - 8, top.height * 0.42};
    canvas.clipped(outline(top.grown(-3)), [&](Canvas&) { canvas.fill(rounded(gloss, 10), WHITE.with(0.1)); });
}

namespace {

struct Body {
    Rectangle box;
    double radius;
    int corners = ALL;

    Outline outline() const {
        return [this](const Rectangle& box) { return rounded(box, radius, corners); };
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
    if (recipe.has("round")) {
        const double side = std::min(width, height) * 0.9 - 4;
        body.box = around({width / 2, height / 2 + dy - 1}, side, side);
    }
    if (recipe.has("left")) body.corners = LEFT, body.box.width += margin;
    if (recipe.has("right")) body.corners = RIGHT, body.box.x -= margin, body.box.width += margin;
    return body;
}

Tone toneOf(const Recipe& recipe) {
    const Tone& tone = recipe.tone("grey");
    if (recipe.state() == "over") return tone.lighter(0.06);
    if (recipe.state() == "disable") {
        if (recipe.isIn("game/action-panel/")) return art::tone("night");
        return art::tone(tone.isLight ? "disabled" : "grey");
    }
    // The chosen half of a switch carries light text.
    const bool isHalf = recipe.has("left") || recipe.has("right");
    return isHalf && recipe.state() == "down" ? art::tone("violet") : tone;
}

Raised raisedBy(const Recipe& recipe) {
    const bool isOn = recipe.state() != "disable";
    const bool isSmall = recipe.width < 40;  // without a margin, in which a shadow could end softly
    return {.isDown = recipe.state() == "down",
            .hasGloss = isOn,
            .hasShadow = isOn && !isSmall,
            .lip = isSmall ? 2.0 : 4.0};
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

void buttonIcon(Canvas& canvas, const Recipe& recipe, const Rectangle& body, const Colour& colour) {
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
    canvas.fill(icon(name, around(at, body.height / 2, body.height / 2)), colour);
}

}  // namespace

void button(Canvas& canvas, const Recipe& recipe) {
    const Body body = bodyOf(canvas, recipe);
    const Tone tone = toneOf(recipe);
    const Outline outline = recipe.has("round") ? ellipse : body.outline();
    drawRaised(canvas, outline, body.box, tone, raisedBy(recipe));
    const double sunk = recipe.state() == "down" ? 2 : 0;
    buttonIcon(canvas, recipe, {body.box.x, body.box.y + sunk, body.box.width, body.box.height}, tone.text());
}

// A choice made ahead of the turn: dark with a bar of its colour below the text, and wholly in its colour once it is
// chosen.
void toggle(Canvas& canvas, const Recipe& recipe) {
    const Body body = bodyOf(canvas, recipe);
    const bool isChosen = recipe.state() == "selected" || recipe.state() == "down";
    const Tone tone = isChosen ? recipe.tone() : recipe.state() == "disable" ? art::tone("night") : art::tone("panel2");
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

void tab(Canvas& canvas, const Recipe& recipe) {
    const Rectangle body = canvas.box();
    const double radius = std::min(12.0, body.width / 2 - 1);
    const std::string_view state = recipe.state();
    Tone tone = recipe.tone();
    if (recipe.colour == "lilac" && state == "select") tone = art::tone("violet");
    if (state == "down") tone = tone.darker(0.25);
    if (state == "over") tone = tone.lighter(0.06);
    const Form form = rounded(body, radius, TOP);
    canvas.fill(form, tone);
    canvas.clipped(box({0, 0, body.width, body.height - 2}), [&](Canvas&) { canvas.edge(form, WHITE.with(0.28)); });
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

void emptySeat(Canvas& canvas, const Recipe& recipe) {
    const std::string_view state = recipe.state();
    const Rectangle body = canvas.box().grown(-2);
    const Form form = rounded(body, 16);
    const Tone tone = state == "up" ? art::tone("panel") : art::tone("panel2").lighter(state == "over" ? 0.06 : 0.12);
    canvas.faded(state == "up" ? 0.55 : 0.75, [&](Canvas&) { canvas.fill(form, tone); });
    canvas.dashes(rounded(body.grown(-1), 15), SOFT.with(0.8), 2, 7, 5);
    const bool isBare = recipe.isIn("game/seat/reserve");  // its label stands below the picture
    const Point at = {middle(body).x, isBare ? middle(body).y : body.y + body.height * 0.68};
    const double size = isBare ? 40 : 26;
    canvas.fill(icon(recipe.text("icon"), around(at, size, size)), state == "up" ? SOFT : WHITE);
}

}  // namespace art
