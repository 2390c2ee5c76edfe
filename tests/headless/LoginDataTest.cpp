/*
 * Signs in one new guest after another, each under other backend settings, and checks that the
 * login data hangs together: an id named in one part must be found in the part it points to. The
 * first test goes through statuses, events and splits, the second through statuses and purses,
 * where each guest must get a seat. All guests share one player and one backend, so the old guest
 * leaves before the settings change. At the end the log must hold no errors, which catches trouble
 * that no expectation sees.
 */
#include "headless/HeadlessWorld.h"
#include "poker/model/MobileModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/kinds/Managers.h"

namespace poker::loginDataTest {
namespace {

// The points are the ones at which the test expects the status to hold: a guest starting with
// exactly 1000 must be silver.
constexpr std::array STATUSES{std::pair{"bronze", 0}, std::pair{"silver", 1000}, std::pair{"gold", 3000},
                              std::pair{"platinum", 5000}, std::pair{"diamond", 10000}};

struct LoginDataTest : HeadlessWorld {
    void signInAsNewGuest(std::initializer_list<base::Entry> settings) {
        // On the first call he is still offline and there is nothing to leave. Later he may sit at
        // a table, and leave() waits until the link is closed too.
        if (player->place() != OFFLINE) leave();
        backend.set(Value::map(settings));
        advance(1000);  // or his form would be the one of the guest before him
        // HeadlessPlayer::onLogin stored the last guest's id here, and it must not go into the
        // next sign-in.
        inject<MobileModel>()->userId = "";
        signIn();
    }
    // An id of 0 names no price and passes; any other must be found in the model.
    void expectPrice(int id) const { EXPECT_TRUE(!id || player->model().getPriceVO(id)) << "price " << id; }
    void expectPrices(const std::vector<int>& ids) const {
        for (const int id : ids) expectPrice(id);
    }
    void expectEveryNamedIdExists() const;
};

void LoginDataTest::expectEveryNamedIdExists() const {
    const DataModel& model = player->model();
    const auto& rounds = model.braceletManagerVOs();
    // A missing or empty ticket passes. Otherwise exactly one round must carry the id, so a
    // duplicate fails as well as an unknown one. The messages below dereference the ticket only on
    // failure, which a missing one never causes.
    const auto isRound = [&](const Text& id) {
        return id.value_or("").empty() || std::ranges::count(rounds, id, &BraceletManagerVO::id) == 1;
    };
    for (const auto& round : rounds) {
        expectPrice(round->ticketProductId);
        for (const auto& prize : round->prizeOnLeave) EXPECT_TRUE(isRound(prize->ticket)) << *prize->ticket;
    }
    for (const auto& status : model.statusesVOs()) EXPECT_TRUE(isRound(status->ticket)) << *status->ticket;
    for (const auto& avatar : model.allAvatarVOs()) expectPrice(avatar->serviceId);
    for (const auto& level : model.vipConfig()->vipConfigVOs) expectPrice(static_cast<int>(level->subscriptionId));
    expectPrice(model.missionVO()->subMissionVO->priceServiceId);
    // These ids come as text; stoi throws on one that does not start with a number, and that fails
    // the test too.
    for (const std::string& id : model.holdemTablesPopupPriceIds()) expectPrice(std::stoi(id));
    if (model.gachaCollectionVO) {
        expectPrices(model.gachaCollectionVO->serviceIds);
        for (const auto& gacha : model.gachaCollectionVO->gachasConfig) EXPECT_TRUE(model.getGachaVO(*gacha->id));
    }
    if (const auto& event = model.dailyEventVO(); event) {
        expectPrices(event->products);
        expectPrice(event->productId);
        // A mission that asks for a least big blind must have a table kind to be played at; one
        // with minBB of 0 asks for nothing and passes.
        for (const auto& mission : event->easterDailyEventMissionItemVOs)
            EXPECT_TRUE(!(mission->minBB > 0) || inject<Managers>()->hasManager(mission->minBB, 5, 9));
    }
}

TEST_F(LoginDataTest, TheGameReadsAllOfItInEveryStatusAndEvent) {
    for (const auto& [status, points] : STATUSES) {
        signInAsNewGuest({{"start", Value::map({{"status_points", points}})}});
        EXPECT_EQ(player->model().status(), status);
        expectEveryNamedIdExists();
    }
    // The size is written out and must follow the list: a slot left over would hold null pointers,
    // which std::string in the trace below cannot take.
    constexpr std::array<std::pair<const char*, const char*>, 17> EVENTS{{{"missions", ""},
                                                                          {"missions", "independenceDay"},
                                                                          {"missions", "olympicGames"},
                                                                          {"missions", "columbusDay"},
                                                                          {"missions", "heroMove"},
                                                                          {"missions", "laborDay"},
                                                                          {"missions", "thanksgiving"},
                                                                          {"missions", "christmas"},
                                                                          {"missions", "halloween2016"},
                                                                          {"missionBurst", ""},
                                                                          {"missionBurst", "minBuyin"},
                                                                          {"gacha", ""},
                                                                          {"ladder", ""},
                                                                          {"tableReward", ""},
                                                                          {"buyNow", ""},
                                                                          {"burst", ""},
                                                                          {"simple", "euro2016"}}};
    for (const auto& [type, view] : EVENTS) {
        SCOPED_TRACE(std::string(type) + " " + view);
        signInAsNewGuest({{"event", Value::map({{"type", type}, {"view", view}})}});
        const auto event = player->model().dailyEventVO();
        ASSERT_TRUE(event);
        EXPECT_EQ(event->type, type);
        EXPECT_EQ(event->view, view);
        // The bust logic is asked first and means one mission whatever the type. Otherwise
        // "missions" brings 3, and a type such as "gacha" brings 0.
        const std::size_t missions = event->isMissionBustLogic() ? 1 : event->type == "missions" ? 3 : 0;
        EXPECT_EQ(event->easterDailyEventMissionItemVOs.size(), missions);
        expectEveryNamedIdExists();
    }
    for (const char* split : {"tutorial", "auto_fill_in", "two_split_50_50", "raise", "daily_bonus_time"}) {
        // One split at a time, with the event set to null, so that the login data has to hold
        // together without a daily event as well.
        signInAsNewGuest({{"split", Value::map({{split, 1}})}, {"event", nullptr}, {"gacha", false}});
        EXPECT_EQ(player->model().split()[split], Value(1));
        EXPECT_FALSE(player->model().dailyEventVO());
        expectEveryNamedIdExists();
    }
    // Covers all the sign-ins above, since a part that cannot be read may only be logged and leave
    // the expectations met.
    EXPECT_EQ(loggedErrors(), "");
}

TEST_F(LoginDataTest, QuickStartFindsATableWhateverHeOwns) {
    // Five statuses times four purses make twenty guests, from one with 20 chips to one with a
    // billion.
    for (const auto& [status, points] : STATUSES)
        for (const double chips : {20.0, 1000.0, 20000.0, 1e9}) {
            SCOPED_TRACE(std::string(status) + " with " + std::to_string(chips));
            signInAsNewGuest({{"start", Value::map({{"status_points", points}, {"chips", chips}})}});
            player->playNow();
            // Being at the table is not enough: the stack must be above 0, so the buy-in has to
            // have gone through. If quick start finds no table, the message shows the player's
            // error.
            const auto isSeated = [&] {
                return player->table() && player->table()->getPlayerById(PlayerEntity::YOU) &&
                       player->table()->getPlayerById(PlayerEntity::YOU)->stack > 0;
            };
            ASSERT_TRUE(runUntil(isSeated)) << player->error();
        }
    EXPECT_EQ(loggedErrors(), "");
}

}  // namespace
}  // namespace poker::loginDataTest
