// What the popups of bracelet tournaments have in common.
#pragma once

#include "platform/base/Value.h"
#include "poker/model/records/TableKinds.h"

namespace poker {

struct TournamentUtil {
    // For the analytics. Callers add their own fields.
    static Value getBraceletTournamentPlayNowTrackerParams(const BraceletManagerVO& manager) {
        return Value::map({{"manager_id", manager.id.value_or("")},
                           {"players_count", manager.numberOfSeats},
                           {"game_speed", manager.actionTimeout},
                           {"buy_in", manager.buyin}});
    }
    // Places count from 1. One that the server names no prize for wins nothing.
    static BraceletManagerPrizeVO prizeOf(const BraceletManagerVO& manager, std::size_t place) {
        if (place <= manager.prizeOnLeave.size()) return *manager.prizeOnLeave[place - 1];
        BraceletManagerPrizeVO nothing;
        nothing.chips = 0;
        return nothing;
    }
};

}  // namespace poker
