// What the content server sends: avatars, flags, offers, notices and the pictures of the club.
#include "art/drawing/Glyphs.h"
#include "art/scenes/Scenes.h"

namespace art {

using std::numbers::pi;

// FNV-1a over the bytes, where the product wraps round at 32 bits. The result is the same in each
// run and on each platform, which std::hash does not promise. Without the cast, bytes above 127
// could be extended with their sign and change it.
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
    // A capital letter becomes the regional indicator symbol of four bytes in UTF-8: D is 3 after
    // A, so its last byte is A6 + 3 = A9, and Z still fits with BF. Two of these symbols side by
    // side make a flag. Small letters would give other bytes.
    for (const char letter : country) glyph += {'\xF0', '\x9F', '\x87', static_cast<char>(0xA6 + letter - 'A')};
    return glyph;
}

// What shows an avatar leaves its corners as they are.
static Form avatarForm(const Canvas& canvas) { return rounded(canvas.box(), 28); }

// Whom nobody has drawn is one of ten.
void avatar(Canvas& canvas, const Recipe& recipe) {
    static constexpr std::string_view OTHERS[] = {"fox",    "bear",  "panda", "lion", "cat",
                                                  "rabbit", "tiger", "wolf",  "owl",  "penguin"};
    // The hash of the id picks the animal, so the same id gets the same one each time. A change to
    // the order or the number of names deals them out anew.
    const std::string_view part = recipe.has("other") ? OTHERS[hashOf(recipe.id) % std::size(OTHERS)] : recipe.name();
    canvas.clipped(avatarForm(canvas), [&](Canvas&) { canvas.part("members/" + std::string(part), canvas.box()); });
}

// The cloth fills the picture and hangs in soft folds: slices, each a little higher or lower than the one before.
void flagAvatar(Canvas& canvas, const Recipe& recipe) {
    // The borders of the folds as fractions of the width. They must rise from 0 to 1, because sway
    // searches them.
    static constexpr double FOLDS[] = {0, 0.186, 0.305, 0.523, 0.662, 0.818, 1}, SLICE = 4;
    const double size = canvas.width();
    Canvas cloth(size, size, 1);
    cloth.spread(flagGlyph(recipe.text("country")), cloth.box().grown(size * 0.07));
    const auto sway = [&](double x) {
        // Finds the first border to the right of x, so fold[-1] is where the fold begins: 0.2 lies
        // between 0.186 and 0.305. The limit of 0.999 matters for the last slice, whose right edge
        // reaches 1, where the search would run past the end.
        const double* fold = std::ranges::upper_bound(FOLDS, std::min(x / size, 0.999));
        // One full wave in each fold, which is zero at the borders and so joins the next without a
        // step, upon one wide arch over the whole cloth. The sum is at most 3.6 + 5 - 13 = -4.4,
        // so the upper edge of the cloth stays above the picture.
        return 3.6 * std::sin(2 * pi * (x / size - fold[-1]) / (fold[0] - fold[-1])) + 5 * std::sin(pi * x / size) - 13;
    };
    canvas.clipped(avatarForm(canvas), [&](Canvas&) {
        for (double x = 0; x < size; x += SLICE) {
            const double lean = (sway(x + SLICE) - sway(x)) / SLICE;
            // Neighbours overlap by half a unit, since softened edges that merely touch would let
            // a seam show.
            canvas.clipped(box({x, 0, SLICE + 0.5, size}), [&](Canvas&) {
                // The slant makes the slice start at sway(x) and end at sway(x + SLICE), where the
                // next one starts. The stretch of 1.1 makes up at the lower edge for the shift
                // upwards.
                canvas.placed({1, lean, 0, 1.1, 0, sway(x) - lean * x},
                              [&](Canvas&) { canvas.picture(cloth.picture(), cloth.box()); });
            });
        }
        canvas.part("members/folds", canvas.box());
    });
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
        drawThing(canvas, "piles/5", {150, 22, 150, 100});
        // The point (42, 59) of the card goes to the origin first, so that it is scaled and turned
        // about this point, which then lands at (54, 72) for the first card and at (102, 72) for
        // the second.
        for (const auto& [code, x, turn] : {std::tuple{"As", 44.0, -0.22}, {"Kh", 92.0, 0.12}})
            canvas.placed(Matrix().translate(-42, -59).scale(0.86, 0.86).rotate(turn).translate(x + 10, 72),
                          [&](Canvas&) { canvas.shadowed(SMALL, [&](Canvas& layer) { drawCard(layer, code); }); });
    });
    canvas.edge(form, WHITE.with(0.3));
}

void offerRow(Canvas& canvas, const Recipe& recipe) {
    const Form form = rounded(canvas.box(), 13);
    drawSurface(canvas, form, recipe.tone(), tone("gold").top.with(0.8));
    // The glow reaches 110 to each side of x = 70, past the left edge, and is cut off at the
    // rounded form.
    canvas.clipped(form, [&](Canvas&) {
        canvas.shine(disc({70, 44}, 110), warmth(0.5));
        drawThing(canvas, "piles/5", {10, 6, 130, 76});
    });
}

// Round the menu, which covers the middle.
void menuFrame(Canvas& canvas, const Recipe& recipe) {
    const std::string sign(recipe.text("sign"));
    const Rectangle menu = {98, 105, 828, 558};
    canvas.shadow(rounded(menu.grown(14), 34), {0, 18, 0.9, 0xFFB54A});
    canvas.fill(rounded(menu.grown(14), 36), tone("gold"));
    canvas.edge(rounded(menu.grown(14), 36), tone("gold").lip);
    // Lies on the gold plate grown by 14 and leaves 8 of it as a rim; 6 of the violet show round
    // the menu.
    canvas.fill(rounded(menu.grown(6), 28), Tone{0x523A9C, 0x241650, {}});
    canvas.shadowed(UNDER_BUTTON, [&](Canvas& layer) {
        // A sign is 48 high round y = 88, so its upper edge is just at 64.
        for (const double x : {200.0, 356.0, 512.0, 668.0, 824.0})  // phones show nothing above 64
            layer.part(sign, around({x, 88}, 48, 48));
        for (const double x : {58.0, 966.0}) layer.part(sign, around({x, 640}, 104, 104));
    });
}

void notice(Canvas& canvas, const Recipe& recipe) {
    drawPopup(canvas, canvas.box(), EDGE.with(0.7), 96);
    for (const double x : {112.0, canvas.width() - 112}) {  // beside the button, below the text
        const Point centre = {x, 468};
        canvas.shine(disc(centre, 130), warmth(0.5));
        canvas.shadowed(UNDER_BUTTON,
                        [&](Canvas& layer) { layer.part(recipe.text("sign"), around(centre, 136, 136)); });
    }
}

// Beside a message in the corner of the screen.
void news(Canvas& canvas, const Recipe& recipe) {
    const Point centre = middle(canvas.box());
    const Form form = rounded(canvas.box().grown(-2), 18);
    drawSurface(canvas, form, tone("violet"), tone("gold").top.with(0.8));
    canvas.clipped(form, [&](Canvas&) { canvas.shine(disc(centre, 60), warmth(0.55)); });
    // Cards come before a sign, and a sign before the star. The text holds three codes of two
    // characters: "AsKhQd" gives As, Kh and Qd.
    if (const std::string_view cards = recipe.text("cards"); !cards.empty()) {
        for (int i = 0; i < 3; ++i) {
            const double turn = (i - 1) * 0.24;
            // The cards turn about (42, 118), low on the card, and so open like a fan: -0.24, 0
            // and 0.24 radians, 12 apart. The right one is drawn last and lies on top.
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
        // The return leaves just this lambda, so the sign takes the place of the star.
        if (const std::string_view sign = recipe.text("sign"); !sign.empty())
            return layer.part(sign, around(centre, 94, 94));
        const Tone& metal = tone(recipe.text("metal"));
        layer.fill(star(centre, 42, 5, 0.5), metal);
        layer.edge(star(centre, 42, 5, 0.5), metal.top.lighter(0.4), 2.5);
    });
}

// The private salon, with an offer on one side or on both. Each picture is a cut of the widest.
void vipPanels(Canvas& canvas, const Recipe&) {
    constexpr double WIDTH = 862;
    const double width = canvas.width();
    const bool isAlone = width<400, isWhole = width> 800;
    // The parts keep the width of 862 in all three cuts, so their scale is the same. A picture 300
    // wide starts at (300 - 862) / 2 = -281 and shows the middle; the wider ones start at the left
    // edge.
    const Rectangle all = {isAlone ? (width - WIDTH) / 2 : 0, 0, WIDTH, canvas.height()};
    canvas.part(isWhole ? "vip-club/left+right+centre" : isAlone ? "vip-club/centre" : "vip-club/left+centre", all);
}

// A band across the upper left corner.
void vipCorner(Canvas& canvas, const Recipe&) {
    const double width = canvas.width(), height = canvas.height();
    // In a picture of 100 by 100 the band runs between 42 and 96 on both edges, and the gold lines
    // below lie inside it at 46 and 86.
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
    // Drawn outside the clip, so that neither the sign nor its shadow is cut at the rounded form.
    canvas.shadowed(SMALL,
                    [&](Canvas& layer) { layer.part(recipe.text("sign"), around(middle(layer.box()), 124, 124)); });
}

}  // namespace art
