// A length in a look, kept as it is written until the scale of the screen is known.
#pragma once

namespace poker {

struct LookScale {
    double design = 1;  // pixels for one design unit
    double font = 1;    // the theme's own scale of texts
};

struct Length {
    enum class Unit : std::uint8_t {
        DESIGN,  // 12        design units, rounded to whole pixels
        EXACT,   // 1.2~      design units, not rounded
        PIXELS,  // 2px       as it is
        TEXT,    // f36       design units that follow the font scale, rounded
        CENTER,  // center    half of the room that is left, cut to whole pixels
        MIDDLE   // middle-2  half of the room, and so many design units more
    };

    double value = 0;
    std::optional<double> large = {};  // 1:-0.4  takes the value's place above design scale 1
    double times = 1, by = 1;          // f36*1.2, 1/2  after the scaling, not rounded again
    Unit unit = Unit::DESIGN;

    double pixels(const LookScale& scale, double room = 0) const;
    bool operator==(const Length&) const = default;
};

std::optional<Length> readLength(std::string_view word);
std::optional<double> readNumber(std::string_view word);  // 0.85 or 1/0.85, never scaled
std::optional<std::uint32_t> readColour(std::string_view word);

}  // namespace poker
