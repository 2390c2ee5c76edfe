/*
 * Shows one ranking for two days, with a button to switch between them. The results are kept
 * whole, so a switch refills the list from memory without asking the server. New results update
 * both panels at once, whichever is visible.
 */
#include "poker/leaderboard/LeaderboardTabView.h"

#include "poker/leaderboard/LeaderboardListItem.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

LeaderboardTabView::LeaderboardTabView(std::string_view type)
    : LeaderboardPage([isMoney = type == BIGGEST_POT_TYPE] { return make<LeaderboardListItem>(isMoney); }),
      type_(type),
      yesterday_(make<LastWinnersComponent>(type == BIGGEST_POT_TYPE ? "leaderboard_biggets_pot"
                                                                     : "leaderboard_hands_won_last_winners")) {}

void LeaderboardTabView::initialize() {
    LeaderboardPage::initialize();
    // Both panels lie at the same spot, and setLastWinnersState() shows one of them at a time.
    for (const Ref<display::Container>& panel :
         {Ref<display::Container>(today_), Ref<display::Container>(yesterday_)}) {
        panel->setTouchable(false);
        addPiece(*this, panel, {.x = COLUMN_X, .y = 176});
    }
    todayButton_ = addButton(on(this, &LeaderboardTabView::onToday), "leaderboard_today_results",
                             "LeaderboardTabView.TODAY_RESULT_BUTTON_STYLE");
    lastWinnersButton_ = addButton(on(this, &LeaderboardTabView::onLastWinners), "leaderboard_last_winners",
                                   "LeaderboardTabView.LAST_WINNERS_BUTTON_STYLE");
    setLastWinnersState(lastWinnersState_);
}

void LeaderboardTabView::setLeaderboardResultsVO(const Ref<const LeaderboardResultsVO>& results) {
    results_ = results;
    today_->setBonus(results->todayLeadersVO->bonus);
    // Worked out here so that the countdown need not wait for the next TIMER event: expires 5000
    // at server time 4400 gives 600 seconds.
    setRemainingTime(results->todayLeadersVO->expires - serverTime_->getServerTime());
    yesterday_->setYesterdayLeadersVO(*results->yesterdayLeadersVO);
}

void LeaderboardTabView::updateList() {
    // A tab can be chosen before the first answer has come; the list then stays as it is.
    if (!results_) return;
    showRows(lastWinnersState_ ? results_->yesterdayLeadersVO->ratingVOs : results_->todayLeadersVO->ratingVOs);
}

void LeaderboardTabView::setLastWinnersState(bool lastWinners) {
    lastWinnersState_ = lastWinners;
    // Without buttons the page is not built yet. The flag is kept, and initialize() applies it at
    // its end.
    if (!todayButton_) return;
    today_->setVisible(!lastWinners);
    yesterday_->setVisible(lastWinners);
    todayButton_->setVisible(lastWinners);
    lastWinnersButton_->setVisible(!lastWinners);
}

void LeaderboardTabView::choose(bool lastWinners, std::string_view event) {
    // The state comes first, because updateList() picks the day by it.
    setLastWinnersState(lastWinners);
    updateList();
    Tracker::track(event, PLACE, Value::map({{"tab", type_}}));
}

}  // namespace poker
