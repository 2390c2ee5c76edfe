/*
 * Turns an event's type and view into its contents: pictures, missions, rewards and the progress
 * that the game shows. The answers depend on these two strings, a step or state that the caller
 * hands in, and the mission file, which is all that is kept between calls. A step's missions are
 * made here once, live on in the player's state, and come back to params inside that state.
 */
#include "backend/api/EventKind.h"

#include "backend/Settings.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

const std::set<std::string, std::less<>> DRAWN{"missions", "missionBurst", "gacha", "tableReward",
                                               "ladder",   "buyNow",       "burst"};
const std::set<std::string, std::less<>> ROADS{"independenceDay", "olympicGames", "columbusDay", "laborDay"};

// The file is read at the first call and shared from then on, so a row has to be copied before it
// is changed, as missions does.
const Value& rowsOf(std::string_view texts) {
    static const Value all = dataFile("missions.json");
    return all[texts];
}

Value single(Value mission, bool isForTournaments) {
    return isForTournaments ? mission.set("minBuyin", 250) : mission.set("minBB", 100);
}

}  // namespace

bool isDone(const Value& mission) { return base::real(mission, "progress") >= base::real(mission, "goal"); }

std::string EventKind::pictures() const {
    // An event with the view minBuyin falls back to its type: a missionBurst gets
    // "missionBurst_1", and a type outside DRAWN gets "default_1".
    const bool hasOwn = !view.empty() && view != "minBuyin";
    return (hasOwn ? view : DRAWN.contains(type) ? type : "default") + "_1";
}

std::string EventKind::rewardView() const {
    if (ROADS.contains(view) || view == "heroMove") return "onlyBackground";
    return view == "christmas" || view == "halloween2016" ? view : "";
}

int EventKind::steps() const {
    if (hasOneMission()) return std::numeric_limits<int>::max();
    return view == "heroMove" ? 5 : 7;
}

Value EventKind::missions(int step) const {
    Value missions = Value::list();
    if (!hasMissions()) return missions;
    const std::string texts = ROADS.contains(view) ? "independenceDay" : "easter";
    const auto& rows = rowsOf(texts).items();
    // Step 8 of a road of 7 stays on the last row, and its missions start at their goals. A single
    // mission has no last step, so the remainder begins the rows anew. The list must not be empty,
    // since its size divides.
    const std::size_t row = static_cast<std::size_t>(std::clamp(step, 1, steps()) - 1) % rows.size();
    for (const Value& mission : rows[row].items()) {
        const std::string place = std::to_string(row + 1) + "_" + std::to_string(missions.size() + 1);
        const Value progress = step > steps() ? mission["goal"] : Value(0);
        missions.add(
            mission.deepCopy().set("textId", texts + "_mission_" + place).set("progress", progress).set("minBB", 0));
    }
    // The second mission of the row is the one taken, so its textId ends in "_2".
    return hasOneMission() ? Value::list({single(missions[1], view == "minBuyin")}) : missions;
}

Value EventKind::reward(int step) const {
    if (hasOneMission()) return Value::map({{"chips", 10000}, {"buyMenuProfit", 25}, {"vip", 1}});
    if (step >= steps()) return Value::map({{"buyMenuProfit", 30}});
    // Step 3 brings 15000 chips.
    return Value::map({{"chips", 5000 * step}, {"buyMenuProfit", 10}});
}

double EventKind::profit(int step) const { return type == "burst" ? 50 : type == "ladder" ? 5 * step : 0; }

Value EventKind::params(const Value& state) const {
    Value params = Value::map({{"profit", state["profit"]},
                               {"statusPoints_profit", pointsProfit()},
                               {"displayOnEveryLogin", false},
                               {"chooseId", state["chooseId"]}});
    if (base::real(state, "pendingReward") > 0) params.set("pendingReward", state["pendingReward"]);
    if (base::flag(state, "pendingBox")) params.set("pendingBox", true);
    if (hasMissions()) {
        Value missions = Value::list();
        // The mark goes into a copy, so neither it nor what holdBack does to it later reaches the
        // player's state.
        for (const Value& mission : state["missions"].items())
            missions.add(mission.deepCopy().set("isCompleted", isDone(mission)));
        return params.set("missions", missions).set("missionsReward", reward(base::integer(state, "step")));
    }
    if (type == "gacha")
        return params.set("chestType", state["chestType"]).set("extraReward", base::real(state, "pendingReward") / 5);
    if (type == "tableReward")
        return params.set("chipsBalance", state["balance"])
            .set("chipsReward", state["chipsReward"])
            .set("tablePosition", state["position"]);
    if (type == "buyNow") return params.set("productId", 801);
    if (type == "ladder") return params;
    return params.set("displayChoose", true).set("displayChips", true).set("chipsAmount", 1000000);
}

}  // namespace backend
