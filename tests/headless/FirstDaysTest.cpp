/*
 * Follows a new guest over his first days and writes down which windows greet him, in their order.
 * Each start moves the clock, resets the game, and closes windows until it stays quiet; hands
 * played in between change what comes next. The expected texts are thus the whole order of
 * greetings, and a window that comes too early, too late or twice fails the test.
 */
#include "headless/GameOnScreen.h"

namespace poker::firstDaysTest {
namespace {

// A new guest, with the settings as they ship.
struct FirstDaysTest : GameOnScreen {
    FirstDaysTest() : GameOnScreen(Value::map({{"split", Value::map({{"tutorial", 1}})}})) {}

    // Those that greet him, one after the other, while he closes each.
    std::string windows() {
        // The order in this list counts only for windows that are open in the same round.
        constexpr std::array NAMES{"lobby-tutorial",      "status-get-popup", "notice-popup",       "gacha-popup",
                                   "welcome-offer-popup", "buy-chips-popup",  "change-table-popup", "vip-club-popup",
                                   "daily-event-popup",   "inbox-popup"};
        const auto popups = inject<PopupManager>();
        std::string seen;
        // Ends after five rounds in a row without a window. One that was seen sets the count to 0
        // and the loop makes it 1, so then four quiet rounds are enough.
        for (int quiet = 0; quiet < 5; ++quiet) {
            advance(1000);
            for (const std::string_view name : NAMES)
                if (popups->isOpenPopup(name)) seen += std::string(name) + " ", quiet = 0;
            // Closes those that are not in the list too, since they would hold up the ones behind
            // them.
            popups->removeAll();
        }
        return seen;
    }
    // Folds once a hand. The wait after the fold keeps the same turn from being counted as the
    // next hand.
    void play(int hands) {
        playNow();
        for (; hands; --hands) {
            ASSERT_TRUE(runUntil([&] { return table()->possibleActions->act; }));
            table()->doFold();
            ASSERT_TRUE(runUntil([&] { return !table()->possibleActions->act; }));
        }
        table()->doLeave();
        ASSERT_TRUE(runUntil([&] { return app().isShown(ScreenID::LOBBY); }));
    }
    std::string startAgain(double seconds) {
        // The clock moves before the reset, so the new login already falls in the later time.
        clock->setUnixTime(loop::unixTime() + seconds);
        PokerBase::instance().reset();
        EXPECT_TRUE(runUntil([&] { return isInLobby(); }));
        return windows();
    }
};

TEST_F(FirstDaysTest, NeverMoreThanThreeWindowsInARow) {
    // An hour more than a day, so that a full day has surely passed at each start.
    constexpr double HOUR = 3600, DAY = 25 * HOUR;
    EXPECT_EQ(windows(), "lobby-tutorial ");
    play(1);
    EXPECT_EQ(windows(), "inbox-popup ");
    EXPECT_EQ(startAgain(HOUR), "status-get-popup ");
    play(12);
    EXPECT_EQ(windows(), "daily-event-popup ");
    for (int day = 2; day <= 3; ++day)
        EXPECT_EQ(startAgain(DAY), "vip-club-popup daily-event-popup inbox-popup ") << day;
    EXPECT_EQ(startAgain(DAY), "welcome-offer-popup daily-event-popup inbox-popup ");
}

}  // namespace
}  // namespace poker::firstDaysTest
