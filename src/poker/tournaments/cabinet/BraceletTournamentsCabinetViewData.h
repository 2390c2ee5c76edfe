// What the cabinet shows.
#pragma once

#include "poker/model/records/Prices.h"
#include "poker/tournaments/TournamentUtil.h"

namespace poker {

// One buy-in level: its rounds, and what the player may do there.
struct BuyInTournamentInfo {
    Ref<const BraceletManagerVO> round0, round1, round2;  // round 0 is the daily free one, and not at every level
    Ref<const PokerPriceVO> ticket;                       // sells the entry to round 2
    std::string statusId;                                 // whose players get round 0
    bool canStartRound0 = false, canStartRound2 = false;  // he holds a ticket

    double buyIn() const { return canStartRound0 ? 0 : round1->buyin; }
    bool canBuyRound2Enter() const { return canStartRound2 || round2->isSkippable; }
    double ticketPriceValue() const { return ticket ? ticket->price : 0; }
};

struct BraceletTournamentsCabinetViewData {
    std::vector<BuyInTournamentInfo> buyInTournamentInfoList;  // the cheapest first
    int haveBars = 0;
    double chips = 0;
};

}  // namespace poker
