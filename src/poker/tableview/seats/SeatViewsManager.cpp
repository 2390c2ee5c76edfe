/*
 * Keeps the seat views of a table in a vector ordered by place on the screen, and maps server seat
 * numbers onto it through zero_, the number shown at index 0. Seats come from a pool in add() and
 * go back to it in clear(), which add() and dispose() run first. A change of the common state goes
 * through refresh(), where stateOf() decides whether a seat takes it or keeps its own. Taps on the
 * seat buttons arrive in onTriggered() and leave as bubbling events.
 */
#include "poker/tableview/seats/SeatViewsManager.h"

#include "platform/motion/Clock.h"
#include "poker/table/TableEntity.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void SeatViewsManager::add(int numSits) {
    clear();
    for (const SeatInfo& info : positions_->getSeatPositions(numSits)) {
        const auto seat = seats_.emplace_back(addAt(*this, pool_.from(), info));
        seat->info = info;
        seat->setSitPos(info.sitX, info.sitY);
        seat->bet = addAt(*this, betViews_->createBetView(), {info.betX, info.betY});
        seat->bet->setTextPosition(info.betTextPosition);
        // The handler carries the index and not the seat number, because setZero() changes the
        // number while the seat keeps its index.
        const Handler onButton = on(this, &SeatViewsManager::onTriggered).with(seats_.size() - 1);
        for (const auto& button : {seat->buttonInvite(), seat->buttonReserve(), seat->buttonSit()})
            button->addEventListener(kit::TRIGGERED, onButton);
    }
    refresh();
}

void SeatViewsManager::clear() {
    // seats_ is emptied before the loop, so code that runs during it finds no seats here.
    for (const auto& seat : std::exchange(seats_, {})) {
        seat->clear();
        seat->bet->removeFromParent();
        pool_.to(seat);
    }
    zero_ = 1;
}

void SeatViewsManager::clearBets() {
    for (const auto& seat : seats_) seat->bet->clear();
}

Ref<SeatView> SeatViewsManager::getSeat(int seatNumber) const {
    // With five seats and zero_ at 3, seat 1 is -2 steps away and wraps to index 3.
    // getSeatNumber() goes back: 3 + 3 is 6, which wraps to 1.
    const int steps = seatNumber - zero_, index = steps < 0 ? steps + numSits() : steps;
    return index >= 0 && index < numSits() ? seats_[static_cast<std::size_t>(index)] : nullptr;
}

int SeatViewsManager::getSeatNumber(const SeatView* seat) const {
    const auto found = std::ranges::find(seats_, seat, &Ref<SeatView>::get);
    if (found == seats_.end()) return -1;
    const int number = static_cast<int>(found - seats_.begin()) + zero_;
    return number > numSits() ? number - numSits() : number;
}

// The marks of reserved seats go where the seats go.
void SeatViewsManager::setZero(int seatNumber) {
    // The numbers must be read before zero_ changes, and the marks lifted too, since stateOf()
    // leaves a reserved seat as it is.
    std::vector<int> reserved;
    for (const auto& seat : seats_)
        if (seat->state() == SeatView::RESERVED_STATE) reserved.push_back(getSeatNumber(seat.get()));
    for (const int other : reserved) refreshSeatState(other);
    if (!reserved.empty()) refresh();
    zero_ = seatNumber;
    for (const int other : reserved)
        if (other != seatNumber) reserve(other);
}

void SeatViewsManager::setState(std::string_view state) {
    if (state_ == state) return;
    state_ = state;
    refresh();
}

void SeatViewsManager::refresh() {
    if (state_.empty()) return;
    for (const auto& seat : seats_) seat->setState(stateOf(*seat));
}

std::string_view SeatViewsManager::stateOf(const SeatView& seat) const {
    const bool isInvite = state_ == INVITE_STATE, isDash = tableModel_ && tableModel_->isDashPoker();
    const bool isStarted = tableModel_ && tableModel_->isTournamentStart();
    // These seats keep their own state through a refresh; an invisible one does so only in a
    // started tournament or while a dash table invites.
    if (seat.state() == SeatView::RESERVED_STATE || seat.state() == SeatView::FAKE_FRIEND_INVITE_STATE ||
        (seat.state() == SeatView::INVISIBLE_STATE && (isStarted || (isInvite && isDash))))
        return seat.state();
    const bool isClosed = isDash || (tableModel_ && tableModel_->isTournament());
    return isInvite && isClosed ? SeatView::INVISIBLE_STATE : std::string_view(state_);
}

void SeatViewsManager::setSeatState(int seatNumber, std::string_view state) {
    if (const auto seat = getSeat(seatNumber); seat && !state.empty()) seat->setState(state);
}

void SeatViewsManager::onTriggered(std::size_t index) {
    // The seat is copied out of seats_ because a listener of the first event may rebuild the
    // vector. Its state is read again afterwards for the same reason.
    const Ref<SeatView> seat = seats_[index];
    if (seat->state() == SeatView::SIT_STATE) bubble(RESERVE_SEAT, getSeatNumber(seat.get()));
    if (seat->state() != SeatView::INVITE_STATE || !seat->buttonInvite()->touchable()) return;
    seat->buttonInvite()->setTouchable(false);
    bubble(INVITE_FRIEND_IN_GAME);
    motion::mainClock().delayCall(on(this, &SeatViewsManager::unlockInvite).with(seat), 3);
}

void SeatViewsManager::unlockInvite(const Ref<SeatView>& seat) {
    // The call comes later, when the seat may have moved on to another state.
    if (seat->state() == SeatView::INVITE_STATE) seat->buttonInvite()->setTouchable(true);
}

void SeatViewsManager::dispose() {
    clear();
    tableModel_ = nullptr;
    Container::dispose();
}

}  // namespace poker
