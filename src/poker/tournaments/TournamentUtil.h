// What the popups of bracelet tournaments have in common.
#pragma once

#include "poker/model/records/TableKinds.h"
#include "poker/tracking/Tracker.h"

namespace poker {

struct TournamentUtil {
    // For the analytics. Callers add their own fields.
    static Value getBraceletTournamentPlayNowTrackerParams(const BraceletManagerVO& manager) {
        return Value::map({{"manager_id", manager.id.value_or("")},
                           {"players_count", manager.numberOfSeats},
                           {"game_speed", manager.actionTimeout},
                           {"buy_in", manager.buyin}});
    }
    using Fields = std::initializer_list<std::pair<std::string, Value>>;
    static void track(std::string_view event, std::string_view place, const Ref<const BraceletManagerVO>& round,
                      const Fields& more) {
        Value params = round ? getBraceletTournamentPlayNowTrackerParams(*round) : Value::map();
        for (const auto& [key, value] : more) params.set(key, value);
        Tracker::track(event, place, params);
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
