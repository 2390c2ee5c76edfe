// The lobby with its models, a finger on its buttons and pictures that come late.
#include "poker/lobby/LobbyScreen.h"

#include "poker/core/sound/Sounds.h"
#include "poker/events/IDailyEventsSystem.h"
#include "poker/lobby/ParallaxLayer.h"
#include "poker/lobby/bonus/BonusSystem.h"
#include "poker/lobby/bonus/PhoneBonusChipsPanel.h"
#include "poker/lobby/buttons/DailyEventButton.h"
#include "poker/lobby/buttons/LobbySlotButton.h"
#include "poker/popups/PopupManager.h"
#include "poker/server/answers/FlashParamsService.h"
#include "poker/table/PokerModel.h"
#include "poker/tableview/TableViewWorld.h"
#include "poker/tracking/ITrackingService.h"

namespace lobbyScreenTest {

using namespace poker;

// Tells the two ways to a popup apart: one opened at once is noted with now: in front, a queued
// request by its bare type.
struct Popups : PopupManager {
    Ref<Popup> openPopup(std::string_view type, const Any&) override {
        opened += "now:" + std::string(type);
        return nullptr;
    }
    Ref<PopupRequest> addRequest(std::string_view type, const Any&, int, const PopupValidation&) override {
        opened += type;
        return nullptr;
    }
    std::string opened;
};
// Events are joined without a separator, so two in a row read as one word. last keeps a copy of
// the latest parameters.
struct Tracked : ITracker {
    void track(const std::string& event, const std::string&, const std::optional<std::string>&, Value& params,
               const Value&) override {
        events += event;
        last = params;
    }
    std::string events;
    Value last;
};
// Remembers whether it was paused, because a new lobby decides by isPaused between starting the
// music and resuming it.
struct Music : MusicManager {
    void playLoop(std::string_view, double, double) override { heard += "begin "; }
    void pause(std::string_view) override { heard += "pause ", paused = true; }
    void resume(std::string_view) override { heard += "resume ", paused = false; }
    bool isPaused(std::string_view) const override { return paused; }
    std::string heard;
    bool paused = false;
};
struct Event : IDailyEventsSystem {
    void initialize() override {}
    std::string_view state() const override { return now; }
    double leftTime() const override { return 3725.2; }
    // The state has to change before the event goes out, since listeners read state() when they
    // are called.
    void change(std::string_view next) {
        now = next;
        emit(CHANGE_DAILY_EVENT_STATE);
    }
    std::string_view now = NONE;
};
struct SlotEvent : ISlotEventsSystem {
    void initialize() override {}
    bool enabled() const override { return runs; }
    bool runs = false;
};

struct LobbyScreenTest : TableViewWorld {
    // All replacements are mapped before the screen is made, so that it and its parts get these
    // and not the real services.
    LobbyScreenTest() {
        injector->map<PopupManager>(popups);
        injector->map<IMusicManager>(music);
        injector->map<IDailyEventsSystem>(event);
        injector->map<ISlotEventsSystem>(slotEvent);
        injector->map<FlashParamsService>();
        inject<ITrackingService>()->add(tracked);
        inject<IServerTimeModel>()->setServerTime(10000);
        screen = make<LobbyScreen>();
    }
    void show() {
        screen->setWidth(960), screen->setHeight(640);
        stage->addChild(screen);
        advance(20);
    }
    void login() {
        HourlyBonusVO bonus;
        // The bonus is full at 13600 and takes 3600 seconds, so filling starts at 10000, exactly
        // the time the fixture sets. Right after the login there is nothing to collect.
        bonus.time = 13600, bonus.time_per_step = 900, bonus.amount_per_step = 250, bonus.max_time = 3600;
        inject<DataModel>()->hourlyBonusVO = std::make_shared<const HourlyBonusVO>(bonus);
        inject<BonusSystem>()->initialize();
    }

    const Ref<Popups> popups = make<Popups>();
    const Ref<Tracked> tracked = make<Tracked>();
    const Ref<Music> music = make<Music>();
    const Ref<Event> event = make<Event>();
    const Ref<SlotEvent> slotEvent = make<SlotEvent>();
    Ref<LobbyScreen> screen;
};

TEST_F(LobbyScreenTest, EveryButtonLeadsToItsGame) {
    show();
    // Dash Poker depends on a stored flag: without it the welcome popup opens at once, with it the
    // settings are queued. A guest who invites friends is sent to the login instead, which tracks
    // a second event.
    const struct {
        const char *label, *event, *popup;
        bool knowsDash = false, isGuest = false;
    } cases[] = {
        {"Hold'em\nTables", "table_settings_menu_open", "holdem-tables-popup"},
        {"Golden\nTournaments", "bracelet_tournaments_settings_menu_open", "bracelet-tournaments-cabinet-popup"},
        {"Jackpot\nSlot", "jackpot_slot_menu_open", "slot-popup"},
        {"Sit'n'Go\nTournaments", "tournaments_settings_menu_open", "tournament-settings-popup"},
        {"Dash\nPoker", "dash_welcome_menu_open", "now:dash_welcome_popup"},
        {"Dash\nPoker", "dash_menu_open", "dash_settings_popup", true},
        {"Stars\nJourney", "stars_journey_menu_open", "stars-journey-popup"},
        {"Invite\nFriends", "invite_fb_friends_menu_open", "invite-fb-friends"},
        {"Invite\nFriends", "invite_fb_friends_menu_openfb_login_menu_open", "fb-login-for-features-popup", false,
         true},
    };
    for (const auto& expected : cases) {
        // Both conditions are set for each row, so that no row inherits them from the one before.
        inject<FlashParamsService>()->flashParams().data.set("RUSH_POKER_WELCOME_POPUP_SHOW", expected.knowsDash);
        inject<DataModel>()->guest = expected.isGuest;
        button(expected.label)->trigger();
        EXPECT_EQ(std::exchange(tracked->events, {}), expected.event);
        EXPECT_EQ(std::exchange(popups->opened, {}), expected.popup);
    }
}

TEST_F(LobbyScreenTest, PlayNowTellsOfTheTableThatWasFoundForIt) {
    struct Shell : Object {
        // Plays the part of the listener that picks a table when the screen asks for one.
        void seat() { inject<PokerModel>()->tableSettings = {.numberOfSeats = 9, .bigBlind = 1000}; }
    };
    const auto shell = make<Shell>();
    screen->addEventListener(LobbyScreen::ON_SELECT_MANAGER, on(shell.get(), &Shell::seat));
    show();
    screen->playNowBtn->trigger();
    EXPECT_EQ(tracked->events, "play_now_btn_click");
    // These numbers exist only after seat has run, so the screen must send its request before it
    // builds the tracked event. The blind value is the small blind, half of 1000.
    EXPECT_EQ(tracked->last["players_count"], Value(9));
    EXPECT_EQ(tracked->last["blind_value"], Value(500));
}

TEST_F(LobbyScreenTest, TheMusicGoesOnWhereTheLastLobbyLeftIt) {
    Sounds::setLobbyMusic(Sounds::ZRPOKER_COUNTRY_MUSIC, false);
    // Clears whatever the choice of the music has caused, so that the list starts with the first
    // show.
    music->heard.clear();
    show();
    // Leaving the stage must pause the music and not stop it. The second lobby is a new object, so
    // it can learn of the pause only from the music manager, and it resumes where a second begin
    // would start over.
    screen->removeFromParent(true);
    screen = make<LobbyScreen>();
    show();
    EXPECT_EQ(music->heard, "begin pause resume ");
}

TEST_F(LobbyScreenTest, TheBonusComesWithTheLoginAndIsCollectedOnce) {
    show();
    EXPECT_EQ(findSeen<PhoneBonusChipsPanel>(), nullptr);
    login();
    ASSERT_NE(findSeen<PhoneBonusChipsPanel>(), nullptr);
    EXPECT_FALSE(button("Collect 0")->isEnabled());
    // 901 seconds after the start the first step is over, which makes 250 chips. The wait of more
    // than a second lets the panel read the clock again.
    inject<IServerTimeModel>()->setServerTime(10901);
    advance(1100);
    const auto collect = button("Collect 250");
    ASSERT_NE(collect, nullptr);
    inject<BonusSystem>()->hourlyBonus->removeEventListeners(HourlyBonus::CLAIM);  // no server here
    // The tracked amount must be taken before the claim empties the bonus, otherwise it would be
    // 0. The button is locked in the same moment, without waiting for an answer.
    collect->trigger();
    EXPECT_EQ(tracked->last["bonus_chips_amount"], Value(250));
    EXPECT_FALSE(collect->isEnabled());
    EXPECT_EQ(collect->label(), "Collect 0");
}

TEST_F(LobbyScreenTest, AnEventShowsWithItsPictureAndGoesWithItsEnd) {
    DailyEventVO vo;
    vo.imageId = "wanted", vo.isActivatable = true;
    inject<DataModel>()->dailyEventVO = std::make_shared<const DailyEventVO>(vo);
    show();
    const auto button = find<DailyEventButton>().at(0);
    // The state alone does not show the button: its picture has to arrive first. The address is
    // copied because it is needed again for later answers.
    event->change(IDailyEventsSystem::ENABLE);
    EXPECT_FALSE(button->visible());
    ASSERT_EQ(loader->asked.size(), 1u);
    const std::string url = loader->asked.front().first;
    const auto picture = make<gpu::Bitmap>(174, 134, 0xFF00FF00);
    loader->answer(url, picture);
    EXPECT_TRUE(button->visible());

    event->change(IDailyEventsSystem::NONE);
    EXPECT_FALSE(button->visible());
    // The event starts and ends again before its picture has come. The late answer must not bring
    // the button back.
    event->change(IDailyEventsSystem::DISABLE);
    event->change(IDailyEventsSystem::NONE);
    loader->answer(url, picture);
    EXPECT_FALSE(button->visible()) << "a picture that comes after the end";

    // A disabled event still shows and can be tapped; the tracked status tells that it was not
    // running.
    event->change(IDailyEventsSystem::DISABLE);
    loader->answer(url, picture);
    tap(100, 150);
    EXPECT_EQ(popups->opened, "daily-event-popup");
    EXPECT_EQ(tracked->last["status_game_event"], Value("disabled"));
}

TEST_F(LobbyScreenTest, TheSlotDressesUpForItsEvent) {
    show();
    const auto slot = findSeen<LobbySlotButton>();
    const auto plain = slot->styleNames();
    slotEvent->runs = true;
    // The slot button reads enabled() when it hears this event, so runs has to be set first. The
    // end of the event must restore exactly the styles it had before.
    slotEvent->emit(ISlotEventsSystem::CHANGE_SLOT_EVENT_STATE);
    EXPECT_NE(slot->styleNames(), plain);
    slotEvent->runs = false;
    slotEvent->emit(ISlotEventsSystem::CHANGE_SLOT_EVENT_STATE);
    EXPECT_EQ(slot->styleNames(), plain);
}

TEST_F(LobbyScreenTest, TheRoomShiftsWithTheTabletAndRestsWhileItHardlyTilts) {
    const auto room = make<ParallaxLayer>();
    stage->addChild(room);
    // The back layer moves by 50 times the tilt and the front one by 20, cut towards zero: -0.37
    // gives -18.5 and -7.4, so -18 and -7. At -0.35 the back would come to -17 if it followed, but
    // such a small change is ignored, which keeps the room from trembling. -0.33 is far enough to
    // move it again, to -16 and -6.
    const struct {
        double g, back, front;
    } cases[] = {{1, 50, 20}, {-0.37, -18, -7}, {-0.36, -18, -7}, {-0.35, -18, -7}, {-0.33, -16, -6}};
    for (const auto& expected : cases) {
        device::Application::current().setAcceleration(expected.g);
        advance(200);
        EXPECT_EQ(room->getChildAt(0)->x(), expected.back) << expected.g;
        EXPECT_EQ(room->getChildAt(1)->x(), expected.front) << expected.g;
    }
}

}  // namespace lobbyScreenTest
