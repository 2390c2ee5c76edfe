// The pictures that the content server sends: avatars, gifts, flags, offers and events.
#pragma once

#include "art/textures/Recipe.h"

namespace art {

// Rows with "*" become one recipe for each id of the texts that begins so and that no other row draws.
std::vector<Recipe> withTextIds(const std::vector<Recipe>& rows, const std::vector<std::string>& textIds);
std::vector<Recipe> contentRecipes();

// Writes everything below the folder, as the server's addresses name it.
void makeContent(const std::string& folder);

}  // namespace art
