/*
 * Plays the server against a poker session and checks how the user gets to tables, moves between
 * them and leaves them. A test calls the session, gives the server's answer with say(), then
 * compares the outgoing lines from sent() and the events from told(). Both return what has
 * gathered since their last call, so a bare told() or sent() just throws away what the setup
 * caused. advance() moves the clock on by milliseconds, for the waits and limits. Some tests at
 * the end check plain lookups and packed data instead.
 */
#include "poker/table/PokerModel.h"

#include "platform/base/Codecs.h"
#include "platform/base/Texts.h"
#include "poker/model/TempModel.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/popups/PopupManager.h"
#include "poker/table/TableFrames.h"
#include "poker/table/TableWorld.h"
#include "poker/table/kinds/Catalogues.h"
#include "poker/table/kinds/Invitation.h"
#include "poker/table/kinds/ManagerEntity.h"
#include "poker/table/kinds/Managers.h"

namespace poker::pokerModelTest {
namespace {

struct PokerModelTest : TableWorld {
    PokerModelTest() {
        model->status = "gold";
        Records<ManagerVO> kinds;
        for (const double bigBlind : {100, 2, 10, 50, 200}) {
            ManagerVO kind{"cash-" + base::numberText(bigBlind), 9, 15, bigBlind, 10, 200, 40, {"gold"}, {}};
            kinds.push_back(std::make_shared<ManagerVO>(kind));
        }
        // This kind is for silver, and the user is gold. A test that sets tableSettings.bigBlind
        // to 1000 therefore finds no table kind.
        kinds.push_back(std::make_shared<ManagerVO>(ManagerVO{"closed", 9, 15, 1000, 10, 200, 40, {"silver"}, {}}));
        inject<Managers>()->initialize(kinds, model);
        session->tableSettings = {9, false, true, true, 100, 10};
        diary->listen(*session, PokerEvent::CHANGE_TABLE, PokerEvent::NO_TABLE, PokerEvent::INVITATION);
    }
    void useTable(const DefaultTableVO& table) {
        TablesConfigVO config{std::make_shared<DefaultTableVO>(table), nullptr};
        model->managersConfig = ManagersConfig{{"gold", std::make_shared<TablesConfigVO>(config)}};
    }
    // Keeps the event names and drops their values: "change-table invitation=c1 " becomes
    // change-table and invitation. The diary hears three events unless a test adds more, so an
    // empty result says nothing about others.
    std::vector<std::string> told() {
        std::vector<std::string> names;
        // A diary entry ends in a space, which leaves an empty last piece to skip. Without a '='
        // find() gives npos and the whole entry is kept.
        for (const std::string& event : base::split(diary->read(), " "))
            if (!event.empty()) names.push_back(event.substr(0, event.find('=')));
        return names;
    }
    using Names = std::vector<std::string>;
    static std::string seated(std::string_view id) {
        return R"({"a":"state","gn":"1","state":"play","info":{"num_sits":9},"players":[{"player":{"id":")" +
               std::string(id) + R"("},"sn":1,"state":"play"}]})";
    }
    static constexpr std::string_view YOU_LEAVE = R"({"a":"leave","player":{"id":"you"}})";
};

// findStartTable() returns a table and also fills defaultTable, so it has to run before the fields
// are compared. A big blind of 0 in a row stands for no table.
TEST_F(PokerModelTest, ProposesATableThatTheChipsAllow) {
    struct Case {
        double chips;
        std::optional<DefaultTableVO> table;
        double bigBlind, buyin;
    };
    const auto table = [](auto change) {
        DefaultTableVO vo;
        vo.bankrollRange = 40;
        change(vo);
        return vo;
    };
    // The buy-in is bankrollRange percent of the chips: 10000 at 40 gives 4000, 3000 at 50 gives
    // 1500. It comes in whole big blinds, so 100 chips at 29 give 28 with a big blind of 2. With a
    // bbCount of 20, 1000 chips lead to a big blind of 1000 / 20 = 50.
    const Case cases[]{
        {10000, table([](auto&) {}), 200, 4000},
        {10000, {}, 200, 4000},
        {3000, table([](auto& t) { t.bigBlind = 100, t.bankroll = 5000, t.bankrollRange = 50; }), 100, 1500},
        {1000, table([](auto& t) { t.bbCount = 20, t.bankrollRange = 100; }), 50, 1000},
        {1000, table([](auto& t) {
             // Chips, bbCount and range are those of the row above, yet the buy-in is 500: 1000
             // divided by the reserveKoef of 2.
             t.bbCount = 20, t.bankrollRange = 100, t.reserveKoef = 2;
             t.managersGroups = {{2, 10}, {50, 100}};
             t.blindsGroups = {{50}, {5, 10, 20}};
         }),
         50, 500},
        {100, table([](auto& t) { t.bankrollRange = 29; }), 2, 28},
        {15, {}, 0, 0},
        {20000, table([](auto& t) { t.bankrollRange = UNSET; }), 0, 0},
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(testing::PrintToString(test.chips) + " chips, " + testing::PrintToString(test.buyin));
        model->chips = test.chips;
        // The rows share one session. Without this reset a row that has no table would still use
        // that of an earlier row.
        model->managersConfig = ManagersConfig();
        if (test.table) useTable(*test.table);
        EXPECT_EQ(session->findStartTable() != nullptr, test.bigBlind > 0);
        // The row with 15 chips follows one that ended at 2, so its 0 also shows that an old
        // proposal is cleared.
        EXPECT_EQ(session->defaultTable.bigBlind, test.bigBlind);
        if (test.bigBlind > 0) {
            EXPECT_EQ(session->defaultTable.buyin, test.buyin);
        }
    }
}

TEST_F(PokerModelTest, SitsDownWhereTheManagerSends) {
    session->defaultTable.buyin = 4000;
    session->sitin();
    EXPECT_EQ(sent(), "cash-100# wannajumpin reserve buyin 4000 0 1\n");
    say("c1", R"({"a":"handoff","to":"c1"})");
    EXPECT_EQ(told(), Names{"change-table"});
    EXPECT_EQ(session->lastActiveManagerId(), "cash-100");

    // The old table is left once there is a new one.
    session->enterToHoldemTable("cash-200", 8000, false);
    // The whole text is compared, so this also proves that c1 has not been told to leave yet. The
    // user keeps his old place until c2 answers.
    EXPECT_EQ(sent(), "cash-200# wannajumpin reserve buyin 8000 0 0\n");
    say("c2", R"({"a":"handoff","to":"c2"})");
    EXPECT_EQ(sent(), "c1# leave\n");
    EXPECT_EQ(session->currentCroupier()->id(), "c2");
    EXPECT_EQ(told(), Names{"change-table"});

    // What nobody has asked for opens nothing.
    say("c3", R"({"a":"handoff","to":"c3"})");
    say("cash-200", R"({"a":"hot_table","to":"c3"})");
    EXPECT_EQ(told(), Names());
}

TEST_F(PokerModelTest, WhoIsLedBackToHisOldTournamentSeesThatOne) {
    const auto kind = [](const char* id, unsigned seats) { return std::make_shared<SngManagerVO>(id, seats); };
    model->sngManagerVOs = Records<SngManagerVO>{kind("old", 5), kind("new", 9)};
    session->onLogin();
    session->currentSngManagerVO = session->tableOfSngManagers()->findById("new");
    session->enterTournament();
    // The answer names old although new was asked for. The current tournament and the last active
    // manager must follow the message, not the request.
    say("c1", R"({"a":"handoff","manager":"old","to":"c1"})");
    EXPECT_EQ(told(), Names{"change-table"});
    EXPECT_EQ(session->currentSngManagerVO->id, "old");
    EXPECT_EQ(session->lastActiveManagerId(), "old");
}

// The later wish to watch replaces the request for a seat. The hand-off that still arrives must
// not seat a user who no longer wants it, so c2 is told to leave.
TEST_F(PokerModelTest, ASeatThatComesTooLateIsGivenBack) {
    session->watchTable("cash-100", "c1");
    session->enterToHoldemTable("cash-200", 8000, false);
    session->changeTableAndEnterTableAsWatcher();
    told(), sent();
    say("c2", R"({"a":"handoff","to":"c2"})");
    EXPECT_EQ(sent(), "c2# leave\n");
    say("cash-200", R"({"a":"hot_table","to":"c3"})");
    EXPECT_EQ(session->currentCroupier()->id(), "c3");
}

TEST_F(PokerModelTest, WithoutTheTableKindAnOpenTableStays) {
    session->watchTable("cash-100", "c1");
    told(), sent();
    session->tableSettings.bigBlind = 1000;  // not for this user
    // Both calls must find out that there is no kind for these settings before they touch c1, or
    // the user would lose his table for nothing.
    session->changeTableAndSitin();
    session->changeTableAndEnterTableAsWatcher();
    EXPECT_EQ(sent(), "");
    EXPECT_EQ(session->currentCroupier()->id(), "c1");
    session->removeCurrentCroupier();
    told();
    session->sitin();
    EXPECT_EQ(told(), Names());
    // With no table open the failure is told, but not within sitin(): the clock has to move first.
    // A caller can't count on the event before the call returns.
    advance(1);
    EXPECT_EQ(told(), Names{"no-table"});
}

// No snapshot has come from this table, so doLeave() doesn't wait for a good-bye. It sends leave
// and tells no-table at once, unlike the seated player in the next test.
TEST_F(PokerModelTest, ATableThatNeverAnswersCanBeLeft) {
    session->watchTable("cash-100", "gone");
    told(), sent();
    session->currentCroupier()->table()->doLeave();
    EXPECT_EQ(sent(), "gone# leave\n");
    EXPECT_EQ(told(), Names{"no-table"});
}

// A move and a good-bye are answered. Without any news the user need not wait, and the link counts as lost.
TEST_F(PokerModelTest, AServerThatFallsSilentInAHandHoldsNobody) {
    diary->listen(*session->gameLinkService(), GameLinkService::SOCKET_ERROR);
    struct Case {
        std::string_view move;
        double stack;
        void (*act)(TableEntity&);
        double seconds;
        std::string_view end;
    };
    constexpr auto FOLD = [](TableEntity& table) { table.doFold(); };
    constexpr auto LEAVE = [](TableEntity& table) { table.doLeave(); };
    // A fold waits 20 seconds for news and then reports the link as lost. A leave with chips
    // behind gives up after 5 seconds and just drops the table. With a stack of 0 the user is all
    // in, and his leave waits the full 20 seconds like a move.
    for (const Case& test : {Case{"fold", 500, FOLD, 20, "socket-error"}, Case{"leave", 500, LEAVE, 5, "no-table"},
                             Case{"leave all in", 0, LEAVE, 20, "socket-error"}}) {
        SCOPED_TRACE(test.move);
        const auto table = restore(frames::snapshot("play", frames::seat("you", 1, test.stack)));
        told();
        test.act(*table);
        // Looks 20 ms before and 20 ms after the limit: for 5 seconds that is at 4980 and 5020 ms.
        advance(test.seconds * 1000 - 20);
        EXPECT_EQ(told(), Names());
        advance(40);
        EXPECT_EQ(told(), Names{std::string(test.end)});
        advance(60000);
        EXPECT_EQ(told(), Names()) << "once, and not in the lobby";
        // Two of the rows end with a lost link, so the table is dropped and the link made anew
        // before the next row.
        session->removeCurrentCroupier();
        session->gameLinkService()->connect("7", "secret");
        advance(10);
    }
}

// A dash player is moved from table to table. now_dash announces such a move, so the leave that
// follows must not be told as no-table; the next hand-off brings change-table instead.
TEST_F(PokerModelTest, ADashMoveIsNoDeparture) {
    model->dashManagerVOs =
        Records<DashManagerVO>{std::make_shared<DashManagerVO>(DashManagerVO{"dash", 5, 9, 100, 10, 20, 20, {}, 2000})};
    session->onLogin();
    session->currentDashManagerVO = session->tableOfDashManagers()->findById("dash");
    session->enterDashPoker();
    EXPECT_EQ(sent(), "dash# wannajumpin reserve buyin 2000 0 0\n");
    say("c1", R"({"a":"dash","to":"c1"})");  // becomes current although it is the only one
    EXPECT_EQ(told(), Names{"change-table"});
    EXPECT_TRUE(session->currentCroupier()->table()->isDashPoker());
    say("c1", seated("you"));
    say("dash", R"({"a":"now_dash","timeout":3})");
    say("c1", YOU_LEAVE);
    EXPECT_EQ(told(), Names());
    say("c2", R"({"a":"dash","to":"c2"})");
    EXPECT_EQ(session->currentCroupier()->id(), "c2");
    EXPECT_EQ(told(), Names{"change-table"});

    say("dash", R"({"a":"now_dash","timeout":3})");
    say("c3", R"({"a":"dash","to":"c3"})");  // before the old table has said good-bye
    EXPECT_EQ(told(), Names{"change-table"});
    say("c3", seated("you"));
    sent();

    // His own wish to leave wins over the announced move: the good-bye of c3 now ends in no-table,
    // and the seat that c4 still offers is given back.
    session->currentCroupier()->leave();  // while the server moves him on
    say("dash", R"({"a":"now_dash","timeout":3})");
    say("c3", YOU_LEAVE);
    say("c4", R"({"a":"dash","to":"c4"})");
    EXPECT_EQ(told(), Names{"no-table"});
    EXPECT_EQ(sent(), "c3# leave\nc4# leave\n");
}

TEST_F(PokerModelTest, AsksOnceForTheTableWhereTheUserStillSits) {
    struct Answer : Object {
        void take(const Ref<const ZrManagerAndCroupierVO>& lock) { heard += lock ? lock->croupier + " " : "none "; }
        std::string heard;
    };
    const auto answer = make<Answer>();
    const std::string account = R"({"a":"account","chips":500,"locks":[{"manager":"cash-2","croupier":"c5"}]})";
    session->requestManagerAndCroupier(on(answer.get(), &Answer::take));
    EXPECT_EQ(sent(), "account# account\n");
    say(ACCOUNT, account);
    // A request is answered once. If the same message reached the callback again, heard would hold
    // c5 twice.
    say(ACCOUNT, account);
    session->requestManagerAndCroupier(on(answer.get(), &Answer::take));
    // An account without locks means that he sits nowhere. The callback still runs, with null,
    // which Answer notes as none.
    say(ACCOUNT, R"({"a":"account","chips":500})");
    EXPECT_EQ(answer->heard, "c5 none ");
    EXPECT_EQ(model->chips, 500);
}

// A hand-off counts from the table, a table to watch from the manager; that there is no place the other way round.
TEST_F(PokerModelTest, TheSenderDecidesWhatAnAnswerMeans) {
    const auto manager = make<ManagerEntity>("m1", session->gameLinkService());
    manager->activate();
    diary->listen(*manager, ManagerEntity::HANDOFF, ManagerEntity::HOT_TABLE, ManagerEntity::NO_PLACE);
    struct Case {
        std::string_view from, answer, event;
    };
    // m1 is the manager and c1 a table. Four rows expect silence, because the sender is not the
    // one whose word counts for that answer.
    const Case cases[]{{"m1", R"({"a":"handoff","to":""})", "no-place "},
                       {"c1", R"({"a":"handoff","to":""})", ""},
                       {"m1", R"({"a":"handoff","to":"c1"})", ""},
                       {"c1", R"({"a":"handoff","to":"c1"})", "handoff=c1 "},
                       {"m1", R"({"a":"hot_table","to":""})", ""},
                       {"c1", R"({"a":"hot_table","to":""})", "no-place "},
                       {"m1", R"({"a":"hot_table","to":"c1"})", "hot_table=c1 "},
                       {"c1", R"({"a":"hot_table","to":"c1"})", ""}};
    for (const Case& test : cases) {
        SCOPED_TRACE(std::string(test.from) + " " + std::string(test.answer));
        say(test.from, test.answer);
        // Read straight from the diary, since told() would cut off the =c1 that says which table
        // was meant.
        EXPECT_EQ(diary->read(), test.event);
    }
}

TEST_F(PokerModelTest, FriendsInviteOncePerFiveMinutes) {
    const auto invite = [&](std::string_view manager) {
        // data is JSON text inside a JSON string, so its own quotes need a backslash.
        say(PUB,
            R"({"a":"invite_pub","data":"{\"manager\":\")" + std::string(manager) + R"(\",\"croupier\":\"c1\"}"})");
        return told();
    };
    session->watchTable("cash-100", "c1");
    told();
    EXPECT_EQ(invite("cash-100"), Names());  // he is there
    EXPECT_EQ(invite("dash"), Names{"invitation"});

    InvitationList list;
    list.setShowInviteTime("9");
    // Five minutes are 300000 ms. At exactly that age the invitation is still held back; it takes
    // one millisecond more.
    advance(300000);
    EXPECT_FALSE(list.isCanShowInviteFromUser("9"));
    advance(1);
    EXPECT_TRUE(list.isCanShowInviteFromUser("9"));
}

TEST_F(PokerModelTest, TheSecondInvitationToATableChangesNothing) {
    const auto table = std::make_shared<ZrInvitePubActionVO>();
    table->manager = "cash-100", table->croupier = "c2";
    session->watchTable("cash-100", "c1");
    sent();
    // Both are made while the user is still at c1. accept() therefore has to compare with the
    // table that is current when it runs, not with the one at creation.
    const auto first = make<Invitation>(*session, table), second = make<Invitation>(*session, table);
    first->accept();
    EXPECT_EQ(sent(), "c1# leave\n");
    session->watchTable("cash-100", "c2");
    sent();
    second->accept();
    EXPECT_EQ(sent(), "");
}

// The chips of a sit-and-go fly to the winner before the balance shows them.
TEST_F(PokerModelTest, TheBalanceWaitsForTheAwardOfATournament) {
    SngManagerVO sng;
    sng.id = "sng";
    model->sngManagerVOs = Records<SngManagerVO>{std::make_shared<SngManagerVO>(sng)};
    session->onLogin();
    // The cash table comes first: the sit-and-go raises waitAwardForSngTournament, and nothing in
    // this loop lowers it again.
    for (const std::string manager : {"cash-100", "sng"}) {
        session->changeTableAndWatch(manager, "table-" + manager);
        say(ACCOUNT, R"({"a":"account","chips":500,"reason":"unlock"})");
        EXPECT_EQ(inject<TempModel>()->waitAwardForSngTournament, manager == "sng");
        EXPECT_EQ(inject<UpdateControlPanelController>()->canUpdateChips(), manager != "sng");
    }
}

TEST_F(PokerModelTest, CataloguesAnswerByPriceAndRound) {
    const auto sng = [](unsigned seats, double buyin, double rake) {
        return std::make_shared<SngManagerVO>(SngManagerVO{"s", seats, 15, 0, buyin + rake, 0, {}, rake, buyin});
    };
    const TableOfSngManagers tournaments({sng(5, 100, 10), sng(9, 100, 10), sng(5, 50, 5), sng(6, 1, 1)});
    const auto pairs = tournaments.getBuyinRakeList();
    // Equal prices are merged and the list rises by price. The pair of 1 and 1 is missing: its
    // table has 6 seats, and findByParams() doesn't find it either.
    EXPECT_EQ(pairs, (std::vector<BuyinRake>{{50, 5}, {100, 10}}));
    EXPECT_EQ(TableOfSngManagers::getBuyinRakeIndex(pairs, 100, 10), 1);
    EXPECT_EQ(TableOfSngManagers::getBuyinRakeIndex(pairs, 100, 5), -1);
    EXPECT_TRUE(tournaments.findByParams(9, 100, 10));
    EXPECT_FALSE(tournaments.findByParams(6, 1, 1));

    const auto dash = [](Text id, double bigBlind) {
        return std::make_shared<DashManagerVO>(DashManagerVO{id, 5, 9, bigBlind, 20, 20, 20, {}, 20 * bigBlind});
    };
    const TableOfDashManagers dashes({dash("d100", 100), dash("d20", 20)});
    // The buy-ins are 20 big blinds, so 2000 and 400. The amount must be above the buy-in: 2001
    // reaches d100, 2000 just d20, and 400 nothing.
    EXPECT_EQ(dashes.findManagerByBuyIn(5, 2001)->id, "d100");
    EXPECT_EQ(dashes.findManagerByBuyIn(5, 2000)->id, "d20");
    EXPECT_FALSE(dashes.findManagerByBuyIn(5, 400));

    const auto round = [](int number, int level) {
        BraceletManagerVO vo;
        vo.round = number, vo.tournamentLevel = level;
        return std::make_shared<BraceletManagerVO>(vo);
    };
    const TableOfBraceletManagers bracelets({round(1, 2), round(1, 1), round(3, 1)});
    EXPECT_EQ(bracelets.managersOfRound(1)[1]->tournamentLevel, 2);
    EXPECT_FALSE(bracelets.getManagerVO(3, 1));
}

TEST_F(PokerModelTest, PreferencesComeBackFromTheirPackedForm) {
    UserTablePreferences packed;
    packed.numPlayers = 5;
    packed.stake = 200;  // one signed byte each
    packed.rebuy = RebuyPreferences::AUTO;
    UserTablePreferences preferences;
    preferences.uncompress(packed.compress());
    EXPECT_EQ(preferences.numPlayers, 5);
    // 200 doesn't fit into a signed byte and comes back as 200 - 256 = -56.
    EXPECT_EQ(preferences.stake, -56);
    EXPECT_EQ(preferences.rebuy, 1);
    // An empty text, a packed one cut to 15 bytes, and a properly packed one with just three bytes
    // inside. After each of them numPlayers goes back to 9, while the stake keeps its value.
    for (const std::string& broken : {std::string(), packed.compress().substr(0, 15), base::lzma("abc")}) {
        preferences.numPlayers = 5;
        preferences.uncompress(broken);
        EXPECT_EQ(preferences.numPlayers, 9);
        EXPECT_EQ(preferences.stake, -56);
    }
}

TEST_F(PokerModelTest, PushesChangeTheModelOnArrival) {
    struct NoScreen : PopupManager {
        Ref<Popup> openPopup(std::string_view, const Any&) override { return nullptr; }
    };
    injector->map<PopupManager>(make<NoScreen>());
    model->chips = 100;
    model->statusPoints = 10;
    say(PUB, R"({"a":"payment_complete_pub","type":"chips","payload":{"chips":5}})");
    EXPECT_EQ(model->statusPoints, 10);  // a purchase without points gives no tier
    // total replaces the old points and is not added to them: 25, not 10 + 25.
    say(PUB, R"({"a":"payment_complete_pub","type":"chips","payload":{"status_points":{"total":25}}})");
    EXPECT_EQ(model->statusPoints, 25);
    say(PUB, R"({"a":"new_status_pub","sp_step":"silver"})");
    EXPECT_EQ(model->status(), "silver");
    model->bracelets = 1;
    say(PUB, R"({"a":"bracelet_tournament_end","place":1,"gotBracelets":1})");
    EXPECT_EQ(model->bracelets, 2);  // the celebration counts it
    say(PUB, R"({"a":"inbox_pub","type":"bonus_autorecharge","id":"r1","attributes":{"userId":"7"}})");
    EXPECT_EQ(model->requestVOs().size(), 1U);
    sent();
    say(GL_SERVICE, GLB_SERVICE_SOFT_TIMEOUT, GLT_SERVICE);
    EXPECT_EQ(sent(), "account# account\n");
    // Ten more minutes bring exactly one more request; a shorter interval would show here as
    // several lines.
    advance(600000);
    EXPECT_EQ(sent(), "account# account\n");
}

}  // namespace
}  // namespace poker::pokerModelTest
