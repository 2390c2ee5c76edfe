/*
 * Checks how the computer players treat a human guest: they chat, send gifts, ask for his
 * friendship, invite him and answer what he sends them. In play the time passes second by second,
 * and after each second all waiting messages go through note. That folds when it is his turn and
 * keeps the rest in counters and in the latest invitation and request. The tests look at these
 * fields afterwards and clear them where a second look must find something new.
 */
#include "../Player.h"
#include "platform/base/Convert.h"

namespace backend {
namespace {

// An evening of a newcomer who plays and folds, and what the others do with him meanwhile.
struct CompanyTest : CasinoTest {
    void SetUp() override {
        me->signIn();
        me->connect();
    }
    std::string sitDown(std::string_view kind) {
        me->say(kind, "# wannajumpin reserve buyin 2000 0 0");
        // The kind is just what he asks for. The handoff names the table he got, and his later
        // lines must go there.
        return table = base::linkText(me->hear("handoff"), "to");
    }
    void play(double minutes) {
        // A part of a second counts as a whole one: 0.08 minutes are 4.8 seconds, which makes five
        // steps.
        for (double second = 0; second < minutes * 60; ++second) {
            advance(1000);
            for (; !me->messages.empty(); me->messages.pop_front()) note(me->messages.front());
        }
    }
    void note(const Value& message) {
        const std::string action = base::linkText(message, "a");
        if (action == "act" && message["player"]["id"] == Value("you")) me->say(table, "# fold");
        if (action == "start") ++hands;
        // Keeps the number of the hand and not the words, so that the tests can measure how close
        // together the phrases come.
        if (action == "chat" && !(message["player"]["id"] == Value("you"))) said.push_back(hands);
        // The invitation arrives as text inside the message and has to be parsed once more. A
        // later one replaces it.
        if (action == "invite_pub") invitation = *Value::tryParse(base::linkText(message, "data"));
        if (action == "inbox_pub" && message["type"] == Value("invite_confirm")) request = message;
        if (action == "inbox_pub" && message["type"] == Value("collect_gift")) ++gifts;
    }
    // Counts what the others say while he speaks, with about five seconds after each phrase for an
    // answer.
    int answersTo(int phrases) {
        const std::size_t before = said.size();
        for (int i = 0; i < phrases; ++i) {
            me->say(table, "# chat Hurry up!");
            play(0.08);
        }
        return static_cast<int>(said.size() - before);
    }

    std::string table;
    int hands = 0, gifts = 0;
    std::vector<int> said;  // in which hands
    Value invitation, request;
};

TEST_F(CompanyTest, InHisFirstEveningPeopleTalkToHimAskHimAndCallHim) {
    sitDown("cash_9_9_20");
    play(19);
    // For the first 19 minutes he is left to play; the invitation belongs to the 50 that follow.
    EXPECT_TRUE(invitation.isMissing());
    play(50);
    ASSERT_FALSE(request.isMissing()) << "somebody with whom he has played";
    ASSERT_FALSE(invitation.isMissing());
    EXPECT_GE(gifts, 1);
    EXPECT_LE(gifts, 3);
    EXPECT_GT(static_cast<int>(said.size()), hands / 5);
    // Looks at each phrase and the one two before it. Hands 10, 10 and 15 are fine, while 10, 12
    // and 14 are too close, as 14 - 10 is 4.
    for (std::size_t i = 2; i < said.size(); ++i) ASSERT_GE(said[i] - said[i - 2], 5) << "they chat too much";

    const std::string host = base::linkText(invitation["payload"], "id");
    EXPECT_EQ(casino.friends.between(me->id, host), Friendship::CONFIRMED);
    table = base::linkText(invitation, "croupier");
    me->say(table, "# watch");
    const Value state = me->hear("state");
    // The projection takes the id of each seat, so the host is looked for among those who sit at
    // the table.
    EXPECT_TRUE(std::ranges::count(state["players"].items(), Value(host), [](const Value& seat) {
        return seat["player"]["id"];
    })) << "he waits there";

    const std::string asker = base::linkText(request["attributes"], "userId");
    me->call("inbox/removeRequest", Value::map({{"giftIds", Value::list({request["id"]})}}));
    // Cleared, so that what is found after the next 70 minutes came after the refusal.
    request = {};
    play(70);
    EXPECT_NE(base::linkText(request["attributes"], "userId"), asker) << "who was refused never asks again";
}

// Nobody hears that he has refused: what he leaves open would pile up.
TEST_F(CompanyTest, TheNextInvitationWaitsUntilHeHasPlayedAgain) {
    const auto waitInLobby = [&] {
        for (int minute = 0; minute < 60; ++minute) {
            me->say(poker::ACCOUNT, "");  // or the link would be closed
            play(1);
        }
        // Tells whether one came and removes it, so the next wait starts with none.
        return !std::exchange(invitation, {}).isMissing();
    };
    EXPECT_TRUE(waitInLobby());
    EXPECT_FALSE(waitInLobby());
    sitDown("cash_9_9_20");
    play(2);
    // Back to the lobby: two minutes of play are enough for the next invitation to come.
    me->say(table, "# leave");
    EXPECT_TRUE(waitInLobby());
}

TEST_F(CompanyTest, NobodyDisturbsATournament) {
    sitDown("cash_9_9_20");
    play(19);
    me->say(table, "# leave");
    // The 19 minutes before may have brought a request. It is dropped here, as the chat is below,
    // so that both checks speak of the tournament alone.
    request = {};
    sitDown("sng_5_1000");
    said.clear();
    int seconds = 0;
    for (; seconds < 1800 && casino.floor.tournamentOf(me->id); ++seconds) play(1.0 / 60);
    // He must have stayed long enough for the silence to mean something.
    EXPECT_GT(seconds, 300);
    EXPECT_TRUE(said.empty());
    EXPECT_TRUE(request.isMissing());
    // The invitation was not cleared above, so this covers the time at the first table as well.
    EXPECT_TRUE(invitation.isMissing());
}

TEST_F(CompanyTest, HalfOfTheInvitedComeWithinAMinute) {
    std::vector<std::string> away;
    for (const std::string& id : casino.accounts.computerPlayers())
        if (!casino.regulars->isHere(id)) away.push_back(id);
    ASSERT_GT(away.size(), 10u);
    for (const std::string& id : away) {
        // They have to be his friends before he invites them.
        casino.act([&] { casino.friends.confirm(me->id, id); });
        me->call("user/inviteFriendInGame", Value::map({{"friendId", id}}));
    }
    play(1);
    const auto came = std::ranges::count_if(away, [&](const std::string& id) { return casino.regulars->isHere(id); });
    // Of 40 invited, between 10 and 30 may come: half of them, give or take a quarter.
    EXPECT_NEAR(static_cast<double>(came), static_cast<double>(away.size()) / 2, static_cast<double>(away.size()) / 4);
}

TEST_F(CompanyTest, EverySecondPhraseAndEveryGiftIsAnswered) {
    sitDown("cash_9_9_20");
    play(1);
    EXPECT_GE(answersTo(4), 2);
    std::string friendId;
    for (const std::string& id : casino.friends.confirmed(me->id))
        if (casino.regulars->isHere(id)) friendId = id;
    // Two calls to the same friend, yet one gift in return is expected.
    for (int time = 0; time < 2; ++time)
        me->call("gifts/sendGift", Value::map({{"friendIds", Value::list({friendId})}, {"giftId", "chips"}}));
    play(0.1);
    EXPECT_EQ(gifts, 1);
}

}  // namespace
}  // namespace backend
