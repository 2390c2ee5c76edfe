// The slot machine, and the chests of the treasure island.
#include "art/drawing/Glyphs.h"
#include "art/scenes/Scenes.h"

namespace art {

using std::numbers::pi;

static void window(Canvas& canvas, const Rectangle& box, double radius) {
    canvas.fill(rounded(box.grown(7), radius + 7), tone("gold"));
    canvas.edge(rounded(box.grown(7), radius + 7), tone("gold").lip);
    canvas.fill(rounded(box, radius), art::down(0x0D0A1A, 0x1E1838));
}

// The reels stand at the left, texts and the spins on sale at the right. Tablets stretch what lies below the windows.
void slotBody(Canvas& canvas, const Recipe&) {
    const Rectangle body = canvas.box().grown(-4);
    const Form form = rounded(body, 44);
    canvas.fill(form, Tone{0x6A4BB8, 0x2A1858, {}});
    canvas.fill(rounded(body.grown(-10), 36), Tone{0x523A9C, 0x241650, {}});
    canvas.edge(form, tone("gold"), 5);
    canvas.shine(ellipse(around({265, 70}, 560, 240)), warmth(0.5));
    window(canvas, {42, 141, 446, 393}, 16);
    window(canvas, {529, 141, 294, 393}, 16);
    for (double x = 60; x < body.width - 40; x += 34)  // little lamps along the upper edge
        canvas.fill(disc({x, 20}, 4), Paint({{0, 0xFFF3C4}, {1, GOLD_SHADE}}, Point{0.4, 0.4}, 0.7));
}

void leverBase(Canvas& canvas, const Recipe&) {
    const Rectangle body = {8, 20, canvas.width() - 20, canvas.height() - 34};
    canvas.shadow(rounded(body, 22), UNDER_BUTTON);
    canvas.fill(rounded(body, 22), tone("gold"));
    canvas.edge(rounded(body, 22), WHITE.with(0.4));
    const Rectangle slot = around(middle(body), 24, body.height - 36);
    canvas.fill(pill(slot.grown(3)), tone("gold").lip);
    canvas.fill(pill(slot), Colour(0x120E22));
}

// Behind the symbols lies light cloth; over them a shade makes the reels round.
void drum(Canvas& canvas, const Recipe& recipe) {
    const double width = canvas.width(), height = canvas.height(), margin = (width - 3 * 142) / 2;
    const bool isBack = recipe.name() == "back";
    if (!isBack) {
        const Colour dark = BLACK.with(0.72), none = BLACK.with(0);
        const Form form = rounded(canvas.box(), 14);
        canvas.fill(form, Paint({{0, dark}, {0.3, none}, {0.7, none}, {1, dark}}, Point{0, 0}, Point{0, 1}));
        return canvas.edge(form, BLACK.with(0.5), 3);
    }
    canvas.fill(rounded(canvas.box(), 14), tone("gold").darker(0.45));
    for (int i = 0; i < 3; ++i) {
        const Rectangle reel = {margin + 142 * i + 2, 10, 138, height - 20};
        canvas.fill(rounded(reel, 10),
                    Paint({{0, 0xD9CFF2}, {0.5, 0xFBF8F1}, {1, 0xD9CFF2}}, Point{0, 0}, Point{0, 1}));
        canvas.edge(rounded(reel, 10), INK.with(0.5), 2);
    }
}

void jackpotTitle(Canvas& canvas, const Recipe&) {
    const Point centre = middle(canvas.box());
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        for (const double side : {-1, 1})
            for (int i = 0; i < 3; ++i)
                layer.fill(star({centre.x + side * (102 + 30 * i), centre.y}, 14 - 3 * i, 5, 0.5),
                           i % 2 ? tone("lilac") : tone("gold"));
    });
}

// Closed wood, silver ajar, gold full of chips.
void drawChest(Canvas& canvas, const Rectangle& box, int kind) {
    const Tone woods[] = {
        {0x9A6236, 0x5E371B, 0x3A2010}, {0xB9BED0, 0x6E7590, 0x444A60}, {0xFFD774, 0xD08A22, 0x8A5514}};
    const Tone& wood = woods[kind - 1];
    const Tone band = kind == 3 ? tone("violet") : tone("gold");
    const double width = std::min(box.width, box.height * 1.3), height = width / 1.3;
    const Point centre = middle(box);
    const Rectangle chest = {centre.x - width * 0.45, centre.y - height * 0.02, width * 0.9, height * 0.46};
    const double lift = kind == 1 ? 0 : kind == 2 ? 0.1 : 0.2, lid = height * (kind == 3 ? 0.24 : 0.32);
    const Rectangle cover = {chest.x - width * 0.01, chest.y - lid - height * lift, chest.width + width * 0.02,
                             lid + height * 0.04};
    canvas.fill(ellipse(around({centre.x, chest.bottom()}, width, height * 0.16)), glow(BLACK.with(0.6)));
    if (kind > 1)
        canvas.fill(art::box({chest.x + 4, cover.bottom() - 2, chest.width - 8, chest.y - cover.bottom() + 6}),
                    Colour(0x1A0F08));
    if (kind == 3) {
        canvas.fill(ellipse(around({centre.x, chest.y}, width * 1.1, height * 0.7)), glow(GOLD.with(0.8)));
        const double radius = width * 0.09;
        for (int row = 0; row < 2; ++row)
            for (int i = 0; i < 6 - row; ++i) {
                static constexpr Colour COLOURS[] = {0xE2A52E, 0xD8434F, 0x8A55D6, 0x3D7BE0};
                const double x = chest.x + width * (0.1 + 0.07 * row) + i * width * 0.14;
                drawChip(canvas, {x, chest.y - radius * (0.2 + 0.9 * row)}, radius, COLOURS[(i + row) % 4]);
            }
    }
    const auto panel = [&](const Rectangle& part, double radius, int corners) {
        const Form form = rounded(part, radius, corners);
        canvas.fill(form, wood);
        canvas.clipped(form, [&](Canvas&) {
            for (const double at : {0.14, 0.86})
                canvas.fill(art::box(around({part.x + part.width * at, middle(part).y}, width * 0.07, part.height)),
                            band);
        });
        canvas.edge(form, wood.lip, std::max(1.5, width * 0.012));
    };
    panel(cover, lid * 0.6, TOP);
    panel(chest, width * 0.04, BOTTOM);
    const Rectangle lock = around({centre.x, chest.y + height * 0.08}, width * 0.13, height * 0.16);
    canvas.fill(rounded(lock, width * 0.02), band);
    canvas.edge(rounded(lock, width * 0.02), band.lip);
    canvas.fill(disc(middle(lock), width * 0.018), INK);
}

void chest(Canvas& canvas, const Recipe& recipe) {
    drawChest(canvas, canvas.box().grown(-6), recipe.name().back() - '0');
}

}  // namespace art
