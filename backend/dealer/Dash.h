// Dash poker: a new table for every hand. Who has folded need not wait for the others.
#pragma once

#include "backend/dealer/Table.h"

namespace backend::dash {

inline bool isOpen(const Table& table) { return !table.hasBegun() && !table.freeSeats().empty(); }

// Who goes on to the next table now. An absent player stays where he is until he comes back.
inline std::vector<std::string> goingOn(const Table& table) {
    std::vector<std::string> players;
    for (const Seat& seat : table.seats()) {
        const Hand::Player* player = table.inHand(seat);
        const bool isDone = player ? player->folded : table.hasBegun() && !table.hand();
        if (isDone && seat.state == Seat::State::READY) players.push_back(seat.player);
    }
    return players;
}

}  // namespace backend::dash
