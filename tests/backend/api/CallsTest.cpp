#include "../Player.h"
#include "backend/api/Ratings.h"
#include "platform/base/Convert.h"
#include "platform/base/Texts.h"

namespace backend {
namespace {

Value one(const std::string& key, const Value& value) { return Value::map({{key, value}}); }

struct CallsTest : CasinoTest {
    void SetUp() override { me->signIn(); }
    // As the store on the device would.
    Value sell(const std::string& bundle) {
        me->post("device/store", "device=d1&do=sell&bundleId=" + bundle);
        return base::mapInText(me->answer["receipt"], "signedData");
    }
};

TEST_F(CallsTest, ARepeatedFormCountsOnce) {
    Value fields = Value::map({{"method", "slot/spin"}, {"coinCount", 1}, {"userId", me->id}, {"sessionkey", me->key}});
    const std::string form = Player::formOf(fields);
    me->post("slot/spin", form);
    const Value first = me->answer;
    me->post("slot/spin", form);
    EXPECT_EQ(me->answer, first);
    EXPECT_EQ(casino.accounts.get(me->id).number("free_spins"), 4);
    advance(12000);
    me->post("slot/spin", form);
    EXPECT_EQ(casino.accounts.get(me->id).number("free_spins"), 3);
}

TEST_F(CallsTest, AnOrderIsCreditedOnceWithWhatTheMenuShowed) {
    me->connect();
    casino.act([&] { casino.accounts.get(me->id).set("sp_step", "diamond"); });
    casino.act([&] { casino.accounts.get(me->id).set("status_points", 10000); });
    const Value prices = me->call("user/getActualPriceList")["store_v2"]["prices"];
    EXPECT_EQ(prices[1]["amount"], Value(225000)) << "half as much again for a diamond";
    EXPECT_TRUE(me->call("product/select", Value::map({{"productId", 102}, {"bundleId", "chips_102"}})).isMap());
    const Value order = sell("chips_102");
    const auto verify = [&](const Value& token) {
        const Value fields =
            Value::map({{"orderId", order["orderId"]}, {"productId", "chips_102"}, {"purchaseToken", token}});
        return me->call("android/googlePlayVerifyPurchase", fields)["result"];
    };
    EXPECT_EQ(verify("made up"), Value(false));
    EXPECT_EQ(verify(order["purchaseToken"]), Value(true));
    EXPECT_EQ(me->hear("payment_complete_pub")["payload"]["get_chips"], Value(247500));  // and a tenth more
    EXPECT_EQ(verify(order["purchaseToken"]), Value(true));
    EXPECT_EQ(chipsOf(me), 267500);

    me->post("device/store", "device=d1&do=open");
    EXPECT_EQ(me->answer["purchases"].size(), 1u);
    me->post("device/store", "device=d1&do=consume&orderId=" + base::linkText(order, "orderId"));
    me->post("device/store", "device=d1&do=open");
    EXPECT_EQ(me->answer["purchases"].size(), 0u);
}

std::size_t puzzlePieces(const Value& state) {
    std::size_t count = 0;
    for (const Value& gacha : state["gachas"].items()) count += gacha["progress"].size();
    return count;
}

TEST_F(CallsTest, EveryProductBringsWhatItSays) {
    const Account& account = casino.accounts.get(me->id);
    const struct {
        const char* bundle;
        std::function<bool()> isThere;
    } cases[]{
        {"spins_201", [&] { return account.number("spins") == 25; }},
        {"skip_301", [&] { return account["mission"]["stepId"] == Value(2); }},
        {"vip_402", [&] { return account.number("vipExpiration") >= 1502592000 && account.number("vipLevel") == 2; }},
        {"ticket_501", [&] { return account["bracelet_tickets"]["br1_r2"] == Value(true); }},
        {"avatar_901", [&] { return std::ranges::count(account["avatars"].items(), Value("luxury_boss")) == 1; }},
        {"promo_1131", [&] { return account.number("spins") == 125 && chipsOf(me) == 6020000; }},
        {"chips_601", [&] { return puzzlePieces(account["gacha"]) == 1; }},
    };
    for (const auto& [bundle, isThere] : cases) {
        const Value order = sell(bundle);
        me->call("android/googlePlayVerifyPurchase", Value::map({{"orderId", order["orderId"]},
                                                                 {"productId", bundle},
                                                                 {"purchaseToken", order["purchaseToken"]}}));
        EXPECT_TRUE(me->succeeded() && isThere()) << bundle;
    }
    EXPECT_EQ(sumOfChips(), 0);
}

TEST_F(CallsTest, OnlyTheNamesOfTheDevicesStoreAreSold) {
    me->post("device/store", "device=d1&do=sell&bundleId=102");  // the number of a price
    EXPECT_TRUE(me->answer.has("error"));
}

TEST_F(CallsTest, AGiftIsCollectedOnceByItsOwner) {
    const auto other = make<Player>("d2");
    other->signIn();
    me->call("friendsV2/add", one("friendId", other->id));
    const Value request = other->call("inbox/getAllRequests")["requests"][0];
    EXPECT_EQ(request["type"], Value("invite_confirm"));
    me->call("gifts/sendGift", Value::map({{"friendIds", other->id}, {"giftId", "free_chips"}}));
    EXPECT_EQ(other->call("inbox/getAllRequests")["requests"].size(), 2u) << "they are no friends yet";
    other->call("inbox/collectRequest", one("giftIds", request["id"]));
    for (int i = 0; i < 2; ++i)
        me->call("gifts/sendGift", Value::map({{"friendIds", other->id}, {"giftId", "free_chips"}}));
    const Value gifts = other->call("inbox/getAllRequests")["requests"];
    ASSERT_EQ(gifts.size(), 2u) << "once a day, and the bonus of the day";
    me->call("inbox/collectRequest", one("giftIds", gifts[0]["id"]));
    EXPECT_EQ(chipsOf(me), 20000);
    for (int i = 0; i < 2; ++i) other->call("inbox/collectRequest", one("giftIds", gifts[0]["id"]));
    EXPECT_EQ(chipsOf(other), 20100);
}

TEST_F(CallsTest, AnAvatarIsChosenWhenItIsHisOrFree) {
    const auto choose = [&](const char* avatar) {
        const Value photo = me->call("avatar/changeAvatar", one("avatarId", avatar))["profile"]["photo"];
        return photo.isText() && photo.asText()->ends_with(std::string(avatar) + ".png");
    };
    EXPECT_TRUE(choose("face_lilly"));
    EXPECT_FALSE(choose("face_wild")) << "it costs a thousand chips";
    set({{"split", one("two_split_50_50", 1)}});
    EXPECT_TRUE(choose("face_wild")) << "only luxury costs money";
    EXPECT_FALSE(choose("luxury_boss"));
}

TEST_F(CallsTest, AnotherSpellingOfAnIdIsNobody) {
    for (const std::string& id : {"0" + me->id, me->id + ".0", " " + me->id}) {
        me->call("friendsV2/like", one("friendId", id));
        EXPECT_FALSE(me->succeeded()) << id;
    }
}

TEST_F(CallsTest, BonusesComeInTheirTime) {
    me->call("user/claimHourlyBonus");
    EXPECT_FALSE(me->succeeded());
    clock->setUnixTime(1500002000);
    EXPECT_EQ(me->call("user/claimHourlyBonus")["user"]["chips"], Value(20500)) << "two steps have filled";
    const auto stepAfter = [&](double days) {
        clock->setUnixTime(loop::unixTime() + days * 86400);
        me->signIn();
        return base::integer(me->call("user/getLoginData")["bonuses"]["daily_bonus"], "step");
    };
    const auto collect = [&] {
        const Value gifts = me->call("inbox/getAllRequests")["requests"];
        for (const Value& gift : gifts.items()) me->call("inbox/collectRequest", one("giftIds", gift["id"]));
    };
    EXPECT_EQ(stepAfter(0), 1);
    EXPECT_EQ(stepAfter(1), 2);
    EXPECT_EQ(chipsOf(me), 20500);
    collect();
    EXPECT_EQ(chipsOf(me), 22000) << "five hundred for the first day, a thousand for the second";
    EXPECT_EQ(stepAfter(1), 3);
    EXPECT_EQ(stepAfter(4), 1);
    for (int step = 2; step <= 7; ++step) EXPECT_EQ(stepAfter(1), step);
    collect();
    const double before = chipsOf(me);
    me->call("vip/collectBonus");
    EXPECT_EQ(chipsOf(me), before + 10000) << "the last step is a day in the club";
}

TEST_F(CallsTest, TheSlotShowsWhatItPays) {
    casino.act([&] { casino.accounts.get(me->id).set("spins", 3000); });
    std::map<double, int> wins;
    for (int i = 0; i < 600; ++i) {
        advance(200);
        const Value result = me->call("slot/spin", one("coinCount", 1))["result"][0];
        std::vector<int> line;
        for (const Value& reel : result["reels"].items()) line.push_back(base::integer(reel[reel.size() - 2]));
        const auto cherries = std::ranges::count(line, 0);
        const double paid[]{0, 500, 1000, 2500};
        ASSERT_TRUE(!cherries || result["payout"] == Value(paid[cherries])) << result;
        ++wins[base::real(result, "payout")];
    }
    EXPECT_NEAR(wins[0], 420, 80);
    EXPECT_NEAR(wins[500], 90, 40);
    EXPECT_EQ(sumOfChips(), 0);
}

TEST_F(CallsTest, TheBestOfTheDayAreAsked) {
    me->connect();
    casino.act([&] {
        casino.database.run("INSERT INTO scores VALUES(?, 'biggestWin', ?, 7000)", casino.time() / 86400, me->id);
    });
    const Value today = me->call("ratingApi/getRating")["leaderboard"]["biggestWin"]["today"];
    EXPECT_EQ(today["ratings"][0]["payload"]["id"], Value(me->id));
    clock->setUnixTime(loop::unixTime() + 86400);
    for (int i = 0; i < 2; ++i) casino.act([&] { closeDays(casino); });
    EXPECT_EQ(me->call("inbox/getAllRequests")["requests"].size(), 2u) << "with the bonus of the day";
    const Value gift = me->call("inbox/getAllRequests")["requests"][0];
    EXPECT_EQ(gift["type"], Value("leaderboard"));
    EXPECT_EQ(gift["attributes"]["amount"], Value(100000));
    EXPECT_EQ(me->call("ratingApi/getRating")["leaderboard"]["biggestWin"]["yesterday"]["your"]["prevPosition"],
              Value(1));
}

// Every id that the login data names must be there.
TEST_F(CallsTest, TheLoginDataHoldTogetherForEveryEventAndPromotion) {
    const char* events[][2]{{"missions", ""},
                            {"missions", "heroMove"},
                            {"missions", "halloween2016"},
                            {"missions", "laborDay"},
                            {"missionBurst", "minBuyin"},
                            {"gacha", ""},
                            {"ladder", ""},
                            {"tableReward", ""},
                            {"buyNow", ""},
                            {"burst", ""},
                            {"april", "euro2016"}};
    const char* promos[]{"", "welcome_offer", "welcome_sale_x2", "whale_chips", "paid_pack", "whale_spins_and_chips"};
    for (std::size_t i = 0; i < std::size(events); ++i) {
        set({{"event", Value::map({{"type", events[i][0]}, {"view", events[i][1]}})},
             {"promo", promos[i % std::size(promos)]},
             {"promo_catch", true},
             {"promo_inbox", "USA_promo_2015"}});
        const Value data = me->call("user/getLoginData"), store = data["store_v2"], event = store["gameEvent"];
        std::set<std::string> prices, bundles, managers;
        for (const Value& price : store["prices"].items()) {
            prices.insert(base::linkText(price, "id"));
            EXPECT_TRUE(bundles.insert(base::linkText(price, "bundleId")).second);
            EXPECT_TRUE(price["params"].isMap() && price["prices"].has("USD"));
        }
        std::vector<Value> named = event["products"].items();
        named.push_back(event["params"]["productId"]);
        for (const Value& row : data["allAvatars"].items()) named.push_back(row["serviceId"]);
        for (const Value& row : data["braceletManagers"].items()) named.push_back(row["ticket_product_id"]);
        for (const Value& row : data["vipConfig"].items()) named.push_back(row["subscriptionId"]);
        for (const Value& id : store["comfortMenu"].items()) named.push_back(id);
        for (const char* offer : {"promo", "promoCatch", "promoInbox"})
            for (const Value& price : store[offer]["products"].items()) named.push_back(price["id"]);
        for (const Value& id : named)
            EXPECT_TRUE(!base::flag(id) || prices.contains(base::linkText(id))) << id.write() << " " << events[i][0];
        EXPECT_EQ(event["type"], Value(events[i][0]));
        EXPECT_EQ(store.size(), 8u) << "a missing key would end something";
    }
}

TEST_F(CallsTest, MissionsCountAndPayStepByStep) {
    const auto mission = [&] { return me->call("user/getUser"), casino.accounts.get(me->id)["event"]; };
    me->call("gameEvent/collectPendingReward");
    EXPECT_FALSE(me->succeeded());
    set({{"event", Value::map({{"progress", 1}, {"pending_reward", 5000}})}});
    EXPECT_EQ(me->call("gameEvent/getCurrentEvent")["store_v2"]["gameEvent"]["params"]["pendingReward"], Value(5000));
    const Value after = me->call("gameEvent/collectPendingReward");
    EXPECT_EQ(after["user"]["chips"], Value(25000));
    EXPECT_EQ(after["store_v2"]["gameEvent"]["event_step"], Value(2));
    EXPECT_FALSE(after["store_v2"]["gameEvent"]["params"].has("pendingReward"));
    EXPECT_EQ(mission()["step"], Value(2));
    set({{"event", nullptr}});
    for (const char* path : {"user/getActualPriceList", "gameEvent/getCurrentEvent"})
        EXPECT_TRUE(me->call(path)["store_v2"]["gameEvent"].isNull()) << path;
}

TEST_F(CallsTest, FilesStayInTheirFolders) {
    const auto get = [&](const std::string& path) {
        me->status = 0;
        me->isDone = false;
        me->loader->load({.url = "http://poker.invalid/" + path});
        runUntil([&] { return me->isDone; });
        return me->status;
    };
    EXPECT_EQ(get("cdn//poker-fb/settings/release.json"), 200);
    EXPECT_EQ(get("cdn/poker-fb/settings/android_release.json"), 404);
    EXPECT_EQ(get("cdn/poker-global/daily-events/new_1/en/2x/event_popup_bg.png"), 200) << "a panel stands in";
    EXPECT_EQ(get("cdn/%2e%2e/package/backend/login.json"), 404);
    EXPECT_EQ(get("cdn/..%2fpackage/backend/login.json"), 404);
    EXPECT_EQ(get("errors/log/..%5cx/y"), 404);
}

}  // namespace
}  // namespace backend
