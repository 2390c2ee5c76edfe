// Finds the texts of a picture that a player cannot read as they are meant to be read.
#pragma once

#include "platform/display/Stage.h"

namespace pictures {

struct SeenText {
    std::string text;
    double size = 0, width = 0;                   // of the letters, of the longest line
    bool isOnPicture = false;                     // with more than a little of it
    std::map<std::string_view, double> troubles;  // "is cut", "lies on another text" ...: by so many pixels
};
// By the way down the display tree, which is the same in all languages.
using SeenTexts = std::map<std::string, SeenText>;

// What the stage shows now, then what its lists show when they are scrolled on. Adds to what was seen before.
void seeTexts(display::Stage& stage, SeenTexts& seen);

// Some English texts touch something on purpose: only what is clearly worse is named.
std::set<std::string> worseThan(const SeenTexts& english, const SeenTexts& other);

}  // namespace pictures
