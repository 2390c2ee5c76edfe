// All friends of the player in two pages: what he can do with them, and gifts for them.
#pragma once

#include "poker/core/time/ServerTimeModel.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/social/GameFriendsModel.h"
#include "poker/social/friends/FriendsListMediator.h"
#include "poker/social/friends/SendGiftFriendListMediator.h"
#include "poker/toolkit/widgets/TabFrame.h"

namespace poker {

class FriendsPopupView : public BasePopupView {
public:
    const Ref<TabFrame> tabFrame = make<TabFrame>();
    const Ref<FriendsListView> friendsListView = make<FriendsListView>();
    const Ref<SendGiftFriendListView> sendGiftFriendListView = make<SendGiftFriendListView>();

protected:
    void initialize() override;
    void drawCloseButton() override;
};

class FriendsPopupMediator : public PopupMediator {
public:
    explicit FriendsPopupMediator(const FriendsPopupParamsVO& params) : params_(params) {}
    void init() override;
    void free() override;

protected:
    void initialize() override;

private:
    void checkParams() const;
    void onTab(const std::string& label);
    void onFriends();
    void stopWaiting() { view_->setWaitingAnimation(false); }

    const FriendsPopupParamsVO params_;
    Ref<FriendsPopupView> view_;
    Ref<FriendsListMediator> friendsList_;
    Ref<SendGiftFriendListMediator> gifts_;
    Inject<GameFriendsModel> gameFriends_;
    Inject<IServerTimeModel> serverTime_;
};

}  // namespace poker
