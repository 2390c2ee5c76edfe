// Sound files as the game reads them.
#pragma once

#include "art/sounds/Music.h"

namespace art {

void writeWav(const Wave& wave, const std::string& file);
void writeOgg(const Loop& loop, const std::string& file);

}  // namespace art
