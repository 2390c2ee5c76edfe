/*
 * Runs the slot machine: the win is drawn first, by the weights in the settings, and reels are
 * then made up to show it. The jackpot is not stored as a sum but grows with the time since its
 * last win, which the casino keeps as the fact "jackpot". Players win it through spin, computer
 * players through letOthersWin, and both go through takeJackpot, which leaves the paying to them.
 */
#include "backend/api/Slot.h"

#include "backend/api/Dealer.h"
#include "backend/api/Paths.h"
#include "backend/api/Profile.h"
#include "backend/api/Progress.h"
#include "backend/api/Rewards.h"
#include "backend/api/Store.h"
#include "platform/base/Convert.h"
#include "platform/base/Numbers.h"

namespace backend {

namespace {

// The order counts: winOf compares and adds these numbers, so a moved symbol would change the rows
// of the pay table.
enum Symbol { CHERRY, BAR_1, BAR_2, BAR_3, SEVEN, TRIPLE_SEVEN, SYMBOLS };
using Line = std::array<int, 3>;
constexpr int NOTHING = 0, THREE_BARS = 4, JACKPOT = 9;  // the other wins are the rows of the pay table

int winOf(const Line& line) {
    const auto cherries = static_cast<int>(std::ranges::count(line, CHERRY));
    if (cherries) return cherries;
    // Three equal symbols give 5 for BAR_1 up to 8 for SEVEN, and three TRIPLE_SEVEN give 4 + 5 =
    // 9, the jackpot.
    if (line[0] == line[1] && line[1] == line[2]) return THREE_BARS + line[0];
    // Cherries are below BAR_3 as well, but a line with one has returned already.
    const auto isBar = [](int symbol) { return symbol <= BAR_3; };
    return std::ranges::all_of(line, isBar) ? THREE_BARS : NOTHING;
}

int drawWin(Casino& casino) {
    const auto& weights = casino.settings["slot.weights"].entries();
    double all = 0;
    for (const auto& [win, weight] : weights) all += std::max(0.0, base::real(weight));
    // Walks through the weights until the drawn share is used up. With none 70, "1" 20 and jackpot
    // 10, a draw of 0.75 starts at 75, leaves 5 after none and falls below zero at "1". If all
    // weights are zero, nothing is won.
    double rest = casino.chance.unit() * all;
    for (const auto& [win, weight] : weights)
        if ((rest -= std::max(0.0, base::real(weight))) < 0)
            return win == "jackpot" ? JACKPOT : win == "none" ? NOTHING : static_cast<int>(base::toNumber(win));
    return NOTHING;
}

// A middle row that shows exactly this win.
Line drawLine(Chance& chance, int win) {
    // Draws until a line fits. The win must lie between 0 and 9, or the loop would never end; just
    // one of the 216 lines is the jackpot.
    Line line;
    do
        for (int& symbol : line) symbol = static_cast<int>(chance.below(SYMBOLS));
    while (winOf(line) != win);
    return line;
}

Value reelsOf(Chance& chance, const Line& line) {
    Value reels = Value::list();
    for (const int middle : line)
        reels.add(Value::list({chance.below(SYMBOLS), middle, chance.below(SYMBOLS)}));  // the top row is the last
    return reels;
}

// Who has won it last. It begins anew at this moment.
void noteWinner(Casino& casino, const Account& winner, double time, double amount) {
    const Value profile = publicProfile(casino, winner);
    const Value payload = Value::map({{"first_name", profile["first_name"]}, {"photo", profile["photo"]}});
    casino.setFact("jackpot",
                   Value::map({{"resetDate", time},
                               {"winner", Value::map({{"id", winner.id}, {"amount", amount}, {"payload", payload}})}}));
}

double takeJackpot(Casino& casino, Account& winner) {
    // Read before noteWinner, which sets the date anew and with it the growth to zero. With
    // initValue 1000000 and increment 10, 86400 seconds make 1864000.
    const Value jackpot = jackpotOf(casino);
    const double now = static_cast<double>(casino.time());
    const double amount = std::floor(base::real(jackpot, "initValue") +
                                     base::real(jackpot, "increment") * (now - base::real(jackpot, "resetDate")));
    noteWinner(casino, winner, now, amount);
    sayAtAllTables(casino, "jackpot_won_sum",
                   Value::map({{"first_name", winner["first_name"]}, {"amount", base::round100(amount / 1e6)}}));
    return amount;
}

void getState(Call& call) {
    call.answer.set("jackpot", jackpotOf(call.casino)).set("paytable", call.casino.catalogue["paytable"]);
    call.tellUser({"spins", "free_spins"});
}

void spin(Call& call) {
    // Free spins are used up first.
    const std::string_view purse = call.me.number("free_spins") > 0 ? "free_spins" : "spins";
    if (call.casino.settings.flag("slot.refuse") || call.me.number(purse) < 1) throw Refusal("No spins are left.");
    call.me.add(purse, -1);

    const int win = drawWin(call.casino);
    const Value& row = call.casino.catalogue["paytable"][std::to_string(win)];
    const bool isDoubled = base::real(slotEventOf(call.casino), "date_to") > static_cast<double>(call.casino.time());
    // An event doubles the rows of the pay table but not the jackpot.
    const double payout =
        win == JACKPOT ? takeJackpot(call.casino, call.me) : row.asNumber().value_or(0) * (isDoubled ? 2 : 1);
    reward(call.casino, call.me, "chips", payout);
    credit(call.casino, call.me, {.type = Deed::Type::SPIN});

    const Value result = Value::map({{"payout", payout},
                                     {"reels", reelsOf(call.casino.chance, drawLine(call.casino.chance, win))},
                                     {"paylines", Value::list()}});
    // Read after the reward, so the balance has the payout in it.
    call.answer.set("changed", Value::map({{"spins", call.me["spins"]},
                                           {"free_spins", call.me["free_spins"]},
                                           {"chips", call.casino.book.balance(call.me.id)}}));
    call.answer.set("result", Value::list({result})).set("jackpot", jackpotOf(call.casino));
}

}  // namespace

Paths slotPaths() {
    static constexpr Path PATHS[]{
        {"slot/getState", getState},
        {"slot/spin", spin, true},
    };
    return PATHS;
}

Value jackpotOf(Casino& casino) {
    if (casino.fact("jackpot").isMissing()) {  // somebody has won it on the day before the house opened
        const Value& all = casino.catalogue["jackpot"];
        // Three days of growth for the invented winner. His win is dated one day back, so the
        // first jackpot shown has already grown for a day.
        const double amount = base::real(all, "initValue") + base::real(all, "increment") * 3 * DAY;
        noteWinner(casino, casino.accounts.get(casino.regulars->some(1)[0]), static_cast<double>(casino.time()) - DAY,
                   amount);
    }
    // The merge adds the date and the winner to a copy, so the catalogue keeps just its start
    // values.
    Value jackpot = casino.catalogue["jackpot"].deepCopy();
    jackpot.merge(casino.fact("jackpot"));
    return jackpot;
}

void letOthersWin(Casino& casino) {
    const double now = static_cast<double>(casino.time()), due = casino.fact("next jackpot").asNumber().value_or(0);
    if (due > now) return;
    // The first call only sets a date, three days ahead. Later dates count from now, so after a
    // long pause one win is made and not several. A player's own win does not move the date.
    if (due) {
        Account& winner = casino.accounts.get(casino.regulars->some(1)[0]);
        reward(casino, winner, "chips", takeJackpot(casino, winner));
    }
    casino.setFact("next jackpot", now + std::floor(due ? casino.chance.between(2 * DAY, LONGEST_JACKPOT) : 3 * DAY));
}

}  // namespace backend
