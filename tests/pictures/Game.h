// What the game's own views stand on, without its servers: texts, theme, sounds and the sharp picture set.
#pragma once

#include "Picture.h"

namespace pictures {

void startGame(const Setting& setting);   // once, before the first view is made
void startViews(const Setting& setting);  // the same on top of services that somebody else has mapped

}  // namespace pictures
