/*
 * Plays bracelet tournaments from the lobby, with drawing switched off. One test goes through the
 * whole free round at a real table and on into the next round; the other has the backend send the
 * end of a tournament and follows the windows that it opens. The waiting view tells when a
 * tournament has not begun yet, and the name of the open result window tells how it ended.
 */
#include "headless/GameOnScreen.h"
#include "poker/tournaments/waiting/WaitingStartTournamentView.h"

namespace poker::braceletRoadTest {
namespace {

struct BraceletRoadTest : GameOnScreen {
    BraceletRoadTest() {
        display::Screen::current().setDrawing(false);  // tournaments take long
        closePopups();
    }
    static bool waits() { return !find<WaitingStartTournamentView>().empty(); }
    // An empty text means that no result is open yet, so this serves both as the sign of the end
    // and as the place that was reached.
    static std::string openResult() {
        for (const std::string place : {"1st-r1", "2nd-r1", "3rd-r1", "4th", "5th"})
            if (isOpen("bracelet-tournament-result-" + place + "-popup")) return place;
        return "";
    }
};

TEST_F(BraceletRoadTest, FromTheLobbyThroughTheFreeRoundIntoTheNext) {
    press("Golden\nTournaments");
    press("Try Now!");  // greeted once
    press("Play Now");
    ASSERT_TRUE(runUntil([&] { return isSeated() && waits(); }));
    EXPECT_EQ(inject<PokerModel>()->currentBraceletManagerVO->id, "br1_r0");
    ASSERT_TRUE(runUntil([&] { return !waits(); }));
    EXPECT_TRUE(table()->isTournamentStart());

    // Fewer frames for the same stretch of game time, until the result is there; the usual rate
    // returns before the next buttons are pressed.
    clock->setFrameRate(5);
    // Goes all in at each turn, which ends the round soonest. The table is asked for first because
    // it may be gone by then.
    const auto playToTheEnd = [&] {
        if (table() && table()->possibleActions->act) table()->doAllin();
        return !openResult().empty();
    };
    ASSERT_TRUE(clock->runUntil(playToTheEnd, 3600000));
    clock->setFrameRate(60);
    EXPECT_EQ(inject<DataModel>()->braceletsTickets->getEnabled("br1_r0"), false);

    // The winner goes on for free and the others pay, but both must arrive in the same next round.
    press(openResult() == "1st-r1" ? "Start now!" : "Start $1.99");
    ASSERT_TRUE(runUntil([&] { return isSeated() && waits(); }));
    EXPECT_EQ(inject<PokerModel>()->currentBraceletManagerVO->id, "br1_r2");
}

TEST_F(BraceletRoadTest, ABraceletIsCelebratedOnceAndTheOtherBarsStay) {
    const Value end = Value::map({{"a", "bracelet_tournament_end"},
                                  {"place", 1},
                                  {"gotChips", 2000000},
                                  {"manager", "br1_r2"},
                                  {"goldbars", Value::map({{"got", 3}, {"remaining", 2}})},
                                  {"gotBracelets", 1},
                                  {"user", Value::map({{"bracelet_tickets", Value::map()}})}});
    backend.set(Value::map({{"now", Value::list({end})}}));
    // Closes the celebration, which must not come back in the time that follows, while the result
    // stays open.
    press("Great!");
    advance(5000);
    EXPECT_FALSE(isOpen("bracelet-tournament-get-popup"));
    EXPECT_TRUE(isOpen("bracelet-tournament-result-1st-r2-popup"));
    press("Play again!");
    ASSERT_TRUE(runUntil([&] { return isSeated(); }));
}

}  // namespace
}  // namespace poker::braceletRoadTest
