// The puzzle collection: purchases bring pieces, full puzzles bring chips.
#pragma once

#include "backend/Casino.h"

namespace backend {

Value gachaOf(Casino& casino, Account& account);                       // null while none runs
Value newPiece(Casino& casino, Account& account, const Value& price);  // missing when the price brings none

}  // namespace backend
