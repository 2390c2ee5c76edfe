// All friends of the player in two pages: what he can do with them, and gifts for them.
#pragma once

#include "poker/core/time/ServerTimeModel.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/social/GameFriendsModel.h"
#include "poker/social/friends/FriendsListMediator.h"
#include "poker/social/friends/SendGiftFriendListMediator.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/widgets/TabFrame.h"

namespace poker {

// The tab frame and both lists are pieces of one content layer. Member initializers run in the
// order of declaration, so the frame is added first and the lists after it.
class FriendsPopupView : public BasePopupView {
public:
    const Ref<TabFrame> tabFrame = addPiece(*contentLayer_, make<TabFrame>());
    const Ref<FriendsListView> friendsListView = addPiece(*contentLayer_, make<FriendsListView>());
    const Ref<SendGiftFriendListView> sendGiftFriendListView = addPiece(*contentLayer_, make<SendGiftFriendListView>());

protected:
    void initialize() override;
};

// Pairs each list of the view with a mediator of its own, and holds the friends model and the
// server time for both pages.
class FriendsPopupMediator : public PopupOf<FriendsPopupView> {
public:
    explicit FriendsPopupMediator(const FriendsPopupParamsVO& params) : params_(params) {}

protected:
    void initialize() override;

private:
    void checkParams() const;
    void onTab(const std::string& label);
    void onFriends();
    void onProfile(const Ref<FriendDescription>& who);

    // A copy of its own, so the popup does not depend on how long the caller keeps the parameters.
    const FriendsPopupParamsVO params_;
    Ref<FriendsListMediator> friendsList_;
    // Gets its friends through setFriendDescriptions, and its gift button stays hidden until then.
    Ref<SendGiftFriendListMediator> gifts_;
    Inject<GameFriendsModel> gameFriends_;
    Inject<IServerTimeModel> serverTime_;
};

}  // namespace poker
