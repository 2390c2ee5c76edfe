#include "platform/text/Drawing.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include "platform/text/Effects.h"

namespace text {

namespace {

constexpr int TALLEST = 2048;

// Glyph pixels with the place of their top left corner, relative to the glyph's origin.
void paint(const Glyph& glyph, int originX, int originY, Canvas& canvas) {
    FT_Face face = glyph.face->glyphs();
    FT_Set_Char_Size(face, 0, std::lround(glyph.size * 64), 72, 72);
    if (FT_Load_Glyph(face, glyph.index, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP)) return;
    FT_GlyphSlot slot = face->glyph;
    if (slot->format != FT_GLYPH_FORMAT_OUTLINE) return;
    if (glyph.face->slant() != 0) {
        FT_Matrix slant{0x10000, std::lround(glyph.face->slant() * 0x10000), 0, 0x10000};
        FT_Outline_Transform(&slot->outline, &slant);
    }
    const double x = glyph.x + originX, whole = std::floor(x);
    FT_Outline_Translate(&slot->outline, std::lround((x - whole) * 64), 0);
    if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL)) return;
    const FT_Bitmap& mask = slot->bitmap;
    const int left = static_cast<int>(whole) + slot->bitmap_left;
    const int top = static_cast<int>(std::lround(glyph.y)) + originY - slot->bitmap_top;
    for (int row = std::max(0, -top); row < static_cast<int>(mask.rows) && top + row < canvas.height; ++row)
        for (int column = std::max(0, -left); column < static_cast<int>(mask.width) && left + column < canvas.width;
             ++column) {
            const unsigned char covered = mask.buffer[row * mask.pitch + column];
            if (!covered) continue;
            Pixel& pixel = canvas.at(left + column, top + row);
            pixel = Pixel::of(glyph.colour, static_cast<float>(covered) / 255).over(pixel);
        }
}

void paint(const Underline& line, int originX, int originY, Canvas& canvas) {
    const int left = std::max(0, static_cast<int>(std::lround(line.x)) + originX);
    const int right = std::min(canvas.width, static_cast<int>(std::lround(line.x + line.width)) + originX);
    const int top = static_cast<int>(std::lround(line.y)) + originY;
    for (int y = std::max(top, 0); y < std::min(top + static_cast<int>(std::lround(line.thickness)), canvas.height);
         ++y)
        for (int x = left; x < right; ++x) canvas.at(x, y) = Pixel::of(line.colour, 1);
}

void paint(const Fill& fill, int originX, int originY, Canvas& canvas) {
    for (int y = 0; y < canvas.height; ++y) {
        const double place = (y - originY + 0.5) / fill.height;
        const auto share = static_cast<float>(std::clamp(place, 0.0, 1.0));
        const Pixel colour = Pixel::of(fill.top, 1) * (1 - share) + Pixel::of(fill.bottom, 1) * share;
        for (int x = 0; x < canvas.width; ++x) {
            const bool isInside = place >= 0 && place < 1 && x >= originX && x < originX + fill.width;
            Pixel& pixel = canvas.at(x, y);
            pixel = isInside ? colour * pixel.alpha : Pixel();
        }
    }
}

void stroke(const Fill& fill, const Layout& layout, int originX, int originY, Canvas& canvas) {
    const double left = originX + std::trunc((layout.width - layout.textWidth) / 2);
    const double bottom = originY + std::trunc((layout.height - layout.textHeight) / 2) + layout.textHeight;
    const double length = std::hypot(layout.textWidth, layout.textHeight);
    for (int y = 0; y < canvas.height; ++y)
        for (int x = 0; x < canvas.width; ++x) {
            const double alongX = x + 0.5 - left, alongY = bottom - y - 0.5;
            const double along = (alongX * layout.textWidth + alongY * layout.textHeight) / length;
            const double beside = std::abs(alongX * layout.textHeight - alongY * layout.textWidth) / length;
            const double covered = std::clamp(fill.strokeThickness / 2 + 0.5 - beside, 0.0, 1.0);
            if (along < 0 || along > length || covered <= 0) continue;
            Pixel& pixel = canvas.at(x, y);
            pixel = Pixel::of(fill.strokeColour, static_cast<float>(covered)).over(pixel);
        }
}

}  // namespace

Drawn draw(const Layout& layout, const TextStyle& style) {
    if (layout.glyphs.empty()) return {};
    static const Filters NONE;
    const Filters& filters = style.filters ? *style.filters : NONE;
    double left = 0, right = layout.width, largest = 0;
    for (const Glyph& glyph : layout.glyphs) {  // glyphs may lean out of the box, and a narrow box lets text stick out
        left = std::min(left, glyph.x), right = std::max(right, glyph.x + glyph.size);
        largest = std::max(largest, glyph.size);
    }
    const int around = reach(filters) + static_cast<int>(std::ceil(largest / 4));
    const int originX = around - static_cast<int>(std::floor(left)), originY = around;
    Canvas canvas(static_cast<int>(std::ceil(right)) + originX + around,
                  std::min(static_cast<int>(std::ceil(layout.height)) + 2 * around, TALLEST));
    for (const Glyph& glyph : layout.glyphs) paint(glyph, originX, originY, canvas);
    for (const Underline& line : layout.underlines) paint(line, originX, originY, canvas);
    if (style.fill) paint(*style.fill, originX, originY, canvas);
    for (const Filter& filter : filters) apply(filter, canvas);
    if (style.fill && style.fill->hasStroke) stroke(*style.fill, layout, originX, originY, canvas);
    return {canvas.bitmap(), -originX, -originY};
}

Drawn applyFilters(const gpu::Bitmap& picture, const Filters& filters) {
    const int around = reach(filters);
    Canvas canvas(picture.width() + 2 * around, picture.height() + 2 * around);
    for (int y = 0; y < picture.height(); ++y)
        for (int x = 0; x < picture.width(); ++x) {
            const gpu::Argb colour = picture.at(x, y);
            canvas.at(x + around, y + around) = Pixel::of(colour, static_cast<float>(colour >> 24) / 255);
        }
    for (const Filter& filter : filters) apply(filter, canvas);
    return {canvas.bitmap(), -around, -around};
}

}  // namespace text
