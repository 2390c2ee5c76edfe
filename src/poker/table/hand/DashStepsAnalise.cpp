/*
 * Holds back the fold of a player who left during a hand until the turn has gone past his seat.
 * setCurrentStepPlace walks the seats between the previous turn and the new one, and showAllFolds
 * walks the whole table. Both call showFold, which raises the events and forgets the player.
 */
#include "poker/table/hand/DashStepsAnalise.h"

#include "poker/table/TableEntity.h"

namespace poker {

void DashStepsAnalise::setCurrentStepPlace(const Ref<PlayerEntity>& player) {
    if (player == last_) return;
    const Ref<PlayerEntity> last = std::exchange(last_, player);
    const Ref<TableEntity> table = table_.lock();
    if (!last || !table) return;
    const int seats = table->numSits();
    int seat = last->seatNumber;
    for (int step = 0; step < seats; ++step) {
        // Seats count from 1 and wrap: at six seats, a turn going from 5 to 2 visits 6 and 1.
        seat = seat < seats ? seat + 1 : 1;
        if (seat == player->seatNumber) return;
        showFold(*table, seat);
    }
}

void DashStepsAnalise::showAllFolds() {
    const Ref<TableEntity> table = table_.lock();
    for (int seat = 1; table && seat <= table->numSits(); ++seat) showFold(*table, seat);
}

void DashStepsAnalise::addLeavePlayer(const Ref<PlayerEntity>& player) {
    if (!player->isYou() && !isInLeavePlayersList(player)) leavers_.push_back(player);
}

bool DashStepsAnalise::isInLeavePlayersList(const Ref<PlayerEntity>& player) const {
    return std::ranges::find(leavers_, player) != leavers_.end();
}

void DashStepsAnalise::showFold(TableEntity& table, int seatNumber) {
    const auto leavers = leavers_;  // who listens may forget them all
    for (const Ref<PlayerEntity>& player : leavers) {
        if (player->seatNumber != seatNumber || !isInLeavePlayersList(player)) continue;
        table.emit(TableToViewEvent::FOLD, player);
        // Taken off between the two events, so listeners of FREE_SEAT no longer find him in the
        // list.
        std::erase(leavers_, player);
        table.emit(TableToViewEvent::FREE_SEAT, SeatFreed{player, seatNumber});
    }
}

}  // namespace poker
