// The leaderboards of the day.
#pragma once

#include "backend/dealer/Pots.h"

namespace backend {

class Account;
class Casino;

void rate(Casino& casino, Account& winner, Chips gain);  // a hand that he has won
void closeDays(Casino& casino);                          // pays the best of every day that is over

}  // namespace backend
