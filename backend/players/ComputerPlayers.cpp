#include "backend/players/ComputerPlayers.h"

namespace backend {

void ComputerPlayers::onTurn(const Turn& turn) {
    const auto temper = tempers_.find(table_.seats()[static_cast<std::size_t>(turn.seat - 1)].player);
    due_ = Seat::NEVER;
    if (temper == tempers_.end()) return;
    answer_ = decide(outlookOf(table_), temper->second, chance_);
    due_ = table_.now() + answer_.seconds / speed_;
}

void ComputerPlayers::advance() {
    if (due_ > table_.now()) return;
    due_ = Seat::NEVER;
    table_.act(answer_.act, answer_.amount);
}

}  // namespace backend
