// Brings requests, friends and the daily bonus into the inbox.
#pragma once

#include "poker/inbox/InboxFreeGiftsTabMediator.h"
#include "poker/inbox/InboxView.h"
#include "poker/model/IVipClubSystem.h"
#include "poker/popups/PopupMediator.h"
#include "poker/server/answers/FlashParamsService.h"

namespace poker {

// Shows nothing until the server has told both the requests and the friends.
class InboxMediator : public PopupOf<InboxView> {
public:
    static constexpr std::string_view DAILY_BONUS_ANIMATION_STEP = "DAILY_BONUS_ANIMATION_STEP";  // shown last
    void free() override;

protected:
    void initialize() override;

private:
    void onRequests() { hasRequests_ = true, build(); }
    void onFriends() { hasFriends_ = true, build(); }
    void build();
    void showDailyBonus();
    void onTab();
    void onVipState();

    Ref<InboxFreeGiftsTabMediator> freeGifts_;
    bool hasRequests_ = false, hasFriends_ = false;

    Inject<ServerConnector> serverConnector_;
    Inject<IDataModelReader> dataModel_;
    Inject<GameFriendsModel> gameFriends_;
    Inject<FlashParamsService> flashParams_;
    Inject<IVipClubSystem> vipClubSystem_;
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
