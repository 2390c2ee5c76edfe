// How people come to the casino: guests, and the computer players who keep them company.
#pragma once

#include "backend/accounts/Account.h"
#include "backend/players/Mind.h"

namespace backend {

class Casino;

Account& newGuest(Casino& casino, std::string_view device);
Chips suitableStakes(const Casino& casino, Chips chips);  // the highest big blind for a player with so many
// For the tables with this big blind, under a name that none of the others has.
Account& newComputerPlayer(Casino& casino, Chips bigBlind, const std::set<std::string>& names);
// Neither that of all newcomers nor, as long as there is another, one that is worn already.
void chooseFace(Casino& casino, Account& computer, const std::set<std::string>& worn);
void refresh(Casino& casino, Account& computer);  // at the begin of his day
int journeyStep(const Account& account);          // from 1 on, over all stars
// Who plays under this name of the social network; a computer player when it is one of its made-up people.
Account* findSocialPlayer(Casino& casino, const std::string& socialId);
Temper temperOf(const Casino& casino, const Account& computer);

}  // namespace backend
