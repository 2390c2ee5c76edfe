// What the house pays by the clock, when midnight comes and when somebody puts the clock right.
#include "../Player.h"
#include "backend/api/Ratings.h"
#include "platform/base/Convert.h"

namespace backend::clockTest {
namespace {

struct ClockTest : CasinoTest {
    // The step is relative and may be negative, which is how the tests put the clock back.
    void pass(double seconds) { clock->setUnixTime(loop::unixTime() + seconds); }
    std::size_t gifts(std::string_view type) {
        const Value requests = me->call("inbox/getAllRequests")["requests"];
        return std::ranges::count(requests.items(), Value(type), [](const Value& gift) { return gift["type"]; });
    }
};

// The clock stood 400 days ahead while he played, and was put right.
TEST_F(ClockTest, NothingWaitsForADayThatWasNeverThere) {
    set({{"promo", "whale_chips"}, {"start", Value::map({{"vip_days", 500}, {"chips", 10}})}});
    pass(400 * DAY);
    casino.act([&] { closeDays(casino); });
    me->signIn();
    me->connect();
    me->call("vip/collectBonus");
    EXPECT_EQ(gifts("bonus_autorecharge"), 1u);
    EXPECT_EQ(gifts("collect_dayli_bonus"), 1u);

    pass(-400 * DAY);
    const Value data = me->call("user/getLoginData");
    const double now = loop::unixTime();
    // Each wait may reach no further than its own period past the corrected time. A date kept from
    // the wrong clock would lie some 400 days ahead and fail these bounds.
    EXPECT_LE(base::real(data["user"], "vipNextBonus"), now + DAY);
    EXPECT_LE(base::real(data["bonuses"]["hourly_bonus"], "time"), now + HOUR);
    EXPECT_LE(base::real(data["jackpot"], "resetDate"), now);
    EXPECT_LE(base::real(data["store_v2"]["promo"], "date_to"), now + DAY);
    EXPECT_LE(*casino.fact("next jackpot").asNumber(), now + 4 * DAY);
    EXPECT_EQ(gifts("collect_dayli_bonus"), 1u) << "he has had today's";
    pass(HOUR);
    me->call("user/claimHourlyBonus");
    EXPECT_TRUE(me->succeeded());
    // Emptying his account sets up the second bonus_autorecharge, which the count below expects
    // after the next call.
    casino.act([&] { EXPECT_TRUE(casino.take(me->id, chipsOf(me))); });
    me->call("user/getPoints");
    EXPECT_EQ(gifts("bonus_autorecharge"), 2u);
    pass(DAY);
    me->call("user/getLoginData");
    EXPECT_EQ(gifts("collect_dayli_bonus"), 2u);
}

TEST_F(ClockTest, ADayThatComesTwicePaysItsBestOnce) {
    me->signIn();
    // The steps land on days 0, 1, 0, 1 and 2. Days are closed before the win is rated, so each
    // win counts for the day just entered, and the step back rates nothing. Day 1 is played twice,
    // yet only days 0 and 1 earn a gift, because day 2 is still open at the end: two in all.
    for (const int days : {0, 1, -1, 1, 1}) {
        pass(days * DAY);
        casino.act([&] {
            closeDays(casino);
            if (days >= 0) rate(casino, casino.accounts.get(me->id), 1e9);
        });
    }
    EXPECT_EQ(gifts("leaderboard"), 2u) << "the biggest win of two days";
}

// A minute before midnight he is in the lobby.
struct MidnightTest : World {
    MidnightTest() {
        // This is 60 seconds before 1500076800, a multiple of 86400 and so midnight UTC. It is set
        // before the server is made and he signs in, so both begin on the old day.
        clock->setUnixTime(1500076740);
        doors = make<Doors>(Value::map({{"seed", 7}, {"data", ""}}));
        net::serve("poker.invalid", doors, 40);
        me->signIn();
        me->connect();
    }
    ~MidnightTest() override { net::stop("poker.invalid"); }
    // The step doubles as the number of gifts waiting, one for each day reached. The first call
    // uses up the news of the bonus, so the second must come without it.
    void expectStep(int step) {
        const Value answer = me->call("inbox/getAllRequests");
        EXPECT_EQ(answer["bonuses"]["daily_bonus"]["step"], Value(step));
        EXPECT_TRUE(answer["user"].has("bracelet_tickets"));
        EXPECT_EQ(answer["requests"].size(), static_cast<std::size_t>(step));
        EXPECT_FALSE(me->call("inbox/getAllRequests").has("bonuses")) << "he knows it";
    }
    Ref<Doors> doors;
    Ref<Player> me = make<Player>();
};

TEST_F(MidnightTest, WhoIsHereOrComesBackGetsTheBonusOfTheNewDay) {
    EXPECT_EQ(me->hear("inbox_pub")["type"], Value("collect_dayli_bonus"));
    expectStep(2);

    me->disconnect();
    // DAY is in seconds, while advance takes milliseconds. While he is away the new day adds no
    // gift; the third comes once he connects again.
    advance(DAY * 1000);
    EXPECT_EQ(doors->casino().inbox.of(me->id).size(), 2u);
    me->connect();  // over the link alone
    expectStep(3);
}

TEST_F(MidnightTest, WhoPlaysAFreeRoundMeanwhileKeepsTheTicketOfTheNewDay) {
    struct {
        const char *device, *round;
        bool staysOverMidnight, hasTicket;
        // Members are initialised in order of declaration, so device must stay above player.
        Ref<Player> player = make<Player>(device);
        std::string table = {};
    } cases[]{{"d2", "br1_r0", true, true}, {"d3", "br1_r2", true, false}, {"d4", "br1_r0", false, false}};
    Casino& casino = doors->casino();
    const auto leave = [&](const auto& one) {
        one.player->say(one.table, "# leave");
        // Waiting for the end of the round makes sure the account is read after the leaving has
        // been dealt with.
        one.player->hear("bracelet_tournament_end");
        EXPECT_EQ(casino.accounts.get(one.player->id)["bracelet_tickets"][one.round], Value(one.hasTicket))
            << one.round << one.staysOverMidnight;
    };
    for (auto& one : cases) {
        one.player->signIn();
        one.player->connect();
        casino.act([&] { casino.accounts.get(one.player->id).edit("bracelet_tickets").set(one.round, true); });
        one.player->say(one.round, "# wannajumpin reserve buyin 0 0 0");
        one.table = base::linkText(one.player->hear("handoff"), "to");
    }
    for (auto& one : cases) {
        one.player->hear("start");
        if (!one.staysOverMidnight) leave(one);
    }
    // If the setup had used up the minute, d4 would have left on the new day and its case would
    // prove nothing.
    ASSERT_LT(loop::unixTime(), 1500076800);
    advance(MINUTE * 1000);
    for (auto& one : cases)
        if (one.staysOverMidnight) leave(one);
}

}  // namespace
}  // namespace backend::clockTest
