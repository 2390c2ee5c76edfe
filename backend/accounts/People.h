// How people come to the casino: guests, and the computer players who keep them company.
#pragma once

#include "backend/accounts/Account.h"
#include "backend/players/Mind.h"

namespace backend {

class Casino;

Account& newGuest(Casino& casino, std::string_view device);
Account& newComputerPlayer(Casino& casino);
// Who plays under this name of the social network; a computer player when it is one of its made-up people.
Account* findSocialPlayer(Casino& casino, const std::string& socialId);
Temper temperOf(const Casino& casino, const Account& computer);

}  // namespace backend
