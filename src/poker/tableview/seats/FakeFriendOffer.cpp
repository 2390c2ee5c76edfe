/*
 * Puts a friend's card on an empty chair once a random wait is over and the user is not seated.
 * Both the end of the wait and later seat changes lead to check, which tests all conditions anew.
 */
#include "poker/tableview/seats/FakeFriendOffer.h"

#include "platform/base/Random.h"
#include "poker/table/TableEntity.h"

namespace poker {

void FakeFriendOffer::restart() {
    constexpr double MINUTE = 60000;
    // A random value of 0.5 gives 7.5 minutes.
    wait_.after(MINUTE * (5 + 5 * base::random().unit()), on(this, &FakeFriendOffer::onWaited));
}

void FakeFriendOffer::onWaited() {
    hasWaited_ = true;
    check();
}

void FakeFriendOffer::check() {
    const auto table = seats_->tableModel();
    if (!isAvailable_ || !hasWaited_ || !table || !table->getPlayerById(PlayerEntity::YOU)) return;
    if (table->isDashPoker() || table->isTournament()) return;

    Ref<SeatView> candidate;  // the card stays where it is
    int empty = 0;
    for (int i = 0; i < seats_->numSits(); ++i) {
        // Seats count from 1, and the last one is looked at first.
        const auto seat = seats_->getSeat(i == 0 ? seats_->numSits() : i);
        if (!seat->visible()) continue;
        if (seat->state() == SeatView::FAKE_FRIEND_INVITE_STATE) candidate = seat;
        if (seat->state() != SeatView::INVITE_STATE && seat->state() != SeatView::SIT_STATE) continue;
        if (++empty == 1 && !candidate) candidate = seat;
    }
    // At least two free chairs besides the card are needed, which also ensures that there is a
    // candidate.
    if (empty < 2 || friendsModel_->notAppFriends().empty()) return;
    candidate->fakeFriendView()->setFbFriendDescription();
    invitations_->onShowFakeFriend();
    candidate->setState(SeatView::FAKE_FRIEND_INVITE_STATE);
}

}  // namespace poker
