// What the content server sends: avatars, flags, offers, notices and the pictures of the club.
#include "art/drawing/Glyphs.h"
#include "art/scenes/Scenes.h"

namespace art {

using std::numbers::pi;

static std::uint32_t hashOf(std::string_view text) {
    std::uint32_t hash = 2166136261;
    for (const char letter : text) hash = (hash ^ static_cast<unsigned char>(letter)) * 16777619;
    return hash;
}

// The two letters of a country as the glyph of its flag. Two codes of the tables are known by other letters now.
static std::string flagGlyph(std::string_view country) {
    if (country == "KV") country = "XK";
    if (country == "AN") country = "NL";
    std::string glyph;
    for (const char letter : country) glyph += {'\xF0', '\x9F', '\x87', static_cast<char>(0xA6 + letter - 'A')};
    return glyph;
}

void avatar(Canvas& canvas, const Recipe& recipe) {
    static constexpr std::string_view ANIMALS[] = {"🐶", "🐱", "🐻", "🐼", "🐨", "🐯", "🐸", "🐵", "🐰", "🦊", "🐮", "🐷"};
    static constexpr std::pair<Colour, Colour> GROUNDS[] = {{0x8F7CE0, 0x4A3A9C}, {0x5FA8E8, 0x2F5FA8},
                                                            {0x58C29A, 0x23745E}, {0xF0A35E, 0xB55A34},
                                                            {0xE87C9A, 0x9C3560}, {0x7C8CB8, 0x3F4A78}};
    const std::uint32_t hash = hashOf(recipe.id);
    const auto& [light, dark] = GROUNDS[hash % 6];
    const Form form = rounded(canvas.box(), 28);
    canvas.fill(form, Paint({{0, light}, {1, dark}}, Point{0.2, 0}, Point{0.8, 1}));
    canvas.fill(disc(middle(canvas.box()), 120), glow(WHITE.with(0.35)));
    const std::string_view country = recipe.text("country"), sign = recipe.text("sign", ANIMALS[hash / 7 % 12]);
    const std::string glyph = country.empty() ? std::string(sign) : flagGlyph(country);
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) { layer.sticker(glyph, around(middle(layer.box()), 186, 170)); });
}

// Only the cloth: the wavy edge of the glyph stays outside.
void flag(Canvas& canvas, const Recipe& recipe) {
    const Rectangle box = canvas.box();
    const Form form = rounded(box, 8);
    canvas.clipped(form, [&](Canvas&) { canvas.spread(flagGlyph(recipe.name()), box.grown(8)); });
    canvas.edge(form, BLACK.with(0.25));
}

void banner(Canvas& canvas, const Recipe& recipe) {
    const Form form = rounded(canvas.box(), 14);
    canvas.fill(form, recipe.tone());
    canvas.clipped(form, [&](Canvas&) {
        canvas.shine(disc({canvas.width() * 0.7, 60}, 130), glow(WHITE.with(0.35)));
        drawHeap(canvas, {150, 22, 150, 100}, 5);
        for (const auto& [code, x, turn] : {std::tuple{"As", 44.0, -0.22}, {"Kh", 92.0, 0.12}})
            canvas.placed(Matrix().translate(-42, -59).scale(0.86, 0.86).rotate(turn).translate(x + 10, 72),
                          [&](Canvas&) { canvas.shadowed(SMALL, [&](Canvas& layer) { drawCard(layer, code); }); });
    });
    canvas.edge(form, WHITE.with(0.3));
}

void offerRow(Canvas& canvas, const Recipe& recipe) {
    const Form form = rounded(canvas.box(), 13);
    drawSurface(canvas, form, recipe.tone(), tone("gold").top.with(0.8));
    canvas.clipped(form, [&](Canvas&) {
        canvas.shine(disc({70, 44}, 110), warmth(0.5));
        canvas.shadowed(SMALL, [&](Canvas& layer) { drawHeap(layer, {10, 6, 130, 76}, 5); });
    });
}

// Round the menu, which covers the middle.
void menuFrame(Canvas& canvas, const Recipe& recipe) {
    const std::string sign(recipe.text("sign"));
    const Rectangle menu = {98, 105, 828, 558};
    canvas.shadow(rounded(menu.grown(14), 34), {0, 18, 0.9, 0xFFB54A});
    canvas.fill(rounded(menu.grown(14), 36), tone("gold"));
    canvas.edge(rounded(menu.grown(14), 36), tone("gold").lip);
    canvas.fill(rounded(menu.grown(6), 28), Tone{0x523A9C, 0x241650, {}});
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) {
        for (int i = -3; i <= 3; ++i) {
            const double size = i ? 62 : 104;
            layer.sticker(sign, around({512 + i * 132.0, 70 + 5.0 * i * i * (i ? 1 : 0)}, size, size));
        }
        for (const double x : {58.0, 966.0}) layer.sticker(sign, around({x, 640}, 88, 88));
    });
}

void notice(Canvas& canvas, const Recipe& recipe) {
    drawPopup(canvas, canvas.box(), EDGE.with(0.7), 96);
    for (const double x : {112.0, canvas.width() - 112}) {  // beside the button, below the text
        const Point centre = {x, 468};
        canvas.shine(disc(centre, 130), warmth(0.5));
        canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) {
            layer.sticker(std::string(recipe.text("sign")), around(centre, 110, 110));
        });
    }
}

// Beside a message in the corner of the screen.
void news(Canvas& canvas, const Recipe& recipe) {
    const Point centre = middle(canvas.box());
    const Form form = rounded(canvas.box().grown(-2), 18);
    drawSurface(canvas, form, tone("violet"), tone("gold").top.with(0.8));
    canvas.clipped(form, [&](Canvas&) { canvas.shine(disc(centre, 60), warmth(0.55)); });
    if (const std::string_view cards = recipe.text("cards"); !cards.empty()) {
        for (int i = 0; i < 3; ++i) {
            const double turn = (i - 1) * 0.24;
            const Matrix place = Matrix()
                                     .translate(-42, -118)
                                     .scale(0.54, 0.54)
                                     .rotate(turn)
                                     .translate(centre.x + (i - 1) * 12, centre.y + 34);
            canvas.placed(place, [&](Canvas&) {
                canvas.shadowed(SMALL, [&](Canvas& layer) { drawCard(layer, cards.substr(2 * i, 2)); });
            });
        }
        return;
    }
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        if (const std::string_view sign = recipe.text("sign"); !sign.empty())
            return layer.sticker(std::string(sign), around(centre, 78, 78));
        const Tone& metal = tone(recipe.text("metal"));
        layer.fill(star(centre, 42, 5, 0.5), metal);
        layer.edge(star(centre, 42, 5, 0.5), metal.top.lighter(0.4), 2.5);
    });
}

void puzzleDone(Canvas& canvas, const Recipe& recipe) {
    const Rectangle picture = canvas.box().grown(-6);
    const Form form = rounded(picture, 16);
    canvas.fill(form, Paint({{0, 0x1B1450}, {0.6, 0x4A2F8B}, {1, 0x8A4B6A}}, Point{0, 0}, Point{0, 1}));
    canvas.clipped(form, [&](Canvas&) {
        canvas.fill(disc({picture.right() - 90, 96}, 56), Paint({{0, 0xFFF6D8}, {1, 0xF2D48A}}, Point{0.4, 0.4}, 0.7));
        canvas.shine(disc({picture.right() - 90, 96}, 150), warmth(0.6));
        canvas.fill(ellipse({-60, picture.bottom() - 90, picture.width + 130, 220}), Colour(0x1A1136));
    });
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) {
        layer.sticker(std::string(recipe.text("sign")),
                      {picture.x + 60, picture.bottom() - 250, picture.width - 120, 210});
    });
    canvas.edge(form, tone("gold"), 4);
}

// The centre panel, with an offer on one side or on both.
void vipPanels(Canvas& canvas, const Recipe&) {
    const double width = canvas.width();
    const Rectangle centre = {width > 400 ? 262.0 : 25.0, 0, 338, canvas.height()};
    if (width > 400) drawPopup(canvas, {0, 90, 290, canvas.height() - 180}, EDGE.with(0.7));
    if (width > 800) drawPopup(canvas, {width - 290, 90, 290, canvas.height() - 180}, EDGE.with(0.7));
    drawPopupGold(canvas, centre);
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) {
        layer.sticker("👑", around({middle(centre).x, 156}, 150, 132));
    });
}

// A band across the upper left corner.
void vipCorner(Canvas& canvas, const Recipe&) {
    const double width = canvas.width(), height = canvas.height();
    const Form band = polygon({{width * 0.42, 0}, {width - 4, 0}, {0, height - 4}, {0, height * 0.42}});
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        layer.fill(band, Paint({{0, 0xF0686A}, {1, 0xB23345}}, Point{0, 0}, Point{1, 1}));
    });
    canvas.stroke(line({width * 0.46, 0}, {0, height * 0.46}), GOLD, 2.5);
    canvas.stroke(line({width - 14, 0}, {0, height - 14}), GOLD, 2.5);
}

void vipIcon(Canvas& canvas, const Recipe& recipe) {
    const Form form = rounded(canvas.box().grown(-8), 18);
    drawSurface(canvas, form, tone("violet"), tone("gold").top.with(0.7));
    canvas.clipped(form, [&](Canvas&) { canvas.shine(disc(middle(canvas.box()), 120), warmth(0.4)); });
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        layer.sticker(std::string(recipe.text("sign")), around(middle(layer.box()), 120, 94));
    });
}

}  // namespace art
