/*
 * Feeds JSON to the record parsers and checks the typed records that come back. One test reads a
 * whole login answer from disk; the others use small literals, each aimed at a rule such as a
 * missing field, a number sent as text, an odd order or a value out of range. Parsers differ in
 * how they take bad input: some fill in defaults, some throw, and the list parsers return nothing
 * for what is not a list. A missing number often shows up as NaN, which has to be tested with
 * isnan because it equals nothing, not even itself.
 */
#include "platform/files/Files.h"
#include "poker/assets/UrlFactory.h"
#include "poker/model/records/DailyEvents.h"
#include "poker/model/records/Inbox.h"
#include "poker/model/records/Levels.h"
#include "poker/model/records/MiniGames.h"
#include "poker/model/records/Notices.h"
#include "poker/model/records/Store.h"
#include "poker/model/records/TableGifts.h"
#include "poker/model/records/TableKinds.h"

namespace recordsTest {

using namespace poker;
using Texts = std::vector<std::string>;

// Takes the parsed value at once, so a literal that is not valid JSON ends the test with an
// exception instead of passing an empty value on.
Value json(std::string_view text) { return Value::tryParse(text).value(); }

struct RecordsTest : testing::Test {
    // inject finds its services through the current injector, so that is set before anything is
    // mapped. The gift folder in FlashVars is the start of the picture addresses checked in the
    // last test.
    RecordsTest() {
        Injector::setCurrent(injector.get());
        injector->map<FlashVars>(make<FlashVars>(Value::map({{"gifts_images", "http://poker.invalid/gifts/"}})));
        injector->map<UrlFactory>();
    }
    Ref<Injector> injector = make<Injector>();
};

// What the backend tells a new guest.
TEST_F(RecordsTest, TheLoginAnswerIsReadInEveryPart) {
    // The path is relative, so the test has to run from the directory that contains backend.
    const Value response = json(files::read("backend/data/login.json").value());
    const Value& store = response["store_v2"];

    const auto managers = parseManagers(response["managers"]);
    // ASSERT stops the test when the count is wrong, before the lines below index into the list.
    ASSERT_EQ(managers.size(), 28u);
    const ManagerVO& cash = *managers[0];
    // The numbers in the id return in the fields: 9 seats, a timeout of 15 and a big blind of 2.
    EXPECT_EQ(cash.id, "cash_9_15_2");
    EXPECT_EQ(cash.numSeats, 9);
    EXPECT_EQ(cash.actionTimeout, 15);
    EXPECT_EQ(cash.bigBlind, 2);
    EXPECT_EQ(cash.minBuyin, 10);
    EXPECT_EQ(cash.maxBuyIn, 200);
    EXPECT_EQ(cash.defBuyin, 100);
    EXPECT_EQ(cash.statuses, (Texts{"bronze", "silver", "gold", "platinum", "diamond"}));
    EXPECT_EQ(cash.profGroup, "beginner");
    const auto dash = parseDashManagers(response["dashManagers"]);
    ASSERT_EQ(dash.size(), 5u);
    EXPECT_EQ(dash[1]->buyInValue, 2000);
    const auto sitAndGo = parseSngManagers(response["sngManagers"]);
    ASSERT_EQ(sitAndGo.size(), 8u);
    // The three amounts belong together: 250 and the 25 of rakeX make the price of 275.
    EXPECT_EQ(sitAndGo[0]->price, 275);
    EXPECT_EQ(sitAndGo[0]->buyin, 250);
    EXPECT_EQ(sitAndGo[0]->rakeX, 25);
    EXPECT_EQ(sitAndGo[1]->prizeOnLeave, (std::vector<double>{50, 30, 20}));
    const auto bracelets = parseBraceletManagers(response["braceletManagers"]);
    ASSERT_EQ(bracelets.size(), 9u);
    EXPECT_TRUE(bracelets[0]->isFreeroll);
    EXPECT_EQ(bracelets[2]->round, 2);
    EXPECT_EQ(bracelets[2]->tournamentLevel, 1);
    EXPECT_EQ(bracelets[1]->prizeOnLeave.at(0)->ticket, "br1_r2");
    const auto config = parseManagersConfig(response["managers_config"]);
    ASSERT_EQ(config.size(), 5u);
    EXPECT_EQ(config.at("gold")->holdemTableVO->bankrollRange, 50);
    // This table has no big blind, and the record says so with NaN; a 0 could be taken for a real
    // amount.
    EXPECT_TRUE(std::isnan(config.at("gold")->defaultTableVO->bigBlind));

    EXPECT_EQ(parseUserLevels(response["levels"]).at(1)->points, 300);
    EXPECT_EQ(parseStatuses(response["statusConfig"]).at(1)->ticket, "br1_r0");
    EXPECT_EQ(parseHourlyBonus(response["bonuses"]["hourly_bonus"])->time_per_step, 900);
    const auto dailyBonus = parseDailyBonus(response["bonuses"]["daily_bonus"]);
    EXPECT_EQ(dailyBonus->pushTexts.size(), 3u);
    ASSERT_EQ(dailyBonus->config.size(), 7u);
    EXPECT_EQ(dailyBonus->config[1]->amount, 1000);
    EXPECT_EQ(parseVipConfigs(response["vipConfig"])->getConfigById(2)->subscriptionId, 402);

    EXPECT_EQ(parseFreeChips(response["freeChips"]).at(0)->type, "fbConnect");
    EXPECT_EQ(parseCollectAll(response["collectAll"])->amount, 5000);
    EXPECT_EQ(parseFbConnect(response["fbconnect"])->defaultPrise, 5000);
    EXPECT_EQ(parseRequests(response["requests"]).size(), 0u);
    EXPECT_EQ(parseAvatars(response["allAvatars"]).at(0)->priceChips, 1000);
    EXPECT_EQ(parseFlashParams(response["user"]["flash_params"])->data.size(), 0u);
    EXPECT_EQ(parseUserTableGifts(response["user_table_gifts"])->data["bar"][1], Value("lucky_pint"));
    const auto gifts = parseTableGifts(response["table_gifts"]);
    // Compared with the source's own length, so gifts may be added to the data without touching
    // this line, while a dropped gift is still noticed.
    ASSERT_EQ(gifts.size(), response["table_gifts"].size());
    EXPECT_EQ(gifts[0]->id, "cheers");

    const auto journey = parseJourneyMission(response["mission"]);
    EXPECT_EQ(journey->newStarAward, 10000);
    EXPECT_EQ(journey->subMissionVO->ident, "games");
    EXPECT_EQ(journey->subMissionVO->priceServiceId, 301);
    EXPECT_EQ(parseJackpot(response["jackpot"])->initValue, 1000000);
    // The list is indexed by combination number. Nothing pays at 0, so the eight prizes stand at 1
    // to 8 and the list has nine entries.
    EXPECT_EQ(parsePaytable(response["paytable"])->winsSimpleList,
              (std::vector<int>{0, 500, 1000, 2500, 4000, 7500, 12500, 25000, 50000}));
    const auto gacha = parseGachaCollection(store["gacha"]);
    EXPECT_EQ(gacha->serviceIds, (std::vector<int>{601, 602, 603}));
    EXPECT_EQ(gacha->gachaVOs.at(1)->gachaId, "witch");
    EXPECT_EQ(gacha->gachasConfig.at(2)->id, "haunted_house");
    EXPECT_EQ(gacha->reward->chips, 500000);

    const auto offers = parseStore(store);
    // Each price in the data must become a record; the entries read below rely on the order being
    // kept.
    ASSERT_EQ(offers->priceVOs.size(), store["prices"].size());
    EXPECT_EQ(offers->priceVOs[1]->price, 4.99);
    EXPECT_EQ(offers->priceVOs[1]->bonus, 0.1);
    EXPECT_EQ(offers->priceVOs[1]->statusPoints, 50);
    EXPECT_FALSE(offers->promoVO);
    const auto event = parseDailyEvent(store["gameEvent"]);
    EXPECT_EQ(event->choose, "0");
    ASSERT_EQ(event->easterDailyEventMissionItemVOs.size(), 3u);
    EXPECT_EQ(event->easterDailyEventMissionItemVOs[2]->id, "2");
    EXPECT_EQ(event->missionsReward->chips, 5000);
    // The reward gives chips only, and what it does not give is NaN, not zero.
    EXPECT_TRUE(std::isnan(event->missionsReward->vip));
}

// An empty list is what the server sends for an empty object.
TEST_F(RecordsTest, AnEmptyObjectGivesDefaultsOrFailsTheRecord) {
    // One row for each parser: its name for the failure message, the call, and whether an empty
    // record must throw. The parsers return different types, which std::function<void(...)> lets
    // the table ignore.
    struct Case {
        const char* name;
        std::function<void(const Value&)> parse;
        bool fails;
    };
    // These parsers take more than the data, and a default argument is lost when a function is
    // passed by pointer, so small lambdas bring them to the common signature.
    const auto attributes = [](const Value& data) { parseRequest(data, 0); };
    const auto tip = [](const Value& data) { parseDealerTip("you", data); };
    const auto store = [](const Value& data) { parseStore(data); };
    for (const auto& [name, parse, fails] : {Case{"price", parsePrice, true},
                                             Case{"store", store, false},
                                             Case{"promo", parsePromo, false},
                                             Case{"trigger promo", parseTriggerPromo, false},
                                             Case{"promo catch", parsePromoCatch, false},
                                             Case{"promo inbox", parsePromoInbox, false},
                                             Case{"collect all", parseCollectAll, false},
                                             Case{"gift code", parseGiftCode, true},
                                             Case{"tables", parseTablesConfig, true},
                                             Case{"default table", parseDefaultTable, false},
                                             Case{"hourly bonus", parseHourlyBonus, false},
                                             Case{"daily bonus", parseDailyBonus, true},
                                             Case{"VIP levels", parseVipConfigs, false},
                                             Case{"gift", parseTableGift, false},
                                             Case{"tip", tip, false},
                                             Case{"daily event", parseDailyEvent, false},
                                             Case{"slot event", parseSlotEvent, false},
                                             Case{"customization", parseCustomization, false},
                                             Case{"journey", parseJourneyMission, true},
                                             Case{"mission", parseJourneySubMission, true},
                                             Case{"jackpot", parseJackpot, false},
                                             Case{"paytable", parsePaytable, false},
                                             Case{"gacha", parseGachaCollection, true},
                                             Case{"puzzle", parsePuzzle, false},
                                             Case{"request", attributes, true},
                                             Case{"attributes", parseRequestAttributes, false},
                                             Case{"friend", parseFriendProfile, false},
                                             Case{"leaderboard", parseLeaderboard, true},
                                             Case{"notice", parseNotice, false},
                                             Case{"notice popup", parseNoticePopup, false},
                                             Case{"error", parseResponseError, false},
                                             Case{"flags", parseFlashParams, false}}) {
        // All four forms must lead to the same outcome for a parser: if it throws on {}, it also
        // throws on [], null and 7.
        for (const char* empty : {"{}", "[]", "null", "7"}) {
            // Adds the parser and the input to a failure message, since all rows share the same
            // two checks.
            SCOPED_TRACE(std::string(name) + " " + empty);
            if (fails) EXPECT_ANY_THROW(parse(json(empty)));
            else EXPECT_NO_THROW(parse(json(empty)));
        }
    }
    // List parsers neither throw nor invent entries when they get something else. Sizes cannot be
    // negative, so a sum of 0 means that each list is empty.
    for (const char* noList : {"{}", "null", "7", "[]"}) {
        const Value data = json(noList);
        EXPECT_EQ(parsePrices(data).size() + parseManagers(data).size() + parseSngManagers(data).size() +
                      parseBraceletManagers(data).size() + parseStatuses(data).size() + parseRequests(data).size() +
                      parseAvatars(data).size() + parseManagersConfig(data).size(),
                  0u);
    }
}

TEST_F(RecordsTest, APriceTellsWhatItGives) {
    // Ids and prices come as text or as numbers: 1205 becomes "1205" and "9.99" becomes 9.99. USD
    // is the currency that is read. The record's own profit comes from the top level, so the 50 in
    // params does not replace 0.2, while vipDuration does come from params.
    const auto price = parsePrice(json(R"({"id":1205,"prices":{"USD":"9.99","EUR":8},"product":"packs","amount":1000,
        "bonus":null,"best":2,"subtype":2,"ownProfit":0.2,"params":{"profit":50,"vipDuration":2592000,"includes":
        [{"type":"spins","amount":10},{"type":"chips","amount":500,"bonus":1}]}})"));
    EXPECT_EQ(price->id, "1205");
    EXPECT_EQ(price->price, 9.99);
    EXPECT_EQ(price->bonus, 0);
    EXPECT_TRUE(price->subtype);
    EXPECT_EQ(price->ownProfit, 0.2);
    EXPECT_EQ(price->vipDuration, 2592000);
    // The entries of includes become attachments in the order sent, and their type is stored as
    // product.
    ASSERT_EQ(price->attachmentVOs.size(), 2u);
    EXPECT_EQ(price->attachmentVOs[1]->product, "chips");
    EXPECT_EQ(price->attachmentVOs[1]->bonus, 1);
    // The second entry has no params. The exception leaves parsePrices, so the good first entry is
    // lost with it.
    EXPECT_ANY_THROW(parsePrices(json(R"([{"prices":{},"params":{}},{"prices":{}}])")));  // one spoils the list
}

TEST_F(RecordsTest, ASpecialOfferGoesBeforeTheStoresOwn) {
    const Value data = json(R"({"prices":[{"prices":{},"params":{}},{"prices":{},"params":{"buyMenuSet":""}},
        {"prices":{},"params":{"buyMenuSet":"b"}}],
        "promo":{"type":"welcome_offer","name":"w1","date_to":20,"packs":3,"products":[]}})");
    const auto plain = parseStore(data);
    // The store's set is found in the params of its third price.
    EXPECT_EQ(plain->buyMenuSet, "b");
    EXPECT_EQ(plain->promoVO->priorityType, "NORMAL");
    // Two fields in one number: expires 20 and packs 3 give 20 * 10 + 3 = 203.
    EXPECT_EQ(plain->promoVO->expires * 10 + plain->promoVO->packs, 203);

    // A triggered offer passed as second argument takes the place of the promo in the data. Its
    // end is read from time, not date_to, and packs is 1 although 9 was sent: 30 * 10 + 1 = 301.
    const auto triggered = parseStore(data, json(R"({"type":"super_sale","name":"s1","time":30,"packs":9})"));
    EXPECT_EQ(triggered->promoVO->priorityType, "TRIGGER");
    EXPECT_EQ(triggered->promoVO->expires * 10 + triggered->promoVO->packs, 301);

    PromoVO other = *plain->promoVO;
    // Gives the copy the store's price list and still expects equality, whereas changing packs
    // from 3 to 4 is enough to break it. Comparing with null is allowed and gives false.
    other.priceVOs = plain->priceVOs;
    EXPECT_TRUE(plain->promoVO->equals(&other));
    other.packs = 4;
    EXPECT_FALSE(plain->promoVO->equals(&other));
    EXPECT_FALSE(plain->promoVO->equals(nullptr));
}

TEST_F(RecordsTest, AGiftCodeIsReadOnlyWhenItWasAccepted) {
    // The id lies one level down, in $id inside _id.
    const auto accepted = parseGiftCode(json(R"({"_id":{"$id":"g7"},"type":"chips","amount":500,"complete":1})"));
    EXPECT_EQ(accepted->id, "g7");
    EXPECT_TRUE(accepted->complete);
    // With a reason and no complete, type and amount stay unset although both were sent, so a
    // refused code cannot be shown as a gift.
    const auto refused = parseGiftCode(json(R"({"reason":3,"type":"chips","amount":500})"));
    EXPECT_EQ(refused->reason, 3);
    EXPECT_FALSE(refused->type);
    EXPECT_TRUE(std::isnan(refused->amount));
}

TEST_F(RecordsTest, LaterPrizesMoveUp) {
    // Places are read in the order 1, 2, 3, whatever the order in the data. Place 2 is missing, so
    // the 20 of place 3 moves to index 1, and place 4 is ignored.
    const Value data = json(R"([{"prize_on_leave":{"3":"20","1":50,"4":9},"round":1.9}])");
    EXPECT_EQ(parseSngManagers(data)[0]->prizeOnLeave, (std::vector<double>{50, 20}));
    // The only prize is for place 2 and therefore lands at index 0. The round 1.9 is cut to 1.
    const auto bracelet = parseBraceletManagers(json(R"([{"round":1.9,"prize_on_leave":{"2":{"goldbars":4}}}])"))[0];
    EXPECT_EQ(bracelet->round, 1);
    EXPECT_EQ(bracelet->prizeOnLeave.at(0)->goldBars, 4);
}

TEST_F(RecordsTest, TiersStandInTheirOrder) {
    const auto statuses =
        parseStatuses(json(R"([{"id":"diamond"},{"id":"bronze"},{"id":"x"},{"id":"gold"},{},{"id":"silver"}])"));
    Texts ids;
    for (const auto& status : statuses) ids.push_back(status->id.value_or("-"));
    EXPECT_EQ(ids, (Texts{"x", "-", "bronze", "silver", "gold", "diamond"}));
}

TEST_F(RecordsTest, ADailyEventWithoutParametersHasNumbers) {
    // No params at all and empty params are different cases: here profit is 0 and choose is an
    // empty text, while below profit is NaN and choose is not set.
    const auto without = parseDailyEvent(json(R"({"conditions":{},"type":"missionBurst"})"));
    EXPECT_EQ(without->profit, 0);
    EXPECT_EQ(without->choose, "");
    EXPECT_TRUE(std::isnan(without->pendingReward));
    // Conditions count as enabled only when they hold something: {} does not, [1] does.
    EXPECT_FALSE(without->conditionsEnabled);
    EXPECT_TRUE(without->isMissionBustLogic());

    const auto empty = parseDailyEvent(json(R"({"params":{},"conditions":[1],"type":"missions","view":"christmas"})"));
    EXPECT_TRUE(std::isnan(empty->profit));
    EXPECT_FALSE(empty->choose);
    EXPECT_TRUE(empty->conditionsEnabled);
    EXPECT_FALSE(empty->isMissionBustLogic());

    // Products may mix text and numbers and become ints, while chooseId goes the other way and
    // becomes text. remains is an object whose values are read as a list, so a is found at index
    // 0.
    const auto opened = parseDailyEvent(json(R"({"products":["7",8],"params":{"chooseId":2,"tablePosition":3},
        "boxResult":{"won":{"chips":5000},"remains":{"a":{"discount":10},"b":{"chips":1}}}})"));
    EXPECT_EQ(opened->choose, "2");
    EXPECT_EQ(opened->products, (std::vector<int>{7, 8}));
    EXPECT_EQ(opened->boxResult->won->chips, 5000);
    EXPECT_EQ(opened->boxResult->remains.at(0)->discount, 10);
    // Sent as payoutMultiplier but kept as payoutMultiplayer; the two spellings are not
    // interchangeable.
    EXPECT_EQ(parseSlotEvent(json(R"({"payoutMultiplier":3})"))->payoutMultiplayer, 3);
    EXPECT_EQ(parseCustomization(json(R"({"id":"wanted","buyLabelId":""})"))->customBuyMenuId, "wanted");
}

TEST_F(RecordsTest, TheJourneyHasTenStepsAStar) {
    const auto wins = [](int star, int step) {
        return parseJourneyMission(Value::map({{"starId", star}, {"stepId", step}, {"award", Value::map()}}))->wins;
    };
    // (2 - 1) * 10 + 3 - 1 = 12: the steps already done, not the one being played.
    EXPECT_EQ(wins(2, 3), 12);
    EXPECT_EQ(wins(4, 1), 30);
    // Stars start at 1 and steps run from 1 to 10. Anything else throws, because step 11 of star 1
    // would otherwise look like step 1 of star 2.
    for (const auto& [star, step] : {std::pair(0, 1), {1, 0}, {1, 11}}) EXPECT_ANY_THROW(wins(star, step));
}

TEST_F(RecordsTest, OnlyTheEightCombinationsPay) {
    const auto wins = [](const char* data) { return parsePaytable(json(data))->winsSimpleList; };
    // Each prize goes to the index named by its key, whatever the order sent, and the list ends at
    // the highest valid key.
    EXPECT_EQ(wins(R"({"2":10,"1":5,"3":20})"), (std::vector<int>{0, 5, 10, 20}));
    // Only key 3 is valid. 4000000000 does not fit a 32-bit int and must neither wrap round nor
    // stretch the list; keys 0 and -1 are dropped too, so index 0 stays 0.
    EXPECT_EQ(wins(R"({"3":20,"x":1,"4000000000":2,"0":3,"-1":4})"), (std::vector<int>{0, 0, 0, 20}));
}

TEST_F(RecordsTest, RequestsKeepTheirPlaceAndTheirNews) {
    // The first request has an empty list for its attributes, which is accepted and leaves it
    // without news.
    const auto requests = parseRequests(json(R"([{"id":5,"attributes":[]},{"id":"b","type":"share_system","collected":1,
        "attributes":{"amount":"50","place":2,"event_pub":{"title":"T","text_id":"t","image":"a.png","style":6,"gn":"9",
        "action":"level_up"}}}])"));
    ASSERT_EQ(requests.size(), 2u);
    EXPECT_EQ(requests[0]->id, "5");
    EXPECT_FALSE(requests[0]->attributesVO->eventPubVO);
    // orderId is the position in the answer, counted from zero, not something the server sends.
    EXPECT_EQ(requests[1]->orderId, 1);
    EXPECT_TRUE(requests[1]->collected);
    EXPECT_EQ(requests[1]->attributesVO->amount, 50);
    const auto& news = *requests[1]->attributesVO->eventPubVO;
    // Four fields joined into one text, so a single comparison covers them all.
    EXPECT_EQ(*news.title + *news.textId + *news.image + std::to_string(news.style), "Tta.png6");
    // The gn sent as text is not taken over, and the action comes out empty although one was sent.
    EXPECT_FALSE(news.gn);
    EXPECT_EQ(news.action, "");
}

TEST_F(RecordsTest, AFriendMayLackAlmostEverything) {
    const auto full = parseFriendProfile(json(R"({"userId":7,"status":1,"type":"fb","profile":{"first_name":"Bo",
        "sm_star":2,"sm_step":3,"last_game":"x","lastlog":90,"online":true,"croupiers_user":4,
        "payload":{"vipExpiration":99}}})"));
    // The missing last name adds nothing to the joined text, so it must be an empty string and not
    // a placeholder.
    EXPECT_EQ(full->userId + full->firstName + full->lastName + full->type, "7Bofb");
    // The same rule as for the mission, 10 + 3 - 1 = 12, taken from sm_star and sm_step.
    EXPECT_EQ(full->smWins, 12);
    // A last_game that is not a number becomes 0.
    EXPECT_EQ(full->lastGame, 0);
    EXPECT_EQ(full->vipExpiration, 99);
    const auto lost = parseFriendProfile(json(R"({"profile":{"sm_star":1,"sm_step":11}})"));
    // Step 11 is out of range, but here it gives -1 instead of an exception, so one friend's odd
    // data does not cost the whole profile.
    EXPECT_EQ(lost->smWins, -1);
    EXPECT_EQ(lost->vipExpiration, 0);
}

TEST_F(RecordsTest, TheLeaderboardHasTwoDays) {
    // Ratings come as an object or as a list, and both are read into a list. Days may be empty,
    // and your may be an empty list.
    const auto board = parseLeaderboard(json(R"({"handsWon":{"today":{},"yesterday":{"your":[]}},"biggestWin":{
        "today":{"endDay":50,"bonus":{"1":5000},"ratings":{"a":{"place":1,"rating":900},"b":{"place":2}}},
        "yesterday":{"players":3,"your":{"prevPosition":2,"rating":70},"ratings":[{"socId":"s"}]}},
        "braceletsWon":[{"rating":null},{"rating":{"bracelets":2,"goldbars":3}}]})"));
    EXPECT_EQ(board->biggestWin->todayLeadersVO->ratingVOs.at(0)->rating, 900);
    EXPECT_EQ(board->biggestWin->todayLeadersVO->ratingVOs.at(1)->place, 2);
    // Comes from prevPosition inside your, not from the ratings.
    EXPECT_EQ(board->biggestWin->yesterdayLeadersVO->yourPreviousPosition, 2);
    EXPECT_TRUE(board->handsWon->todayLeadersVO->ratingVOs.empty());
    // braceletsWon is a plain list without days. A null rating counts as 0 bracelets, and a rating
    // here is an object with its own counts, not a number.
    EXPECT_EQ(board->braceletsWon.at(0)->bracelets, 0);
    EXPECT_EQ(board->braceletsWon.at(1)->goldBars, 3);
}

// Ids of gifts come from other players.
TEST_F(RecordsTest, AGiftsPictureStaysInItsFolder) {
    // Characters with a meaning in an address are escaped, so the id stays one file name between
    // "gift_" and ".png". An id that climbs out of the folder gives no address at all.
    const auto pictureOf = [](const char* id) { return inject<UrlFactory>()->getGiftImageUrl(id); };
    EXPECT_EQ(pictureOf("a b?c"), "http://poker.invalid/gifts/gift_a%20b%3Fc.png");
    EXPECT_EQ(pictureOf("/../../x"), "");
    // The fraction is dropped, and the value is larger than 2147483647, so lifeTime needs more
    // than a 32-bit int.
    EXPECT_EQ(parseTableGift(json(R"({"lifeTime":4102444800.5})"))->lifeTime, 4102444800);  // beyond 2038
}

}  // namespace recordsTest
