// Whom the player could play with: he joins friends at their tables and calls others to his own.
#pragma once

#include "poker/core/time/ServerTimeModel.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/social/GameFriendsModel.h"
#include "poker/social/InviteSNFriendToGameService.h"
#include "poker/social/friends/FriendList.h"
#include "poker/social/friends/PlayWithFriendItemListDescription.h"

namespace poker {

class PlayWithFriendsPopupView : public BasePopupView {
public:
    PlayWithFriendsPopupView();
    // Public so that the mediator can listen to the rows' events and hand over the friends.
    const Ref<FriendList> list;

protected:
    void initialize() override;
};

class PlayWithFriendsPopupMediator : public PopupOf<PlayWithFriendsPopupView> {
protected:
    void initialize() override;

private:
    using Row = Ref<PlayWithFriendItemListDescription>;
    void onFriends();
    void build();
    void refresh();
    // The answer comes as the model's update event and ends in onFriends.
    void askForFriends() { gameFriends_->updateFriendsData(); }

    void onJoin(const Row& who);
    void onInvite(const Row& who);
    void onShow(const Row& who);

    // Friends in the game first, then those from the social network. Filled once by build; refresh
    // changes the descriptions but not their order or number.
    FriendDescriptions friends_;
    // Turns true with the first answer that finds the view initialized, and separates build from
    // refresh.
    bool isBuilt_ = false;
    Inject<GameFriendsModel> gameFriends_;
    Inject<FriendsModel> friendsModel_;
    Inject<InviteSNFriendToGameService> invitations_;
    Inject<PokerModel> pokerModel_;
    Inject<IServerTimeModel> serverTime_;
};

}  // namespace poker
