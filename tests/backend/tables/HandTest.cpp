#include "../Player.h"
#include "platform/base/Texts.h"

namespace backend {
namespace {

Value cards(std::string_view names) {
    Value list = Value::list();
    for (const std::string& name : base::split(names, " ")) list.add(name);
    return list;
}

// Two persons alone at a table, so that every message is known.
struct DuelTest : CasinoTest {
    void SetUp() override {
        backend.set(Value::map({{"computer_players", Value::map({{"filled", 0}})}}));
        for (const auto& player : {me, other}) {
            player->signIn();
            player->connect();
            player->say("cash_9_15_100", "# wannajumpin reserve buyin 5000 0 0");
            table = *player->hear("handoff")["to"].asText();
            player->hear("sitin");
        }
    }
    // All that he heard from the table since, one word each.
    static std::string heard(Player& player) {
        std::vector<std::string> actions;
        for (const Value& message : std::exchange(player.log, {})) {
            const bool isOwn = message["player"]["id"] == Value("you");
            actions.push_back(*message["a"].asText() + (isOwn ? "!" : ""));
        }
        return base::join(actions, " ");
    }

    Ref<Player> other = make<Player>("d2");
    std::string table;
};

TEST_F(DuelTest, AHandFromTheCardsToTheChips) {
    // The second player has the small blind: nobody pays the big one twice in a row.
    backend.set(Value::map({{"table", Value::map({{"cards", cards("Ts 9c Ah Kd Ac 7s 2d 9h 3c")}})}}));
    me->log.clear(), other->log.clear();
    const Value start = me->hear("start");
    ASSERT_EQ(start["players"].size(), 2u);
    const bool isSmallBlind = me->hear("blinds")["sb"]["player"]["id"] == Value("you");
    Player &first = isSmallBlind ? *me : *other, &second = isSmallBlind ? *other : *me;

    first.hear("act");
    first.say(table, "# raise 250");
    second.hear("raise");
    second.say(table, "# call");
    second.hear("flop");
    second.hear("act");
    second.say(table, "# bet 1e300");
    second.say(table, "# bet 1000");
    first.hear("bet");
    first.say(table, "# fold");
    const Value end = second.hear("end");
    EXPECT_EQ(end["pots"][0]["gain"], Value(600)) << end.write();
    EXPECT_EQ(end["pots"][0]["winners"][0], Value("you"));
    EXPECT_TRUE(end["players"][0]["hole"].items().empty());
    EXPECT_EQ(second.hear("account")["locked_chips"], Value(5300));
    EXPECT_EQ(heard(second), "start blinds card! card! act raise act! call! flop act! bet! act fold end account");

    second.say(table, "# leave");
    second.hear("leave");
    EXPECT_EQ(second.hear("account")["chips"], Value(20300));
    EXPECT_EQ(backend.account(second.id)["chips"], Value(20300));
    first.hear("standup");
    EXPECT_EQ(backend.account(first.id)["stack"], Value(4700));
}

}  // namespace
}  // namespace backend
