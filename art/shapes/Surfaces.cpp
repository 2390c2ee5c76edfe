// What lies still: panels, fields, frames, rules and soft light.
#include "art/shapes/Shapes.h"

#include "platform/base/Numbers.h"

namespace art {

void drawSurface(Canvas& canvas, const Form& form, const Tone& tone, const Colour& edge) {
    canvas.fill(form, tone);
    canvas.edge(form, down(edge.lighter(0.35).with(std::min(1.0, edge.alpha * 1.3)), edge.with(edge.alpha * 0.7)));
}

// The reverse of drawSurface(): the edge is dark above and light below, which makes the form look
// sunk.
void drawWell(Canvas& canvas, const Form& form) {
    canvas.fill(form, down(Colour(0x0A0518, 0.85), Colour(0x1A1138, 0.75)));
    canvas.edge(form, down(BLACK.with(0.6), Colour(0x9A84E0, 0.35)), 1.2);
}

// Without "r" the corners are at most 14 and stay just under half of the shorter side: a box 20
// high gets 9. A given "r" is taken as it stands, without that limit.
static double radiusOf(const Canvas& canvas, const Recipe& recipe) {
    return recipe.number("r", std::min(14.0, std::min(canvas.width(), canvas.height()) / 2 - 1));
}

static Colour edgeOf(const Tone& tone) { return tone.isLight ? WHITE.with(0.6) : tone.top.lighter(0.3).with(0.6); }

// Light that falls slantwise, on metal and silk.
static void drawSheen(Canvas& canvas, const Form& form, std::initializer_list<std::pair<double, double>> bands,
                      const Colour& colour) {
    const Rectangle body = form.bounds();
    canvas.clipped(form, [&](Canvas&) {
        for (const auto& [at, width] : bands) {
            // A band's place is a share of the width, but its breadth and lean are shares of the
            // height, so the slant is the same on long and short forms. On a body of 200 by 100 at
            // the origin, {0.2, 0.8} runs from 40 to 120 at the top and from -17 to 63 at the
            // bottom; the clip cuts off the rest.
            const double x = body.x + at * body.width, w = width * body.height, lean = body.height * 0.57;
            canvas.fill(
                polygon({{x, body.y}, {x + w, body.y}, {x + w - lean, body.bottom()}, {x - lean, body.bottom()}}),
                colour);
        }
    });
}

void flat(Canvas& canvas, const Recipe& recipe) {
    const Form form = rounded(canvas.box(), radiusOf(canvas, recipe));
    // Surface, edge and sheen share one group, so "a" applies to them together.
    canvas.faded(recipe.number("a", 1), [&](Canvas&) {
        drawSurface(canvas, form, recipe.tone(), edgeOf(recipe.tone()));
        if (recipe.colour == "status") drawSheen(canvas, form, {{0.2, 0.8}, {0.72, 0.4}}, WHITE.with(0.13));
    });
}

// Lies under tabs and takes up the gold of the open one.
static const Paint PAGE_EDGE = {
    {{0, 0xFFD98A}, {0.06, {0xE0A94E, 0.8}}, {0.3, {0x9A84E0, 0.45}}, {1, {0x9A84E0, 0.35}}}, Point{0, 0}, Point{0, 1}};

void page(Canvas& canvas, const Recipe& recipe) {
    const Form form = rounded(canvas.box(), radiusOf(canvas, recipe));
    canvas.fill(form, Paint({{0, 0x33256E}, {0.4, 0x211650}, {1, 0x120A2C}}, Point{0, 0}, Point{0, 1}));
    // The shadow under the tabs is a plain box and needs the clip to keep to the round corners.
    // The edge comes afterwards, so that its gold isn't darkened.
    canvas.clipped(form, [&](Canvas&) {
        canvas.fill(box({0, 0, canvas.width(), 12}), art::down(BLACK.with(0.4), BLACK.with(0)));
    });
    canvas.edge(form, PAGE_EDGE, 1.8);
}

// Silk in the colour of its metal, which fades into the violet of the house.
void plaque(Canvas& canvas, const Recipe& recipe) {
    // The cloth colours the body and the metal just the rim. The light and the shade serve both,
    // as the ends of the rim and as tints on the silk.
    struct Silk {
        Colour light, metal, shade, cloth;
    };
    static const std::map<std::string_view, Silk> SILKS = {{"gold", {0xFFF6CF, 0xFFC93E, 0xC07A1E, 0x9A5A1E}},
                                                           {"silver", {0xFFFFFF, 0xC9D2EA, 0x7E89AE, 0x5E66A4}},
                                                           {"bronze", {0xFFE2C4, 0xE8935A, 0xA2501E, 0x8A3A2E}}};
    // The row must name gold, silver or bronze; at() throws for another colour and for none.
    const Silk& silk = SILKS.at(recipe.colour);
    const Form form = rounded(canvas.box(), radiusOf(canvas, recipe));
    // This first layer runs from left to right, and its last two stops are the same for all three
    // metals, so plaques differ on the left and match on the right.
    canvas.fill(form, Paint({{0, silk.shade},
                             {0.16, silk.cloth},
                             {0.4, silk.cloth.mixed(0x2A1848, 0.7)},
                             {0.7, 0x34205A},
                             {1, 0x2A1C5A}},
                            Point{0, 0}, Point{1, 0}));
    // A translucent layer from top to bottom goes over the first one, which gives light above and
    // shadow below without hiding the colours. It must come second.
    canvas.fill(form, Paint({{0, silk.light.with(0.22)}, {0.3, silk.light.with(0.03)}, {1, {0x0A0420, 0.35}}},
                            Point{0, 0}, Point{0, 1}));
    drawSheen(canvas, form, {{0.52, 0.7}, {0.69, 0.18}}, silk.light.with(0.09));
    canvas.edge(form, Paint({{0, silk.light}, {0.5, silk.metal}, {1, silk.shade}}, Point{0, 0}, Point{0, 1}), 2.4);
}

void well(Canvas& canvas, const Recipe& recipe) {
    const Form form = rounded(canvas.box(), radiusOf(canvas, recipe));
    drawWell(canvas, form);
    // "head" is the height of a gold strip at the top, in the canvas's units. The default of 0
    // leaves it without height. The clip fits the strip to the round corners.
    const Rectangle head = {0, 0, canvas.width(), recipe.number("head", 0)};
    canvas.clipped(form, [&](Canvas&) { canvas.fill(box(head), tone("gold")); });
}

// Badges, scroll thumbs, page dots. Those that stand for something switched off are dark.
void pillShape(Canvas& canvas, const Recipe& recipe) {
    const std::string_view name = recipe.name();
    // These two names turn grey whatever colour the row has. Their weaker alpha is just a default,
    // which "a" replaces.
    const bool isOff = name == "disable" || name == "pic_02";
    const Tone tone = isOff ? art::tone("grey") : recipe.tone("gold");
    canvas.faded(recipe.number("a", isOff ? 0.7 : 1), [&](Canvas&) {
        canvas.fill(pill(canvas.box()), face(tone));
        canvas.edge(pill(canvas.box()), rimLight(0.6));
    });
}

void frame(Canvas& canvas, const Recipe& recipe) {
    static const Paint SILVER = {{{0, WHITE}, {0.4, 0xC9B8F5}, {1, 0x7E6CC8}}, Point{0, 0}, Point{0, 1}};
    // The row's colour must be one of these three keys, or at() throws below.
    static const std::map<std::string_view, Paint> EDGES = {{"gold", gilding()}, {"soft", SILVER}, {"edge", PAGE_EDGE}};
    const double margin = recipe.number("mx", 0);
    // "mx" moves the left and right sides inwards but leaves top and bottom alone. The radius
    // still comes from the whole canvas.
    const Form form = rounded({margin, 0, canvas.width() - 2 * margin, canvas.height()}, radiusOf(canvas, recipe));
    if (recipe.name() == "back") drawWell(canvas, form);
    if (recipe.has("lit")) canvas.fill(form, art::down({0xFFC24A, 0.36}, {0xFFB03A, 0.08}));
    // The line is a thirtieth of the shorter side, held between 2 and 4: a side of 90 gives 3. It
    // is drawn last, so that neither the well nor the lit fill covers it.
    canvas.edge(form, EDGES.at(recipe.colour), std::clamp(std::min(canvas.width(), canvas.height()) / 30, 2.0, 4.0));
}

void rule(Canvas& canvas, const Recipe& recipe) {
    const bool isUpright = canvas.height() > canvas.width();
    // The clear end keeps the rule's colour and loses just its alpha, so the fade doesn't pass
    // through another colour.
    const Colour colour = recipe.tone().top.with(recipe.number("a", 1)), none = colour.with(0);
    const double length = std::max(canvas.width(), canvas.height());
    // The metal is shaded from left to right, across an upright rail. This test comes first, so a
    // rail doesn't fade at its ends, however long it is.
    if (recipe.has("v"))  // a rail of metal
        return canvas.fill(box(canvas.box()), Paint({{0, colour.lighter(0.6)}, {0.5, colour}, {1, colour.darker(0.3)}},
                                                    Point{0, 0}, Point{1, 0}));
    // Up to 100 a rule has one even colour. A longer one fades in and out over 15 percent at each
    // end: 30 at a length of 200.
    if (length <= 100) return canvas.fill(box(canvas.box()), colour);
    canvas.fill(box(canvas.box()), Paint({{0, none}, {0.15, colour}, {0.85, colour}, {1, none}}, Point{0, 0},
                                         isUpright ? Point{0, 1} : Point{1, 0}));
}

// Dark at the named edge and clear at the other one.
void shade(Canvas& canvas, const Recipe& recipe) {
    const Colour dark = BLACK.with(recipe.number("a", 0.6)), none = BLACK.with(0);
    // Without a word the dark edge is at the bottom. Each test below replaces the paint, so the
    // last one that matches wins: "both" over "left" over "up".
    Paint paint = art::down(none, dark);
    if (recipe.has("up")) paint = art::down(dark, none);
    if (recipe.has("left")) paint = across(dark, none);
    if (recipe.has("both")) paint = Paint({{0, dark}, {0.35, none}, {0.65, none}, {1, dark}}, Point{0, 0}, Point{0, 1});
    canvas.fill(box(canvas.box()), paint);
}

void glowShape(Canvas& canvas, const Recipe& recipe) {
    const double alpha = recipe.number("a", 0.5);
    // A row that says gold gets warmth(); other tones lend their top colour to a plain glow.
    canvas.fill(box(canvas.box()), recipe.colour == "gold" ? warmth(alpha) : glow(recipe.tone("gold").top.with(alpha)));
}

// A table in a hollow: every other row is lighter.
void grid(Canvas& canvas, const Recipe& recipe) {
    // The subject is the height of a row and must be above 0, or the loop below would not reach
    // the end of the canvas.
    const double step = base::toNumber(recipe.subject), width = canvas.width();
    canvas.fill(box(canvas.box()), art::down(0x1A1240, 0x1C1342));
    for (int row = 0; row * step < canvas.height(); ++row) {
        // Row 0 is the head and gets the stronger tint. With a height of 100 and a step of 30,
        // rows start at 0, 30, 60 and 90; those at 0 and 60 are tinted, and a thin line marks the
        // top of each but the first.
        if (row % 2 == 0) canvas.fill(box({0, row * step, width, step}), Colour(0x8F7AE0, row ? 0.16 : 0.3));
        if (row) canvas.fill(box({0, row * step, width, 1}), Colour(0xB9A2F0, 0.16));
    }
}

// On phones it leans on the right edge of the screen, so only its left corners are round.
void toast(Canvas& canvas, const Recipe& recipe) {
    static const std::map<std::string_view, std::string_view> EDGES = {{"bg2", "blue"}, {"bg3", "gold"}};
    const auto found = EDGES.find(recipe.name());
    // With a star the accent follows the row's status and the name doesn't count. Otherwise names
    // that aren't in the table get the "edge" tone.
    const Tone& accent = tone(recipe.has("star") ? recipe.status() : found == EDGES.end() ? "edge" : found->second);
    const bool isPhone = recipe.id.find("iPhone") != recipe.id.npos;
    // On a phone the body starts at 4 and ends exactly at the right edge; elsewhere 4 stay free on
    // both sides. Below it 6 stay free, against 2 above, which leaves room for the shadow.
    const Rectangle body = {4, 2, canvas.width() - (isPhone ? 4 : 8), canvas.height() - 8};
    const Form form = rounded(body, isPhone ? 16 : 14, isPhone ? LEFT : ALL);
    canvas.shadow(form, UNDER_BUTTON);
    drawSurface(canvas, form, tone("panel2"), accent.top.with(0.7));
    // The strip is a plain box, so the clip is what rounds its left corners.
    canvas.clipped(form, [&](Canvas&) { canvas.fill(box({body.x, body.y, 6, body.height}), accent); });
    if (!recipe.has("star")) return;
    // The glow has a radius of 52, so it begins 10 from the body's left side and stays clear of
    // the strip, which is 6 wide.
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

// callout() and pointer() both take their line from here, so that it runs on from one to the
// other.
static Colour bubbleEdge(const Recipe& recipe) { return recipe.tone("card").isLight ? recipe.tone("card").lip : EDGE; }

void callout(Canvas& canvas, const Recipe& recipe) {
    const Form form = rounded(canvas.box(), std::min(8.0, std::min(canvas.width(), canvas.height()) / 2 - 1));
    canvas.fill(form, bubbleColour(recipe));
    canvas.edge(form, bubbleEdge(recipe));
}

// Lies over the bubble's edge and takes it up on both sides.
void pointer(Canvas& canvas, const Recipe& recipe) {
    const double width = canvas.width(), height = canvas.height();
    // The middle corner is the tip, and it stays 1 inside the canvas so that the line isn't cut
    // off there. The tests below go from weak to strong: down is the default, then up by the id,
    // left by a tall shape, and right by the id, which beats the shape.
    std::vector<Point> corners = {{0, 0}, {width / 2, height - 1}, {width, 0}};
    if (recipe.id.find("top-arrow") != recipe.id.npos) corners = {{0, height}, {width / 2, 1}, {width, height}};
    if (height > width) corners = {{width, 0}, {1, height / 2}, {width, height}};
    if (recipe.id.find("right-arrow") != recipe.id.npos) corners = {{0, 0}, {width - 1, height / 2}, {0, height}};
    canvas.fill(polygon(corners), bubbleColour(recipe));
    // The line goes over the tip but leaves the third side open, or it would divide the arrow from
    // its bubble.
    canvas.stroke(Form().moveTo(corners[0]).lineTo(corners[1]).lineTo(corners[2]), bubbleEdge(recipe), 1.5);
}

}  // namespace art
