// Sound files as the game reads them.
#pragma once

#include "art/sounds/Wave.h"

namespace art {

void writeWav(const Wave& wave, const std::string& file);
void writeOgg(const Sound& sound, const std::string& file);

}  // namespace art
