// What the house gives every hour, every day, and once for a favour.
#pragma once

#include "backend/api/Call.h"

namespace backend {

void payDailyBonus(Casino& casino, Account& account);  // into his inbox, at the first login data of a day
void helpTheBroke(Casino& casino, Account& account);   // who has next to nothing gets something in his inbox
void remindOfHelp(Casino& casino, Account& account);   // at the table, where a window may have hidden it
Value bonusesOf(const Casino& casino, const Account& account);
void addTasks(Call& call);                   // "freeChips" and "collectAll"
void countInvited(Call& call, int friends);  // whom he had not invited before

}  // namespace backend
