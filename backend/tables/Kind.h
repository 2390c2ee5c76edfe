// A kind of tables, as the catalogue describes it.
#pragma once

#include "backend/dealer/Table.h"
#include "platform/base/Value.h"

namespace backend {

struct Kind {
    enum class Game { CASH, DASH, SIT_AND_GO, BRACELET };

    std::string id;
    Game game;
    TableRules rules;
    Chips leastBuyin = 0, mostBuyin = 0;  // chips
    Value row;                            // all that the catalogue says
    double skill = 1;                     // of the computer players who sit there

    bool isTournament() const { return game >= Game::SIT_AND_GO; }
};

std::map<std::string, Kind> kindsOf(const Value& catalogue);

}  // namespace backend
