// How strong the user's hand is, in bars from 0 to 20, by the lists of the string tables.
#pragma once

#include "platform/base/Object.h"

namespace poker {

class HandPreFlopStrengthService : public Object {
public:
    HandPreFlopStrengthService();
    int getHandStrengthByCards(std::string_view card1, std::string_view card2) const;

private:
    void read(std::string_view item, int bars);

    std::map<std::string, int> bars_;  // by the kind of the two cards
};

// The server tells what the cards make: a hand with a tenth of its level, such as 5.2.
class HandPostFlopStrengthService : public Object {
public:
    HandPostFlopStrengthService();
    // The combination of all the user's cards and that of the board alone.
    int getHandStrengthByEBH(int combinationPlayer, int combinationBoards, double ebh) const;
    bool getIsNuts(double ebh, int cb, std::string_view bd) const;

private:
    using Table = std::map<std::pair<int, int>, int>;  // by the board's combination and ten times the hand
    static Table read(std::string_view key);

    Table equal_, notEqual_;
};

}  // namespace poker
