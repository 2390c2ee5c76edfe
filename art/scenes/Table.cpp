// The table: room, felt, chairs, seat plates and the bars of the chat.
#include "art/drawing/Glyphs.h"
#include "art/scenes/Scenes.h"

namespace art {

using std::numbers::pi;

void drawRoom(Canvas& canvas) {
    const Rectangle box = canvas.box();
    canvas.fill(art::box(box), Paint({{0, ROOM_LIGHT}, {0.55, ROOM}, {1, ROOM_SHADE}}, Point{0.5, 0.42}, 0.75));
    for (int i = 0; i < 12; ++i) {  // lamps far behind, out of focus
        const double sway = std::sin(i * 2.4), size = 18 + 10 * std::sin(i * 1.7);
        const Point at = {box.width * (0.06 + 0.08 * i), box.height * 0.08 + 32 * sway};
        const Colour light = (i % 3 ? Colour(0xFFA632) : Colour(0xFF6A3C)).with(0.1 + 0.03 * sway);
        canvas.shine(disc(at, size), Paint({{0, light.with(light.alpha * 0.7)}, {0.9, light}, {1, light.with(0)}},
                                           Point{0.5, 0.5}, 0.5));
        canvas.shine(disc(at, size * 2.6), glow(light.with(0.05)));
    }
}

void room(Canvas& canvas, const Recipe&) { drawRoom(canvas); }

void felt(Canvas& canvas, const Recipe& recipe) {
    struct Cloth {
        Colour inside, between, outside;
    };
    static const std::map<std::string_view, Cloth> CLOTHS = {
        {"mr-vip", {0x6A4BB8, 0x432A85, 0x2A1858}},  {"mr-green", {0x2F8F74, 0x1E6A5A, 0x134940}},
        {"mr-blue", {0x3A78C9, 0x24508F, 0x153160}}, {"mr-orange", {0xC9773A, 0x8F4F22, 0x5C3011}},
        {"mr-red", {0xB8434F, 0x7E2733, 0x4C1520}},  {"mr-black", {0x4A4660, 0x2B2740, 0x171429}}};
    const Cloth& cloth = CLOTHS.at(recipe.name());
    const Rectangle rim = around({512, 302}, 770, 380);
    canvas.shadow(pill(rim), UNDER_PANEL);
    canvas.fill(pill(rim), art::down(0x4A3D80, 0x1C1536));
    canvas.edge(pill(rim), Colour(0x9C8FE0, 0.55));
    canvas.fill(pill(rim.grown(-26)),
                Paint({{0, cloth.inside}, {0.6, cloth.between}, {1, cloth.outside}}, Point{0.5, 0.38}, 0.72));
    const Colour line = recipe.name() == "mr-vip" ? GOLD.with(0.5) : cloth.inside.lighter(0.7).with(0.16);
    canvas.stroke(pill(rim.grown(-56)), line, 2);
}

// Each lies under the button of its seat, and looks out behind the plate of who sits there.
void chairs(Canvas& canvas, const Recipe& recipe) {
    static const std::vector<Point> FIVE = {{-7, 210}, {-307, 210}, {-221, -203}, {228, -203}, {309, 210}};
    static const std::vector<Point> NINE = {{-8, 210},   {-209, 210}, {-386, 150}, {-386, -142}, {-209, -203},
                                            {210, -203}, {387, -142}, {387, 150},  {210, 210}};
    const Point centre = middle(canvas.box());
    for (const Point& seat : recipe.name() == "chairs5" ? FIVE : NINE) {
        const Rectangle cushion = around({centre.x + seat.x, centre.y + seat.y - 10}, 114, 110);
        canvas.shadow(rounded(cushion, 40), {4, 6, 0.5});
        canvas.fill(rounded(cushion, 40), art::down(0x3A3068, 0x1D1738));
        canvas.edge(rounded(cushion, 40), EDGE.with(0.45));
        canvas.stroke(rounded(cushion.grown(-8), 33), BLACK.with(0.25), 2);
    }
}

static Rectangle plateBody(const Canvas& canvas) { return {5, 2, canvas.width() - 10, canvas.height() - 4}; }

void plate(Canvas& canvas, const Recipe& recipe) {
    const bool isVip = recipe.name() == "back_vip";
    const Form body = rounded(plateBody(canvas), 16);
    canvas.shadow(body, {2, 2.5, 0.5});
    canvas.fill(body, art::down(isVip ? 0x4A2F7A : 0x3A3068, 0x1D1738));
    canvas.edge(body, isVip ? Paint(tone("gold")) : Paint(EDGE.with(0.55)), isVip ? 2 : 1.5);
}

// Dark behind the text and nothing at its end. The middle is stretched, and the change with it.
void levelTag(Canvas& canvas, const Recipe&) {
    const Colour night = ROOM_SHADE.with(0.85);
    canvas.fill(box({0, 0, 2, canvas.height()}), night);
    const Paint end({{0.25, night}, {0.75, night.with(0)}}, Point{0, 0}, Point{1, 0});  // also right in two pixels
    canvas.fill(box({2, 0, 2, canvas.height()}), end);
}

void winner(Canvas& canvas, const Recipe&) {
    const Form body = rounded({33, 34, 101, 146}, 16);
    const Form ring = rounded(Rectangle{33, 34, 101, 146}.grown(3), 19);
    canvas.shadow(ring, {0, 9, 0.95, GOLD});
    canvas.fill(ring, tone("gold"));
    canvas.cut(body);
}

void drawBust(Canvas& canvas, const Form& frame, const Colour& colour) {
    const Rectangle box = frame.bounds();
    const double x = middle(box).x, unit = box.height / 100;
    canvas.clipped(frame, [&](Canvas&) {
        canvas.fill(ellipse(around({x, box.y + 106 * unit}, 78 * unit, 84 * unit)), colour);
        canvas.fill(disc({x, box.y + 40 * unit}, 21 * unit), colour);
    });
}

void nobody(Canvas& canvas, const Recipe&) {
    const Form form = rounded(canvas.box(), 10);
    canvas.fill(form, Colour(0x51468B));
    drawBust(canvas, form, 0x8E84C4);
}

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
        const Tone& colour = tone(i < 6 ? "red" : i < 14 ? "gold" : "green");
        canvas.fill(rounded({0, canvas.height() - 4.2 - 5.2 * i, canvas.width(), 4.2}, 1), colour.top);
    }
}

// The light round a card of the best hand. The card covers the middle.
void cardLight(Canvas& canvas, const Recipe&) {
    const Form card = rounded(canvas.box().grown(-11), 8);
    for (const double blur : {3.5, 2.0}) canvas.shadow(rounded(canvas.box().grown(-7), 12), {0, blur, 0.9, 0xFFC64A});
    canvas.cut(card);
}

}  // namespace art
