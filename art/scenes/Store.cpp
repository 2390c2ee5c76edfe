// The buy menu, and the cards of the statuses that purchases lead to.
#include "art/drawing/Glyphs.h"
#include "art/scenes/Scenes.h"

namespace art {

// Paints the rows, the strip and the cards of the menu, where the amounts and letters themselves
// are not drawn. Each picture makes one outline and uses it for fill, clip and edge, so that the
// parts fit together. Shadows come first, lights and stripes go inside the clip, and borders
// follow to cover its rim. The helper here makes the gradients from top to bottom that several of
// them share.
static Paint upright(Colour top, Colour bottom) { return Paint({{0, top}, {1, bottom}}, Point{0, 0}, Point{0, 1}); }

// Not quite opaque, so a little of what lies behind shows through rows and offer cards.
static const Paint HOLLOW = upright({0x150C38, 0.95}, {0x2C1E62, 0.85});

void priceRow(Canvas& canvas, const Recipe&) {
    const Form form = rounded(canvas.box().grown(-1), 12);
    canvas.fill(form, HOLLOW);
    canvas.edge(form, upright(BLACK.with(0.6), {0xA98FE6, 0.45}), 1.2);
}

// Lies over the amounts and the button of its row: light at the edges only, gone where the middle is stretched.
void bestOffer(Canvas& canvas, const Recipe&) {
    const Form form = rounded(canvas.box().grown(-3), 15);
    canvas.shadow(form, {0, 1.5, 0.8, 0xFFB93A});
    // Takes away the part of the glow that fell inside the form. It must come before the inner
    // rim, which it would erase too, and it leaves the middle transparent.
    canvas.cut(form);
    canvas.clipped(form, [&](Canvas&) { canvas.rim(form, 8, {0, 3.5, 0.85, 0xFFB93A}); });
    canvas.edge(form, Paint({{0, 0xFFF6CF}, {0.5, 0xF2B04A}, {1, 0xC8861E}}, Point{0, 0}, Point{0, 1}), 3);
}

// Silk across the menu, a crown between its texts.
void vipStrip(Canvas& canvas, const Recipe&) {
    const double width = canvas.width();
    const Rectangle band = {0, 8, width, canvas.height() - 16};
    canvas.shadow(box(band), SMALL);
    canvas.fill(box(band),
                Paint({{0, 0x3A2080}, {0.35, 0x6A3AC8}, {0.62, 0x8A5AF0}, {1, 0x3A2080}}, Point{0, 0}, Point{1, 0}));
    canvas.fill(box(band),
                Paint({{0, WHITE.with(0.18)}, {0.3, WHITE.with(0)}, {1, {0x0A0220, 0.45}}}, Point{0, 0}, Point{0, 1}));
    // A fixed x, unlike the band, which follows the width of the canvas. The light and the crown
    // both use it.
    const Point centre = {436, middle(band).y};
    canvas.clipped(box(band), [&](Canvas&) {
        // Two slanting gleams whose foot lies 40 to the left of their top: the first runs from 266
        // to 316 above and from 226 to 276 below.
        for (const auto& [x, breadth] : {std::pair{266.0, 50.0}, {336.0, 12.0}})
            canvas.fill(
                polygon(
                    {{x, band.y}, {x + breadth, band.y}, {x + breadth - 40, band.bottom()}, {x - 40, band.bottom()}}),
                WHITE.with(0.1));
        canvas.shine(ellipse(around(centre, 192, 80)), warmth(0.6));
    });
    // Each line lies across a border of the band, 1 outside and 2 inside, and so hides the ends of
    // the gleams.
    for (const double y : {band.y - 1, band.bottom() - 2}) canvas.fill(box({0, y, width, 3}), tone("gold"));
    drawThing(canvas, "prizes/crown", around(centre, 74, band.height - 2));
}

// Three offers side by side. On each seal stands what its buyer gets on top.
void offerCards(Canvas& canvas, const Recipe&) {
    for (int i = 0; i < 3; ++i) {
        // Steps of 270 leave gaps of 20 between the cards, and the third ends at 793. Pile and
        // seal are placed from card.x, so they move with it.
        const Rectangle card = {3 + 270.0 * i, 2, 250, canvas.height() - 4};
        const Point seal = {card.x + 60, 63};
        const Form form = rounded(card, 18);
        canvas.fill(form, HOLLOW);
        canvas.clipped(form, [&](Canvas&) {
            canvas.shine(ellipse(around({card.x + 172, 84}, 230, 190)), warmth(0.2 + 0.12 * i));
        });
        canvas.edge(form, i == 2 ? gilding() : upright({0xA98FE6, 0.3}, {0xA98FE6, 0.5}), i == 2 ? 2.5 : 1.5);
        // Gives the piles 2, 4 and 6, so the heap grows with the offer, as the light behind it
        // does from 0.2 to 0.44.
        canvas.part("piles/" + std::to_string(2 + 2 * i), around({card.x + 174, 88}, 146, 86));
        canvas.part("store/seal-blue", around(seal, 132, 112));
        canvas.fill(ellipse(around(seal, 94, 78)), Colour(0x12104A, 0.6));
    }
}

// Engraved metal without a colour, since the game gives it that of the status. A white letter stands in the middle.
void statusCard(Canvas& canvas, const Recipe&) {
    const Rectangle body = canvas.box().grown(-6);
    const Form form = rounded(body, 26);
    const Point letter = {middle(body).x, body.y + body.height * 0.42};
    canvas.shadow(form, SMALL);
    canvas.fill(form, Paint({{0, 0xE6E6E6}, {0.4, 0xA4A4A4}, {1, 0x606060}}, Point{0, 0}, Point{0.7, 1}));
    canvas.clipped(form, [&](Canvas&) {
        // Rings from 220 by 168 up to 620 by 568. The larger ones may pass the border, where the
        // clip ends them.
        for (int i = 0; i < 9; ++i)
            canvas.stroke(ellipse(around(letter, 220 + 50 * i, 168 + 50 * i)), WHITE.with(0.16), 2);
        for (const auto& [x, breadth] : {std::pair{136.0, 88.0}, {250.0, 24.0}})
            canvas.fill(
                polygon(
                    {{x, body.y}, {x + breadth, body.y}, {x + breadth - 116, body.bottom()}, {x - 116, body.bottom()}}),
                WHITE.with(0.2));
        canvas.fill(ellipse(around(letter, 190, 150)), glow(BLACK.with(0.2)));
        canvas.fill(box({body.x, body.bottom() - 84, body.width, 84}),
                    Paint({{0, BLACK.with(0)}, {1, BLACK.with(0.4)}}, Point{0, 0}, Point{0, 1}));
    });
    canvas.edge(form, upright(WHITE, 0xB0B0B0), 5);
    canvas.edge(rounded(body.grown(-14), 16), WHITE.with(0.5), 2);
    // The body is 12 narrower than the canvas, so body.width - 30 is 42 from the right side: on a
    // canvas 300 wide the signs stand at 42 and 258. The same holds for the height.
    for (const double x : {42.0, body.width - 30})
        for (const double y : {42.0, body.height - 30})
            canvas.fill(textAround("♠", {x, y}, 24, Face::SUITS), WHITE.with(0.85));
}

}  // namespace art
