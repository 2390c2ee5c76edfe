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
    const Ref<FriendList> list;

    PlayWithFriendsPopupView();

protected:
    void initialize() override;
    void drawCloseButton() override;
};

class PlayWithFriendsPopupMediator : public PopupMediator {
public:
    void init() override;
    void free() override;

protected:
    void initialize() override;

private:
    using Row = Ref<PlayWithFriendItemListDescription>;
    void onFriends();
    void build();
    void refresh();
    void askForFriends() { gameFriends_->updateFriendsData(); }
    void stopWaiting() { view_->setWaitingAnimation(false); }

    void onJoin(const Row& who);
    void onInvite(const Row& who);
    void onShow(const Row& who);

    Ref<PlayWithFriendsPopupView> view_;
    FriendDescriptions friends_;
    bool isBuilt_ = false;
    loop::Timer refresh_;
    Inject<GameFriendsModel> gameFriends_;
    Inject<FriendsModel> friendsModel_;
    Inject<InviteSNFriendToGameService> invitations_;
    Inject<PokerModel> pokerModel_;
    Inject<IServerTimeModel> serverTime_;
};

}  // namespace poker
