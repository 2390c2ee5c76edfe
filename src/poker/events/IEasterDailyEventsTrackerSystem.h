// The figures of the last hand, for the analytics of mission events.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct IEasterDailyEventsTrackerSystem : Object {
    bool hasGameEnd = false;
    double stack = 0, poker_win_amount = 0, table_players_count = 0;
};

}  // namespace poker
