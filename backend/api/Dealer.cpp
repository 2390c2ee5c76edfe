/*
 * Sends a dealer's line, named by its text id, to the players who are online and sit at a table.
 * It goes out once for a person and not for a table, so two tables do not double it.
 */
#include "backend/api/Dealer.h"

#include "backend/api/Rewards.h"
#include "poker/server/protocol/Names.h"

namespace backend {

void sayAtAllTables(Casino& casino, std::string_view textId, const Value& data) {
    for (const std::string& person : casino.links.online())
        if (!casino.floor.tablesOf(person).empty())
            push(casino, person, poker::ZrIncomingAction::CHAT_DEALER,
                 Value::map({{"textId", textId}, {"data", data}}));
}

void advertise(Casino& casino) {
    constexpr std::array ADVERTS{"dash_poker_1", "dash_poker_2", "dash_poker_3", "daily_rating",
                                 "action",       "avatar",       "mission",      "mission_1"};
    sayAtAllTables(casino, casino.chance.pick(ADVERTS));
}

}  // namespace backend
