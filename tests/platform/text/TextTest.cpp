/*
 * Follows text from layout to finished pixels: which face each glyph gets, where lines break, how
 * filters and fills colour the bitmap, what markup leaves behind, and how drawn texts are shared
 * and restored. Most tests build a style with the fixture's helper and pass it to text::layout;
 * where pixels count, that layout goes on to text::draw. Fonts are loaded again before each test,
 * because one test loads them for another language. The text cache and the bitmap fonts are
 * reached through current().
 */
#include "Fonts.h"
#include "World.h"
#include "platform/gpu/Capture.h"
#include "platform/gpu/Context.h"
#include "platform/text/BitmapFont.h"
#include "platform/text/Markup.h"
#include "platform/text/TextCache.h"

namespace {

struct TextTest : World {
    void SetUp() override { loadFonts(); }
    // The size and the white colour overwrite what the given format holds, so callers pass a
    // format only for the rest, such as font or alignment. Format and filters are copied into new
    // shared objects, so two calls give equal styles at different addresses.
    static text::TextStyle style(double size, const text::Filters& filters = {}, text::TextFormat format = {}) {
        format.size = size, format.colour = 0xFFFFFF;
        return {.format = std::make_shared<text::TextFormat>(format),
                .filters = std::make_shared<text::Filters>(filters)};
    }
};

TEST_F(TextTest, TakesAnotherFaceOnlyForTheTextThatNeedsIt) {
    const text::TextStyle plain = style(20, {}, {.font = "Muller Bold"});
    // Faces are compared by address, so the face of the letter C serves as the measure for the
    // whole test.
    const text::Face* latin = text::layout("Call", plain).glyphs[0].face;
    EXPECT_NE(text::layout("扑克", plain).glyphs[0].face, latin);
    // The face that steps in must be heavy as well, since the style asks for a bold font.
    EXPECT_TRUE(text::layout("扑克", plain).glyphs[0].face->isHeavy());
    // A wide blank, Cyrillic, control characters and a variation selector must not pull in another
    // face, although a font may have no picture for some of them.
    for (const char* text : {"Fold", "All in\u2002", "Ставка", "a\tb\x07", "A\uFE0F"})
        for (const text::Glyph& glyph : text::layout(text, plain).glyphs) EXPECT_EQ(glyph.face, latin) << text;
    // Index 0 is the glyph that a font shows for a character it lacks. No glyph of this mixed text
    // may have it, so each part must find a face that knows it.
    for (const text::Glyph& glyph : text::layout("A♠ 扑 Ж Ğ", plain).glyphs) EXPECT_NE(glyph.index, 0u);
}

TEST_F(TextTest, SetsTheCardsOfAllSuitsAlike) {
    // Gives one face per glyph in text order, so comparing two results also compares the number of
    // glyphs.
    const auto faces = [](const char* text) {
        std::vector<const text::Face*> all;
        for (const text::Glyph& glyph : text::layout(text, style(20, {}, {.font = "Arial"})).glyphs)
            all.push_back(glyph.face);
        return all;
    };
    for (const char* card : {"Q♥", "Q♦", "Q♣"}) EXPECT_EQ(faces(card), faces("Q♠")) << card;
    // The rank keeps the face that it has when it stands alone; the suit beside it changes
    // nothing.
    EXPECT_EQ(faces("Q♠")[0], faces("Q")[0]);
}

// A white square from 10, 10 to 20, 20 and what an effect makes of it.
TEST_F(TextTest, EffectsChangeEachPixelByTheirFormula) {
    using text::Filter;
    using Kind = Filter::Kind;
    // The highest byte is alpha: BLACK is opaque, while NONE is fully transparent.
    constexpr gpu::Argb WHITE = 0xFFFFFFFF, BLACK = 0xFF000000, NONE = 0, RED = 0xFFFF0000, BLUE = 0xFF0000FF;
    const std::vector<Filter::Stop> fade = {{0xFF0000, 0, 0}, {0xFF0000, 1, 255}};
    // Each stop holds colour, alpha and place, from 0 to 255. A bevel reads this from the middle:
    // flat parts take the transparent stop at 128, the shaded side goes towards blue at 0 and the
    // lit side towards red at 255.
    const std::vector<Filter::Stop> slopes = {{0x0000FF, 1, 0}, {0xFFFFFF, 0, 128}, {0xFF0000, 1, 255}};
    struct Case {
        const char* name;
        Filter filter;
        // Positions are those of the source bitmap, not of the result. The square covers 10 to 19
        // both ways, so 9 and 20 are the first pixels outside.
        std::vector<std::tuple<int, int, gpu::Argb>> pixels;
    };
    // A shadow is the square's shape moved: 3 to the right it covers columns 13 to 22, so 22 is
    // black and 23 empty. Moved down by 0.5 it half covers row 20, hence alpha 0x80. Blurring
    // twice over 3 pixels averages twice: the first pass gives columns 9, 10 and 11 the shares
    // 1/3, 2/3 and 1, the second gives 8, 9 and 10 the shares 1/9, 1/3 and 2/3, which are 0x1C,
    // 0x55 and 0xAA. With no blurY, row 9 stays empty.
    const Case cases[] = {
        {"outline",
         {.kind = Kind::GLOW, .blurX = 2, .blurY = 2, .strength = 15},
         {{9, 15, BLACK}, {15, 20, BLACK}, {7, 15, NONE}, {12, 12, WHITE}}},
        {"shadow to the right",
         {.kind = Kind::SHADOW, .distance = 3, .angle = 0},
         {{22, 15, BLACK}, {23, 15, NONE}, {9, 15, NONE}, {19, 15, WHITE}}},
        {"shadow down, half a pixel",
         {.kind = Kind::SHADOW, .distance = 0.5, .angle = 90},
         {{15, 20, 0x80000000}, {15, 9, NONE}}},
        {"alpha above 1", {.kind = Kind::SHADOW, .distance = 2, .angle = 90, .alpha = 3}, {{15, 21, BLACK}}},
        {"light from above inside",
         {.kind = Kind::SHADOW, .distance = 2, .angle = 90, .colour = 0xFF0000, .inner = true},
         {{15, 11, RED}, {15, 12, WHITE}, {15, 9, NONE}, {15, 19, WHITE}}},
        {"bevel",
         {.kind = Kind::BEVEL, .distance = 2, .angle = 90, .colour = 0xFF0000, .shade = 0x0000FF, .inner = true},
         {{15, 11, RED}, {15, 15, WHITE}, {15, 18, BLUE}, {15, 21, NONE}}},
        {"bevel outside",
         {.kind = Kind::BEVEL, .distance = 2, .angle = 90, .colour = 0xFF0000, .shade = 0x0000FF},
         {{15, 8, RED}, {15, 11, WHITE}, {15, 21, BLUE}}},
        {"gradient bevel",
         {.kind = Kind::GRADIENT_BEVEL, .distance = 2, .angle = 90, .inner = true, .gradient = slopes},
         {{15, 11, RED}, {15, 15, WHITE}, {15, 18, 0xFF0202FF}}},
        {"gradient glow",
         {.kind = Kind::GRADIENT_GLOW, .distance = 2, .angle = 90, .gradient = fade},
         {{15, 21, RED}, {15, 8, NONE}, {15, 15, WHITE}}},
        {"knocked out",
         {.kind = Kind::SHADOW, .distance = 2, .angle = 90, .knockout = true},
         {{15, 15, NONE}, {15, 21, BLACK}}},
        {"hidden",
         {.kind = Kind::SHADOW, .distance = 2, .angle = 90, .hideObject = true},
         {{15, 15, BLACK}, {15, 10, NONE}}},
        {"blurred twice",
         {.kind = Kind::BLUR, .blurX = 3, .quality = 2},
         {{8, 15, 0x1CFFFFFF}, {9, 15, 0x55FFFFFF}, {10, 15, 0xAAFFFFFF}, {12, 15, WHITE}, {12, 9, NONE}}}};
    gpu::Bitmap square(30, 30);
    // Rows of 30 pixels follow one another, so y * 30 + 10 is where the square begins in row y.
    for (int y = 10; y < 20; ++y) std::fill_n(square.edit() + y * 30 + 10, 10, WHITE);
    for (const Case& c : cases) {
        const text::Drawn drawn = text::applyFilters(square, {c.filter});
        // An effect may need room around the square, so the result has its own origin. If drawn.x
        // is -4, for example, column 9 is found at 13.
        for (const auto& [x, y, colour] : c.pixels)
            EXPECT_EQ(drawn.bitmap->at(x - drawn.x, y - drawn.y), colour) << c.name << " at " << x << ", " << y;
    }
}

TEST_F(TextTest, EffectsNeitherGrowTheTextNorItsEdges) {
    const text::TextStyle plain = style(24);
    // An inner shadow at high strength: it may recolour the glyphs but has to stay inside them.
    const text::TextStyle rich = style(24, {{.kind = text::Filter::Kind::SHADOW,
                                             .distance = 1,
                                             .angle = 90,
                                             .colour = 0xFFFFFF,
                                             .strength = 15,
                                             .inner = true}});
    // Both drawings use this one layout, so a difference between them can only come from the
    // filter.
    const text::Layout layout = text::layout("Sofa", plain);
    EXPECT_EQ(text::layout("Sofa", rich).width, layout.width);
    const text::Drawn before = text::draw(layout, plain), after = text::draw(layout, rich);
    // The loop walks both bitmaps with one index, which names the same place only if their rows
    // are equally long.
    ASSERT_EQ(after.bitmap->width(), before.bitmap->width());
    const auto pixels = static_cast<std::size_t>(before.bitmap->width() * before.bitmap->height());
    // Only alpha is compared: the colour may change, the coverage of the smoothed edges may not.
    // It stops at the first difference instead of reporting thousands.
    for (std::size_t i = 0; i < pixels; ++i)
        ASSERT_EQ(after.bitmap->pixels()[i] >> 24, before.bitmap->pixels()[i] >> 24);
}

TEST_F(TextTest, AFillIsCutOutByTheGlyphs) {
    text::TextStyle filled = style(40);
    filled.fill = std::make_shared<text::Fill>(text::Fill{.top = 0xE2B852, .bottom = 0xA04C06, .height = 25});
    const text::Drawn drawn = text::draw(text::layout("HHH", filled), filled);
    int inside = 0;
    for (int y = 0; y < drawn.bitmap->height(); ++y)
        for (int x = 0; x < drawn.bitmap->width(); ++x) {
            const gpu::Argb colour = drawn.bitmap->at(x, y);
            // Partly covered pixels at the edges are left out; only full ones show the fill's
            // colour undiluted.
            if (colour >> 24 != 255) continue;
            ++inside;
            // The gradient is measured from the top of the text to the middle of a pixel. With
            // drawn.y at 0, row 12 gives 12.5 / 25 = 0.5, and blue lies halfway between 82 and 6,
            // at 44.
            const double share = std::min((y + drawn.y + 0.5) / 25, 1.0);  // below it the last colour goes on
            EXPECT_NEAR(colour & 255, 0x52 + (0x06 - 0x52) * share, 2);
        }
    // Without this the test would also pass if no pixel were opaque.
    EXPECT_GT(inside, 50);
}

TEST_F(TextTest, ReadsMarkup) {
    struct Case {
        const char* markup;
        const char* text;
    };
    // Tags vanish even if unknown, never closed or cut off at the end. A "<" before a blank or a
    // digit is text, and so is a bare "</". Paragraphs are parted by one line break, with none
    // after the last. Unknown entities stay as written.
    for (const Case& c : {Case{"<FONT COLOR='#ff0000'>A</font> & <x>B", "A & B"},
                          {"a<br/>b<p>c</p><p>d</p>", "a\nb\nc\nd"},
                          {"&lt;b&gt; &#9824; &#x2660; &nosuch; &", "<b> ♠ ♠ &nosuch; &"},
                          {"<b>open", "open"},
                          {"cut <font col", "cut "},
                          {"a < b <3", "a < b <3"},
                          {"</b>x</", "x</"}})
        EXPECT_EQ(text::withoutMarkup(c.markup), c.text) << c.markup;

    // Names in either case, blanks and line breaks around "=", and values in single, double or no
    // quotes are all read alike.
    const auto runs = text::readMarkup("<b><FONT\nCOLOR = '#ff0000' size=\"30\" face=Arial>A</font>B</b>C", {});
    ASSERT_EQ(runs.size(), 3u);
    EXPECT_EQ(runs[0].format.colour, 0xFF0000u);
    EXPECT_EQ(runs[0].format.size, 30);
    // Closing the font tag takes back its colour but leaves the outer bold, so B differs from both
    // of its neighbours.
    EXPECT_TRUE(runs[1].format.bold);
    EXPECT_EQ(runs[1].format.colour, 0u);
    EXPECT_EQ(runs[2].format, text::TextFormat());
    EXPECT_EQ(text::layout("<b>", style(20)).glyphs.size(), 3u);  // without markup each character counts
}

TEST_F(TextTest, BreaksLines) {
    text::TextStyle plain = style(20);
    // "\r\n" is one break and the "\n" after it another, so the second line is empty. The blanks
    // before b are kept and make its line wider than the first.
    const auto lines = text::layout("a\r\n\n  b", plain).lines;
    ASSERT_EQ(lines.size(), 3u);
    EXPECT_GT(lines[2].width, lines[0].width);
    EXPECT_EQ(text::layout("", plain).width, 0);

    plain = style(20, {}, {.align = text::Align::CENTER});
    plain.wrap = true, plain.width = 100;
    const text::Layout wrapped = text::layout("all in all in all in", plain);
    ASSERT_EQ(wrapped.lines.size(), 2u);
    for (const text::Line& line : wrapped.lines) EXPECT_EQ(line.x + line.width / 2, 50);  // no blank at the break
    plain.width = text::layout("all in", style(20)).width;
    EXPECT_EQ(text::layout("all in", plain).lines.size(), 1u);  // the measured width is enough

    plain.width = 100;
    // A single word that is too long is broken inside, and none of its 20 letters may get lost. Of
    // the 100 pixels a line may use 96.
    const text::Layout broken = text::layout("supercalifragilistic", plain);
    EXPECT_GT(broken.lines.size(), 1u);
    EXPECT_EQ(broken.glyphs.size(), 20u);
    for (const text::Line& line : broken.lines) EXPECT_LE(line.width, 96);
}

TEST_F(TextTest, KeepsWordsWholeThatNoBlankParts) {
    text::TextStyle narrow = style(20);
    narrow.wrap = true;
    // Each row holds the text, how many full characters fit, and how many glyphs the first line
    // must keep. Five would fit in the first text, but the break comes after three so that タップ
    // stays whole. In the Korean one the 7 are five syllables and two blanks, the second being the
    // one at the break.
    for (const auto& [words, room, first] : {std::tuple("今すぐタップして", 5, 3),
                                             {"이 테이블에 앉으세요", 5, 7},
                                             {"チップを送ってください", 9, 4},
                                             {"セール中。お見逃しなく", 6, 5},
                                             {"「送信」をタップ", 5, 5}}) {
        // Each full character is 20 wide; the 15 extra leave room for narrow blanks but not for
        // another character.
        narrow.width = 20 * room + 15;
        const text::Layout lines = text::layout(words, narrow);
        // A glyph's y is the baseline of its line, so equal values pick out the first line.
        const auto inFirst = std::ranges::count(lines.glyphs, lines.lines[0].baseline, &text::Glyph::y);
        EXPECT_EQ(inFirst, first) << words;
    }
}

TEST_F(TextTest, AFaceCanBeLargerInSomeLanguages) {
    const text::TextStyle bold = style(17, {}, {.font = "Arial Bold"}), other = style(17, {}, {.font = "Muller Bold"});
    // Lays the texts out anew at each call, so the second call sees the fonts loaded in between.
    const auto heights = [&] {
        return std::pair(text::layout("Los", bold).textHeight, text::layout("Los", other).textHeight);
    };
    const auto [plain, same] = heights();
    loadFonts("de");
    // For German this face grows by 1 / 0.85: size 17 is set as if it were 20. The other face must
    // keep its height.
    EXPECT_NEAR(heights().first, plain / 0.85, 0.01);
    EXPECT_EQ(heights().second, same);
}

TEST_F(TextTest, FinishedTextsAreSharedUntilMemoryIsShort) {
    text::TextCache& cache = text::TextCache::current();
    // Held to the end, so its address can't be used again and equal pointers really mean the same
    // finished text.
    const auto shown = cache.get("1,200", style(20));
    EXPECT_EQ(cache.get("1,200", style(20)), shown);
    EXPECT_NE(cache.get("1,200", style(21)), shown);
    // Room for about fifty texts of this length, while the loop asks for a thousand different
    // ones.
    cache.setMostBytes(50 * shown->bytes());
    for (int i = 1000; i < 2000; ++i) {
        cache.get(std::to_string(i), style(20));
        EXPECT_EQ(cache.get("1,200", style(20)), shown);  // what is used stays
    }
    // The bounds are wide because the texts differ a little in size. The lower one makes sure that
    // the cache drops single entries and doesn't empty itself.
    EXPECT_LT(cache.size(), 100u);
    EXPECT_GT(cache.size(), 20u);
}

TEST_F(TextTest, ComesBackWhenTheGpuForgets) {
    const auto context = make<gpu::Context>(gpu::ContextSettings{.offscreen = true});
    const auto shown = text::TextCache::current().get("All in", style(20));
    // Asks for the texture at each call instead of keeping it, which gives the text the chance to
    // make it again after the loss.
    const auto picture = [&] {
        return gpu::capture(80, 30, 0, [&](gpu::Batch& batch) {
            batch.add(*shown->texture(), {{{{0, 0}, {0, 0}}, {{80, 0}, {1, 0}}, {{0, 30}, {0, 1}}, {{80, 30}, {1, 1}}}},
                      {});
        });
    };
    const auto before = picture();
    context->loseContext();
    const auto after = picture();
    EXPECT_TRUE(std::equal(before->pixels(), before->pixels() + 80 * 30, after->pixels()));
    // Two empty pictures would be equal too, so some white must be seen.
    EXPECT_GT(std::count(after->pixels(), after->pixels() + 80 * 30, 0xFFFFFFFF), 0);
}

TEST_F(TextTest, ABitmapFontFillsABox) {
    text::BitmapFonts& fonts = text::BitmapFonts::current();
    EXPECT_EQ(fonts.add(text::BitmapFont::mini()), "mini");
    // The smallest box around all quads. It starts from the first one, so the text must give at
    // least one.
    const auto extent = [&](std::string_view text, const text::BitmapStyle& style) {
        const auto quads = fonts.get("mini")->fill(text, 100, 40, style);
        gpu::Rectangle all = quads.front().box;
        for (const text::GlyphQuad& quad : quads) all = all.united(quad.box);
        return all;
    };
    const gpu::Rectangle middle = extent("HH", {.size = 20});
    EXPECT_NEAR(middle.x + middle.width / 2, 50, 1);
    const auto corner = text::VerticalAlign::BOTTOM;
    EXPECT_NEAR(extent("HH", {.size = 20, .align = text::Align::RIGHT, .verticalAlign = corner}).right(), 100, 3);
    // At full size the sentence wraps and runs out of the box of 40; with shrinks set it has to
    // fit.
    EXPECT_GT(extent("A long sentence that does not fit", {.size = 20}).height, 40);
    EXPECT_LT(extent("A long sentence that does not fit", {.size = 20, .shrinks = true}).height, 40);
    // The fonts outlive this test, so the name is freed again.
    fonts.remove("mini");
    EXPECT_EQ(fonts.get("mini"), nullptr);
}

}  // namespace
