// All textures of the game: drawn at both resolutions, packed into atlases, listed with the sizes of their files.
#pragma once

#include "art/textures/Recipe.h"

namespace art {

enum class Set { PACKAGED, HD };  // one pixel covers two design units, or one
inline double scaleOf(Set set) { return set == Set::HD ? 1 : 0.5; }
// What players look at closely is finer still, so that it is sharp on large screens. Nobody looks while he presses.
inline int finenessOf(const Recipe& recipe, Set set) {
    return set == Set::HD && recipe.has("double") && recipe.state() != "down" ? 2 : 1;
}

// The atlases that hold the picture: one, or one for each language.
std::vector<std::string> atlasesOf(const Recipe& recipe);

std::vector<Recipe> textureRecipes();

// By atlas, decoded, in bytes. Prints how much each kind of device loads at its start; throws when that is too much.
void checkStart(const std::map<std::string, std::size_t>& atlases);

// Writes packaged/, hd/1x/, TextureLists.cpp, and the pictures that are shown without textures.
void makeTextures(const std::string& folder);

}  // namespace art
