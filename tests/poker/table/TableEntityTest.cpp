/*
 * Feeds server frames to a table and checks the events it raises and the state it keeps: stacks,
 * bets, pots, offered actions, timers, chat and profile news. sitDown() restores a table from a
 * snapshot and listens for the names in EVENTS. After that say() delivers a frame from c1, and
 * events() returns the names heard since its last call, in the order they came. An extra event or
 * a changed order therefore fails a test just as a missing one does.
 */
#include "poker/table/TableEntity.h"

#include "platform/base/Texts.h"
#include "poker/model/TempModel.h"
#include "poker/server/answers/FlagLists.h"
#include "poker/table/TableFrames.h"
#include "poker/table/TableWorld.h"
#include "poker/table/hand/ChatEntity.h"
#include "poker/table/hand/PokerCombinationCalculator.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/table/hand/TableLogEntity.h"
#include "poker/table/hand/TimeoutEntity.h"

namespace poker::tableEntityTest {
namespace {

using namespace frames;

constexpr std::array EVENTS{"start_game", "start",  "state", "blinds", "cards", "act",   "change", "call", "fold",
                            "raise",      "bet",    "check", "allin",  "flop",  "turn",  "river",  "end",  "leave",
                            "free-seat",  "sitout", "back",  "chat",   "br",    "buyin", "sitin",  "error"};

struct TableEntityTest : TableWorld {
    struct Names : Object {
        void hear(Event& event) { heard += event.type + " "; }
        std::string heard;
    };

    // The listeners are added after restore(), so the events of this first snapshot are not heard
    // and a test starts from silence.
    Ref<TableEntity> sitDown(const std::string& state) {
        table = restore(state);
        for (const std::string_view event : EVENTS) table->addEventListener(event, on(names.get(), &Names::hear));
        return table;
    }
    std::string events() { return std::exchange(names->heard, {}); }
    Ref<PlayerEntity> get(std::string_view id) const { return table->getPlayerById(id); }

    Ref<Names> names = make<Names>();
    Ref<TableEntity> table;
};

TEST_F(TableEntityTest, PlaysAHandWithTwoPots) {
    const std::string seats = seat("you", 1, 2000, R"(,"state":"play","pos":"btn")") + "," +
                              seat("p2", 3, 2000, R"(,"state":"play","pos":"sb")") + "," +
                              seat("p3", 5, 500, R"(,"state":"play","pos":"bb")");
    // p3 has just 500 chips, so the first pot is 3 * 500 = 1500. The 500 that you and p2 each bet
    // beyond that make the second pot of 1000.
    const std::string pot1500 = R"({"id":1,"pot_gross":1500,"participants":["you","p2","p3"]})";
    const std::string pots = R"("pots":[)" + pot1500 + R"(,{"id":2,"pot_gross":1000,"participants":["you","p2"]}])";
    const std::string won = R"(,"winners":["you","p2"])";

    // Not opened with sitDown(), because the listeners must be there before the first snapshot,
    // and a frame has to arrive ahead of it.
    session->restoreTable("m1", "c1");
    table = session->currentCroupier()->table();
    for (const std::string_view event : EVENTS) table->addEventListener(event, on(names.get(), &Names::hear));
    const std::string blinds = frame("blinds", R"("sb":{)" + player("p2") + R"(,"blind":50,"br":1950},"bb":{)" +
                                                   player("p3") + R"(,"blind":100,"br":400})");
    say("c1", blinds);
    say("c1", snapshot("wait", seats));
    EXPECT_EQ(events(), "state ");  // nothing counts before the first snapshot
    EXPECT_FALSE(table->isStart());

    struct Step {
        std::string frame;
        std::string_view events;
        double totalPot;
    };
    // No chip may be lost or made: pot and stacks together stay at 2000 + 2000 + 500 = 4500. This
    // works only if totalPot() counts open bets too, as in 50 + 100 = 150 after the blinds.
    const auto play = [&](const std::vector<Step>& steps) {
        for (const Step& step : steps) {
            SCOPED_TRACE(step.frame);
            say("c1", step.frame);
            EXPECT_EQ(events(), step.events);
            EXPECT_EQ(table->pots->totalPot(), step.totalPot);
            double chips = table->pots->totalPot();
            for (const auto& seated : table->players) chips += seated->stack;
            EXPECT_EQ(chips, 4500);
        }
    };
    // The two hole cards come in frames of their own, and cards is told only with the second.
    play(
        {{frame("start", R"("gn":"13","players":[)" + seats + "]," + std::string(INFO)), "start_game start ", 0},
         {blinds, "blinds ", 150},
         {frame("card", player("you") + R"(,"card":"Ah")"), "", 150},
         {frame("card", player("you") + R"(,"card":"Ad")"), "cards ", 150},
         {turn("you", act("fold") + "," + act("call", 100, 100) + "," + act("raise", 200, 2000)), "act change ", 150}});
    EXPECT_EQ(table->gameState(), "preflop");
    EXPECT_TRUE(get("you")->dealerButton);
    EXPECT_EQ(table->possibleActions->amount, 100);
    sent();
    table->doRaise(300);
    EXPECT_EQ(sent(), "c1# raise 300\n");

    // The amount in a move is what it adds, not the whole bet. p2 has 50 in the blind and calls
    // 300 with 250; p3 has 100 and goes all in with his last 400, which makes his bet 500.
    play({{move("raise", "you", 300, 1700), "raise ", 450},
          {turn("p2"), "act change ", 450},
          {move("call", "p2", 250, 1700), "call ", 700},
          {turn("p3"), "act change ", 700},
          {move("allin", "p3", 400, 0), "allin ", 1100}});
    EXPECT_EQ(get("p3")->bet, 500);
    // 200 more from you and from p2 level the bets at 500. The flop clears the bets while its pots
    // bring the same 1500, which must not be counted twice.
    play({{turn("you"), "act change ", 1100},
          {move("call", "you", 200, 1500), "call ", 1300},
          {turn("p2"), "act change ", 1300},
          {move("call", "p2", 200, 1500), "call ", 1500},
          {frame("flop", R"("cards":["2s","3s","4d"],"pots":[)" + pot1500 + "]"), "flop ", 1500}});
    for (const auto& seated : table->players) EXPECT_EQ(seated->bet, 0);
    play({{turn("p2"), "act change ", 1500},
          {move("bet", "p2", 500, 1000), "bet ", 2000},
          {turn("you"), "act change ", 2000},
          {move("call", "you", 500, 1000), "call ", 2500},
          {frame("turn", R"("cards":["9h"],)" + pots), "turn ", 2500},
          {frame("river", R"("cards":["Jc"],)" + pots), "river ", 2500}});

    struct Winners : Object {
        void onEnd(const HandEnded& ended) {
            // The phase is read inside the event: a listener to END still sees river, and the
            // table turns to end-game only afterwards.
            phase = table->gameState();
            for (const auto& entries : ended.winnerEntries) counts.push_back(entries.size());
        }
        TableEntity* table = nullptr;
        std::string phase;
        std::vector<std::size_t> counts;
    };
    const auto winners = make<Winners>();
    winners->table = table.get();
    table->addEventListener(TableToViewEvent::END, on(winners.get(), &Winners::onEnd));
    Strings::init("fr");  // the chat names hands in the player's language
    const std::string shown =
        R"(,"state":"play","hole":["Ah","Ad"],"made_hand":["Ah","Ad","Jc","9h","4d"],"hand_id":2)";
    // Both pots are split in two: 1500 gives 750 and 1000 gives 500 to each winner. That is a gain
    // of 1250, and with the 1000 left behind a stack of 2250.
    say("c1",
        frame("end", R"("players":[)" + seat("you", 1, 2250, shown) + "," + seat("p2", 3, 2250, shown) + "," +
                         seat("p3", 5, 0) + R"(],"pots":[{"id":1,"pot_gross":1500,"gain":750,"participants":["you"])" +
                         won + R"(},{"id":2,"pot_gross":1000,"gain":500,"participants":["you"])" + won + "}]"));
    EXPECT_EQ(events(), "change end ");
    EXPECT_EQ(winners->phase, "river");
    EXPECT_EQ(winners->counts, (std::vector<std::size_t>{2, 2}));
    EXPECT_EQ(table->gameState(), "end-game");
    EXPECT_EQ(get("you")->gain, 1250);
    // The player's combination keeps its English name, while the history entry below uses the
    // language set above.
    EXPECT_EQ(get("you")->combination->text, "One Pair");
    EXPECT_EQ(table->history()->lastEntry()->combination, "Paire");
    EXPECT_EQ(table->chatWithDealer()->all().size(), 4U);
}

// What the user chose beforehand meets what the server offers.
TEST_F(TableEntityTest, DoesWhatWasChosenBeforehand) {
    using Select = bool PossibleActionsEntity::*;
    struct Case {
        Select selected;
        std::string before, acts;
        std::string_view sent;
    };
    const std::string raise = move("raise", "p2", 300, 1700);
    // Check-fold checks if that is offered and folds after a raise. Call-any takes a check or a
    // call wherever it stands in the list, and goes all in when just fold and a raise of 500 are
    // offered. A plain call is dropped once a raise changes the price, so nothing is sent.
    const Case cases[]{
        {&PossibleActionsEntity::selectCheckFoldOption, "", act("check") + "," + act("bet", 100, 2000), "c1# check\n"},
        {&PossibleActionsEntity::selectCheckFoldOption, raise,
         act("fold") + "," + act("call", 300, 300) + "," + act("raise", 600, 2000), "c1# fold\n"},
        {&PossibleActionsEntity::selectCallAnyOption, "",
         act("fold") + "," + act("call", 200, 200) + "," + act("raise", 500, 500), "c1# call\n"},
        {&PossibleActionsEntity::selectCallAnyOption, "", act("fold") + "," + act("raise", 500, 500), "c1# allin\n"},
        {&PossibleActionsEntity::selectCallAnyOption, "", act("raise", 500, 500) + "," + act("call", 200, 200),
         "c1# call\n"},
        {&PossibleActionsEntity::selectCallAnyOption, "", act("allin", 500, 500) + "," + act("check"), "c1# check\n"},
        {&PossibleActionsEntity::selectAllinOption, "", act("fold") + "," + act("allin", 500, 500), "c1# allin\n"},
        {&PossibleActionsEntity::selectCallOption, raise,
         act("fold") + "," + act("call", 300, 300) + "," + act("raise", 600, 2000), ""}};
    sitDown(snapshot("play", seat("you", 1, 2000) + "," + seat("p2", 3, 2000)));
    for (const Case& test : cases) {
        SCOPED_TRACE(test.acts + test.before);
        // A new snapshot puts p2 back to 2000 chips, since the raise of an earlier row had left
        // him 1700.
        say("c1", snapshot("play", seat("you", 1, 2000) + "," + seat("p2", 3, 2000)));
        (*table->possibleActions).*test.selected = true;
        if (!test.before.empty()) say("c1", test.before);
        say("c1", turn("you", test.acts));
        EXPECT_EQ(sent(), test.sent);
        // act stays true only when nothing was sent and the user has to decide himself. The choice
        // is used up either way, so it can't answer a later turn.
        EXPECT_EQ(table->possibleActions->act, test.sent.empty());
        EXPECT_FALSE((*table->possibleActions).*test.selected);
    }
}

TEST_F(TableEntityTest, BetsOfASnapshotCountUntilTheNextStreet) {
    sitDown(snapshot("play", seat("you", 1, 900, R"(,"state":"play","has_cards":true,"pp":100)") + "," +
                                 seat("p2", 3, 700, R"(,"state":"play","has_cards":true,"pp":300)")));
    // The offer counts from the 100 that he has already bet (pp), while minAmount counts the whole
    // street: 100 + 400 = 500.
    say("c1", turn("you", act("fold") + "," + act("call", 200, 200) + "," + act("raise", 400, 900)));
    EXPECT_EQ(table->possibleActions->minAmount, 500);
    table->doRaise(300);  // the slider counts the whole street
    EXPECT_EQ(sent(), "c1# raise 200\n");
    say("c1", move("call", "you", 200, 700));
    EXPECT_EQ(get("you")->bet, 300);
    say("c1", frame("flop", R"("cards":["2s","3s","4d"],"pots":[])"));
    // The flop ended the count, so this bet starts from 0 and gives 50, not 350.
    say("c1", move("bet", "you", 50, 650));
    EXPECT_EQ(get("you")->bet, 50);
}

TEST_F(TableEntityTest, ComesBackIntoTheSitout) {
    sitDown(snapshot("wait", ""));
    say("c1",
        snapshot("play", seat("p2", 3, 2000) + "," + seat("you", 1, 2000, R"(,"state":"sitout","sitout_timer":40)")));
    EXPECT_EQ(events(), "start_game change sitout state ");
    EXPECT_EQ(table->tableState(), TableEntity::SITOUT_STATE);
    // The 40 seconds come from the seat and go before the sitout_timeout of 60 in the table's
    // info.
    EXPECT_EQ(table->sitoutTimeoutEntity()->timeLeft(), 40U);
}

// Without the user the table is gone, within its own event.
TEST_F(TableEntityTest, TellsWhoLeaves) {
    session->addEventListener(PokerEvent::NO_TABLE, on(names.get(), &Names::hear));
    struct Case {
        std::string who;
        std::string_view events;
    };
    for (const auto state : {TableEntity::IN_GAME_STATE, TableEntity::SITOUT_STATE, TableEntity::WATCH_STATE,
                             TableEntity::STANDUP_STATE}) {
        const bool standsUp = state == TableEntity::STANDUP_STATE;
        // The user is known here by two ids, you and the userId 7, and a leave without a player
        // means him too. He then loses the table, except in the standup state, where only a seat
        // gets free. p9 has no seat, so his leave changes nothing.
        const Case cases[]{{player("you"), standsUp ? "free-seat " : "no-table "},
                           {player("7"), standsUp ? "free-seat " : "no-table "},
                           {R"("reason":"")", standsUp ? "free-seat " : "no-table "},
                           {player("p2"), "leave free-seat "},
                           {player("p9"), ""}};
        for (const Case& test : cases) {
            SCOPED_TRACE(std::string(state) + " " + test.who);
            model->userId = "7";
            sitDown(snapshot("play", seat("you", 1, 2000) + "," + seat("p2", 3, 2000)));
            table->setTableState(state);
            events();
            say("c1", frame("leave", test.who));
            EXPECT_EQ(events(), test.events);
            // In several rows the table is still open at this point. It is removed, and the events
            // of that are thrown away, so that the next row starts clean.
            session->removeCurrentCroupier();
            events();
        }
    }
}

TEST_F(TableEntityTest, TimeToActWaitsForTheCards) {
    sitDown(snapshot("play", seat("you", 1, 2000) + "," + seat("p2", 3, 2000)));
    const auto temp = inject<TempModel>();
    temp->setRunningCardAnimation(true);
    say("c1", turn("p2"));
    EXPECT_FALSE(get("p2")->isActionTimeout());
    advance(3400);
    // The end of the animation starts the display, but the time counts from the turn: 15 seconds
    // less 3.4 leave 11.6, given as 12.
    temp->setRunningCardAnimation(false);
    EXPECT_TRUE(get("p2")->isActionTimeout());
    EXPECT_EQ(get("p2")->actionTimeoutTimer().timeLeft(), 12U);
}

// Only the banned user himself sees his lines.
TEST_F(TableEntityTest, ChatPassesBansAndSmiles) {
    sitDown(snapshot("play", seat("you", 1, 2000) + "," + seat("p2", 3, 2000)));
    const std::string mark = Strings::getString("bans_key");
    const std::string smile = base::split(Strings::getString("smiles_list"), ";").front();
    inject<BansUsersModel>()->addUserToBan("user-p3");
    struct Case {
        std::string who, message;
        std::size_t inChat, withDealer;
    };
    // A line with the mark is dropped when p2 wrote it, but the user sees his own, with the mark
    // cut off. A smile goes into the chat and not into the dealer's. p9 has no seat, so his line
    // appears nowhere.
    for (const Case& test : {Case{"p2", "hello", 1, 1},
                             {"p2", "rude" + mark, 0, 0},
                             {"you", "rude" + mark, 1, 2},
                             {"p2", smile, 1, 0},
                             {"p9", "who?", 0, 0}}) {
        SCOPED_TRACE(test.who + test.message);
        table->chatEntity->clear();
        table->chatWithDealer()->clear();
        say("c1", frame("chat", player(test.who) + R"(,"msg":")" + test.message + "\""));
        EXPECT_EQ(table->chatEntity->all().size(), test.inChat);
        EXPECT_EQ(table->chatWithDealer()->all().size(), test.withDealer);
        if (test.inChat > 0) {
            EXPECT_EQ(table->chatEntity->last()->message, test.message.substr(0, test.message.find(mark)));
        }
    }
}

// The same message comes with every change of a profile, and to every open table.
TEST_F(TableEntityTest, GiftsLikesAndTipsAreToldOnce) {
    const auto serverTime = inject<IServerTimeModel>();
    serverTime->setServerTime(1000);
    const auto payload = [](std::string_view what) {
        const std::string profile = R"({"id":"user-p2",)" + std::string(what) + "}";
        return frame("payload", R"("player":{"id":"p2","payload":)" + Value(profile).write() + "}");
    };
    // The two friendIds give two receive_gift events. The giver has no seat at this table, which
    // must not stop the gift.
    const std::string gift =
        R"("gift":{"_id":"rose","enable":true,"lifeTime":2000,"fromId":"gone","params":{"uniqid":"g1","friendIds":["user-p2","user-you"]}})";
    struct Case {
        std::string frame;
        std::string_view events;
    };
    // The server time is 1000, so a like sent at 996 and a tip that lives until 1001 still count.
    // The last two rows, with 995 and 990, expect nothing.
    const Case cases[]{{payload(gift), "receive_gift receive_gift "},
                       {payload(R"("like":{"from":"user-you","sendTime":996})"), "receive_respect "},
                       {payload(R"("tip":{"uniqid":"t1","lifeTime":1001})"), "tip_dealer "},
                       {payload(R"("like":{"from":"user-p2","sendTime":995})"), ""},
                       {payload(R"("tip":{"uniqid":"t2","lifeTime":990})"), ""}};
    sitDown(snapshot("play", seat("you", 1, 2000) + "," + seat("p2", 3, 2000)));
    for (const std::string_view event : {"receive_gift", "receive_respect", "tip_dealer"})
        table->addEventListener(event, on(names.get(), &Names::hear));
    // Each frame is said twice and the second must stay silent, so the table has to remember what
    // it has told.
    for (const Case& test : cases) {
        SCOPED_TRACE(test.frame);
        say("c1", test.frame);
        EXPECT_EQ(events(), test.events);
        say("c1", test.frame);
        EXPECT_EQ(events(), "");
    }
}

}  // namespace
}  // namespace poker::tableEntityTest
