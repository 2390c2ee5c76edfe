/*
 * Lays out texts from glyph pictures and keeps fonts by name. fill() breaks a text into lines with
 * linesOf(), tries smaller sizes if asked to, and places a quad for each character that has a
 * picture. Measuring and placing both go through each(), so the two agree. Widths and offsets are
 * in units of the font's own size until fill() scales them.
 */
#include "platform/text/BitmapFont.h"

#include "platform/base/Texts.h"
#include "platform/gpu/bitmap/Drawing.h"
#include "platform/loop/Loop.h"
#include "platform/text/Drawing.h"

namespace text {

Ref<BitmapFont> BitmapFont::mini() {
    constexpr double SIZE = 20, PAGE_WIDTH = 512, PAGE_HEIGHT = 256;
    constexpr int ROW = 30;
    const TextStyle style{.format = std::make_shared<TextFormat>(TextFormat{.size = SIZE, .colour = 0xFFFFFF}),
                          .gutter = false};
    const auto page = make<gpu::Bitmap>(PAGE_WIDTH, PAGE_HEIGHT);
    const auto font = make<BitmapFont>(MINI, SIZE, layout("A", style).height);
    const auto texture = gpu::Texture::fromBitmap(page);
    int x = 0, y = 0;
    for (char32_t character = ' '; character <= U'ÿ'; ++character) {
        std::string letter;
        base::append(letter, character);
        const Layout measured = layout(letter, style);
        const Drawn drawn = draw(measured, style);
        BitmapGlyph glyph{nullptr, static_cast<double>(drawn.x), static_cast<double>(drawn.y), measured.textWidth};
        if (drawn.bitmap) {
            // A picture 15 wide at x 500 would end at 515, past 512, so it opens the next row.
            // Eight rows of 30 fit into 256, and a letter must not be taller than a row.
            if (x + drawn.bitmap->width() > page->width()) x = 0, y += ROW;
            gpu::copyIn(*page, *drawn.bitmap, x, y);
            glyph.texture = texture->region({static_cast<double>(x), static_cast<double>(y),
                                             static_cast<double>(drawn.bitmap->width()),
                                             static_cast<double>(drawn.bitmap->height())});
            x += drawn.bitmap->width() + 1;
        }
        // A blank has no picture but is added too, for its advance.
        font->add(character, glyph);
    }
    return font;
}

template <class Visit> double BitmapFont::each(std::string_view line, bool kerning, Visit&& visit) const {
    double x = 0;
    char32_t before = 0;
    for (std::size_t place = 0; place < line.size();) {
        const char32_t character = base::nextCharacter(line, place);
        const auto found = glyphs_.find(character);
        // A character that is lacking does not become before, so its neighbours are kerned as if
        // they stood side by side.
        if (found == glyphs_.end()) continue;
        const BitmapGlyph& glyph = found->second;
        const auto nearer = glyph.kerning.find(std::exchange(before, character));
        // Kerning comes before the picture, the advance after it: with advances 10 and 9 and a
        // kerning of -2 the second glyph stands at 8 and the width is 17.
        if (kerning && nearer != glyph.kerning.end()) x += nearer->second;
        if (glyph.texture) visit(glyph, x);
        x += glyph.advance;
    }
    return x;
}

double BitmapFont::widthOf(std::string_view line, bool kerning) const {
    return each(line, kerning, [](const BitmapGlyph&, double) {});
}

std::vector<std::string> BitmapFont::linesOf(std::string_view text, double width, bool kerning) const {
    std::vector<std::string> lines;
    for (const std::string& paragraph : base::split(text, "\n")) {
        lines.emplace_back();
        for (const std::string& word : base::split(paragraph, " ")) {
            const std::string longer = lines.back().empty() ? word : lines.back() + ' ' + word;
            // The first word of a line is taken even if it is too wide. With words of 20 and
            // blanks of 5, a width of 50 holds two words (45), and the third (70) begins a new
            // line.
            const bool fits = lines.back().empty() || widthOf(longer, kerning) <= width;
            if (fits) lines.back() = longer;
            else lines.push_back(word);
        }
    }
    return lines;
}

std::vector<GlyphQuad> BitmapFont::fill(std::string_view text, double width, double height, BitmapStyle style) const {
    constexpr double SMALLEST = 4;
    const double scale = style.size / size_;
    const std::vector<std::string> lines = linesOf(text, width / scale, style.kerning);
    const double textHeight = static_cast<double>(lines.size()) * lineHeight_ * scale;
    const auto fits = [&](const std::string& line) { return widthOf(line, style.kerning) * scale <= width; };
    // Lines break differently at another size, so the text is laid out again, at 11 after 12 and
    // so on. This ends at 4 or just below (4.5 ends at 3.5), and the text may still overflow then.
    if (style.shrinks && style.size > SMALLEST && (textHeight > height || !std::ranges::all_of(lines, fits))) {
        --style.size;
        return fill(text, width, height, style);
    }
    // Relies on the order of the enum: of 30 free, TOP leaves 0 above, CENTER 15 and BOTTOM 30.
    // For a text that is too large free is negative, and a centred one sticks out evenly on both
    // sides.
    const auto part = [](double free, auto align) { return free * static_cast<int>(align) / 2; };
    std::vector<GlyphQuad> quads;
    double top = part(height - textHeight, style.verticalAlign);
    for (const std::string& line : lines) {
        const double left = part(width - widthOf(line, style.kerning) * scale, style.align);
        each(line, style.kerning, [&](const BitmapGlyph& glyph, double x) {
            quads.push_back({glyph.texture,
                             {left + (x + glyph.x) * scale, top + glyph.y * scale, glyph.texture->width() * scale,
                              glyph.texture->height() * scale}});
        });
        top += lineHeight_ * scale;
    }
    return quads;
}

BitmapFonts& BitmapFonts::current() { return loop::shared<BitmapFonts>(); }

void BitmapFonts::init() { loop::Loop::current().atDispose().add(on(this, &BitmapFonts::clear)); }

std::string BitmapFonts::add(const Ref<BitmapFont>& font, std::string_view name) {
    const std::string used(name.empty() ? font->name() : name);
    // A font added under a name in use replaces the former one.
    fonts_[used] = font;
    return used;
}

void BitmapFonts::remove(std::string_view name) {
    if (const auto found = fonts_.find(name); found != fonts_.end()) fonts_.erase(found);
}

Ref<BitmapFont> BitmapFonts::get(std::string_view name) const {
    const auto found = fonts_.find(name);
    return found == fonts_.end() ? nullptr : found->second;
}

}  // namespace text
