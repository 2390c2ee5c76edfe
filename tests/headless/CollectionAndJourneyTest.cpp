/*
 * Goes through the stars journey and the puzzle collection as a player would, by pressing labels
 * and waiting for windows. The journey is left and entered again to see that its welcome comes
 * once. The collection is closed by a tap, and then completed by buying the last piece, with the
 * chips followed from one prize to the next. Sums are read from the game's model and at the end
 * compared with the backend's account.
 */
#include "headless/GameOnScreen.h"
#include "poker/lobby/buttons/GachaButton.h"
#include "poker/minigames/gacha/GachaView.h"
#include "poker/minigames/gacha/GachaWinPopup.h"
#include "poker/minigames/journey/StarsJourneyView.h"

namespace poker::collectionAndJourneyTest {
namespace {

// The collection is on in all these tests; what the account begins with is left to the derived
// fixture.
struct CollectionAndJourneyTest : GameOnScreen {
    explicit CollectionAndJourneyTest(const Value& start = Value::map())
        : GameOnScreen(Value::map({{"start", start}, {"gacha", true}})) {
        closePopups();
    }
    static double chips() { return inject<DataModel>()->chips; }
    // What the backend has booked, as against what the game shows. A missing number throws here.
    double account() const { return backend.account(*inject<DataModel>()->userId())["chips"].asNumber().value(); }
};

TEST_F(CollectionAndJourneyTest, TheJourneyWelcomesHimOnceAndSkipsAMission) {
    press("Stars\nJourney");
    EXPECT_TRUE(isOpen("stars-journey-welcome-popup"));
    press("Start Journey");
    EXPECT_FALSE(isOpen("stars-journey-welcome-popup"));

    const auto mission = [] { return inject<DataModel>()->missionVO->stepId; };
    press("Skip $0.99");
    // The step changes only some time after the press, so it is awaited before the window of the
    // purchase is expected to be gone.
    ASSERT_TRUE(runUntil([&] { return mission() == 2; }));
    advance(1000);
    EXPECT_FALSE(isOpen("processing-purchase-popup"));
    const auto texts = find<MLabel>();
    EXPECT_TRUE(std::ranges::any_of(texts, [](const auto& label) { return label->text() == "Win 3 hands"; }));

    closePopups();
    press("Stars\nJourney");
    EXPECT_TRUE(isOpen("stars-journey-popup"));
    EXPECT_FALSE(isOpen("stars-journey-welcome-popup"));
}

TEST_F(CollectionAndJourneyTest, TheCollectionIsClosedWithAFinger) {
    // The button is already there in the lobby but is shown later, and a tap needs it visible.
    ASSERT_TRUE(runUntil([] { return find<GachaButton>()[0]->visible(); }));
    tap(*find<GachaButton>()[0]);
    advance(2000);
    ASSERT_TRUE(isOpen("gacha-popup"));
    press("BasePurpleStylePopupView.CLOSE_BUTTON_STYLE");
    advance(1000);
    EXPECT_FALSE(isOpen("gacha-popup"));
}

// One piece is missing; the first two puzzles wait for him.
struct LastPieceTest : CollectionAndJourneyTest {
    LastPieceTest() : CollectionAndJourneyTest(Value::map({{"puzzle_pieces", 26}})) {}
};

TEST_F(LastPieceTest, BuysItAndCollectsEverythingOnce) {
    const double before = chips();
    ASSERT_TRUE(runUntil([] { return find<GachaButton>()[0]->visible(); }));
    tap(*find<GachaButton>()[0]);
    // The sums are counted from the beginning: 50000 after the first puzzle and 100000 after the
    // second, so each pays 50000.
    for (const double paid : {50000, 100000}) {
        ASSERT_TRUE(runUntil([] { return isOpen("gacha-win-popup"); }));
        press("Collect");
        ASSERT_TRUE(runUntil([&] { return chips() == before + paid; })) << chips() - before;
    }
    EXPECT_FALSE(isOpen("gacha-win-popup"));

    press("BUY $1.99");
    press("OK");
    ASSERT_TRUE(runUntil([] { return isOpen("gacha-machine-animation-popup"); }));
    ASSERT_TRUE(runUntil([] { return isOpen("gacha-win-popup"); }));
    // What the purchase itself has added must be taken before the next prize is collected, or the
    // two sums below would count it twice. From here on the third puzzle adds 50000, and the whole
    // collection another 500000.
    const double bought = chips() - before;
    press("Collect");
    ASSERT_TRUE(runUntil([&] { return chips() == before + bought + 50000; }));
    press("Collect");
    // The collection closes with the last press, before its chips have arrived.
    EXPECT_FALSE(isOpen("gacha-popup"));
    ASSERT_TRUE(runUntil([&] { return chips() == before + bought + 550000; }));
    EXPECT_EQ(account(), chips());

    // Only in this state is everything paid; opened once more, the collection must offer nothing
    // to collect.
    ASSERT_TRUE(runUntil([] { return inject<GachaSystem>()->state() == GachaSystem::STATE_DONE; }));
    tap(*find<GachaButton>()[0]);
    ASSERT_TRUE(runUntil([] { return isOpen("gacha-popup"); }));
    advance(1000);
    EXPECT_FALSE(isOpen("gacha-win-popup"));
    EXPECT_FALSE(button("Collect"));
}

}  // namespace
}  // namespace poker::collectionAndJourneyTest
