// Who can win which part of the bets, and who does.
#pragma once

#include "backend/dealer/HandValue.h"

namespace backend {

using Chips = std::int64_t;

struct Stake {
    int seat;
    Chips paid;
    bool folded = false;
    HandValue value = {};
    Chips returned = 0;  // what nobody called, and odd chips of a shared pot
};

struct Pot {
    Chips amount = 0;
    std::vector<int> seats;  // who can win it
    std::vector<int> winners = {};
    Chips gain = 0;  // for each winner
};

// One pot for each set of players who can win it. The stakes of those who folded stay in.
std::vector<Pot> gather(std::span<const Stake> stakes);
// Stakes in the order of play, the first one left of the button: he gets the first odd chip.
std::vector<Pot> settle(std::span<Stake> stakes);

}  // namespace backend
