/*
 * Drives the leaderboard popup and the day timer behind it with a scripted server answer. The
 * fixture hands answers to ServerAnswerProcessor, the tests move the server clock by hand, and
 * they check heard events, shown texts, tracked events and opened popups. show has to run before
 * chooseTab, because it fills the view that chooseTab works on.
 */
#include "poker/leaderboard/LeaderboardListItem.h"
#include "poker/leaderboard/LeaderboardMediator.h"
#include "poker/popups/PopupWorld.h"

namespace leaderboardTest {

using namespace poker;

struct LeaderboardTest : PopupWorld {
    LeaderboardTest() {
        model->userId = "42";
        // Answers that the connector receives go on to the processor through this handler. Without
        // it the tables and the end of the day would stay unknown.
        inject<ServerConnector>()->dataHandler =
            on(inject<ServerAnswerProcessor>().get(), &ServerAnswerProcessor::process);
        server->answer = answer(1060);
    }
    // Ann leads today with 12500, yesterday it was Bo. Each server day ends at the time.
    static std::string answer(int end) {
        // The rating is pasted in as raw JSON, so a row can carry a plain number such as 12500 or
        // an object with bracelets and goldbars. Player 42, the user of the fixture, gets place
        // 20, the others place 1.
        const auto row = [](const char* name, int id, const char* rating) {
            return R"({"socId":"","place":)" + std::to_string(id == 42 ? 20 : 1) + R"(,"rating":)" + rating +
                   R"(,"payload":{"id":)" + std::to_string(id) + R"(,"first_name":")" + name + R"("}})";
        };
        const std::string board = R"({"today":{"ratings":[)" + row("Ann", 5, "12500") +
                                  R"(],"bonus":{"1":100000,"2":50000,"3":25000},"endDay":)" + std::to_string(end) +
                                  R"(},"yesterday":{"ratings":[)" + row("Bo", 6, "1") +
                                  R"(],"players":9,"your":{"prevPosition":1234,"rating":77000}}})";
        // One board serves both biggestWin and handsWon, so after a change of tab the same people
        // appear and only the way their rating is written tells the tabs apart. Bracelets come as
        // a bare list without days.
        return R"({"success":true,"response":{"leaderboard":{"biggestWin":)" + board + R"(,"handsWon":)" + board +
               R"(,"braceletsWon":[)" + row("Cleo", 7, R"({"bracelets":9,"goldbars":1})") + "," +
               row("Me", 42, R"({"bracelets":3,"goldbars":1500})") + "]}}}";
    }
    Ref<LeaderboardMediator> show(int tab = 0) {
        const auto popup = open<LeaderboardMediator>(LeaderboardPopupParamsVO{tab});
        advance(400);
        view = std::static_pointer_cast<LeaderboardView>(popup->view());
        return popup;
    }
    void chooseTab(int tab) {
        view->tabs->setTabByIndex(tab);
        advance(50);
    }
    void press(std::string_view name) {
        const auto found = button(name);
        // A missing button ends press here, before the null pointer is used, but the calling test
        // goes on.
        ASSERT_TRUE(found) << name << shownTexts();
        found->trigger();
        advance(50);
    }

    Ref<LeaderboardView> view;
};

TEST_F(LeaderboardTest, ADayEndsOnce) {
    struct Clock : Object {
        void tick(double left) { heard += std::to_string(static_cast<int>(left)) + " "; }
        void end() { heard += "end "; }
        std::string heard;
    };
    const auto system = inject<LeaderboardSystem>();
    const auto clock = make<Clock>();
    system->addEventListener(LeaderboardSystemEventType::TIMER, on(clock.get(), &Clock::tick));
    system->addEventListener(LeaderboardSystemEventType::EXPIRED, on(clock.get(), &Clock::end));
    // Plays three seconds, from last - 2 to last, with one update each, then returns what was
    // heard and empties it for the next call.
    const auto passUntil = [&](double last) {
        for (double now = last - 2; now <= last; ++now) {
            inject<IServerTimeModel>()->setServerTime(now);
            system->update();
        }
        return std::exchange(clock->heard, {});
    };
    EXPECT_EQ(passUntil(1000), "");
    // The day ends at 1060. Updates at 1058, 1059 and 1060 report 2, 1 and 0 seconds left, 1061
    // reports the end, and 1062 and 1063 stay silent. The second run turns the clock back and
    // loads the same answer, which must arm the timer afresh.
    for (int run = 0; run < 2; ++run) {
        inject<ServerConnector>()->getRating();
        advance(100);
        EXPECT_EQ(passUntil(1060), "2 1 0 ");
        EXPECT_EQ(passUntil(1063), "end ");
    }
}

TEST_F(LeaderboardTest, ShowsTodayAndYesterday) {
    show();
    EXPECT_TRUE(sees("Ann") && sees("12,500") && sees("100,000") && sees("00:01:00")) << shownTexts();
    press("Last winners");
    EXPECT_TRUE(sees("Bo") && sees("1,234") && sees("77,000") && !sees("Ann")) << shownTexts();
    // The choice of yesterday survives the change of tab, so Bo is still there. His rating of 1
    // takes the singular.
    chooseTab(1);
    EXPECT_TRUE(sees("Bo") && sees("1 Hand")) << shownTexts();
    press("Today's results");
    EXPECT_TRUE(sees("Ann") && sees("12500 Hands")) << shownTexts();
    chooseTab(2);
    EXPECT_TRUE(sees("Cleo") && sees("20") && sees("1,500") && !sees("Ann")) << shownTexts();
    EXPECT_EQ(diary->readTracked(),
              "on_tab_change{\"tab\":\"BIGGEST\\nPOT\"}\nleaderboard_open{}\n"
              "click_last_winner_btn{\"tab\":\"biggestPotType\"}\non_tab_change{\"tab\":\"HANDS\\nWON\"}\n"
              "click_today_result_btn{\"tab\":\"handsWonType\"}\non_tab_change{\"tab\":\"BRACELETS\\nWON\"}\n");
}

TEST_F(LeaderboardTest, AsksAgainWhenTheDayIsOver) {
    show();
    EXPECT_EQ(server->paths.size(), 1U);
    // One second past the end at 1060. The old rows must vanish at once, while the second request
    // follows within the next 500 ms.
    inject<IServerTimeModel>()->setServerTime(1061);
    server->answer = answer(2000);
    inject<LeaderboardSystem>()->update();
    EXPECT_FALSE(sees("Ann")) << "it waits";
    advance(500);
    EXPECT_EQ(server->paths.size(), 2U);
    // 2000 - 1061 leaves 939 seconds, which is 15 minutes and 39 seconds.
    EXPECT_TRUE(sees("Ann") && sees("00:15:39")) << shownTexts();
}

TEST_F(LeaderboardTest, LeadsToPlayersAndTournaments) {
    show(LeaderboardPopupParamsVO::BRACELET_TOURNAMENT_FRAME_INDEX);
    // Drops what the opening itself tracked, so that the next read holds just the click on a
    // player.
    diary->readTracked();
    find<BraceletLeaderboardListItem>().at(0)->bubble(
        BaseLeaderboardListItem::SHOW_FRIEND_INFO_EVENT,
        std::static_pointer_cast<BaseLeaderboardListItem>(find<BraceletLeaderboardListItem>().at(0)));
    EXPECT_EQ(popups->last.as<Ref<UsersProfileStartInfoVO>>()->userId, "7");
    EXPECT_EQ(diary->readTracked(),
              "show_friend_info{\"opening_tab\":\"bracelets_won\",\"profile_opening_place\":\"leaderboard_popup\"}\n");
    press("Open tournaments");
    EXPECT_EQ(popups->opened, "user-profile-popup bracelet-tournaments-cabinet-popup ");
    EXPECT_EQ(diary->read(), "hide-view ");
}

}  // namespace leaderboardTest
