// Texts as pixels, with all their effects.
#pragma once

#include "platform/gpu/bitmap/Bitmap.h"
#include "platform/text/Layout.h"

namespace text {

// Effects reach beyond the text's box: its top left corner lies at x, y of the bitmap, both whole and never positive.
struct Drawn {
    Ref<gpu::Bitmap> bitmap;  // none for a text without a visible glyph
    int x = 0, y = 0;
};

Drawn draw(const Layout& layout, const TextStyle& style);

// The same effects on any picture, which grows by what they need.
Drawn applyFilters(const gpu::Bitmap& picture, const Filters& filters);

}  // namespace text
