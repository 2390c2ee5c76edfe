/*
 * Checks what a player gets for playing and for membership: his place in today's leaderboard, the
 * status view and the daily chips of the club. The first test works on the model alone and plays
 * until the guest wins a hand; the others tap through the game on the screen and wait for the
 * expected view to appear before they go on.
 */
#include "headless/GameOnScreen.h"
#include "headless/HeadlessWorld.h"
#include "poker/leaderboard/LeaderboardListItem.h"
#include "poker/leaderboard/LeaderboardView.h"
#include "poker/lobby/controlpanel/ControlPanelView.h"
#include "poker/lobby/controlpanel/StatusComponent.h"
#include "poker/popups/PopupParams.h"
#include "poker/status/StatusInfoView.h"
#include "poker/table/RateUsService.h"
#include "poker/vip/VipClubCabinetView.h"
#include "poker/vip/VipClubPromoView.h"

namespace poker::ranksTest {
namespace {

struct DayOfPlayTest : HeadlessWorld {};

TEST_F(DayOfPlayTest, WhoHasWonAHandStandsInTheLeaderboard) {
    signIn();
    player->playNow();
    // The leaderboard is asked for only after the log tells of a win, as the rating has to be
    // above 0 in both lists.
    ASSERT_TRUE(runUntil([&] { return road->text.find(": Guest wins") != std::string::npos; }));
    inject<ServerConnector>()->getRating();
    ASSERT_TRUE(runUntil([&] { return player->model().leaderboardVO() != nullptr; }));
    const auto& board = player->model().leaderboardVO();
    for (const auto& results : {board->biggestWin, board->handsWon}) {
        const auto& rows = results->todayLeadersVO->ratingVOs;
        EXPECT_GT(rows.size(), 5U) << "others play too";
        EXPECT_TRUE(std::ranges::any_of(rows, [&](const auto& row) {
            return base::text(row->payload, "id") == player->model().userId() && row->rating > 0;
        }));
    }
}

struct RanksTest : GameOnScreen {
    // Runs the game until at least one view of the type is found, and gives false when the time is
    // up.
    template <class T> bool comes() {
        return runUntil([] { return !find<T>().empty(); });
    }
};

TEST_F(RanksTest, TheLobbyLeadsToTheLeaderboardAndToTheStatuses) {
    closePopups();
    press(ControlPanelView::LEADERS_BUTTON_STYLE);
    EXPECT_TRUE(comes<LeaderboardListItem>());
    closePopups();
    tap(*find<StatusComponent>().at(0));
    EXPECT_TRUE(comes<StatusInfoView>());
    EXPECT_TRUE(runUntil([] { return sees("0 / 1,000"); }));
}

// From the offer to the felt of the club, and the first chips of the day.
TEST_F(RanksTest, ANewMemberOfTheClubCollectsHisChips) {
    closePopups();
    inject<PopupManager>()->openPopup("vip-club-popup", VipClubPopupVO{"profile_vip"});
    ASSERT_TRUE(comes<VipClubPromoView>());
    advance(1000);
    // Read before the membership is bought, so the sum below also shows that joining itself
    // changes no chips: with 1000 before and a bonus of 200 he must have exactly 1200.
    const double chips = inject<DataModel>()->chips;
    tap(*find<VipClubPromoView>()[0]->buyButton);
    ASSERT_TRUE(comes<VipClubCabinetView>());
    EXPECT_EQ(inject<RateUsService>()->getCurrentTable(), RateUsService::VIP_TABLE);
    press("Collect");
    ASSERT_TRUE(runUntil([&] { return inject<DataModel>()->chips > chips; }));
    EXPECT_EQ(inject<DataModel>()->chips, chips + inject<DataModel>()->vipDailyBonus);
    // The cabinet closes by itself after the collection; nothing is tapped for it.
    EXPECT_TRUE(runUntil([&] { return find<VipClubCabinetView>().empty(); }));
}

}  // namespace
}  // namespace poker::ranksTest
