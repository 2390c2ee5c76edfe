/*
 * Plays whole stretches of the game without a screen, from signing in to the way home: cash hands,
 * dash tables, tournaments, a cut link and an error report. A test sends requests through the
 * session or the table, then lets the clock run until the model shows the result. Where it wants
 * to act itself, it first switches off the player's own play. Several tests end by comparing the
 * model's chips with the account, so that no chip is lost or made on the way.
 */
#include "headless/HeadlessWorld.h"
#include "platform/base/Codecs.h"
#include "platform/base/Texts.h"
#include "platform/files/Files.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/BuyinEntity.h"
#include "poker/table/kinds/Catalogues.h"
#include "poker/tracking/LogStore.h"
#include "poker/tracking/reports/ErrorsLogger.h"
#include "poker/tracking/reports/ErrorsLoggerService.h"

namespace poker::wholeGameTest {
namespace {

struct WholeGameTest : HeadlessWorld {
    void SetUp() override { signIn(); }
    void enterDashPoker() const {
        PokerModel& session = player->session();
        session.currentDashManagerVO = session.tableOfDashManagers()->findManagerByBuyIn(5, player->model().chips);
        session.enterDashPoker();
        // From here on the tests choose the moves at the dash table themselves.
        player->plays = false;
    }
};

TEST_F(WholeGameTest, PlaysThreeHandsAndTakesEveryChipHome) {
    player->playNow();
    ASSERT_TRUE(runUntil([&] { return player->hands() == 3; }));
    player->leave();
    ASSERT_TRUE(runUntil([&] { return player->place() == OFFLINE; }));
    EXPECT_EQ(player->error(), "");
    EXPECT_EQ(Value(player->model().chips()), account()["chips"]);
    EXPECT_EQ(account()["stack"], Value(0));
}

// Seats, cards and chips, as far as everybody can see them.
std::string picture(const TableEntity& table) {
    // Keyed by seat number, so two tables with the same players in another order give the same
    // text.
    std::map<int, std::string> seats;
    for (const auto& player : table.players)
        seats[player->seatNumber] = player->id + " " + player->card1 + player->card2 + " " +
                                    base::numberText(player->stack) + " " + base::numberText(player->bet) + "\n";
    std::string text = base::join(table.cards, " ") + "\n";
    for (const auto& [number, seat] : seats) text += std::to_string(number) + " " + seat;
    return text;
}

TEST_F(WholeGameTest, FindsTheHandAgainAfterTheLinkWasCut) {
    player->playNow();
    // Stops him at his first decision, so the hand stands still there and can be compared after
    // the cut.
    player->plays = false;
    ASSERT_TRUE(runUntil([&] { return player->table() && player->table()->possibleActions->act; }));
    const std::string before = picture(*player->table());
    const std::string table = player->table()->croupier()->id();

    player->session().gameLinkService()->close("Cut");
    // No time passes between the cut and this check: the player is offline as soon as the link is
    // closed.
    EXPECT_EQ(player->place(), OFFLINE);
    player->signIn();
    // A table may be there before its players are, and a picture taken then would lack the seats.
    ASSERT_TRUE(runUntil([&] { return player->table() && !player->table()->players.empty(); }));
    EXPECT_EQ(player->table()->croupier()->id(), table);
    EXPECT_EQ(picture(*player->table()), before);
    player->plays = true;
    ASSERT_TRUE(runUntil([&] { return player->hands() == 1; }));
    EXPECT_NE(road->text.find("Hand 1"), std::string::npos);
}

TEST_F(WholeGameTest, WatchesTakesASeatStandsUpAndLeaves) {
    ASSERT_TRUE(player->session().findStartTable());
    player->session().tableSettings = *player->session().findStartTable();
    player->session().enterTableAsWatcher();
    ASSERT_TRUE(runUntil([&] { return player->table() && player->table()->numSits() > 0; }));
    // The same table object is used to the end, so the changes from watching to playing and back
    // are seen on it and not on a new one.
    const auto table = player->table();
    EXPECT_TRUE(table->isWatchState());
    const auto you = [&] { return table->getPlayerById(PlayerEntity::YOU); };
    EXPECT_FALSE(you());

    table->doReserveSeat(table->getFirstEmptySeatNumber());
    // The reserved seat leads to the question for chips, and only that question gives the maximum
    // used for the buy-in.
    ASSERT_TRUE(runUntil([&] { return table->buyinEntity()->isTimeoutState(); }));
    table->doBuyin(table->buyinEntity()->maximum() / 4, false, false);
    ASSERT_TRUE(runUntil([&] { return you() != nullptr; }));
    EXPECT_TRUE(table->isInGameState());
    ASSERT_TRUE(runUntil([&] { return player->hands() > 0; }));

    table->doStandup();
    ASSERT_TRUE(runUntil([&] { return table->isWatchState(); }));
    EXPECT_FALSE(you());
    // Checked before leave(): the chips are back in the account as soon as he stands up.
    EXPECT_EQ(account()["stack"], Value(0));
    player->leave();
    ASSERT_TRUE(runUntil([&] { return player->place() == OFFLINE; }));
    EXPECT_EQ(Value(player->model().chips()), account()["chips"]);
}

// The question for new chips counts the time that his seat is still kept, also after a loss of the link.
TEST_F(WholeGameTest, WhoAnswersTooLateWhetherHeGoesOnIsNotLockedIn) {
    const auto table = [&] { return player->table(); };
    // More than a question: at each of his turns it also goes all in. Waiting for it therefore
    // plays on until he has lost everything and is asked for new chips.
    const auto isAsked = [&] {
        if (table() && table()->possibleActions->act) table()->doAllin();
        return table() && table()->buyinEntity()->isTimeoutState();
    };
    // Set before the play begins; an automatic rebuy would answer the question in his place.
    player->plays = player->session().tableSettings.autoRebuy = false;
    player->playNow();
    ASSERT_TRUE(clock->runUntil(isAsked, 3600000));
    advance(10000);
    player->session().gameLinkService()->close("Cut");
    player->signIn();
    ASSERT_TRUE(runUntil(isAsked));
    // 10000 have passed before the cut, and signing in again must not start the count afresh. The
    // 25000 that follow outlast the 20 seconds that are left at most.
    EXPECT_LE(table()->buyinEntity()->timeLeft(), 20U);
    advance(25000);
    EXPECT_TRUE(table()->isWatchState());
    table()->doStandup();  // he closes the question
    table()->doLeave();
    EXPECT_TRUE(clock->runUntil([&] { return player->place() == LOBBY; }, 1000));
}

// Who folds at a dash table is at the next one at once, and never at two.
TEST_F(WholeGameTest, FoldsThroughFiveDashTables) {
    enterDashPoker();
    std::set<std::string> tables;
    for (int i = 0; i < 5; ++i) {
        ASSERT_TRUE(runUntil([&] { return player->table() && player->table()->possibleActions->play; })) << i;
        // Keeps the old table alive after the player has gone on, so that it can be compared with
        // the next one and checked for being closed.
        const auto table = player->table();
        tables.insert(table->croupier()->id());
        table->doDash();
        ASSERT_TRUE(runUntil([&] { return player->table() != table; })) << i;
        EXPECT_FALSE(table->croupier());  // closed
    }
    // Five different ids, so no fold led back to a table he had already left.
    EXPECT_EQ(tables.size(), 5U);
    ASSERT_TRUE(runUntil([&] { return player->table() && !player->table()->players.empty(); }));
    player->leave();
    ASSERT_TRUE(runUntil([&] { return player->place() == OFFLINE; }));
    EXPECT_EQ(Value(player->model().chips()), account()["chips"]);
}

// The table asks him for how much he goes on, so it must not be gone before he has answered.
TEST_F(WholeGameTest, WhoLosesAllAtADashTableGoesOnFromThere) {
    enterDashPoker();
    const auto table = [&] { return player->table(); };
    // Goes all in at each turn like the test above, but ends when his seat is gone and he is left
    // watching, as no question for chips is waited for here.
    const auto isBroke = [&] {
        if (table() && table()->possibleActions->act) table()->doAllin();
        return table() && !table()->getPlayerById(PlayerEntity::YOU) && table()->isWatchState();
    };
    ASSERT_TRUE(clock->runUntil(isBroke, 3600000));
    const auto old = table();
    // He does nothing for a long while, and the table must still be there when he decides to go
    // on.
    advance(60000);
    EXPECT_EQ(player->place(), TABLE);
    enterDashPoker();
    ASSERT_TRUE(runUntil([&] { return table() != old && table()->possibleActions->play; }));
    EXPECT_EQ(loggedErrors(), "");
}

TEST_F(WholeGameTest, PlaysTournamentsToTheirEnd) {
    PokerModel& session = player->session();
    // The end is recognised by the loss of his seat, whether he won or lost. He is still at the
    // table then and has to leave it to reach the lobby.
    const auto playToTheEnd = [&] {
        const auto isSeated = [&] { return player->table() && player->table()->getPlayerById(PlayerEntity::YOU); };
        session.enterTournament();
        ASSERT_TRUE(runUntil(isSeated));
        ASSERT_TRUE(clock->runUntil([&] { return !isSeated(); }, 4 * 3600000));
        player->table()->doLeave();
        ASSERT_TRUE(runUntil([&] { return player->place() == LOBBY; }));
    };
    session.currentSngManagerVO = session.tableOfSngManagers()->findByParams(5, 1000, 100);
    playToTheEnd();
    session.currentBraceletManagerVO = session.tableOfBraceletManagers()->getManagerVO(0, 1);  // his free one
    playToTheEnd();
    EXPECT_GE(player->hands(), 2);
    EXPECT_EQ(account()["stack"], Value(0));
    EXPECT_EQ(Value(player->model().chips()), account()["chips"]);
    EXPECT_EQ(loggedErrors(), "");
}

// Gives the report the log of this run, so that the search below goes through everything that was
// logged since it began.
struct GameLog : ReportContext {
    std::string getLog() const override { return LogStore::current().html(); }
};

TEST_F(WholeGameTest, AReportOfTheWholeGameHoldsNoSecret) {
    struct Support : Object {
        void open(Value answer) { address = base::text(answer, "result_text"); }
        // Empty until an answer with a text arrives, which is what the wait below looks for.
        std::optional<std::string> address;
    };
    player->playNow();
    ASSERT_TRUE(runUntil([&] { return player->hands() == 1; }));
    ErrorsLogger::setContext(make<GameLog>());
    const auto support = make<Support>();
    inject<ErrorsLoggerService>()->supportButtonLogged(on(support.get(), &Support::open));
    ASSERT_TRUE(runUntil([&] { return support->address.has_value(); }));

    // The first four characters of the answer do not belong to the folder's name: "abcd17" would
    // lead to reports/17/.
    const std::string folder = files::path(files::Folder::STORAGE) + "/reports/" + support->address->substr(4) + "/";
    std::string all;
    for (const std::string& name : files::list(folder)) {
        const std::string file = *files::read(folder + name);
        // Packed files are opened first, up to 1 << 24 = 16777216 bytes, because a search in
        // packed data would find nothing.
        all += name.ends_with(".zip") ? base::gunzip(file, 1 << 24).value_or("") : file;
    }
    // These two texts must be found first: in an empty or unreadable report the absence of the
    // secrets would prove nothing.
    EXPECT_NE(all.find("Not detail for this"), std::string::npos);
    EXPECT_NE(all.find("[SEND]"), std::string::npos);
    for (const auto& secret : {player->model().sessionKey(), player->model().password()}) {
        // A missing value could not be read in the next line, and a very short one might turn up
        // in the text by chance.
        ASSERT_GE(secret.value_or("").size(), 6u);
        EXPECT_EQ(all.find(*secret), std::string::npos);
    }
}

}  // namespace
}  // namespace poker::wholeGameTest
