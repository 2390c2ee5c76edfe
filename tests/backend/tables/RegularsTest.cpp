/*
 * Checks the computer players as a newcomer meets them: as friends in his list, as people at the
 * tables and as accounts with faces and chips. The fixture signs one player in, and its helpers
 * read his friend list or the state of a table, from which the tests gather ids to compare.
 * Several tests also look straight into the casino, at its floor, accounts and regulars, for what
 * the client's messages do not show. Where change over time matters, advance moves the clock and
 * the same question is asked again.
 */
#include "../Player.h"
#include "platform/base/Convert.h"

namespace backend {
namespace {

// A newcomer, and the computer players whom he meets.
struct RegularsTest : CasinoTest {
    void SetUp() override {
        me->signIn();
        me->connect();
    }
    const base::List friends() {
        return me->call("friendsV2/getFriendProfiles", Value::map({{"page", 0}}))["profiles"].items();
    }
    // One of his friends who sits at a table.
    Value friendAtTable() {
        // A missing table name is treated like an empty one, so friends in the lobby or away are
        // passed over. If nobody sits at a table, the caller gets an empty value.
        for (const Value& one : friends())
            if (!base::text(one["profile"], "croupier").value_or("").empty()) return one;
        return {};
    }
    // When the newcomer sits there himself, he is in the set as "you" and not under his id.
    std::set<std::string> playersOf(const Value& state) const {
        std::set<std::string> ids;
        for (const Value& seat : state["players"].items()) ids.insert(base::linkText(seat["player"], "id"));
        return ids;
    }
    std::set<std::string> watch(const std::string& table) {
        // Drops what came earlier, so that the state heard below is the answer to this watch.
        me->messages.clear();
        me->say(table, "# watch");
        return playersOf(me->hear("state"));
    }
};

TEST_F(RegularsTest, OfThreeFriendsOnePlaysOneIsThereAndOneIsAway) {
    // A multiset, so that two friends in the same condition would show as such.
    std::multiset<std::string> seen;
    std::set<int> places;
    for (const Value& one : friends()) {
        const Value& profile = one["profile"];
        // Who is online was there within the last 600 seconds; who is away has been gone for
        // longer, but for less than a day, 86400 seconds.
        const double last = static_cast<double>(casino.time()) - base::real(profile, "lastlog");
        const bool isOnline = base::flag(profile, "online");
        seen.insert(!isOnline ? "away" : base::text(profile, "croupier")->empty() ? "lobby" : "table");
        EXPECT_EQ(last > 600, !isOnline) << last;
        EXPECT_LT(last, 86400);
        EXPECT_LE(base::integer(profile, "level"), 4);
        // Star and step in one number: star 1 with step 1 gives 11, star 2 with step 3 gives 23.
        places.insert(base::integer(profile, "sm_step") + 10 * base::integer(profile, "sm_star"));
    }
    EXPECT_EQ(seen, (std::multiset<std::string>{"away", "lobby", "table"}));
    EXPECT_EQ(places.size(), 3u) << "each stands on a place of his own";
    EXPECT_FALSE(places.contains(11)) << "ahead of him";
    const Kind* kind = casino.floor.kind(base::linkText(friendAtTable()["profile"], "manager"));
    // 20000 / 400 = 50 is the highest big blind that the friend's table may have.
    EXPECT_LE(400 * kind->rules.bigBlind, 20000) << "he can pay for it";
}

// With the next fold he is at another table.
TEST_F(RegularsTest, NobodyJoinsAFriendWhoPlaysDash) {
    const auto other = make<Player>("d2");
    other->signIn();
    other->connect();
    casino.act([&] { casino.friends.confirm(me->id, other->id); });
    // He does not leave the first table before he sits down at the second, so the answer has to
    // follow the newer seat.
    for (const auto& [kind, mayJoin] : {std::pair("cash_9_9_100", true), {"dash_5_100", false}}) {
        other->say(kind, "# wannajumpin reserve buyin 2000 0 0");
        other->hear("sitin");
        // Kept in a variable because row points into it. The ASSERT ends the test before a row
        // that was not found is read.
        const base::List all = friends();
        const auto row = std::ranges::find(all, Value(other->id), [](const Value& one) { return one["userId"]; });
        ASSERT_NE(row, all.end());
        EXPECT_EQ((*row)["profile"]["sitin_allowed"], Value(mayJoin)) << kind;
    }
}

TEST_F(RegularsTest, TheyHavePlayedBefore) {
    const std::string id = base::linkText(friends()[0], "userId");
    // The record must be filled although the newcomer has not been at a table yet: a best hand of
    // five cards and an average win above zero.
    const Value card = me->call("friendsV2/getProfile", Value::map({{"friendId", id}}))["profiles"][0];
    EXPECT_EQ(card["best_hand"].size(), 5u);
    EXPECT_GT(base::real(card["last_wins"], "average_win"), 0);
}

TEST_F(RegularsTest, AFriendsTableIsThereBeforeWhileAndAfterHePlaysThere) {
    const Value friendOfHis = friendAtTable();
    const std::string id = base::linkText(friendOfHis, "userId"),
                      table = *base::text(friendOfHis["profile"], "croupier");
    EXPECT_EQ(casino.floor.find(table), nullptr) << "nobody sees it";
    // Watching is what brings the table to the floor, with the friend in his seat.
    EXPECT_TRUE(watch(table).contains(id));
    me->say(table, "# reserve");
    me->hear("buyin");
    me->say(table, "# buyin 800 0 0");
    me->hear("end");
    // The first round gives up a seat, the later ones merely end the watching. Each time the table
    // must go from the floor with the books in order, and have players again at the next watch.
    for (int time = 0; time < 3; ++time) {
        me->say(table, "# leave");
        me->hear("leave");
        EXPECT_EQ(casino.floor.find(table), nullptr);
        EXPECT_EQ(difference(casino), "");
        EXPECT_FALSE(watch(table).empty());
    }
    me->say(table, "# leave");
    me->hear("leave");
    casino.regulars->clear(table);  // all have gone
    advance(300000);
    EXPECT_GT(watch(table).size(), 1u) << "others play there";
    EXPECT_EQ(difference(casino), "");

    // Asking for a name must not be enough to make a table.
    me->say("c77777", "# watch");
    advance(1000);
    EXPECT_EQ(casino.floor.find("c77777"), nullptr) << "the house has no such table";
}

// Whoever sits at a table has paid with chips that he had.
TEST_F(RegularsTest, TheHouseGivesNothingToWhoSitsDown) {
    std::map<std::string, std::set<std::string>> seen;
    // The first kind comes twice, with another in between, so that a return can be compared with
    // the first visit.
    for (const std::string kind : {"cash_9_9_100", "cash_5_9_20", "cash_9_9_100"}) {
        const std::size_t players = casino.accounts.computerPlayers().size();
        const Chips before = house();
        me->say(kind, "# wannajumpin reserve buyin 2000 0 0");
        const std::string table = base::linkText(me->hear("handoff"), "to");
        // Both visits to a kind go into one set. Fewer than ten ids for the two, his own "you"
        // included, leave little room for strangers.
        for (const std::string& player : playersOf(me->hear("state"))) seen[kind].insert(player);
        EXPECT_EQ(house(), before);
        EXPECT_EQ(casino.accounts.computerPlayers().size(), players) << "enough are there";
        me->say(table, "# leave");
        me->hear("leave");
    }
    EXPECT_LT(seen["cash_9_9_100"].size(), 10u) << "he meets the same people again";
    // He is "you" at both kinds of table himself and has to be left out of the comparison.
    for (const std::string& player : seen["cash_5_9_20"])
        EXPECT_FALSE(player != "you" && seen["cash_9_9_100"].contains(player)) << "and others for less money";
}

TEST_F(RegularsTest, NobodyHasTheFaceOfANewcomerOrOfAnotherAtHisTable) {
    const auto faceOf = [&](const std::string& id) { return casino.accounts.get(id).text("avatar"); };
    const std::vector<std::string> all = casino.accounts.computerPlayers();
    std::set<std::string> faces;
    for (const std::string& id : all) faces.insert(faceOf(id));
    // The set keeps each face once, so equal sizes mean that no two computer players share one.
    EXPECT_EQ(faces.size(), all.size());
    EXPECT_FALSE(faces.contains(faceOf(me->id)));

    // A table of the test's own, not on the floor, with the newcomer in chair 1.
    Table table(casino.floor.kind("cash_9_9_20")->rules, casino.chance);
    table.reserve(me->id, 1);
    // Being named once proves that this player suits the table. Then nothing but his face is
    // changed, so if he is not named again, the face is the reason; fifty tries make a lucky miss
    // unlikely.
    const std::string twin = casino.regulars->freeFor(20, 0, table);
    casino.act([&] { casino.accounts.get(twin).set("avatar", faceOf(me->id)); });
    for (int i = 0; i < 50; ++i) EXPECT_NE(casino.regulars->freeFor(20, 0, table), twin);
}

TEST_F(RegularsTest, AChairStaysFreeForAWhile) {
    me->say("cash_9_9_20", "# wannajumpin reserve buyin 2000 0 0");
    const std::string table = base::linkText(me->hear("handoff"), "to");
    me->hear("end");
    advance(60000);  // the table is as full as it wants to be
    // Counts who has sat down since the last call and empties the log for the next count.
    const auto comers = [&] {
        return std::ranges::count(std::exchange(me->log, {}), Value("sitin"),
                                  [](const Value& one) { return one["a"]; });
    };
    int early = 0, late = 0;
    for (int time = 0; time < 5; ++time) {
        me->say(table, "# standup");
        me->hear("standup");
        // The result is dropped on purpose: this clears away seatings from before he stood up, his
        // own among them.
        comers();
        // Nobody may come in the first 28000 after the chair falls free, but somebody should
        // within the 30000 that follow. The sums run over five rounds, since a single one may
        // bring nobody.
        advance(28000);
        early += static_cast<int>(comers());
        advance(30000);
        late += static_cast<int>(comers());
        me->say(table, "# reserve");
        me->say(table, "# buyin 2000 0 0");
        // Lets him be seated before the next round asks him to stand up.
        advance(2000);
    }
    EXPECT_EQ(early, 0);
    EXPECT_GT(late, 0);
}

TEST_F(RegularsTest, AThirdIsAwayWheneverHeLooks) {
    set({{"computer_players", Value::map({{"day_speed", 20}})}});
    std::set<std::string> met;
    for (int time = 0; time < 12; ++time) {
        std::map<Regulars::Place, int> count;
        for (const std::string& id : casino.accounts.computerPlayers()) ++count[casino.regulars->find(id)->place];
        const int all = count[Regulars::Place::AWAY] + count[Regulars::Place::LOBBY] + count[Regulars::Place::TABLE];
        EXPECT_GE(all, 60);
        // A third, with half of that to either side: of 60 players 10 to 30 may be away, and more
        // than 15 must be at tables.
        EXPECT_NEAR(count[Regulars::Place::AWAY], all / 3, all / 6);
        EXPECT_GT(count[Regulars::Place::TABLE], all / 4);
        // Collects the name of a table, an empty name for the lobby or the word away. Two of these
        // are no tables, so more than four entries mean at least three different tables.
        for (const Value& one : friends())
            met.insert(base::flag(one["profile"], "online") ? *base::text(one["profile"], "croupier") : "away");
        advance(time == 6 ? 14400000 : 600000);
    }
    EXPECT_GT(met.size(), 4u) << "they come, go and change their tables";
    EXPECT_EQ(difference(casino), "");
}

}  // namespace
}  // namespace backend
