/*
 * Runs the event of the day and keeps each player's way through it. currentEvent decides what runs
 * in the whole casino and stores it as a fact with an id; stateOf compares this id with the one in
 * the player's state and, where they differ, settles the old event and begins a new state. Deeds,
 * purchases and the paths change that state through editState, and gameEvent describes it for the
 * store. The flag isNews marks a change until takeEventNews picks it up.
 */
#include "backend/api/Events.h"

#include "backend/api/EventKind.h"
#include "backend/api/Paths.h"
#include "backend/api/Rewards.h"
#include "backend/api/Season.h"
#include "backend/api/Store.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

constexpr double FIRST_HANDS = 10;  // that a player plays before he hears of events
constexpr Chips OWN_TABLES = 60;    // big blinds with which a mission's button still leads to tables of its own blinds
// The ladder adds 5 percent a rung, so its top is 50 percent. A chest starts at step 1 and is full
// after ten more steps.
constexpr int TOP_RUNG = 10, FULL_CHEST = 11;

bool isWanted(const Casino& casino) { return !casino.settings.text("event.type").empty(); }

// What runs at present: {"wanted","id","type","view","from","to"}. A changed setting and the end of the time begin the
// next one.
Value currentEvent(Casino& casino) {
    const Value& settings = casino.settings["event"];
    if (!settings.isMap()) return {};
    const bool isSet = isWanted(casino);
    const Season season = seasonOf(casino);
    const EventKind kind =
        isSet ? EventKind{casino.settings.text("event.type"), casino.settings.text("event.view")} : season.event;
    const bool hasPuzzles = casino.settings.flag("gacha");  // they have the same place in the lobby
    // The puzzles push aside only the season's event; one that the settings name runs beside them.
    if (kind.type.empty() || (hasPuzzles && !isSet)) return {};

    // This text is the event's fingerprint. It holds all settings below "event", so a change to
    // any of them starts a new event, and for a season's event also its kind and its beginning.
    const std::string wanted = settings.write() + (isSet ? "" : kind.type + kind.view + std::to_string(season.from));
    const double now = static_cast<double>(casino.time());
    Value event = casino.fact("event");
    if (event["wanted"] == Value(wanted) && base::real(event, "to") > now) return event;
    event = Value::map({{"wanted", wanted},
                        {"id", event.isMap() ? base::real(event, "id") + 1 : 1},
                        {"type", kind.type},
                        {"view", kind.view},
                        {"from", now},
                        {"to", isSet ? now + base::real(settings, "seconds_left") : static_cast<double>(season.to)}});
    casino.setFact("event", event);
    return event;
}

// A missing event gives an empty type and view, for which every question of EventKind about
// buyers, purchases or missions is answered with no. fillEvent and eventPointsProfit rely on this.
EventKind kindOf(const Value& event) {
    return {base::text(event, "type").value_or(""), base::text(event, "view").value_or("")};
}

void beginStep(const EventKind& kind, Value& state, int step) {
    state.set("step", step).set("missions", kind.missions(step));
}

void beginNextStep(const EventKind& kind, Value& state) { beginStep(kind, state, base::integer(state, "step") + 1); }

// Percentages do not add up, the highest one stays: 10 after 25 leaves 25, and 30 after it makes
// 30.
void raiseProfit(Value& state, double percent) { state.set("profit", std::max(base::real(state, "profit"), percent)); }

// The reward waits while the next step has begun already. Only a box comes first.
void finishStep(const EventKind& kind, Value& state) {
    // A missionBurst does not pass here: its reward is fetched with collectMissionReward while its
    // mission stands at the goal.
    if (kind.type != "missions" || !std::ranges::all_of(state["missions"].items(), isDone)) return;
    // The step stays where it is until openBox has been called, which begins the next one.
    if (kind.view == "christmas") return void(state.set("pendingBox", true));
    const Value reward = kind.reward(base::integer(state, "step"));
    // Rewards of several steps add up until he collects them: steps 1 and 2 of a road leave 5000 +
    // 10000 = 15000. The last step has no chips and raises the profit to 30 at once.
    if (reward.has("chips"))
        state.set("pendingReward", base::real(state, "pendingReward") + base::real(reward, "chips"));
    else raiseProfit(state, base::real(reward, "buyMenuProfit"));
    // A single mission stays done until collectPendingReward begins the next one.
    if (!kind.hasOneMission()) beginNextStep(kind, state);
}

// Of a full chest, by the purchase that filled it.
constexpr std::array CHESTS{"common", "rare", "legendary"};
constexpr double CHIPS_OF_STEP = 5000;  // in the chest

// The first one is his.
std::vector<Value> shuffledBoxes(Chance& chance) {
    std::vector<Value> boxes{Value::map({{"chips", 5000}}), Value::map({{"chips", 1000}}),
                             Value::map({{"chips", 2000}, {"discount", 10}})};
    chance.shuffle(boxes);
    return boxes;
}

// What still waited for him when an event was over lies in his inbox.
void closeLast(Casino& casino, Account& account) {
    const Value last = account["event"];
    if (!last.isMap()) return;
    // Step 1 stands for all here: only events with a single mission bring chips for a burst or
    // days of "vip", and their reward is the same at every step.
    const Value won = kindOf(last).reward(1);
    const bool isBurst = last["type"] == Value("missionBurst") && isDone(last["missions"][0]);
    const double pending = base::real(last, "pendingReward");
    double chips = pending + base::real(last, "chipsReward") + (isBurst ? base::real(won, "chips") : 0);
    // The waiting box is opened for him now, and its chips join the rest.
    if (base::flag(last, "pendingBox")) chips += base::real(shuffledBoxes(casino.chance)[0], "chips");
    // A finished burst that he did not collect becomes 10000 chips and 1 of "vip", each as a gift
    // of its own.
    const double days = isBurst || pending > 0 ? won["vip"].asNumber().value_or(0) : 0;
    for (const auto& [product, amount] : {std::pair("chips", chips), {"vip", days}})
        if (amount > 0)
            announce(casino, account.id, {.type = "collect_system_gift", .product = product, .amount = amount});
    // Without this the next call would give the same gifts again.
    account.set("event", nullptr);
}

// How far this player has come in it.
Value stateOf(Casino& casino, Account& account, const Value& event) {
    Value state = account["event"];
    // Callers must have ruled out a missing event before, since its id would match a player
    // without a state.
    if (state["id"] == event["id"]) return state;
    // This has to come before the new state is stored, which overwrites whatever still waited in
    // the old one.
    closeLast(casino, account);
    const Settings& settings = casino.settings;
    const EventKind kind = kindOf(event);
    const int step = std::max(1, static_cast<int>(settings.number("event.step")));
    state = Value::map({{"id", event["id"]},
                        {"type", kind.type},
                        {"view", kind.view},
                        {"chooseId", "0"},
                        {"profit", kind.profit(step)},
                        {"pendingReward", settings.number("event.pending_reward")},
                        {"pendingBox", settings.flag("event.pending_box")},
                        {"chestType", settings.text("event.chest_type")},
                        {"chests", 0},
                        {"balance", 0},
                        {"chipsReward", 0},
                        {"position", 0}});
    beginStep(kind, state, step);
    // Beyond the last step the missions are made as done already. Without this check finishStep
    // would reward them and move the step on once more.
    if (step <= kind.steps()) {
        // The setting is a share of each goal, rounded down: 0.5 of a goal of 5 is 2. With a share
        // of 1 the step is finished at once and its reward waits.
        for (Value mission : state["missions"].items())
            mission.set("progress", std::floor(settings.number("event.progress") * base::real(mission, "goal")));
        finishStep(kind, state);
    }
    account.set("event", state);
    return state;
}

Value editState(Casino& casino, Account& account, const Value& event) {
    // stateOf may replace the whole state, so it runs before the state is taken for editing.
    stateOf(casino, account, event);
    return account.edit("event");
}

// What runs for this player: nothing before his first hands, and nothing for buyers in his first days. What a setting
// asks for comes in any case.
Value eventFor(Casino& casino, Account& account) {
    const Value event = currentEvent(casino);
    // Leftovers are paid even when nothing follows the old event.
    if (event.isMissing()) closeLast(casino, account);
    if (isWanted(casino) || !casino.settings.text("season").empty()) return event;
    const bool isEarly = account.number("hands_played") < FIRST_HANDS;
    return isEarly || (isNewcomer(casino, account) && kindOf(event).isForBuyers()) ? Value() : event;
}

// What he has won by playing opens when he has left his table, and not over his cards. Until then it stays news.
void holdBack(Account& account, Value& params) {
    params.erase("pendingBox");
    params.erase("pendingReward");
    // These missions are the copies that params made; the state keeps its true progress and its
    // pending reward, so nothing is lost by hiding them.
    for (Value mission : params["missions"].items()) mission.set("isCompleted", false);
    account.edit("event").set("isNews", true);
}

// The big blind to which Play Now leads whoever has so many chips: the game finds it by the same row.
Chips blindOfPlayNow(const Casino& casino, const Account& account, Chips chips) {
    const Value& row = casino.catalogue["managers_config"][account.text("sp_step")]["default_table"];
    const double highest =
        static_cast<double>(chips) * base::real(row, "bankroll_range") / 100 / base::real(row, "bb_count");
    const auto& stakes = casino.floor.stakes();
    // The stakes must be in ascending order and not empty. The result is the highest stake that
    // does not exceed the computed blind, or the smallest stake when even that one is too high.
    const auto above = std::ranges::upper_bound(stakes, static_cast<Chips>(std::floor(highest)));
    return above == stakes.begin() ? stakes.front() : *std::prev(above);
}

// With what he comes to his next table. Some events lead him there from a smaller one, where his stack still lies.
Chips chipsToPlay(const Casino& casino, const Account& account, Chips blind) {
    const auto tables = casino.floor.tablesOf(account.id);
    // Only his first table is looked at. If its blind is below the mission's, he is led on with
    // his balance alone; otherwise the chips locked at tables count as well.
    const bool isLed =
        kindOf(account["event"]).leadsFromTables() && !tables.empty() && tables[0]->kind.rules.bigBlind < blind;
    return casino.book.balance(account.id) + (isLed ? 0 : casino.book.locked(account.id));
}

struct Contest {
    Chips balance;
    double reward;
};
// The rows must fall in balance, because the first one that he reaches decides his position.
constexpr std::array<Contest, 7> CONTEST{{{1'000'000, 100'000},
                                          {500'000, 50'000},
                                          {100'000, 10'000},
                                          {50'000, 5'000},
                                          {10'000, 1'000},
                                          {1'000, 200},
                                          {1, 50}}};

void placeInContest(Value& state, Chips balance) {
    // Balances of several deeds are summed: 50'000 and then 60'000 make 110'000, which is position
    // 3 with a reward of 10'000. Below 1 both position and reward are 0.
    const double all = base::real(state, "balance") + static_cast<double>(balance);
    const auto row =
        std::ranges::find_if(CONTEST, [&](const Contest& c) { return all >= static_cast<double>(c.balance); });
    state.set("balance", all);
    state.set("position", row == CONTEST.end() ? 0 : row - CONTEST.begin() + 1);
    state.set("chipsReward", row == CONTEST.end() ? 0 : row->reward);
}

// Paths

// Runs a step of the player's event, and answers with how it stands.
template <void (*step)(Call&, const EventKind&, Value&)> void change(Call& call) {
    const Value event = eventFor(call.casino, call.me);
    if (event.isMissing()) throw Refusal("There is no event.");
    Value state = editState(call.casino, call.me, event);
    // A step refuses by throwing, and then neither the store nor the chips are told.
    step(call, kindOf(event), state);
    tellStore(call);
    call.tellUser({"chips"});
}

// Its popup waits for this answer, also when the event is over.
void getCurrentEvent(Call& call) {
    tellStore(call);
    call.tellUser({"chips"});
}

void choose(Call& call, const EventKind&, Value& state) {
    const std::string choice = base::linkText(call.fields, "chooseId");
    if (choice != "1" && choice != "2") throw Refusal("There are two pictures.");
    state.set("chooseId", choice);
}

void payPending(Call& call, Value& state) {
    const double chips = base::real(state, "pendingReward");
    if (!(chips > 0)) throw Refusal("Nothing is waiting.");
    reward(call.casino, call.me, "chips", chips);
    // With the amount at zero a repeated request is refused above.
    state.set("pendingReward", 0);
}

// What a step brings beside its chips; the same for all but the last.
void payExtras(Call& call, const EventKind& kind, Value& state) {
    if (!kind.hasMissions()) return;
    // Gives 1 of "vip" and 25 percent for a single mission, 10 percent for a step of a road. The
    // road's last step does not come this way, as finishStep raises its profit itself.
    const Value won = kind.reward(1);
    if (won.has("vip")) reward(call.casino, call.me, "vip", base::real(won, "vip"));
    raiseProfit(state, base::real(won, "buyMenuProfit"));
}

void collectPendingReward(Call& call, const EventKind& kind, Value& state) {
    payPending(call, state);
    payExtras(call, kind, state);
    // A road has moved on in finishStep already, so only a single mission takes its next step
    // here.
    if (kind.hasOneMission()) beginNextStep(kind, state);
}

void collectMissionReward(Call& call, const EventKind& kind, Value& state) {
    if (kind.type != "missionBurst" || !isDone(state["missions"][0])) throw Refusal("The mission is not done.");
    reward(call.casino, call.me, "chips", base::real(kind.reward(1), "chips"));
    payExtras(call, kind, state);
    for (Value mission : state["missions"].items()) mission.set("progress", 0);  // or the reward would come back
}

void openChest(Call& call, const EventKind&, Value& state) {
    payPending(call, state);
    // An emptied chest starts again at step 1, and the raised count changes the event's name in
    // gameEvent.
    state.set("chestType", "").set("step", 1).set("chests", base::integer(state, "chests") + 1);
}

void openBox(Call& call, const EventKind& kind, Value& state) {
    if (!base::flag(state, "pendingBox")) throw Refusal("There is no box.");
    const std::vector<Value> boxes = shuffledBoxes(call.casino.chance);
    reward(call.casino, call.me, "chips", base::real(boxes[0], "chips"));
    if (boxes[0].has("discount")) raiseProfit(state, base::real(boxes[0], "discount"));
    state.set("pendingBox", false);
    // The result stays in the state, so gameEvent can show what he won and what lay in the other
    // two.
    state.set("boxResult", Value::map({{"won", boxes[0]}, {"remains", Value::list({boxes[1], boxes[2]})}}));
    // Makes up for the step that finishStep held back for the box.
    if (kind.hasMissions()) beginNextStep(kind, state);
}

}  // namespace

Paths eventPaths() {
    static constexpr Path PATHS[]{
        {"gameEvent/getCurrentEvent", getCurrentEvent},
        {"gameEvent/choose", change<choose>, true},
        {"gameEvent/collectPendingReward", change<collectPendingReward>, true},
        {"gameEvent/collectMissionReward", change<collectMissionReward>, true},
        {"gameEvent/openChest", change<openChest>, true},
        {"gameEvent/openBox", change<openBox>, true},
    };
    return PATHS;
}

Value gameEvent(Casino& casino, Account& account) {
    const Value event = eventFor(casino, account);
    if (event.isMissing()) return nullptr;
    const EventKind kind = kindOf(event);
    const Value state = stateOf(casino, account, event);
    // It reads the missions in the account, so stateOf has to run first, and it may lower a blind
    // before params copies them.
    easeMission(casino, account);
    const std::string id = base::linkText(event, "id"), wanted = casino.settings.text("event.view_reward");
    // For id 4 this gives "christmas_4", and for a chest event after two opened chests
    // "gacha_4_2".
    std::string name = (kind.view.empty() ? kind.type : kind.view) + "_" + id;
    if (const int chests = base::integer(state, "chests"))
        name += "_" + std::to_string(chests);  // the next is new, too
    Value params = kind.params(state);
    if (kind.hasMissions() && !casino.floor.tablesOf(account.id).empty()) holdBack(account, params);
    // The catalogue serves all players, so the fields are set in a copy.
    Value result = casino.catalogue["store_v2"]["gameEvent"].deepCopy();
    result.set("id", id)
        .set("name", name)
        .set("isEnabled", casino.settings.flag("event.enabled"))
        .set("hasState", casino.settings.flag("event.has_state"))
        .set("type", kind.type)
        .set("view", kind.view)
        .set("view_reward", wanted.empty() ? kind.rewardView() : wanted)
        .set("image_id", kind.pictures())
        .set("date_from", event["from"])
        .set("date_to", event["to"])
        .set("event_step", state["step"])
        .set("params", params);
    if (kind.view == "minBuyin") result.set("rightButtonType", "");  // no button leads to tournaments
    if (kind.type == "gacha") result.set("products", Value::list({701, 702, 703}));
    if (kind.view == "heroMove") result.set("clientProgressId", "heroMove_1");
    if (state.has("boxResult")) result.set("boxResult", state["boxResult"]);
    return result;
}

bool easeMission(Casino& casino, Account& account) {
    // Missions of a road have 0 here and end the matter; a single one starts at 100 unless it asks
    // for a buy-in.
    const auto blind = static_cast<Chips>(account["event"]["missions"][0]["minBB"].asNumber().value_or(0));
    if (!blind) return false;
    const Chips chips = chipsToPlay(casino, account, blind), found = blindOfPlayNow(casino, account, chips);
    // At a blind of 100 this needs more than 6000 chips and a Play Now that leads below 100. The
    // second test also keeps the mission's blind from rising.
    if (chips <= OWN_TABLES * blind || found >= blind) return false;
    Value mission = account.edit("event")["missions"][0];
    mission.set("minBB", found);
    return true;
}

double eventProfit(Casino& casino, Account& account) {
    const Value event = eventFor(casino, account);
    // The state holds percent and callers want a share: 25 becomes 0.25.
    return event.isMissing() ? 0 : base::real(stateOf(casino, account, event), "profit") / 100;
}

double eventPointsProfit(Casino& casino, Account& account) {
    return kindOf(eventFor(casino, account)).pointsProfit() / 100;
}

void countForEvent(Casino& casino, Account& account, const Deed& deed) {
    // Asks currentEvent and not eventFor, so the hands count that he plays before the event is
    // shown to him.
    const Value event = currentEvent(casino);
    if (event.isMissing()) return;
    const EventKind kind = kindOf(event);
    Value state = editState(casino, account, event);
    if (kind.type == "tableReward" && deed.balance) placeInContest(state, deed.balance);
    bool hasFinished = false;
    for (Value mission : state["missions"].items()) {
        const bool counts = static_cast<double>(deed.bigBlind) >= base::real(mission, "minBB") &&
                            !(static_cast<double>(deed.buyin) < base::real(mission, "minBuyin"));
        // Done missions are skipped, so hasFinished tells of a mission finished by this very deed.
        // Otherwise a step that waits for its box or its collection would be finished again with
        // each hand.
        if (!counts || isDone(mission)) continue;
        const double now = countDeed(base::linkText(mission, "count"), deed, base::real(mission, "progress"));
        mission.set("progress", std::min(now, base::real(mission, "goal")));
        hasFinished |= isDone(mission);
    }
    if (hasFinished) finishStep(kind, state);
    state.set("isNews", true);
}

void fillEvent(Casino& casino, Account& account, double fillsChest) {
    const Value event = eventFor(casino, account);
    const EventKind kind = kindOf(event);
    const bool isChest = kind.type == "gacha";
    // A ladder climbs one rung with any purchase, while a chest needs one with a value to fill it.
    if (!kind.countsPurchases() || (isChest && !(fillsChest > 0))) return;
    Value state = editState(casino, account, event);
    // A purchase worth 15000 lifts a chest by three steps, from 1 to 4; whatever goes beyond the
    // full chest is cut off.
    const int step =
        std::min(isChest ? FULL_CHEST : TOP_RUNG,
                 base::integer(state, "step") + (isChest ? static_cast<int>(fillsChest / CHIPS_OF_STEP) : 1));
    state.set("step", step).set("profit", kind.profit(step));
    if (isChest && step == FULL_CHEST)
        state.set("pendingReward", 60000)
            .set("chestType", CHESTS[static_cast<std::size_t>(std::clamp(fillsChest / (3 * CHIPS_OF_STEP), 0.0, 2.0))]);
    state.set("isNews", true);
}

bool takeEventNews(Account& account) {
    // Reading first leaves the account unedited when there is nothing to tell.
    if (!base::flag(account["event"], "isNews")) return false;
    account.edit("event").set("isNews", false);
    return true;
}

}  // namespace backend
