/*
 * Describes each road event as a record: its road, sounds, delay and the flag that remembers the
 * progress. Four roads are built from the tables here, once, on first use; the hero's road is
 * parsed from a text for the event at each request. A section's number is the step times ten plus
 * the missions done, and must match what the mediator computes. The marker then asks the road for
 * its points and, through pointer, for its pictures.
 */
#include "poker/events/roads/RoadLook.h"

#include "platform/base/Log.h"
#include "poker/core/sound/Sounds.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

// Each entry gives section, number of points, first and last point. Section 11 has 22 points, and
// at 0.1 seconds each the marker needs 2.2 seconds for it. More points on the same stretch make it
// slower there.
constexpr BentSection INDEPENDENCE_DAY_POINTS[]{
    {10, 1, {250, 297}, {250, 297}},
    {11, 22, {247.28, 301.32}, {228.24, 328.7}},
    {12, 44, {228, 329}, {189.25, 369.44}},
    {20, 8, {188.35, 372.01}, {182, 422}},
    {21, 32, {184.89, 424.24}, {274.54, 440.38}},
    {22, 38, {277.43, 439.62}, {384.42, 396.52}},
    {30, 38, {387.32, 395.57}, {494.31, 390.3}},
    {31, 29, {497.2, 390.99}, {578.17, 420.07}},
    {32, 40, {581.07, 421.15}, {693.85, 363.48}},
    {40, 12, {696.74, 357.17}, {728.55, 281.78}},
    {41, 37, {731.44, 276.03}, {835.54, 237.75}},
    {42, 26, {838.43, 239.18}, {910.73, 273.57}},
    {50, 26, {913.62, 274.46}, {985.92, 285.09}},
    {51, 28, {988.81, 285.39}, {1066.89, 308.53}},
    {52, 22, {1069.78, 310.3}, {1130.51, 361.52}},
    {60, 23, {1133.4, 364.33}, {1197.02, 419.66}},
    {61, 25, {1199.91, 421.46}, {1269.31, 442.06}},
    {62, 23, {1272.2, 442.17}, {1335.82, 431.7}},
    {70, 24, {1338.71, 430.62}, {1405.22, 389.97}},
    {71, 26, {1408.12, 387.51}, {1480.41, 324.73}},
    {72, 24, {1483.3, 322.87}, {1549.81, 302.95}},
    {73, 26, {1552.71, 302.92}, {1625, 316}},
};

// A section may have several runs, which makes a corner: 12 goes 21 steps to (362, 382) and then
// 15 to (400, 394). These 36 points take 0.72 seconds at 0.02 each.
constexpr StraightRun OLYMPIC_GAMES_POINTS[]{
    {10, {351, 275}, 1},   {11, {360, 327}, 20},  {12, {362, 382}, 21},  {12, {400, 394}, 15},  {20, {461, 404}, 23},
    {21, {529, 412}, 26},  {22, {553, 414}, 9},   {22, {598, 388}, 20},  {30, {660, 353}, 27},  {31, {683, 341}, 10},
    {31, {750, 362}, 27},  {32, {778, 373}, 11},  {32, {750, 431}, 24},  {40, {860, 433}, 42},  {41, {911, 442}, 20},
    {41, {936, 382}, 25},  {41, {960, 382}, 9},   {42, {990, 382}, 11},  {42, {993, 449}, 25},  {50, {1079, 450}, 33},
    {51, {1147, 455}, 26}, {52, {1215, 465}, 26}, {52, {1214, 430}, 13}, {60, {1283, 427}, 26}, {61, {1379, 424}, 36},
    {62, {1324, 364}, 31}, {62, {1396, 352}, 28}, {70, {1479, 337}, 32}, {71, {1558, 331}, 30}, {72, {1643, 386}, 38},
    {73, {1732, 397}, 34},
};

// The points of neighbouring sections lie close together but do not coincide, since a shared one
// would be walked twice and make the marker pause.
constexpr BentSection COLUMBUS_DAY_POINTS[]{
    {10, 1, {307, 173}, {307, 173}},         {11, 60, {307.13, 174.44}, {315, 251}},
    {12, 60, {316.13, 253.39}, {383, 313}},  {20, 54, {384.41, 313}, {459, 309}},
    {21, 60, {460.42, 308.91}, {544, 302}},  {22, 60, {545.42, 301.79}, {629, 272}},
    {30, 45, {630.4, 272.01}, {692, 282}},   {31, 60, {693.2, 282.33}, {764, 343}},
    {32, 60, {764.72, 343.89}, {807, 424}},  {40, 75, {808.25, 425.34}, {901, 489}},
    {41, 75, {902.47, 489}, {1011, 465}},    {42, 105, {1011.6, 464.71}, {1081, 347}},
    {50, 75, {1082.1, 345.81}, {1167, 284}}, {51, 60, {1168.1, 284.02}, {1238, 338}},
    {52, 75, {1238.6, 338.76}, {1285, 441}}, {60, 60, {1286.8, 442.52}, {1393, 492}},
    {61, 60, {1394.6, 491.98}, {1489, 448}}, {62, 60, {1490.6, 447.19}, {1589, 398}},
    {70, 60, {1590.9, 397.88}, {1704, 394}}, {71, 45, {1704.9, 393.89}, {1745, 341}},
    {72, 54, {1745.4, 340.13}, {1769, 252}}, {73, 45, {1769, 251.73}, {1770, 188}},
};

// Where the right end of the parade arrives.
constexpr StraightRun LABOR_DAY_POINTS[]{{10, {-430, 0}, 1}, {20, {-113, 0}, 1}, {30, {94, 0}, 1},  {40, {265, 0}, 1},
                                         {50, {500, 0}, 1},  {60, {723, 0}, 1},  {70, {956, 0}, 1}, {80, {1225, 0}, 1}};

// The two points after the table bound the curve, which may swing out beyond the ends it is drawn
// through.
Road independenceDay() {
    return {PathList(bentRoad(INDEPENDENCE_DAY_POINTS, {182, 224.66}, {1625, 444.55})),
            7,
            0.1,
            {73, 66},
            {-55, -22},
            {{10, "car"}}};
}
Road olympicGames() {
    return {PathList(straightRoad(OLYMPIC_GAMES_POINTS)), 7, 0.02, {41, 56}, {-121, -44}, {{10, "car"}}};
}
// The marker changes its picture on the way: pointer1 up to 12, pointer2 from 20, pointer1 again
// from 70 and pointer3 at 73.
Road columbusDay() {
    return {PathList(bentRoad(COLUMBUS_DAY_POINTS, {307, 173}, {1770, 492})),        7, 0.02, {172, 172}, {-191, -106},
            {{10, "pointer1"}, {20, "pointer2"}, {70, "pointer1"}, {73, "pointer3"}}};
}
// Each section is one point, so the walk must include the old one. From 20 to 30 the way is -113,
// 94: the first second stands still at -113, the next moves to 94. Without the old point the
// parade would appear at 94 at once.
Road laborDay() {
    return {PathList(straightRoad(LABOR_DAY_POINTS), true), 8, 1, {802, 115}, {-570, 156}, {{10, "parade"}}};
}

// The same at every event, and made when the first one comes.
template <Road (*build)()> Ref<const Road> known(const DailyEventVO&) {
    // Each builder has its own instance of this function and so its own road, shared by all
    // callers.
    static const Ref<const Road> road = std::make_shared<const Road>(build());
    return road;
}

// A new hero needs no new game: his road comes with the texts.
Ref<const Road> heroRoad(const DailyEventVO& event) {
    // The event's own id chooses the text, so an event without an id looks for the bare ending of
    // the key.
    const std::string key = event.clientProgressId.value_or("") + "_hero_move_event_setting";
    const Ref<const Road> road = parseHeroRoad(Strings::getString(key));
    // The event goes on without a marker; its reward still opens after the delay.
    if (!road) base::log("events", base::LogLevel::WARN, "There is no road in", key);
    return road;
}

}  // namespace

const RoadLook INDEPENDENCE_DAY_ROAD{.missions = INDEPENDENCE_DAY_LOOK,
                                     .road = known<independenceDay>,
                                     .progressFlag = "INDEPENDENCE_DAY",
                                     .walkSound = Sounds::ZRPOKER_AUTO_START_V3,
                                     .rewardSound = Sounds::ZRPOKER_JACKPOT_WIN_V2};
const RoadLook OLYMPIC_GAMES_ROAD{.missions = ROAD_LOOK,
                                  .road = known<olympicGames>,
                                  .progressFlag = "OLYMPIC",
                                  .walkSound = Sounds::ZRPOKER_OLYMPIC_FAKEL_MOVE,
                                  .rewardSound = Sounds::ZRPOKER_OLYMPIC_WIN_POPUP};
const RoadLook COLUMBUS_DAY_ROAD{.missions = ROAD_LOOK,
                                 .road = known<columbusDay>,
                                 .progressFlag = "COLUMBUS",
                                 .walkSound = Sounds::ZRPOKER_OLYMPIC_FAKEL_MOVE,
                                 .rewardSound = Sounds::ZRPOKER_OLYMPIC_WIN_POPUP};
// Its sections are whole tens, so missions are left out: step 3 gives 30 however many of them are
// done. The window cuts off the parts of the wide parade that reach beyond it.
const RoadLook LABOR_DAY_ROAD{.missions = ROAD_LOOK,
                              .road = known<laborDay>,
                              .progressFlag = "LABOR",
                              .walkSound = Sounds::ZRPOKER_CROWD,
                              .rewardSound = Sounds::ZRPOKER_HAPPY_CROWD,
                              .countsMissions = false,
                              .window = {{17, 0, 1000, 400}}};
// Without a progressFlag the flag is named after the event's clientProgressId, so each hero
// remembers his own progress.
const RoadLook HERO_ROAD{.missions = HERO_LOOK,
                         .road = heroRoad,
                         .walkSound = Sounds::ZRPOKER_OLYMPIC_FAKEL_MOVE,
                         .rewardSound = Sounds::ZRPOKER_OLYMPIC_WIN_POPUP,
                         .delay = 2,
                         .celebrates = true};

// Takes the last entry at or below the progress, or an empty name before the first one. The result
// points into the road's own text and is valid only as long as the road lives.
std::string_view Road::pointer(int progress) const {
    const auto above = pointers.upper_bound(progress);
    return above == pointers.begin() ? std::string_view() : std::prev(above)->second;
}

Ref<const Road> parseHeroRoad(std::string_view setting) {
    // A text that cannot be parsed becomes an empty value, which has no points and so fails the
    // next check.
    const Value data = Value::tryParse(setting).value_or(Value());
    // The key is spelled "poiners" in the setting too; another spelling here would reject it. The
    // map may be empty, but it must be there.
    bool isWhole = !data["points"].entries().empty() && data["poiners"].isMap();
    // Notes a number that is not finite and lets the reading go on; the verdict falls once, at the
    // end.
    const auto checked = [&](double number) {
        isWhole &= std::isfinite(number);
        return number;
    };
    const auto point = [&](const Value& at) {
        return display::Point{checked(base::real(at, "x")), checked(base::real(at, "y"))};
    };
    const auto progress = [&](const std::string& key) { return base::toInt32(checked(base::toNumber(key))); };
    std::map<int, RoadPoints> points;
    for (const auto& [key, section] : data["points"].entries()) {
        // PathList takes the last point of a section without looking whether there is one, so a
        // single empty section spoils the whole road.
        isWhole &= section.size() > 0;
        std::ranges::transform(section.items(), std::back_inserter(points[progress(key)]), point);
    }
    std::map<int, std::string> pointers;
    // A picture that is not a text gets an empty name and does not spoil the road.
    for (const auto& [key, picture] : data["poiners"].entries())
        pointers[progress(key)] = base::text(picture).value_or("");
    // Limited before the cast: 2500 becomes 1000 and -1 becomes 0. A negative count would turn
    // into a huge unsigned limit when the progress is computed.
    const double steps = checked(base::real(data, "stepsCount"));
    // The remaining numbers are checked while the road is being built, so isWhole may be read only
    // after this.
    Road road{PathList(std::move(points)),
              static_cast<int>(std::clamp(steps, 0.0, 1000.0)),
              checked(base::real(data, "time_per_point")),
              point(data["pointerSize"]),
              point(data["shift"]),
              std::move(pointers)};
    return isWhole ? std::make_shared<const Road>(std::move(road)) : nullptr;
}

}  // namespace poker
