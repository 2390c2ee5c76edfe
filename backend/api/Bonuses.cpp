/*
 * Pays what the house gives for waiting, coming back and doing favours, and describes it to the
 * game. Claims check their condition first, throw a Refusal if it fails, then reward the player
 * and move the mark in his account that keeps him from claiming again at once. The daily gift and
 * the help for broke players go to the inbox without a claim. Rates and amounts come from the
 * shared catalogue, while progress and times are kept in the account.
 */
#include "backend/api/Bonuses.h"

#include "backend/api/Journey.h"
#include "backend/api/Paths.h"
#include "backend/api/Rewards.h"
#include "platform/base/Convert.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

// After a gift on day 100, day 101 or 102 brings the next step, and from day 103 on it is step 1
// again.
constexpr int DAYS_AWAY = 3;  // then the steps of the daily bonus begin anew
constexpr Chips BROKE = 20;
constexpr double HELP = 1500, HELP_AFTER = HOUR;
constexpr std::string_view HELP_GIFT = "bonus_autorecharge";
constexpr int HELP_NOTES = 4;  // the first comes while the window for new chips hides it

const Value& hourly(const Casino& casino) { return casino.catalogue["bonuses"]["hourly_bonus"]; }
const Value& daily(const Casino& casino) { return casino.catalogue["bonuses"]["daily_bonus"]; }

// Locked chips count too, so a player with 0 free and 500 locked is not broke.
bool isBroke(const Casino& casino, const Account& account) {
    return casino.book.balance(account.id) + casino.book.locked(account.id) < BROKE;
}

// The whole steps that have filled since the last claim.
int filledSteps(const Casino& casino, const Account& account) {
    const double passed = static_cast<double>(casino.time()) - account.number("hourly_since");
    const double step = base::real(hourly(casino), "time_per_step"), most = base::real(hourly(casino), "max_time");
    // The cast drops the step that is still filling: with 600 seconds a step and at most 3600,
    // 1500 passed seconds give 2 steps and 9000 give 6.
    return static_cast<int>(std::min(passed, most) / step);
}

void claimHourly(Call& call) {
    const int steps = filledSteps(call.casino, call.me);
    if (steps < 1) throw Refusal("Nothing has filled up yet.");
    reward(call.casino, call.me, "chips", steps * base::real(hourly(call.casino), "amount_per_step"));
    // The clock starts anew from now, so the part of a step that was still filling is lost. It
    // must be set before bonusesOf runs, or the answer would show the claimed steps as still full.
    call.me.set("hourly_since", static_cast<double>(call.casino.time()));
    call.answer.set("bonuses", Value::map({{"hourly_bonus", bonusesOf(call.casino, call.me)["hourly_bonus"]}}));
}

void collectVip(Call& call) {
    const double now = static_cast<double>(call.casino.time());
    if (call.me.number("vipExpiration") <= now || call.me.number("vipNextBonus") > now)
        throw Refusal("The next bonus is not due.");
    reward(call.casino, call.me, "chips", call.me.number("vipDailyBonus"));
    // Counted from the claim and not from the due time, so missed days do not pile up.
    call.me.set("vipNextBonus", now + DAY);
}

// Tasks that pay once for ever.

Value tasksOf(const Call& call) {
    if (call.me["tasks"].isList()) return call.me["tasks"];
    // A copy, as progress written into the catalogue's own list would be shared by other players.
    return call.casino.catalogue["freeChips"].deepCopy();
}

// Adds progress to the open tasks of one type and pays those that reach their goal. A complete
// task is skipped, which is what makes it pay once.
void makeProgress(Call& call, std::string_view type, double progress) {
    const Value tasks = call.me.edit("tasks", tasksOf(call));
    for (Value task : tasks.items()) {
        if (!(task["type"] == Value(type)) || base::flag(task, "complete")) continue;
        const double goal = base::real(task, "total_progress");
        // Stops at the goal: 8 of 10 plus 5 gives 10, not 13.
        task.set("current_progress", std::min(goal, base::real(task, "current_progress") + progress));
        if (base::real(task, "current_progress") < goal) continue;
        task.set("complete", true);
        reward(call.casino, call.me, "chips", base::real(task, "amount"));
    }
    addTasks(call);
    call.tellUser({"chips"});
}

void completeItem(Call& call) {
    const std::string type = call.text("itemType");
    if (type == "inviteFriends") throw Refusal("Invitations are counted.");
    if (type == "fbConnect" && call.me.flag("guest")) throw Refusal("He is a guest.");
    makeProgress(call, type, 1);
}

void collectAll(Call& call) {
    // Works out "ready" and the amount, which the next lines read from the answer; the second call
    // below then shows the prize as collected.
    addTasks(call);
    if (!base::flag(call.answer["collectAll"], "ready")) throw Refusal("Not all is done.");
    call.me.set("tasks_collected", true);
    reward(call.casino, call.me, "chips", base::real(call.answer["collectAll"], "amount"));
    addTasks(call);
}

}  // namespace

void countInvited(Call& call, int friends) {
    makeProgress(call, "inviteFriends", friends);
    countForJourney(call.casino, call.me, {.type = Deed::Type::INVITATION, .count = friends});
}

Paths bonusPaths() {
    static constexpr Path PATHS[]{
        {"user/claimHourlyBonus", claimHourly, true},
        {"vip/collectBonus", collectVip, true},
        {"freeChips/getAllItemUser", addTasks},
        {"freeChips/completeItem", completeItem, true},
        {"freeChips/collectAll", collectAll, true},
        {"freeChips/incCountInviteFriends", addTasks},  // counted when he tells who they are
    };
    return PATHS;
}

void addTasks(Call& call) {
    const Value tasks = tasksOf(call);
    const bool isDone =
        std::ranges::all_of(tasks.items(), [](const Value& task) { return base::flag(task, "complete"); });
    const bool isCollected = call.me.flag("tasks_collected");
    Value all = call.casino.catalogue["collectAll"].deepCopy();
    call.answer.set("freeChips", tasks);
    // Ready only from the last finished task until the collecting, so a second claim is refused.
    call.answer.set("collectAll", all.set("ready", isDone && !isCollected).set("complete", isCollected));
}

void payDailyBonus(Casino& casino, Account& account, bool isHere) {
    const std::int64_t today = casino.time() / DAY;
    const auto last = static_cast<std::int64_t>(account.number("bonus_day"));
    if (last == today) return;
    const auto& steps = daily(casino)["config"].items();
    const auto before = static_cast<std::size_t>(account.number("bonus_step"));
    // Steps count from 1. The first gift, a long absence or a finished round leads to step 1: of 7
    // steps, 3 is followed by 4, and 7 by 1.
    const std::size_t step = !last || today - last >= DAYS_AWAY || before >= steps.size() ? 1 : before + 1;
    account.set("bonus_day", today);
    account.set("bonus_step", step);
    account.add("days_in", last ? 1 : 0);
    // Stricter than the step: a single missed day sets this row back to 1, while the step still
    // goes on.
    account.set("days_in_cont", last && today == last + 1 ? account.number("days_in_cont") + 1 : 1);
    const Value& bonus = steps[step - 1]["reward"];
    const std::string product = base::linkText(bonus, "product");
    const Gift gift{.type = "collect_dayli_bonus", .product = product, .amount = base::real(bonus, "amount")};
    isHere ? announce(casino, account.id, gift) : void(give(casino, account.id, gift));
    // Left for addBonusNews, which tells him in the answer to a later call and clears the flag.
    account.set("bonus_news", isHere);
    account.edit("bracelet_tickets")
        .set(base::linkText(tierOf(casino, account), "ticket"), true);  // a free round a day
    countForJourney(casino, account,
                    {.type = Deed::Type::VISIT, .count = static_cast<int>(account.number("days_in_cont"))});
}

void addBonusNews(Call& call) {
    if (!call.me.flag("bonus_news")) return;
    call.me.set("bonus_news", false);
    call.answer.set("bonuses", bonusesOf(call.casino, call.me));
    call.tellUser({"bracelet_tickets", "days_in", "days_in_cont"});
}

Value bonusesOf(const Casino& casino, const Account& account) {
    Value hour = hourly(casino).deepCopy(), day = Value::map();
    hour.set("time", account.number("hourly_since") + base::real(hour, "max_time"));
    hour.set("amount", filledSteps(casino, account) * base::real(hour, "amount_per_step"));
    day.merge(daily(casino));
    // The least is 1, because the index below is the step minus 1 and must not fall under 0 before
    // the first gift.
    const auto step = static_cast<std::size_t>(std::max(1.0, account.number("bonus_step")));
    day.set("time", (casino.time() / DAY + 1) * DAY).set("step", step);
    const Value& reward = day["config"][step - 1]["reward"];
    day.set("amount", reward["amount"]).set("type_product", reward["product"]);
    day.set("claim_amount", reward["product"] == Value("spins") ? reward["amount"] : Value(0));
    return Value::map({{"hourly_bonus", hour}, {"daily_bonus", day}});
}

void helpTheBroke(Casino& casino, Account& account) {
    const double now = static_cast<double>(casino.time());
    if (!isBroke(casino, account) || now - account.number("helped") < HELP_AFTER) return;
    account.set("helped", now);
    account.set("help_notes", HELP_NOTES);
    const std::string id = give(casino, account.id, {.type = HELP_GIFT, .amount = HELP});
    push(casino, account.id, poker::ZrIncomingAction::INBOX_PUB,
         Value::map({{"type", HELP_GIFT}, {"id", id}, {"attributes", Value::map({{"userId", account.id}})}}));
    // Comes after the gift, since the reminder is sent only while such a gift lies in the inbox.
    remindOfHelp(casino, account);
}

void remindOfHelp(Casino& casino, Account& account) {
    // helpTheBroke sets the count to 4 and uses the first at once, which leaves 3 for later calls.
    if (account.number("help_notes") < 1 || !isBroke(casino, account)) return;
    const std::vector<Request> inbox = casino.inbox.of(account.id);
    if (std::ranges::none_of(inbox, [](const Request& gift) { return gift.type == HELP_GIFT; })) return;
    account.add("help_notes", -1);
    note(casino, account.id, "house_helps", "A gift from the house",
         grouped(static_cast<Chips>(HELP)) + " chips are in your inbox.");
}

}  // namespace backend
