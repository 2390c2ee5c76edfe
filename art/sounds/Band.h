// The club's band: real instruments that play the MIDI files of art/music.
#pragma once

#include "art/sounds/Wave.h"

namespace art {

Sound playOnce(const std::string& song, double seconds);

// As if it had been playing all the time: what still rings at the end is there at the beginning. It lasts as long as
// its file says.
enum class Place { STAGE, BEHIND_DOOR };
Sound playLoop(const std::string& song, Place place);

}  // namespace art
