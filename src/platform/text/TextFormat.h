// How a text looks: its font, its effects and its place in a box. Values that nobody changes, shared by many controls.
#pragma once

#include "platform/base/Object.h"

namespace text {

enum class Align { LEFT, CENTER, RIGHT };

struct TextFormat {
    std::string font = "Arial";  // a family name
    double size = 12;            // in device pixels
    std::uint32_t colour = 0;
    bool bold = false, italic = false, underline = false;
    Align align = Align::LEFT;
    double leftMargin = 0, rightMargin = 0, indent = 0;
    double leading = 0;  // between lines only; may be negative
    bool kerning = true;
    double markupUnit = 1;                   // device pixels for each one of a size that the markup names
    std::string link = {}, linkTarget = {};  // kept, without effect

    bool operator==(const TextFormat&) const = default;
};

// One effect on the pixels of a text. Lengths are device pixels, angles degrees: 0 points right, 90 down.
struct Filter {
    enum class Kind { GLOW, SHADOW, BEVEL, GRADIENT_GLOW, GRADIENT_BEVEL, BLUR };
    struct Stop {
        std::uint32_t colour;
        double alpha, ratio;  // 0 to 255
        bool operator==(const Stop&) const = default;
    };

    Kind kind = Kind::GLOW;
    double distance = 0, angle = 0;
    std::uint32_t colour = 0;  // of a bevel: its light
    double alpha = 1;
    std::uint32_t shade = 0;  // of a bevel: its shadow
    double shadeAlpha = 1;
    double blurX = 0, blurY = 0;  // the width of a box; 0 and 1 leave everything sharp
    double strength = 1;          // multiplies the blurred shape, which then ends at 1
    int quality = 1;              // how often it is blurred
    bool inner = false;
    bool knockout = false;    // the effect without the text and what lies below it
    bool hideObject = false;  // the whole effect, without the text
    std::vector<Stop> gradient = {};

    bool operator==(const Filter&) const = default;
};
using Filters = std::vector<Filter>;

// A vertical gradient in place of the colour, from the top of the text's box. The glyphs cut it out.
struct Fill {
    std::uint32_t top = 0, bottom = 0;
    double height = 0;
    bool hasStroke = false;  // a line across the text, from the lower left to the upper right
    std::uint32_t strokeColour = 0;
    double strokeThickness = 0;
    bool operator==(const Fill&) const = default;
};

struct TextStyle {
    Ref<const TextFormat> format = std::make_shared<TextFormat>();
    Ref<const Filters> filters = nullptr;
    Ref<const Fill> fill = nullptr;
    double width = std::numeric_limits<double>::quiet_NaN();  // not set: as wide as the text
    bool wrap = false;                                        // needs a width
    bool markup = false;
    bool gutter = true;  // 2 pixels on each side, part of the measured size

    bool operator==(const TextStyle& other) const;
};

}  // namespace text
