// Finds the texts of a picture that a player cannot read as they are meant to be read.
#pragma once

#include "platform/display/Stage.h"

namespace pictures {

struct TextTrouble {
    std::string place;      // the same in all languages: the way down the display tree
    std::string_view what;  // "leaves its button", "lies on another text" ...
    double pixels;          // how far
    std::string text;
};
std::vector<TextTrouble> textTroubles(const display::Stage& stage);

}  // namespace pictures
