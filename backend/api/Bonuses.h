// What the house gives every hour, every day, and once for a favour.
#pragma once

#include "backend/api/Call.h"

namespace backend {

// Into his inbox, once a day: at his first login data, or when the day begins or he comes back while the game is open.
void payDailyBonus(Casino& casino, Account& account, bool isHere = false);
void addBonusNews(Call& call);                        // the next step, if he got it while the game was open
void helpTheBroke(Casino& casino, Account& account);  // who has next to nothing gets something in his inbox
void remindOfHelp(Casino& casino, Account& account);  // at the table, where a window may have hidden it
Value bonusesOf(const Casino& casino, const Account& account);
void addTasks(Call& call);                   // "freeChips" and "collectAll"
void countInvited(Call& call, int friends);  // whom he had not invited before

}  // namespace backend
