/*
 * Times the steps from a text to its picture, with one headline in most cases: laying it out,
 * drawing it plain, drawing it with four filters, and asking the cache for it. A further case
 * draws a page of twenty chat lines with markup. The fixture loads the fonts before each
 * benchmark, ahead of the first layout.
 */
#include <benchmark/benchmark.h>

#include "Fonts.h"
#include "platform/loop/Loop.h"
#include "platform/text/TextCache.h"

namespace {

using text::Filter;
using Kind = Filter::Kind;

// A headline of the game: an inner edge of light, a soft bevel, an outline and a shadow.
const text::Filters FOUR = {
    {.kind = Kind::SHADOW, .distance = 1, .angle = 100, .colour = 0xFFFF00, .blurX = 1, .strength = 15, .inner = true},
    {.kind = Kind::BEVEL,
     .distance = 9,
     .angle = 90,
     .alpha = 0,
     .shade = 0x9B4002,
     .blurX = 20,
     .blurY = 20,
     .strength = 0.75,
     .quality = 3,
     .inner = true},
    {.kind = Kind::GLOW, .colour = 0x0F0816, .blurX = 2, .blurY = 2, .strength = 15, .quality = 2},
    {.kind = Kind::GRADIENT_GLOW,
     .distance = 2,
     .angle = 90,
     .blurX = 5,
     .blurY = 5,
     .strength = 0.25,
     .gradient = {{0, 0, 0}, {0, 1, 255}}}};

// Copies the filters into the style, so the caller's list may go away; an empty list gives plain
// text.
text::TextStyle style(const text::Filters& filters) {
    return {.format =
                std::make_shared<text::TextFormat>(text::TextFormat{.font = "Muller Black", .size = 30, .colour = 255}),
            .filters = std::make_shared<text::Filters>(filters)};
}

struct Text : benchmark::Fixture {
    void SetUp(const benchmark::State&) override { loadFonts(); }
    const Ref<loop::Loop> loop = make<loop::Loop>();
};

// Layout alone; the difference to the next benchmark is the cost of drawing.
BENCHMARK_F(Text, measured)(benchmark::State& state) {
    const text::TextStyle plain = style({});
    for (auto _ : state) benchmark::DoNotOptimize(text::layout("GET CHIPS", plain));
}
BENCHMARK_F(Text, plain)(benchmark::State& state) {
    const text::TextStyle plain = style({});
    for (auto _ : state) benchmark::DoNotOptimize(text::draw(text::layout("GET CHIPS", plain), plain));
}
BENCHMARK_F(Text, withFourFilters)(benchmark::State& state) {
    const text::TextStyle rich = style(FOUR);
    for (auto _ : state) benchmark::DoNotOptimize(text::draw(text::layout("GET CHIPS", rich), rich));
}
BENCHMARK_F(Text, chatPage)(benchmark::State& state) {
    text::TextStyle page = style({});
    // Wraps at a width of 400 and reads the font and b tags as markup instead of showing them.
    page.width = 400, page.wrap = page.markup = true;
    std::string lines;
    for (int i = 0; i < 20; ++i) lines += "<font color='#2fdf00'><b>Mila</b></font> won 12,400 with a pair of aces\n";
    for (auto _ : state) benchmark::DoNotOptimize(text::draw(text::layout(lines, page), page));
}
// Text and style stay the same, so whatever the first round has to draw, the later ones can find
// in the cache.
BENCHMARK_F(Text, found)(benchmark::State& state) {
    const text::TextStyle rich = style(FOUR);
    for (auto _ : state) benchmark::DoNotOptimize(text::TextCache::current().get("GET CHIPS", rich));
}

}  // namespace
