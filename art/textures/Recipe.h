// One picture as the table of recipes tells it: its id, its size, the shape that draws it and that shape's words.
#pragma once

#include "art/drawing/Palette.h"

namespace art {

enum class Device { ANY, PHONE, TABLET };

struct Recipe {
    std::string id;
    double width = 0, height = 0;                             // design units
    Device device = Device::ANY;                              // pictures of two sizes share an id
    std::string shape, subject;                               // "icon" and "trophy", "scene" and "room"
    std::string colour;                                       // a word of the palette, or empty
    std::set<std::string, std::less<>> flags;                 // "round", "left"
    std::map<std::string, std::string, std::less<>> options;  // "r" and "7"

    std::string_view state() const;  // "up", "over", "down", "disable", "selected", "select" or nothing
    std::string_view name() const;   // the last segment of the id
    bool isIn(std::string_view folder) const { return id.starts_with(folder); }
    bool has(std::string_view flag) const { return flags.contains(flag); }
    double number(std::string_view option, double otherwise) const;
    std::string_view text(std::string_view option, std::string_view otherwise = "") const;
    std::string_view status() const;  // the colour of the status that the id names
    const Tone& tone(std::string_view otherwise = "panel") const;
};

// Throws with the number of the line that cannot be read.
std::vector<Recipe> parseRecipes(std::string_view table);
std::vector<Recipe> readRecipes(const std::string& name);  // a table of this build

}  // namespace art
