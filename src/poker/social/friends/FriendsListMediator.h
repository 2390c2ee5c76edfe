// The player's friends, and those who want to be: he joins them, calls them into the game or ends the friendship.
#pragma once

#include "poker/model/Notifications.h"
#include "poker/popups/PopupManager.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/social/GameFriendsModel.h"
#include "poker/social/friends/FriendsListView.h"

namespace poker {

class FriendsListMediator : public Object {
public:
    // The callback takes the player to a table: (manager id, croupier id).
    FriendsListMediator(const Ref<FriendsListView>& view, const Handler& joinCallback)
        : view_(view), joinCallback_(joinCallback) {}
    void init() override;
    void setFriendDescriptions(FriendDescriptions friends);
    void refreshViewPort();

private:
    void onAction(const Ref<FriendDescription>& who);
    void join(const FriendDescription& who);
    void remove(const Ref<FriendDescription>& who);
    void onDeleteCheck();
    void onInviteMore();
    void markForDeletion();

    const Ref<FriendsListView> view_;
    const Handler joinCallback_;
    FriendDescriptions friends_;
    Inject<ServerConnector> serverConnector_;
    Inject<GameFriendsModel> gameFriends_;
    Inject<FriendsNotifications> friendsNotifications_;
    Inject<PopupManager> popupManager_;
    Inject<ISoundManager> soundManager_;
};

}  // namespace poker
