// How a computer player decides. He sees what a person in his seat would see, and nothing else.
#pragma once

#include "backend/dealer/Table.h"

namespace backend {

struct Temper {
    double loose = 0.5;  // from tight, 0, to loose, 1: how many hands he plays
    double bold = 0.5;   // from calm to bold: how much he bets, and how often without a hand
    double skill = 1;    // from a beginner, who misjudges his hands, bets little and calls much, to a master
};

struct Outlook {
    std::array<Card, 2> hole;
    std::span<const Card> board;
    std::span<const Choice> choices;
    int rivals;  // still in the hand
    Chips pot;   // with all bets
    Chips stack, bigBlind;
    bool isTournament = false;
    double allIns = 0;  // of who is all-in before the flop now: in how many of his hands he has been so lately
};

struct Answer {
    Act act;
    Chips amount = 0;
    double seconds = 0;  // that he thinks
};

Outlook outlookOf(const Table& table);  // for whose turn it is
Answer decide(const Outlook& outlook, const Temper& temper, Chance& chance);

}  // namespace backend
