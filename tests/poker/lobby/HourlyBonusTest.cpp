// Chips that fill up by the server's clock, and their collection.
#include "poker/lobby/bonus/BonusSystem.h"
#include "poker/server/ServerWorld.h"

namespace hourlyBonusTest {

using namespace poker;

// Feeds the bonus from JSON and from a server clock set by hand. The handler passes the answers on
// to the model, which the collection test needs to hear of its new bonus.
struct HourlyBonusTest : ServerWorld {
    HourlyBonusTest() {
        inject<ServerConnector>()->dataHandler =
            on(inject<ServerAnswerProcessor>().get(), &ServerAnswerProcessor::process);
    }

    // time is the moment at which the bonus is full, so filling starts at time - max_time: 10000 -
    // 3600 gives 6400. Each 900 seconds add 250 chips.
    static std::string bonus(int time, int longest = 3600) {
        return R"({"time":)" + std::to_string(time) + R"(,"time_per_step":900,"amount_per_step":250,"max_time":)" +
               std::to_string(longest) + "}";
    }
    const Ref<HourlyBonus>& login(int longest = 3600) {
        // The rules have to be in the model before initialize, which builds the bonus from them.
        model->hourlyBonusVO = parseHourlyBonus(json(bonus(10000, longest)));
        inject<BonusSystem>()->initialize();
        return inject<BonusSystem>()->hourlyBonus;
    }
    static void setTime(double seconds) { inject<IServerTimeModel>()->setServerTime(seconds); }
};

TEST_F(HourlyBonusTest, FillsUpStepByStep) {
    // Elapsed time is counted from 6400. At 7299 it is 899, so one second is missing; at 7300 the
    // first 250 are there, but they can be taken only from 7301. Fullness works the same way: the
    // amount reaches 1000 at 10000, and isFullBonus follows a second later.
    const struct {
        int now;
        double amount, next, ratio;
        bool canGet, isFull;
    } cases[] = {
        {6399, 0, 900, 0, false, false},           // a clock that runs late
        {6400, 0, 900, 0, false, false},           // just collected
        {7299, 0, 1, 899 / 3600.0, false, false},  //
        {7300, 250, 900, 0.25, false, false},      // a step must be over, not just reached
        {7301, 250, 899, 901 / 3600.0, true, false},
        {10000, 1000, 900, 1, true, false},
        {10001, 1000, 900, 1, true, true},
    };
    const auto hourly = login();
    EXPECT_EQ(hourly->stepsCount(), 4);
    for (const auto& expected : cases) {
        SCOPED_TRACE(expected.now);
        setTime(expected.now);
        EXPECT_EQ(hourly->currentBonusAmount(), expected.amount);
        EXPECT_EQ(hourly->timeForNextBonus(), expected.next);
        EXPECT_DOUBLE_EQ(hourly->bonusTimeRatio(), expected.ratio);
        EXPECT_EQ(hourly->canGetBonus(), expected.canGet);
        EXPECT_EQ(hourly->isFullBonus(), expected.isFull);
    }
    // The clock still stands at 10001, so the elapsed time is capped at 3650. That is four whole
    // steps and 50 seconds, which leaves 900 - 50 = 850.
    login(3650);
    EXPECT_EQ(hourly->stepsCount(), 4);
    EXPECT_EQ(hourly->timeForNextBonus(), 850) << "at the cap, which is no whole number of steps";
}

TEST_F(HourlyBonusTest, ACollectionStartsAgainAtOnceAndThenFollowsTheServer) {
    const auto hourly = login();
    setTime(11000);
    server->answer = R"({"success":true,"response":{"bonuses":{"hourly_bonus":)" + bonus(14600) + "}}}";
    // claim empties the amount at once, which keeps a second tap from collecting again. Fullness
    // still follows the old end, 10000, until the answer brings 14600.
    hourly->claim();
    EXPECT_EQ(hourly->currentBonusAmount(), 0);
    EXPECT_FALSE(hourly->canGetBonus());
    EXPECT_TRUE(hourly->isFullBonus()) << "until the server has answered";

    // Listening starts after claim, so what is heard comes from the server's answer and not from
    // the local reset.
    diary->listen(*hourly, HourlyBonus::CHANGE);
    ASSERT_TRUE(runUntil([&] { return !diary->heard.empty(); }));
    EXPECT_EQ(server->paths.size(), 1u);
    EXPECT_EQ(server->params()["method"], Value("user/claimHourlyBonus"));
    EXPECT_FALSE(hourly->isFullBonus());
}

TEST_F(HourlyBonusTest, WithoutUsableRulesThereIsNoBonus) {
    const auto system = inject<BonusSystem>();
    // A step of 0 seconds would lead to a division by zero, so such rules count as no bonus, just
    // like missing ones.
    for (const auto* rules : {"null", "{}", R"({"time":5,"time_per_step":0,"amount_per_step":9,"max_time":9})"}) {
        model->hourlyBonusVO = parseHourlyBonus(json(rules));
        system->initialize();
        EXPECT_FALSE(system->initialized) << rules;
    }
    const auto hourly = login();
    EXPECT_TRUE(system->initialized);
    // A reset and a new login must refill the same HourlyBonus object. A fresh one would leave
    // earlier listeners attached to the old object.
    model->reset();
    login();
    EXPECT_EQ(system->hourlyBonus, hourly) << "who listens to it hears of the next login, too";
}

}  // namespace hourlyBonusTest
