// Where each glyph of a text stands.
#pragma once

#include "platform/text/Fonts.h"
#include "platform/text/TextFormat.h"

namespace text {

struct Glyph {
    const Face* face;
    std::uint32_t index;
    double size, x, y;  // y of the base line
    std::uint32_t colour;
};

struct Line {
    double x = 0, top = 0, width = 0, height = 0, baseline = 0;
};

struct Underline {
    double x, y, width, thickness;
    std::uint32_t colour;
};

// Coordinates begin at the top left corner of the text's box.
struct Layout {
    std::vector<Glyph> glyphs = {};
    std::vector<Line> lines = {};
    std::vector<Underline> underlines = {};
    double textWidth = 0, textHeight = 0;  // of the text alone
    double width = 0, height = 0;          // with the gutter; 0 for an empty text
};

// "\n" always breaks; blanks stay; a word that is too long breaks inside.
Layout layout(std::string_view text, const TextStyle& style);

}  // namespace text
