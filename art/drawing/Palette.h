// The colours of the game, by the words that the recipe table uses.
#pragma once

#include "art/drawing/Colour.h"

namespace art {

// A matt surface: light above, darker below, the lip of what can be tapped, and whether dark text reads on it.
struct Tone {
    Colour top, bottom, lip;
    bool isLight = false;

    Colour text() const;
    Tone lighter(double part) const;
    Tone darker(double part) const;
};

const Tone* findTone(std::string_view word);
const Tone& tone(std::string_view word);  // throws for a word that is no colour

inline constexpr Colour WHITE = 0xFFFFFF, BLACK = 0x000000;
inline constexpr Colour GOLD = 0xFFD774, GOLD_SHADE = 0xE09A2B, SOFT = 0xB9B2DC, EDGE = 0x6F62B5;
inline constexpr Colour ROOM_LIGHT = 0x3A2F6B, ROOM = 0x1E1838, ROOM_SHADE = 0x120E22, WELL = 0x151029;
inline constexpr Colour INK = 0x221C33, SUIT_RED = 0xD8334A, DARK_TEXT = 0x3A2206;

}  // namespace art
