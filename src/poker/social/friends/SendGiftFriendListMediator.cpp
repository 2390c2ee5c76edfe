#include "poker/social/friends/SendGiftFriendListMediator.h"

#include "poker/social/friends/SendGiftFriendListItemRenderer.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/Tracker.h"

namespace poker {

static constexpr std::string_view FRIENDS_GIFTS = "friends_popup";

void SendGiftFriendListMediator::init() {
    const auto& toAll = view_->sendFreeSpinsToAllButton;
    toAll->setLabel(Strings::getString(isOfSpins() ? "send_free_spins_to_all" : "send_free_chips_to_all"));
    toAll->addEventListener(kit::TRIGGERED, on(this, &SendGiftFriendListMediator::onSendToAll));
    toAll->setVisible(false);
    view_->list->addEventListener(SendGiftFriendListItemRenderer::SELECT,
                                  on(this, &SendGiftFriendListMediator::onSend));
    view_->list->addEventListener(BaseFriendListItem::SHOW_FRIEND_INFO_EVENT,
                                  on(this, &SendGiftFriendListMediator::onProfile));
}

void SendGiftFriendListMediator::setFriendDescriptions(FriendDescriptions friends) {
    friends_ = std::move(friends);
    refreshButton();
    refreshViewPort();
}

void SendGiftFriendListMediator::refreshViewPort() {
    std::ranges::stable_sort(friends_, {}, &FriendDescription::wealthOrder);
    for (int index = 0; const auto& who : friends_) who->index = index++;
    view_->list->show(friends_);
}

void SendGiftFriendListMediator::refreshButton() {
    view_->sendFreeSpinsToAllButton->setVisible(
        std::ranges::any_of(friends_, [](const auto& who) { return who->canSendGift && !who->sendedFreeSpins(); }));
}

void SendGiftFriendListMediator::onSend(const Ref<FriendDescription>& who) {
    who->setSendedFreeSpins();
    serverConnector_->gifts_sendGift({who->friendProfileVO().userId}, giftId());
    Tracker::track("send_free_spins", FRIENDS_GIFTS);
    refreshButton();
    tellInSocialNetwork({who});
}

void SendGiftFriendListMediator::onSendToAll() {
    FriendDescriptions receivers;
    std::ranges::copy_if(friends_, std::back_inserter(receivers), &FriendDescription::canSendGift);
    for (const auto& who : receivers) who->setSendedFreeSpins();
    refreshButton();
    serverConnector_->gifts_sendGiftAllFriends(giftId());
    Tracker::track("send_free_spins_to_all", FRIENDS_GIFTS);
    tellInSocialNetwork(receivers);
}

void SendGiftFriendListMediator::tellInSocialNetwork(const FriendDescriptions& friends) {
    std::vector<std::string> ids;
    for (const auto& who : friends)
        if (who->friendProfileVO().type == FriendType::getCurrentUserType())
            ids.push_back(who->friendProfileVO().socId);
    if (ids.empty()) return;
    sendRequestsService_->sendRequests(ids, Strings::getString("inbox_send_back_request_title"),
                                       Strings::getString("inbox_send_back_request_message"));
}

void SendGiftFriendListMediator::onProfile(const Ref<FriendDescription>& who) {
    openFriendProfile(*who, FRIENDS_GIFTS);
}

}  // namespace poker
