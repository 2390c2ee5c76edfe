// What a player shows of himself.
#pragma once

#include "backend/accounts/Account.h"

namespace backend {

class Casino;

std::string photoOf(const Casino& casino, const Account& account);
Value publicProfile(const Casino& casino, const Account& account);  // what everybody at his table may know

}  // namespace backend
