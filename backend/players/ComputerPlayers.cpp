/*
 * Answers for the computer players through the table's events. onTurn() decides at once but only
 * stores the answer with the moment it is due, and advance() plays it when the table's time gets
 * there. Meanwhile onStart() and onMove() keep a fading count of each player's all-ins before the
 * flop, which goes into the next decision.
 */
#include "backend/players/ComputerPlayers.h"

namespace backend {

namespace {

constexpr double MEMORY = 0.85;  // of what was before, hand by hand

}  // namespace

void ComputerPlayers::onStart() {
    rivalsAllIns_ = 0;
    for (const Seat& seat : table_.seats())
        if (seat.inHand) allIns_[seat.player] *= MEMORY;
}

void ComputerPlayers::onMove(const Move& move) {
    due_ = Seat::NEVER;
    if (move.act != Act::ALLIN || !table_.hand()->board().empty()) return;
    // All-in in two hands running gives 0.15, then 0.15 * 0.85 + 0.15 = 0.2775; who always does it
    // nears 1.
    rivalsAllIns_ = allIns_[table_.seats()[static_cast<std::size_t>(move.seat - 1)].player] += 1 - MEMORY;
}

void ComputerPlayers::onTurn(const Turn& turn) {
    const auto temper = tempers_.find(table_.seats()[static_cast<std::size_t>(turn.seat - 1)].player);
    due_ = Seat::NEVER;
    if (temper == tempers_.end()) return;
    Outlook outlook = outlookOf(table_);
    outlook.allIns = outlook.board.empty() ? rivalsAllIns_ : 0;
    answer_ = decide(outlook, temper->second, chance_);
    due_ = table_.now() + answer_.seconds / speed_;
}

void ComputerPlayers::advance(double now) {
    while (due_ < std::min(now, table_.nextMoment())) {  // in time, even if the machine has slept since
        table_.advance(due_);
        answer();
    }
    table_.advance(now);
    if (due_ <= now) answer();
}

void ComputerPlayers::answer() {
    // Cleared before the move, because act() may bring the next turn and with it a new due_.
    due_ = Seat::NEVER;
    table_.act(answer_.act, answer_.amount);
}

}  // namespace backend
