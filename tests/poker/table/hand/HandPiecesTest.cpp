/*
 * Checks four parts of a hand, each apart from the others: the sums of the bets, the clock of a
 * turn, the reuse of player objects and the folds of players who have left. The pots need no
 * session and stand alone; the other tests run in a TableWorld, whose advance() moves the time,
 * after which update() makes a clock take notice. What the parts announce is gathered as text, so
 * that one comparison proves the content and the order of the events.
 */
#include "poker/core/GlobalEvents.h"
#include "poker/table/TableWorld.h"
#include "poker/table/hand/DashStepsAnalise.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/table/hand/TimeoutEntity.h"

namespace poker::handPiecesTest {
namespace {

TEST(PotEntitiesTest, TellsHowMuchMoreTheLastBettorHasPutIn) {
    PotEntities pots;
    struct Case {
        std::string who;
        double bet, diff, totalPot;
    };
    // Bets of one player add up, and the difference is his sum less that of "you". After the last
    // bet p2 has 50 + 250 = 300 against 100, which gives 200, while the total runs 50, 150, 250,
    // 500.
    for (const Case& test :
         {Case{"p2", 50, 50, 50}, {"you", 100, 0, 150}, {"p3", 100, 0, 250}, {"p2", 250, 200, 500}}) {
        pots.addBet(test.who, test.bet);
        EXPECT_EQ(pots.diff(), test.diff);
        EXPECT_EQ(pots.totalPot(), test.totalPot);
    }
    // Pots from outside take the place of the bets: the total is 300 + 200 = 500 and not 1000, and
    // nobody's bet is left over.
    pots.setPots({{1, 300, {}}, {2, 200, {}}});
    EXPECT_EQ(pots.getPlayerBets("p2") + pots.diff(), 0);
    EXPECT_EQ(pots.totalPot(), 500);
}

struct HandPiecesTest : TableWorld {};

TEST_F(HandPiecesTest, CountsWholeSecondsDown) {
    const auto timeout = make<TimeoutEntity>();
    // The fraction is dropped at the start, so the clock runs for 12 seconds. After 8.1 of them
    // 3.9 are left, which counts as 3.
    timeout->begin(12.7);
    advance(8100);
    timeout->update();
    EXPECT_EQ(timeout->timeLeft(), 3U);
    EXPECT_DOUBLE_EQ(timeout->timeoutProgress(), 8.1 / 12);
    // A turn without time is over at once, with a progress of 1 and no division by zero.
    timeout->begin(0);
    timeout->update();
    EXPECT_EQ(timeout->timeoutProgress(), 1);
    EXPECT_FALSE(timeout->isRunning());
}

// The raise panel decides by itself when the user's time is over.
TEST_F(HandPiecesTest, TellsTheUserThatHisTimeIsAlmostOver) {
    diary->listen(*bus, GlobalEvents::AUTO_RESIZE_EVENT_TIMEOUT);
    const auto heardAfter = [&](std::string_view id, double timeToAct, double ms) {
        const auto player = make<PlayerEntity>();
        player->id = id;
        player->startTimeoutToAct(timeToAct);
        advance(ms);
        player->update();
        return !diary->read().empty();
    };
    // The warning comes when 97.5% of the time has gone: after 19500 ms of 20 seconds and 9750 ms
    // of 10. Each pair of checks stands 10 ms to either side of it.
    EXPECT_FALSE(heardAfter("you", 20, 19490));
    EXPECT_TRUE(heardAfter("you", 20, 19510));
    EXPECT_FALSE(heardAfter("you", 10, 9740));
    EXPECT_TRUE(heardAfter("you", 10, 9760));
    EXPECT_FALSE(heardAfter("p2", 20, 19510));
}

// An animation of the last hand still shows the right cards.
TEST_F(HandPiecesTest, ThePoolNeverTakesAPlayerWhomSomebodyHolds) {
    const auto pool = inject<PlayerPool>();
    Ref<PlayerEntity> shown = pool->create();
    shown->card1 = "Ah";
    // A bare pointer does not hold the player, so it can recognise the object later without
    // keeping it out of the pool.
    PlayerEntity* const first = shown.get();
    const Ref<PlayerEntity> next = pool->create();
    EXPECT_NE(next.get(), first);
    EXPECT_EQ(shown->card1, "Ah");
    // With the last reference gone the same object is given out again, and its card must be empty
    // by then.
    shown = nullptr;
    const Ref<PlayerEntity> again = pool->create();
    EXPECT_EQ(again.get(), first);
    EXPECT_EQ(again->card1, "");
}

TEST_F(HandPiecesTest, WhoLeavesADashHandFoldsWhenTheTurnPassesHim) {
    const auto table = restore(R"({"a":"state","state":"play","info":{"num_sits":9}})");
    const auto at = [](int seat) {
        const auto player = make<PlayerEntity>();
        player->id = std::to_string(seat);
        player->seatNumber = seat;
        return player;
    };
    struct Seats : Object {
        void onFold(const Ref<PlayerEntity>& player) { heard += "fold " + player->id + " "; }
        void onFree(const SeatFreed& freed) { heard += "free " + std::to_string(freed.seatNumber) + " "; }
        std::string heard;
    };
    const auto seats = make<Seats>();
    table->addEventListener(TableToViewEvent::FOLD, on(seats.get(), &Seats::onFold));
    table->addEventListener(TableToViewEvent::FREE_SEAT, on(seats.get(), &Seats::onFree));

    DashStepsAnalise steps;
    steps.setModel(table);
    const auto third = at(3), eighth = at(8);
    // The order of leaving differs from that of the seats on purpose, as the folds must follow the
    // turn.
    for (const int seat : {2, 9, 5}) steps.addLeavePlayer(at(seat));
    steps.setCurrentStepPlace(eighth);
    // From 8 to 3 at a table of nine the turn goes past 9, begins again at 1 and passes 2. Seat 5
    // is not on this way and waits.
    steps.setCurrentStepPlace(third);
    EXPECT_EQ(std::exchange(seats->heard, {}), "fold 9 free 9 fold 2 free 2 ");
    // The same place again passes nobody; only showAllFolds() lets the remaining player fold.
    steps.setCurrentStepPlace(third);
    steps.showAllFolds();
    EXPECT_EQ(seats->heard, "fold 5 free 5 ");
}

}  // namespace
}  // namespace poker::handPiecesTest
