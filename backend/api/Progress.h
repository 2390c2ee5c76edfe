// What play earns: experience and levels, statistics, missions, places on the leaderboard, and applause.
#pragma once

#include "backend/api/Deeds.h"
#include "backend/dealer/Table.h"

namespace backend {

class Account;
class Casino;

void keepBestHand(Account& account, CardSet cards);  // if he has never shown a better one
void credit(Casino& casino, Account& account, Deed deed);
void creditHand(Casino& casino, const Kind& kind, const Table& table, const Hand::Result& result,
                const std::set<int>& allIn, const std::string& hand);

}  // namespace backend
