/*
 * Splits the bets of a hand into pots and names the winners of each. settle first gives back what
 * nobody matched, then gather cuts the stakes into layers, and share divides each layer among the
 * best values. Chips that do not divide evenly go to the stakes, not to the gain of a pot.
 */
#include "backend/dealer/Pots.h"

namespace backend {

namespace {

void returnUncalled(std::span<Stake> stakes) {
    const auto first = std::ranges::max_element(stakes, {}, &Stake::paid);
    if (first->folded) return;
    Chips called = 0;
    for (const Stake& stake : stakes)
        if (stake.seat != first->seat) called = std::max(called, stake.paid);
    // Of 300, 100 and 100, called is 100 and 200 go back, even if one of the others has folded.
    // With two equal highest stakes nothing does.
    first->returned = first->paid - called;
    first->paid = called;
}

void share(Pot& pot, std::span<Stake> stakes) {
    const auto plays = [&](const Stake& stake) { return std::ranges::count(pot.seats, stake.seat) > 0; };
    // When no values were set, all equal this one, so a last player left still wins.
    HandValue best;
    for (const Stake& stake : stakes)
        if (plays(stake)) best = std::max(best, stake.value);
    for (const Stake& stake : stakes)
        if (plays(stake) && stake.value == best) pot.winners.push_back(stake.seat);
    const auto count = static_cast<Chips>(pot.winners.size());
    pot.gain = pot.amount / count;
    // Always less than the number of winners, so one pass is enough: 101 for two is 50 each and
    // one odd chip.
    Chips odd = pot.amount % count;
    for (Stake& stake : stakes)
        if (odd > 0 && std::ranges::count(pot.winners, stake.seat)) ++stake.returned, --odd;
}

}  // namespace

std::vector<Pot> gather(std::span<const Stake> stakes) {
    std::set<Chips> levels;
    Chips sum = 0;
    for (const Stake& stake : stakes) {
        sum += stake.paid;
        if (!stake.folded && stake.paid) levels.insert(stake.paid);
    }
    std::vector<Pot> pots;
    Chips below = 0;
    for (const Chips level : levels) {
        Pot& pot = pots.emplace_back();
        for (const Stake& stake : stakes) {
            // The slice of each stake between two levels. Stakes of 100, 300, 300 and a folded 50
            // make a pot of 350 for three and one of 400 for two.
            pot.amount += std::clamp(stake.paid, below, level) - below;
            if (!stake.folded && stake.paid >= level) pot.seats.push_back(stake.seat);
        }
        sum -= pot.amount;
        below = level;
    }
    if (!sum) return pots;
    if (pots.empty()) {  // all who have paid have left before the last player's turn
        pots.emplace_back();
        for (const Stake& stake : stakes)
            if (!stake.folded) pots[0].seats.push_back(stake.seat);
    }
    pots.back().amount += sum;  // from who left with the highest bet
    return pots;
}

std::vector<Pot> settle(std::span<Stake> stakes) {
    // Must come before gather, or the uncalled chips would form a pot of their own with one seat.
    returnUncalled(stakes);
    std::vector<Pot> pots = gather(stakes);
    for (Pot& pot : pots) share(pot, stakes);
    return pots;
}

}  // namespace backend
