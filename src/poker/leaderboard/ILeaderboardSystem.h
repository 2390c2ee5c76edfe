// Counts down to the next leaderboard. There is none.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct ILeaderboardSystem : EventDispatcher {
    virtual void update() {}  // once a second
};

}  // namespace poker
