// Chips, prizes and everything else that can be won, and the stickers that announce it.
#include "art/drawing/Glyphs.h"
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
    canvas.shadowed(SMALL, [&](Canvas& layer) { drawGoldBar(layer, box); });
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
    canvas.cut(rounded(photo, 14));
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

void splash(Canvas& canvas, const Recipe& recipe) { drawSplash(canvas, canvas.box().grown(-3), recipe.tone("red")); }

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
