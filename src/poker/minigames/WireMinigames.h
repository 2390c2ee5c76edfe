// The slot machine, the puzzle collection and the Stars Journey, with their popups.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireMinigames(Injector& injector);

}  // namespace poker
