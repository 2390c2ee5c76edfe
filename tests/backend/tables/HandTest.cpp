/*
 * Plays hands of poker between two clients and checks what each is told and where the chips end
 * up. SetUp seats both at one table with 5000 each, fixes the cards and sorts the two into small
 * and big by their blinds; the tests then speak as either of them. Commands go out with say or
 * call, and hear fetches a message by its name, so the order of the lines is the order of play.
 * The sums checked follow from 20000 chips for each player and blinds of 50 and 100.
 */
#include "../Player.h"
#include "platform/base/Convert.h"
#include "platform/base/Texts.h"

namespace backend::handTest {
namespace {

// Nine names are enough for a hand between two: two cards each and five for the board.
Value cards(std::string_view names) {
    Value list = Value::list();
    for (const std::string& name : base::split(names, " ")) list.add(name);
    return Value::map({{"cards", list}});
}

// Two persons alone at a table, so that every message is known.
struct DuelTest : CasinoTest {
    void SetUp() override {
        set({{"computer_players", Value::map({{"filled", 0}})}, {"table", cards("Ts 9c Ah Kd Ac 7s 2d 9h 3c")}});
        // One after the other, so that the second finds the first already sitting. The tests need
        // both at the same table: the name kept is the one that the second was given.
        for (const auto& player : {me, other}) {
            player->signIn();
            player->connect();
            player->say("cash_9_15_100", "# wannajumpin reserve buyin 5000 0 0");
            table = *player->hear("handoff")["to"].asText();
            player->hear("sitin");
        }
        // In a message a player finds himself as "you" instead of his id, so this tells whether
        // the small blind is his own.
        const bool isMine = me->hear("blinds")["sb"]["player"]["id"] == Value("you");
        other->hear("blinds");
        small = isMine ? me : other;
        big = isMine ? other : me;
    }
    // All that he heard from the table and about his chips, one word each; what is about himself with a mark.
    std::string heard(const Ref<Player>& player) const {
        std::vector<std::string> actions;
        // Takes the log out of the player and leaves it empty, so the next call tells only what
        // has come since. Messages already fetched with hear are still in the log and appear here
        // too.
        for (const Value& message : std::exchange(player->log, {})) {
            const bool isOwn = message["player"]["id"] == Value("you");
            if (!(message["sender"] == Value("pub"))) actions.push_back(*message["a"].asText() + (isOwn ? "!" : ""));
        }
        return base::join(actions, " ");
    }

    // Both small and big are null until SetUp has seen the blinds.
    Ref<Player> other = make<Player>("d2"), small, big;
    std::string table;
};

TEST_F(DuelTest, AHandFromTheFirstTurnToTheChips) {
    const Chips before = house();
    // Called for its effect: what came during the seating is dropped, so the list checked below
    // starts with the first turn.
    heard(big);
    small->hear("act");
    // The small blind has 50 in already, so 250 more makes 300. The big blind adds 200 to his 100,
    // and the pot is 600.
    small->say(table, "# raise 250");
    big->hear("raise");
    big->say(table, "# call");
    big->hear("flop");
    big->hear("act");
    // Of these six lines a single bet may show in the log below; the others must leave the hand as
    // it is. Nobody calls the bet, so it is no part of the 600 that he gains.
    for (const char* line : {"# bet 1e300", "# bet NaN", "# bet -5", "# bet 3", "# raise", "# bet 1000"})
        big->say(table, line);
    small->hear("bet");
    small->say(table, "# fold");
    const Value end = big->hear("end");
    EXPECT_EQ(end["pots"][0]["gain"], Value(600)) << end.write();
    EXPECT_EQ(end["pots"][0]["winners"][0], Value("you"));
    EXPECT_TRUE(end["players"][0]["hole"].items().empty()) << "nobody has paid to see the cards";
    // 5000 brought, 300 put in and 600 won make 5300. With the 15000 that never came to the table
    // he goes home with 20300, while the other still has 4700 locked.
    EXPECT_EQ(big->hear("account")["locked_chips"], Value(5300));
    EXPECT_EQ(heard(big), "act raise act! call! flop act! bet! act fold end account");

    big->say(table, "# leave");
    big->hear("leave");
    EXPECT_EQ(big->hear("account")["chips"], Value(20300));
    small->hear("standup");
    EXPECT_EQ(chipsOf(big), 20300);
    EXPECT_EQ(casino.book.locked(small->id), 4700);
    // The hand has only moved chips from one player to the other, so this must be as it was
    // before, and the seats must agree with the book.
    EXPECT_EQ(house(), before);
    EXPECT_EQ(difference(casino), "");
}

TEST_F(DuelTest, ALostLinkFindsTheTableAndTheTurnAgain) {
    small->hear("act");
    small->disconnect();
    advance(6000);
    small->signIn();
    small->connect();
    small->say("account", "# account");
    const Value lock = small->hear("account")["locks"][0];
    EXPECT_EQ(lock["croupier"], Value(table));
    small->say(table, "# state");
    const Value state = small->hear("state");
    EXPECT_EQ(state["state"], Value("play"));
    EXPECT_EQ(state["current_player"], Value("you"));
    // Two of the four hole cards: he gets his own again, and those of the other stay hidden.
    EXPECT_EQ(state["players"][0]["hole"].size() + state["players"][1]["hole"].size(), 2u) << state.write();
    // This is the rest of the turn that was running when the link broke, not a whole new one: the
    // time advanced above has been taken off.
    const double left = base::real(small->hear("act"), "time_to_act");
    EXPECT_GE(left, 7);
    EXPECT_LE(left, 9);
    small->say(table, "# call");
    big->hear("call");
}

// The first of his seats is the one where the game takes him.
TEST_F(DuelTest, WhoHasMovedOnWhileAllInComesBackToHisNewSeat) {
    small->hear("act");
    small->say(table, "# allin");
    small->say("cash_9_15_20", "# wannajumpin reserve buyin 2000 0 0");
    const Value next = small->hear("handoff")["to"];
    // He is still all in and the other has not answered, so the old seat must last until the hand
    // is over. Until then he has chips at two tables and therefore two locks, the newer seat
    // first.
    small->say(table, "# leave");
    small->hear("sitin");
    small->disconnect();
    small->signIn();
    small->connect();
    small->say("account", "# account");
    const Value locks = small->hear("account")["locks"];
    EXPECT_EQ(locks[0]["croupier"], next);
    EXPECT_EQ(locks[1]["croupier"], Value(table));
}

TEST_F(DuelTest, WhoDoesNotComeBackSitsOutAndGoesHomeWithHisChips) {
    small->hear("act");
    small->disconnect();
    EXPECT_EQ(big->hear("sitout")["player"]["id"], Value(small->id));
    big->hear("standup");
    // He posted the small blind and never acted: 20000 - 50.
    EXPECT_EQ(chipsOf(small), 19950);
}

TEST_F(DuelTest, WhoIsAllInLeavesWithWhatTheHandBrings) {
    small->hear("act");
    small->say(table, "# allin");
    // Both are asked for while his 5000 are in the pot, so neither may take effect before the hand
    // is decided.
    small->say(table, "# standup");
    small->say(table, "# leave");
    EXPECT_EQ(big->hear("allin")["player"]["id"], Value(small->id));
    big->say(table, "# call");
    const bool wins = small->hear("end")["pots"][0]["winners"][0] == Value("you");
    small->hear("standup");  // he has asked for both
    small->hear("leave");
    // He went in with 5000 of his 20000, so he ends 5000 richer or poorer, and this must be booked
    // by the time he hears that he has left.
    EXPECT_EQ(chipsOf(small), wins ? 25000 : 15000);
}

TEST_F(DuelTest, BuyingInAndGoingBroke) {
    const auto guest = make<Player>("d3");
    guest->signIn();
    guest->connect();
    guest->say("cash_9_15_100", "# gethottable");
    EXPECT_EQ(guest->hear("hot_table")["to"], Value(table));
    guest->say(table, "# watch");
    guest->hear("state");
    // Read from the floor because the test needs a chair that is surely taken; reserving it must
    // be refused.
    const int taken = casino.floor.find(table)->table().seatOf(me->id)->number;
    guest->say(table, "# reserve " + std::to_string(taken));
    EXPECT_EQ(guest->hear("error")["code"], Value(444));
    guest->say(table, "# reserve " + std::to_string(taken == 9 ? 1 : 9));
    EXPECT_EQ(small->hear("reserved"), guest->hear("reserved")) << "nobody else shall want it";
    guest->hear("buyin");
    guest->say(table, "# buyin 999999 0 0");  // cut to what the table allows
    EXPECT_EQ(guest->hear("account")["locked_chips"], Value(20000));
    guest->hear("sitin");
    // He stands up before a hand has cost him anything, so all 20000 come back.
    guest->say(table, "# standup");
    guest->hear("standup");
    EXPECT_EQ(chipsOf(guest), 20000);

    small->hear("act");
    small->say(table, "# allin");
    big->hear("allin");
    big->say(table, "# call");
    const Value end = small->hear("end");
    EXPECT_EQ(end["board"].size(), 5u) << "the client runs the board out";
    // Taken from the result, in which small finds himself as "you" if he has won.
    const Ref<Player> winner = end["pots"][0]["winners"][0] == Value("you") ? small : big;
    const Ref<Player> loser = winner == small ? big : small;
    loser->hear("rebuy");
    loser->say(table, "# rebuy 3000 0 1");
    EXPECT_EQ(loser->hear("br")["br"], Value(3000));
    // The winner holds both stakes, 5000 + 5000, whatever the loser brings afterwards.
    EXPECT_EQ(casino.book.locked(winner->id), 10000);
    EXPECT_EQ(difference(casino), "");
}

TEST_F(DuelTest, WhatIsSaidAndGivenAtATable) {
    // The escape ends at the blank, so the text holds one control character, which must be gone
    // when the other reads it.
    small->say(table, "# chat hello\x01 there");
    EXPECT_EQ(big->hear("chat")["msg"], Value("hello there"));

    // The payload is a map written as text inside the player's entry, so it has to be parsed
    // before one can look into it.
    const auto profileOf = [](const Value& message) { return base::mapInText(message["player"], "payload"); };
    // A gift costs 50 for each receiver, the giver included if he is named: 15000 - 2 * 50 =
    // 14900. Who is named but not at the table is neither paid for nor passed on, hence 14850 in
    // the second round; with nobody left the call fails.
    Value gift = Value::map({{"_id", "cheers"}, {"friendIds", Value::list({big->id, small->id})}});
    EXPECT_EQ(small->call("simpleGift/send", gift)["user"]["chips"], Value(14900));
    EXPECT_EQ(profileOf(big->hear("payload"))["gift"]["params"]["friendIds"].size(), 2u);
    gift.set("friendIds", Value::list({"1002", big->id}));
    EXPECT_EQ(small->call("simpleGift/send", gift)["user"]["chips"], Value(14850)) << "one of them has just left";
    EXPECT_EQ(profileOf(big->hear("payload"))["gift"]["params"]["friendIds"], Value::list({big->id}));
    small->call("simpleGift/send", gift.set("friendIds", Value::list({"1002"})));
    EXPECT_FALSE(small->succeeded()) << "he is not here";

    small->call("user/tip", Value::map({{"amount", 99}}));
    EXPECT_FALSE(small->succeeded()) << "the tip is a big blind";
    small->call("user/tip", Value::map({{"amount", 100}}));
    EXPECT_EQ(profileOf(big->hear("payload"))["tip"]["amount"], Value(100));
    small->call("friendsV2/like", Value::map({{"friendId", big->id}}));
    EXPECT_EQ(profileOf(big->hear("payload"))["like"]["from"], Value(small->id));

    set({{"chat_ban_s", 600}});
    small->call("user/getLoginData");
    // The greeting from the beginning would still be in this log and would spoil the count below.
    big->log.clear();
    advance(1000);
    small->say(table, "# chat let me speak");
    small->hear("chat");
    // An absence cannot be waited for, so the chat gets time to arrive before the log is searched.
    // The speaker himself has heard it and cannot tell that nobody else did.
    advance(1000);
    EXPECT_FALSE(std::ranges::count(big->log, Value("chat"), [](const Value& message) { return message["a"]; }));
    EXPECT_EQ(difference(casino), "");
}

}  // namespace
}  // namespace backend::handTest
