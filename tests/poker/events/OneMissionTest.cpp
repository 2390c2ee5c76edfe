/*
 * Covers events with a single mission: where the popup sends the player, what it tells in the
 * lobby and at a table, and how its reward is collected. The fixture provides a navigator with two
 * empty screens, as the popup's texts and button depend on the screen. The tests listen for the
 * global events that seat the player, and run through tables of cases that share one event. Each
 * round therefore has to remove its popup and empty the records.
 */
#include "poker/app/PokerApp.h"
#include "poker/events/EventsWorld.h"
#include "poker/events/bust/MissionBustDailyEventMediator.h"
#include "poker/events/rewards/EasterDailyEventRewardMediator.h"
#include "poker/popups/waiting/DynamicScreen.h"

namespace poker::oneMissionTest {
namespace {

struct OneMissionTest : EventsWorld {
    OneMissionTest() {
        // The popup must ask the same navigator that the tests switch from screen to screen.
        injector->map<kit::Navigator>(app->navigator());
        for (const auto screen : {ScreenID::LOBBY, ScreenID::GAME})
            app->navigator()->addScreen(screen, {.make = [] { return make<display::Container>(); }});
        app->navigator()->showScreen(ScreenID::LOBBY);
        advance(100);
    }
    // The mission has a goal of 5 and counts as completed from there on, so the default of 3 is
    // unfinished and a progress of 5 is ready for its reward.
    static std::string event(const char* type, double progress = 3, double minBB = 100) {
        const Value mission = Value::map({{"textId", "easter_mission_1_2"},
                                          {"progress", progress},
                                          {"goal", 5},
                                          {"minBB", minBB},
                                          {"minBuyin", 250},
                                          {"isCompleted", progress >= 5}});
        return Value::map(
                   {{"type", type},
                    {"rightButtonType", "playNow"},
                    {"params", Value::map({{"missions", Value::list({mission})},
                                           {"missionsReward",
                                            Value::map({{"chips", 10000}, {"buyMenuProfit", 25}, {"vip", 1}})}})}})
            .write();
    }
    const Ref<PokerApp> app = make<PokerApp>();
};

TEST_F(OneMissionTest, TakesThePlayerToTheTableThatHeCanAfford) {
    struct Case {
        double chips;
        std::string way, noChips, place;
    };
    begin(event("missionBurst").c_str());
    const auto ways = make<::Diary>();
    Tracker::init([&] { return ways->lines.empty() ? "lobby" : "game"; });  // he is at the table when it is told
    ways->listen(Context::eventDispatcher(), {GlobalEvents::SIT_AS_WATCHER, GlobalEvents::SIT_BY_PLAY_NOW,
                                              GlobalEvents::SIT_AS_WATCHER_WITH_AUTO_RESERVE});
    // The limits for a big blind of 100 are tried from both sides. With 999 the player can just
    // watch, and the report says that he lacks chips. From 1,000 up to and including 6,000 a seat
    // is reserved, and from 6,001 on he goes through Play Now.
    for (const Case& c : {Case{999, "SIT_AS_WATCHER", "1", "HoldemTables"},
                          Case{1000, "SIT_AS_WATCHER_WITH_AUTO_RESERVE", "0", "HoldemTables"},
                          Case{6001, "SIT_BY_PLAY_NOW", "0", "PlayNow"},
                          Case{6000, "SIT_AS_WATCHER_WITH_AUTO_RESERVE", "0", "HoldemTables"}}) {
        model->chips = c.chips;
        const auto popup = open<MissionBustDailyEventMediator>(MISSION_BUST_LOOK, params);
        // Drops what was reported at the opening, so that the click is the first thing in the next
        // reading.
        diary->readTracked();
        press("Play Now");
        EXPECT_EQ(closed(), "hide-view ");
        // Emptying the list also sets the reported place back to the lobby for the next round.
        EXPECT_EQ(std::exchange(ways->lines, {}), c.way + " ") << c.chips;
        const std::string told =
            R"(onemission_click{"reason":"play_now","nochips":")" + c.noChips + R"(","game_place":")" + c.place;
        EXPECT_EQ(diary->readTracked().substr(0, told.size()), told);
        // The view is fetched first, because the mediator is freed before the view is taken off
        // the screen.
        const auto view = popup->view();
        popup->free();
        view->removeFromParent(true);
    }
    EXPECT_EQ(inject<PokerModel>()->defaultTable.buyin, 6000);
    EXPECT_EQ(inject<PokerModel>()->defaultTable.bigBlind, 100);
}

// Only who plays below the mission's blinds is asked to leave his table, and only in some seasons.
TEST_F(OneMissionTest, TellsWhereTheMissionCountsAndWhatItBrings) {
    struct Case {
        const MissionBustLook& look;
        std::string_view screen, texts, button;
    };
    begin(event("missionBurst").c_str());
    // At a table the first look shows the mission itself and lets the player go on, while the
    // Halloween look still offers Play Now there. The blinds come from the event's big blind of
    // 100, and the buy-in look uses its minimum of 250 instead.
    for (const Case& c : {Case{MISSION_BUST_LOOK, ScreenID::LOBBY, "PLAY ON BLINDS|50/100|OR HIGHER", "Play Now"},
                          Case{MISSION_BUST_LOOK, ScreenID::GAME, "Win 5 hands|3/5", "Continue"},
                          Case{MIN_BUY_IN_LOOK, ScreenID::LOBBY, "PLAY IN SNG WITH|250|BUY-IN OR HIGHER", "Play Now"},
                          Case{HALLOWEEN_LOOK, ScreenID::GAME, "OR HIGHER|10,000|Buy Menu +25%", "Play Now"}}) {
        app->navigator()->showScreen(c.screen);
        advance(100);
        const auto popup = open<MissionBustDailyEventMediator>(c.look, params);
        EXPECT_TRUE(sees(c.texts)) << shownTexts();
        EXPECT_TRUE(button(c.button)) << c.texts;
        const auto view = popup->view();
        popup->free();
        view->removeFromParent(true);
    }
    // Progress of 3 out of 5 is stored as 0.6, under a key of its own for each look.
    EXPECT_EQ(flag("BUST_MISSION_ANIMATION_VALUE_0"), Value(0.6));
    EXPECT_EQ(flag("HALLOWEEN__MISSION_ANIMATION_VALUE_0"), Value(0.6));
}

TEST_F(OneMissionTest, TheRewardComesOnceTheNewEventWasGreeted) {
    begin(event("missionBurst", 5).c_str());
    const auto popup = open<MissionBustDailyEventMediator>(MISSION_BUST_LOOK, params);
    advance(2000);
    // The mission is complete, but while the event is new its popup does not go on to the reward,
    // however long it stays.
    EXPECT_EQ(popups->opened, "");
    const auto refresh = [] { Context::eventDispatcher().emit(GlobalEvents::CLOSE_BUY_COMPLETE_POPUP); };
    refresh();
    advance(1000);
    EXPECT_EQ(popups->read(), "daily-event-reward-popup ");
    // Starts the pause before the reward once more. The popup is closed after 900 of it, and the
    // rest of the time must pass without the reward opening.
    refresh();
    advance(900);
    popup->view()->emit(kit::CLOSE);  // it is still on its way out
    advance(100);
    EXPECT_EQ(popups->opened, "");
}

// What opens after the answer outlives the popup that has asked.
TEST_F(OneMissionTest, CollectingLeadsOnAfterTheAnswer) {
    begin(event("missionBurst", 5).c_str());
    model->vipExpiration = 0;
    // Clicks, then removes mediator and view before time moves on, so the answer arrives when the
    // popup is gone. Returns the first request and whatever was opened afterwards.
    const auto collect = [&](const Ref<PopupMediator>& popup) {
        popups->opened.clear(), server->paths.clear();
        button("Collect")->trigger();
        // Nothing may open on the click itself, as the answer is still to come.
        EXPECT_EQ(popups->opened, "");
        const auto view = popup->view();
        popup->free();
        view->removeFromParent(true);
        opened.clear();
        advance(100);
        return server->paths.at(0) + " " + popups->opened;
    };
    EXPECT_EQ(collect(open<EasterDailyEventRewardMediator>(BUST_REWARD, params)),
              "/gameEvent/collectMissionReward vip-club-popup ");
    EXPECT_EQ(popups->last.as<VipClubPopupVO>().reason, "bust_mission_reward");
    // The player now has a VIP time that has not run out, so the same reward no longer leads to
    // the club popup.
    model->vipExpiration = 5000;
    EXPECT_EQ(collect(open<EasterDailyEventRewardMediator>(BUST_REWARD, params)), "/gameEvent/collectMissionReward ");
    // This look collects by another request and leads back to the event's popup, which receives
    // the original reason.
    EXPECT_EQ(collect(open<EasterDailyEventRewardMediator>(HALLOWEEN_REWARD, params)),
              "/gameEvent/collectPendingReward daily-event-popup ");
    EXPECT_EQ(popups->last.as<DailyEventPopupParamsVO>().reason, params.reason);
}

}  // namespace
}  // namespace poker::oneMissionTest
