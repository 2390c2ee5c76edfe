/*
 * Presses the buttons of the bar at the top and compares what was tracked and which popup was
 * asked for, both written into one diary in the order they happen. The bar follows the daily event
 * in the model: assigning a new one can swap the missions button for the event's, fill its
 * progress bar and show whether the stakes count. The last test needs no bar; it notes when a
 * loaded clip starts to play.
 */
#include "BuildFolder.h"
#include "poker/core/GlobalEvents.h"
#include "poker/panel/PanelWorld.h"
#include "poker/panel/TableActionViewMediator.h"
#include "poker/panel/chat/ChatAndDealerViewForMobileResize.h"
#include "poker/panel/top/TopGameScreenPanelMediator.h"
#include "poker/table/kinds/Managers.h"
#include "poker/toolkit/pictures/LoadingGAFAnimation.h"
#include "poker/toolkit/pictures/ProgressBars.h"
#include "poker/tracking/ITrackingService.h"

namespace poker::topBarTest {
namespace {

// What the player did, and which popup it opened.
struct Doings : ITracker {
    void track(const std::string& event, const std::string&, const std::optional<std::string>&, Value& params,
               const Value&) override {
        // The event name and its parameters run together without a space, and the space at the end
        // parts them from a popup's name.
        done += event + params.write() + " ";
    }
    // Reading empties the diary, so each check sees only what was done since the last one.
    std::string read() { return std::exchange(done, {}); }
    std::string done;
};
struct Popups : PopupManager {
    explicit Popups(Ref<Doings> diary) : doings(std::move(diary)) {}
    Ref<Popup> openPopup(std::string_view type, const Any&) override {
        doings->done += type;
        // No popup is made, so callers get null and only the type is noted.
        return nullptr;
    }
    const Ref<Doings> doings;
};

struct TopBarTest : PanelWorld {
    TopBarTest() {
        // Mapped before show() builds the mediators, so that a popup they ask for lands in the
        // diary.
        injector->map<PopupManager>(make<Popups>(doings));
        inject<ITrackingService>()->add(doings);
        ManagerVO kind;
        kind.id = "m1", kind.bigBlind = 200;
        // The big blind of 200 is what an event's minimum is measured against, and half of it is
        // the blind_value of 100 in the slot's tracking.
        inject<Managers>()->initialize({std::make_shared<const ManagerVO>(kind)}, inject<IDataModelReader>());
        inject<PokerModel>()->setLastActiveManagerId("m1");
    }
    void show() {
        stage->removeChildren(true);
        chat = make<ChatWithDealerMediator>();
        menu = make<TableActionViewMediator>();
        bar = make<TopGameScreenPanelMediator>(menu, chat);
        stage->addChild(bar->view());
        stage->addChild(menu->view());
        advance(20);
    }
    static Ref<kit::Button> button(std::string_view name) {
        // The leading :: calls the global helper; without it the name would find this method
        // itself.
        return ::button("top-game-screen-panel-" + std::string(name) + "-button-style");
    }

    const Ref<Doings> doings = make<Doings>();
    const Ref<DataModel> model = inject<DataModel>();
    Ref<ChatWithDealerMediator> chat;
    Ref<TableActionViewMediator> menu;
    Ref<TopGameScreenPanelMediator> bar;
};

TEST_F(TopBarTest, OpensWhatItsButtonsPromise) {
    show();
    const struct {
        std::string_view button, done;
    } cases[] = {
        {"slot",
         R"(jackpot_slot_menu_open{"manager":"m1","blind_value":100,"mode":"dark ","game_place":"unknow"} slot-popup)"},
        {"get-chips",
         R"(buy_menu_open_btn_click{"reason":"btn_click_menu","buy_menu_set":null,"game_place":"unknow"} buy-chips-popup)"},
        {"missions", "stars_journey_open{} stars-journey-popup"},
        {"easter", "daily_event_open{} daily-event-popup"}};
    for (const auto& [name, done] : cases) {
        // The missions come before "easter" in the cases because the event made here takes their
        // button away. The new button must exist as soon as the model is assigned, for it is
        // pressed without a frame in between.
        if (!button(name)) {  // an event takes the place of the missions
            DailyEventVO event;
            event.type = "tableReward";
            model->dailyEventVO = std::make_shared<const DailyEventVO>(event);
        }
        button(name)->trigger();
        EXPECT_EQ(doings->read(), done);
    }
    button("menu")->trigger();
    advance(600);
    EXPECT_GT(menu->view()->y(), 0);

    button("settings")->trigger();
    EXPECT_TRUE(find<ChatAndDealerViewForMobileResize>().empty());  // only who sits at a table speaks
    chat->setTableModel(table);
    button("settings")->trigger();
    EXPECT_EQ(find<ChatAndDealerViewForMobileResize>().size(), 1u);
}

TEST_F(TopBarTest, KnowsForHalfAMinuteThatTheSlotHasBlinked) {
    show();
    Context::eventDispatcher().emit(GlobalEvents::PLAYER_FOLDER_FOR_SLOT_BUTTON_ANIMATION);
    // The waits add up: 30000 ms after the event the slot still reports "lightened", and at 30001
    // ms "dark " again.
    for (const auto& [wait, mode] : {std::pair{30000, "lightened"}, {1, "dark "}}) {
        advance(wait);
        button("slot")->trigger();
        EXPECT_NE(doings->read().find(mode), std::string::npos) << mode;
    }
}

TEST_F(TopBarTest, ShowsTheProgressOfTheEvent) {
    // The bar starts at 0.05 and the share done fills the other 0.95. For missions the share is
    // the mean of their parts: 1/2, 3/3 and 0/5 make 1.5 / 3 = 0.5. A target of 0 adds nothing,
    // and 9 of 2 is capped at a full bar. A table position of 6 gives 1/6, and 0 gives no share.
    const struct {
        const char* event;
        double shown;  // of the bar; below 0: the missions have the place
    } cases[] = {
        {R"({"type":"tableReward","tablePosition":1})", 1},
        {R"({"type":"tableReward","tablePosition":6})", 0.05 + 0.95 / 6},
        {R"({"type":"tableReward","tablePosition":0})", 0.05},
        {R"({"type":"missions","done":[[1,2],[3,3],[0,5]]})", 0.05 + 0.95 / 2},
        {R"({"type":"missions","done":[[0,0],[3,3],[0,5]]})", 0.05 + 0.95 / 3},
        {R"({"type":"missions","view":"halloween2016","done":[[1,2]]})", 0.05 + 0.95 / 2},
        {R"({"type":"missionBurst","done":[[9,2]]})", 1},
        {R"({"type":"gacha"})", -1},
    };
    show();
    for (const auto& [text, shown] : cases) {
        const Value value = Value::tryParse(text).value();
        DailyEventVO event;
        event.type = *value["type"].asText();
        if (const auto* view = value["view"].asText()) event.view = *view;
        event.tablePosition = static_cast<int>(value["tablePosition"].asNumber().value_or(0));
        for (const Value& done : value["done"].items()) {
            EasterDailyEventMissionItemVO mission;
            mission.currentValue = *done[0].asNumber(), mission.targetValue = *done[1].asNumber();
            event.easterDailyEventMissionItemVOs.push_back(
                std::make_shared<const EasterDailyEventMissionItemVO>(mission));
        }
        model->dailyEventVO = std::make_shared<const DailyEventVO>(event);
        EXPECT_EQ(button("easter") != nullptr, shown >= 0) << text;
        EXPECT_EQ(button("missions") != nullptr, shown < 0) << text;
        if (shown < 0) continue;
        EXPECT_NEAR(find<MEasterProgressBar>().front()->value(), shown, 1e-9) << text;
    }
}

TEST_F(TopBarTest, AnEventThatBeginsWhileTheUserPlaysHasItsPictures) {
    show();
    DailyEventVO event;
    event.type = "tableReward", event.imageId = "spring";
    model->dailyEventVO = std::make_shared<const DailyEventVO>(event);
    // Two pictures with the event's imageId in their address must have been asked for by now,
    // though the bar was built before the event came.
    EXPECT_EQ(std::ranges::count_if(loader->asked,
                                    [](const auto& one) { return one.first.find("spring") != std::string::npos; }),
              2);
}

TEST_F(TopBarTest, ShowsWhetherTheTableCountsForTheEvent) {
    EasterDailyEventMissionItemVO mission;
    DailyEventVO event;
    event.type = "missionBurst";
    const auto start = [&](double minBB, const char* view) {
        mission.minBB = minBB, event.view = view;
        event.easterDailyEventMissionItemVOs = {std::make_shared<const EasterDailyEventMissionItemVO>(mission)};
        model->dailyEventVO = std::make_shared<const DailyEventVO>(event);
    };
    start(200, "");
    show();
    EXPECT_TRUE(button("easter"));
    // The big blind is 200, so a minimum of 200 still counts and 201 does not.
    start(201, "");
    EXPECT_TRUE(button("non-active"));
    start(100, "minBuyin");  // cash tables have no say in it
    EXPECT_TRUE(button("non-active"));
    start(100, "");
    EXPECT_FALSE(button("non-active"));
    // No manager was registered as "gone", so there is no big blind to compare and the event
    // cannot count.
    inject<PokerModel>()->setLastActiveManagerId("gone");
    bar->setTableModel(table);
    EXPECT_TRUE(button("non-active"));
}

TEST_F(TopBarTest, PlaysAnAnimationAsOftenAsItIsAskedTo) {
    assets->assetManager().enqueue("file://" + BUILD_FOLDER + "/package/assets/gaf/bling.zip");
    assets->load({});
    runUntil([&] { return assets->assetManager().filesPending() == 0; });
    const auto animation = make<LoadingGAFAnimation>("bling");
    stage->addChild(animation);
    animation->showAnimationTimes(1, 0);  // not ready yet: lost
    // The clip becomes a child only when it is ready, so waiting for it makes getChildAt(0) valid.
    runUntil([&] { return animation->numChildren() > 0; });
    const auto clip = std::dynamic_pointer_cast<clips::Clip>(animation->getChildAt(0));
    const auto plays = [&](double ms) {  // when it started, in seconds
        std::string starts;
        // A clip that already runs at the call is not counted as a start; only a change from still
        // to playing is.
        bool wasPlaying = clip->isPlaying();
        for (double passed = 0; passed < ms; passed += 100) {
            // Sampled every 100 ms and rounded to whole seconds, counted from this call: a start
            // near 2000 ms reads "2 ".
            if (clip->isPlaying() && !wasPlaying) starts += std::to_string(std::lround(passed / 1000)) + " ";
            wasPlaying = clip->isPlaying();
            advance(100);
        }
        return starts;
    };
    EXPECT_EQ(plays(3000), "");
    animation->showAnimationTimes(3, 2000);
    EXPECT_EQ(plays(3000), "2 ");
    animation->showAnimationTimes(3, 2000);  // begins anew
    EXPECT_EQ(plays(9000), "2 4 ");
}

}  // namespace
}  // namespace poker::topBarTest
