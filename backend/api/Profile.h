// What a player shows of himself.
#pragma once

#include "backend/accounts/Account.h"

namespace backend {

class Casino;

std::string photoOf(const Casino& casino, const Account& account);
Value publicProfile(const Casino& casino, const Account& account);  // what everybody at his table may know
Value profileCard(const Casino& casino, const Account& account);    // what he shows to whoever taps him
Value userAvatars(const Casino& casino, const Account& account);    // addresses by id
Value allAvatars(const Casino& casino, const Account& account);     // with those that he has bought

}  // namespace backend
