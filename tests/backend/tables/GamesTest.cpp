/*
 * Plays cash tables, dash, sit and gos and bracelet rounds through the lines and messages that a
 * player exchanges with the casino. The helper play lets time pass until a wanted message comes.
 * Meanwhile it follows the player from table to table and answers each of his turns with one fixed
 * line. The tests then compare what he was told with the tables on the floor, the chips in the
 * book and his own balance.
 */
#include <boost/asio/io_context.hpp>
#include <boost/asio/post.hpp>

#include "../Player.h"
#include "platform/base/Convert.h"

namespace backend::gamesTest {
namespace {

// Somebody who answers every turn with the same word, and remembers what matters.
struct GamesTest : CasinoTest {
    void SetUp() override {
        me->signIn();
        me->connect();
    }
    // Plays until this message comes.
    Value play(std::string_view line, std::string_view last) {
        Value found;
        const auto look = [&] {
            // Stops right behind the wanted message. Later ones stay in the queue for the next
            // call, which would otherwise miss what came in the same moment.
            while (!me->messages.empty() && found.isMissing()) {
                const Value message = me->messages.front();
                me->messages.pop_front();
                const std::string action = base::linkText(message, "a");
                // The comma keeps both steps under the condition. The new table has to be known
                // before a turn there is answered.
                if (action == "handoff" || action == "dash")
                    table = base::linkText(message, "to"), tables.insert(table);
                if (action == "act" && message["player"]["id"] == Value("you")) me->say(table, line);
                if (action == last) found = message;
            }
            return !found.isMissing();
        };
        // Each try ends when the message is found or runUntil gives up. After twelve the result is
        // a missing value, so the test fails instead of waiting for ever.
        for (int i = 0; i < 12 && !runUntil(look); ++i) {}  // two hours of a tournament
        return found;
    }

    std::string table;
    std::set<std::string> tables;
};

TEST_F(GamesTest, FiveFoldsInDashLeadToFiveMoreTables) {
    me->say("dash_5_100", "# wannajumpin reserve buyin 2000 0 0");
    for (int fold = 0; fold < 5; ++fold) {
        play("# fold", "now_dash");
        EXPECT_EQ(me->hear("leave")["player"]["id"], Value("you"));
        play("", "dash");
        EXPECT_EQ(casino.floor.tablesOf(me->id).size(), 1u);
        // He began with 20000 and paid 2000 once. A second buy-in at a later table would show
        // here.
        EXPECT_EQ(chipsOf(me), 18000) << "the stack moves along";
    }
    // The first table and one more after each of the five folds.
    EXPECT_EQ(tables.size(), 6u);
    EXPECT_EQ(casino.floor.find("c1"), nullptr) << "nobody is left there";
    EXPECT_EQ(difference(casino), "");
}

TEST_F(GamesTest, TheTableSeesANewNameAndANewFaceAtOnce) {
    me->say("cash_9_9_100", "# wannajumpin reserve buyin 5000 0 0");
    play("# fold", "start");
    const auto other = make<Player>("d2");
    other->signIn();
    other->connect();
    // The other one just watches and has no seat, so he learns of the change as any onlooker does.
    other->say(table, "# watch");
    other->hear("state");
    // The player's details are packed as text inside the message, and each call waits for the next
    // such message.
    const auto seen = [&] { return base::mapInText(other->hear("payload")["player"], "payload"); };
    me->call("user/reName", Value::map({{"newNameString", "Nora"}}));
    EXPECT_EQ(seen()["first_name"], Value("Nora"));
    me->call("avatar/buy", Value::map({{"avatarId", "face_wild"}}));
    me->call("avatar/changeAvatar", Value::map({{"avatarId", "face_wild"}}));
    EXPECT_TRUE(base::text(seen(), "photo")->ends_with("face_wild.png"));
}

TEST_F(GamesTest, NobodySitsEverywhere) {
    const auto ask = [&](const std::string& kind) {
        me->say(kind, "# wannajumpin reserve buyin 2000 0 0");
        return base::linkText(me->hear("handoff"), "to");
    };
    const std::string first = ask("cash_9_9_20"), second = ask("cash_9_9_20");
    EXPECT_NE(first, second) << "the game finds its next table before it leaves the old one";
    ask("dash_5_100");
    // The second cash table and the dash table are left; the first cash table was given up for
    // them.
    EXPECT_EQ(casino.floor.tablesOf(me->id).size(), 2u);
    EXPECT_EQ(casino.floor.find(first), nullptr);
    // 20000 less two buy-ins of 2000, since the chips of the first table have come back.
    EXPECT_EQ(chipsOf(me), 16000);

    const std::string tournament = ask("sng_5_250");
    advance(100);
    // Who already plays a tournament is led back to it, whatever kind he asks for. The five seats
    // in the state below prove that it is the old one.
    EXPECT_EQ(ask("sng_9_1000"), tournament);
    EXPECT_EQ(me->hear("state")["info"]["num_seats"], Value(5));
    EXPECT_EQ(casino.floor.tablesOf(me->id).size(), 3u);
    // The tournament took 275, the 250 of its name and a fee of 25, and took it once although he
    // asked twice.
    EXPECT_EQ(chipsOf(me), 15725);
}

// The seat is found before he leaves the old one, where most of his chips still lie.
TEST_F(GamesTest, WhoGoesOnToHigherBlindsBuysInWithTheChipsOfTheOldTable) {
    // With 15000 at the old table he has 5000 left, too little for 16000. He can sit down once the
    // old table has paid him out, and the second round shows what happens if he stays there.
    for (const bool leaves : {true, false}) {
        me->say("cash_9_9_100", "# wannajumpin reserve buyin 15000 0 0");
        const std::string old = base::linkText(me->hear("handoff"), "to");
        me->hear("sitin");
        me->say("cash_9_9_400", "# wannajumpin reserve buyin 16000 0 0");
        table = base::linkText(me->hear("handoff"), "to");
        me->hear("state");
        // The search for errors below looks through the log, which should hold just what follows
        // the handoff.
        me->log.clear();
        if (leaves) {
            me->say(old, "# leave");
            me->hear("leave");
            EXPECT_EQ(me->hear("sitin")["br"], Value(16000));
            EXPECT_EQ(casino.book.in({me->id, table}), 16000);
        } else EXPECT_EQ(me->hear("buyin")["sender"], Value(table)) << "nothing comes, so he is asked";
        EXPECT_FALSE(std::ranges::count(me->log, Value("error"), [](const Value& one) { return one["a"]; }));
        // Frees his chips in both cases, so that the second round starts with the same money as
        // the first.
        for (const std::string& one : {old, table}) me->say(one, "# leave");
        advance(1000);
    }
    EXPECT_EQ(difference(casino), "");
}

TEST_F(GamesTest, HeHearsWhatHappenedToHisChipsAndHisSeat) {
    me->say("sng_5_1000", "# wannajumpin reserve buyin 0 0 0");
    const Value end = play("# allin", "tournament_end");
    // Other events may come before the one looked for, so up to fifty are read until the text
    // fits.
    const auto hears = [&](std::string_view line, std::string_view id) {
        for (int i = 0; i < 50; ++i)
            if (play(line, "event_pub")["text_id"] == Value(id)) return true;
        return false;
    };
    EXPECT_EQ(end["prize"], Value(0));
    EXPECT_TRUE(hears("", "out_of_tournament"));
    me->say(table, "# leave");

    me->say("cash_9_9_100", "# wannajumpin reserve buyin 5000 0 1");
    EXPECT_TRUE(hears("# allin", "bought_again"));
    // From here he answers his turns with an empty line, so he counts as away and loses his seat.
    EXPECT_TRUE(hears("", "was_away"));
    // No chips may stay bound to a table where he no longer sits.
    EXPECT_EQ(casino.book.locked(me->id), 0);
}

// Makes a protected method reachable. The pointer taken through this type still belongs to
// Croupier, so it can be used on any croupier, though none of them is a Times.
struct Times : Croupier {
    using Croupier::nextArrival;
};

TEST_F(GamesTest, WhoComesTogetherWithTheLastComputerPlayerHasASeat) {
    const auto other = make<Player>("d2");
    other->signIn();
    me->say("sng_5_1000", "# wannajumpin reserve buyin 0 0 0");
    const std::string first = base::linkText(me->hear("handoff"), "to");
    const Croupier& table = *casino.floor.find(first);
    ASSERT_TRUE(runUntil([&] { return table.table().freeSeats().size() == 1; }));
    // The table counts in seconds and the clock in milliseconds.
    const double last = (table.*&Times::nextArrival)() * 1000;
    bool hasCome = false;
    const auto come = [&] {  // what arrives is read before the timers run
        // The time is compared first, so that the exchange doesn't mark him as arrived too early.
        // Once marked, he doesn't come a second time.
        if (clock->now() < last || std::exchange(hasCome, true)) return;
        casino.act(
            [&] { casino.floor.command(other->id, "sng_5_1000", Command("# wannajumpin reserve buyin 0 0 0")); });
    };
    ASSERT_TRUE(runUntil([&] {
        // Posted anew at each check, so that it runs ahead of the timer for the last computer
        // player as soon as the moment is reached.
        boost::asio::post(clock->sockets(), come);
        return hasCome;
    }));
    const Croupier* second = casino.floor.tournamentOf(other->id);
    ASSERT_TRUE(second);
    // Another id means that the last seat at the first table went to the computer player and a
    // second tournament was opened for him.
    EXPECT_NE(second->id, first);
}

TEST_F(GamesTest, WhoLeavesASitAndGoBeforeItBeginsGetsHisPriceBack) {
    me->say("sng_5_1000", "# wannajumpin reserve buyin 0 0 0");
    play("", "sitin");
    // The price is 1100, and all of it comes back when he leaves, the fee included.
    EXPECT_EQ(chipsOf(me), 18900);
    me->say(table, "# leave");
    me->hear("leave");
    EXPECT_EQ(chipsOf(me), 20000);
}

TEST_F(GamesTest, TheBankOfASitAndGoGoesToTheBestAndTheRestToTheHouse) {
    me->say("sng_5_1000", "# wannajumpin reserve buyin 0 0 0");
    const Value end = play("# allin", "tournament_end");
    // Indexed by rank, with nothing at 0. First and second share 3200 + 1800 = 5000, the five
    // stakes of 1000, while the 100 that each paid on top is no part of the prizes.
    const double prizes[]{0, 3200, 1800, 0, 0, 0};
    const int rank = base::integer(end, "rank");
    EXPECT_EQ(end["prize"], Value(prizes[rank]));
    EXPECT_EQ(static_cast<double>(chipsOf(me)), 18900 + prizes[rank]);
    // Fifty minutes. The bank is empty when the last prize is paid, which may be long after he
    // himself is out.
    advance(3000000);  // the others play it out
    EXPECT_EQ(casino.book.balance(table), 0);
    EXPECT_EQ(difference(casino), "");
}

TEST_F(GamesTest, ABraceletRoundTakesTheTicketAndTellsTheResult) {
    Account& account = casino.accounts.get(me->id);
    casino.act([&] { account.set("bracelet_tickets", Value::map({{"br1_r2", true}})); });
    // Nine in advance, so that the first win is enough for a bracelet and leaves no bars over.
    casino.act([&] { account.set("goldbars", 9); });
    for (int round = 0; round < 100; ++round) {  // until he has won one
        me->say("br1_r2", "# wannajumpin reserve buyin 0 0 0");
        const Value end = play("# allin", "bracelet_tournament_end");
        EXPECT_EQ(end["user"]["bracelet_tickets"]["br1_r2"], Value(false));
        // He has to leave before he asks again, or he would be led back to this same tournament.
        me->say(table, "# leave");
        me->hear("leave");
        if (end["place"] == Value(1)) {
            EXPECT_EQ(end["gotBracelets"], Value(1)) << end.write();
            EXPECT_EQ(end["goldbars"]["remaining"], Value(0));
            EXPECT_EQ(account.number("bracelets"), 1);
            break;
        }
        // The ticket is used up in each round, so he gets a new one after a loss. The break skips
        // this, which leaves him without a ticket for the last request.
        casino.act([&] { account.set("bracelet_tickets", Value::map({{"br1_r2", true}})); });
    }
    EXPECT_EQ(account.number("bracelets"), 1);
    me->say("br1_r2", "# wannajumpin reserve buyin 0 0 0");
    EXPECT_EQ(play("", "error")["code"], Value(403)) << "without a ticket";
}

// What one player is told must be enough for him, and no more.
TEST_F(GamesTest, NobodySeesTooMuchAndTheMessagesAddUpToTheStack) {
    // Enough for every new buy-in, so that a thousand hands can be played to the end.
    casino.act([&] { casino.pay(me->id, 100'000'000); });
    me->say("cash_9_9_100", "# wannajumpin reserve buyin 10000 1 1");
    // His stack as it follows from the messages alone. With 10000 at first, a blind of 100, a bet
    // of 300 and a gain of 900 make 10500, which the end of the hand has to confirm.
    double stack = 0;
    std::set<std::string> shown;
    int hands = 0;
    const auto isMe = [](const Value& message) { return message["player"]["id"] == Value("you"); };
    // If no message comes any more the loop ends early, and the count of hands after it shows
    // that.
    while (hands < 1000 && runUntil([&] { return !me->messages.empty(); })) {
        const Value message = me->messages.front();
        me->messages.pop_front();
        const std::string action = base::linkText(message, "a");
        if (action == "handoff") table = base::linkText(message, "to");
        if (action == "act" && isMe(message))
            me->say(table, message["acts"][1]["act"] == Value("check") ? "# check" : "# call");
        // These two tell the whole stack, so they replace the sum instead of adding to it.
        if ((action == "sitin" || action == "br") && isMe(message)) stack = base::real(message, "br");
        if (message.has("bet") && isMe(message)) stack -= base::real(message, "bet");
        // The field may hold a list of big blinds or a single one, so both readings are collected
        // together with the small blind. Whatever isn't his takes nothing off.
        std::vector<Value> blinds = message["bb"].items();
        blinds.insert(blinds.end(), {message["bb"], message["sb"]});
        for (const Value& blind : blinds) stack -= isMe(blind) ? base::real(blind, "blind") : 0;
        ASSERT_TRUE(action != "card" || isMe(message));
        // Before the end he may see no cards but his own. At the end others may show theirs, so
        // the check is left out there.
        if (action != "end") {
            for (const Value& player : message["players"].items())
                ASSERT_TRUE(isMe(player) || player["hole"].items().empty()) << message.write();
            continue;
        }
        ++hands;
        // What was returned to him and what he won are added first, for the stack in this message
        // already contains both.
        for (const Value& player : message["players"].items()) stack += isMe(player) ? base::real(player, "mr") : 0;
        for (const Value& pot : message["pots"].items())
            if (std::ranges::count(pot["winners"].items(), Value("you"))) stack += base::real(pot, "gain");
        for (const Value& player : message["players"].items())
            ASSERT_TRUE(!isMe(player) || player["br"] == Value(stack)) << "hand " << hands;
        ASSERT_EQ(difference(casino), "");
        // Otherwise the log would grow through all the hands.
        me->log.clear();
    }
    EXPECT_EQ(hands, 1000);
    EXPECT_FALSE(me->hasSeenSecret);
}

}  // namespace
}  // namespace backend::gamesTest
