// One line that a client sends to a table or to the manager of a kind of tables.
#pragma once

#include "backend/dealer/Pots.h"

namespace backend {

struct Command {
    explicit Command(std::string_view line);  // "# raise 200", "# jumpin reserve 3 buyin 5000 0 1"

    std::string verb, text;      // text: all that stands behind the verb
    std::optional<int> seat;     // behind "reserve"
    std::optional<Chips> chips;  // behind a verb or "buyin"; none when it cannot be read
    bool refills = false, rebuys = false;
};

std::optional<Chips> chipsOf(double amount);  // whole, above 0 and not beyond all measure

}  // namespace backend
