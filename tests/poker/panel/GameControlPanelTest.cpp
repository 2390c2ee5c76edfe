/*
 * Plays the user at the control panel: a test offers a set of possible actions, taps places on the
 * panel and compares the actions it sends. The panel and the test share the table's possible
 * actions; the panel reads there what is allowed and marks there what the user selects in advance.
 * Actions sent at once arrive as events instead and are written down as words. The end of the
 * user's time is a global event that the tests raise themselves.
 */
#include "poker/panel/GameControlPanel.h"

#include "platform/base/Numbers.h"
#include "poker/core/GlobalEvents.h"
#include "poker/model/TempModel.h"
#include "poker/panel/PanelWorld.h"

namespace poker::gameControlPanelTest {
namespace {

using Can = PossibleActionsEntity;

struct GameControlPanelTest : PanelWorld {
    struct Heard : Object {
        // An event without an action name stands for the opening of the raise controls. A bet is
        // added where there is one, and "auto" where the action was sent without the user's
        // confirmation, which gives words such as "raise 900 auto,".
        void hear(const GameAction& action) {
            words += action.action.empty() ? "open" : action.action;
            if (action.bet) words += " " + base::numberText(*action.bet);
            if (action.isAutoRaise) words += " auto";
            words += ",";
        }
        std::string words;
    };

    GameControlPanelTest() {
        panel->addEventListener(GameControlPanel::GAME_ACTION, on(heard.get(), &Heard::hear));
        panel->setTableEntity(table);
        stage->addChild(panel);
    }
    std::string sent() { return std::exchange(heard->words, {}); }
    // The flags are reset inside the existing object, so the panel and the table go on sharing it
    // and nothing is left from the previous offer. The limits must be set before CHANGE is
    // emitted, as the panel takes up the offer on that event.
    void offer(std::initializer_list<bool Can::*> flags, double least = 400) {
        *table->possibleActions = {};
        for (const auto flag : flags) (*table->possibleActions).*flag = true;
        table->possibleActions->minAmount = least, table->possibleActions->maxAmount = 5000;
        table->emit(Can::CHANGE);
        advance(400);  // the slider has its value
    }
    // Reads the flags that the panel sets in the shared actions. If several were set, all their
    // names would appear, so an expectation with one name also proves that the others are off.
    std::string selected() const {
        static constexpr std::pair<bool Can::*, const char*> NAMES[] = {
            {&Can::selectFoldOption, "(fold)"},   {&Can::selectCheckFoldOption, "(check/fold)"},
            {&Can::selectCheckOption, "(check)"}, {&Can::selectCallOption, "(call)"},
            {&Can::selectAllinOption, "(allin)"}, {&Can::selectCallAnyOption, "(call any)"}};
        std::string names;
        for (const auto& [flag, name] : NAMES)
            if ((*table->possibleActions).*flag) names += name;
        return names;
    }
    void timeIsOver() { Context::eventDispatcher().emit(GlobalEvents::AUTO_RESIZE_EVENT_TIMEOUT); }

    const Ref<Heard> heard = make<Heard>();
    const Ref<GameControlPanel> panel = make<GameControlPanel>();
};

TEST_F(GameControlPanelTest, EachPlaceDoesWhatThePossibleActionsAllow) {
    const struct {
        std::initializer_list<bool Can::*> can;
        const char* taps;  // on the five places from left to right
    } cases[] = {
        {{}, "- - - - -"},
        {{&Can::play, &Can::act, &Can::showFold, &Can::showCheck, &Can::showBet}, "fold, - check, - open,"},
        {{&Can::play, &Can::act, &Can::showFold, &Can::showCall, &Can::showRaise}, "fold, - - call, open,"},
        {{&Can::play, &Can::act, &Can::showFold, &Can::showAllin}, "fold, - - - allin,"},
        {{&Can::play, &Can::showFoldOption, &Can::showCallOption, &Can::showCallAnyOption},
         "(fold) (fold) (call) (call any) (call any)"},
        {{&Can::play, &Can::showFoldOption, &Can::showCheckOption, &Can::showCheckFoldOption, &Can::showCallAnyOption},
         "(fold) (check/fold) (check) (call any) (call any)"},
        {{&Can::play, &Can::showFoldOption, &Can::showAllinOption, &Can::selectAllinOption},
         "(fold) (fold) (fold) (fold) (allin)"}};
    for (const auto& [can, taps] : cases) {
        offer(can);
        std::string done;
        for (int place = 0; place < 5; ++place) {
            tapPlace(place);
            // Sent actions are removed by reading them, but a selection stays in the flags until
            // another replaces it. A name repeated at the next place therefore means that the tap
            // left the selection as it was. In the last case all-in is selected from the start,
            // and the first tap replaces it with fold.
            const std::string result = sent() + selected();
            done += (result.empty() ? "-" : result) + (place < 4 ? " " : "");
        }
        EXPECT_EQ(done, taps);
    }
}

TEST_F(GameControlPanelTest, ARaiseIsConfirmedByTheUserOrByTheEndOfHisTime) {
    const RaiseDescription& raise = inject<IPositions>()->gameActionPanelDescription.raise;
    table->pots->setPots({{1, 1900, {}}});
    const struct {
        std::optional<gpu::Point> share;
        // With a pot of 1900, half would be 950 and is sent as 900, and three quarters would be
        // 1425 and is sent as 1400. Without a share the least amount, 400, is raised. All-in is an
        // action of its own and carries no bet.
        const char* action;
    } cases[] = {{{}, "raise 400"},
                 {raise.buttons.pot_12, "raise 900"},
                 {raise.buttons.pot_34, "raise 1400"},
                 {raise.buttons.pot, "raise 1900"},
                 {raise.buttons.allin, "allin"}};
    for (const auto& [share, action] : cases)
        for (const bool isAuto : {false, true}) {
            offer({&Can::play, &Can::act, &Can::showFold, &Can::showRaise});
            tapPlace(4);
            advance(300);
            if (share) tap(raise.x + share->x + 10, raise.y + share->y + 10);
            advance(300);
            // The first tap on this place opened the raise controls; a second one confirms. Left
            // out, the end of the time confirms instead.
            if (!isAuto) tapPlace(4);
            timeIsOver();
            // The repeated event must add nothing, whether the raise was confirmed by the user or
            // by the first event.
            timeIsOver();
            EXPECT_EQ(sent(), "open," + std::string(action) + (isAuto ? " auto," : ","));
        }
}

TEST_F(GameControlPanelTest, WhatOpenedByItselfIsNotConfirmedByTheEndOfTheTime) {
    // This split together with needOpenRaise opens the controls without a tap, which is why no
    // "open," is heard before the user's confirmation.
    inject<DataModel>()->split = Value::map({{"raise", 2}});
    offer({&Can::play, &Can::act, &Can::showBet, &Can::needOpenRaise});
    timeIsOver();
    EXPECT_EQ(sent(), "");
    tapPlace(4);
    EXPECT_EQ(sent(), "bet 400,");
}

TEST_F(GameControlPanelTest, AShareOfThePotIsNoChoiceWhenOnlyAllInIsLeft) {
    const RaiseDescription& raise = inject<IPositions>()->gameActionPanelDescription.raise;
    inject<DataModel>()->split = Value::map({{"raise", 2}});
    table->pots->setPots({{1, 1900, {}}});
    for (const auto& share : {raise.buttons.pot, raise.buttons.pot_34, raise.buttons.pot_12}) {
        // Least and greatest amount are both 5000 here, so a share of the pot cannot change the
        // amount. The tap on it does not count as a choice, and the end of the time sends nothing
        // until the user confirms all-in himself.
        offer({&Can::play, &Can::act, &Can::showFold, &Can::showAllin, &Can::needOpenRaise}, 5000);
        tap(raise.x + share.x + 10, raise.y + share.y + 10);
        advance(300);
        timeIsOver();
        EXPECT_EQ(sent(), "");
        tapPlace(4);
        EXPECT_EQ(sent(), "allin,");
    }
}

TEST_F(GameControlPanelTest, NewCardsEndASelectionAndLockThePanel) {
    const auto cards = inject<TempModel>();
    offer({&Can::play, &Can::showFoldOption, &Can::showCheckOption});
    tapPlace(2);
    EXPECT_EQ(selected(), "(check)");
    cards->setRunningCardAnimation(true);
    EXPECT_EQ(selected(), "");
    // While cards are moving the tap is ignored, and it is not made up for afterwards: the user
    // has to tap again once the animation has ended.
    tapPlace(2);
    EXPECT_EQ(selected(), "");
    cards->setRunningCardAnimation(false);
    tapPlace(2);
    EXPECT_EQ(selected(), "(check)");
}

TEST_F(GameControlPanelTest, WhoSitsOutHasAWayBackUntilHisTimeIsOver) {
    offer({&Can::play, &Can::act, &Can::showFold, &Can::showRaise});
    // The player and the timeout are brought up to date before the event, so that whoever hears it
    // finds both in the new state.
    const auto sitOut = [&] {
        you->sitout(30);
        table->sitoutTimeoutEntity()->begin(30);
        table->emit(TableToViewEvent::SITOUT, you);
    };
    const auto taps = [&] {
        tapPlace(0);
        tapPlace(4);
        return sent();
    };
    sitOut();
    // Both places are tapped but one action comes out, so fold and raise are not to be had while
    // the way back is offered.
    EXPECT_EQ(taps(), "back,");
    table->emit(TableToViewEvent::BACK);
    EXPECT_EQ(taps(), "fold,open,");
    sitOut();
    advance(30000);
    // The 30 seconds pass first and the timeout is updated after them. Fold and raise return this
    // time without a BACK event.
    table->sitoutTimeoutEntity()->update();
    EXPECT_EQ(taps(), "fold,open,");
}

}  // namespace
}  // namespace poker::gameControlPanelTest
