// The slot machine and its jackpot.
#pragma once

#include "backend/Casino.h"

namespace backend {

inline constexpr int LONGEST_JACKPOT = 4 * DAY;  // until somebody wins it

Value jackpotOf(Casino& casino);
void letOthersWin(Casino& casino);  // a computer player takes the jackpot every two to four days

}  // namespace backend
