#include "backend/tables/CashTable.h"

#include "backend/Casino.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace Errors = poker::ZrErrorCodes;

// Company

int CashTable::wantedPlayers() const {
    const double filled = casino_.settings.number("computer_players.filled") * kind.rules.seats;
    return filled > 0 ? std::clamp(static_cast<int>(std::lround(filled + casino_.chance.between(-0.99, 0.99))), 2,
                                   kind.rules.seats)
                      : 0;
}

void CashTable::open() {
    wanted_ = static_cast<std::size_t>(wantedPlayers());
    for (std::size_t i = 1; i < wanted_; ++i) seatComputer();  // the last place is for whom the table was opened
    nextArrival_ = table_.now() + casino_.chance.between(3, 9);
}

void CashTable::arrive() {
    nextArrival_ = table_.now() + casino_.chance.between(3, 9);
    if (taken() < wanted_) seatComputer();
}

void CashTable::invite(const std::string& player) {
    if (!hasRoom() || !casino_.floor.tablesOf(player).empty()) return;
    advance();
    seatComputer(player);
    finish();
}

void CashTable::seatComputer() { seatComputer(casino_.floor.freeComputer()); }

void CashTable::seatComputer(const std::string& player) {
    const std::vector<int> seats = table_.freeSeats();
    if (seats.empty()) return;
    addComputer(player);
    const auto bigBlinds = static_cast<Chips>(casino_.chance.between(40, 150));
    const Chips chips = std::clamp(bigBlinds * kind.rules.bigBlind, kind.leastBuyin, kind.mostBuyin);
    if (casino_.book.balance(player) < chips) casino_.pay(player, chips * 10);
    casino_.book.pass({player}, stackOf(player), chips);
    table_.reserve(player, casino_.chance.pick(seats));
    table_.sitIn(player, chips);
}

void CashTable::onBreak() {
    Croupier::onBreak();
    if (casino_.chance.happens(0.1)) wanted_ = static_cast<std::size_t>(wantedPlayers());
    const bool isFull = table_.freeSeats().empty() && std::exchange(isCrowded_, false);
    std::vector<std::string> computers;
    for (const Seat& seat : table_.seats())
        if (!seat.player.empty() && !isPerson(seat.player)) computers.push_back(seat.player);
    if ((taken() > wanted_ || isFull) && !computers.empty()) table_.leave(casino_.chance.pick(computers));

    for (const auto& [person, plan] : std::map(plans_)) {
        const Seat* seat = table_.seatOf(person);
        if (!seat || !plan.refills || !seat->stack || seat->stack >= plan.buyin) continue;
        const Chips missing = std::min(plan.buyin - seat->stack, casino_.book.balance(person));
        if (missing && buy(person, missing, "addon")) table_.addChips(person, missing);
    }
}

// Chips

bool CashTable::buy(const std::string& person, Chips chips, std::string_view reason) {
    if (!casino_.book.move({person}, stackOf(person), chips)) return false;
    casino_.tellBalance(person, reason);
    return true;
}

void CashTable::seat(const std::string& person, const Command& command) {
    const std::vector<int> seats = table_.freeSeats();
    table_.reserve(person, casino_.chance.pick(seats));
    writer_.open(person);
    writer_.tellState(person);
    const Chips chips = std::clamp(command.chips.value_or(0), kind.leastBuyin, kind.mostBuyin);
    if (command.chips && casino_.book.balance(person) >= chips) buyIn(person, command);
    else refuseSeat(person);
}

void CashTable::refuseSeat(const std::string& person) { writer_.tellInfo(person, poker::ZrIncomingAction::BUYIN); }

void CashTable::remind(const std::string& person) {
    const Seat* seat = table_.seatOf(person);
    if (seat && seat->state == Seat::State::RESERVED) refuseSeat(person);
    if (seat && seat->state == Seat::State::BROKE) writer_.tellInfo(person, poker::ZrIncomingAction::REBUY);
}

void CashTable::reserve(const std::string& person, const Command& command) {
    const std::vector<int> seats = table_.freeSeats();
    const int seat = command.seat.value_or(seats.empty() ? 0 : seats[0]);
    if (!table_.reserve(person, seat)) return writer_.tellError(person, Errors::NO_FREE_SEAT);
    writer_.tellInfo(person, poker::ZrIncomingAction::BUYIN);
}

void CashTable::jumpIn(const std::string& person, const Command& command) {
    reserve(person, command);
    if (command.chips) buyIn(person, command);
}

void CashTable::buyIn(const std::string& person, const Command& command) {
    const Seat* seat = table_.seatOf(person);
    if (!seat || seat->state != Seat::State::RESERVED) return;
    if (!command.chips) return writer_.tellError(person, Errors::WRONG_REQUEST);
    const Chips chips = std::clamp(*command.chips, kind.leastBuyin, kind.mostBuyin);
    if (!buy(person, chips, "buyin")) return writer_.tellError(person, Errors::NOT_ENOUGH_CHIPS_TO_BUYIN);
    plans_[person] = {chips, command.refills, command.rebuys};
    table_.sitIn(person, chips);
}

void CashTable::buyAgain(const std::string& person, const Command& command) {
    if (!table_.mayAddChips(person)) return;
    if (!command.chips) return writer_.tellError(person, Errors::WRONG_REQUEST);
    const Chips stack = table_.seatOf(person)->stack, least = std::max<Chips>(kind.leastBuyin - stack, 1);
    if (stack >= kind.mostBuyin) return;
    const Chips chips = std::clamp(*command.chips, least, kind.mostBuyin - stack);
    if (!buy(person, chips, "rebuy")) return writer_.tellError(person, Errors::NOT_ENOUGH_CHIPS_TO_REBUY);
    plans_[person] = {stack + chips, command.refills, command.rebuys};
    table_.addChips(person, chips);
}

void CashTable::onBroke(const Seat& seat) {
    const std::string player = seat.player;
    if (!isPerson(player)) return table_.leave(player);
    const auto plan = plans_.find(player);
    if (plan != plans_.end() && plan->second.rebuys && buy(player, plan->second.buyin, "rebuy"))
        return table_.addChips(player, plan->second.buyin);
    writer_.tellInfo(player, poker::ZrIncomingAction::REBUY);
}

void CashTable::collect(const Seat& seat) {
    const Chips lost = casino_.book.in(stackOf(seat.player)) - seat.stack;
    if (lost > 0) casino_.book.pass(stackOf(seat.player), {id}, lost);
}

void CashTable::onEnd(const Hand::Result& result) {
    for (const Seat& seat : table_.seats())
        if (seat.inHand) collect(seat);
    for (const Seat& seat : table_.seats()) {
        if (seat.inHand)
            casino_.book.pass({id}, stackOf(seat.player), seat.stack - casino_.book.in(stackOf(seat.player)));
        if (isPlaying(seat.player) && isPerson(seat.player)) casino_.tellBalance(seat.player, "game_end");
    }
    Croupier::onEnd(result);
}

void CashTable::onStoodUp(const Seat& seat) {
    collect(seat);
    cashOut(seat);
    plans_.erase(seat.player);
    Croupier::onStoodUp(seat);
}

void CashTable::cashOut(const Seat& seat) {
    casino_.book.empty(stackOf(seat.player), {seat.player});
    if (isPerson(seat.player) && seat.state != Seat::State::RESERVED) casino_.tellBalance(seat.player, "unlock");
}

}  // namespace backend
