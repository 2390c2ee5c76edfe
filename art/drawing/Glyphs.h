// Letters, suits and the flags of the world, out of the installed fonts.
#pragma once

#include "art/drawing/Form.h"

struct _cairo_surface;

namespace art {

enum class Face { NUMBERS, SUITS };

// Begins at the origin, which lies on the baseline.
Form text(std::string_view text, double size, Face face = Face::NUMBERS);
// Its ink, centred and as high as this.
Form textAround(std::string_view text, Point centre, double height, Face face = Face::NUMBERS);
Form suit(char letter, double size);        // "s", "h", "d" or "c"; begins at the origin
std::span<const std::string> drawnFonts();  // the files that all these come from

// A colour glyph: its picture, and the part of it that is not empty.
struct Sticker {
    std::shared_ptr<_cairo_surface> picture;
    Rectangle ink;
};
const Sticker& sticker(const std::string& glyph);  // a sequence that the font joins counts as one

}  // namespace art
