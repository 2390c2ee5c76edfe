// How often two cards win against as many random hands as there are rivals.
#pragma once

#include "backend/dealer/HandValue.h"

namespace backend {

// From 0 to 1; a shared pot counts as its share.
double winningShare(std::array<Card, 2> hole, std::span<const Card> board, int rivals, Chance& chance);
// The share of all possible hands that are better than these two cards before the flop: 0 for a pair of aces.
double preflopRank(std::array<Card, 2> hole, int rivals);
double shareOfRunOuts(std::array<Card, 2> hole, std::span<const Card> board, int rivals, Chance& chance, int runOuts);

}  // namespace backend
