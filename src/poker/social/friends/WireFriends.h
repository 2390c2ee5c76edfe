// The player's friends in the game: their lists, and what they send each other.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireFriends(Injector& injector);

}  // namespace poker
