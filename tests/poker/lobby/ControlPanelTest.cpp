/*
 * Puts the lobby's control panel and its parts on a stage and checks them through texts, pixels,
 * taps and requested popups. Shop and Popups replace the store and the popup manager in the
 * injector, so a test sets the promotion itself and reads which popup was asked for. Model changes
 * reach the panel through its listeners, while the promotion is read again on each call of update.
 * The replacements must be mapped before open builds the panel.
 */
#include "poker/lobby/controlpanel/ControlPanelMediator.h"

#include "platform/gpu/bitmap/Drawing.h"
#include "poker/assets/AssetID.h"
#include "poker/model/ModelWorld.h"
#include "poker/model/Notifications.h"
#include "poker/store/BuyButton.h"
#include "poker/tableview/TableViewWorld.h"
#include "poker/toolkit/controls/ControlPanelButton.h"
#include "poker/tracking/ITrackingService.h"

namespace poker::controlPanelTest {
namespace {

struct Shop : StoreSystem {
    // While prices are awaited this gives null although promo is still set, so the panel has to
    // ask waitingActualPrices to tell a pause from the end of an offer.
    Ref<const PromoVO> getCurrentPromoVO() const override { return isWaiting ? nullptr : promo; }
    double remaining() const override { return seconds; }
    bool waitingActualPrices() const override { return isWaiting; }
    void offer(std::string_view kind) {
        PromoVO vo;
        vo.type = "whale_chips", vo.name = "weekend", vo.priorityType = kind;
        promo = std::make_shared<const PromoVO>(vo);
    }
    Ref<const PromoVO> promo;
    double seconds = 125;
    bool isWaiting = false;
};

struct Popups : PopupManager {
    Ref<PopupRequest> addRequest(std::string_view type, const Any&, int, const PopupValidation& isValid) override {
        asked += type;
        // A request without a check leaves the stored one in place. isWanted is therefore the
        // check of the latest request that brought one, and calling it before such a request would
        // throw.
        if (isValid) isWanted = isValid;
        return nullptr;
    }
    std::string asked;
    PopupValidation isWanted;
};

struct ControlPanelTest : TableViewWorld {
    ControlPanelTest() {
        // Taps and layout depend on these sizes, since the pictures give the controls their
        // extent.
        for (const auto& [id, width, height] : {std::tuple{"btn/up", 236, 100},
                                                {"btn_settings/up", 82, 76},
                                                {"chips_plate", 250, 78},
                                                {"btn_promo/up", 206, 102},
                                                {"btn_trigger_promo/up", 206, 102},
                                                {"avatar/border", 82, 82},
                                                {"point", 47, 42},
                                                {"statuses/Gold", 60, 60}})
            addTexture("control-panel/iPhone/" + std::string(id), width, height, 0xFF303060);
        injector->map<StoreSystem>(shop);
        injector->map<PopupManager>(popups);
        inject<ITrackingService>()->add(diary);
        model->chips = 1000;
        model->level = 7, model->points = 20;
        // Levels and statuses both step at 100 and 200 points. The status test at the end computes
        // its ratios from these thresholds.
        model->userLevelVOs = {level(6, 0), level(7, 100), level(8, 200)};
        StatusVO bronze, silver;
        bronze.points = 100, silver.points = 200;
        model->statusesVOs = {std::make_shared<const StatusVO>(bronze), std::make_shared<const StatusVO>(silver)};
    }
    static Ref<const UserLevelVO> level(int id, double points) {
        UserLevelVO vo;
        vo.id = id, vo.points = points;
        return std::make_shared<const UserLevelVO>(vo);
    }
    Ref<ControlPanelMediator> open() {
        const auto panel = make<ControlPanelMediator>(make<ControlPanelView>(stage));
        panel->show();
        advance(50);
        return panel;
    }

    const Ref<DataModel> model = inject<DataModel>();
    const Ref<Shop> shop = make<Shop>();
    const Ref<Popups> popups = make<Popups>();
    const Ref<poker::ModelDiary> diary = make<poker::ModelDiary>();
};

TEST_F(ControlPanelTest, ChipsWaitBehindTheGate) {
    const auto panel = open();
    const auto gate = inject<UpdateControlPanelController>();
    EXPECT_TRUE(sees("1,000"));
    gate->setCanUpdateChips(false);
    // Two changes behind the closed gate: neither may show, and after the opening the count runs
    // to the latest value, 2000.
    model->chips = 1500;
    model->chips = 2000;
    advance(1500);
    EXPECT_TRUE(sees("1,000"));
    gate->setCanUpdateChips(true);
    // 500 ms after the opening the number is still between 1,000 and 2,000, and after 1500 ms it
    // has arrived.
    advance(500);
    EXPECT_FALSE(sees("1,000"));
    EXPECT_FALSE(sees("2,000")) << "on its way";
    advance(1000);
    EXPECT_TRUE(sees("2,000"));
    model->chips.store(2500);
    // The gate is already open here, so a repeated true must still bring 2500 onto the panel and
    // not be dropped as no change.
    gate->setCanUpdateChips(true);
    advance(1500);
    EXPECT_TRUE(sees("2,500")) << "opened again, it refreshes, too";
}

TEST_F(ControlPanelTest, ANewLevelShowsWhenTheRingWasFull) {
    const auto panel = open();
    EXPECT_TRUE(sees("7"));
    // The old number stays while the ring runs full. It is still 7 at 700 ms after this line and
    // has become 8 by 900 ms. The points that change at 300 ms start a new movement, which must
    // neither cancel the pending level nor show it early.
    model->level = 8;
    model->points = 120;
    advance(300);
    EXPECT_TRUE(sees("7"));
    model->points = 130;  // does not swallow the new level
    advance(400);
    EXPECT_TRUE(sees("7"));
    advance(200);
    EXPECT_TRUE(sees("8"));
}

TEST_F(ControlPanelTest, RingsFillClockwise) {
    // Both pictures fill just their left half, so the ring has to make up its right side from
    // turned copies. Red marks the filled part, blue the empty one.
    for (const auto& [id, colour] : {std::pair{"full", 0xFFFF0000}, {"empty", 0xFF0000FF}}) {
        const auto half = make<gpu::Bitmap>(20, 20);  // the left half of a square
        gpu::fillRectangle(*half, {0, 0, 10, 20}, colour);
        assets->assetManager().addTexture(id, gpu::Texture::fromBitmap(half));
    }
    const auto ring = make<CircleProgressBar>("empty", "full", -10);
    setPosition(*ring, 50, 50);
    stage->addChild(ring);
    // Values outside 0 to 1 count as the nearer end: -0.2 is empty and 1.7 is full. The closing
    // 0.25 checks that a full ring can go back.
    const struct {
        double value;
        const char* filled;  // of the four quarters, clockwise from the top
    } cases[] = {{0, "----"}, {0.25, "#---"}, {0.5, "##--"}, {0.75, "###-"},
                 {1, "####"}, {-0.2, "----"}, {1.7, "####"}, {0.25, "#---"}};
    for (const auto& [value, filled] : cases) {
        ring->setProgressValue(value);
        const auto shot = picture();
        std::string seen;
        // One pixel in each quarter, 5 away from the middle at 50, 50 and so clear of the edges
        // between quarters, in the order top right, bottom right, bottom left, top left.
        for (const auto& [x, y] : {std::pair{55, 45}, {55, 55}, {45, 55}, {45, 45}})
            seen += shot->at(x, y) == 0xFFFF0000 ? '#' : '-';
        EXPECT_EQ(seen, filled) << value;
    }
}

TEST_F(ControlPanelTest, ThePromotionCountsDownWhileItRuns) {
    const auto panel = open();
    panel->update();
    // The shop already reports 125 seconds, but without a promotion no time may show.
    EXPECT_FALSE(sees("00:02:05"));
    shop->offer("NORMAL");
    // Parts of a second round up, so 0.2 still reads as one second. Time that has run out stops at
    // zero, and 360000 seconds are 100 hours, which need a third digit and must not wrap into
    // days.
    const struct {
        double seconds;
        const char* text;
    } times[] = {{125, "00:02:05"}, {0.2, "00:00:01"}, {-3, "00:00:00"}, {360000, "100:00:00"}};
    for (const auto& [seconds, text] : times) {
        shop->seconds = seconds;
        panel->update();
        EXPECT_TRUE(sees(text));
    }
    // The shop now gives no promotion, yet the last time has to stay, as the offer is only waiting
    // for its prices. Once the wait is over, the same null means that the offer has ended.
    shop->isWaiting = true;
    panel->update();
    EXPECT_TRUE(sees("100:00:00")) << "until the prices are here";
    shop->isWaiting = false, shop->promo = nullptr;
    panel->update();
    EXPECT_FALSE(sees("100:00:00"));
}

TEST_F(ControlPanelTest, TheLastKindOfPromotionStays) {
    const auto promo = make<PromoInfoComponent>();
    stage->addChild(promo);
    promo->setRemainingTime(5);
    // The kinds change every 200 ms, faster than a fade may take. When all has settled, child 0,
    // which belongs to NORMAL, must be fully opaque, and no late end of an earlier fade may have
    // hidden it.
    for (const std::string_view kind : {"NORMAL", "TRIGGER", "NORMAL"}) {
        promo->setPromoPriorityType(kind);
        advance(200);
    }
    advance(600);
    EXPECT_EQ(promo->getChildAt(0)->alpha(), 1);
    EXPECT_TRUE(promo->getChildAt(0)->visible());
    EXPECT_FALSE(promo->getChildAt(1)->visible());
}

TEST_F(ControlPanelTest, ShortcutsCountAndSinkWithTheirBadge) {
    // Set before the panel exists, so the panel must read the count when it is built and not just
    // listen for changes.
    inject<FriendsNotifications>()->initFriendsOnlineCount(3);
    const auto panel = open();
    EXPECT_TRUE(sees("3")) << "without waiting for a change";
    inject<FriendsNotifications>()->addOnlineFriend();
    inject<InboxNotifications>()->initRequestCount(12);
    advance(20);
    EXPECT_TRUE(sees("4"));
    EXPECT_TRUE(sees("12"));

    const auto button = make<ControlPanelButton>(make<Badge>(), display::Point{95, 5});
    button->setWidth(100), button->setHeight(50);
    stage->addChild(button);
    // A value that is no number must not spoil the badge for the 5 that follows.
    button->updateBadgeValue(std::numeric_limits<double>::quiet_NaN());
    button->updateBadgeValue(5);
    advance(20);
    const auto badge = button->getChildAt(button->numChildren() - 1);
    EXPECT_EQ(badge->y(), 5);
    // A finger on the button moves the badge 4 pixels down, from 5 to 9, and dims it, so that it
    // sinks together with the button.
    touch(display::TouchPhase::BEGAN, 1, 1);
    EXPECT_EQ(badge->y(), 9);
    EXPECT_EQ(badge->alpha(), 0.7);
}

TEST_F(ControlPanelTest, TheStickerTellsTheBonusOfTheEvent) {
    const auto button = make<BuyButton>(DiscountSticker::Look{
        inject<IPositions>()->controlPanelDescription.chipsInfoComponent.buyButtonActionLabel,
        AssetID::CONTROL_PANEL_LOBBY_PERCENT_BTN_BG_TEXTURE, &UrlFactory::getLobbyDiscountLabelImageUrl});
    stage->addChild(button);
    advance(20);
    // buyLabel is the main switch: when it is off, even a profit of 50 shows nothing. With a
    // picture id such as xmas the sticker loads the picture and leaves out the percents.
    const struct {
        bool isOn;
        const char* picture;
        int profit;  // 0: no event runs
        const char *percents, *url;
    } cases[] = {{false, "", 50, "", ""},
                 {true, "", 50, "+50%", ""},
                 {true, "", 0, "", ""},
                 {true, "xmas", 50, "", "phone_xmas.png"}};
    for (const auto& c : cases) {
        const auto custom = std::make_shared<CustomizationVO>();
        custom->buyLabel = c.isOn, custom->buyLabelId = c.picture;
        model->customizationVO = custom;
        const auto event = std::make_shared<DailyEventVO>();
        event->profit = c.profit;
        model->dailyEventVO = c.profit ? event : nullptr;
        // Setting the model may already have caused requests, so the list is emptied to count just
        // those of onLabelUpdate.
        loader->asked.clear();
        button->onLabelUpdate();
        EXPECT_EQ(sees("+50%"), *c.percents != 0);
        ASSERT_EQ(loader->asked.size(), *c.url ? 1u : 0u);
        for (const auto& [url, handler] : loader->asked) EXPECT_TRUE(url.ends_with(c.url)) << url;
    }
}

TEST_F(ControlPanelTest, TapsAreCountedAndOpenPopups) {
    const auto panel = open();
    shop->offer("NORMAL");
    // The promotion button is there only after an update has seen the offer, so this must come
    // before the taps.
    panel->update();
    advance(20);
    const struct {
        double x, y;
        const char *event, *popup;
    } cases[] = {{100, 590, "friends_menu_open", "friends-popup"},
                 {340, 590, "leaderboard_menu_open", "leaderboard-popup"},
                 {580, 590, "inbox_menu_open", "inbox-popup"},
                 {820, 590, "earn_free_chips_menu_open", "free-chips"},
                 {910, 50, "settings_menu_open", "settings-popup"},
                 {50, 50, "\"profile_opening_place\":\"top_panel_avatar\"", "user-profile-popup"},
                 {144, 42, "\"profile_opening_place\":\"top_panel_level\"", "user-profile-popup"},
                 {225, 42, "", "status-info-popup"},
                 {400, 50, "buy_menu_open_btn_click", "buy-chips-popup"},
                 {757, 40, "\"popup_type\":\"whale-chips-popup\"", "whale-chips-popup"}};
    for (const auto& [x, y, event, popup] : cases) {
        popups->asked.clear(), diary->tracked.clear();
        tap(x, y);
        EXPECT_EQ(popups->asked, popup);
        EXPECT_TRUE(diary->tracked.find(event) != std::string::npos) << diary->tracked;
    }
    // The promotion's request carries a check that looks at the shop again when it is called. It
    // is true for a running offer and turns false as soon as prices are awaited, though the
    // request was made earlier.
    EXPECT_TRUE(popups->isWanted());
    shop->isWaiting = true;
    EXPECT_FALSE(popups->isWanted()) << "when its turn comes";
    popups->asked.clear(), diary->tracked.clear();
    // During the wait a tap on the same spot neither asks for a popup nor tracks anything.
    tap(757, 40);
    EXPECT_EQ(popups->asked + diary->tracked, "");
}

TEST_F(ControlPanelTest, OnlyTheLatestPhotoIsAwaited) {
    const auto panel = open();
    EXPECT_TRUE(loader->asked.empty());
    const auto user = [&] {
        std::string urls;
        for (const auto& [url, handler] : loader->asked) urls += url + " ";
        return urls;
    };
    // The second address must withdraw the request for the first, otherwise a slow first answer
    // could replace the newer photo. Clearing the photo withdraws the last request as well.
    model->photo = "one.png";
    model->photo = "two.png";
    EXPECT_EQ(user(), "two.png ");
    model->photo = std::nullopt;
    EXPECT_EQ(user(), "");
}

TEST_F(ControlPanelTest, TheHighestStatusIsComplete) {
    // The ratio counts from one threshold to the next: 150 lies halfway between 100 and 200, and
    // exactly 100 starts the next stretch at 0. From 200 on there is no next status, so the ratio
    // stays at 1.
    const std::pair<double, double> cases[] = {{0, 0}, {50, 0.5}, {100, 0}, {150, 0.5}, {200, 1}, {900, 1}};
    for (const auto& [points, ratio] : cases)
        EXPECT_EQ(inject<StatusInfoDataService>()->getStatusInfoViewData(points).currentStatusRatio(), ratio) << points;
}

}  // namespace
}  // namespace poker::controlPanelTest
