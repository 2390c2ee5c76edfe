/*
 * Follows the popup with two missions through the life of an event: its first greeting, the
 * progress, the next step, a successor and the end. The event is built anew for each state and
 * sent to the model, and an open popup must update itself or leave. What the player has already
 * seen is kept in flags, so opening it again behaves differently. The last test covers the popup
 * that collects the reward.
 */
#include "poker/core/sound/Sounds.h"
#include "poker/events/EventsWorld.h"
#include "poker/events/missions/MissionsDailyEventMediator.h"
#include "poker/events/rewards/EasterDailyEventRewardMediator.h"

namespace poker::missionEventsTest {
namespace {

struct MissionEventsTest : EventsWorld {
    // Builds an event whose first mission stands at the given progress out of 15. The second is
    // fixed at 12 of 10, to show what happens beyond the goal. The reward grows with the step:
    // 5,000 times 3 is 15,000.
    static std::string event(int step, int done, int pending = 0) {
        const Value missions =
            Value::list({Value::map({{"textId", "easter_mission_1_1"}, {"progress", done}, {"goal", 15}}),
                         Value::map({{"textId", "easter_mission_1_2"}, {"progress", 12}, {"goal", 10}})});
        return Value::map({{"type", "missions"},
                           {"event_step", step},
                           {"params", Value::map({{"missions", missions},
                                                  {"pendingReward", pending},
                                                  {"missionsReward",
                                                   Value::map({{"chips", 5000 * step}, {"buyMenuProfit", 20}})}})}})
            .write();
    }
    Ref<MissionsDailyEventMediator> openMissions() {
        // Clears what was recorded earlier, so that the checks see this one opening.
        popups->opened.clear();
        sounds->names.clear();
        pictures->names.clear();
        return open<MissionsDailyEventMediator>(EASTER_LOOK, params);
    }
    bool hasPlayedFanfare() const { return std::ranges::count(sounds->names, Sounds::ZRPOKER_ROUND_1_WIN) > 0; }
};

TEST_F(MissionEventsTest, CelebratesANewEventOnceAndLeadsToTheReward) {
    begin(event(3, 4, 15000).c_str());
    openMissions();
    EXPECT_TRUE(hasPlayedFanfare());
    EXPECT_EQ(pictures->names, (std::set<std::string>{"1.png", "2.png", "event_popup_bg.png"}));
    // Progress beyond the goal is shown as it is, 12/10, and not cut to 10/10.
    EXPECT_EQ(shownTexts(), "01:00:00|Play 15 hands|4/15|Win 5 hands|12/10|REWARD|15,000|BUY MENU|+20%|Continue|");
    EXPECT_EQ(popups->opened, "");
    // The reward popup does not come with the opening but after a pause, so that the missions can
    // be seen first.
    advance(1000);
    EXPECT_EQ(popups->opened, "daily-event-reward-popup ");
    EXPECT_EQ(popups->last.as<DailyEventPopupParamsVO>().reason, params.reason);
    press("Continue");
    EXPECT_EQ(closed(), "hide-view ");

    const auto again = openMissions();
    EXPECT_FALSE(hasPlayedFanfare());
    EXPECT_EQ(pictures->names, (std::set<std::string>{"2.png", "event_popup_bg.png"}));
    // Freed before the pause is over, the popup must not open the reward any more.
    again->free();
    advance(2000);
    EXPECT_EQ(popups->opened, "");
}

TEST_F(MissionEventsTest, RemembersWhatThePlayerHasSeenOfEachEvent) {
    begin(event(1, 3).c_str());
    openMissions();
    const auto seen = [&](int mission) {
        return *flag("EASTER_MISSION_ANIMATION_VALUE_" + std::to_string(mission)).asNumber();
    };
    EXPECT_EQ(flag("EASTER_MISSION_ANIMATION_ID"), Value("spring"));
    // What is kept is the share of the goal: 3 of 15 is 0.2, and 12 of 10 stays 1.2.
    EXPECT_EQ(seen(0), 0.2);
    EXPECT_EQ(seen(1), 1.2);
    send(event(1, 6).c_str());
    // The popup is still open, and 6 of 15 is stored as soon as the new state arrives.
    EXPECT_EQ(seen(0), 0.4);
}

TEST_F(MissionEventsTest, GoesOnToTheNextStepAndEndsWithItsEvent) {
    begin(event(1, 15, 5000).c_str(), 60);
    openMissions();
    send(event(2, 0).c_str(), 60);  // the reward was taken
    advance(100);
    EXPECT_TRUE(sees("0/15"));
    EXPECT_TRUE(sees("REWARD|10,000"));

    Value next = *Value::tryParse(event(1, 2));
    // The successor is of the same type, so the popup stays and shows its progress. It lives for
    // five seconds, and its end closes the popup.
    send(next.set("id", "2").write().c_str(), 5);
    advance(100);
    EXPECT_EQ(closed(), "");
    EXPECT_TRUE(sees("2/15"));
    advance(6000);
    EXPECT_EQ(closed(), "hide-view ");
}

TEST_F(MissionEventsTest, LeavesWhenAnEventOfAnotherKindFollows) {
    begin(event(1, 0).c_str());
    openMissions();
    send(R"({"id":"2","type":"ladder"})");
    EXPECT_EQ(closed(), "hide-view ");
}

TEST_F(MissionEventsTest, TheRewardIsCollectedOnceAlsoWithoutPictures) {
    begin(event(3, 15, 15000).c_str());
    diary->listen(Context::eventDispatcher(), GlobalEvents::CLOSE_DAILY_REWARD_POPUP);
    // The pictures are held back. The reward and its button must then appear after a wait, even
    // without them.
    pictures->isSlow = true;
    open<EasterDailyEventRewardMediator>(EASTER_REWARD, params);
    EXPECT_FALSE(button("Collect"));
    advance(6000);
    EXPECT_TRUE(sees("15,000"));
    server->paths.clear();
    const auto collect = button("Collect");
    ASSERT_TRUE(collect);
    collect->trigger();
    // A second click before the answer must not send a second request. The button is kept in a
    // variable, as it need not be found again after the first click.
    collect->trigger();
    advance(100);
    EXPECT_EQ(server->paths, std::vector<std::string>{"/gameEvent/collectPendingReward"});
    EXPECT_EQ(closed(), "CLOSE_DAILY_REWARD_POPUP hide-view ");
}

}  // namespace
}  // namespace poker::missionEventsTest
