/*
 * Runs the calendar of seasons against fixed dates, then checks what a signed-in player gets from
 * it in the answers of the server. The first two tests ask seasonOf directly, with empty settings;
 * the others go through the fixture, which signs a player in, moves the clock or credits hands,
 * and then reads the store again. Since the clock, the settings and the account last through a
 * test, the order of its steps is part of what it checks. The last test compares figures in the
 * table of the art tool with the rewards the code really gives.
 */
#include "backend/api/Season.h"

#include <regex>

#include "../Player.h"
#include "backend/api/EventKind.h"
#include "backend/api/Events.h"
#include "backend/api/Progress.h"
#include "backend/api/Store.h"
#include "platform/base/Convert.h"
#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"

namespace backend::seasonTest {
namespace {

using namespace std::chrono;

// In seconds, the unit of all times here.
constexpr std::int64_t DAY = 86400;

// Midnight UTC at the start of the date, in Unix seconds, so adding DAY leads exactly to the next
// date.
std::int64_t timeOf(year_month_day date) { return sys_seconds(sys_days(date)).time_since_epoch().count(); }

struct SeasonTest : CasinoTest {
    void SetUp() override { me->signIn(); }
    // Adds 90000 seconds, which is a day and an hour, so the date always changes. The new sign-in
    // matters as much as the clock: its answer carries the offers of that day, and callers read
    // them from the returned value.
    Value nextDay() {  // an hour later than today
        clock->setUnixTime(loop::unixTime() + 90000);
        return me->signIn();
    }
    // Credits finished hands straight to the account, without a table or cards. The account is
    // looked up anew for each hand, by the id of whoever "me" is at that moment, so a test may
    // exchange the player first.
    void play(int hands) {
        const Deed hand{.type = Deed::Type::HAND, .bigBlind = 100};
        for (int i = 0; i < hands; ++i) casino.act([&] { credit(casino, casino.accounts.get(me->id), hand); });
    }
    Value store() { return me->call("user/getActualPriceList")["store_v2"]; }
};

// The dates are mostly the first and last days of a season and their neighbours, because a wrong
// border is the likeliest slip when a rule changes. Easter gets three years, as its date moves: in
// 2024 it still counts on April 1, in 2025 on April 21 and in 2038 on April 26.
TEST_F(SeasonTest, TheYearHasItsDays) {
    const Settings settings(Value::map());
    const struct {
        year_month_day date;
        const char* name;
        const char* event;
    } cases[]{
        {2026y / 12 / 9, "", "missions heroMove"},
        {2026y / 12 / 10, "christmas", "missions christmas"},
        {2026y / 12 / 27, "christmas", "missions christmas"},
        {2026y / 12 / 28, "newYear", " "},
        {2027y / 1 / 1, "newYear", " "},
        {2027y / 1 / 3, "newYear", " "},
        {2027y / 1 / 4, "", "missions heroMove"},
        {2026y / 11 / 17, "", ""},
        {2026y / 11 / 18, "thanksgiving", "missions thanksgiving"},
        {2026y / 11 / 28, "thanksgiving", "missions thanksgiving"},
        {2026y / 10 / 4, "", ""},
        {2026y / 10 / 5, "columbusDay", "missions columbusDay"},
        {2026y / 10 / 13, "columbusDay", "missions columbusDay"},
        {2026y / 10 / 14, "puzzles", " "},
        {2026y / 10 / 23, "puzzles", " "},
        {2026y / 10 / 24, "halloween", "missions halloween2016"},
        {2026y / 11 / 2, "halloween", "missions halloween2016"},
        {2026y / 9 / 1, "laborDay", "missions laborDay"},
        {2026y / 9 / 8, "", ""},
        {2026y / 7 / 7, "independenceDay", "missions independenceDay"},
        {2026y / 7 / 22, "", ""},
        {2028y / 7 / 22, "olympicGames", "missions olympicGames"},
        {2028y / 8 / 10, "olympicGames", "missions olympicGames"},
        {2028y / 8 / 11, "", ""},
        {2024y / 3 / 22, "", ""},
        {2024y / 3 / 23, "easter", "missions "},
        {2024y / 4 / 1, "easter", "missions "},
        {2024y / 4 / 2, "", ""},
        {2025y / 4 / 21, "easter", "missions "},
        {2025y / 4 / 22, "", ""},
        {2038y / 4 / 26, "easter", "missions "},
        {2026y / 2 / 14, "wanted", ""},
        {2026y / 5 / 8, "cowboyDay", ""},
        {2026y / 8 / 21, "treasureIsland", ""},
    };
    for (const auto& [date, name, event] : cases) {
        SCOPED_TRACE(std::to_string(static_cast<int>(date.year())) + " " + name);
        // Asks for the last second of the day. December 27 must still be Christmas at 23:59:59,
        // although the new year season takes over one second later.
        const Season season = seasonOf(settings, timeOf(date) + DAY - 1);
        EXPECT_EQ(season.name, name);
        const std::string found = season.event.type + " " + season.event.view;
        // Type and view are joined by a blank, so a case of a single blank demands that both are
        // empty, while a case with no text at all leaves the event unchecked.
        EXPECT_TRUE(!*event || found == event) << found;
    }
}

// One follows the other without a gap, and the puzzles never share their place in the lobby with an event.
TEST_F(SeasonTest, EveryDayHasOneSeason) {
    const Settings settings(Value::map());
    std::set<std::string> seen;
    Season season = seasonOf(settings, timeOf(2024y / 1 / 1));
    // Walks six years day by day and keeps the season that is running. Only midnights are asked
    // for, so a season that ended at another hour would never meet its successor here and would
    // fail the comparison of the ends below.
    for (std::int64_t day = timeOf(2024y / 1 / 1); day < timeOf(2030y / 1 / 1); day += DAY) {
        // The end of a season is exclusive: it is the first second of the next one, which must
        // name the same moment as its beginning. A gap or an overlap of even a second stops the
        // test.
        if (day == season.to) {
            const Season next = seasonOf(settings, day);
            ASSERT_EQ(next.from, day);
            season = next;
        }
        // Asked afresh on any day in its midst, a season must name the same end.
        ASSERT_EQ(seasonOf(settings, day).to, season.to);
        ASSERT_FALSE(season.hasPuzzles && !season.event.type.empty());
        seen.insert(season.event.type + season.event.view);
    }
    // Days without an event add an empty text to the set, and it counts as one of the 16. Whoever
    // adds or removes an event has to change this number.
    EXPECT_EQ(seen.size(), 16u) << "each event has its time";
}

// The setting wins over the calendar and over the wait for the first hands: no hand is played
// here, yet the event shows at once. Each change is followed by a new call, since the answers
// already received stay as they were.
TEST_F(SeasonTest, ASettingShowsASeasonOnAnyDay) {
    set({{"season", "halloween"}});
    Value shown = store();
    EXPECT_EQ(shown["gameEvent"]["view"], Value("halloween2016"));
    EXPECT_EQ(shown["buyMenuCustomization"]["customDeckId"], Value("halloween-cards"));
    EXPECT_EQ(shown["prices"][0]["ownProfit"], Value(0.25));
    EXPECT_TRUE(shown["gacha"].isNull());
    set({{"season", "puzzles"}});
    shown = store();
    EXPECT_TRUE(shown["gameEvent"].isNull());
    EXPECT_TRUE(shown["gacha"].isMap());
    set({{"season", "newYear"}});
    // The slots run exactly as long as the season, so both ends must be the same number.
    EXPECT_EQ(me->call("user/getActualPriceList")["slotEvent"]["date_to"], Value(seasonOf(casino).to));
    EXPECT_EQ(me->call("user/getLoginData")["noticePopup"]["chips"], Value(5000));
    set({{"season", "none"}});
    const Value usual = me->call("user/getActualPriceList");
    EXPECT_TRUE(usual["store_v2"]["gameEvent"].isNull() && usual["store_v2"]["gacha"].isNull());
    // Without a season the slot event is still sent, but with an end that is not in the future, so
    // it counts as over.
    EXPECT_LE(base::real(usual["slotEvent"], "date_to"), static_cast<double>(casino.time()));
}

// Checks both sides of the limit: nothing after nine hands, the event after the tenth. Its mission
// then stands at 10 and not at 1, so hands are counted before the player can see the event.
TEST_F(SeasonTest, ANewPlayerHearsOfTheEventAfterTenHands) {
    play(9);
    EXPECT_TRUE(store()["gameEvent"].isNull());
    play(1);
    const Value event = store()["gameEvent"];
    EXPECT_EQ(event["view"], Value("heroMove"));
    EXPECT_EQ(event["params"]["missions"][0]["progress"], Value(10)) << "the first hands count";
}

TEST_F(SeasonTest, WhatOnlyPurchasesMoveWaitsForTheThirdDay) {
    // The clock is set before the newcomer signs in, because his days count from then. The player
    // of SetUp has already signed in under another date and would not do.
    clock->setUnixTime(static_cast<double>(timeOf(2017y / 7 / 31)));  // a week of the chest
    const auto newcomer = make<Player>("d2");
    // The helpers play, store and nextDay all work on "me", so the newcomer has to take that
    // place.
    me = newcomer;
    me->signIn();
    // Ten hands would be enough for other events; that the store stays empty on this day and the
    // next shows that the wait is a second condition.
    play(10);
    EXPECT_TRUE(store()["gameEvent"].isNull());
    nextDay();
    EXPECT_TRUE(store()["gameEvent"].isNull());
    nextDay();
    EXPECT_EQ(store()["gameEvent"]["type"], Value("gacha"));
}

// The sign-in of SetUp is the first day, so the loop begins with the second. Each day collects
// what five different places of the answers offer; the joined text therefore also proves that odd
// days bring nothing and that no day brings two offers.
TEST_F(SeasonTest, OffersComeEverySecondDayInTurn) {
    std::string offers;
    for (int day = 2; day <= 16; ++day) {
        const Value data = nextDay();
        const Value sale = me->call("triggerActions/call", Value::map({{"type", "super_sale"}}))["trigger_promos"];
        std::string today;
        for (const Value& offer :
             {data["trigger_promos"]["special_offer"]["type"], data["store_v2"]["promo"]["type"],
              data["store_v2"]["promoInbox"]["id"], data["store_v2"]["promoCatch"]["id"], sale["super_sale"]["type"]})
            if (offer.isText()) today += " " + std::to_string(day) + *offer.asText();
        offers += today;
        // From here on he counts as one who has paid, so days 12 and 14 bring the offers for
        // payers before the turn comes round to OTHER_promo_2015 again.
        if (day == 11) casino.act([&] { casino.accounts.get(me->id).set("pay_count", 1); });
    }
    EXPECT_EQ(
        offers,
        " 4welcome_offer 6OTHER_promo_2015 8promo_catch 10super_sale 12paid_chips 14paid_pack 16OTHER_promo_2015");
}

// The pictures of the events hold figures, which the art tool takes from its table.
TEST_F(SeasonTest, TheEventsKeepWhatTheirPicturesPromise) {
    const std::string table = files::read("art/content.txt").value_or("");
    // Finds the line of a picture and takes the figure after "key=" up to the next blank. The dot
    // does not match a line break, so the key must stand on the same line as the picture. Without
    // a match the result is an empty text, which fails the comparison instead of throwing.
    const auto told = [&](const std::string& event, const std::string& key, const std::string& picture = "event") {
        std::smatch found;
        std::regex_search(table, found, std::regex(event + "_1/L/X/" + picture + "_popup_bg .* " + key + "=(\\S+)"));
        return found[1].str();
    };
    // Splits a list such as 30|20|10 into its numbers, in the order of the table.
    const auto numbers = [&](const std::string& key) {
        std::vector<double> result;
        for (const std::string& one : base::split(told("tableReward", key), "|")) result.push_back(base::toNumber(one));
        return result;
    };
    const Value& product = findPrice(casino, "801");
    EXPECT_EQ(told("buyNow", "chips"), base::linkText(product, "amount"));
    EXPECT_EQ(told("buyNow", "price"), "$" + base::linkText(product["prices"], "USD"));
    // The picture of the offer and that of the win must both show the same three figures.
    for (const std::string picture : {"event", "win"})
        for (const auto& [figure, reward] : {std::pair{"chips", "chips"}, {"vip", "vip"}, {"profit", "buyMenuProfit"}})
            EXPECT_EQ(told("missionBurst", figure, picture),
                      base::linkText(EventKind{"missionBurst", ""}.reward(1), reward));
    EXPECT_EQ(base::toNumber(told("ladder", "profit")), (EventKind{"ladder", ""}.profit(1)));

    casino.set(Value::map({{"event", Value::map({{"type", "tableReward"}})}}));
    Account& player = casino.accounts.get(me->id);
    const std::vector<double> won = numbers("won"), prizes = numbers("prize");
    ASSERT_EQ(won.size(), 7U);
    // Goes from the last place to the first, each step building on the balance the one before has
    // left. The index is unsigned, so it is compared before it is lowered; the body sees 6 down to
    // 0.
    for (std::size_t place = won.size(); place-- > 0;) {
        const double missing = won[place] - player["event"]["balance"].asNumber().value_or(0);
        // Two hands bring the balance exactly to the figure of the place. With 1000 to reach and
        // 400 won so far, 600 are missing, so the hands win 599 and 1.
        for (const double balance : {missing - 1, 1.0})
            casino.act([&] {
                countForEvent(casino, player, {.type = Deed::Type::HAND, .balance = static_cast<Chips>(balance)});
            });
        EXPECT_EQ(base::real(player["event"], "chipsReward"), prizes[place]) << player["event"].write();
    }
}

}  // namespace
}  // namespace backend::seasonTest
