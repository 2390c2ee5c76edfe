// The players of a day by their biggest pot or by the hands they have won: today, or yesterday with its winners.
#pragma once

#include "poker/core/time/ServerTimeModel.h"
#include "poker/leaderboard/LastWinnersComponent.h"
#include "poker/leaderboard/LeaderboardPage.h"
#include "poker/leaderboard/TodayResultsComponent.h"

namespace poker {

class LeaderboardTabView : public LeaderboardPage {
public:
    static constexpr std::string_view BIGGEST_POT_TYPE = "biggestPotType", HANDS_WON_TYPE = "handsWonType";

    explicit LeaderboardTabView(std::string_view type);

    void setLeaderboardResultsVO(const Ref<const LeaderboardResultsVO>& results);  // the list follows with updateList()
    void setRemainingTime(double seconds) { today_->setRemainingTime(seconds); }
    void updateList() override;

    bool lastWinnersState() const { return lastWinnersState_; }
    void setLastWinnersState(bool lastWinners);

protected:
    void initialize() override;

private:
    void onToday() { choose(false, "click_today_result_btn"); }
    void onLastWinners() { choose(true, "click_last_winner_btn"); }
    void choose(bool lastWinners, std::string_view event);

    const std::string type_;
    Ref<const LeaderboardResultsVO> results_;
    bool lastWinnersState_ = false;
    const Ref<TodayResultsComponent> today_ = make<TodayResultsComponent>();
    const Ref<LastWinnersComponent> yesterday_;
    Ref<MButton> todayButton_, lastWinnersButton_;
    Inject<IServerTimeModel> serverTime_;
};

}  // namespace poker
