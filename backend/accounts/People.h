// How people come to the casino: guests, and the computer players who keep them company.
#pragma once

#include "backend/accounts/Account.h"
#include "backend/players/Mind.h"

namespace backend {

class Casino;

Account& newGuest(Casino& casino, std::string_view device);
Account& newComputerPlayer(Casino& casino);
Temper temperOf(const Casino& casino, const Account& computer);

}  // namespace backend
