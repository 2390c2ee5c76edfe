// The kinds of table on offer, and the defaults from which the game picks one. A kind is a manager of the game server.
#pragma once

#include "poker/model/records/Record.h"

namespace poker {

// A cash-table kind. Buy-ins count in big blinds.
struct ManagerVO {
    Text id;                              // the manager's address on the game link
    int numSeats = 0, actionTimeout = 0;  // seconds: 9 fast, 15 normal
    double bigBlind = UNSET, minBuyin = UNSET, maxBuyIn = UNSET, defBuyin = UNSET;
    std::vector<std::string> statuses;  // of the users to whom it is offered
    Text profGroup;                     // "beginner", "amateur", "advanced", "big_shots" or "master"
};

struct DashManagerVO {
    Text id;
    int numSeats = 0, actionTimeout = 0;
    double bigBlind = UNSET, minBuyin = UNSET, maxBuyIn = UNSET, defBuyin = UNSET;
    std::vector<std::string> statuses;
    double buyInValue = UNSET;  // chips
};

struct SngManagerVO {
    Text id;
    unsigned numberOfSeats = 0;
    double actionTimeout = UNSET, chips = UNSET;
    double price = UNSET, bank = UNSET;   // what one pays, what all play for
    std::vector<double> prizeOnLeave;     // percent of the bank for places 1, 2 and 3
    double rakeX = UNSET, buyin = UNSET;  // the two parts of the price
};

struct BraceletManagerPrizeVO {
    double chips = UNSET;
    Text ticket;
    int goldBars = 0;
};

// One round of a bracelet tournament at one stake level.
struct BraceletManagerVO {
    Text id;
    unsigned numberOfSeats = 0;
    double actionTimeout = UNSET, chips = UNSET, price = UNSET;
    int round = 0;
    double bank = UNSET;
    Records<BraceletManagerPrizeVO> prizeOnLeave;
    double rakeX = UNSET, buyin = UNSET;
    int ticketProductId = 0;  // the price that sells the entry
    int tournamentLevel = 0;
    bool isSkippable = false, isFreeroll = false;
};

// Which rounds the user holds a ticket for.
struct BraceletsTicketsVO {
    Value data;  // by manager id
    bool getEnabled(std::string_view managerId) const { return base::flag(data, managerId); }
};

// From these numbers and the user's chips comes the table that the game proposes.
struct DefaultTableVO {
    double bigBlind = UNSET, bankroll = UNSET, bankrollRange = UNSET, actionTimeout = UNSET;
    int numberOfSeats = 0;
    double bbCount = UNSET;
    std::optional<std::vector<std::vector<double>>> managersGroups, blindsGroups;
    double reserveKoef = UNSET;
};

struct TablesConfigVO {
    Ref<const DefaultTableVO> defaultTableVO, holdemTableVO;
};
using ManagersConfig = std::map<std::string, Ref<const TablesConfigVO>, std::less<>>;  // by user status

// The user's choice of table.
struct PresetsVO {
    int numberOfSeats = 0;
    bool fastSpeed = false, autoRebuy = false, autoFillin = false;
    double bigBlind = 0, buyinMultiplier = 10;
};

// A table that the game has picked.
struct TableOptionsVO {
    double bigBlind = 0, buyin = 0;
    int numberOfSeats = 0;
    bool fastSpeed = false;
};

Records<ManagerVO> parseManagers(const Value& data);
Records<DashManagerVO> parseDashManagers(const Value& data);
Records<SngManagerVO> parseSngManagers(const Value& data);
Records<BraceletManagerVO> parseBraceletManagers(const Value& data);
ManagersConfig parseManagersConfig(const Value& data);
Ref<const TablesConfigVO> parseTablesConfig(const Value& data);
Ref<const DefaultTableVO> parseDefaultTable(const Value& data);

}  // namespace poker
