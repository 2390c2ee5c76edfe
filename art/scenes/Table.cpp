// The table: room, felt, chairs, seat plates and the bars of the chat.
#include "art/scenes/Scenes.h"

namespace art {

using std::numbers::pi;

void drawRoom(Canvas& canvas) { canvas.part("room/room", canvas.box()); }

// Polished: light above and again at the foot.
static Paint goldEdge() {
    return {{{0, 0xFFFBE0}, {0.2, 0xFFD24A}, {0.6, 0xF0A024}, {1, 0xFFE58A}}, Point{0, 0}, Point{0, 1}};
}

static Rectangle plateBody(const Canvas& canvas) { return {5, 2, canvas.width() - 10, canvas.height() - 4}; }

void plate(Canvas& canvas, const Recipe& recipe) {
    const Form body = rounded(plateBody(canvas), 16);
    canvas.shadow(body, {1, 1.4, 0.7});
    canvas.fill(body,
                Paint({{0, 0x5A4A98}, {0.13, 0x3E3176}, {0.5, 0x1D1440}, {1, 0x140C2C}}, Point{0, 0}, Point{0, 1}));
    if (recipe.name() == "back_vip") return canvas.edge(body, goldEdge(), 2.4);
    canvas.edge(body,
                Paint({{0, {0xFFF0D2, 0.95}}, {0.12, {0xD9C6FF, 0.55}}, {0.6, {0x7A64C0, 0.4}}, {1, {0xF2C56A, 0.75}}},
                      Point{0, 0}, Point{0, 1}),
                1.7);
}

// Dark behind the text and nothing at its end. The middle is stretched, and the change with it.
void levelTag(Canvas& canvas, const Recipe&) {
    const Colour night = ROOM_SHADE.with(0.85), dusk = ROOM_SHADE.with(0.6);
    canvas.fill(box({0, 0, 2, canvas.height()}), night);
    const Paint middle({{0.25, night}, {0.75, dusk}}, Point{0, 0}, Point{1, 0});  // also right in two pixels
    canvas.fill(box({2, 0, 2, canvas.height()}), middle);
    canvas.fill(box({4, 0, 4, canvas.height()}), Paint({{0, dusk}, {1, dusk.with(0)}}, Point{0, 0}, Point{1, 0}));
}

// Its light ends inside the picture.
void winner(Canvas& canvas, const Recipe&) {
    const Rectangle plate = {33, 34, 101, 146};
    canvas.shadow(rounded(plate.grown(5), 21), {0, 7, 0.95, 0xFFB020});
    canvas.fill(rounded(plate.grown(5.2), 21), Colour(0x6A340A));
    canvas.fill(rounded(plate.grown(4.4), 20.4), goldEdge());
    canvas.cut(rounded(plate, 16));
}

// Somebody without a face: head and shoulders in lilac before violet.
void drawBust(Canvas& canvas, const Form& frame) {
    const Rectangle box = frame.bounds();
    const double x = middle(box).x, unit = box.height / 256;
    const Colour lilac = 0xA99CDC;
    canvas.fill(frame, art::down(0x6A5AA8, 0x2E2260));
    canvas.clipped(frame, [&](Canvas&) {
        canvas.fill(ellipse(around({x, box.y + 262 * unit}, 200 * unit, 192 * unit)), lilac);
        canvas.fill(disc({x, box.y + 104 * unit}, 52 * unit), lilac);
    });
}

void nobody(Canvas& canvas, const Recipe&) { drawBust(canvas, rounded(canvas.box(), 10)); }

// The bar of the chat: a light field for the text between the buttons at both ends.
void input(Canvas& canvas, const Recipe& recipe) {
    const double bar = 103, top = canvas.height() - bar, side = recipe.isIn("game/resize_chat/") ? 224 : 222;
    drawSurface(canvas, rounded(canvas.box(), 14, TOP), tone("panel"));
    if (top > 0) drawWell(canvas, rounded({10, 10, canvas.width() - 20, top - 12}, 10));
    const Rectangle field = {side - 6, top + 22, canvas.width() - 2 * side + 12, bar - 44};
    canvas.fill(rounded(field, 5), tone("card"));
    canvas.edge(rounded(field, 5), tone("card").lip);
}

void strength(Canvas& canvas, const Recipe&) {
    for (int i = 0; i < 20; ++i) {  // from the bottom
        const Paint colour = i < 6    ? art::down(0xFF6B6E, 0xD23F55)
                             : i < 14 ? art::down(0xFFE08A, 0xE9A63A)
                                      : art::down(0x6BE39A, 0x2FAE6B);
        canvas.fill(rounded({0, canvas.height() - 4.2 - 5.2 * i, canvas.width(), 4.2}, 1.4), colour);
    }
}

// A gold edge round a card of the best hand, and its light. The card covers the middle.
void cardLight(Canvas& canvas, const Recipe&) {
    const Rectangle card = canvas.box().grown(-11);
    for (const double blur : {2.7, 1.8}) canvas.shadow(rounded(card.grown(3), 12), {0, blur, 0.9, 0xFFB020});
    canvas.fill(rounded(card.grown(3), 12), goldEdge());
    canvas.edge(rounded(card.grown(3), 12), WHITE.with(0.65), 1);
    canvas.cut(rounded(card.grown(-2), 7));
}

// Half transparent on every seat.
void giftIcon(Canvas& canvas, const Recipe&) {
    const Point centre = middle(canvas.box());
    canvas.shadow(disc(centre, 15), {1.5, 1.2, 0.5});
    canvas.fill(disc(centre, 15), art::down(0x7A4A9E, 0x34164E));
    canvas.edge(disc(centre, 15), GOLD, 1.5);
    drawSign(canvas, "gift", around(centre, 20, 20), Colour(0xFFE9BE));
}

void pot(Canvas& canvas, const Recipe&) {
    canvas.fill(pill(canvas.box()), art::down({0x03150F, 0.82}, {0x0A2A22, 0.72}));
    canvas.edge(pill(canvas.box()), art::down(BLACK.with(0.4), {0xF2CF86, 0.65}), 1.2);
}

void bet(Canvas& canvas, const Recipe&) {
    canvas.fill(pill(canvas.box()), art::down(0xFFFDF6, 0xDCCFBE));
    canvas.edge(pill(canvas.box()), WHITE.with(0.8), 1.2);
}

}  // namespace art
