// What the clauses of a look hold besides texts. Lengths wait for the scale of the screen.
#pragma once

#include "poker/theme/TextLook.h"

namespace poker {

// Whether there is a value, which then goes into the field.
template <class T> bool take(std::optional<T> value, T& field) {
    if (value) field = *value;
    return value.has_value();
}

// Up to four lengths; an empty one leaves the thing as it is.
using Lengths = std::array<std::optional<Length>, 4>;

// One picture for each state of a button, or simply a list.
struct LookPicture {
    enum class Slices : std::uint8_t { NONE, THREE, THREE_DOWN, NINE };

    std::vector<std::string> ids;  // up, over, down, disabled; an empty one is left out
    Slices slices = Slices::NONE;
    Lengths grid = {};                // first and middle region; or left, top, width and height of the middle
    std::optional<Length> slot = {};  // moved down inside the skin's box
    bool isFlipped = false;           // left to right
    bool isClear = false;             // transparent, of this size or of that of its picture
    Lengths size = {};
};
bool read(Words& words, LookPicture& picture);

// A second picture, centred on top of the skin.
struct LookTop {
    std::string id;
    Length gap;
};
bool read(Words& words, LookTop& top);

// The gradient that shows through the glyphs in place of their colour.
struct LookFill {
    std::uint32_t top = 0, bottom = 0;
    Length height;

    text::Fill pixels(const LookScale& scale) const;
};
bool read(Words& words, LookFill& fill);

struct LookFilter {
    text::Filter filter;  // all but the lengths
    Length distance, blurX, blurY;

    text::Filter pixels(const LookScale& scale) const;
};
bool read(Words& words, LookFilter& filter);

}  // namespace poker
