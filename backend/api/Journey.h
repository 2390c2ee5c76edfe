// The journey of 30 missions, ten for each star.
#pragma once

#include "backend/api/Deeds.h"

namespace backend {

class Account;
class Casino;

void countForJourney(Casino& casino, Account& account, const Deed& deed);
void skipMission(Casino& casino, Account& account);

}  // namespace backend
