/*
 * Plays hands at a table without a server, with a clock that moves only when a test advances it.
 * The helpers seat players, put chosen cards on the deck, move the clock to the next due moment
 * and act for whoever has the turn, while a transcript notes what happens with its time. Tests
 * compare whole transcripts or the line of choices a player is offered. Players are letters by
 * seat, 1 is a and 2 is b, while the transcript names the seats.
 */
#include "Transcript.h"
#include "platform/base/Texts.h"

namespace backend::tableTest {
namespace {

struct TableTest : testing::Test {
    // A fixed seed keeps hands without chosen cards the same in every run. The order of these
    // members matters, as the table is built with the chance and the transcript with the table.
    Chance chance{7};
    Table table{{.smallBlind = 50, .bigBlind = 100, .seats = 9}, chance};
    Transcript transcript{table};

    // The seat must be reserved before the player can sit in with his chips.
    void seat(int number, Chips chips) {
        const std::string player(1, static_cast<char>('a' + number - 1));
        ASSERT_TRUE(table.reserve(player, number));
        table.sitIn(player, chips);
    }
    // Cards go out two at a time, beginning with the small blind, and the board follows without
    // burnt cards. They apply to the next hand, so this has to be called before it starts.
    void deal(std::string_view cards) {
        std::vector<Card> top;
        for (const std::string& card : base::split(cards, " ")) top.push_back(cardOf(card).value());
        table.setNextCards(top);
    }
    // Stops at each due moment on the way, so that everything happens at its own time, and only
    // then moves to the end. The end is fixed first, since the clock runs on inside the loop.
    void pass(double seconds) {
        const double end = table.now() + seconds;
        while (table.nextMoment() <= end) table.advance(table.nextMoment());
        table.advance(end);
    }
    // Ends only when somebody has the turn, so it needs a table where a hand is running or can
    // start.
    void untilTurn() {
        while (!table.turn()) table.advance(table.nextMoment());
    }
    // Each move is made by whoever has the turn then, so the order of the list must follow the
    // order of the seats. A refused move fails the test but ends only this helper, as a fatal
    // check leaves just its own function.
    void play(std::initializer_list<std::pair<Act, Chips>> moves) {
        for (const auto& [act, amount] : moves) {
            untilTurn();
            ASSERT_TRUE(table.act(act, amount));
        }
    }
    // Clears the transcript and reports the turn again itself, so it works even if the turn began
    // long ago. The cut removes a time such as "1.8 ", four characters, and so suits only the
    // first ten seconds of a hand.
    std::string choices() {
        untilTurn();
        transcript.lines.clear();
        transcript.onTurn(*table.turn());
        return transcript.take().substr(4);
    }
};

TEST_F(TableTest, AHandTakesItsCourseAtThePaceOfTheClient) {
    // Seat 5 gets Ah Kd, seat 1 Ts 9c and seat 3 the two fours; the other five cards are the
    // board.
    deal("Ah Kd Ts 9c 4d 4s Ac 7s 2d 9h 3c");
    seat(5, 5000), seat(1, 8000), seat(3, 10000);
    // The hand has not begun yet after 1.9 seconds, for its start still appears in the transcript
    // taken at the end.
    pass(1.9);
    transcript.take();
    // Amounts are what a player adds now, the call included: seat 5 has paid 50, needs 50 to call
    // and 100 to raise, so his least raise is 150. The pot is 3 times 100 and 2 times 200, and
    // seat 5 goes on with 5000 - 300 + 700 = 5400.
    play({{Act::CALL, 0}, {Act::CALL, 0}, {Act::CHECK, 0}, {Act::BET, 200}, {Act::CALL, 0}, {Act::FOLD, 0}});
    play({{Act::CHECK, 0}, {Act::CHECK, 0}, {Act::CHECK, 0}, {Act::CHECK, 0}});
    pass(6.8);
    EXPECT_EQ(transcript.take(),
              "0.0 start 1:8000 3:10000 5:5000\n"
              "0.0 blinds 5:50 1:100\n"
              "1.8 turn 3 fold call 100 raise 200-10000\n"
              "1.8 3 call 100\n"
              "1.8 turn 5 fold call 50 raise 150-4950\n"
              "1.8 5 call 50\n"
              "1.8 turn 1 fold check raise 100-7900\n"
              "1.8 1 check\n"
              "1.8 board Ac,7s,2d\n"
              "4.4 turn 5 fold check bet 100-4900\n"
              "4.4 5 bet 200\n"
              "4.4 turn 1 fold call 200 raise 400-7900\n"
              "4.4 1 call 200\n"
              "4.4 turn 3 fold call 200 raise 400-9900\n"
              "4.4 3 fold\n"
              "4.4 board 9h\n"
              "6.2 turn 5 fold check bet 100-4700\n"
              "6.2 5 check\n"
              "6.2 turn 1 fold check bet 100-7700\n"
              "6.2 1 check\n"
              "6.2 board 3c\n"
              "8.0 turn 5 fold check bet 100-4700\n"
              "8.0 5 check\n"
              "8.0 turn 1 fold check bet 100-7700\n"
              "8.0 1 check\n"
              "8.0 end 700 to 5\n"
              "0.0 start 1:7700 3:9900 5:5400\n"
              "0.0 blinds 1:50 3:100\n");
}

// Four players on the flop: a bets 300, b goes all in with 500, then perhaps d with 650.
TEST_F(TableTest, OnlyAFullRaiseLetsHimRaiseAgainWhoHasActed) {
    seat(4, 10000), seat(1, 10000), seat(2, 600), seat(3, 750);  // 1 has the big blind, 4 the small one
    play({{Act::CALL, 0}, {Act::CALL, 0}, {Act::CALL, 0}, {Act::CHECK, 0}});
    play({{Act::BET, 300}, {Act::FOLD, 0}, {Act::ALLIN, 0}});
    // Seat 2 had 500 left after the blind and raised the bet of 300 by only 200. Seat 3 has not
    // acted since the bet, so he may still raise, but his last 650 are less than a full raise to
    // 800.
    EXPECT_EQ(choices(), "turn 3 fold call 500 raise 650\n");
    play({{Act::CALL, 0}});
    // Seat 4 has acted already, and a raise by 200 is smaller than his bet of 300, so he may only
    // call.
    EXPECT_EQ(choices(), "turn 4 fold call 200\n");
    table.leave("d"), table.leave("c"), table.leave("b"), table.leave("a");
}

TEST_F(TableTest, ShortAllInsTogetherMakeAFullRaise) {
    seat(4, 10000), seat(1, 10000), seat(2, 600), seat(3, 750);
    play({{Act::CALL, 0}, {Act::CALL, 0}, {Act::CALL, 0}, {Act::CHECK, 0}});
    play({{Act::BET, 300}, {Act::CALL, 0}, {Act::ALLIN, 0}, {Act::ALLIN, 0}});
    // The bet of 300 has grown to 500 and then to 650. No step is a full raise, but together they
    // add 350, so seat 4 may raise again. The least total is 650 + 300 = 950, of which he has paid
    // 300.
    EXPECT_EQ(choices(), "turn 4 fold call 350 raise 650-9600\n");  // to 950
}

TEST_F(TableTest, WhatMayBeDoneWithFewChips) {
    seat(1, 1000), seat(2, 130), seat(3, 60), seat(4, 30);  // 4 posts the small blind with his last chips
    EXPECT_EQ(choices(), "turn 2 fold call 100 raise 130\n");
    play({{Act::CALL, 0}});
    // With 60 chips against 100 there is no call to offer, only all in. Act::CALL is accepted all
    // the same and puts in what he has.
    EXPECT_EQ(choices(), "turn 3 fold allin 60\n");
    EXPECT_FALSE(table.act(Act::CHECK));
    play({{Act::CALL, 0}});
    EXPECT_EQ(choices(), "turn 1 fold check raise 100-900\n");
    EXPECT_FALSE(table.act(Act::RAISE, 49));
    play({{Act::RAISE, 50}});  // rounded down by a small blind
    EXPECT_EQ(choices(), "turn 2 fold allin 30\n");
    play({{Act::ALLIN, 0}});
    // Only seat 1 has chips left, so nobody can bet any more and all five cards of the board are
    // dealt at once.
    EXPECT_EQ(table.phase(), Table::Phase::SHOWDOWN);
    EXPECT_EQ(table.hand()->board().size(), 5u);
}

TEST_F(TableTest, OfTwoTheButtonPostsTheSmallBlindAndActsFirstThenLast) {
    seat(1, 1000), seat(2, 1000);
    EXPECT_EQ(choices(), "turn 2 fold call 50 raise 150-950\n");
    // The list of seats counts from 0, so this is seat 2.
    EXPECT_EQ(table.position(table.seats()[1]), Table::Position::SMALL_BLIND);
    play({{Act::CALL, 0}, {Act::CHECK, 0}});
    EXPECT_EQ(choices(), "turn 1 fold check bet 100-900\n");
}

// Notes for each hand which seats paid a big blind, joined into one text: "93" means that 9 and 3
// both paid. The loop begins at 1 because the first blind is the small one. It registers itself
// with the table, which must outlive it.
struct BigBlinds : TableListener {
    explicit BigBlinds(Table& watched) : table(watched) { table.add(*this); }
    void onBlinds() override {
        std::string paid;
        for (std::size_t i = 1; i < table.hand()->blinds().size(); ++i)
            paid += std::to_string(table.hand()->blinds()[i].seat);
        hands.push_back(paid);
    }
    void onTurn(const Turn&) override { isTurn = true; }
    Table& table;
    bool isTurn = false;
    std::vector<std::string> hands;  // the seats that paid a big blind
};

TEST_F(TableTest, WhoJoinsPaysABigBlindButNobodyTwiceInARow) {
    BigBlinds blinds(table);
    const auto playHands = [&](std::size_t count) {
        // Turns the count into the number of hands to reach and folds every turn until then. It
        // stops right after the blinds of the last hand are paid, so a player who joins afterwards
        // comes in during that hand and can pay in the next one at the earliest.
        for (count += blinds.hands.size(); blinds.hands.size() < count; table.advance(table.nextMoment()))
            while (table.turn() && blinds.hands.size() < count) table.act(Act::FOLD);
    };
    seat(2, 10000), seat(5, 10000);
    playHands(2);
    seat(3, 10000);  // his turn comes with the next hand
    playHands(4);
    seat(9, 10000);
    playHands(3);
    table.sitOut("b");
    playHands(4);
    table.back("b");
    playHands(1);
    // Seat 9 pays on joining, together with seat 3, whose turn it is, and again only after 5 has
    // paid. While seat 2 sits out, the blind goes round 3, 5 and 9; on his return he pays beside
    // seat 5.
    EXPECT_EQ(blinds.hands,
              (std::vector<std::string>{"2", "5", "2", "3", "5", "2", "93", "5", "9", "3", "5", "9", "3", "25"}));
}

TEST_F(TableTest, WhoDoesNotAnswerSitsOutAndLaterStandsUpWithHisChips) {
    seat(1, 1000), seat(2, 1000), seat(3, 1000);
    untilTurn();
    transcript.take();
    // The turn began at 1.8. After 15 seconds nothing has happened, after 16 the player is folded
    // and sits out, which gives the 17.8 below.
    pass(15);
    EXPECT_EQ(transcript.take(), "");
    pass(1);
    EXPECT_EQ(transcript.take(), "17.8 2 fold\n17.8 sitout 2\n17.8 turn 3 fold call 50 raise 150-950\n");
    // One second short of five minutes after he sat out, he still has his seat. The next second
    // makes him stand up with all 1000 chips, as he had paid no blind.
    pass(299);
    EXPECT_TRUE(table.seatOf("b"));
    transcript.take();
    pass(1);
    EXPECT_NE(transcript.take().find(" standup 2 1000\n"), std::string::npos);
}

TEST_F(TableTest, WhoIsAllInGoesAfterTheHand) {
    seat(1, 1000), seat(2, 1000);
    // Tries both ways of going. In either case he must not be folded, since his chips are all in
    // the pot, and he goes only when the hand is over.
    for (const auto& [go, word] : {std::pair(&Table::sitOut, "sitout "), {&Table::leave, "standup "}}) {
        // The player who goes all in is the small blind and gets the aces, the other the kings, so
        // the one who wants to go wins.
        deal("Ah As Kd Kc 2d 7s 9h 3c 4d");
        untilTurn();
        const std::string player = table.seats()[static_cast<std::size_t>(table.turn()->seat - 1)].player;
        play({{Act::ALLIN, 0}});
        (table.*go)(player);
        transcript.take();
        play({{Act::CALL, 0}});
        pass(15);
        const std::string heard = transcript.take();
        EXPECT_EQ(heard.find("fold"), heard.npos) << heard;
        EXPECT_NE(heard.find(word), heard.npos) << heard;
        // After sitting out he still has a seat with 2000 chips. He comes back and the loser gets
        // 2000 new ones, so the second round is again a full all in, and the winner leaves with
        // 4000.
        if (const Seat* seat = table.seatOf(player)) {
            EXPECT_EQ(seat->stack, 2000);
            table.back(player);
            table.addChips(player == "a" ? "b" : "a", 2000);
        } else EXPECT_NE(heard.find(" 4000\n"), heard.npos) << heard;
    }
}

TEST_F(TableTest, WhoHasFoldedMayAddChipsAndKeepsThem) {
    seat(1, 1000), seat(2, 1000), seat(3, 1000);
    untilTurn();
    table.act(Act::FOLD);
    // Seat 2 has folded but the hand is still running. The new chips join his stack at once and
    // must not be lost or changed when the hand ends.
    table.addChips("b", 500);
    table.act(Act::CALL);
    table.leave("a");
    EXPECT_EQ(table.seatOf("b")->stack, 1500);
}

TEST_F(TableTest, WhoLeavesFoldsFirstAndTheHandGoesOn) {
    seat(1, 1000), seat(2, 1000), seat(3, 1000);
    untilTurn();
    transcript.take();
    // Seat 1 has the big blind and loses its 100, while seat 2 has paid nothing and keeps 1000.
    // Seat 3 alone is left and wins both blinds, 150 chips.
    table.leave("a");  // out of turn
    table.leave("b");  // in his turn
    EXPECT_EQ(transcript.take(),
              "1.8 1 fold\n"
              "1.8 standup 1 900\n"
              "1.8 2 fold\n"
              "1.8 standup 2 1000\n"
              "1.8 end 150 to 3\n");
}

}  // namespace
}  // namespace backend::tableTest
