/*
 * Plays through the popups that hand out or sell something during an event: the gift boxes, the
 * chest, the contest and the ladder. A test puts an event into the model, prepares the server's
 * next answer and opens the popup. The answer runs through the real processor and changes the
 * event, and the popup has to follow. The checks read the shown texts, the requested paths, the
 * remembered flags and the popups asked for.
 */
#include "poker/events/EventsWorld.h"
#include "poker/events/boxes/ChristmasDailyEventRewardMediator.h"
#include "poker/events/chest/GachaDailyEventMediator.h"
#include "poker/events/missions/MissionsDailyEventMediator.h"
#include "poker/events/rewards/DailyEventRewardMediator.h"
#include "poker/events/simple/FoolsDayDailyEventPopup.h"
#include "poker/events/simple/LadderDailyEventPopup.h"

namespace poker::chestAndBoxesTest {
namespace {

struct ChestAndBoxesTest : EventsWorld {
    ChestAndBoxesTest() {
        inject<ServerConnector>()->dataHandler = on(answers.get(), &ServerAnswerProcessor::process);
        Records<PokerPriceVO> prices;
        // The first product fills the chest by 10 and the second by 20. The events also name
        // product 999, which has no price here, to leave a gap in the middle of the list.
        for (const int id : {701, 702}) {
            const auto price = std::make_shared<PokerPriceVO>();
            price->id = std::to_string(id), price->price = 1.99, price->amount = 55000;
            price->fillsChest = 10.0 * (id - 700), price->statusPoints = 20;
            prices.push_back(price);
        }
        model->storeVO = std::make_shared<const StoreVO>(prices, nullptr);
    }
    // Wraps a piece of JSON into a successful answer about the event. The text before it ends with
    // a comma, so the piece must start with a key and bring no outer braces; the four at the end
    // close the event, the store, the response and the whole.
    void answer(const char* changes) {
        server->answer =
            R"({"success":true,"response":{"store_v2":{"gameEvent":{"id":"1","name":"spring","image_id":"spring_1",)"
            R"("isEnabled":true,"date_to":9999,)" +
            std::string(changes) + "}}}}";
    }
    static std::vector<Ref<kit::Button>> boxes() { return buttons("CHOOSE_ITEM_BUTTON_STYLE"); }
    const Ref<ServerAnswerProcessor> answers = inject<ServerAnswerProcessor>();
};

TEST_F(ChestAndBoxesTest, OneBoxIsTakenAndAllAreShown) {
    begin(R"({"type":"missions","view":"christmas","params":{"pendingBox":true}})");
    open<MissionsDailyEventMediator>(CHRISTMAS_LOOK, params);
    advance(1000);
    EXPECT_EQ(popups->opened, "daily-event-reward-popup ");

    answer(R"("boxResult":{"won":{"chips":5000},"remains":[{"chips":1000,"discount":10},{"chips":2000}]})");
    // Forgets the requests made so far, so that the count below covers just this popup.
    server->paths.clear();
    open<ChristmasDailyEventRewardMediator>(params);
    const auto closedBoxes = boxes();
    ASSERT_EQ(closedBoxes.size(), 3u);
    EXPECT_FALSE(button("Continue"));
    closedBoxes[1]->trigger();
    EXPECT_TRUE(boxes().empty());
    advance(1500);
    EXPECT_EQ(std::ranges::count(server->paths, "/gameEvent/openBox"), 1);
    // The second box was clicked, so the 5,000 that were won stand between the two remaining
    // gifts, whichever box the server had in mind.
    EXPECT_TRUE(sees("2,000|CHIPS|5,000|CHIPS|1,000|CHIPS|+10%")) << shownTexts();
    // Empties the diary, so that the last check hears what Continue alone has caused.
    closed();
    press("Continue");
    EXPECT_EQ(closed(), "hide-view ");
}

// The request fails, so there is no gift to show. After a long wait the player must still get a
// button to leave.
TEST_F(ChestAndBoxesTest, WithoutAResultThereIsStillAWayOut) {
    begin(R"({"type":"missions","view":"christmas"})");
    open<ChristmasDailyEventRewardMediator>(params);
    server->answer = R"({"success":false})";
    boxes().at(0)->trigger();
    advance(60000);
    EXPECT_TRUE(button("Continue"));
}

TEST_F(ChestAndBoxesTest, TheChestGrowsOnlyAfterItWasOpened) {
    const auto event = [](int step, const char* chest) {
        return R"({"type":"gacha","products":[701,999,702],"event_step":)" + std::to_string(step) +
               R"(,"params":{"chestType":")" + chest + R"(","pendingReward":60000,"extraReward":12000}})";
    };
    // These are the bonuses remembered from before, in the order of the products. Until the chest
    // is opened the popup shows the old 5 and not the 10 from the current price.
    inject<FlashParamsService>()->setFlashParams(Value::map({{"fillsChests", Value::list({5, 0, 7})}}));
    begin(event(4, "rare").c_str());
    open<GachaDailyEventMediator>(params);
    EXPECT_TRUE(sees("+5")) << shownTexts();
    EXPECT_FALSE(sees("+10")) << "an old bonus, and the item without a price is not there";
    advance(1000);
    EXPECT_EQ(popups->opened, "daily-event-reward-popup ");

    open<DailyEventRewardMediator>(params);
    advance(1500);
    // The extra part is contained in the pending reward: 60,000 less 12,000 leaves 48,000.
    EXPECT_TRUE(sees("48,000|12,000")) << shownTexts();
    server->paths.clear();
    press("Collect");
    EXPECT_EQ(server->paths.at(0), "/gameEvent/openChest");
    EXPECT_TRUE(sees("+10")) << shownTexts();
    // The remembered entry is made of the event's name and its step, here spring and 4.
    EXPECT_NE(flag("HAS_ANIMATED_LIST").write().find("springanimation4"), std::string::npos);
}

TEST_F(ChestAndBoxesTest, SellsOneThingAtATimeAndRemembersTheChest) {
    begin(R"({"type":"gacha","products":[701,999,702],"event_step":2})");
    open<GachaDailyEventMediator>(params);
    const auto buy = button("BUY $1.99");
    ASSERT_TRUE(buy);
    buy->trigger();
    EXPECT_FALSE(buy->isEnabled());
    // One bonus is kept for each product, with 0 for the one without a price, so that the
    // positions still match the event's list.
    EXPECT_EQ(flag("fillsChests"), Value::list({10, 0, 20}));
    inject<StoreSystem>()->emit(StoreSystemEventType::PAYMENT_COMPLETED, true);
    EXPECT_TRUE(buy->isEnabled());
}

TEST_F(ChestAndBoxesTest, TheChestIsNotForSaleWithoutItsEvent) {
    begin(R"({"type":"gacha","products":[701,999,702],"event_step":2})");
    open<GachaDailyEventMediator>(params);
    const auto buy = button("BUY $1.99");
    model->dailyEventVO = nullptr;
    EXPECT_EQ(closed(), "hide-view ");
    // The button is still held by the test after its event has gone. There is nothing to expect
    // from the click except that it does not crash.
    buy->trigger();
}

TEST_F(ChestAndBoxesTest, TheContestShowsTheLatestFigures) {
    begin(R"({"type":"tableReward","params":{"chipsBalance":1}})");
    // Prepared after the event has begun, so the new figures can reach the popup only through an
    // answer that is processed while it opens.
    answer(R"("type":"tableReward","params":{"chipsBalance":-2500,"chipsReward":100,"tablePosition":3})");
    open<FoolsDayDailyEventMediator>(params);
    EXPECT_TRUE(sees("GAME RESULT|-2,500|REWARD|100")) << shownTexts();
    press("Buy Chips");
    EXPECT_EQ(popups->read(), "buy-chips-popup:btn_click_game_event ");
}

TEST_F(ChestAndBoxesTest, TheLadderTellsHowItWasLeft) {
    begin(R"({"type":"ladder","event_step":2})");
    inject<TempModel>()->hasBuyComplete = true;
    // The first round leaves by the button, the second, with an empty name, by the close event.
    // Analytics must tell the two apart, as null and as close.
    for (const auto& [name, event] : {std::pair("Return to Lobby", "null"), {"", "\"close\""}}) {
        pictures->names.clear();
        const auto popup = open<LadderDailyEventMediator>(params);
        EXPECT_EQ(pictures->names.contains("1.png"), *name != 0) << "climbs only the first time";
        diary->readTracked();
        if (*name) press(name);
        else popup->view()->emit(kit::CLOSE);
        EXPECT_NE(diary->readTracked().find(R"(game_event_popup_close_handler{"event":)" + std::string(event)),
                  std::string::npos);
        EXPECT_EQ(closed(), "hide-view ");
    }
    EXPECT_FALSE(inject<TempModel>()->hasBuyComplete);
}

// An event of the same type replaces the old one without closing the popup. For step 6 it loads
// the pictures of steps 5 and 6, and it remembers the new name.
TEST_F(ChestAndBoxesTest, TheNextLadderStandsInTheSamePopup) {
    begin(R"({"type":"ladder","event_step":2})");
    open<LadderDailyEventMediator>(params);
    pictures->names.clear();
    send(R"({"id":"2","name":"summer","type":"ladder","event_step":6})");
    EXPECT_EQ(closed(), "");
    EXPECT_TRUE(pictures->names.contains("5.png") && pictures->names.contains("6.png"));
    EXPECT_NE(flag("HAS_ANIMATED_LIST").write().find("summer"), std::string::npos);
}

}  // namespace
}  // namespace poker::chestAndBoxesTest
