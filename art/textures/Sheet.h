// Contact sheets: all pictures of an atlas side by side on the colour of the room, for people to look at.
#pragma once

#include "art/textures/Textures.h"

namespace art {

// Sheets for each atlas that holds some of them; those of the packaged set are drawn twice as large.
void writeSheets(const std::string& folder, const std::vector<Recipe>& recipes, Set set);

}  // namespace art
