// The clock and the popup of the leaderboard.
#pragma once

#include "platform/base/Injector.h"

namespace poker {

void wireLeaderboard(Injector& injector);

}  // namespace poker
