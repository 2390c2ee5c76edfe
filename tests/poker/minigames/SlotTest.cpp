/*
 * Checks the slot machine from single parts, the reels, the lever and the jackpot counter, up to
 * whole spins through the mediator. A spin takes a free or a paid spin from the model, asks the
 * server and stops the reels on the answer. While it runs, the chips on the table must not be
 * updated, as they would give the win away. willAnswer() has to be called before the spin it is
 * meant for. The remaining tests cover buying spins, closing in the middle of a spin and the event
 * that ends by the clock.
 */
#include "poker/minigames/slot/SlotBuyButton.h"
#include "poker/minigames/slot/SlotMediator.h"
#include "poker/minigames/slot/SlotPaytablePopup.h"
#include "poker/popups/PopupWorld.h"

namespace slotTest {

using namespace poker;

struct SlotTest : PopupWorld {
    using State = SlotRollsView::State;

    SlotTest() {
        Records<PokerPriceVO> packs;
        // The packs are not sorted by amount. WhoHasNoSpinLeftBuysThemOnce expects 202, the middle
        // one with 80 spins.
        for (const auto& [id, amount] : {std::pair(203, 250), {201, 20}, {202, 80}}) {
            const auto pack = price(id, amount / 20., amount);
            pack->product = "spins", pack->inMenu = false;
            packs.push_back(pack);
        }
        sell(packs);
        // One of each, so a test can see which is spent first.
        model->freeSpins = 1, model->spins = 1;
    }
    void openSlot() {
        view = std::static_pointer_cast<SlotView>(open<SlotMediator>()->view());
        popups->read();
    }
    // The numbers of spins are what the player has after the spin, not what he wins. The jackpot
    // winner comes with each answer.
    void willAnswer(double payout, int spins, int freeSpins) {
        const Value reels = Value::list({Value::list({2, 0, 5}), Value::list({3, 4, 1}), Value::list({1, 4, 0})});
        const Value changed = Value::map({{"spins", spins}, {"free_spins", freeSpins}, {"chips", 5}});
        const Value result = Value::list({Value::map({{"payout", payout}, {"reels", reels}})});
        const Value winner = Value::map({{"id", "7"}, {"amount", 77777}, {"payload", Value::map()}});
        const Value jackpot = Value::map({{"initValue", 500}, {"increment", 1}, {"resetDate", 0}, {"winner", winner}});
        const Value response = Value::map({{"changed", changed}, {"result", result}, {"jackpot", jackpot}});
        server->answer = Value::map({{"success", true}, {"response", response}}).write();
    }
    void spin() {
        view->spinBtn()->trigger();
        // A failed assertion leaves this helper but not the test that called it.
        ASSERT_TRUE(runUntil([&] { return view->rolls()->state() == State::IDLE; }));
    }
    int heard(std::string_view sound) const { return static_cast<int>(std::ranges::count(sounds->names, sound)); }
    auto requests(std::string_view path) const { return std::ranges::count(server->paths, path); }

    Ref<SlotView> view;
};

TEST_F(SlotTest, TheReelsStopOneAfterTheOtherOnWhatTheServerSaid) {
    constexpr double NEVER = -1;
    const struct {
        // Left alone, the first reel stops at 3 seconds, or with the answer if that takes longer,
        // as with 5. A stop asked for at 1 brings it down to 1.5, and one at 3.1 comes too late to
        // change anything.
        double answer, stop, first;  // seconds after the start
    } cases[] = {{0.2, NEVER, 3}, {5, NEVER, 5}, {0.6, 1, 1.5}, {0.6, 3.1, 3}, {0.1, 0.2, 1.2}};
    for (const auto& [answer, stop, first] : cases) {
        SCOPED_TRACE(answer);
        const auto rolls = make<SlotRollsView>(3, SlotRollSettings{.width = 142, .height = 373, .gapDuration = 0.5});
        rolls->start();
        std::array<double, 3> stopped{};
        for (double time = 0; time < 9; time += 0.02) {
            // The answer is given again at each step after its time; repeating it must change
            // nothing. The empty third column must not keep the reels from completing.
            if (time >= answer) rolls->answer({{2, 0, 5}, {4, 4, 4}, {}});
            // The window is as long as one step, so the stop is asked for once.
            if (stop > 0 && time >= stop && time < stop + 0.02) rolls->stopAfterAnswer();
            advance(20);
            for (std::size_t i = 0; i < 3; ++i)
                if (rolls->rolls()[i]->state() == SlotRollView::State::STOP && !stopped[i]) stopped[i] = time;
        }
        EXPECT_EQ(rolls->state(), State::SPIN_COMPLETE);
        // Each reel follows the one before by the gap of 0.5, so the first case expects about 3.2,
        // 3.7 and 4.2.
        for (std::size_t i = 0; i < 3; ++i) EXPECT_NEAR(stopped[i], first + 0.5 * i + 0.2, 0.25) << i;
        const auto& ids = rolls->rolls()[0]->symbolIds();
        // A column is laid out in reverse: 2, 0, 5 from the server stands as 5, 0, 2.
        EXPECT_EQ(std::vector(ids.begin(), ids.begin() + 3), (std::vector{5, 0, 2}));
    }
}

TEST_F(SlotTest, PaysWithFreeSpinsFirstAndCountsEachWinOnce) {
    openSlot();
    const auto chips = inject<UpdateControlPanelController>();
    willAnswer(1200, 1, 0);
    view->spinBtn()->trigger();
    // The free spin is gone at once, before the server has answered.
    EXPECT_EQ(model->freeSpins, 0);
    EXPECT_FALSE(chips->canUpdateChips());
    EXPECT_FALSE(view->spinBtn()->visible() || view->slotHandle()->slider()->isEnabled());
    ASSERT_TRUE(runUntil([&] { return view->rolls()->state() == State::IDLE; }));
    EXPECT_TRUE(chips->canUpdateChips() && view->spinBtn()->isEnabled());
    EXPECT_EQ(heard("ZRslot_spin_stop_1") + heard("ZRslot_spin_stop_2") + heard("ZRslot_spin_stop_3"), 3);
    // The win first appears with a plus sign and is then counted into the total.
    advance(3300);
    EXPECT_TRUE(sees("+1,200", *view)) << shownTexts(*view);
    advance(1000);
    EXPECT_TRUE(sees("1,200", *view)) << shownTexts(*view);

    willAnswer(300, 0, 0);
    spin();
    EXPECT_EQ(model->spins, 0);
    willAnswer(0, 0, 0);
    advance(5000);
    // 1200 and 300 make 1,500. The counting sound was heard twice, once for each win.
    EXPECT_TRUE(sees("1,500", *view)) << shownTexts(*view);
    EXPECT_EQ(heard("ZRpoker_coin_counter_fast_loop_v2"), 2);
}

TEST_F(SlotTest, AHandThatEndsDuringASpinDoesNotTellTheWin) {
    openSlot();
    const auto chips = inject<UpdateControlPanelController>();
    willAnswer(1200, 1, 0);
    view->spinBtn()->trigger();
    // Neither call may take effect during a spin, or the new balance would show the win before the
    // reels do. The end of the spin releases the chips.
    for (const bool canUpdate : {false, true}) {  // its account comes, and its pot is paid
        chips->setCanUpdateChips(canUpdate);
        EXPECT_FALSE(chips->canUpdateChips());
    }
    ASSERT_TRUE(runUntil([&] { return view->rolls()->state() == State::IDLE; }));
    EXPECT_TRUE(chips->canUpdateChips());
}

TEST_F(SlotTest, WhoHasNoSpinLeftBuysThemOnce) {
    model->spins = 0;
    openSlot();
    // The free spin is still there, so this first spin runs and the next press is the one that
    // buys.
    willAnswer(0, 0, 0);
    spin();
    EXPECT_TRUE(sees("WANNA JACKPOT?\nPLAY AGAIN!", *view));
    // The second press comes while the first purchase is under way and must not send another.
    for (int i = 0; i < 2; ++i) view->spinBtn()->trigger();
    EXPECT_EQ(view->rolls()->state(), State::IDLE);
    advance(50);
    EXPECT_EQ(requests("/product/select"), 1);
    EXPECT_EQ(server->params()["productId"], Value(202));
    model->spins = 80;
    advance(1200);
    EXPECT_TRUE(sees("80", *view));
}

TEST_F(SlotTest, ALongPressThatBuysLetsTheButtonUpAgain) {
    model->freeSpins = 0, model->spins = 0;
    openSlot();
    view->slotHandle()->moveDown();  // with the finger
    advance(900);
    EXPECT_TRUE(view->spinBtn()->isSelected());
    view->spinBtn()->trigger();
    advance(3000);
    EXPECT_EQ(requests("/product/select"), 1);
    // Buying starts no spin that would release the button, so the purchase has to do it.
    EXPECT_FALSE(view->spinBtn()->isSelected());
}

TEST_F(SlotTest, ASpinTellsTheNextOpeningWhoWonTheJackpot) {
    openSlot();
    willAnswer(0, 1, 0);
    spin();
    EXPECT_FALSE(sees("77,777", *view)) << "this one stays as it is";
    // The old mediator and view have to go first, so that the next opening builds its own from the
    // model.
    opened.back()->free();
    view->removeFromParent(true);
    openSlot();
    EXPECT_TRUE(sees("77,777", *view)) << shownTexts(*view);
}

TEST_F(SlotTest, ARefusedSpinWinsNothingAndIsGivenBack) {
    openSlot();
    // One free spin is left after the win, so the next press really asks the server.
    willAnswer(1200, 1, 1);
    spin();
    server->answer = R"({"success":false,"response":{}})";
    const auto asked = requests("/slot/getState");
    spin();
    // After a refusal the state is asked for once more, which brings back the spin already taken.
    // The total stays at the earlier win.
    EXPECT_EQ(requests("/slot/getState"), asked + 1);
    advance(5000);
    EXPECT_TRUE(sees("1,200", *view)) << shownTexts(*view);
}

TEST_F(SlotTest, ClosingDuringASpinLeavesNothingBehind) {
    openSlot();
    willAnswer(1200, 1, 0);
    view->spinBtn()->trigger();
    opened.back()->free();
    view->removeFromParent(true);
    view = nullptr;
    // Freeing the mediator has to release the chips at once, since no reel will come to rest any
    // more.
    EXPECT_TRUE(inject<UpdateControlPanelController>()->canUpdateChips());
    advance(9000);
    // An answer that arrives after the closing must leave no result in the model.
    EXPECT_FALSE(model->slotResult());
}

TEST_F(SlotTest, TheLeverStartsASpinWhenItIsPulledThroughTheMiddle) {
    const auto lever = make<SlotHandle>();
    lever->setX(300), lever->setY(300);
    stage->addChild(lever);
    advance(20);
    const auto heard = make<::Diary>();
    heard->listen(*lever, {SlotHandle::START_SPIN_EVENT, SlotHandle::DOWN_SPIN_EVENT, SlotHandle::UP_SPIN_EVENT});
    const auto ball = lever->slider()->thumb()->getBounds(nullptr);
    const display::Point top{ball.x + ball.width / 2, ball.y + ball.height / 2};
    // A pull of 60 is too short: the lever goes back to 100 and reports nothing.
    drag(top, {top.x, top.y + 60});
    advance(1000);
    EXPECT_EQ(heard->lines, "");
    EXPECT_EQ(lever->slider()->value(), 100);

    drag(top, {top.x, 420});
    advance(2500);
    EXPECT_EQ(heard->lines, "START_SPIN_EVENT DOWN_SPIN_EVENT UP_SPIN_EVENT ");
    EXPECT_EQ(lever->slider()->value(), 100);
    EXPECT_TRUE(lever->slider()->isEnabled());
}

TEST_F(SlotTest, TheJackpotRisesAsTheServerSays) {
    const auto counter = make<SlotJackpotCounter>();
    JackpotVO jackpot;
    jackpot.initValue = 1000, jackpot.increment = 2, jackpot.resetDate = 100;
    counter->startJackpotCounter(jackpot, 110);
    // Ten seconds at 2 a second make 1020, and the digits show the next step, 1021. One second
    // later two steps have passed, giving 1023.
    EXPECT_EQ(counter->digits(), "00001021");  // the one that rolls in
    advance(1010);
    EXPECT_EQ(counter->digits(), "00001023");
    // With the same 20 added this is 99999998, and 99999999 rolls in. One step, half a second,
    // later the eight digits run over to zeros.
    jackpot.initValue = 99999978;
    counter->startJackpotCounter(jackpot, 110);
    advance(510);
    EXPECT_EQ(counter->digits(), "00000000");
    // Without a valid time the counter must stand still and not show nonsense.
    counter->startJackpotCounter({}, NAN);
    advance(5000);
    EXPECT_EQ(counter->digits(), "00000000");
}

TEST_F(SlotTest, TheEventDoublesThePayTableWhileItRuns) {
    const auto system = inject<ISlotEventsSystem>();
    const auto changes = make<::Diary>();
    changes->listen(*system, {ISlotEventsSystem::CHANGE_SLOT_EVENT_STATE});
    // A second start must not ask for the price list again.
    for (int i = 0; i < 2; ++i) system->initialize();
    advance(500);
    EXPECT_EQ(requests("/user/getActualPriceList"), 1);

    auto paytable = std::make_shared<PaytableVO>();
    paytable->winsSimpleList = {0, 500, 1000};
    model->paytable = paytable;
    auto event = std::make_shared<SlotEventVO>();
    event->dateTo = inject<IServerTimeModel>()->getServerTime() + 2;
    model->slotEventVO = event;
    EXPECT_TRUE(system->enabled());
    const auto popup = open<SlotPaytableMediator>();
    EXPECT_TRUE(sees("1,000|500", *popup->view()));
    popups->read();
    advance(2100);
    EXPECT_FALSE(system->enabled());
    // When the event ends, an open pay table is opened anew, so that it shows the ordinary wins.
    EXPECT_EQ(popups->read(), "slot-paytable-popup ");
    EXPECT_EQ(changes->lines, "CHANGE_DAILY_EVENT_STATUS CHANGE_DAILY_EVENT_STATUS CHANGE_DAILY_EVENT_STATUS ");
}

}  // namespace slotTest
