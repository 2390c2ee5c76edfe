// Names and marks the hands that cards make. It never judges who wins: the server does.
#pragma once

#include "poker/server/actions/TableRecords.h"

namespace poker {

struct PokerCombinationData {
    Cards cards;       // that make the combination, the highest first
    Cards addCards;    // kickers
    std::string text;  // its English name
    int index = 0;     // the combination's id

    std::string name() const;  // in the player's language
};

class PokerCombinationCalculator {
public:
    // The keys of the names in every language, by id: from nothing over a high card to the royal flush.
    static constexpr std::array<std::string_view, 11> COMBINATION_NAMES{
        "no_card", "high_card",  "one_pair",       "two_pair",       "three_of_a_kind", "straight",
        "flush",   "full_house", "four_of_a_kind", "straight_flush", "royal_flush"};

    static int findCombinationId(const Cards& cards);  // 1 to 10
    static std::string findCombinationString(const Cards& cards);

    // None when the cards do not hold this combination.
    Ref<PokerCombinationData> run(int handId, const Cards& bestHand) const;
    Cards getAdditions(const Cards& cards, const Cards& bestHand) const;
};

}  // namespace poker
