/*
 * Takes a game screen from table to table and checks when it slides, what it holds back meanwhile,
 * and what reaches the popups and the server. goTo() makes the session restore a table, and the
 * session's event hands that table to the screen. say() then delivers frames for a croupier, and
 * advance() lets slides and waiting commands run on.
 */
#include "poker/tableview/GameScreen.h"

#include "poker/core/GlobalEvents.h"
#include "poker/model/TempModel.h"
#include "poker/tableview/TableScreenWorld.h"

namespace poker::gameScreenTest {
namespace {

using namespace frames;

struct GameScreenTest : TableScreenWorld {
    GameScreenTest() {
        screen = make<GameScreen>();
        // goTo() reaches the screen through this listener, so it has to be in place before a test
        // restores its first table.
        session->addEventListener(PokerEvent::CHANGE_TABLE, on(screen.get(), &GameScreen::setTableModel));
        stage->addChild(screen);
        advance(50);
    }
    Ref<TableEntity> goTo(const std::string& croupier, const std::string& manager = "m1") {
        session->restoreTable(manager, croupier);
        return session->currentCroupier()->table();
    }

    Ref<GameScreen> screen;
};

TEST_F(GameScreenTest, SlidesToTheNextTableWhileNothingIsPlayed) {
    EXPECT_TRUE(popups->isWaiting);
    EXPECT_FALSE(inject<IGameScreen>()->table());
    const auto first = goTo("c1");
    EXPECT_FALSE(popups->isWaiting);
    EXPECT_EQ(inject<IGameScreen>()->table(), first);
    const auto left = screen->currentTableView();
    const double middle = left->x();
    advance(500);
    // The first table has nothing to push out, so it stands still from the start.
    EXPECT_EQ(left->x(), middle);

    goTo("c2");
    const auto entered = screen->currentTableView();
    EXPECT_NE(entered, left);
    // 1.5 * 960 = 1440 lies beyond the right edge of the stage; the view comes to rest where the
    // first one stood.
    EXPECT_EQ(entered->x(), 1.5 * 960);
    advance(500);
    // After 500 the slide still runs, so c3 has to wait: c2's view stays the current one, and c3's
    // snapshot is held back until the slide is over and the session updates.
    const auto third = goTo("c3");  // comes while they slide
    EXPECT_EQ(screen->currentTableView(), entered);
    say("c3", snapshot("wait", seat("you", 4, 5000)));
    EXPECT_TRUE(third->players.empty());
    advance(520);
    session->update();
    EXPECT_EQ(third->players.size(), 1u);
    EXPECT_FALSE(left->stage());
    EXPECT_EQ(entered->x(), middle);

    goTo("c4");
    // Removal in mid-slide must also end the holding back: c4's snapshot fills its table with no
    // further advance().
    screen->removeFromParent(true);  // in the middle of it
    EXPECT_FALSE(inject<IGameScreen>()->isActive());
    const auto last = session->currentCroupier()->table();
    say("c4", snapshot("wait", seat("you", 4, 5000)));
    EXPECT_EQ(last->players.size(), 1u);
}

// What the first table has not yet shown holds nothing up at the next one, and only its result is still told.
TEST_F(GameScreenTest, EndsATableThatHasSlidOut) {
    const auto left = goTo("c1");
    say("c1", snapshot("wait", ""));
    say("c1", start());
    say("c1", frame("flop", R"("cards":["2s","3s","4d"],"pots":[])"));
    const auto temp = inject<TempModel>();
    const auto controlPanel = inject<UpdateControlPanelController>();
    controlPanel->setCanUpdateChips(false);
    const auto error = std::make_shared<ZrErrorActionVO>();
    error->code = ZrErrorCodes::NOT_ENOUGH_CHIPS_TO_REBUY;
    // Both come while the flop is still being shown. Once the table has slid out, the award alone
    // may open its popup, and the error is dropped.
    left->emit(TableToViewEvent::ERROR, Ref<const ZrErrorActionVO>(error));
    left->emit(TableToViewEvent::SNG_TOURNAMENT_AWARD);
    popups->read();
    EXPECT_TRUE(temp->isRunningCardAnimation());

    goTo("c2");
    advance(500);
    EXPECT_EQ(popups->read(), "");
    advance(600);
    EXPECT_FALSE(temp->isRunningCardAnimation());
    EXPECT_TRUE(controlPanel->canUpdateChips());
    EXPECT_EQ(popups->read(), "tournament-end-popup ");
}

TEST_F(GameScreenTest, PassesOnWhatThePlayerDecides) {
    const auto table = goTo("c1");
    say("c1", snapshot("wait", ""));
    say("c1", start());
    sent();
    const auto panel = find<GameControlPanel>().front();
    diary->listen(*bus, GlobalEvents::PLAYER_DO_ACT);
    // The two actions with an amount carry it into the command. The empty action sends nothing,
    // yet the event is still told.
    for (const auto& [action, command] : {std::pair{GameAction{"fold"}, "c1# fold\n"},
                                          {GameAction{"check"}, "c1# check\n"},
                                          {GameAction{"call"}, "c1# call\n"},
                                          {GameAction{"raise", 300}, "c1# raise 300\n"},
                                          {GameAction{"bet", 200}, "c1# bet 200\n"},
                                          {GameAction{"allin"}, "c1# allin\n"},
                                          {GameAction{}, ""}}) {
        panel->emit(GameControlPanel::GAME_ACTION, action);
        EXPECT_EQ(sent(), command);
        EXPECT_EQ(diary->read(), "PLAYER_DO_ACT ");
    }
}

TEST_F(GameScreenTest, OffersABuyin) {
    const std::string buyin = frame("buyin", INFO);
    const auto table = goTo("c1");
    say("c1", snapshot("wait", ""));
    say("c1", buyin);
    EXPECT_EQ(popups->read(), "new-buyin-popup ");
    model->split = Value::map({{"auto_fill_in", "1"}});
    // Setting no table and then the same one makes the screen take it up anew, so the running
    // offer must open a popup without a second frame.
    screen->setTableModel(nullptr);
    screen->setTableModel(table);  // the time for it still runs
    EXPECT_EQ(popups->read(), "buyin-popup ");
    find<SeatViewsManager>().front()->bubble(SeatViewsManager::INVITE_FRIEND_IN_GAME);
    EXPECT_EQ(popups->read(), "play-with-friends ");
}

}  // namespace
}  // namespace poker::gameScreenTest
