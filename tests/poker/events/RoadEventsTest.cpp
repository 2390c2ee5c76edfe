/*
 * Checks the events in which a marker walks along a road to the player's step and a reward opens
 * afterwards. The first tests ask a path for its points directly; the later ones begin an event
 * with JSON from event(), open its popup with walk() and move the clock with advance(). They then
 * read the marker's place, the stored progress flag and the recorded sounds, pictures and popups,
 * which walk() empties before each opening. Times count from the opening, so the 200 ms that
 * walk() has used must be taken off any later total.
 */
#include "poker/core/sound/Sounds.h"
#include "poker/events/EventsWorld.h"
#include "poker/events/roads/RoadDailyEventMediator.h"
#include "poker/strings/StringTable.h"

namespace poker::roadEventsTest {
namespace {

// One frame in milliseconds. The tests stop one frame before a deadline and go on three, so the
// awaited thing must happen within that narrow gap.
constexpr double SIXTIETH = 1000 / 60.0;

// Neighbouring sections must join without doubling a point: on the Independence Day road 0 to 20
// gives 75, which is the 66 of 10 to 12, the 8 of 12 to 20 and the one at (250, 297) before them.
// A way that leads backwards, such as 73 to 10, is empty.
TEST(PathListTest, GivesTheWayBetweenTwoPlaces) {
    struct Case {
        const RoadLook& look;
        int from, to;
        std::size_t count;
        display::Point first = {}, last = {};
    };
    for (const Case& c :
         {Case{INDEPENDENCE_DAY_ROAD, 10, 12, 66, {247.28, 301.32}, {189.25, 369.44}},
          Case{INDEPENDENCE_DAY_ROAD, 12, 20, 8, {188.35, 372.01}, {182, 422}},
          Case{INDEPENDENCE_DAY_ROAD, 10, 73, 573, {247.28, 301.32}, {1625, 316}},
          Case{INDEPENDENCE_DAY_ROAD, 0, 20, 75, {250, 297}, {182, 422}}, Case{INDEPENDENCE_DAY_ROAD, 12, 12, 0},
          Case{INDEPENDENCE_DAY_ROAD, 73, 10, 0}, Case{INDEPENDENCE_DAY_ROAD, 10, 13, 0},
          Case{OLYMPIC_GAMES_ROAD, 10, 11, 20, {351.45, 277.6}, {360, 327}},
          Case{OLYMPIC_GAMES_ROAD, 11, 12, 36, {360 + 2 / 21.0, 327 + 55 / 21.0}, {400, 394}},
          Case{OLYMPIC_GAMES_ROAD, 10, 73, 718, {351.45, 277.6}, {1732, 397}},
          Case{COLUMBUS_DAY_ROAD, 10, 73, 1308, {307.13, 174.44}, {1770, 188}},
          Case{LABOR_DAY_ROAD, 10, 30, 3, {-430, 0}, {94, 0}}, Case{LABOR_DAY_ROAD, 20, 20, 1, {-113, 0}, {-113, 0}},
          Case{LABOR_DAY_ROAD, 80, 10, 0}}) {
        // Kept as a value, so the points outlast the road they were asked from.
        const RoadPoints way = c.look.road({})->path.getDiapazonePoints(c.from, c.to);
        SCOPED_TRACE(c.look.progressFlag.data() + std::to_string(c.from) + " to " + std::to_string(c.to));
        ASSERT_EQ(way.size(), c.count);
        // front() and back() need at least one point, and the empty cases name no ends to compare.
        if (way.empty()) continue;
        for (const auto& [point, wanted] : {std::pair(way.front(), c.first), {way.back(), c.last}}) {
            EXPECT_NEAR(point.x, wanted.x, 0.01);
            EXPECT_NEAR(point.y, wanted.y, 0.01);
        }
    }
}

// Only the ends of these roads' sections are known.
TEST(PathListTest, ARoadHasNoGaps) {
    for (const RoadLook* look : {&INDEPENDENCE_DAY_ROAD, &COLUMBUS_DAY_ROAD}) {
        // From 0 to 73 the way crosses the joints between sections, where a wrongly placed or
        // reordered section would show up as a step of 9 or more.
        const RoadPoints way = look->road({})->path.getDiapazonePoints(0, 73);
        for (std::size_t i = 1; i < way.size(); ++i)
            EXPECT_LT(std::hypot(way[i].x - way[i - 1].x, way[i].y - way[i - 1].y), 9) << i;
    }
}

// The key "100" stands before "11" on purpose: sorted as text it would come too early on the road,
// sorted as a number it comes last.
constexpr std::string_view SETTING = R"({"points":{"10":[{"x":100,"y":200}],"100":[{"x":190,"y":200}],)"
                                     R"("11":[{"x":120,"y":200},{"x":140,"y":200}],"20":[{"x":160,"y":200}]},)"
                                     R"("poiners":{"10":"walks","20":"flies"},"shift":{"x":-20,"y":-40},)"
                                     R"("pointerSize":{"x":80,"y":80},"time_per_point":"0.5","stepsCount":2})";

TEST(HeroRoadTest, IsWholeOrNotThere) {
    // Replaces the first occurrence only. A `from` that is not in SETTING makes replace() throw,
    // so a case cannot pass by changing nothing.
    const auto changed = [](std::string_view from, std::string_view to) {
        std::string setting(SETTING);
        return parseHeroRoad(setting.replace(setting.find(from), from.size(), to));
    };
    const Ref<const Road> road = parseHeroRoad(SETTING);
    ASSERT_TRUE(road);
    // Only the point of step 100 lies beyond step 20, which proves that the steps are ordered by
    // number.
    EXPECT_EQ(road->path.getDiapazonePoints(20, 100), (RoadPoints{{190, 200}}));
    EXPECT_EQ(road->movieTime, 0.5);
    // The time per point may come as text or as a number.
    EXPECT_EQ(changed("\"0.5\"", "0.5")->movieTime, 0.5);
    // Each of these changes spoils one thing: a missing key, a step that is no number, a step
    // without points, or broken JSON. The parser must then return null and not half a road. The
    // key it looks for is "poiners", spelled just so.
    for (const auto& [from, to] : {std::pair("stepsCount", "steps"),
                                   {"\"shift\"", "\"sift\""},
                                   {"poiners", "pointers"},
                                   {"\"11\"", "\"far\""},
                                   {"[{\"x\":160,\"y\":200}]", "[]"},
                                   {"{\"points\"", "\"points\""}})
        EXPECT_FALSE(changed(from, to)) << to;
}

struct RoadEventsTest : EventsWorld {
    // Three missions, of which the first ones are done.
    static std::string event(std::string_view view, int step, int done, int pending = 0) {
        Value missions = Value::list();
        for (int i = 0; i < 3; ++i)
            missions.add(Value::map({{"textId", "easter_mission_1_1"}, {"progress", i < done ? 5 : 0}, {"goal", 5}}));
        return Value::map({{"type", "missions"},
                           {"view", view},
                           {"clientProgressId", "fox"},
                           {"event_step", step},
                           {"params", Value::map({{"missions", missions}, {"pendingReward", pending}})}})
            .write();
    }
    // Opens the popup with empty records, so that hasPlayed() and popups->opened speak of this
    // opening alone.
    Ref<RoadDailyEventMediator> walk(const RoadLook& look) {
        popups->opened.clear();
        sounds->names.clear();
        pictures->names.clear();
        const auto popup = open<RoadDailyEventMediator>(look, params);
        advance(160);  // 200 with those of its opening
        return popup;
    }
    // The view is fetched before free() and then taken off the stage, because place() reads the
    // first marker it finds and an old one could be mistaken for the new.
    void leave(const Ref<PopupMediator>& popup) {
        const auto view = popup->view();
        popup->free();
        view->removeFromParent(true);
    }
    display::Point place() const {
        const auto markers = find<RoadMarker>();
        const auto picture = markers.at(0)->getChildAt(0);
        return {picture->x(), picture->y()};
    }
    bool hasPlayed(std::string_view sound) const { return std::ranges::count(sounds->names, sound) > 0; }
};

// Step 2 with one mission done is stored as 2 * 10 + 1 = 21. A second opening finds that number
// and neither walks nor rewards again.
TEST_F(RoadEventsTest, TheMarkerWalksOnceAndThenTheRewardOpens) {
    begin(event("independenceDay", 2, 1, 5000).c_str());
    const auto popup = walk(INDEPENDENCE_DAY_ROAD);
    EXPECT_EQ(flag("INDEPENDENCE_DAY_DAILY_EVENT_ANIMATION_PROGRESS"), Value(21));
    EXPECT_TRUE(hasPlayed(Sounds::ZRPOKER_AUTO_START_V3));
    EXPECT_TRUE(pictures->names.contains("0.png")) << "the step whose reward waits is not done yet";
    EXPECT_EQ(place(), (display::Point{69, 129}));  // 247.28 / 2 - 55, 301.32 / 2 - 22

    advance(5000);
    const display::Point midway = place();
    // This event reaches the popup in the middle of the walk and must not start it afresh or move
    // the marker.
    Context::eventDispatcher().emit(GlobalEvents::CLOSE_BUY_COMPLETE_POPUP);
    EXPECT_EQ(place(), midway);
    // The walk ends at 1000 + 106 * 100 = 11600 ms; 5200 of them have passed.
    advance(11600 - 5200 - SIXTIETH);  // 106 points
    EXPECT_FALSE(hasPlayed(Sounds::ZRPOKER_JACKPOT_WIN_V2));
    advance(3 * SIXTIETH);
    EXPECT_TRUE(hasPlayed(Sounds::ZRPOKER_JACKPOT_WIN_V2));
    EXPECT_EQ(place(), (display::Point{82, 198}));
    // Two frames have gone by since the arrival, so the reward must open between about 933 and
    // 1033 ms after it.
    advance(900);
    EXPECT_EQ(popups->opened, "");
    advance(100);
    EXPECT_EQ(popups->opened, "daily-event-reward-popup ");
    Context::eventDispatcher().emit(GlobalEvents::CLOSE_DAILY_REWARD_POPUP);
    EXPECT_TRUE(pictures->names.contains("1.png"));
    leave(popup);

    const auto again = walk(INDEPENDENCE_DAY_ROAD);
    EXPECT_FALSE(hasPlayed(Sounds::ZRPOKER_AUTO_START_V3));
    EXPECT_EQ(place(), (display::Point{82, 198}));
    leave(again);
    advance(5000);
    EXPECT_EQ(popups->opened, "");
}

// The stored 73 is ahead of the 10 that step 1 amounts to. The marker must not stay at the old
// end, and the reward comes without a walk. Halves round upwards: -37.5 becomes -37.
TEST_F(RoadEventsTest, NextYearItStandsAtTheBeginningAgain) {
    inject<FlashParamsService>()->setFlashParams(Value::map({{"COLUMBUS_DAILY_EVENT_ANIMATION_PROGRESS", 73}}));
    begin(event("columbusDay", 1, 0, 5000).c_str());
    walk(COLUMBUS_DAY_ROAD);
    EXPECT_EQ(place(), (display::Point{-37, -19}));  // 307 / 2 - 191, 173 / 2 - 106
    advance(2000);
    EXPECT_EQ(popups->opened, "daily-event-reward-popup ");
}

// A point takes 20 ms, which is no whole number of frames. If each point waited for the next frame
// it would cost two, and 718 points would last about 23.9 seconds; the time left over must be
// carried along to arrive at 15360 ms.
TEST_F(RoadEventsTest, AFastRunnerLosesNoTime) {
    begin(event("olympicGames", 8, 3, 5000).c_str());
    walk(OLYMPIC_GAMES_ROAD);
    advance(1000 + 718 * 20 - 200 - SIXTIETH);
    EXPECT_FALSE(hasPlayed(Sounds::ZRPOKER_OLYMPIC_WIN_POPUP));
    advance(3 * SIXTIETH);
    EXPECT_TRUE(hasPlayed(Sounds::ZRPOKER_OLYMPIC_WIN_POPUP));
}

TEST_F(RoadEventsTest, ANewStepLetsItWalkOnInTheOpenPopup) {
    begin(event("laborDay", 2, 2).c_str());
    walk(LABOR_DAY_ROAD);
    advance(4000);
    EXPECT_EQ(place().x, -626);  // -113 / 2 - 570; missions do not count
    // Forgets the sounds of the opening, so the one checked below belongs to the second walk.
    sounds->names.clear();
    send(event("laborDay", 3, 0, 5000).c_str());
    EXPECT_TRUE(hasPlayed(Sounds::ZRPOKER_CROWD));
    EXPECT_EQ(flag("LABOR_DAILY_EVENT_ANIMATION_PROGRESS"), Value(30));
    // Step 30 lies at x = 94, and 94 / 2 - 570 = -523.
    advance(4100);
    EXPECT_EQ(place().x, -523);
    EXPECT_EQ(popups->opened, "daily-event-reward-popup ");
}

// The setting is found under the event's clientProgressId, "fox". Its stepsCount of 2 caps step 5,
// so the stored progress is 20. The marker starts at the first point after step 10: 120 / 2 - 20 =
// 40 and 200 / 2 - 40 = 60.
TEST_F(RoadEventsTest, AHeroBringsHisRoadWithHim) {
    StringTable::english().set("fox_hero_move_event_setting", std::string(SETTING));
    begin(event("heroMove", 5, 0, 5000).c_str());
    const auto popup = walk(HERO_ROAD);
    EXPECT_TRUE(hasPlayed(Sounds::ZRPOKER_ROUND_1_WIN));
    EXPECT_EQ(flag("fox_DAILY_EVENT_ANIMATION_PROGRESS"), Value(20));
    EXPECT_TRUE(pictures->names.contains("walks.png") && pictures->names.contains("flies.png"));
    EXPECT_EQ(place(), (display::Point{40, 60}));
    // Three points, at x = 120, 140 and 160, take half a second each; the last gives 160 / 2 - 20
    // = 60.
    advance(2000 + 3 * 500);
    EXPECT_EQ(place(), (display::Point{60, 60}));
    leave(popup);

    // A setting without a road leaves the marker without a picture, yet the player still gets his
    // reward.
    StringTable::english().set("fox_hero_move_event_setting", "{}");
    walk(HERO_ROAD);
    EXPECT_FALSE(hasPlayed(Sounds::ZRPOKER_ROUND_1_WIN));
    EXPECT_EQ(find<RoadMarker>().at(0)->numChildren(), 0);
    advance(3000);
    EXPECT_EQ(popups->opened, "daily-event-reward-popup ");
}

}  // namespace
}  // namespace poker::roadEventsTest
