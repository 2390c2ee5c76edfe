#include "Fonts.h"
#include "World.h"
#include "platform/base/Texts.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/text/Drawing.h"
#include "platform/text/Markup.h"
#include "platform/text/TextCache.h"

namespace {

using text::Filter;

struct TextTest : World {
    void SetUp() override { loadFonts(); }
    static text::TextStyle style(double size, text::Filters filters = {}) {
        text::TextFormat format;
        format.size = size, format.colour = 0xFFFFFF;
        return {.format = std::make_shared<text::TextFormat>(format),
                .filters = std::make_shared<text::Filters>(filters)};
    }
    static gpu::Argb pixel(const text::Drawn& drawn, int x, int y) {
        return drawn.bitmap->at(x - drawn.x, y - drawn.y);
    }
};

TEST_F(TextTest, TakesAnotherFaceOnlyForTheTextThatNeedsIt) {
    const text::TextStyle plain = style(20);
    const text::Face* latin = text::layout("Call", plain).glyphs[0].face;
    EXPECT_NE(text::layout("扑克", plain).glyphs[0].face, latin);
    EXPECT_EQ(text::layout("Fold", plain).glyphs[0].face, latin);
    for (const auto& glyph : text::layout("A♠ 扑 Ж Ğ", plain).glyphs) EXPECT_NE(glyph.index, 0u);
}

TEST_F(TextTest, AStrongGlowIsAHardOutline) {
    const text::TextStyle outlined = style(40, {{.kind = Filter::Kind::GLOW, .blurX = 2, .blurY = 2, .strength = 15}});
    const auto layout = text::layout("I", outlined);
    const auto drawn = text::draw(layout, outlined);
    const int y = static_cast<int>(layout.lines[0].baseline) - 12;
    int edge = 0;
    while (pixel(drawn, edge, y) != 0xFFFFFFFF) ++edge;
    while (pixel(drawn, edge - 1, y) & 0xFFFFFF) --edge;  // the glyph's own smooth edge
    EXPECT_EQ(pixel(drawn, edge - 1, y), 0xFF000000);
    EXPECT_EQ(pixel(drawn, edge - 4, y) >> 24, 0u);
    EXPECT_EQ(layout.width, text::layout("I", style(40)).width);
}

TEST_F(TextTest, AFillIsCutOutByTheGlyphs) {
    text::TextStyle filled = style(40);
    filled.fill =
        std::make_shared<text::Fill>(text::Fill{.top = 0xE2B852, .bottom = 0xA04C06, .width = 20, .height = 50});
    const auto drawn = text::draw(text::layout("HHH", filled), filled);
    int inside = 0;
    for (int y = drawn.y; y < drawn.y + drawn.bitmap->height(); ++y)
        for (int x = drawn.x; x < drawn.x + drawn.bitmap->width(); ++x) {
            const gpu::Argb colour = pixel(drawn, x, y);
            if (colour >> 24 != 255) continue;
            ++inside;
            EXPECT_LT(x, 20);
            EXPECT_NEAR(colour & 255, 0x52 + (0x06 - 0x52) * (y + 0.5) / 50, 2);
        }
    EXPECT_GT(inside, 50);
}

TEST_F(TextTest, ReadsMarkup) {
    struct Case {
        const char* markup;
        const char* text;
    };
    for (const Case& c :
         {Case{"<FONT COLOR='#ff0000'>A</font> & <x>B", "A & B"}, Case{"a<br/>b<p>c</p>", "a\nbc"},
          Case{"&lt;b&gt; &#9824; &nosuch; &", "<b> ♠ &nosuch; &"}, Case{"<b>open", "open"}, Case{"a < b", "a < b"}})
        EXPECT_EQ(text::withoutMarkup(c.markup), c.text) << c.markup;
    const auto runs = text::readMarkup("<FONT COLOR='#ff0000' size=\"30\">A</font>B", {});
    EXPECT_EQ(runs[0].format.colour, 0xFF0000u);
    EXPECT_EQ(runs[0].format.size, 30);
    EXPECT_EQ(runs[1].format.colour, 0u);
}

TEST_F(TextTest, BreaksLines) {
    text::TextStyle plain = style(20);
    const auto lines = text::layout("a\n\n  b", plain).lines;
    ASSERT_EQ(lines.size(), 3u);
    EXPECT_GT(lines[2].width, lines[0].width);
    plain.wrap = true, plain.width = 100;
    EXPECT_EQ(text::layout("all in all in all in", plain).lines.size(), 2u);
    const auto long_ = text::layout("supercalifragilistic", plain);
    EXPECT_GT(long_.lines.size(), 1u);
    for (const auto& line : long_.lines) EXPECT_LE(line.width, 100);
    EXPECT_EQ(text::layout("", plain).width, 0);
}

TEST_F(TextTest, FinishedTextsAreSharedUntilMemoryIsShort) {
    text::TextCache& cache = text::TextCache::current();
    EXPECT_EQ(cache.get("1,200", style(20)), cache.get("1,200", style(20)));
    EXPECT_NE(cache.get("1,200", style(21)), cache.get("1,200", style(20)));
    cache.setMostBytes(10000);
    for (int i = 0; i < 1000; ++i) cache.get(std::to_string(i), style(20))->texture();
    EXPECT_LT(cache.size(), 600u);
}

}  // namespace
