// Paying for a seat, in both designs, against a game server that writes down what it hears.
#include "poker/entry/EntryWorld.h"
#include "poker/entry/buyin/BuyinView.h"
#include "poker/entry/buyin/NewBuyinView.h"
#include "poker/server/answers/FlashParamsService.h"

namespace buyinTest {

using namespace poker;

// Starts each test at table "m1" with croupier "c1" and a first snapshot, so the popups have a
// table to ask about.
struct BuyinTest : EntryWorld {
    BuyinTest() {
        session->restoreTable("m1", "c1");
        say("c1", frames::snapshot("wait", ""));
    }
    // In big blinds, as the server says it.
    void offer(double minimum, double maximum, double bigBlind = 2, double seconds = 125) {
        using base::numberText;
        // The bounds come in chips and go out divided by the big blind: offer(1000, 40000, 200)
        // sends 5 and 200, which the popup turns back into chips.
        say("c1",
            frames::frame("buyin", R"("info":{"min_buyin":)" + numberText(minimum / bigBlind) + R"(,"max_buyin":)" +
                                       numberText(maximum / bigBlind) + R"(,"sb":1,"bb":)" + numberText(bigBlind) +
                                       R"(,"reserve_timeout":)" + numberText(seconds) + "}"));
        // The blinds are also set on the table itself, since the frame above only carries the
        // offer. The closing sent() empties the record, so a test sees only the commands it
        // causes.
        ZrInfoVO info;
        info.smallBlind = bigBlind / 2, info.bigBlind = bigBlind;
        ZrBlindsChangeVO blinds;
        blinds.info = std::make_shared<const ZrInfoVO>(info);
        session->currentCroupier()->table()->blindsChange(blinds);
        sent();
    }
    template <class View> Ref<View> open(std::string_view type) {
        // Names the base class because this one-argument open hides the base's. A popup that needs
        // chips calls the shell, which notes the reason.
        return EntryWorld::open<View>(type, BuyinPopupParamsVO{on(shell.get(), &Shell::buy)});
    }
    void play(double ms) {
        // Updates the session after each step of 17 ms, which the countdown tests need; a plain
        // advance() in this file makes no such call. The loop may run a few milliseconds over, as
        // 300 becomes 18 steps or 306 ms.
        for (const double end = loop::now() + ms; loop::now() < end; session->update()) advance(17);
    }
};

TEST_F(BuyinTest, BeginsWithWhatThePlayerHasWithinTheBounds) {
    // With a big blind of 2 and bounds of 20 and 200, the new popup takes 123 down to the even 122
    // and caps 900 at 200. A balance of 7 is under the minimum, so the slider stays at 20 and the
    // button offers chips. The classic popup keeps the odd 123.
    const struct {
        const char* popup;
        double balance, amount;
        const char* action;
    } cases[] = {{"new-rebuy-popup", 123, 122, "PLAY"},
                 {"new-rebuy-popup", 900, 200, "PLAY"},
                 {"new-buyin-popup", 7, 20, "BUY CHIPS"},
                 {"new-buyin-popup", 60, 60, "PLAY"},
                 {"rebuy-popup", 123.5, 123, "Buy Into Game"}};
    for (const auto& start : cases) {
        model->chips = start.balance;
        offer(20, 200);
        const auto controls = open<BuyinControls>(start.popup);
        advance(50);  // the slider has moved to full big blinds
        EXPECT_EQ(std::floor(controls->sliderGroup->current()), start.amount) << start.balance;
        EXPECT_EQ(controls->actionBtn->label(), start.action) << start.balance;
        // Closes the popup and lets its exit finish before the next case opens another.
        manager->removeAll();
        advance(300);
    }
}

// While a new table slides in, its first snapshot waits.
TEST_F(BuyinTest, TakesItsBoundsWhenTheTableTellsThem) {
    model->chips = 1000;
    session->restoreTable("m1", "c2");
    for (const auto& [popup, chosen] :
         {std::pair("new-buyin-popup", "c2# buyin 1000 0 0\n"), {"buyin-popup", "c2# buyin 1000 0 0\n"}}) {
        // Restoring again gives each popup a table that has not yet told its bounds; otherwise the
        // second would find those of the first.
        session->restoreTable("m1", "c2");
        const auto controls = open<BuyinControls>(popup);
        advance(300);
        // A maximum of 0 means the bounds are not known yet. The snapshot then brings 500 to 2000
        // to the open popup, and the balance of 1000 lies between them, so it becomes the amount.
        EXPECT_EQ(controls->sliderGroup->maximum(), 0);
        say("c2", frames::snapshot("wait", ""));
        EXPECT_EQ(controls->sliderGroup->minimum(), 500);
        EXPECT_EQ(controls->sliderGroup->maximum(), 2000);
        sent();
        controls->actionBtn->trigger();
        EXPECT_EQ(sent(), chosen);
        advance(300);
    }
}

TEST_F(BuyinTest, TakesTheSeatAndRemembersTheOptions) {
    model->loginCount = 10;
    offer(1000, 40000, 200);
    const auto view = open<NewBuyinView>("new-buyin-popup");
    advance(300);
    view->autoRebuyCheck->setValue(true);
    view->autoTopOffCheck->setValue(false);
    view->actionBtn->trigger();
    // After the amount come the two options as digits, top-off first and rebuy second, so 0 1
    // matches the checks set above.
    EXPECT_EQ(sent(), "c1# buyin 40000 0 1\n");
    EXPECT_EQ(popups->read(), "wait-next-hand-popup ");
    EXPECT_EQ(inject<FlashParamsService>()->flashParams().data,
              Value::map({{"AUTO_FILL_IN", false}, {"AUTO_BUY_IN", true}}));
    EXPECT_TRUE(session->tableSettings.autoRebuy);

    view->emit("close");  // a tap beside it, while it flies off
    // Closing normally sends a cancel, as the next test shows. After a purchase it must send
    // nothing, or the seat just paid for would be given up.
    EXPECT_EQ(sent(), "");
    EXPECT_FALSE(manager->isOpenPopup());
    EXPECT_EQ(sounds->names.back(), "ZRpoker_pop_up_close");
}

TEST_F(BuyinTest, ClosingGivesTheSeatUp) {
    for (const auto& [type, command] : {std::pair{"new-buyin-popup", "c1# cancel\n"},
                                        {"buyin-popup", "c1# cancel\n"},
                                        {"new-rebuy-popup", "c1# standup\n"}}) {
        offer(1000, 40000, 200);
        open<BasePopupView>(type)->emit("close");
        EXPECT_EQ(sent(), command) << type;
        advance(300);
    }
}

TEST_F(BuyinTest, WhoCannotPayIsLedToTheShopAndBack) {
    model->chips = 500;
    offer(1000, 40000, 200);
    const auto view = open<NewBuyinView>("new-buyin-popup");
    advance(300);
    EXPECT_EQ(shown("LABEL_MULLER_EXTRA_BOLD_67_F73D34_CENTER"), "1K");
    view->actionBtn->trigger();
    EXPECT_EQ(shell->read(), "buy btn_click_menu");
    // Short of the minimum, the button leads to the shop and sends no buy-in to the server.
    EXPECT_EQ(sent(), "");
    model->chips = 1000;
    // Exactly the minimum is enough. The button and the price colour follow the balance at once,
    // while the chip count is read after 1100 ms.
    EXPECT_EQ(view->actionBtn->label(), "PLAY");
    EXPECT_EQ(shown("LABEL_MULLER_EXTRA_BOLD_67_FFFFFF_CENTER"), "1K");
    advance(1100);
    EXPECT_EQ(view->playerChips->text(), "1,000");
    EXPECT_TRUE(manager->isOpenPopup("new-buyin-popup"));
}

TEST_F(BuyinTest, LeavesWhenTheTimeIsOver) {
    offer(1000, 40000, 200, 5);
    const auto view = open<NewBuyinView>("new-buyin-popup");
    EXPECT_EQ(shown("LABEL_MULLER_BOLD_20_FFFFFF_LEFT"), "");
    play(1500);
    // About 3.5 of the 5 seconds are left, and the label drops the fraction.
    EXPECT_EQ(shown("LABEL_MULLER_BOLD_20_FFFFFF_LEFT"), "Time Left: 00:03");
    play(3000);
    EXPECT_FALSE(manager->isOpenPopup());
    // Running out of time closes the popup without the cancel that closing by hand sends, and the
    // closing sound plays once.
    EXPECT_EQ(sent(), "");
    EXPECT_EQ(std::ranges::count(sounds->names, "ZRpoker_pop_up_close"), 1);
}

TEST_F(BuyinTest, TheClassicOneTellsTheTimeOnItsButton) {
    offer(1000, 40000, 200);
    const auto view = open<BuyinView>("buyin-popup");
    play(300);
    // The offer lasts 125 seconds; after 0.3 of them 124.7 remain, shown as 02:04.
    EXPECT_EQ(view->actionBtn->label(), "Buy Into Game\n<font size='24' color='#461300'>Time left 02:04</font>");
    view->autoRebuyCheck->setValue(true);
    view->actionBtn->trigger();
    EXPECT_EQ(sent(), "c1# buyin 40000 0 1\n");
}

TEST_F(BuyinTest, OneHintAtATime) {
    offer(1000, 40000, 200);
    const auto view = open<NewBuyinView>("new-buyin-popup");
    advance(300);
    const auto hints = [&] { return find<kit::Callout>().size(); };
    view->hintButtons[0]->trigger();
    advance(3000);
    view->hintButtons[1]->trigger();
    EXPECT_EQ(hints(), 1u);
    EXPECT_TRUE(shown("LABEL_MULLER_BOLD_18_140C1E_CENTER").starts_with("Increase"));
    // A hint lasts about six seconds from its own press. The second is still there after 5900 ms,
    // so the timer of the first, due 3000 ms after the second press, must not remove it.
    advance(5900);
    EXPECT_EQ(hints(), 1u);
    advance(200);
    EXPECT_EQ(hints(), 0u);
    view->hintButtons[0]->trigger();
    // Closing the popup has to take its open hint along, well before the hint's own time is over.
    manager->removeAll();
    advance(300);
    EXPECT_EQ(hints(), 0u);
}

}  // namespace buyinTest
