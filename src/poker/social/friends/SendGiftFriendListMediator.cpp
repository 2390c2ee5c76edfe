/*
 * Sends free gifts to one friend or to all of them. The owner hands over the friends, which are
 * sorted, numbered and shown; the rows' SELECT event and the button for all then lead to the
 * server, the tracker and tellOfGifts. The descriptions hold who has got a gift, and the
 * visibility of the button for all is derived from them after each change.
 */
#include "poker/social/friends/SendGiftFriendListMediator.h"

#include "poker/core/FlashVars.h"
#include "poker/social/FriendGifts.h"
#include "poker/social/friends/SendGiftFriendListItemRenderer.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void SendGiftFriendListMediator::init() {
    const auto& toAll = view_->sendFreeSpinsToAllButton;
    toAll->setLabel(Strings::getString(
        inject<FlashVars>()->getBoolean("free_spins_enabled") ? "send_free_spins_to_all" : "send_free_chips_to_all"));
    toAll->addEventListener(kit::TRIGGERED, on(this, &SendGiftFriendListMediator::onSendToAll));
    // There are no friends yet, so there is nobody to send to; refreshButton decides once they are
    // set.
    toAll->setVisible(false);
    view_->list->addEventListener(SendGiftFriendListItemRenderer::SELECT,
                                  on(this, &SendGiftFriendListMediator::onSend));
}

void SendGiftFriendListMediator::setFriendDescriptions(FriendDescriptions friends) {
    friends_ = std::move(friends);
    refreshButton();
    refreshViewPort();
}

void SendGiftFriendListMediator::refreshViewPort() {
    std::ranges::stable_sort(friends_, {}, &FriendDescription::wealthOrder);
    // The numbers follow the sorted order, so they must be given after the sort and before the
    // list is shown.
    for (int index = 0; const auto& who : friends_) who->index = index++;
    view_->list->show(friends_);
}

void SendGiftFriendListMediator::refreshButton() {
    view_->sendFreeSpinsToAllButton->setVisible(
        std::ranges::any_of(friends_, [](const auto& who) { return who->canSendGift && !who->sendedFreeSpins(); }));
}

void SendGiftFriendListMediator::onSend(const Ref<FriendDescription>& who) {
    // Marked before refreshButton runs, which would otherwise still count this friend and leave
    // the button for all.
    who->setSendedFreeSpins();
    serverConnector_->gifts_sendGift({who->friendProfileVO()->userId}, freeGiftId());
    Tracker::track("send_free_spins", FRIENDS_PLACE);
    refreshButton();
    tellOfGifts({who->friendProfileVO()});
}

void SendGiftFriendListMediator::onSendToAll() {
    Records<FriendProfileVO> receivers;
    for (const auto& who : friends_) {
        if (!who->canSendGift) continue;
        who->setSendedFreeSpins();
        receivers.push_back(who->friendProfileVO());
    }
    refreshButton();
    // The request names no friends; the receivers gathered above are only for tellOfGifts.
    serverConnector_->gifts_sendGiftAllFriends(freeGiftId());
    Tracker::track("send_free_spins_to_all", FRIENDS_PLACE);
    tellOfGifts(receivers);
}

}  // namespace poker
