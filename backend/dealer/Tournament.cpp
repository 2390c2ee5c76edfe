/*
 * Runs a knock-out on top of a Table. Whoever is in has an entry in stacks_, with the chips he had
 * when the last hand started. onStart() refreshes these, onBreak() looks for empty seats' stacks
 * and ranks the losers by them, and out() makes a place of the number still in. When the last
 * place is given, end_ is set and advance() later empties the table.
 */
#include "backend/dealer/Tournament.h"

namespace backend {

namespace {

constexpr std::array<Chips, 12> BIG_BLINDS{20, 30, 50, 80, 120, 200, 300, 500, 800, 1200, 2000, 3000};
constexpr double LEVEL_TIME = 90;
constexpr double APPLAUSE = 10;  // who is paid sees his prize before he goes

}  // namespace

TableRules Tournament::rules(int seats, double actionTime) {
    return {.smallBlind = BIG_BLINDS[0] / 2,
            .bigBlind = BIG_BLINDS[0],
            .seats = seats,
            .actionTime = actionTime,
            .isTournament = true,
            .playersToStart = seats,
            .poorTime = APPLAUSE};
}

Tournament::Tournament(Table& table, int paidPlaces, Listener& listener)
    : table_(table), paidPlaces_(paidPlaces), listener_(listener) {
    table.add(*this);  // the first to listen: all later ones may ask it who is in, and whether it has begun
}

bool Tournament::enter(std::string_view player, int seat) {
    // The table is asked last because reserve() takes the seat: once the tournament has begun,
    // nothing is touched.
    if (hasBegun_ || !table_.reserve(player, seat)) return false;
    stacks_.emplace(player, CHIPS);
    table_.sitIn(player, CHIPS);
    return true;
}

void Tournament::leave(const std::string& player) {
    if (hasBegun_ && isIn(player)) out(player);
    stacks_.erase(player);
    table_.leave(player);
}

void Tournament::out(const std::string& player) {
    // Counted before he is erased: with three still in, the next to go is third.
    const auto place = static_cast<int>(stacks_.size());
    stacks_.erase(player);
    listener_.onOut(player, place);
    if (place > paidPlaces_) table_.leave(player);
    if (place == 1) end_ = table_.now() + APPLAUSE;
}

void Tournament::onStart() {
    // Only the first hand starts the clock of the blinds; later ones just refresh the stacks.
    if (!std::exchange(hasBegun_, true)) nextLevel_ = table_.now() + LEVEL_TIME;
    for (const Seat& seat : table_.seats())
        if (const auto entry = stacks_.find(seat.player); entry != stacks_.end()) entry->second = seat.stack;
}

void Tournament::onBreak() {
    std::vector<std::pair<Chips, std::string>> losers;
    for (const Seat& seat : table_.seats())
        if (isIn(seat.player) && !seat.stack) losers.emplace_back(stacks_[seat.player], seat.player);
    // If 4 are in and two lose who had 200 and 700 before, they end fourth and third. Equal stacks
    // go by name.
    std::ranges::sort(losers);  // of two, the one with more chips before ends higher
    for (const auto& [stack, player] : losers) out(player);
    // The name is copied because out() erases the entry that holds it and still uses its parameter
    // afterwards.
    if (stacks_.size() == 1) out(std::string(stacks_.begin()->first));
    if (stacks_.size() > 1 && table_.now() >= nextLevel_) raiseBlinds();
}

void Tournament::raiseBlinds() {
    // Counted from now, so that a long hand does not bring two raises in a row.
    nextLevel_ = table_.now() + LEVEL_TIME;
    level_ = std::min(level_ + 1, BIG_BLINDS.size() - 1);
    table_.setBlinds(BIG_BLINDS[level_] / 2, BIG_BLINDS[level_]);
}

void Tournament::advance() {
    if (end_ > table_.now()) return;
    // Cleared first, so the table is emptied once.
    end_ = Seat::NEVER;
    for (const Seat& seat : table_.seats()) table_.leave(std::string(seat.player));
}

}  // namespace backend
