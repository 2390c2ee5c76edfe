// The slot machine and its jackpot.
#pragma once

#include "backend/Casino.h"

namespace backend {

Value jackpotOf(Casino& casino);
void letOthersWin(Casino& casino);  // a computer player takes the jackpot every two to four days

}  // namespace backend
