// Fetches the leaderboard, again at the end of each day, and leads from it to players and tournaments.
#pragma once

#include "poker/leaderboard/LeaderboardSystem.h"
#include "poker/leaderboard/LeaderboardView.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

class BaseLeaderboardListItem;

class LeaderboardMediator : public PopupOf<LeaderboardView> {
public:
    explicit LeaderboardMediator(const LeaderboardPopupParamsVO& params) : startOpenTab_(params.startOpenTab) {}
    void free() override;

protected:
    void initialize() override;

private:
    void request();
    void showLeaderboard();
    void onTimer(double secondsLeft);
    void onTab(const std::string& label);
    void onPlayer(const Ref<BaseLeaderboardListItem>& row);
    void onOpenTournaments();

    const int startOpenTab_;
    RequestId request_ = 0;

    Inject<IDataModelReader> dataModel_;
    Inject<ServerConnector> serverConnector_;
    Inject<LeaderboardSystem> leaderboardSystem_;
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
