// What a player has done, and how the missions count it.
#pragma once

#include "backend/dealer/HandValue.h"
#include "backend/dealer/Pots.h"
#include "backend/tables/Kind.h"

namespace backend {

struct Deed {
    enum class Type { HAND, TOURNAMENT, SPIN, VISIT, INVITATION };

    Type type;
    Kind::Game game = Kind::Game::CASH;
    Chips bigBlind = 0, buyin = 0;
    double points = 0;
    std::string hand = {};  // its id

    // Of a hand
    bool won = false, wentAllIn = false;
    Chips pot = 0, gain = 0, balance = 0;  // balance: what he owns more than before
    Made made = Made::NOTHING;             // when he had to show it
    std::array<Card, 2> hole = {};
    int knockedOut = 0;

    // Of a tournament
    int place = 0;
    Chips prize = 0;

    int count = 1;  // days in a row, friends invited
};

double countDeed(std::string_view mission, const Deed& deed, double before);  // what has been done now in all

}  // namespace backend
