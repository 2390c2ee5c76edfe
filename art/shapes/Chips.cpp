// Chips from above, from the side, in stacks and in heaps.
#include "art/shapes/Shapes.h"
#include "platform/base/Numbers.h"

namespace art {

using std::numbers::pi;

namespace {

constexpr Colour CHIP_RED = 0xD8434F, CHIP_BLUE = 0x3D7BE0, CHIP_GREEN = 0x2FA866, CHIP_PURPLE = 0x8A55D6,
                 CHIP_YELLOW = 0xE2A52E, CHIP_BLACK = 0x2B2740, CHIP_WHITE = 0xEDE9F5, CHIP_PINK = 0xE56AA8;

Colour chipColour(const Recipe& recipe) {
    static const std::pair<std::string_view, Colour> COLOURS[] = {
        {"white", CHIP_WHITE}, {"red", CHIP_RED},       {"blue", CHIP_BLUE},     {"green", CHIP_GREEN},
        {"black", CHIP_BLACK}, {"purple", CHIP_PURPLE}, {"yellow", CHIP_YELLOW}, {"pink", CHIP_PINK}};
    for (const auto& [word, colour] : COLOURS)
        if (recipe.name().find(word) != std::string_view::npos) return colour;
    return CHIP_YELLOW;
}

// Part of a ring seen from above and a little from the front.
Form band(Point centre, double rx, double ry, double from, double to, double height) {
    Form upper = arc({0, 0}, 1, from, to).transformed(Matrix().scale(rx, ry).translate(centre.x, centre.y));
    const Form lower =
        arc({0, 0}, 1, to, from).transformed(Matrix().scale(rx, ry).translate(centre.x, centre.y + height));
    bool isFirst = true;
    for (const Form::Step& step : lower.steps()) {
        if (isFirst) upper.lineTo(step.points[0]);
        if (step.kind == Form::Step::CURVE) upper.curveTo(step.points[0], step.points[1], step.points[2]);
        isFirst = false;
    }
    return upper.close();
}

void lyingChip(Canvas& canvas, Point centre, double radius, const Colour& colour, double turn, bool isTop) {
    const double ry = radius * 0.42, thick = radius * 0.24;
    const Colour light = colour == CHIP_WHITE ? Colour(0x8A7CC8) : WHITE;
    const auto at = [&](double size) { return ellipse(around(centre, 2 * radius * size, 2 * ry * size)); };
    canvas.fill(band(centre, radius, ry, 0, pi, thick), across(colour.darker(0.18), colour.darker(0.42)));
    for (int i = 0; i < 3; ++i) {
        const double from = std::fmod(turn + i * pi / 3, pi);
        if (from + 0.3 < pi) canvas.fill(band(centre, radius, ry, from, from + 0.3, thick), light.darker(0.12));
    }
    canvas.fill(at(1), Paint(art::down(colour.lighter(0.12), colour)));
    if (!isTop) return;
    canvas.placed(Matrix().scale(radius, ry).translate(centre.x, centre.y), [&](Canvas&) {
        for (int i = 0; i < 6; ++i) {
            const double from = turn + i * pi / 3;
            canvas.stroke(arc({0, 0}, 0.84, from, from + 0.3), light, 0.2);
        }
    });
    canvas.fill(at(0.62), WHITE.with(0.2));
}

}  // namespace

void drawChip(Canvas& canvas, Point centre, double radius, const Colour& colour, const Colour& dashes) {
    canvas.fill(disc({centre.x, centre.y + radius * 2 / 11}, radius), colour.darker(0.45));
    canvas.fill(disc(centre, radius), colour);
    const double ring = 0.82 * radius, part = 2 * pi * ring / 16;
    canvas.dashes(arc(centre, ring, 0, 2 * pi), dashes, 0.28 * radius, part, part);
    canvas.fill(disc(centre, radius / 2), WHITE.with(0.18));
}

void drawStack(Canvas& canvas, Point foot, double radius, int count, const Colour& colour) {
    const double thick = radius * 0.24;
    canvas.fill(ellipse(around({foot.x, foot.y + thick}, radius * 2.5, radius * 1.1)), glow(BLACK.with(0.5)));
    for (int i = 0; i < count; ++i) {
        const double sway = std::sin(i * 2.3 + foot.x) * radius * 0.05;
        lyingChip(canvas, {foot.x + sway, foot.y - i * thick}, radius, colour, std::fmod(i * 0.9 + 0.3, pi),
                  i == count - 1);
    }
}

// Stacks side by side, the higher ones behind. Told in radii of a chip, then made to fit.
void drawHeap(Canvas& canvas, const Rectangle& box, int size) {
    struct Stack {
        double x, y;
        int count;
        Colour colour;
    };
    static const std::vector<Stack> HEAPS[] = {
        {{0, 0, 3, CHIP_YELLOW}},
        {{-0.9, -0.3, 3, CHIP_BLUE}, {0.9, 0.2, 4, CHIP_YELLOW}},
        {{0, -0.7, 6, CHIP_RED}, {-1.1, 0, 3, CHIP_BLUE}, {1.1, 0, 4, CHIP_YELLOW}},
        {{-1, -0.8, 7, CHIP_PURPLE},
         {1, -0.8, 6, CHIP_RED},
         {-2, 0, 3, CHIP_BLUE},
         {0, 0.1, 4, CHIP_YELLOW},
         {2, 0, 3, CHIP_GREEN}},
        {{-1.9, -0.9, 6, CHIP_GREEN},
         {0, -1, 9, CHIP_YELLOW},
         {1.9, -0.9, 7, CHIP_PURPLE},
         {-2.9, 0, 4, CHIP_RED},
         {-1, 0.1, 4, CHIP_BLUE},
         {1, 0.1, 5, CHIP_YELLOW},
         {2.9, 0, 3, CHIP_RED}},
        {{-3, -0.9, 6, CHIP_RED},
         {-1, -1, 9, CHIP_YELLOW},
         {1, -1, 8, CHIP_PURPLE},
         {3, -0.9, 6, CHIP_GREEN},
         {-4, 0, 3, CHIP_BLUE},
         {-2, 0.1, 5, CHIP_YELLOW},
         {0, 0.15, 4, CHIP_RED},
         {2, 0.1, 5, CHIP_YELLOW},
         {4, 0, 4, CHIP_BLUE}},
    };
    const std::vector<Stack>& stacks = HEAPS[std::clamp(size, 1, 6) - 1];
    Rectangle all;
    for (const Stack& stack : stacks) {
        const double height = 0.24 * stack.count + 0.84;
        const Rectangle own = {stack.x - 1.1, stack.y + 0.66 - height, 2.2, height};
        all = all.width ? all.united(own) : own;
    }
    const double radius = std::min({box.width / all.width, box.height / all.height, box.height * 0.34});
    const Point from = middle(all), to = middle(box);
    for (const auto& [x, y, count, colour] : stacks)
        drawStack(canvas, {to.x + (x - from.x) * radius, to.y + (y - from.y) * radius}, radius, count, colour);
}

void chip(Canvas& canvas, const Recipe& recipe) {
    const double radius = std::min(canvas.width() / 2 - 1, 11 * canvas.width() / 24);
    const Colour colour = recipe.colour == "gold" ? CHIP_YELLOW : chipColour(recipe);
    drawChip(canvas, {canvas.width() / 2, canvas.width() / 2}, radius, colour,
             colour == CHIP_WHITE ? Colour(0x8A7CC8) : WHITE);
}

void drawChipSide(Canvas& canvas, const Rectangle& box, const Colour& colour) {
    const Form body = rounded(box, 3);
    canvas.fill(body,
                Paint({{0, colour.lighter(0.1)}, {0.5, colour}, {1, colour.darker(0.35)}}, Point{0, 0}, Point{0, 1}));
    canvas.clipped(body, [&](Canvas&) {
        for (const double at : {0.16, 0.5, 0.84})
            canvas.fill(art::box(around({middle(box).x, box.y + at * box.height}, box.width, box.height * 0.12)),
                        WHITE.with(0.85));
    });
    canvas.edge(body, BLACK.with(0.35));
}

void chipSide(Canvas& canvas, const Recipe& recipe) { drawChipSide(canvas, canvas.box(), chipColour(recipe)); }

void pile(Canvas& canvas, const Recipe& recipe) {
    const double size =
        base::toNumber(recipe.subject.empty() ? recipe.name().substr(recipe.name().size() - 1) : recipe.subject);
    if (recipe.isIn("popups/buy-menu/chips/") && size == 6) return drawChest(canvas, canvas.box().grown(-2), 3);
    drawHeap(canvas, canvas.box().grown(-1), static_cast<int>(size));
}

}  // namespace art
