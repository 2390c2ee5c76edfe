#include "backend/api/Events.h"

#include "backend/api/Paths.h"
#include "backend/api/Rewards.h"
#include "backend/api/Store.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

constexpr double BUY_MENU_PROFIT = 25, VIP_DAYS = 1;  // beside the chips of an event with a single mission

// What runs at present: {"wanted","id","from","to"}. A changed setting and the end of the time begin the next one.
Value currentEvent(Casino& casino) {
    const Value& settings = casino.settings["event"];
    if (!settings.isMap()) return {};
    const std::string wanted = settings.write();
    const double now = static_cast<double>(casino.time());
    Value event = casino.fact("event");
    if (event["wanted"] == Value(wanted) && base::real(event, "to") > now) return event;
    event = Value::map({{"wanted", wanted},
                        {"id", event.isMap() ? base::real(event, "id") + 1 : 1},
                        {"from", now},
                        {"to", now + base::real(settings, "seconds_left")}});
    casino.setFact("event", event);
    return event;
}

struct Look {
    std::string type, view;
    explicit Look(const Casino& casino)
        : type(casino.settings.text("event.type")), view(casino.settings.text("event.view")) {}
    bool isBurst() const { return type == "missionBurst" || view == "halloween2016"; }
    bool hasMissions() const { return type == "missions" || type == "missionBurst"; }
    bool countsPurchases() const { return type == "gacha" || type == "ladder"; }
    std::string pictures() const {
        static const std::set<std::string, std::less<>> drawn{"missions", "missionBurst", "gacha", "tableReward",
                                                              "ladder",   "buyNow",       "burst"};
        const std::string folder = !view.empty() && view != "minBuyin" ? view : drawn.contains(type) ? type : "default";
        return folder + "_1";
    }
    // The texts of the missions, and with them the table that they are counted by.
    std::string missions() const {
        const bool isRoad =
            view == "independenceDay" || view == "olympicGames" || view == "columbusDay" || view == "laborDay";
        return isRoad ? "independenceDay" : "easter";
    }
};

const Value& missionTable(const Look& look) {
    static const Value all = dataFile("missions.json");
    return all[look.missions()];
}

Value missionsOf(const Look& look, int step) {
    const Value& table = missionTable(look);
    const std::size_t row = static_cast<std::size_t>(std::max(1, step) - 1) % table.size();
    Value missions = Value::list();
    for (const Value& mission : table[row].items()) {
        Value one = mission.deepCopy();
        one.set("textId",
                look.missions() + "_mission_" + std::to_string(row + 1) + "_" + std::to_string(missions.size() + 1));
        missions.add(one.set("minBB", 0));
    }
    if (!look.isBurst()) return missions;
    Value one = missions[1].deepCopy();  // "Win … hands", where it counts
    one.set(look.view == "minBuyin" ? "minBuyin" : "minBB", look.view == "minBuyin" ? 250 : 100);
    return Value::list({one});
}

double rewardOf(const Look& look, int step) { return look.isBurst() ? 10000 : 5000 * step; }

void beginStep(const Casino& casino, Value& state, int step) {
    const double done = casino.settings.number("event.progress");
    const Look look(casino);
    Value missions = look.hasMissions() ? missionsOf(look, step) : Value::list();
    for (Value mission : missions.items()) mission.set("progress", std::floor(done * base::real(mission, "goal")));
    state.set("step", step).set("missions", missions);
}

// How far this player has come in it.
Value stateOf(Casino& casino, Account& account, const Value& event) {
    Value state = account["event"];
    if (state["id"] == event["id"]) return state;
    if (base::real(state, "chipsReward") > 0)  // the last contest is over
        give(casino, account.id, {.type = "collect_system_gift", .amount = base::real(state, "chipsReward")});
    const Settings& settings = casino.settings;
    state = Value::map({{"id", event["id"]},
                        {"chooseId", "0"},
                        {"profit", settings.text("event.type") == "burst" ? 50 : 0},
                        {"pendingReward", settings.number("event.pending_reward")},
                        {"pendingBox", settings.flag("event.pending_box")},
                        {"chestType", settings.text("event.chest_type")},
                        {"balance", 0},
                        {"chipsReward", 0},
                        {"position", 0}});
    beginStep(casino, state, std::max(1, static_cast<int>(settings.number("event.step"))));
    account.set("event", state);
    return state;
}

bool isDone(const Value& mission) { return base::real(mission, "progress") >= base::real(mission, "goal"); }

void finishMissions(const Look& look, Value& state) {
    const auto& missions = state["missions"].items();
    if (!std::ranges::all_of(missions, isDone)) return;
    if (look.view == "christmas") state.set("pendingBox", true);
    else if (look.type == "missions") state.set("pendingReward", rewardOf(look, base::integer(state, "step")));
}

struct Contest {
    Chips balance;
    double reward;
};
constexpr std::array<Contest, 7> CONTEST{{{1'000'000, 100'000},
                                          {500'000, 50'000},
                                          {100'000, 10'000},
                                          {50'000, 5'000},
                                          {10'000, 1'000},
                                          {1'000, 200},
                                          {1, 50}}};

void placeInContest(Value& state, Chips balance) {
    const double all = base::real(state, "balance") + static_cast<double>(balance);
    const auto row =
        std::ranges::find_if(CONTEST, [&](const Contest& c) { return all >= static_cast<double>(c.balance); });
    state.set("balance", all);
    state.set("position", row == CONTEST.end() ? 0 : row - CONTEST.begin() + 1);
    state.set("chipsReward", row == CONTEST.end() ? 0 : row->reward);
}

Value paramsOf(const Look& look, const Value& state) {
    Value params = Value::map({{"profit", state["profit"]},
                               {"statusPoints_profit", 0},
                               {"displayOnEveryLogin", false},
                               {"chooseId", state["chooseId"]}});
    Value missions = Value::list();
    for (const Value& mission : state["missions"].items()) {
        Value shown = mission.deepCopy();
        shown.erase("count");
        missions.add(shown.set("isCompleted", isDone(mission)));
    }
    if (look.hasMissions()) {
        Value reward = Value::map({{"chips", rewardOf(look, base::integer(state, "step"))}});
        if (look.isBurst()) reward.set("buyMenuProfit", BUY_MENU_PROFIT).set("vip", VIP_DAYS);
        params.set("missions", missions).set("missionsReward", reward);
    }
    if (base::real(state, "pendingReward") > 0) params.set("pendingReward", state["pendingReward"]);
    if (base::flag(state, "pendingBox")) params.set("pendingBox", true);
    if (look.type == "gacha")
        params.set("chestType", state["chestType"]).set("extraReward", base::real(state, "pendingReward") / 5);
    if (look.type == "tableReward")
        params.set("chipsBalance", state["balance"])
            .set("chipsReward", state["chipsReward"])
            .set("tablePosition", state["position"]);
    if (look.type == "buyNow") params.set("productId", 801);
    const bool isSimple =
        !look.hasMissions() && !look.countsPurchases() && look.type != "tableReward" && look.type != "buyNow";
    if (isSimple) params.set("displayChoose", true).set("displayChips", true).set("chipsAmount", 1000000);
    return params;
}

// Paths

// Runs a step of the player's event, and answers with how it stands.
template <void (*step)(Call&, const Look&, Value&)> void change(Call& call) {
    const Value event = currentEvent(call.casino);
    if (event.isMissing()) throw Refusal("There is no event.");
    Value state = stateOf(call.casino, call.me, event);
    step(call, Look(call.casino), state);
    call.me.set("event", state);
    call.answer.set("store_v2", storeOf(call.casino, call.me));
    call.tellUser({"chips"});
}

void nothing(Call&, const Look&, Value&) {}

void choose(Call& call, const Look&, Value& state) {
    const std::string choice = base::linkText(call.fields, "chooseId");
    if (choice != "1" && choice != "2") throw Refusal("There are two pictures.");
    state.set("chooseId", choice);
}

void payPending(Call& call, Value& state) {
    const double chips = base::real(state, "pendingReward");
    if (!(chips > 0)) throw Refusal("Nothing is waiting.");
    reward(call.casino, call.me, "chips", chips);
    state.set("pendingReward", 0);
}

void payExtras(Call& call, Value& state) {
    reward(call.casino, call.me, "vip", VIP_DAYS);
    state.set("profit", BUY_MENU_PROFIT);
}

void collectPendingReward(Call& call, const Look& look, Value& state) {
    payPending(call, state);
    if (look.isBurst()) payExtras(call, state);
    if (look.hasMissions()) beginStep(call.casino, state, base::integer(state, "step") + 1);
}

void collectMissionReward(Call& call, const Look& look, Value& state) {
    if (look.type != "missionBurst" || !isDone(state["missions"][0])) throw Refusal("The mission is not done.");
    reward(call.casino, call.me, "chips", rewardOf(look, 1));
    payExtras(call, state);
    for (Value mission : state["missions"].items()) mission.set("progress", 0);  // or the reward would come back
}

void openChest(Call& call, const Look&, Value& state) {
    payPending(call, state);
    state.set("chestType", "").set("step", 1);
}

void openBox(Call& call, const Look& look, Value& state) {
    if (!base::flag(state, "pendingBox")) throw Refusal("There is no box.");
    const auto box = [](double chips, double discount) {
        return Value::map({{"chips", chips}, {"discount", discount}});
    };
    std::vector<Value> boxes{box(5000, 0), box(1000, 0), box(2000, 10)};
    call.casino.chance.shuffle(boxes);
    reward(call.casino, call.me, "chips", base::real(boxes[0], "chips"));
    state.set("profit", std::max(base::real(state, "profit"), base::real(boxes[0], "discount")));
    state.set("pendingBox", false);
    state.set("boxResult", Value::map({{"won", boxes[0]}, {"remains", Value::list({boxes[1], boxes[2]})}}));
    if (look.hasMissions()) beginStep(call.casino, state, base::integer(state, "step") + 1);
}

constexpr Path PATHS[]{
    {"gameEvent/getCurrentEvent", change<nothing>},
    {"gameEvent/choose", change<choose>, true},
    {"gameEvent/collectPendingReward", change<collectPendingReward>, true},
    {"gameEvent/collectMissionReward", change<collectMissionReward>, true},
    {"gameEvent/openChest", change<openChest>, true},
    {"gameEvent/openBox", change<openBox>, true},
};

}  // namespace

Paths eventPaths() { return PATHS; }

Value gameEvent(Casino& casino, Account& account) {
    const Value event = currentEvent(casino);
    if (event.isMissing()) return nullptr;
    const Look look(casino);
    const Value state = stateOf(casino, account, event);
    const std::string id = base::linkText(event, "id");
    Value result = casino.catalogue["gameEvent"].deepCopy();
    result.set("id", id)
        .set("name", (look.view.empty() ? look.type : look.view) + "_" + id)
        .set("type", look.type)
        .set("view", look.view)
        .set("view_reward", casino.settings.text("event.view_reward"))
        .set("image_id", look.pictures())
        .set("date_from", event["from"])
        .set("date_to", event["to"])
        .set("event_step", state["step"])
        .set("params", paramsOf(look, state));
    if (look.type == "gacha") result.set("products", Value::list({701, 702, 703}));
    if (look.view == "heroMove") result.set("clientProgressId", "heroMove_1");
    if (state.has("boxResult")) result.set("boxResult", state["boxResult"]);
    return result;
}

double eventProfit(Casino& casino, Account& account) {
    const Value event = currentEvent(casino);
    return event.isMissing() ? 0 : base::real(stateOf(casino, account, event), "profit") / 100;
}

void countForEvent(Casino& casino, Account& account, const Deed& deed) {
    const Value event = currentEvent(casino);
    if (event.isMissing()) return;
    const Look look(casino);
    Value state = stateOf(casino, account, event);
    if (look.type == "tableReward" && deed.balance) placeInContest(state, deed.balance);
    for (Value mission : state["missions"].items()) {
        const bool counts = static_cast<double>(deed.bigBlind) >= base::real(mission, "minBB") &&
                            !(static_cast<double>(deed.buyin) < base::real(mission, "minBuyin"));
        if (!counts || isDone(mission)) continue;
        const double now = countDeed(base::linkText(mission, "count"), deed, base::real(mission, "progress"));
        mission.set("progress", std::min(now, base::real(mission, "goal")));
        if (isDone(mission)) finishMissions(look, state);
    }
    account.set("event", state.set("isNews", true));
}

void fillEvent(Casino& casino, Account& account, double fillsChest) {
    const Value event = currentEvent(casino);
    const Look look(casino);
    if (event.isMissing() || !look.countsPurchases()) return;
    Value state = stateOf(casino, account, event);
    const int step = base::integer(state, "step") + (look.type == "gacha" ? static_cast<int>(fillsChest) : 1);
    state.set("step", std::min(step, 11));
    if (look.type == "gacha" && step >= 11)
        state.set("pendingReward", 60000)
            .set("chestType", fillsChest >= 7   ? "legendary"
                              : fillsChest >= 3 ? "rare"
                                                : "common");
    account.set("event", state.set("isNews", true));
}

bool takeEventNews(Account& account) {
    Value state = account["event"];
    if (!base::flag(state, "isNews")) return false;
    account.set("event", state.set("isNews", false));
    return true;
}

}  // namespace backend
