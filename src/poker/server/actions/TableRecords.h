// Players, seats, pots and choices: what recurs in the actions of a table. Cards are texts such as "Td".
#pragma once

#include "poker/model/records/Record.h"

namespace poker {

using Cards = std::vector<std::string>;

struct ZrPlayerVO {
    std::string id;  // "you" for the user
    Value payload;   // the profile

    bool isCurrentUser() const { return id == "you"; }
};

struct ZrPlayerStateVO {
    Ref<const ZrPlayerVO> player;
    int seatNumber = 0;
    double stack = UNSET;
};

struct ZrPlayerGameStateVO : ZrPlayerStateVO {
    std::string state, pos;  // ZrUserServerStates, ZrPlayerPosition
    double pot = 0;          // the player's bets of the street
    bool hasCards = false;
    Cards hole;
    double sitoutTimeout = UNSET;
};

struct ZrPlayerEndStateVO : ZrPlayerGameStateVO {
    Cards madeHand;
    int handId = 0, handStrength = 0;
    double moneyReturn = UNSET;
};

// Buy-ins in big blinds, times in seconds.
struct ZrInfoVO {
    std::string type;
    double smallBlind = UNSET, bigBlind = UNSET, minBuyIn = UNSET, maxBuyIn = UNSET;
    int numSeats = 0;
    double poorTimeout = UNSET, sitoutTimeout = UNSET, actionTimeout = UNSET, reserveTimeout = UNSET;
    bool buyinFixedAmount = false;  // a tournament
};

struct ZrPotVO {
    int id = 0;
    double potGross = UNSET;
    std::vector<std::string> participants;
};

struct ZrWinPotVO : ZrPotVO {
    std::vector<std::string> winners;
    double gain = UNSET;  // for each of them
    double potNet = UNSET;
};

struct ZrActVO {
    Text type;  // "check", "call", "fold", "raise", "bet" or "allin"
    double minAmount = UNSET, maxAmount = UNSET;
};

struct ZrBlindVO {
    Ref<const ZrPlayerVO> player;
    double amount = UNSET, stack = UNSET;
};

// A table where the user has chips.
struct ZrManagerAndCroupierVO {
    std::string manager, croupier;
};

struct ZrTableListCroupierVO {
    std::string id;
    int playersNum = 0;
};

struct ZrTableListManagerVO {
    Text id;
    Ref<const ZrInfoVO> info;
    Records<ZrTableListCroupierVO> croupiers;
};

}  // namespace poker
