/*
 * Feeds a table view with messages as the server sends them and checks what the player gets to see
 * and hear. The fixture seats the user, shows the table and lets the opening animations pass;
 * after that say delivers one message to a croupier and run plays the frames in which the view
 * reacts. The log, the popups and the sounds gather until somebody reads or clears them, so a test
 * settles before the message that it cares about. Where the user has to watch first, or the table
 * has to change, a test sets the stage itself instead of calling sitDown.
 */
#include "poker/tableview/TableView.h"

#include "poker/model/TempModel.h"
#include "poker/panel/chat/ChatWithDealerMediator.h"
#include "poker/tableview/TableScreenWorld.h"
#include "poker/tournaments/waiting/WaitingStartTournamentView.h"

namespace poker::tableViewTest {
namespace {

using namespace frames;

// Adds one view and its table to the world of the table screen. A test may sit down more than
// once; the same view is then given the table of the new croupier.
struct TableViewTest : TableScreenWorld {
    // At a table for nine with three others.
    void sitDown(const std::string& manager = "m1") {
        // The table belongs to the croupier that this call brings in, so it can only be fetched
        // afterwards.
        session->restoreTable(manager, "c1");
        table = session->currentCroupier()->table();
        view->setX(480), view->setY(308);
        stage->addChild(view);
        // The view needs its table before the first message, or it would miss the snapshot and the
        // start of the hand.
        view->setTableEntity(table);
        say("c1", snapshot("wait", ""));
        say("c1", start());
        settle();
    }
    // Plays whole frames at 60 per second: run(5) makes 300 and run(1.0 / 60) makes one. A rest
    // shorter than a frame is dropped.
    void run(double seconds) {
        for (int frames = static_cast<int>(seconds * 60); frames > 0; --frames) {
            // The clock moves in milliseconds, the view in seconds. The clock goes first, so that
            // the view's update already sees the new time.
            advance(1000.0 / 60);
            view->update(1.0 / 60);
        }
    }
    // Gives running animations five seconds to end and throws away what was recorded meanwhile.
    // What a test reads next then comes from its own messages.
    void settle() {
        run(5);
        log->read(), popups->read();
        sounds->names.clear();
    }
    // Finds a player by the id of his model, so it follows him when he changes his chair. The
    // result is empty once his view has gone, which the tests use to see that he has left.
    Ref<PlayerView> viewOf(std::string_view id) const {
        return findSeen<PlayerView>([&](const auto& player) { return player.model()->id == id; });
    }

    // The numbers of the seats that say so.
    std::string reserved() const {
        // A set puts the numbers in order, whatever the order of the views: seats 7 and 4 give "4
        // 7 ". Each number is followed by a space, the last one too.
        std::set<int> numbers;
        // A seat doesn't know its own number. The manager that holds it does, so a reserved seat
        // must be a direct child of one.
        for (const auto& seat : find<SeatView>())
            if (seat->state() == SeatView::RESERVED_STATE)
                numbers.insert(dynamic_cast<SeatViewsManager*>(seat->parent())->getSeatNumber(seat.get()));
        std::string all;
        for (const int number : numbers) all += std::to_string(number) + " ";
        return all;
    }

    const Ref<TableView> view = make<TableView>();
    // Empty until a test has restored a table, and replaced by each sitDown.
    Ref<TableEntity> table;
};

// The end of a hand brings the whole board at once. The view has to deal the streets it hasn't
// shown yet before the pot goes to the winner, and must not repeat the ones it has.
TEST_F(TableViewTest, RunsOutTheBoardBeforeAPotIsPaid) {
    struct Case {
        std::vector<std::string> streets;
        // The log entries of the streets that are still to be dealt when the end arrives: all
        // three if no street came before, none after the river.
        std::string queued;
    };
    const std::string panel = "UpdateCombinationPanel HighlightCombination ", river = "River " + panel;
    const std::string flop = frame("flop", R"("cards":["2s","3s","4d"],"pots":[])");
    const std::string turned = frame("turn", R"("cards":["9h"],"pots":[])");
    const std::string last = frame("river", R"("cards":["Jc"],"pots":[])");
    const std::string blinds = frame("blinds", R"("sb":{)" + player("p2") + R"(,"blind":50,"br":4950},"bb":{)" +
                                                   player("p3") + R"(,"blind":100,"br":4900})");
    sitDown();
    for (const Case& c : {Case{{}, "Flop " + panel + "Turn " + panel + river},
                          {{flop}, "Turn " + panel + river},
                          {{flop, turned}, river},
                          {{flop, turned, last}, ""}}) {
        // Each case plays a new hand at the same table, so the start has to clear the board of the
        // case before.
        say("c1", start());
        say("c1", blinds);
        for (const std::string& street : c.streets) say("c1", street);
        // Blinds and streets log entries of their own. They are dropped here, so that the log
        // below begins with the end of the hand.
        settle();
        const std::string shown = R"(,"state":"play","has_cards":true,"hole":["Ah","Ad"])";
        // The pot is the two blinds, 50 + 100 = 150, and the user wins all of it.
        say("c1", frame("end", R"("board":["2s","3s","4d","9h","Jc"],"players":[)" + seat("you", 4, 5150, shown) + "," +
                                   seat("p2", 6, 4950, shown) +
                                   R"(],"pots":[{"id":1,"pot_gross":150,"gain":150,"winners":["you"]}])"));
        EXPECT_EQ(log->read(), "CollectBets Macro Pause " + c.queued +
                                   "HideHighlightCombination ShowWinPot Macro HideCardsOnTable UpdateCombinationPanel "
                                   "HandStrength GetPoints LockChips ");
        // Lets the payment finish before the next case starts a hand.
        settle();
    }
}

// The win may be announced only after the opponent's cards lie open, and then after a pause.
TEST_F(TableViewTest, NamesTheWinnerWhenAllCardsAreSeen) {
    sitDown();
    // Moves the user behind all others and keeps their order, so that the outcome can't depend on
    // his coming first in the list.
    std::ranges::stable_partition(table->players, [](const auto& player) { return !player->isYou(); });
    const std::string shown = R"(,"state":"play","has_cards":true,"hole":["Ah","Ad"])";
    say("c1", frame("end", R"("board":["2s","3s","4d","9h","Jc"],"players":[)" + seat("p2", 6, 4950, shown) + "," +
                               seat("you", 4, 5150, shown) +
                               R"(],"pots":[{"id":1,"pot_gross":150,"gain":150,"winners":["you"]}])"));
    const auto isNamed = [&] { return std::ranges::count(sounds->names, Sounds::ZRPOKER_MY_WIN) > 0; };
    double pauseSince = 0;
    // Gives up after 1200 frames, which is 20 seconds, so that a missing sound fails the test
    // instead of hanging it.
    for (int frames = 0; frames < 1200 && !isNamed(); ++frames) {
        // Renewed in every frame in which the card hasn't turned fully to 180 degrees. When the
        // loop ends it holds the last such moment, and the pause is counted from there.
        if (viewOf("p2")->card1()->rotationY() < 180) pauseSince = loop::now();
        run(1.0 / 60);
    }
    EXPECT_TRUE(isNamed());
    // In milliseconds: at least half a second lies between the open card and the sound.
    EXPECT_GE(loop::now() - pauseSince, 500);
}

TEST_F(TableViewTest, CheersOnlyForABigAllIn) {
    sitDown();
    // Sends an all-in of this size and counts the cheers within two seconds. The sounds are
    // cleared first, so that one call doesn't count those of another.
    const auto cheers = [&](double bet) {
        sounds->names.clear();
        say("c1", move("allin", "p2", bet, 0));
        run(2);
        return std::ranges::count(sounds->names, Sounds::ZRPOKER_ALL_IN);
    };
    // The edge is sharp: 3999 stays silent and 4000 is cheered once.
    EXPECT_EQ(cheers(3999), 0);
    EXPECT_EQ(cheers(4000), 1);
}

// At a fast table a player who has gone keeps his cards until the turn comes to him.
TEST_F(TableViewTest, ShowsTheFoldOfALeaverWhenTheTurnPassesHim) {
    // The same steps at "m1" wouldn't show this; the delayed fold belongs to the kind of table
    // that "dash" stands for here.
    sitDown("dash");
    say("c1", frame("flop", R"("cards":["2s","3s","4d"],"pots":[])"));
    say("c1", turn("p2"));
    settle();
    say("c1", frame("leave", player("p3")));
    run(1);
    EXPECT_TRUE(viewOf("p3"));
    // Six seconds after he left he is still there, so it is no timer that removes him. The log is
    // emptied as well.
    settle();
    // The turn goes from p2 to p4 and so passes p3, which sets off his fold and then his removal.
    say("c1", turn("p4"));
    EXPECT_EQ(log->read(), "PlayerFold RemovePlayer ");
    // The removal is logged at once, but his view stays while the fold is played: it is there
    // after one second and gone after two.
    run(1);
    EXPECT_TRUE(viewOf("p3"));
    run(1);
    EXPECT_FALSE(viewOf("p3"));
}

// An open chat hides what others write, but neither the user's own words nor smiles. An open popup
// hides even a smile.
TEST_F(TableViewTest, ShowsWhatPlayersSayUnlessSomethingCoversIt) {
    struct Case {
        std::string_view speaker, line;
        bool isChatOpen, isPopupOpen, isHeard;
    };
    sitDown();
    for (const Case& c : {Case{"p2", "hi", false, false, true},
                          {"p2", "hi", true, false, false},
                          {"you", "hi", true, false, true},
                          {"p2", "smile3", true, false, true},
                          {"p2", "smile3", false, true, false},
                          {"p2", "<b>hi", false, false, true}}) {
        // This flag stands for the open chat, isOpen below for the popup.
        inject<TempModel>()->disableBalloons = c.isChatOpen;
        popups->isOpen = c.isPopupOpen;
        say("c1", frame("chat", player(c.speaker) + R"(,"msg":")" + std::string(c.line) + "\""));
        EXPECT_EQ(!find<kit::Callout>().empty(), c.isHeard) << c.speaker << c.line;
        // Markup in a message must not reach the screen as text, whether or not the balloon is
        // shown.
        EXPECT_EQ(shownTexts().find("<b>"), std::string::npos);
        // A balloon left over would count as heard in the next case, so it is closed and gets a
        // second to go.
        view->hideAllBallons();
        run(1);
    }
}

TEST_F(TableViewTest, OffersChipsToWhoHasTooFew) {
    // The answer depends on the code: 403 offers chips, 405 at a dash table opens its settings,
    // and 444 opens nothing.
    for (const auto& [manager, code, popup] :
         {std::tuple{"m1", 403, "buy-chips-popup "}, {"m1", 444, ""}, {"dash", 405, "dash_settings_popup "}}) {
        sitDown(manager);
        say("c1", frame("error", R"("code":)" + std::to_string(code)));
        run(1);
        EXPECT_EQ(popups->read(), popup) << manager << code;
        // Drops the table, so that the next round can restore "c1" under another manager.
        session->removeCurrentCroupier();
    }
    sitDown();
    model->chips = 10;
    // Reads away what sitting down has sent, so that only the answer to the rebuy is compared
    // below.
    sent();
    say("c1", frame("rebuy", INFO));
    run(1);
    EXPECT_EQ(popups->read(), "buy-chips-popup ");
    // With 10 chips the user can't buy in again, so he is stood up besides being offered chips.
    EXPECT_EQ(sent(), "c1# standup\n");
}

TEST_F(TableViewTest, TellsTheTournamentPrizeWhenTheTableHasGone) {
    BraceletManagerVO round;
    round.id = "b2", round.round = 2;
    // The round has to be known before the login and the end of the tournament, because the
    // popup's name is made from it.
    model->braceletManagerVOs = {std::make_shared<const BraceletManagerVO>(round)};
    session->onLogin();
    sitDown();
    // The prize is announced while the table is still on the screen, and no popup may cover it
    // there.
    table->emit(TableToViewEvent::SNG_TOURNAMENT_AWARD);
    const auto end = std::make_shared<ZrBraceletTournamentEndVO>();
    end->manager = "b2", end->place = 3;
    table->braceletTournamentEnd(*end);
    run(3);
    EXPECT_EQ(popups->read(), "");
    // Set before the view goes, since leaving is what releases the waiting popups.
    inject<TempModel>()->waitAwardForSngTournament = true;
    view->removeFromParent(true);
    // Place 3 becomes "3rd" and round 2 becomes "r2". The result comes before the general popup.
    EXPECT_EQ(popups->read(), "bracelet-tournament-result-3rd-r2-popup tournament-end-popup ");
    EXPECT_FALSE(inject<UpdateControlPanelController>()->canUpdateChips());
    say("c1", move("call", "p2", 100, 4900));  // to a table that nobody shows
}

TEST_F(TableViewTest, HearsOnlyTheTableThatItShows) {
    sitDown();
    // A table without a croupier, so nothing arrives for it during the test.
    const auto other = make<TableEntity>("m1", nullptr, *session);
    view->setTableEntity(other);
    settle();
    // These messages still change the old table. The view must have let go of it, or its log and
    // players would show up here.
    say("c1", start());
    say("c1", move("call", "p2", 100, 4900));
    // The dealer's chat is an object of its own with its own listeners, which have to be given up
    // too.
    table->chatWithDealer()->add(BanChatEntryVO());
    EXPECT_EQ(log->read(), "");
    EXPECT_TRUE(find<PlayerView>().empty());
}

// After a restart of the game, say. The server judges the hand once there is a board.
TEST_F(TableViewTest, TellsWhoComesBackWhatHeHolds) {
    sitDown();
    const std::string hand = seat("you", 4, 900, R"(,"state":"play","has_cards":true,"hole":["Ad","As"])");
    // Without a board the view works out the strength of the hand itself and logs it. With one it
    // leaves that to the server.
    for (const auto& [board, meter] : {std::pair{"", "HandStrength "}, std::pair{R"("Ah","2c","3c")", ""}}) {
        std::string state = snapshot("play", hand);
        // Puts the board into the first empty list of the snapshot. The user's cards fill their
        // own list, so it isn't mistaken for that one. If the snapshot had no empty list, replace
        // would throw.
        say("c1", state.replace(state.find("[]"), 2, "[" + std::string(board) + "]"));
        EXPECT_EQ(log->read(),
                  "HideHighlightCombination UpdateCombinationPanel HighlightCombination " + std::string(meter));
        settle();
    }
}

TEST_F(TableViewTest, SitsTheUserAtTheBottom) {
    sitDown();
    // Positions are counted from the bottom, where the first one lies.
    const auto& first = inject<IPositions>()->getSeatPositions(9).front();
    EXPECT_EQ(viewOf("you")->x(), first.x);
    EXPECT_EQ(viewOf("you")->y(), first.y);
    // The whole table turns with the user: he has seat 4 and p2 seat 6, so p2 gets the position
    // with index 6 - 4 = 2.
    EXPECT_EQ(viewOf("p2")->seat()->info.x, inject<IPositions>()->getSeatPositions(9)[2].x);
}

// Who watches sees the first seat at the bottom. When he sits down, nobody else may stay there.
TEST_F(TableViewTest, TurnsTheTableWhenTheUserSitsDown) {
    session->restoreTable("m1", "c1");
    table = session->currentCroupier()->table();
    stage->addChild(view);
    view->setTableEntity(table);
    say("c1", snapshot("play", seat("p1", 1, 5000) + "," + seat("p2", 2, 5000)));
    say("c1", move("bet", "p1", 100, 4900));
    // Two reservations, one for the seat the user will take and one for a seat that stays free for
    // now.
    for (const char* seat : {"4", "7"}) say("c1", frame("reserved", "\"sn\":" + std::string(seat)));
    EXPECT_EQ(reserved(), "4 7 ");
    run(2);
    // Kept as plain numbers, because p1 is moved away when the user sits down.
    const display::Point bottom{viewOf("p1")->x(), viewOf("p1")->y()};
    // Without its opening brace the player's record continues the message, so that his fields
    // stand beside the action.
    say("c1", R"({"a":"sitin",)" + seat("you", 4, 700).substr(1));
    run(2);
    EXPECT_EQ(viewOf("you")->x(), bottom.x);
    EXPECT_EQ(viewOf("you")->y(), bottom.y);
    // A set merges equal places. Three different ones for three players mean that nobody shares a
    // chair after the turn.
    std::set<std::pair<double, double>> places;
    for (const auto& player : find<PlayerView>()) places.insert({player->x(), player->y()});
    EXPECT_EQ(places.size(), 3u);
    // Sitting down ends the reservation of seat 4 only.
    EXPECT_EQ(reserved(), "7 ");
    say("c1", R"({"a":"sitin",)" + seat("p3", 7, 900).substr(1));
    EXPECT_EQ(reserved(), "");
    say("c1", frame("leave", player("p3")));
    run(2);
    // Place, angle and opacity of both cards of p1 and p2, 16 numbers in a fixed order, so that
    // two moments can be compared as a whole.
    const auto cards = [&] {
        std::vector<double> all;
        for (const char* id : {"p1", "p2"})
            for (const auto& card : {viewOf(id)->card1(), viewOf(id)->card2()})
                for (const double value : {card->x(), card->y(), card->rotation(), card->alpha()}) all.push_back(value);
        return all;
    };
    const auto turned = cards();
    // The bet made before the turn has to move along with its player, and none may appear at the
    // user's new seat.
    EXPECT_TRUE(viewOf("p1")->seat()->bet->view());
    EXPECT_FALSE(viewOf("you")->seat()->bet->view());
    // A snapshot sets up the table from nothing. If the turned cards lay elsewhere than freshly
    // placed ones, the two lists would differ.
    say("c1", snapshot("play", seat("p1", 1, 4900) + "," + seat("p2", 2, 5000) + "," + seat("you", 4, 700)));
    EXPECT_EQ(turned, cards()) << "as for somebody who has just come";
}

// Cards still turn that were dealt while he watched.
TEST_F(TableViewTest, WhoSitsDownInARunningHandCanInviteFriends) {
    session->restoreTable("m1", "c1");
    table = session->currentCroupier()->table();
    // Set before the view gets the table, so that it is shown from the start as to somebody who
    // only watches.
    table->setTableState(TableEntity::WATCH_STATE);
    stage->addChild(view);
    view->setTableEntity(table);
    say("c1", snapshot("play", seat("p1", 1, 5000) + "," + seat("p2", 2, 5000)));
    say("c1", frame("flop", R"("cards":["2s","3s","4d"],"pots":[])"));
    say("c1", turn("p2"));
    say("c1", R"({"a":"sitin",)" + seat("you", 4, 700).substr(1));
    const auto invites = [&] {
        const auto seats = find<SeatViewsManager>().front();
        // All nine seats have to be in this state, those with players included, and the manager
        // has to accept clicks.
        return seats->enable() && std::ranges::count(seats->seats(), SeatView::INVITE_STATE, &SeatView::state) == 9;
    };
    EXPECT_TRUE(invites());
    // Long enough for the animations of the running hand to end; none of them may take the
    // invitations back.
    run(6);
    EXPECT_TRUE(invites());
}

TEST_F(TableViewTest, ATournamentThatHasNotBegunTakesItsPanelAlong) {
    SngManagerVO sng;
    // A tournament for five that the model knows before the login, so that the table under "sng"
    // is treated as one.
    sng.id = "sng", sng.numberOfSeats = 5;
    model->sngManagerVOs = {std::make_shared<const SngManagerVO>(sng)};
    session->onLogin();
    stage->addChild(view);
    // Goes to a table in the view that is already on the stage and counts the waiting panels. Each
    // visit has its own croupier, so that the snapshot reaches the table just shown.
    const auto goTo = [&](const std::string& manager, const std::string& croupier) {
        session->restoreTable(manager, croupier);
        view->setTableEntity(session->currentCroupier()->table());
        say(croupier, snapshot("wait", ""));
        return find<WaitingStartTournamentView>().size();
    };
    EXPECT_EQ(goTo("sng", "c1"), 1u);
    const auto first = find<WaitingStartTournamentView>().front();
    EXPECT_EQ(goTo("m1", "c2"), 0u);
    EXPECT_EQ(goTo("sng", "c3"), 1u);
    // Coming back must build a new panel instead of showing the old one again.
    EXPECT_NE(find<WaitingStartTournamentView>().front(), first);
}

// Who comes back before his chair has been cleared on the screen keeps it.
TEST_F(TableViewTest, KeepsWhoComesBackAtOnce) {
    sitDown();
    say("c1", frame("flop", R"("cards":["2s","3s","4d"],"pots":[])"));
    say("c1", frame("leave", player("p4")));
    // No frame runs between leaving and sitting down, so the old view is still on its way out when
    // the new player arrives.
    say("c1", R"({"a":"sitin",)" + seat("p4", 9, 700).substr(1));
    run(5);
    // Stops here if he is missing, since the next line reads his view.
    ASSERT_TRUE(viewOf("p4"));
    // The kept view must show the new entity. With the old one it would miss whatever happens to
    // the player from now on.
    EXPECT_EQ(viewOf("p4")->model(), table->getPlayerById("p4"));
    say("c1", move("call", "p4", 100, 600));
}

TEST_F(TableViewTest, TipsTheDealerOrOffersAPromotion) {
    ManagerVO kind;
    kind.id = "m1", kind.bigBlind = 100, kind.numSeats = 9;
    model->managerVOs = {std::make_shared<const ManagerVO>(kind)};
    inject<Managers>()->initialize(model->managerVOs, model);
    sitDown();
    const auto tip = [&] {
        return findSeen<MButton>([](const auto& button) { return button.label().starts_with("TIP"); });
    };
    EXPECT_TRUE(tip()->isEnabled());
    // A tip costs one big blind, here 100: with 99 chips the button is off, with 100 it is on.
    model->chips = 99;
    EXPECT_FALSE(tip()->isEnabled());
    model->chips = 100;
    EXPECT_TRUE(tip()->isEnabled());
    session->currentBraceletManagerVO = std::make_shared<const BraceletManagerVO>();  // of a tournament before
    inject<ITrackingService>()->add(diary);
    tip()->emit(kit::TRIGGERED);
    const std::string tracked = diary->readTracked();
    EXPECT_NE(tracked.find("dealer_tip_btn_click"), tracked.npos);
    // The tip is tracked without a round, because this table isn't part of the tournament that the
    // session still remembers.
    EXPECT_EQ(tracked.find("round_id"), tracked.npos);
    EXPECT_EQ(tip()->label(), "TIPPING");
    EXPECT_FALSE(tip()->isEnabled());
    // The table reports the tip with the user as its sender. That, and not the click, ends the
    // waiting and brings back the label.
    const auto given = std::make_shared<DealerTipVO>();
    given->senderId = PlayerEntity::YOU, given->amount = 100;
    table->emit(TableToViewEvent::TIP_DEALER, Ref<const DealerTipVO>(given));
    run(5);
    EXPECT_EQ(tip()->label(), "TIP DEALER");
    // A refusal frees the button at once. After a success it stays off until the table reports the
    // tip, which doesn't happen here.
    for (const bool isRefused : {true, false}) {
        server->answer = isRefused ? R"({"success":false})" : R"({"success":true})";
        tip()->emit(kit::TRIGGERED);
        EXPECT_FALSE(tip()->isEnabled());
        advance(1000);
        EXPECT_EQ(tip()->isEnabled(), isRefused);
    }
    sitDown();  // at the next table nothing is on its way
    EXPECT_TRUE(tip()->isEnabled());
    // Who only watches can't tip, however many chips he has.
    table->setTableState(TableEntity::WATCH_STATE);
    EXPECT_FALSE(tip()->isEnabled());

    PromoVO promo;
    // The sale ends 4725 - 1000 = 3725 seconds after the server time set below, which is shown as
    // 01:02:05.
    promo.name = "night", promo.type = "super_sale", promo.expires = 4725;
    model->storeVO = std::make_shared<const StoreVO>(Records<PokerPriceVO>(), std::make_shared<const PromoVO>(promo));
    inject<IServerTimeModel>()->setServerTime(1000);
    inject<StoreSystem>()->updatePromos();
    inject<StoreSystem>()->update();
    const auto countdown = findSeen<MLabel>([](const auto& label) { return label.text() == "01:02:05"; });
    ASSERT_TRUE(countdown);
    // Zero means that the sale has no end, so the same label goes empty.
    promo.expires = 0;
    model->storeVO = std::make_shared<const StoreVO>(Records<PokerPriceVO>(), std::make_shared<const PromoVO>(promo));
    inject<StoreSystem>()->update();
    EXPECT_EQ(countdown->text(), "") << "without an end";
    run(1);
    EXPECT_FALSE(tip());
    popups->read();
    // The offer's button has no label to look for, so it is known by its parent.
    const auto isPromo = [](const MButton& button) {
        return button.label().empty() && dynamic_cast<const DealerOffer*>(button.parent());
    };
    findSeen<MButton>(isPromo)->emit(kit::TRIGGERED);
    EXPECT_EQ(popups->read(), "super-sale-popup ");
}

TEST_F(TableViewTest, SuggestsAFriendWhenNoHandStartsForLong) {
    // There has to be a friend to suggest, and the service has to pick him before the table is
    // shown.
    inject<FriendsModel>()->addFriend("7", false);
    inject<InviteSNFriendToGameService>()->updateFakeUserParams();
    const auto suggested = [&] {
        std::string seats;
        // Joins the numbers without spaces, so one suggested seat reads "1".
        for (const auto& seat : find<SeatView>())
            if (seat->state() == SeatView::FAKE_FRIEND_INVITE_STATE)
                seats += std::to_string(dynamic_cast<SeatViewsManager*>(seat->parent())->getSeatNumber(seat.get()));
        return seats;
    };
    constexpr double MINUTE = 60000;
    sitDown();
    // Twelve minutes pass in all, but each new hand starts the wait again, so it never gets longer
    // than four.
    for (int i = 0; i < 3; ++i) {
        advance(4 * MINUTE);
        say("c1", start());
    }
    EXPECT_EQ(suggested(), "");
    // Eleven minutes without a new hand are enough for a suggestion.
    advance(11 * MINUTE);
    EXPECT_EQ(suggested(), "1");  // somebody sits on the ninth
    session->removeCurrentCroupier();
    // The new table must not take over the suggestion of the one before.
    sitDown("dash");
    EXPECT_EQ(suggested(), "");
}

}  // namespace
}  // namespace poker::tableViewTest
