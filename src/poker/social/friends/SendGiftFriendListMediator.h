// Free gifts for friends: spins or chips, as the game's settings say.
#pragma once

#include "poker/core/FlashVars.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/social/ISendRequestsService.h"
#include "poker/social/friends/FriendsListView.h"

namespace poker {

class SendGiftFriendListMediator : public Object {
public:
    explicit SendGiftFriendListMediator(const Ref<SendGiftFriendListView>& view) : view_(view) {}
    void init() override;
    void setFriendDescriptions(FriendDescriptions friends);
    void refreshViewPort();

private:
    bool isOfSpins() const { return flashVars_->getBoolean("free_spins_enabled"); }
    std::string giftId() const { return isOfSpins() ? "default" : "free_chips"; }
    void onSend(const Ref<FriendDescription>& who);
    void onSendToAll();
    void onProfile(const Ref<FriendDescription>& who);
    void refreshButton();
    void tellInSocialNetwork(const FriendDescriptions& friends);

    const Ref<SendGiftFriendListView> view_;
    FriendDescriptions friends_;
    Inject<FlashVars> flashVars_;
    Inject<ServerConnector> serverConnector_;
    Inject<ISendRequestsService> sendRequestsService_;
};

}  // namespace poker
