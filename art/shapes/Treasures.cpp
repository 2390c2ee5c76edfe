// Prizes and everything else that can be won, and the stickers that announce it.
#include "art/drawing/Glyphs.h"
#include "art/shapes/Shapes.h"

namespace art {

using std::numbers::pi;

// Cut like a brilliant: eight facets round a table, lighter towards the light.
void drawGem(Canvas& canvas, Point centre, double radius, const Tone& tone) {
    const auto corner = [&](int i, double size) {
        const double angle = pi * (i + 0.5) / 4;
        return Point{centre.x + radius * size * std::cos(angle), centre.y + radius * size * std::sin(angle)};
    };
    std::vector<Point> outline;
    for (int i = 0; i < 8; ++i) outline.push_back(corner(i, 1));
    canvas.shadow(polygon(outline), SMALL);
    canvas.fill(polygon(outline), tone.bottom);
    for (int i = 0; i < 8; ++i) {
        const double light = (1 - std::sin(pi * (i + 1) / 4)) / 2;
        canvas.fill(polygon({corner(i, 1), corner(i + 1, 1), corner(i + 1, 0.58), corner(i, 0.58)}),
                    tone.bottom.mixed(tone.top.lighter(0.3), light));
    }
    std::vector<Point> table;
    for (int i = 0; i < 8; ++i) table.push_back(corner(i, 0.58));
    canvas.fill(polygon(table), Paint(Tone{tone.top.lighter(0.15), tone.bottom.lighter(0.1), {}}));
    canvas.stroke(polygon(outline), tone.lip, 1.2);
}

void gem(Canvas& canvas, const Recipe& recipe) {
    drawGem(canvas, middle(canvas.box()), canvas.width() * 0.35, tone(recipe.status()));
}

void drawMedal(Canvas& canvas, const Rectangle& box, const Tone& metal, const std::string& place) {
    const double radius = std::min(box.width * 0.42, box.height * 0.33);
    const Point centre = {middle(box).x, box.bottom() - radius - 2};
    const double x = centre.x, top = box.y + 1, half = radius * 0.62;
    canvas.fill(polygon({{x - half - 8, top}, {x - 4, top}, {x + half, centre.y}, {x - 2, centre.y}}), tone("blue"));
    canvas.fill(polygon({{x + half + 8, top}, {x + 4, top}, {x - half, centre.y}, {x + 2, centre.y}}), tone("red"));
    canvas.shadow(disc(centre, radius), SMALL);
    canvas.fill(disc(centre, radius), metal);
    canvas.edge(disc(centre, radius), metal.lip, 2);
    canvas.edge(disc(centre, radius * 0.8), metal.lip.with(0.6));
    canvas.fill(textAround(place, centre, radius * 0.9), metal.lip.darker(0.3));
}

void medal(Canvas& canvas, const Recipe& recipe) {
    const std::string place(recipe.name().substr(0, 1));
    static const std::map<std::string, std::string_view> METALS = {{"1", "gold"}, {"2", "silver"}, {"3", "bronze"}};
    drawMedal(canvas, canvas.box(), tone(METALS.at(place)), place);
}

void drawGoldBar(Canvas& canvas, const Rectangle& box) {
    const double x = box.x, y = box.y, w = box.width, h = box.height, slope = w * 0.13, deep = h * 0.34;
    const Tone& gold = tone("gold");
    const Form top =
        polygon({{x + slope, y}, {x + w - slope, y}, {x + w - slope / 2, y + deep}, {x + slope / 2, y + deep}});
    const Form front = polygon({{x + slope / 2, y + deep}, {x + w - slope / 2, y + deep}, {x + w, y + h}, {x, y + h}});
    canvas.fill(front, Paint(Tone{gold.bottom.lighter(0.15), gold.lip, {}}));
    canvas.fill(top, Paint(Tone{gold.top.lighter(0.45), gold.top, {}}));
    canvas.stroke(line({x + slope / 2 + 1, y + deep}, {x + w - slope / 2 - 1, y + deep}), WHITE.with(0.6), 1);
}

void goldBar(Canvas& canvas, const Recipe& recipe) {
    const Rectangle box = canvas.box().grown(-4);
    const double slope = box.width * 0.13;
    const Form outline = polygon(
        {{box.x + slope, box.y}, {box.right() - slope, box.y}, {box.right(), box.bottom()}, {box.x, box.bottom()}});
    const std::string_view name = recipe.name();
    if (name == "bar_probability") return canvas.stroke(outline, tone("gold").top, 2);
    if (name == "bar_off" || name == "bar-disable") {
        canvas.fill(outline, WELL.with(0.7));
        return canvas.stroke(outline, SOFT.with(0.25), 1);
    }
    if (name == "bar_new") canvas.fill(ellipse(canvas.box()), glow(WHITE));
    canvas.shadowed(SMALL, [&](Canvas& layer) { drawGoldBar(layer, box); });
    if (name == "bar_new") canvas.shine(outline, WHITE.with(0.35));
}

// A photo on the map, with a point at the place that it marks. The mask cuts the photo to the frame.
void pin(Canvas& canvas, const Recipe& recipe) {
    if (recipe.name() == "mask") return canvas.fill(rounded(canvas.box(), 14), WHITE);
    const double margin = canvas.width() > 110 ? 12 : 8, side = canvas.width() - 2 * margin;
    const Rectangle photo = {margin, margin, side, side};
    const Rectangle frame = photo.grown(margin - 4);
    const double x = middle(frame).x, foot = frame.bottom() - 1;
    const Form body = rounded(frame, 18);
    const Form point = polygon({{x - 14, foot}, {x + 14, foot}, {x, canvas.height() - 6}});
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        layer.fill(body, recipe.tone());
        layer.fill(point, recipe.tone().bottom);
    });
    canvas.cut(rounded(photo.grown(-2), 12));  // the photo lies over the edge
}

void lamp(Canvas& canvas, const Recipe& recipe) {
    const bool isOn = recipe.name() == "with-light";
    const Point centre = middle(canvas.box());
    if (isOn) canvas.fill(disc(centre, 30), glow(GOLD.with(0.9)));
    canvas.fill(disc(centre, 17), tone("gold-dark"));
    const Colour light = isOn ? Colour(0xFFF3C4) : Colour(0x5A5372), shade = isOn ? GOLD : Colour(0x37314E);
    canvas.fill(disc(centre, 13), Paint({{0, light}, {1, shade}}, Point{0.4, 0.35}, 0.75));
    canvas.edge(disc(centre, 17), WHITE.with(0.3));
}

static void cherries(Canvas& canvas, const Rectangle& box) {
    const double size = box.height * 0.27;
    const Point left = {box.x + box.width / 2 - size * 1.05, box.bottom() - size - 2},
                right = {left.x + size * 2.2, left.y - size * 0.3};
    const Point top = {middle(box).x + size * 0.4, box.y + 4};
    const Tone& leaf = tone("green");
    for (const Point& at : {left, right})
        canvas.stroke(Form()
                          .moveTo({at.x, at.y - size * 0.8})
                          .curveTo({at.x, top.y + size}, {top.x - 4, top.y + size * 0.6}, top),
                      leaf.lip, size * 0.16);
    canvas.fill(Form()
                    .moveTo(top)
                    .curveTo({top.x + size * 0.5, top.y - size * 0.5}, {top.x + size * 1.6, top.y},
                             {top.x + size * 1.9, top.y + size * 0.8})
                    .curveTo({top.x + size, top.y + size}, {top.x + size * 0.3, top.y + size * 0.7}, top)
                    .close(),
                leaf);
    for (const Point& at : {left, right}) {
        canvas.fill(disc(at, size), Paint({{0, 0xFF6B7E}, {0.6, 0xD8334A}, {1, 0x8E1C30}}, Point{0.38, 0.32}, 0.8));
        canvas.fill(ellipse(around({at.x - size * 0.35, at.y - size * 0.4}, size * 0.5, size * 0.32)), WHITE.with(0.6));
    }
}

// What the reels show; the pay table shows the same, smaller.
void symbol(Canvas& canvas, const Recipe& recipe) {
    const std::string_view name = recipe.name();
    const Rectangle box = canvas.box().grown(-canvas.height() * 0.08);
    if (name == "cherry") return canvas.shadowed(SMALL, [&](Canvas& layer) { cherries(layer, box); });
    if (name.starts_with('7')) {
        const bool isGold = name == "777" || name == "7-2";
        const Form seven = text("7", 100).fitted(box);
        return canvas.shadowed(SMALL, [&](Canvas& layer) {
            layer.fill(seven, isGold ? tone("gold") : tone("red"));
            layer.edge(seven, isGold ? tone("gold").lip : tone("red").lip, box.height * 0.03);
        });
    }
    const int count = name == "any_bar" ? 1 : name.back() - '0';
    const double height = box.height * (0.44 - 0.06 * count), width = std::min(box.width, height * 2.6);
    if (name == "any_bar") {
        const Rectangle bar = around(middle(box), width, height);
        const double slope = bar.width * 0.13;
        const Form outline = polygon(
            {{bar.x + slope, bar.y}, {bar.right() - slope, bar.y}, {bar.right(), bar.bottom()}, {bar.x, bar.bottom()}});
        return canvas.stroke(outline, tone("gold"), box.height * 0.06);
    }
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        const double top = middle(box).y - count * height * 1.06 / 2;
        for (int i = 0; i < count; ++i)
            drawGoldBar(layer, {middle(box).x - width / 2, top + i * height * 1.06, width, height});
    });
}

void calendarDay(Canvas& canvas, const Recipe& recipe) {
    const std::string_view name = recipe.name();
    const Rectangle body = canvas.box().grown(-1);
    const Form form = rounded(body, 14);
    const bool isBonus = name == "bg_bonusday" || name == "vip" || name == "slot";
    canvas.fill(form, tone(isBonus ? "violet" : "panel2"));
    canvas.clipped(form, [&](Canvas&) {
        canvas.fill(box({body.x, body.y, body.width, 28}), tone(isBonus ? "gold" : "lilac"));
        canvas.fill(box({body.x, body.bottom() - 34, body.width, 34}), tone("night"));
    });
    canvas.edge(form, isBonus ? Paint(tone("gold")) : Paint(EDGE.with(0.7)), isBonus ? 3 : 1.5);
    const Rectangle picture = {body.x + 12, body.y + 34, body.width - 24, body.height - 34 - 40};
    canvas.fill(ellipse(picture.grown(6)), glow(WHITE.with(0.22)));
    if (name.starts_with("chips")) return drawHeap(canvas, picture, name.back() - '0');
    const std::string sign = name == "slot" ? "🎰" : name == "vip" ? "👑" : name == "bg_bonusday" ? "🎁" : "🪙";
    canvas.shadowed(SMALL, [&](Canvas& layer) { layer.sticker(sign, picture.grown(-3)); });
}

void drawSplash(Canvas& canvas, const Rectangle& box, const Tone& tone) {
    const Point centre = middle(box);
    const auto rays = [&](double size) {
        return star({0, 0}, 1, 14, 0.84)
            .transformed(Matrix().scale(box.width / 2 * size, box.height / 2 * size).translate(centre.x, centre.y));
    };
    canvas.shadow(rays(0.94), SMALL);
    canvas.fill(rays(0.94), tone);
    canvas.stroke(rays(0.82), WHITE.with(0.45), 1.5);
}

// A small one lies below a text that climbs from the left edge.
void splash(Canvas& canvas, const Recipe& recipe) {
    const double w = canvas.width(), h = canvas.height(), r = h * 0.27;
    const Rectangle small = {w * 0.35 - r, h * 0.57 - r, 2 * r, 2 * r};
    drawSplash(canvas, recipe.has("small") ? small : canvas.box().grown(-3), recipe.tone("red"));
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
