// Finished pictures, kept in the home folder. One is drawn anew when its row, its scale, the files that it shows or the
// code that draws it has changed.
#pragma once

#include "art/drawing/Canvas.h"
#include "art/textures/Recipe.h"

namespace art {

Picture keptOrDrawn(const Recipe& recipe, double scale);
void dropOldPictures();  // which no build has used for three days

}  // namespace art
