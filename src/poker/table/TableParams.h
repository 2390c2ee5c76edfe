// The user's choice of table in the words of the analytics, which are the same in every event.
#pragma once

#include "poker/model/records/TableKinds.h"

namespace poker {

inline Value stakeParams(const PresetsVO& table) {
    return Value::map({{"players_count", table.numberOfSeats},
                       {"game_speed", table.fastSpeed ? "fast" : "normal"},
                       {"blind_value", table.bigBlind / 2}});
}

inline Value tableParams(const PresetsVO& table) {
    return stakeParams(table)
        .set("rebuy_mode", table.autoRebuy ? "auto" : "off")
        .set("bankroll_mode", table.buyinMultiplier == 100 ? "default" : "max");
}

}  // namespace poker
