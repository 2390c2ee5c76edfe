/*
 * Checks the daily and per-start rules that decide when windows are offered, with the server time
 * moved by hand. The fixture sets a user and a fixed morning, and the tests add a whole DAY to see
 * each count begin anew. The last test plays the loading events in different orders and counts the
 * calls of the start window function.
 */
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/server/ServerWorld.h"
#include "poker/social/invite/InviteFriendsEventsService.h"
#include "poker/table/RateUsService.h"

namespace poker::shownWindowsTest {
namespace {

struct ShownWindowsTest : ServerWorld {
    static constexpr double MORNING = 1420459200, DAY = 86400;

    ShownWindowsTest() {
        injector->map<RateUsService>();
        inject<MobileModel>()->userId = "7";
        inject<IServerTimeModel>()->setServerTime(MORNING);
    }
    Ref<ShowWindowsInStartService> windows = inject<ShowWindowsInStartService>();
};

TEST_F(ShownWindowsTest, CountsTheLoginsOfEachDay) {
    // Before the first login the count is NaN, not 0.
    EXPECT_TRUE(std::isnan(windows->getLoginCountsInThisDay()));
    for (const int count : {1, 2, 3}) {
        windows->onLogin();
        EXPECT_EQ(windows->getLoginCountsInThisDay(), count);
    }
    inject<IServerTimeModel>()->setServerTime(MORNING + DAY);
    windows->onLogin();
    EXPECT_EQ(windows->getLoginCountsInThisDay(), 1);
}

TEST_F(ShownWindowsTest, OffersATableDesignOnceADay) {
    inject<DataModel>()->daysInGame = 1;
    EXPECT_FALSE(windows->isNeedShowRateUs());  // still new here
    inject<DataModel>()->daysInGame = 2;
    EXPECT_TRUE(windows->isNeedShowRateUs());
    windows->onShowRateUs();
    windows->onShowRateUs();
    EXPECT_FALSE(windows->isNeedShowRateUs());
    advance(5000);
    // Two calls on one day lead to a single request.
    EXPECT_EQ(server->paths.size(), 1U);
    inject<IServerTimeModel>()->setServerTime(MORNING + DAY);
    EXPECT_TRUE(windows->isNeedShowRateUs());
}

TEST_F(ShownWindowsTest, RemindsOfFriendsTwiceADay) {
    const auto reminders = inject<InviteFriendsEventsService>();
    for (const double day : {0, 1}) {
        inject<IServerTimeModel>()->setServerTime(MORNING + day * DAY);
        reminders->updateDay();
        // The third question of a day gets a no, and after updateDay() on day 1 the row starts
        // again with yes.
        for (const bool isDue : {true, true, false}) {
            EXPECT_EQ(reminders->isNeedShowInviteFriendsOnShowLobby(), isDue);
            reminders->saveShowInviteFriendsOnShowLobby();
        }
    }
}

TEST_F(ShownWindowsTest, OpenWhenBothLobbyAndServerAreThere) {
    struct Lobby : Object {
        void show() { ++shown; }
        int shown = 0;
    };
    const auto lobby = make<Lobby>();
    windows->showStartWindowsFunction = on(lobby.get(), &Lobby::show);
    windows->onStartLoading();
    windows->onLobbyIsJustLoaded();
    EXPECT_EQ(lobby->shown, 0);
    windows->onServerIsJustLoaded();
    EXPECT_EQ(lobby->shown, 1);
    windows->onShowWindowInStart();
    windows->onLobbyIsJustLoaded();  // back from a table
    EXPECT_EQ(lobby->shown, 2);
    // The function is called on each return to the lobby, so the call alone does not mean that the
    // start window is still due.
    EXPECT_FALSE(windows->isNeedShowStartWindowOnShowLobby());
    windows->onStartLoading();
    // onStartLoading() has forgotten the loaded lobby, so the server alone opens nothing.
    windows->onServerIsJustLoaded();
    EXPECT_EQ(lobby->shown, 2);
}

}  // namespace
}  // namespace poker::shownWindowsTest
