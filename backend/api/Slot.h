// The slot machine and its jackpot.
#pragma once

#include "backend/Casino.h"

namespace backend {

Value jackpotOf(Casino& casino);

}  // namespace backend
