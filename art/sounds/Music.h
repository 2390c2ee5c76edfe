// Music and the noise of a room, which go on for ever: the end of a loop runs into its beginning.
#pragma once

#include "art/sounds/Effect.h"

namespace art {

Sound renderLoop(const SoundRow& row);

}  // namespace art
