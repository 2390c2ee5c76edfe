// The three notices that slide over the table.
#include "SlowLoader.h"
#include "poker/core/GlobalEvents.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/model/records/Notices.h"
#include "poker/panel/notices/NotificationBlindsUpLayerMediator.h"
#include "poker/panel/notices/NotificationLayerMediator.h"
#include "poker/panel/notices/NotificationPromoLayerMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/store/StoreSystem.h"
#include "poker/table/hand/EventPubDispatcher.h"
#include "poker/tableview/TableScreenWorld.h"

namespace poker::noticesTest {
namespace {

using namespace frames;

// The loader keeps each request together with its handler, so a notice gets its picture when a
// test calls givePicture() and not before. The fakes go into the injector before a channel is
// opened, since the channels reach their services through it.
struct NoticesTest : TableScreenWorld {
    struct Journey : ServiceUpdateJourneyMission {
        // Each duration is followed by a space, so 3500 and then 0 read as "3500 0 ".
        void onShowNotificationJourneyMissionVO(double ms) override { calls += base::numberText(ms) + " "; }
        std::string calls;
    };
    struct Store : StoreSystem {
        // A purchase becomes the price id, the reason and the second of the decision: price 31
        // bought after a fold at second 3 reads "31 fold 3;".
        void buy(const Ref<const PokerPriceVO>& price, const std::string& why, const Value& more) override {
            bought += *price->id + " " + why + " " + *base::text(more, "decision_second") + ";";
        }
        std::string bought;
    };

    NoticesTest() {
        injector->map<ICoreLoaderFacade>(loader);
        injector->map<ServiceUpdateJourneyMission>(journey);
        injector->map<StoreSystem>(store);
        for (const char* id : {"notification/iPhone/bg1", "notification/iPhone/bg2", "notification/iPhone/bg3",
                               "notification/iPhone/bg-sj-gold", "promo-notification/iPhone/bg"})
            addTexture(*inject<AssetsProxy>(), id, 46, 146, 0xFF404040);
        // The question before a move is switched on here. InvitesToAnotherTable merges "false"
        // over it to get the move without a question.
        inject<FlashVars>()->merge(Value::map({{"event_pub_images", "http://cdn/pub"},
                                               {"promo_notification_images", "http://cdn/promo"},
                                               {"blinds_up_hint_show_question", true}}));
        inject<ITrackingService>()->add(diary);
        // Eleven letters are more than a notice prints: the expected texts hold the first eight
        // and an ellipsis, "Maximili…".
        model->firstName = "Maximiliano";
        session->restoreTable("m1", "c1");
        // Taken after restoreTable(), so that it is the table of the restored session.
        // NewsWaitForTheirHand emits START on it directly.
        table = session->currentCroupier()->table();
    }
    template <class Channel> Ref<Channel> open() {
        const auto channel = make<Channel>();
        stage->addChild(channel->view());
        return channel;
    }
    static Ref<const EventPubVO> pub(int style, const Text& hand = "", const Value& userData = {},
                                     const std::string& title = "News") {
        return std::make_shared<const EventPubVO>(EventPubVO{title, "Text", {}, "a.png", style, hand, userData, ""});
    }
    void givePicture() {
        // The loop runs over a copy, because a handler may change the list of requests while it is
        // being called.
        for (const auto& [url, handler] : std::vector(loader->asked)) handler(make<gpu::Bitmap>(112, 112, 0xFFFFFFFF));
        advance(20);
    }
    void tap(double x, double y) const {
        // Nothing happens when the topmost object at the point is not itself a button, so a tap
        // beside a notice or after it has gone is harmless.
        if (auto* button = dynamic_cast<kit::Button*>(stage->hitTest({x, y}))) button->trigger();
    }

    // These three are built before the constructor body runs, which is where they are mapped.
    const Ref<SlowLoader> loader = make<SlowLoader>();
    const Ref<Journey> journey = make<Journey>();
    const Ref<Store> store = make<Store>();
    Ref<TableEntity> table;
};

TEST_F(NoticesTest, NewsWaitForTheirHand) {
    const auto channel = open<NotificationLayerMediator>();
    say("c1", snapshot("wait", seat("you", 4, 5000)));
    say("c1", start());  // hand 13
    say("c1", move("bet", "p2", 50, 4950));
    // The bet and the flop take the hand past its beginning. News set from now on has to wait for
    // the next START.
    say("c1", frame("flop", R"("board":["Ah","Kd","2c"],"pots":[])"));
    ASSERT_NE(table->gameState(), GameState::START_GAME);

    struct Case {
        Ref<const EventPubVO> pub;
        bool isShown;
    };
    // The hand is number 13, so news for "13" passes and news for "12" does not, nor does news
    // whose hand is a default Text. Styles 7, 9 and -1 are not for this channel; 7 belongs to the
    // blinds-up one.
    for (const auto& [news, isShown] :
         {Case{pub(1), true}, Case{pub(0, "13"), true}, Case{pub(6, "12"), false}, Case{pub(1, {}), false},
          Case{pub(7), false}, Case{pub(9), false}, Case{pub(-1), false}}) {
        model->eventPubVO = news;
        advance(20);
        EXPECT_TRUE(loader->asked.empty()) << news->style;
        // Announces a start without playing another hand. A request for a picture is the sign that
        // the news was accepted.
        table->emit(TableToViewEvent::START);
        advance(20);
        EXPECT_EQ(loader->asked.size(), isShown ? 1u : 0u) << news->style;
        // Each case counts its requests from zero, and the handler dropped here never puts an
        // earlier notice on the table.
        loader->asked.clear();
    }

    // The model holds one piece of news: the second replaces the first before START comes, so one
    // picture is asked for and one notice shown.
    model->eventPubVO = pub(1, "", {}, "First");
    model->eventPubVO = pub(2, "", {}, "Second");
    table->emit(TableToViewEvent::START);
    advance(20);
    EXPECT_EQ(loader->asked.size(), 1u);
    givePicture();
    EXPECT_EQ(shownTexts(), "SECOND|Text|");

    say("c1", start());  // nobody has acted yet
    // The hand has just begun, so news for hand 13 goes out without another START.
    model->eventPubVO = pub(1, "13", {}, "At once");
    advance(20);
    givePicture();
    EXPECT_EQ(shownTexts(), "AT ONCE|Text|");
}

TEST_F(NoticesTest, SlidesInStaysAndLeaves) {
    const auto channel = open<NotificationLayerMediator>();
    say("c1", snapshot("wait", seat("you", 4, 5000)));
    say("c1", start());
    const auto notice = find<NotificationView>().front();
    const auto& rest = inject<IPositions>()->notificationDisplayInfo;
    // Leaves the picture outstanding; a test that wants to see the notice calls givePicture()
    // afterwards.
    const auto show = [&](std::string_view title) {
        model->eventPubVO = pub(1, "", {}, std::string(title));
        advance(20);
    };
    diary->listen(*bus, GlobalEvents::SHOW_NOTIFICATION);

    // News that meets an open popup is dropped and not kept for later: no request and no event,
    // though the journey mission is still told 3500 ms.
    popups->isOpen = true;
    show("Lost");
    EXPECT_TRUE(loader->asked.empty());
    EXPECT_EQ(diary->read(), "");
    EXPECT_EQ(journey->calls, "3500 ");
    popups->isOpen = false;

    show("One");
    // The event goes out when the news is accepted, while the notice itself stays hidden until its
    // picture is there.
    EXPECT_EQ(diary->read(), "SHOW_NOTIFICATION ");
    EXPECT_FALSE(notice->visible());
    givePicture();
    // Just 20 ms after the picture the notice is still more than 50 above its resting place; 450
    // ms later it has arrived.
    EXPECT_LT(notice->y(), rest.y - 50);
    advance(450);
    EXPECT_EQ(notice->x(), rest.x);
    EXPECT_EQ(notice->y(), rest.y);
    EXPECT_EQ(notice->width(), rest.extra.width);

    show("Two");
    advance(2500);
    EXPECT_EQ(shownTexts(), "ONE|Text|");  // until the next picture is there
    // The picture makes the new notice replace the old one and slide in from above again.
    givePicture();
    EXPECT_EQ(shownTexts(), "TWO|Text|");
    EXPECT_LT(notice->y(), rest.y - 50);
    // At 3420 ms after its picture the notice still rests; at 4020 ms it is on its way out to the
    // right.
    advance(3400);
    EXPECT_EQ(notice->x(), rest.x);
    advance(600);
    EXPECT_GT(notice->x(), rest.x);
    // The new notice has to stop the leaving of the old one. If that movement ran on, it would
    // carry "Three" off the table within the second that follows.
    show("Three");  // while the one before leaves
    givePicture();
    advance(1000);
    EXPECT_TRUE(notice->visible());
    EXPECT_EQ(notice->x(), rest.x);

    // About a second after its picture the notice would still rest for a while, so its being gone
    // 1100 ms later is the work of the tap.
    tap(rest.x + 300, rest.y + 60);
    advance(1100);
    EXPECT_FALSE(notice->visible());

    show("Four");
    givePicture();
    // Waiting for a picture must not hold the notice before it: "Four" leaves on time.
    show("Five");  // whose picture never comes
    advance(4200);
    EXPECT_FALSE(notice->visible());
    show("Six");
    // Nobody answered "Six", yet its request is gone after 3120 ms: the wait for a picture has an
    // end.
    advance(3100);
    EXPECT_TRUE(loader->asked.empty());

    journey->calls.clear();
    show("Seven");
    // Closing takes back the announced 3500 ms by sending 0. The picture that comes afterwards
    // must find a channel that can ignore it, and later news is no longer asked for.
    channel->free();
    EXPECT_EQ(journey->calls, "3500 0 ");
    givePicture();
    loader->asked.clear();
    model->eventPubVO = pub(1);
    advance(5000);
    EXPECT_TRUE(loader->asked.empty());
}

TEST_F(NoticesTest, TellsLevelsAndNewBlinds) {
    const auto channel = open<NotificationLayerMediator>();
    say("c1", snapshot("wait", seat("you", 4, 5000)));
    say("c1", start());
    UserLevelVO level;
    level.id = 12, level.statusPoints = 1500;
    model->userLevelVOs = {std::make_shared<const UserLevelVO>(level)};
    // Level 12 has a record with 1500 points and gets a third line. Level 13 has no record, so
    // that line is left out.
    for (const auto& [number, texts] :
         {std::pair{12, "LEVEL 12 REACHED!|Find free bonus in your inbox!|+ 1,500 Status Points|"},
          std::pair{13, "LEVEL 13 REACHED!|Find free bonus in your inbox!|"}}) {
        model->eventPubVO = std::make_shared<const EventPubVO>(
            EventPubVO{"", "", "level_up", "a.png", 1, "", Value::map({{"level", number}}), "level_up"});
        advance(20);
        givePicture();
        EXPECT_EQ(shownTexts(), texts);
    }

    // These notices come from a table frame and not from eventPubVO. Blinds of 5000 and 10000 are
    // written in full, 50000 and 100000 are shortened to 50K and 100K.
    for (const auto& [small, big, text] :
         {std::tuple{5000, 10000, "5,000 / 10,000"}, std::tuple{50000, 100000, "50K / 100K"}}) {
        say("c1", frame("blinds_change", R"("info":{"type":"sng","sb":)" + std::to_string(small) + R"(,"bb":)" +
                                             std::to_string(big) + "}"));
        advance(20);
        givePicture();
        EXPECT_EQ(shownTexts(), "Blinds are now|" + std::string(text) + "|");
    }
}

TEST_F(NoticesTest, OffersAPurchaseAfterAFold) {
    const auto channel = open<NotificationPromoLayerMediator>();
    const auto fold = [&] {
        bus->emit(GlobalEvents::PLAYER_FOLDER_FOR_SHOW_PROMO_NOTIFICATION);
        advance(20);
    };
    // An offer without prices is passed over silently: the fold is not even tracked.
    model->promoCatchVO = std::make_shared<const PromoCatchVO>();
    fold();  // without anything to buy
    EXPECT_EQ(diary->tracked, "");

    PokerPriceVO price;
    price.id = "31", price.product = "chips", price.amount = 150000, price.price = 4.99, price.statusPoints = 50;
    PromoCatchVO offer;
    offer.id = "promo_catch", offer.priceVOs = {std::make_shared<const PokerPriceVO>(price)};
    model->promoCatchVO = std::make_shared<const PromoCatchVO>(offer);
    fold();
    // The opening is tracked before the picture has come.
    EXPECT_NE(diary->tracked.find("promo_popup_open_event"), std::string::npos);
    EXPECT_EQ(loader->asked.front().first, "http://cdn/promo/1x/promo_catch.png");
    givePicture();
    EXPECT_EQ(shownTexts(),
              "Buy\n$4.99|Hi, Maximili…! Catch SPECIAL SALE!|150,000 chips|+ 50 Status Points|Time left:|5|");
    const auto button = find<MCustomHitAreaButton>().front();
    EXPECT_EQ(button->label(), "Buy\n$4.99");

    // The countdown starts at 5, so some 2.1 seconds later it stands at 3. That is the number the
    // purchase reports.
    advance(2100);
    const auto& rest = inject<IPositions>()->notificationDisplayInfo;
    // The hit area of the button reaches well beyond its drawing, so this tap buys as well.
    tap(rest.x + 60, rest.y + 100);  // far from the drawn button
    EXPECT_EQ(store->bought, "31 fold 3;");
    EXPECT_NE(diary->tracked.find(R"("promo_type":"promo_hint","reason":"fold")"), std::string::npos);
    // Buying does not send the notice away: about 5.7 seconds after the fold it still rests, and
    // 1.5 seconds later it has gone.
    advance(3600);
    const auto notice = find<NotificationPromoView>().front();
    EXPECT_EQ(notice->x(), rest.x);
    advance(1500);
    EXPECT_FALSE(notice->visible());
}

// The player sits at m1, with a big blind of 400, and is invited to m2, with 100000.
struct BlindsUpTest : NoticesTest {
    BlindsUpTest() {
        const auto kind = [](const char* id, double bigBlind, const char* group) {
            ManagerVO vo;
            vo.id = id, vo.bigBlind = bigBlind, vo.profGroup = group, vo.actionTimeout = 9, vo.numSeats = 9;
            return std::make_shared<const ManagerVO>(vo);
        };
        inject<Managers>()->initialize({kind("m1", 400, "beginner"), kind("m2", 100000, "big_shots")}, model);
        say("c1", snapshot("wait", seat("you", 4, 5000)));
        say("c1", start());
        // Drops the commands sent while joining, so that a test reads its own.
        sent();
    }
    void invite(int style, const char* manager = "m2") {
        // The manager id has to be known to Managers; with "gone" no notice appears.
        model->eventPubVO = pub(style, "", Value::map({{"manager", manager}, {"buyin", 2e6}, {"stack", 9}}));
        advance(20);
        givePicture();
        // Gives the notice time to reach its resting place, which is where tapNotice() aims.
        advance(500);
    }
    void tapNotice() const {
        const auto& rest = inject<IPositions>()->notificationDisplayInfo;
        tap(rest.x + 60, rest.y + 100);
    }
    // Opened after the base has mapped the loader and before the constructor body fills Managers,
    // so the channel has to look managers up when an invitation comes.
    const Ref<NotificationBlindsUpLayerMediator> channel = open<NotificationBlindsUpLayerMediator>();
};

TEST_F(BlindsUpTest, InvitesToAnotherTable) {
    invite(7, "gone");
    EXPECT_EQ(shownTexts(), "");
    EXPECT_EQ(diary->tracked.find("managers_change"), std::string::npos);
    invite(7);
    EXPECT_EQ(shownTexts(),
              "Raise\nBlinds|Maximili…, you’re ready\nfor bigger wins!|Higher stakes – greater\nlevels!|");
    // Style 8 has another text, which names the group of the proposed manager: "big_shots" becomes
    // "Big Shots".
    invite(8);
    EXPECT_EQ(shownTexts(), "Raise\nBlinds|Maximili…, it’s time to\nimprove your game\nexperience - Big Shots!|");

    // The text "false" has to count as false, since the value may come as a string.
    inject<FlashVars>()->merge(Value::map({{"blinds_up_hint_show_question", "false"}}));
    // Switched off beforehand, so that finding it on again shows that the move itself did it.
    inject<UpdateControlPanelController>()->setCanUpdateChips(false);
    advance(1100);
    diary->tracked.clear();
    tapNotice();
    // The second tap meets a notice that is leaving and must not send a second command.
    tapNotice();  // it leaves already
    EXPECT_EQ(sent(), "m2# wannajumpin reserve buyin 2000000 0 0\n");
    EXPECT_TRUE(inject<UpdateControlPanelController>()->canUpdateChips());
    // The blind values are small blinds, half of the managers' 400 and 100000. The invitation is
    // about 1.6 seconds old and reports 4, as a countdown from 5 would.
    EXPECT_EQ(
        diary->tracked,
        R"(managers_change_hint_popup_btn_click{"players_count":0,"game_speed":"fast","blind_value":200,"stack":9,)"
        R"("manager":"m1","proposed_manager":"m2","proposed_blind_value":50000,"decision_second":4,)"
        R"("game_place":"unknow"})"
        "\n");
}

TEST_F(BlindsUpTest, AsksBeforeItMovesThePlayer) {
    // A refusal reports the 200 the player stays at and sends nothing. A consent reports the 50000
    // he moves to and sends the command.
    for (const auto& [accepts, commands, answer] :
         {std::tuple{false, "", R"("confirmation":"reject","blind_value":200})"},
          std::tuple{true, "m2# wannajumpin reserve buyin 2000000 0 0\n",
                     R"("confirmation":"accept","blind_value":50000})"}}) {
        invite(7);
        tapNotice();
        EXPECT_EQ(popups->read(), "dialog-message-box-popup ");
        const auto question = popups->params.as<DialogMessageBoxPopupParamsVO>();
        EXPECT_EQ(question.messageText, "Do you want to raise blinds\nto 50K / 100K?");
        diary->tracked.clear();
        // The dialog closes after a yes too, so closeFunction() runs in both rounds. After a
        // consent it must not report a rejection on top; the exact comparison below would catch a
        // second line.
        if (accepts) question.yesFunction();
        question.closeFunction();
        EXPECT_EQ(sent(), commands);
        EXPECT_EQ(diary->tracked, "manager_change_confirmation{" + std::string(answer) + "\n");
        // Lets the notice of this round leave before the next invitation.
        advance(1500);
    }
}

}  // namespace
}  // namespace poker::noticesTest
