// What the house celebrates: the first row of data/calendar.json that holds the day, else an ordinary week.
#pragma once

#include "backend/api/EventKind.h"

namespace backend {

class Account;
class Casino;
class Settings;

struct Season {
    std::string name = {};          // of its row; empty in an ordinary week
    EventKind event = {};           // without a type none runs
    std::int64_t from = 0, to = 0;  // seconds
    bool hasPuzzles = false, doublesSlot = false, hasNotice = false;
    Value look = Value::map();  // menu, music, cards and labels
};

// Of the day on which this second lies, or the one that the setting "season" wants.
Season seasonOf(const Settings& settings, std::int64_t time);
Season seasonOf(const Casino& casino);

// In his first two days a player sees nothing that only purchases move, unless the setting "season" asks for it.
bool isNewcomer(const Casino& casino, const Account& account);

}  // namespace backend
