// Contact sheets: all pictures of an atlas side by side on the colour of the room, for people to look at.
#pragma once

#include "art/textures/Textures.h"

namespace art {

// One sheet for each atlas; of the packaged set, drawn twice as large.
void writeSheets(const std::string& folder, Set set);

}  // namespace art
