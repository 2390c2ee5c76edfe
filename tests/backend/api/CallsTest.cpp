/*
 * Plays the game's signed calls against a whole casino: purchases, gifts, friends, bonuses, the
 * slot, ratings and events. Most tests change settings or accounts directly, make the calls that a
 * device would make and then compare the answer, the messages on the game link and the chips in
 * the book. A purchase takes two steps: the device's store sells and hands out a receipt, and the
 * casino credits it when the game presents it. Much happens only when a call asks for it, such as
 * the end of an event, so some calls here are made just to let it happen. Changes to accounts go
 * through casino.act().
 */
#include "../Player.h"
#include "backend/api/Events.h"
#include "backend/api/Ratings.h"
#include "backend/api/Rewards.h"
#include "platform/base/Convert.h"
#include "platform/base/Texts.h"

namespace backend::callsTest {
namespace {

Value one(const std::string& key, const Value& value) { return Value::map({{key, value}}); }

struct CallsTest : CasinoTest {
    void SetUp() override { me->signIn(); }
    // As the store on the device would.
    Value sell(const std::string& bundle) {
        me->post("device/store", "device=d1&do=sell&bundleId=" + bundle);
        // The signed part of the receipt is itself JSON in a text and has to be read once more.
        return base::mapInText(me->answer["receipt"], "signedData");
    }
    // Both steps of a purchase, as the game takes them: the store's receipt goes straight to the
    // casino.
    void buy(const std::string& bundle) {
        const Value order = sell(bundle);
        me->call("android/googlePlayVerifyPurchase", Value::map({{"orderId", order["orderId"]},
                                                                 {"productId", bundle},
                                                                 {"purchaseToken", order["purchaseToken"]}}));
        EXPECT_TRUE(me->succeeded()) << bundle;
    }
};

// The game sends a form again for a minute; its first sign-in is the same form at each start.
TEST_F(CallsTest, ARepeatedFormCountsOnce) {
    // The form is built once and posted as it is, because Player::call would number each one anew.
    // The second post lies within the time in which a repetition gets the old answer, the third 2
    // seconds later and must be answered afresh.
    const struct {
        const char* path;
        double seconds;
    } cases[]{{"slot/spin", 60}, {"auth/login", 9}};
    for (const auto& [path, seconds] : cases) {
        const std::string form = Player::formOf(Value::map({{"method", path},
                                                            {"coinCount", 1},
                                                            {"userId", me->id},
                                                            {"sessionkey", me->key},
                                                            {"deviceInfo", R"({"UID":"d1"})"}}));
        me->post(path, form);
        const Value first = me->answer;
        // Moves the date, not the loop's time. If the memory went by the date, the first answer
        // would be forgotten here.
        clock->setUnixTime(loop::unixTime() + 3600);  // by no change of the date
        advance(seconds * 1000);
        me->post(path, form);
        EXPECT_EQ(me->answer, first) << path;
        advance(2000);
        me->post(path, form);
        EXPECT_FALSE(me->answer["response"] == first["response"]) << path;
    }
    // Three equal spin forms were posted and two were played, as the second was a repetition.
    EXPECT_EQ(casino.accounts.get(me->id).number("free_spins"), 3);
}

TEST_F(CallsTest, AnOrderIsCreditedOnceWithWhatTheMenuShowed) {
    me->connect();
    // Both make him a diamond: the step itself and the points that belong to it.
    casino.act([&] { casino.accounts.get(me->id).set("sp_step", "diamond"); });
    casino.act([&] { casino.accounts.get(me->id).set("status_points", 10000); });
    const Value prices = me->call("user/getActualPriceList")["store_v2"]["prices"];
    // 150000 and half of it make 225000.
    EXPECT_EQ(prices[1]["amount"], Value(225000)) << "half as much again for a diamond";
    EXPECT_EQ(prices[1]["status_points"], Value(75)) << "of these, too";
    EXPECT_TRUE(me->call("product/select", Value::map({{"productId", 102}, {"bundleId", "chips_102"}})).isMap());
    const Value order = sell("chips_102");
    const auto verify = [&](const Value& token) {
        const Value fields =
            Value::map({{"orderId", order["orderId"]}, {"productId", "chips_102"}, {"purchaseToken", token}});
        return me->call("android/googlePlayVerifyPurchase", fields)["result"];
    };
    // A token that the store did not hand out brings nothing and does not spoil the order for the
    // true one.
    EXPECT_EQ(verify("made up"), Value(false));
    EXPECT_EQ(verify(order["purchaseToken"]), Value(true));
    EXPECT_EQ(me->hear("payment_complete_pub")["payload"]["get_chips"], Value(247500));  // and a tenth more
    // The game may present a receipt again and is told that all is well, but the chips below show
    // that it was credited once: 20000 + 247500 = 267500.
    EXPECT_EQ(verify(order["purchaseToken"]), Value(true));
    EXPECT_EQ(chipsOf(me), 267500);

    me->post("device/store", "device=d1&do=open");
    // The store lists a purchase until the game has consumed it, whether or not it has been
    // credited.
    EXPECT_EQ(me->answer["purchases"].size(), 1u);
    me->post("device/store", "device=d1&do=consume&orderId=" + base::linkText(order, "orderId"));
    me->post("device/store", "device=d1&do=open");
    EXPECT_EQ(me->answer["purchases"].size(), 0u);
}

// The season was over, or the tier another one, before the receipt reached the house.
TEST_F(CallsTest, ALateOrderBringsWhatThePlayerSaw) {
    me->connect();
    const auto bring = [&](const Value& order) {
        me->call("android/googlePlayVerifyPurchase", Value::map({{"orderId", order["orderId"]},
                                                                 {"productId", "chips_103"},
                                                                 {"purchaseToken", order["purchaseToken"]}}));
        return me->hear("payment_complete_pub")["payload"]["get_chips"];
    };
    set({{"season", "christmas"}});
    // The choice is made during the season, and the price seen now is what the order must keep.
    me->call("product/select", Value::map({{"productId", 103}, {"bundleId", "chips_103"}}));
    const Value order = sell("chips_103");
    set({{"season", "none"}});
    // A quarter more than the 420000 outside the season, though the season is over when the
    // receipt arrives.
    EXPECT_EQ(bring(order), Value(525000));
    // The next order has no choice from the season behind it and brings the plain amount.
    EXPECT_EQ(bring(sell("chips_103")), Value(420000));
}

// At any time and for any status, the same money buys no fewer chips with an offer than from the menu.
TEST_F(CallsTest, NoOfferIsWorseThanTheMenu) {
    Account& account = casino.accounts.get(me->id);
    // Buys once and returns what it brought. The tier and the points are set back each time, since
    // purchases bring points, and a higher tier would make the later ones look better.
    const auto chipsFor = [&](const Value& price, const char* tier) {
        casino.act([&] {
            account.set("sp_step", tier);
            account.set("status_points", 0);
        });
        const Chips before = chipsOf(me);
        buy(base::linkText(price, "bundleId"));
        return static_cast<double>(chipsOf(me) - before);
    };
    set({{"limits", one("new_a_minute", 0)}});
    const auto& prices = casino.catalogue["store_v2"]["prices"].items();
    for (const auto& [season, event, tier] : {std::tuple{"none", "", "bronze"},
                                              {"christmas", "", "bronze"},
                                              {"puzzles", "", "gold"},
                                              {"christmas", "burst", "diamond"}}) {
        set({{"season", season}, {"event", one("type", event)}});
        std::map<double, double> menu;  // by what it costs
        // The menu is bought through first, so that each offer finds the menu's chips for the same
        // dollars.
        for (const Value& price : prices)
            if (base::flag(price, "inMenu")) menu[base::real(price["prices"], "USD")] = chipsFor(price, tier);
        for (const Value& price : prices) {
            const auto same = menu.find(base::real(price["prices"], "USD"));
            const bool isOffer = price["product"] == Value("chips") || price["product"] == Value("packs");
            // Left out: what is not sold for chips, what costs a sum that the menu doesn't have,
            // and what also fills a chest.
            if (!isOffer || same == menu.end() || price["params"].has("fillsChest")) continue;
            const double chips = chipsFor(price, tier), profit = base::real(price["params"], "profit");
            EXPECT_GE(chips, same->second) << season << event << price;
            // Without a season the promised percentage must be exact: with a profit of 50, an
            // offer brings 150000 where the menu brings 100000.
            if (std::string_view(season) == "none" && profit > 0) {
                EXPECT_EQ(chips, same->second * (1 + profit / 100)) << price;
            }
        }
    }
}

// The window for new chips hides the first notice.
TEST_F(CallsTest, WhoIsBrokeHearsAtTheTableOfTheGiftInHisInbox) {
    for (const bool takesIt : {false, true}) {
        const auto player = make<Player>(takesIt ? "d2" : "d3");
        player->signIn();
        player->connect();
        // He watches a table without a seat, since the notice is shown at tables.
        player->say("cash_9_15_100", "# gethottable");
        player->say(*player->hear("hot_table")["to"].asText(), "# watch");
        // Takes all he has. The call that follows lets the casino notice it and send the gift.
        casino.act([&] { EXPECT_TRUE(casino.take(player->id, chipsOf(player))); });
        player->call("user/getPoints");
        const Value gift = player->hear("inbox_pub")["id"];
        if (takesIt) player->call("inbox/collectRequest", one("giftIds", gift));
        advance(300000);
        // In five minutes the notice comes four times while the gift lies in the inbox, but once
        // if he took it right away.
        EXPECT_EQ(std::ranges::count(player->log, Value("house_helps"), [](const Value& m) { return m["text_id"]; }),
                  takesIt ? 1 : 4);
    }
}

// Counts the pieces over all collections, whichever one a new piece belongs to.
std::size_t puzzlePieces(const Value& state) {
    std::size_t count = 0;
    for (const Value& gacha : state["gachas"].items()) count += gacha["progress"].size();
    return count;
}

TEST_F(CallsTest, EveryProductBringsWhatItSays) {
    set({{"gacha", true}});
    // A reference to the living account, so the conditions below see each purchase.
    const Account& account = casino.accounts.get(me->id);
    // The order counts, because the purchases add up: 25 spins from the first make 125 with the
    // hundred of the promotion. Its 9000000 chips come on top of the first 20000, so no product
    // before it may bring chips.
    const struct {
        const char* bundle;
        std::function<bool()> isThere;
    } cases[]{
        {"spins_201", [&] { return account.number("spins") == 25; }},
        {"skip_301", [&] { return account["mission"]["stepId"] == Value(2); }},
        {"vip_402", [&] { return account.number("vipExpiration") >= 1502592000 && account.number("vipLevel") == 2; }},
        {"ticket_501", [&] { return account["bracelet_tickets"]["br1_r2"] == Value(true); }},
        {"avatar_901", [&] { return std::ranges::count(account["avatars"].items(), Value("luxury_boss")) == 1; }},
        {"promo_1131", [&] { return account.number("spins") == 125 && chipsOf(me) == 9020000; }},
        {"chips_601", [&] { return puzzlePieces(account["gacha"]) == 1; }},
    };
    for (const auto& [bundle, isThere] : cases) {
        buy(bundle);
        EXPECT_TRUE(isThere()) << bundle;
    }
}

TEST_F(CallsTest, RewardsOfACollectionThatIsOverLieInTheInbox) {
    const auto inbox = [&] { return me->call("inbox/getAllRequests")["requests"]; };
    const std::size_t gifts = inbox().size();
    set({{"gacha", true}, {"start", one("puzzle_pieces", 26)}});
    buy("chips_601");
    // A reward that he collects himself is paid at once and does not go through the inbox.
    me->call("gacha/collectGachaReward", one("gachaId", "witch"));
    EXPECT_TRUE(me->succeeded());
    EXPECT_EQ(inbox().size(), gifts);
    set({{"gacha", false}});
    // The first call after the end moves the open reward into the inbox. The second must not put
    // it there again.
    for (int i = 0; i < 2; ++i) me->call("user/getActualPriceList");
    ASSERT_EQ(inbox().size(), gifts + 1);
    EXPECT_EQ(inbox()[0]["attributes"]["amount"], Value(600000));
}

// The store knows "chips_102", not the price's number 102.
TEST_F(CallsTest, OnlyTheNamesOfTheDevicesStoreAreSold) {
    me->post("device/store", "device=d1&do=sell&bundleId=102");  // the number of a price
    EXPECT_TRUE(me->answer.has("error"));
}

TEST_F(CallsTest, AnOrderForWhatIsNoLongerSoldWaits) {
    const Value order = sell("chips_102");
    // Stands for a catalogue that has changed since the order was made.
    casino.act([&] { casino.database.run("UPDATE orders SET product = 'chips_of_old'"); });
    const Value fields = Value::map(
        {{"orderId", order["orderId"]}, {"productId", "chips_of_old"}, {"purchaseToken", order["purchaseToken"]}});
    const Value error = me->call("android/googlePlayVerifyPurchase", fields)["error"];
    EXPECT_EQ(error["message"], Value("This is no longer sold."));
    // The refusal leaves the order open, so it is not lost as a credited one would be.
    EXPECT_EQ(casino.database.run("SELECT is_credited FROM orders")[0].number(0), 0);
}

TEST_F(CallsTest, AGiftIsCollectedOnceByItsOwner) {
    const auto other = make<Player>("d2");
    other->signIn();
    me->call("friendsV2/add", one("friendId", other->id));
    const Value request = other->call("inbox/getAllRequests")["requests"][0];
    EXPECT_EQ(request["type"], Value("invite_confirm"));
    // Not delivered, since the request is still open: the inbox holds the request and the bonus of
    // the day.
    me->call("gifts/sendGift", Value::map({{"friendIds", other->id}, {"giftId", "free_chips"}}));
    EXPECT_EQ(other->call("inbox/getAllRequests")["requests"].size(), 2u) << "they are no friends yet";
    // Accepting makes them friends and takes the request out of the inbox.
    other->call("inbox/collectRequest", one("giftIds", request["id"]));
    // Two are sent, one arrives.
    for (int i = 0; i < 2; ++i)
        me->call("gifts/sendGift", Value::map({{"friendIds", other->id}, {"giftId", "free_chips"}}));
    const Value gifts = other->call("inbox/getAllRequests")["requests"];
    ASSERT_EQ(gifts.size(), 2u) << "once a day, and the bonus of the day";
    // The id belongs to the other's inbox, so the sender gets nothing by it.
    me->call("inbox/collectRequest", one("giftIds", gifts[0]["id"]));
    EXPECT_EQ(chipsOf(me), 20000);
    // Collected twice, paid once: 20000 + 100.
    for (int i = 0; i < 2; ++i) other->call("inbox/collectRequest", one("giftIds", gifts[0]["id"]));
    EXPECT_EQ(chipsOf(other), 20100);
}

// The second request meets the first and confirms it, as if it had been accepted. The first must
// then leave the inbox as well.
TEST_F(CallsTest, WhoAskEachOtherAreFriends) {
    const auto other = make<Player>("d2");
    other->signIn();
    const std::size_t before = me->call("inbox/getAllRequests")["requests"].size();
    other->call("friendsV2/add", one("friendId", me->id));
    me->call("friendsV2/add", one("friendId", other->id));
    EXPECT_EQ(casino.friends.between(other->id, me->id), Friendship::CONFIRMED);
    EXPECT_EQ(me->call("inbox/getAllRequests")["requests"].size(), before) << "nothing is left to answer";
}

TEST_F(CallsTest, OnlyWhoWasAFriendIsMissed) {
    me->connect();
    const auto other = make<Player>("d2");
    other->signIn();
    other->connect();
    // The log runs on through both rounds: no message after the first, in which nothing was
    // confirmed, and one in all after the second.
    for (const bool accepts : {false, true}) {
        other->call("friendsV2/add", one("friendId", me->id));
        if (accepts) me->call("friendsV2/add", one("friendId", other->id));
        other->call("friendsV2/delete", one("friendId", me->id));
        advance(1000);
        EXPECT_EQ(std::ranges::count(me->log, Value("user_delete"), [](const Value& said) { return said["a"]; }),
                  accepts);
    }
}

TEST_F(CallsTest, WhoAsksForFriendshipAgainAndAgainCostsNobodyHisGifts) {
    const auto asker = make<Player>("d2");
    asker->signIn();
    const auto inbox = [&] { return me->call("inbox/getAllRequests")["requests"]; };
    const Value bonus = inbox()[0];
    // After two requests, each withdrawn, the third is refused.
    for (const bool isAllowed : {true, true, false}) {
        asker->call("friendsV2/add", one("friendId", me->id));
        EXPECT_EQ(asker->succeeded(), isAllowed);
        EXPECT_EQ(inbox().size(), isAllowed ? 2u : 1u);
        asker->call("friendsV2/delete", one("friendId", me->id));
        EXPECT_EQ(inbox().size(), 1u) << "the request goes with the friendship";
    }

    // More than the 200 that an inbox holds, given in one go.
    const auto fill = [&](const Gift& gift) {
        casino.act([&] {
            for (int i = 0; i < 250; ++i) give(casino, me->id, gift);
        });
        return inbox();
    };
    casino.act([&] { casino.friends.ask(asker->id, me->id); });
    const Value asked = fill({.type = FRIEND_REQUEST, .sender = asker->id});
    EXPECT_EQ(asked.size(), 200u);
    // The newest stand first, and the bonus is the oldest. It has kept its place at the end, so
    // requests gave way before gifts.
    EXPECT_EQ(asked[199], bonus);
    // A request that has fallen out of the inbox could not be answered any more, so the open
    // friendship ends with it.
    EXPECT_EQ(casino.friends.between(asker->id, me->id), Friendship::NONE);
    // Now 250 gifts come. They push out the requests, the bonus and 50 of their own, which are
    // paid at once: 50 * 10 chips and the bonus.
    const Value gifts = fill({.type = "share_system", .amount = 10});
    EXPECT_EQ(gifts.size(), 200u);
    EXPECT_EQ(gifts[199]["type"], Value("share_system"));
    EXPECT_EQ(static_cast<double>(chipsOf(me)), 20000 + base::real(bonus["attributes"], "amount") + 50 * 10)
        << "what has no room is paid out";
}

TEST_F(CallsTest, AnAvatarIsChosenWhenItIsHisOrFree) {
    const auto choose = [&](const char* avatar) {
        const Value photo = me->call("avatar/changeAvatar", one("avatarId", avatar))["profile"]["photo"];
        // A refused choice may answer without a photo, or with the old one; both count as not
        // chosen.
        return photo.isText() && photo.asText()->ends_with(std::string(avatar) + ".png");
    };
    EXPECT_TRUE(choose("face_lilly"));
    EXPECT_FALSE(choose("face_wild")) << "it costs a thousand chips";
    set({{"split", one("two_split_50_50", 1)}});
    EXPECT_TRUE(choose("face_wild")) << "only luxury costs money";
    EXPECT_FALSE(choose("luxury_boss"));
}

TEST_F(CallsTest, AnotherSpellingOfAnIdIsNobody) {
    // Read as numbers these would all be his own id, like "01001" or "1001.0" for 1001. An id must
    // match as text.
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
    // Moves the date by whole days, signs in as on a new day and returns the step of the daily
    // bonus. With 0 days it looks at today.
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
    // The daily bonus waits in the inbox and does not count until it is collected.
    EXPECT_EQ(chipsOf(me), 20500);
    collect();
    // 20500 + 500 + 1000 = 22000.
    EXPECT_EQ(chipsOf(me), 22000) << "five hundred for the first day, a thousand for the second";
    EXPECT_EQ(stepAfter(1), 3);
    // Days were left out, so the row begins again at 1. The loop below then walks it day by day to
    // the seventh.
    EXPECT_EQ(stepAfter(4), 1);
    for (int step = 2; step <= 7; ++step) EXPECT_EQ(stepAfter(1), step);
    collect();
    const double before = chipsOf(me);
    // Works only for members, and he has bought no membership: it came with the last step.
    me->call("vip/collectBonus");
    EXPECT_EQ(chipsOf(me), before + 10000) << "the last step is a day in the club";
}

TEST_F(CallsTest, TheSlotShowsWhatItPays) {
    casino.act([&] { casino.accounts.get(me->id).set("spins", 3000); });
    std::map<double, int> wins;
    for (int i = 0; i < 600; ++i) {
        // Some time between the spins, as when somebody plays.
        advance(200);
        const Value result = me->call("slot/spin", one("coinCount", 1))["result"][0];
        std::vector<int> line;
        // The line that pays is the last but one symbol of each reel.
        for (const Value& reel : result["reels"].items()) line.push_back(base::integer(reel[reel.size() - 2]));
        const auto cherries = std::ranges::count(line, 0);
        // By the number of cherries, which are symbol 0: one pays 500, two 1000, three 2500.
        // Without a cherry other lines may pay, so those spins are not compared.
        const double paid[]{0, 500, 1000, 2500};
        ASSERT_TRUE(!cherries || result["payout"] == Value(paid[cherries])) << result;
        ++wins[base::real(result, "payout")];
    }
    // Of 600 spins about 70 in a hundred pay nothing, which is 420, and about 15 in a hundred pay
    // 500, which is 90. The margins allow for chance.
    EXPECT_NEAR(wins[0], 420, 80);
    EXPECT_NEAR(wins[500], 90, 40);
}

TEST_F(CallsTest, OthersWinTheJackpotWhileTheHouseIsClosed) {
    me->connect();
    me->call("user/getLoginData");
    clock->setUnixTime(loop::unixTime() + 5 * 86400);
    // The date of the last win is now, not five days ago, although nobody called in between.
    EXPECT_EQ(me->call("user/getLoginData")["jackpot"]["resetDate"], Value(static_cast<double>(casino.time())));
}

TEST_F(CallsTest, TheBestOfTheDayAreAsked) {
    me->connect();
    // Written past the game into today's scores, whose day is the time divided by 86400. The sum
    // is high enough for the first place.
    casino.act([&] {
        casino.database.run("INSERT INTO scores VALUES(?, 'biggestWin', ?, 1000000000)", casino.time() / 86400, me->id);
    });
    const Value today = me->call("ratingApi/getRating")["leaderboard"]["biggestWin"]["today"];
    EXPECT_EQ(today["ratings"][0]["payload"]["id"], Value(me->id));
    for (std::size_t place = 1; place < today["ratings"].size(); ++place) {
        const Value& other = today["ratings"][place];
        const Account& account = casino.accounts.get(base::linkText(other["payload"], "id"));
        // The others' wins must fit the blinds at which they play: at a big blind of 100 from 2000
        // to 20000 chips.
        const double bigBlinds = base::real(other, "rating") / account.number("big_blind");
        EXPECT_TRUE(20 <= bigBlinds && bigBlinds <= 200) << "as at his own tables";
    }
    clock->setUnixTime(loop::unixTime() + 86400);
    // Closing twice must not pay the prize twice.
    for (int i = 0; i < 2; ++i) casino.act([&] { closeDays(casino); });
    EXPECT_EQ(me->call("inbox/getAllRequests")["requests"].size(), 2u) << "with the bonus of the day";
    const Value gift = me->call("inbox/getAllRequests")["requests"][0];
    EXPECT_EQ(gift["type"], Value("leaderboard"));
    EXPECT_EQ(gift["attributes"]["amount"], Value(100000));
    EXPECT_EQ(me->call("ratingApi/getRating")["leaderboard"]["biggestWin"]["yesterday"]["your"]["prevPosition"],
              Value(1));
}

TEST_F(CallsTest, ASmallWinBringsNoPrizeOnADayOnWhichNobodyLookedAtTheBoard) {
    me->connect();
    // Rates a win of 10 chips without asking for the board, so the day has to be closed although
    // nobody looked at it.
    casino.act([&] { rate(casino, casino.accounts.get(me->id), 10); });
    clock->setUnixTime(loop::unixTime() + 86400);
    casino.act([&] { closeDays(casino); });
    EXPECT_EQ(me->call("inbox/getAllRequests")["requests"].size(), 1u) << "the bonus of the day";
    const Value yesterday = me->call("ratingApi/getRating")["leaderboard"]["biggestWin"]["yesterday"];
    // His place equals the number of players: he is last, behind others who are there although
    // nobody had looked.
    EXPECT_EQ(yesterday["your"]["prevPosition"], yesterday["players"]);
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
    // The six promotions are dealt out over the events in turn, so the seventh event begins with
    // the empty one again.
    for (std::size_t i = 0; i < std::size(events); ++i) {
        set({{"event", Value::map({{"type", events[i][0]}, {"view", events[i][1]}})},
             {"promo", promos[i % std::size(promos)]},
             {"promo_catch", true},
             {"promo_inbox", "USA_promo_2015"}});
        const Value data = me->call("user/getLoginData"), store = data["store_v2"], event = store["gameEvent"];
        std::set<std::string> prices, bundles, managers;
        for (const Value& price : store["prices"].items()) {
            prices.insert(base::linkText(price, "id"));
            // The insertion fails if two prices share a bundle id, by which the store sells.
            EXPECT_TRUE(bundles.insert(base::linkText(price, "bundleId")).second);
            EXPECT_TRUE(price["params"].isMap() && price["prices"].has("USD"));
        }
        // Gathers the ids of prices from every corner of the login data, to look them all up in
        // one place below.
        std::vector<Value> named = event["products"].items();
        named.push_back(event["params"]["productId"]);
        for (const Value& row : data["allAvatars"].items()) named.push_back(row["serviceId"]);
        for (const Value& row : data["braceletManagers"].items()) named.push_back(row["ticket_product_id"]);
        for (const Value& row : data["vipConfig"].items()) named.push_back(row["subscriptionId"]);
        for (const Value& id : store["comfortMenu"].items()) named.push_back(id);
        for (const char* offer : {"promo", "promoCatch", "promoInbox"})
            for (const Value& price : store[offer]["products"].items()) named.push_back(price["id"]);
        // An id that is missing or 0 names nothing and is passed over.
        for (const Value& id : named)
            EXPECT_TRUE(!base::flag(id) || prices.contains(base::linkText(id))) << id.write() << " " << events[i][0];
        EXPECT_EQ(event["type"], Value(events[i][0]));
        EXPECT_EQ(store.size(), 8u) << "a missing key would end something";
    }
}

struct EventTest : CallsTest {
    void begin(std::initializer_list<base::Entry> event) { set({{"event", Value::map(event)}}); }
    Value event(const char* path = "gameEvent/getCurrentEvent") { return me->call(path)["store_v2"]["gameEvent"]; }
    // Wins with everything that missions ask for, until the step is done.
    void finishStep() {
        // Alternates games and runs through six kinds of hands from a pair upwards, and adds a won
        // tournament and a spin, so that any mission finds its deed. The bound of 3000 rounds ends
        // the loop if a step can't be done.
        Account& account = casino.accounts.get(me->id);
        const double step = base::real(event(), "event_step");
        for (int i = 0; i < 3000 && account["event"]["step"] == Value(step); ++i) {
            const auto made = static_cast<Made>(static_cast<int>(Made::PAIR) + i % 6);
            const auto game = i % 2 ? Kind::Game::DASH : Kind::Game::CASH;
            // The step is checked before each deed. One deed too many would already count for the
            // next step, whose progress the tests expect to be 0.
            for (const Deed& deed :
                 {Deed{.type = Deed::Type::HAND, .game = game, .won = true, .gain = 1000000, .made = made},
                  Deed{.type = Deed::Type::TOURNAMENT, .place = 1, .prize = 1}, Deed{.type = Deed::Type::SPIN}})
                if (account["event"]["step"] == Value(step)) casino.act([&] { countForEvent(casino, account, deed); });
        }
    }
};

TEST_F(EventTest, ARoadIsWalkedToItsEndWhileRewardsWait) {
    // The views differ in the length of their road.
    for (const auto& [view, steps] : {std::pair{"heroMove", 5}, {"laborDay", 7}, {"", 7}}) {
        SCOPED_TRACE(view);
        begin({{"type", "missions"}, {"view", view}});
        double waiting = 0;
        for (int step = 1; step < steps; ++step) {
            finishStep();
            const Value now = event();
            EXPECT_EQ(now["event_step"], Value(step + 1));
            // Rewards add up while nobody collects them: 5000 after the first step, 5000 + 10000 =
            // 15000 after the second.
            EXPECT_EQ(now["params"]["pendingReward"], Value(waiting += 5000 * step));
            EXPECT_EQ(now["params"]["missions"][0]["progress"], Value(0));
            // Once on the way they are collected, after the second step. That must pay the 15000
            // and leave the step at 3; from then on the sum begins at 0 again.
            if (step != 2) continue;
            const double before = chipsOf(me);
            EXPECT_EQ(event("gameEvent/collectPendingReward")["event_step"], Value(3));
            EXPECT_EQ(chipsOf(me), before + std::exchange(waiting, 0));
        }
        // The last step pays no chips but 30 percent more in the buy menu.
        EXPECT_EQ(event()["params"]["missionsReward"], Value::map({{"buyMenuProfit", 30}}));
        finishStep();
        event("gameEvent/collectPendingReward");
        const Value end = event();
        EXPECT_EQ(end["event_step"], Value(steps + 1));
        EXPECT_EQ(end["params"]["profit"], Value(30)) << "the chips that waited have not lowered it";
        for (const Value& mission : end["params"]["missions"].items()) EXPECT_TRUE(base::flag(mission, "isCompleted"));
        // Nothing waits any more, so asking again is refused.
        me->call("gameEvent/collectPendingReward");
        EXPECT_FALSE(me->succeeded());
    }
}

// The mission is done, but the road stays at step 1 until the box has been opened.
TEST_F(EventTest, ABoxComesBeforeTheNextStep) {
    begin({{"type", "missions"}, {"view", "christmas"}, {"progress", 1}});
    EXPECT_EQ(event()["event_step"], Value(1));
    EXPECT_EQ(event("gameEvent/openBox")["event_step"], Value(2));
    EXPECT_FALSE(event()["params"].has("pendingBox"));
}

TEST_F(EventTest, WhatWaitedAtTheEndLiesInTheInbox) {
    // Writes the event's gifts as one text, newest first, such as "chips7000 ", and leaves out
    // what came from elsewhere.
    const auto gifts = [&] {
        std::string all;
        for (const Value& request : me->call("inbox/getAllRequests")["requests"].items())
            if (request["type"] == Value("collect_system_gift"))
                all += base::linkText(request["attributes"], "product") +
                       base::linkText(request["attributes"], "amount") + " ";
        return all;
    };
    // The event with what is still open in it, and how the list of gifts must begin afterwards.
    // For the last one just the product is compared.
    const std::pair<Value, std::string> events[]{
        {Value::map({{"type", "missions"}, {"pending_reward", 7000}}), "chips7000 "},
        {Value::map({{"type", "missionBurst"}, {"progress", 1}}), "vip1 chips10000 "},
        {Value::map({{"type", "missions"}, {"view", "halloween2016"}}), "vip1 chips10000 "},
        {Value::map({{"type", "missions"}, {"view", "christmas"}}), "chips"}};
    for (const auto& [waiting, found] : events) {
        const std::string before = gifts();
        set({{"event", waiting}});
        event();
        // While the event runs, asking for it moves nothing into the inbox.
        EXPECT_EQ(gifts(), before);
        set({{"event", Value::map({{"type", "burst"}, {"view", ""}, {"pending_reward", 0}})}});
        event();
        // Gifts of the earlier rounds are still there behind the new ones, so just the beginning
        // is compared.
        EXPECT_EQ(gifts().substr(0, found.size()), found) << waiting;
    }
}

// Its popup would lie on his cards. A chest that he has bought is no surprise.
TEST_F(EventTest, WhatHeWinsAtATableIsToldWhenHeHasLeftIt) {
    const auto news = [&] { return me->call("user/getPoints")["store_v2"]["gameEvent"]["params"]; };
    me->connect();
    for (const auto& [type, view, key] : {std::tuple{"missions", "", "pendingReward"},
                                          {"missions", "christmas", "pendingBox"},
                                          {"missionBurst", "", "isCompleted"}}) {
        begin({{"type", type}, {"view", view}, {"progress", 1}});
        // Some events tell it by a key among the parameters, others by a mark on the first
        // mission.
        const auto isTold = [&](const Value& params) {
            return params.has(key) || base::flag(params["missions"][0], key);
        };
        me->say("cash_9_9_20", "# wannajumpin reserve buyin 2000 0 0");
        const std::string table = base::linkText(me->hear("handoff"), "to");
        // Asked for at the table, the event keeps the win back, and so do the points on the next
        // call.
        const Value seated = event()["params"];
        EXPECT_FALSE(isTold(seated)) << seated;
        EXPECT_FALSE(isTold(news())) << key;
        me->say(table, "# leave");
        advance(2000);
        EXPECT_TRUE(isTold(news())) << key;
        // Told once; the next call has no news.
        EXPECT_TRUE(news().isMissing()) << key;
    }
    me->say("cash_9_9_20", "# wannajumpin reserve buyin 2000 0 0");
    me->hear("handoff");
    // The chest is filled by his own purchase while he sits at a table, and the reward is shown
    // right away.
    begin({{"type", "gacha"}, {"view", ""}, {"step", 10}, {"progress", 0}});
    buy("chips_703");
    EXPECT_EQ(event()["params"]["pendingReward"], Value(60000));
}

// Up to 60 big blinds the button leads to the mission's own tables, from 100 on Play Now does.
TEST_F(EventTest, AMissionCountsWhereItsButtonLeads) {
    begin({{"type", "missionBurst"}});
    // Hands all his chips to the house and pays out the new sum, so he has exactly that. Then
    // returns the big blind from which the mission counts.
    const auto blindWith = [&](Chips chips) {
        casino.act([&] {
            casino.book.pass({me->id}, HOUSE, chipsOf(me));
            casino.pay(me->id, chips);
        });
        return base::integer(event()["params"]["missions"][0], "minBB");
    };
    // One after the other, each from the state before. 6000 chips are 60 blinds of 100, so it
    // stays at 100; 9999 lie between both limits, and it falls to 20. It does not rise again with
    // 20000. 1200 are 60 blinds of 20 and leave it there, 1201 are more and bring it down to 2.
    for (const auto& [chips, blind] :
         {std::pair{10000, 100}, {900, 100}, {6000, 100}, {9999, 20}, {20000, 20}, {1200, 20}, {1201, 2}, {20000, 2}})
        EXPECT_EQ(blindWith(chips), blind) << chips;

    begin({{"type", "missionBurst"}, {"seconds_left", 90000}});
    // 59 blinds of 100. The gift of 200 makes it 6100, which is 61, so the mission moves down to
    // 20 in the same answer that brings the chips.
    blindWith(5900);
    casino.act([&] { give(casino, me->id, {.type = "collect_system_gift", .amount = 200}); });
    const Value gift = me->call("inbox/getAllRequests")["requests"][0]["id"];
    const Value store = me->call("inbox/collectRequest", Value::map({{"giftIds", Value::list({gift})}}))["store_v2"];
    EXPECT_EQ(store["gameEvent"]["params"]["missions"][0]["minBB"], Value(20)) << "he hears of it with the chips";

    begin({{"type", "missionBurst"}, {"view", "minBuyin"}});
    EXPECT_EQ(event()["rightButtonType"], Value("")) << "no button leads to tournaments";
}

TEST_F(EventTest, OnlyItsOwnOffersFillTheChest) {
    begin({{"type", "gacha"}, {"step", 4}});
    // A plain purchase from the menu leaves the chest at 4; the event's own offer adds 3 and makes
    // it 7.
    buy("chips_101");
    EXPECT_EQ(event()["event_step"], Value(4));
    buy("chips_702");
    EXPECT_EQ(event()["event_step"], Value(7));
}

TEST_F(EventTest, EachFullChestIsNew) {
    begin({{"type", "gacha"}, {"step", 10}});
    const Value name = event()["name"];
    buy("chips_703");
    EXPECT_EQ(event()["params"]["chestType"], Value("legendary"));
    // Opening brings the next chest at step 1, under another name.
    const Value next = event("gameEvent/openChest");
    EXPECT_EQ(next["event_step"], Value(1));
    EXPECT_FALSE(next["name"] == name) << "the game has marked the old one as opened";
}

TEST_F(EventTest, PurchasesClimbTheLadderToItsTop) {
    begin({{"type", "ladder"}, {"step", 9}});
    // From 9 the first purchase reaches 10; the second must not go beyond it.
    for (int i = 0; i < 2; ++i) buy("chips_101");
    EXPECT_EQ(event()["event_step"], Value(10));
    const Value store = me->call("user/getActualPriceList")["store_v2"];
    // 50000 and half of it.
    EXPECT_EQ(store["prices"][0]["amount"], Value(75000)) << "half as much again";
    EXPECT_EQ(store["buyMenuCustomization"]["buyLabelId"], Value("")) << "the game shows the percentage";
}

TEST_F(EventTest, TheOfferOfTheDayDoublesStatusPoints) {
    begin({{"type", "buyNow"}});
    EXPECT_EQ(event()["params"]["statusPoints_profit"], Value(100));
    buy("chips_801");
    // The plain 30 points and 100 percent more.
    EXPECT_EQ(casino.accounts.get(me->id).number("status_points"), 60);
}

TEST_F(EventTest, WithoutAnEventTheStoreSaysSo) {
    set({{"event", nullptr}});
    // The key is there with null, which is something other than a missing key, and both ways of
    // asking must agree.
    for (const char* path : {"user/getActualPriceList", "gameEvent/getCurrentEvent"})
        EXPECT_TRUE(event(path).isNull()) << path;
}

TEST_F(CallsTest, FilesStayInTheirFolders) {
    // Without Player::post, since these are plain requests for files: no form, no signature, and
    // just the status counts.
    const auto get = [&](const std::string& path) {
        me->status = 0;
        me->isDone = false;
        me->loader->load({.url = "http://poker.invalid/" + path});
        runUntil([&] { return me->isDone; });
        return me->status;
    };
    EXPECT_EQ(get("cdn//poker-fb/settings/android_1.0.0_release.json"), 200) << "what each start asks for first";
    EXPECT_EQ(get("cdn/poker-fb/settings/other.json"), 404);
    EXPECT_EQ(get("cdn/poker-global/daily-events/new_1/en/2x/event_popup_bg.png"), 200) << "a panel stands in";
    // The escapes stand for "..", a slash and a backslash. Decoded, the paths would lead out of
    // the folder, so they must be judged after decoding and find nothing.
    EXPECT_EQ(get("cdn/%2e%2e/package/backend/login.json"), 404);
    EXPECT_EQ(get("cdn/..%2fpackage/backend/login.json"), 404);
    EXPECT_EQ(get("errors/log/..%5cx/y"), 404);
}

}  // namespace
}  // namespace backend::callsTest
