// All sounds of the game, made from their table.
#pragma once

namespace art {

void makeSounds(const std::string& folder);                             // effects as .wav, the band as .ogg, in sounds/
std::string makeSound(std::string_view id, const std::string& folder);  // only this one; gives its file

}  // namespace art
