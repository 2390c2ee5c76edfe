// What lies still: panels, fields, frames, rules and soft light.
#include "art/shapes/Shapes.h"

#include "platform/base/Numbers.h"

namespace art {

void drawSurface(Canvas& canvas, const Form& form, const Tone& tone, const Colour& edge) {
    canvas.fill(form, tone);
    canvas.clipped(form, [&](Canvas&) {
        const Rectangle box = form.bounds();
        canvas.fill(art::box({box.x, box.y + 1.5, box.width, 1.5}), WHITE.with(0.12));
    });
    canvas.edge(form, edge);
}

void drawWell(Canvas& canvas, const Form& form) {
    canvas.fill(form, WELL.with(0.65));
    canvas.clipped(form, [&](Canvas&) {
        const Rectangle box = form.bounds();
        canvas.fill(art::box({box.x, box.y, box.width, 2}), BLACK.with(0.3));
    });
}

static double radiusOf(const Canvas& canvas, const Recipe& recipe) {
    return recipe.number("r", std::min(14.0, std::min(canvas.width(), canvas.height()) / 2 - 1));
}

static Colour edgeOf(const Tone& tone) { return tone.isLight ? WHITE.with(0.6) : tone.top.lighter(0.3).with(0.6); }

void flat(Canvas& canvas, const Recipe& recipe) {
    canvas.faded(recipe.number("a", 1), [&](Canvas&) {
        drawSurface(canvas, rounded(canvas.box(), radiusOf(canvas, recipe)), recipe.tone(), edgeOf(recipe.tone()));
    });
}

void plaque(Canvas& canvas, const Recipe& recipe) {
    const Form form = rounded(canvas.box(), radiusOf(canvas, recipe));
    drawSurface(canvas, form, tone("panel2"));
    canvas.clipped(form, [&](Canvas&) { canvas.fill(box({0, 0, 8, canvas.height()}), recipe.tone()); });
    canvas.edge(form, recipe.tone(), 2);
}

void well(Canvas& canvas, const Recipe& recipe) {
    const Form form = rounded(canvas.box(), radiusOf(canvas, recipe));
    drawWell(canvas, form);
    const Rectangle head = {0, 0, canvas.width(), recipe.number("head", 0)};
    canvas.clipped(form, [&](Canvas&) { canvas.fill(box(head), tone("gold")); });
}

// Badges, scroll thumbs, page dots. Those that stand for something switched off are dark.
void pillShape(Canvas& canvas, const Recipe& recipe) {
    const std::string_view name = recipe.name();
    const bool isOff = name == "disable" || name == "pic_02";
    const Tone tone = isOff ? art::tone("grey") : recipe.tone("gold");
    canvas.faded(recipe.number("a", isOff ? 0.7 : 1), [&](Canvas&) {
        canvas.fill(pill(canvas.box()), tone);
        canvas.edge(pill(canvas.box()), WHITE.with(0.25));
    });
}

void frame(Canvas& canvas, const Recipe& recipe) {
    const double margin = recipe.number("mx", 0);
    const Form form = rounded({margin, 0, canvas.width() - 2 * margin, canvas.height()}, radiusOf(canvas, recipe));
    if (recipe.name() == "back") drawWell(canvas, form);
    canvas.edge(form, recipe.tone(), std::clamp(std::min(canvas.width(), canvas.height()) / 30, 2.0, 4.0));
}

void rule(Canvas& canvas, const Recipe& recipe) {
    const bool isUpright = canvas.height() > canvas.width();
    const Colour colour = recipe.tone().top.with(recipe.number("a", 1)), none = colour.with(0);
    const double length = std::max(canvas.width(), canvas.height());
    if (length <= 100) return canvas.fill(box(canvas.box()), colour);
    canvas.fill(box(canvas.box()), Paint({{0, none}, {0.15, colour}, {0.85, colour}, {1, none}}, Point{0, 0},
                                         isUpright ? Point{0, 1} : Point{1, 0}));
}

// Dark at the named edge and clear at the other one.
void shade(Canvas& canvas, const Recipe& recipe) {
    const Colour dark = BLACK.with(0.6), none = BLACK.with(0);
    Paint paint = art::down(none, dark);
    if (recipe.has("up")) paint = art::down(dark, none);
    if (recipe.has("left")) paint = across(dark, none);
    if (recipe.has("both")) paint = Paint({{0, dark}, {0.35, none}, {0.65, none}, {1, dark}}, Point{0, 0}, Point{0, 1});
    canvas.fill(box(canvas.box()), paint);
}

void glowShape(Canvas& canvas, const Recipe& recipe) {
    const double alpha = recipe.number("a", 0.5);
    canvas.fill(box(canvas.box()), recipe.colour == "gold" ? warmth(alpha) : glow(recipe.tone("gold").top.with(alpha)));
}

void grid(Canvas& canvas, const Recipe& recipe) {
    const double step = base::toNumber(recipe.subject);
    canvas.fill(box(canvas.box()), tone("panel2"));
    for (double y = step; y < canvas.height(); y += step)
        canvas.fill(box({0, y - 1, canvas.width(), 1}), WHITE.with(0.12));
}

// On phones it leans on the right edge of the screen, so only its left corners are round.
void toast(Canvas& canvas, const Recipe& recipe) {
    static const std::map<std::string_view, std::string_view> EDGES = {{"bg2", "blue"}, {"bg3", "gold"}};
    const auto found = EDGES.find(recipe.name());
    const Tone& accent = tone(recipe.has("star") ? recipe.status() : found == EDGES.end() ? "edge" : found->second);
    const bool isPhone = recipe.id.find("iPhone") != recipe.id.npos;
    const Rectangle body = {4, 2, canvas.width() - (isPhone ? 4 : 8), canvas.height() - 8};
    const Form form = rounded(body, isPhone ? 16 : 14, isPhone ? LEFT : ALL);
    canvas.shadow(form, UNDER_BUTTON);
    drawSurface(canvas, form, tone("panel2"), accent.top.with(0.7));
    canvas.clipped(form, [&](Canvas&) { canvas.fill(box({body.x, body.y, 6, body.height}), accent); });
    if (!recipe.has("star")) return;
    const Point at = {body.x + 62, middle(body).y};
    canvas.fill(disc(at, 52), glow(accent.top.with(0.6)));
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        layer.fill(star(at, 38), accent);
        layer.edge(star(at, 38), WHITE.with(0.4), 2);
    });
}

// A bubble and its arrow meet, so both have one flat colour.
static Colour bubbleColour(const Recipe& recipe) {
    return recipe.tone("card").top.mixed(recipe.tone("card").bottom, 0.3);
}

static Colour bubbleEdge(const Recipe& recipe) { return recipe.tone("card").isLight ? recipe.tone("card").lip : EDGE; }

void callout(Canvas& canvas, const Recipe& recipe) {
    const Form form = rounded(canvas.box(), std::min(8.0, std::min(canvas.width(), canvas.height()) / 2 - 1));
    canvas.fill(form, bubbleColour(recipe));
    canvas.edge(form, bubbleEdge(recipe));
}

// Lies over the bubble's edge and takes it up on both sides.
void pointer(Canvas& canvas, const Recipe& recipe) {
    const double width = canvas.width(), height = canvas.height();
    std::vector<Point> corners = {{0, 0}, {width / 2, height - 1}, {width, 0}};
    if (recipe.id.find("top-arrow") != recipe.id.npos) corners = {{0, height}, {width / 2, 1}, {width, height}};
    if (height > width) corners = {{width, 0}, {1, height / 2}, {width, height}};
    if (recipe.id.find("right-arrow") != recipe.id.npos) corners = {{0, 0}, {width - 1, height / 2}, {0, height}};
    canvas.fill(polygon(corners), bubbleColour(recipe));
    canvas.stroke(Form().moveTo(corners[0]).lineTo(corners[1]).lineTo(corners[2]), bubbleEdge(recipe), 1.5);
}

}  // namespace art
