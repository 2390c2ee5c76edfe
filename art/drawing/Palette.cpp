/*
 * Holds the table of named tones and looks words up in it. findTone() answers an unknown word with
 * null, for callers that can go on without one, while tone() builds on it and throws.
 */
#include "art/drawing/Palette.h"

namespace art {

// The lip is the lower colour with its channels at 70 percent. The light flag stays false, so text
// on a metal is white.
static Tone metal(Colour top, Colour bottom) { return {top, bottom, bottom.darker(0.3)}; }

// The keys are views of literals, which live as long as the program. The table is not changed
// after it is built, so pointers and references to its tones stay valid.
static const std::map<std::string_view, Tone> TONES = {
    {"gold", {0xF8C45C, 0xD48A28, 0x8A4E12, true}},
    {"green", {0x2FAE6B, 0x157246, 0x0A4A2E}},
    {"blue", {0x3C7DE0, 0x2350A4, 0x14326E}},
    {"red", {0xD2405A, 0x8E1F3E, 0x5C1030}},
    {"grey", {0x3A3064, 0x241B47, 0x120B28}},
    {"violet", {0x6150B0, 0x3B2E7C, 0x221750}},
    {"gold-dark", {0xB9791F, 0x7E4C10, 0x55330A}},
    {"lilac", {0xCFC8EC, 0xA79DD2, 0x6F62B5, true}},
    {"sky", {0xA9D2FF, 0x6FAEF0, 0x2C63B8, true}},
    {"card", {0xFFFFFF, 0xEDE6D8, 0xB9AE98, true}},
    {"panel", {0x33256E, 0x1A1040, 0x120A2C}},
    {"panel2", {0x3E3078, 0x241950, 0x150D30}},
    {"night", {0x151029, 0x120E22, 0x0A0815}},
    {"soft", {SOFT, SOFT, EDGE, true}},
    {"edge", {EDGE, EDGE, 0x463A85}},
    {"felt", {0x0B2E27, 0x0B2E27, 0x061A16}},
    {"bronze", metal(0xEFA374, 0x8E5530)},
    {"silver", metal(0xC3C8D6, 0x7C8299)},
    {"old-gold", metal(0xE0A338, 0xA0661A)},  // among the metals, where white text stands on all
    {"platinum", metal(0x6CC8F2, 0x0592D7)},
    {"diamond", metal(0xFF7A78, 0xC81E2B)},
    {"disabled", {0xA9A4BC, 0x837D99, 0x5F5A73, true}},  // where the text of a disabled control stays dark
};

Colour Tone::text() const { return isLight ? DARK_TEXT : WHITE; }

// The flag is carried over and not judged anew, so a tone keeps its text colour however far it is
// shifted.
Tone Tone::lighter(double part) const { return {top.lighter(part), bottom.lighter(part), lip.lighter(part), isLight}; }

Tone Tone::darker(double part) const { return {top.darker(part), bottom.darker(part), lip.darker(part), isLight}; }

const Tone* findTone(std::string_view word) {
    const auto found = TONES.find(word);
    return found == TONES.end() ? nullptr : &found->second;
}

const Tone& tone(std::string_view word) {
    if (const Tone* found = findTone(word)) return *found;
    throw std::invalid_argument("No such colour: " + std::string(word));
}

}  // namespace art
