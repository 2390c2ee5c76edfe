// Chips from above and from the side.
#include "art/shapes/Shapes.h"

namespace art {

using std::numbers::pi;

namespace {

constexpr Colour CHIP_RED = 0xD8434F, CHIP_BLUE = 0x3D7BE0, CHIP_GREEN = 0x2FA866, CHIP_PURPLE = 0x8A55D6,
                 CHIP_YELLOW = 0xF0B03A, CHIP_BLACK = 0x2B2740, CHIP_WHITE = 0xEDE9F5, CHIP_PINK = 0xE56AA8;

Colour chipColour(const Recipe& recipe) {
    static const std::pair<std::string_view, Colour> COLOURS[] = {
        {"white", CHIP_WHITE}, {"red", CHIP_RED},       {"blue", CHIP_BLUE},     {"green", CHIP_GREEN},
        {"black", CHIP_BLACK}, {"purple", CHIP_PURPLE}, {"yellow", CHIP_YELLOW}, {"pink", CHIP_PINK}};
    // The word may stand anywhere in the name. The first row that fits wins, so the order of the
    // rows decides for a name with two colours.
    for (const auto& [word, colour] : COLOURS)
        if (recipe.name().find(word) != std::string_view::npos) return colour;
    return CHIP_YELLOW;
}

}  // namespace

void drawChip(Canvas& canvas, Point centre, double radius, const Colour& colour, const Colour& dashes) {
    const Colour light = colour.lighter(0.14), dark = colour.darker(0.3);
    canvas.fill(disc({centre.x, centre.y + radius * 2 / 11}, radius), colour.darker(0.6));
    canvas.fill(disc(centre, radius), down(light, dark));
    // Sixteen equal parts, dash and gap in turn, close the ring without a seam. At radius 50 the
    // ring lies at 41 and a part is about 16 long.
    const double ring = 0.82 * radius, part = 2 * pi * ring / 16;
    canvas.dashes(arc(centre, ring, 0, 2 * pi), dashes, 0.28 * radius, part, part);
    canvas.fill(disc(centre, 0.62 * radius), down(dark, light));
    canvas.edge(disc(centre, 0.64 * radius), dashes.with(0.55), std::max(0.7, 0.07 * radius));
    canvas.stroke(arc(centre, 0.94 * radius, 1.06 * pi, 1.66 * pi), WHITE.with(0.45), std::max(0.8, 0.07 * radius));
}

void chip(Canvas& canvas, const Recipe& recipe) {
    // The lip hangs 2/11 of the radius lower, so the whole is 24/11 of the radius high. A height
    // of 49.5 allows 48 * 11 / 24 = 22: the chip starts at 1 and its lip ends at 49.
    const double radius = std::min(canvas.width() / 2 - 1, (canvas.height() - 1.5) * 11 / 24);  // with its lip
    const Colour colour = recipe.colour == "gold" ? CHIP_YELLOW : chipColour(recipe);
    // White dashes would vanish on a white chip.
    drawChip(canvas, {canvas.width() / 2, radius + 1}, radius, colour, colour == CHIP_WHITE ? Colour(0x8A7CC8) : WHITE);
}

// On its edge. Each colour is turned a little further, so that the marks of a row of chips make no stripes.
void chipSide(Canvas& canvas, const Recipe& recipe) {
    constexpr double STEP = 0.36, MARK = 0.11;  // of the height
    const Rectangle box = canvas.box();
    const Colour colour = chipColour(recipe);
    const Form body = rounded(box, 4);
    canvas.fill(body, Paint({{0, colour.darker(0.35)}, {0.3, colour.lighter(0.15)}, {1, colour.darker(0.45)}},
                            Point{0, 0}, Point{0, 1}));
    canvas.clipped(body, [&](Canvas&) {
        // Starts above the top, so that a mark cut by the upper edge is drawn as well. A name of
        // seven characters gives 0.8 * 0.36 - 0.36 = -0.072: that mark shows its last 0.038, and
        // the next ones start at 0.288 and 0.648. Lengths five apart share their places.
        for (double at = STEP * std::fmod(0.4 * recipe.name().size(), 1) - STEP; at < 1; at += STEP)
            canvas.fill(art::box({box.x, box.y + at * box.height, box.width, box.height * MARK}), WHITE.with(0.7));
        canvas.fill(art::box({box.right() - 2.5, box.y, 2.5, box.height}), BLACK.with(0.3));
    });
    canvas.edge(body, BLACK.with(0.5));
}

}  // namespace art
