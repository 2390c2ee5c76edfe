// The event of the day: missions, chests, ladders and offers, as the settings want it.
#pragma once

#include "backend/api/Deeds.h"

namespace backend {

class Account;
class Casino;

void countForEvent(Casino& casino, Account& account, const Deed& deed);
void fillEvent(Casino& casino, Account& account, double fillsChest);  // after a purchase
double eventProfit(Casino& casino, Account& account);                 // more chips for the same money, as a share
double eventPointsProfit(Casino& casino, Account& account);           // and more status points
Value gameEvent(Casino& casino, Account& account);                    // for the store; null when none runs
bool takeEventNews(Account& account);                                 // something has changed that he was not told

// "Play Now" of a mission leads whoever has 60 to 100 of its big blinds to smaller tables: from then on it counts
// there, too. Whether that is news.
bool easeMission(Casino& casino, Account& account);

}  // namespace backend
