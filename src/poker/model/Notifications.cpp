/*
 * Turns changes in the player's data and among his friends into the numbers on the badges. A badge
 * works out its count when an event that concerns it arrives and passes it to setValueCount(), the
 * one place where the count is limited and stored. The slot badge can be stopped and started
 * again, and counts anew when it starts, because it heard nothing in between.
 */
#include "poker/model/Notifications.h"

#include "platform/base/Numbers.h"
#include "poker/model/DataModel.h"
#include "poker/social/GameFriendsModel.h"

namespace poker {

void BaseNotifications::addToSignal(const Handler& handler) {
    changed_.add(handler);
    changed_.dispatch(count_);
}

void BaseNotifications::setValueCount(double count) {
    if (count < MIN_COUNT_NOTIFICATIONS) count = MIN_COUNT_NOTIFICATIONS;
    if (count > MAX_COUNT_NOTIFICATIONS) count = MAX_COUNT_NOTIFICATIONS;
    // Compared after limiting, so going from 1200 to 1100 stays at 999 and is not told again. The
    // first count differs from the unset NaN, so even 0 is told.
    if (count == count_) return;
    count_ = count;
    changed_.dispatch(count);
}

void InboxNotifications::init() {
    dataModel_->addEventListener(DataModelEventType::REQUESTS_UPDATED, on(this, &InboxNotifications::countRequests));
    dataModel_->addEventListener(DataModelEventType::PROMO_INBOX_UPDATED, on(this, &InboxNotifications::showCount));
}

void InboxNotifications::initRequestCount(double count) {
    requests_ = base::toInt32(count);
    showCount();
}

void InboxNotifications::addRequest() {
    ++requests_;
    showCount();
}

void InboxNotifications::removeRequest() {
    --requests_;
    showCount();
}

void InboxNotifications::countRequests() {
    const auto waits = [](const auto& request) {
        return !request->collected && request->type != RequestType::INVITE_BY_TABLE;
    };
    requests_ = static_cast<double>(std::ranges::count_if(dataModel_->requestVOs, waits));
    showCount();
}

void InboxNotifications::showCount() {
    // The limited number is kept: one removal too many at 0 stays 0, and the next request counts
    // as 1.
    requests_ = std::max(requests_, 0.0);
    setValueCount(requests_ + (dataModel_->promoInboxVO ? 1 : 0));
}

void FriendsNotifications::init() {
    friends_->addEventListener(GameFriendsModel::EVENT_UPDATE_FRIENDS_ONLINE,
                               on(this, &FriendsNotifications::initFriendsOnlineCount));
}

void SlotNotifications::init() {
    for (const auto event : {DataModelEventType::SPINS_UPDATED, DataModelEventType::FREE_SPINS_UPDATED})
        dataModel_->addEventListener(event, on(this, &SlotNotifications::countSpins));
    if (dataModel_->userId) countSpins();  // nobody asked for this badge before the login
}

void SlotNotifications::startUpdate() {
    init();
    countSpins();
}

void SlotNotifications::stopUpdate() {
    for (const auto event : {DataModelEventType::SPINS_UPDATED, DataModelEventType::FREE_SPINS_UPDATED})
        dataModel_->removeEventListener(event, on(this, &SlotNotifications::countSpins));
}

// Widened to double before the sum, which therefore cannot overflow an int.
void SlotNotifications::countSpins() { setValueCount(double(dataModel_->freeSpins) + dataModel_->spins); }

}  // namespace poker
