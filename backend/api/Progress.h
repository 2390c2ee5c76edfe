// What play earns: experience and levels, statistics, missions, places on the leaderboard, and applause.
#pragma once

#include "backend/api/Deeds.h"
#include "backend/dealer/Table.h"

namespace backend {

class Account;
class Casino;

constexpr std::size_t RECENT_HANDS = 100;  // of which a profile tells the average

void keepBestHand(Account& account, CardSet cards);  // up to seven, when nothing as good has been in his hands
void credit(Casino& casino, Account& account, Deed deed);
void creditHand(Casino& casino, const Kind& kind, const Table& table, const Hand::Result& result,
                const std::set<int>& allIn, const std::string& hand);

}  // namespace backend
