/*
 * Checks the plain event popups: choosing a side, the texts and pictures shown, the ways out, the
 * sale of a product and the opening through the popup manager. Most tests give begin() an event as
 * JSON, open a mediator on it and then press buttons or send a newer event. The outcome is read
 * from the shown texts, the server's record and the diary, which has to be read once beforehand
 * where older entries would get in the way.
 */
#include "poker/events/EventsWorld.h"
#include "poker/events/simple/DailyEventBuyNowPopup.h"
#include "poker/events/simple/DailyEventMediator.h"
#include "poker/popups/PopupDefinitions.h"

namespace poker::simpleEventsTest {
namespace {

struct SimpleEventsTest : EventsWorld {
    bool shows(std::string_view picture) const { return pictures->names.contains(std::string(picture) + ".png"); }
};

// A chooseId of "0" means no choice yet, so both sides are offered. Once "2" is chosen, only the
// other side keeps its button.
TEST_F(SimpleEventsTest, ThePlayerChoosesASideAndMayChangeHisMind) {
    const auto choice = [](const char* id) {
        return R"({"params":{"displayChoose":true,"chooseId":")" + std::string(id) + R"("}})";
    };
    begin(choice("0").c_str());
    open<DailyEventMediator>(DEFAULT_LOOK, params);
    // Looked up afresh at each call, because the server's answer changes which buttons there are.
    const auto sides = [] { return buttons("CHOOSE_ITEM_BUTTON_STYLE"); };
    ASSERT_EQ(sides().size(), 2u);
    const auto answers = inject<ServerAnswerProcessor>();
    // Without this handler the answer would not be processed, and the popup would not learn of the
    // new choice.
    inject<ServerConnector>()->dataHandler = on(answers.get(), &ServerAnswerProcessor::process);
    server->paths.clear();
    server->answer = R"({"success":true,"response":{"store_v2":{"gameEvent":{"id":"1","date_to":9999,"isEnabled":true,)"
                     R"("params":{"displayChoose":true,"chooseId":"2"}}}}})";
    sides()[1]->trigger();
    advance(100);
    EXPECT_EQ(server->paths, std::vector<std::string>{"/gameEvent/choose"});
    EXPECT_EQ(server->params()["chooseId"], Value("2"));
    EXPECT_EQ(server->params()["eventId"], Value("1"));
    EXPECT_EQ(sides().size(), 1u);  // the other one
}

// The 7507 seconds are 2 * 3600 + 5 * 60 + 7, shown as 02:05:07 in one look and as 125:07, in
// minutes, in the other. The chosen side's picture appears for the running event but not for the
// disabled one, though both name side 2.
TEST_F(SimpleEventsTest, TellsTheTimeTheStateAndThePrize) {
    struct Case {
        const DailyEventLook& look;
        const char* event;
        std::string_view texts, picture;
    };
    for (const Case& c :
         {Case{DEFAULT_LOOK, R"({"hasState":true,"params":{"chooseId":"2","displayChips":true,"chipsAmount":1000000}})",
               "Prize pool:|1,000,000 chips|Time left:|02:05:07|Status:|Active", "event_popup_bg2"},
          Case{DEFAULT_LOOK, R"({"isEnabled":false,"params":{"chooseId":"2"}})", "Status:|Not Active",
               "event_popup_bg"},
          Case{DEFAULT_LOOK, R"({"hasState":true,"params":{"chooseId":"0"}})", "Status:|Active", "event_popup_bg"},
          Case{BURST_LOOK, "{}", "125:07", "event_popup_bg"}}) {
        // A picture loaded for an earlier case must not count for this one; for the same reason
        // the old view is removed at the end of the loop.
        pictures->names.clear();
        begin(c.event, 7507);
        const auto popup = open<DailyEventMediator>(c.look, params);
        EXPECT_TRUE(sees(c.texts)) << shownTexts();
        EXPECT_TRUE(shows(c.picture)) << c.picture;
        const auto view = popup->view();
        popup->free();
        view->removeFromParent(true);
    }
}

TEST_F(SimpleEventsTest, LeadsToTheMenuOrBackToTheLobby) {
    begin("{}");
    open<DailyEventMediator>(DEFAULT_LOOK, params);
    // Empties the tracking record of what the opening wrote.
    diary->readTracked();
    press("Buy Chips");
    // Only the event's name, 23 characters long, is compared; its parameters are left open.
    EXPECT_EQ(diary->readTracked().substr(0, 23), "buy_menu_open_btn_click");
    EXPECT_EQ(closed(), "hide-view ");
    open<DailyEventMediator>(DEFAULT_LOOK, params);
    EXPECT_EQ(diary->readTracked(),
              R"(game_event_popup_open_event{"status_game_event":"enabled","target_action_presence":false,)"
              R"("time_left":3600,"login_count":null,"reason":"btn_click_game_event"})"
              "\n");
    send(R"({"id":"2"})");  // has a popup of its own
    EXPECT_EQ(closed(), "hide-view ");
}

// The button stays disabled while the store lacks the product. The event names it by the number 7
// and the price by the text "7", and the two must match.
TEST_F(SimpleEventsTest, SellsOnlyWhatTheStoreHas) {
    begin(R"({"type":"buyNow","params":{"productId":7}})");
    const auto popup = open<DailyEventBuyNowMediator>(params);
    EXPECT_FALSE(button("Buy Now")->isEnabled());
    const auto price = std::make_shared<PokerPriceVO>();
    price->id = "7", price->price = 4.99;
    model->storeVO = std::make_shared<const StoreVO>(Records<PokerPriceVO>{price}, nullptr);
    // The store was filled while the popup was open; this event gives the popup the occasion to
    // look for its price again.
    Context::eventDispatcher().emit(GlobalEvents::CLOSE_BUY_COMPLETE_POPUP);
    press("Buy Now");
    EXPECT_EQ(inject<StoreSystem>()->reason, "daily_event_buy_now");
    EXPECT_EQ(closed(), "hide-view ");
}

// A popup may come in its turn when its event is long gone.
TEST_F(SimpleEventsTest, WithoutAnEventNothingOpens) {
    // A real manager in place of the recording one, since the refusal to open is what is tested.
    const auto real = make<PopupManager>();
    for (const auto type : {"daily-event-popup", "daily-event-reward-popup"}) {
        real->addRequest(type, params);
        EXPECT_FALSE(real->isOpenPopup()) << type;
    }
    // An unknown type still gets a popup, so a missing event is the reason for the refusals above.
    begin(R"({"type":"anything"})");
    real->addRequest("daily-event-popup", params);
    EXPECT_TRUE(real->isOpenPopup("daily-event-popup"));
}

}  // namespace
}  // namespace poker::simpleEventsTest
