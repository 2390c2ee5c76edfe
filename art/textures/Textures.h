// All textures of the game: drawn at both resolutions, packed into atlases, listed with the sizes of their files.
#pragma once

#include "art/textures/Recipe.h"

namespace art {

enum class Set { PACKAGED, HD };  // one pixel covers two design units, or one
inline double scaleOf(Set set) { return set == Set::HD ? 1 : 0.5; }

// The atlases that hold the picture: one, or one for each language.
std::vector<std::string> atlasesOf(const Recipe& recipe, Set set);

std::vector<Recipe> textureRecipes();

// Writes packaged/, hd/1x/, TextureLists.cpp, and the pictures that are shown without textures.
void makeTextures(const std::string& folder);

}  // namespace art
