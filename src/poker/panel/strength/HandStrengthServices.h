// How strong the user's hand is, from 0 to 20 bars. The rules are lists among the texts.
#pragma once

#include "platform/base/Object.h"

namespace poker {

// By the two cards alone.
class HandPreFlopStrengthService : public Object {
public:
    HandPreFlopStrengthService();
    int getHandStrengthByCards(std::string_view card1, std::string_view card2) const;

private:
    void rate(const std::string& item, int bars);

    std::map<std::string, int> bars_;  // by kind of hand
};

// With the board, by the numbers that the game server works out. An ebh is the hand's number and, behind the point, its
// level: 5.2. Boards and the player's hand are known by the ids of their combinations.
class HandPostFlopStrengthService : public Object {
public:
    HandPostFlopStrengthService();
    int getHandStrengthByEBH(int combinationPlayer, int combinationBoards, double ebh) const;
    bool getIsNuts(double ebh, int cb,
                   std::string_view bd) const;  // nothing beats it; the tag tells draws on the board

private:
    using Table = std::array<std::map<int, int>, 11>;  // by board: bars by ebh, in tenths
    static Table read(std::string_view key);

    const Table equal_, notEqual_;  // whether the board alone makes the player's combination
};

}  // namespace poker
