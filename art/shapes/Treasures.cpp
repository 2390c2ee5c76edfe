// Prizes and everything else that can be won, and the stickers that announce it.
#include "art/drawing/Glyphs.h"
#include "art/shapes/Shapes.h"

namespace art {

using std::numbers::pi;

// Where a part is solid, in a square of one unit: without its light, its shadow and the room round it.
static Rectangle solidBox(const std::string& part) {
    thread_local std::map<std::string, Rectangle> boxes;
    const auto [found, isNew] = boxes.try_emplace(part);
    if (!isNew) return found->second;
    constexpr int SIZE = 128, SOLID = 0xB0;
    Canvas canvas(SIZE, SIZE, 1);
    canvas.part(part, canvas.box());
    int left = SIZE, top = SIZE, right = 0, bottom = 0;
    for (int y = 0; y < SIZE; ++y)
        for (int x = 0; x < SIZE; ++x)
            if (canvas.picture().row(y)[x] >> 24 > SOLID)
                left = std::min(left, x), right = std::max(right, x + 1), top = std::min(top, y), bottom = y + 1;
    const double unit = 1.0 / SIZE;
    return found->second = {left * unit, top * unit, (right - left) * unit, (bottom - top) * unit};
}

void drawThing(Canvas& canvas, const std::string& part, const Rectangle& box) {
    const Rectangle solid = solidBox(part);
    const double size = std::min(box.width / solid.width, box.height / solid.height);
    const Point from = middle(solid), to = middle(box);
    canvas.part(part, {to.x - from.x * size, to.y - from.y * size, size, size});
}

void thing(Canvas& canvas, const Recipe& recipe) {
    const auto draw = [&](Canvas& layer) {
        drawThing(layer, recipe.subject, layer.box().grown(-recipe.number("pad", 1)));
    };
    if (recipe.colour == "grey") return canvas.faded(0.7, [&](Canvas&) { canvas.greyed(draw); });
    draw(canvas);
    if (recipe.state() == "down") canvas.light(box(canvas.box()), BLACK.with(0.25));
}

// A bar of gold, the place for one, and one that glows.
void goldBar(Canvas& canvas, const Recipe& recipe) {
    const Rectangle box = canvas.box().grown(-3);
    const Form outline =
        polygon({{-52, 12}, {24, 30}, {52, 8}, {41, -12}, {-21, -27}, {-41, -13}}).fitted(box.grown(-1));
    const std::string_view name = recipe.name();
    if (name == "bar_probability") return canvas.stroke(outline, tone("gold").top, 2);
    if (name == "bar_off" || name == "bar-disable") {
        canvas.fill(outline, WELL.with(0.7));
        return canvas.stroke(outline, SOFT.with(0.25), 1);
    }
    if (name == "bar_new") canvas.fill(ellipse(canvas.box()), glow(WHITE));
    drawThing(canvas, "prizes/ingot", box);
    if (name == "bar_new") canvas.shine(outline, WHITE.with(0.35));
}

// A seal of wax and gold, with a sign or below a text that climbs from the left edge. A small one hangs below the
// button and the number beside it.
void splash(Canvas& canvas, const Recipe& recipe) {
    const double w = canvas.width(), h = canvas.height();
    const Rectangle small = around({w * 0.4, h * 0.63}, h * 0.5, h * 0.5);
    const Rectangle box = recipe.has("small") ? small : canvas.box();
    canvas.part("store/seal-" + recipe.colour, box);
    const std::string_view sign = recipe.text("sign");
    if (sign == "%")
        canvas.shadowed(SMALL,
                        [&](Canvas& layer) { layer.fill(textAround(sign, middle(box), box.height * 0.3), WHITE); });
    else if (!sign.empty()) canvas.part(sign, around(middle(box), box.height * 0.62, box.height * 0.62));
}

// A plate just below the climbing text of the "Buy" button, which leaves the number beside it free.
void tag(Canvas& canvas, const Recipe& recipe) {
    const Point text = recipe.device == Device::TABLET ? Point{42, 66} : Point{59, 75};  // as the layouts place it
    const Form plate = rounded(around(text, canvas.width() * 0.52, canvas.width() * 0.175), 6).turned(-pi / 6, text);
    canvas.shadowed(SMALL, [&](Canvas& layer) { drawSurface(layer, plate, recipe.tone(), tone("gold").top); });
}

// A band whose ends are folded behind it.
void drawRibbon(Canvas& canvas, const Rectangle& box, const Tone& tone) {
    const double fold = std::min(box.height * 0.5, box.width * 0.1), drop = box.height * 0.16;
    const Rectangle face = {box.x + fold, box.y, box.width - 2 * fold, box.height - drop};
    for (const bool isRight : {false, true}) {
        const Form tail = polygon({{box.x, box.y + drop},
                                   {face.x + fold * 0.6, box.y + drop},
                                   {face.x + fold * 0.6, box.bottom()},
                                   {box.x, box.bottom()},
                                   {box.x + fold * 0.5, box.y + drop + (box.height - drop) / 2}});
        const Form crease = polygon(
            {{face.x, face.bottom()}, {face.x + fold * 0.6, face.bottom()}, {face.x + fold * 0.6, box.bottom()}});
        canvas.fill(isRight ? tail.mirrored(middle(box).x) : tail, tone.darker(0.3));
        canvas.fill(isRight ? crease.mirrored(middle(box).x) : crease, tone.lip.darker(0.4));
    }
    canvas.fill(art::box(face), tone);
    canvas.fill(art::box({face.x, face.y + 2, face.width, 1.5}), WHITE.with(0.3));
    canvas.fill(art::box({face.x, face.bottom() - 3.5, face.width, 1.5}), BLACK.with(0.15));
}

void ribbon(Canvas& canvas, const Recipe& recipe) { drawRibbon(canvas, canvas.box(), recipe.tone("red")); }

}  // namespace art
