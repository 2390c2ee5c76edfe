// Whether the tables agree with the book.
#pragma once

#include "backend/Casino.h"

namespace backend {

// Between two hands every seat shows what the book says. Where it doesn't; empty: everywhere.
inline std::string difference(Casino& casino) {
    for (const Row& row : casino.database.run("SELECT owner, place, chips FROM book WHERE place GLOB 'c*'")) {
        const Croupier* table = casino.floor.find(row.text(1));
        if (table && (table->kind.isTournament() || table->table().phase() == Table::Phase::PLAY)) continue;
        const Seat* seat = table ? table->table().seatOf(row.text(0)) : nullptr;
        if (row.number(2) != (seat ? seat->stack : 0)) return row.text(0) + " at " + row.text(1);
    }
    return "";
}

}  // namespace backend
