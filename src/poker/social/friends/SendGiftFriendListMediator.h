// Free gifts for friends: spins or chips, as the game's settings say.
#pragma once

#include "poker/server/http/ServerConnector.h"
#include "poker/social/friends/FriendsListView.h"

namespace poker {

class SendGiftFriendListMediator : public Object {
public:
    explicit SendGiftFriendListMediator(const Ref<SendGiftFriendListView>& view) : view_(view) {}
    void init() override;
    void setFriendDescriptions(FriendDescriptions friends);
    void refreshViewPort();

private:
    void onSend(const Ref<FriendDescription>& who);
    void onSendToAll();
    void refreshButton();

    const Ref<SendGiftFriendListView> view_;
    FriendDescriptions friends_;
    Inject<ServerConnector> serverConnector_;
};

}  // namespace poker
