/*
 * Runs a table where people and computer players sit with chips from the casino's book. Chips move
 * in the book first and on the table after, and onEnd() brings the two together again after each
 * hand. The computer's company is filled up in open() and arrive() and thinned out in letGo().
 * People reserve a seat and then buy in; if their chips still lie at another table, they wait in
 * comers_ until paidOut() or a deadline.
 */
#include "backend/tables/CashTable.h"

#include "backend/Casino.h"
#include "backend/api/Bonuses.h"
#include "backend/api/Rewards.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace Errors = poker::ZrErrorCodes;

namespace {

constexpr double FREE_CHAIR = 30;   // seconds after a person has left it
constexpr double TIME_TO_COME = 5;  // with the chips that still lie at another table

}  // namespace

CashTable::CashTable(Casino& casino, const Kind& kind, std::string id)
    : Croupier(casino, kind, std::move(id)), talk_(table_, computers_, casino.chance) {}

void CashTable::init() {
    Croupier::init();
    // Only cash games have talk at the table.
    if (kind.game == Kind::Game::CASH) table_.add(talk_);
}

// Company

int CashTable::wantedPlayers() const {
    const double filled = casino_.settings.number("computer_players.filled") * kind.rules.seats;
    // Six seats at 0.6 make 3.6, and the random shift gives 3 to 5. The lower bound of 2 holds
    // whenever computer players are wanted at all; 0 means none.
    return filled > 0 ? std::clamp(static_cast<int>(std::lround(filled + casino_.chance.between(-0.99, 0.99))), 2,
                                   kind.rules.seats)
                      : 0;
}

void CashTable::open() {
    const std::set<std::string> players = casino_.regulars->at(id);  // since nobody has seen the table
    wanted_ = static_cast<std::size_t>(wantedPlayers());
    // Makes room for all who were here and one more, as far as there are seats: four regulars
    // raise a wanted 3 to 5.
    if (wanted_) wanted_ = std::max(wanted_, std::min(players.size() + 1, table_.seats().size()));
    for (const std::string& player : players)  // the last place is for whom the table was opened
        taken() + 1 < wanted_ ? seatComputer(player) : casino_.regulars->standUp(player);
    while (taken() + 1 < wanted_) seatComputer();
    // The first newcomer is not due at once, but 3 to 9 seconds later.
    nextArrival_ = table_.now() + casino_.chance.between(3, 9);
}

void CashTable::arrive() {
    if (const auto line = talk_.take(); line && table_.seatOf(line->player)) say(line->player, line->text);
    askLateComers();
    // Lines and late comers are seen to at each call, newcomers only when one is due.
    if (nextArrival_ > table_.now()) return;
    // Renewed even when nobody is wanted, or this moment would stay due for ever.
    nextArrival_ = table_.now() + casino_.chance.between(3, 9);
    if (taken() < wanted_) seatComputer();
}

void CashTable::thank(const std::string& player) {
    // The table is brought up to the present before anything changes, and finish() closes the
    // change; invite() and paidOut() do the same.
    advance();
    talk_.thank(player);
    finish();
}

void CashTable::invite(const std::string& player) {
    const Regulars::Regular* regular = casino_.regulars->find(player);
    // Busy is who sits at a table that is open now.
    const bool isBusy = !regular || casino_.floor.find(regular->table);
    if (!hasRoom() || isBusy || casino_.book.balance(player) < kind.leastBuyin) return;
    advance();
    seatComputer(player);
    // The promise keeps letGo() from sending him away.
    casino_.regulars->promise(player);
    finish();
}

void CashTable::seatComputer() {
    seatComputer(casino_.regulars->freeFor(kind.rules.bigBlind, kind.leastBuyin, table_));
}

void CashTable::seatComputer(const std::string& player) {
    const std::vector<int> seats = table_.freeSeats();
    const Chips most = std::min(kind.mostBuyin, casino_.book.balance(player));
    // Who finds no seat or cannot pay the least buy-in is given back to the regulars. It also
    // keeps the bounds of the clamp below in order.
    if (seats.empty() || most < kind.leastBuyin) return casino_.regulars->standUp(player);
    addComputer(player);
    const auto bigBlinds = static_cast<Chips>(casino_.chance.between(40, 150));
    // 100 big blinds of 20 make 2000 chips, less if his balance or the table's limit is lower.
    const Chips chips = std::clamp(bigBlinds * kind.rules.bigBlind, kind.leastBuyin, most);
    casino_.book.pass({player}, stackOf(player), chips);
    table_.reserve(player, casino_.chance.pick(seats));
    table_.sitIn(player, chips);
}

// Sends at most one computer player away at a break: a tired one if there is any, else one too
// many or one who makes room at a full table.
void CashTable::letGo() {
    // isCrowded_ is used up only when no seat is free; until then it stays set.
    const bool isFull = table_.freeSeats().empty() && std::exchange(isCrowded_, false);
    std::vector<std::string> tired, others;
    for (const Seat& seat : table_.seats()) {
        const Regulars::Regular* regular = casino_.regulars->find(seat.player);
        // People are no regulars, so they are passed over here.
        if (!regular || regular->promised) continue;
        (casino_.regulars->isTired(seat.player) ? tired : others).push_back(seat.player);
    }
    if (!tired.empty()) table_.leave(casino_.chance.pick(tired));
    else if ((taken() > wanted_ || isFull) && !others.empty()) table_.leave(casino_.chance.pick(others));
}

void CashTable::onBreak() {
    Croupier::onBreak();
    if (casino_.chance.happens(0.1)) wanted_ = static_cast<std::size_t>(wantedPlayers());
    letGo();
    // The loops here run over copies, so calls that change guests or plans cannot upset them.
    for (const auto& [guest, since] : std::map(guests())) casino_.company.turnTo(guest);

    for (const auto& [person, plan] : std::map(plans_)) {
        const Seat* seat = table_.seatOf(person);
        // An empty stack is not refilled here; onBroke() deals with that.
        if (!seat || !plan.refills || !seat->stack || seat->stack >= plan.buyin) continue;
        // With a plan of 2000, a stack of 1400 and 500 in the book he gets 500, not the full 600.
        const Chips missing = std::min(plan.buyin - seat->stack, casino_.book.balance(person));
        if (missing && buy(person, missing, "addon")) table_.addChips(person, missing);
    }
}

void CashTable::onStart() {
    Croupier::onStart();
    for (const auto& [guest, since] : guests()) remindOfHelp(casino_, casino_.accounts.get(guest));
}

// Chips

bool CashTable::buy(const std::string& person, Chips chips, std::string_view reason) {
    // Callers put chips on the table only after this has returned true, so the table shows none
    // that were not paid for.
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
    const Chips balance = casino_.book.balance(person);
    // Somebody with 300 free and 1000 locked elsewhere who asks for 1000 is not refused. He keeps
    // his reserved seat and waits for paidOut(), at most TIME_TO_COME seconds.
    const bool willHave = kind.game == Kind::Game::CASH && balance + casino_.book.locked(person) >= chips;
    if (command.chips && balance >= chips) buyIn(person, command);
    else if (command.chips && willHave) comers_.insert_or_assign(person, Comer{command, table_.now() + TIME_TO_COME});
    else refuseSeat(person);
}

void CashTable::paidOut(const std::string& person) {
    const auto comer = comers_.find(person);
    if (comer == comers_.end()) return;
    const Chips chips = std::clamp(*comer->second.buyin.chips, kind.leastBuyin, kind.mostBuyin);
    // He goes on waiting if what came is still too little.
    if (casino_.book.balance(person) < chips) return;
    advance();
    // Copied, since the next line destroys the entry it comes from.
    const Command buyin = comer->second.buyin;
    comers_.erase(comer);
    buyIn(person, buyin);
    finish();
}

void CashTable::askLateComers() {
    for (const auto& [person, comer] : std::map(comers_))
        if (comer.until <= table_.now()) {
            // Erased first, because remind() says nothing to those who are still in comers_.
            comers_.erase(person);
            remind(person);
        }
}

void CashTable::refuseSeat(const std::string& person) { writer_.tellInfo(person, poker::ZrIncomingAction::BUYIN); }

void CashTable::remind(const std::string& person) {
    const Seat* seat = table_.seatOf(person);
    if (comers_.contains(person)) return;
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
    // If the reservation failed he has no reserved seat, and buyIn() returns without taking chips.
    if (command.chips) buyIn(person, command);
}

void CashTable::buyIn(const std::string& person, const Command& command) {
    const Seat* seat = table_.seatOf(person);
    // A second request finds the seat no longer reserved, so nobody pays twice.
    if (!seat || seat->state != Seat::State::RESERVED) return;
    if (!command.chips) return writer_.tellError(person, Errors::WRONG_REQUEST);
    // The limits win over the wish: 5000 at a table with a most of 2000 buys 2000.
    const Chips chips = std::clamp(*command.chips, kind.leastBuyin, kind.mostBuyin);
    if (!buy(person, chips, "buyin")) return writer_.tellError(person, Errors::NOT_ENOUGH_CHIPS_TO_BUYIN);
    // Kept for later: onBreak() refills up to this amount, and onBroke() buys in again for it.
    plans_[person] = {chips, command.refills, command.rebuys};
    table_.sitIn(person, chips);
}

void CashTable::buyAgain(const std::string& person, const Command& command) {
    if (!table_.mayAddChips(person)) return;
    if (!command.chips) return writer_.tellError(person, Errors::WRONG_REQUEST);
    // With 300 left and a least buy-in of 1000 he must add at least 700; above the least, one chip
    // will do.
    const Chips stack = table_.seatOf(person)->stack, least = std::max<Chips>(kind.leastBuyin - stack, 1);
    // Must come before the clamp, whose upper bound would otherwise fall below the lower one.
    if (stack >= kind.mostBuyin) return;
    const Chips chips = std::clamp(*command.chips, least, kind.mostBuyin - stack);
    if (!buy(person, chips, "rebuy")) return writer_.tellError(person, Errors::NOT_ENOUGH_CHIPS_TO_REBUY);
    plans_[person] = {stack + chips, command.refills, command.rebuys};
    table_.addChips(person, chips);
}

void CashTable::onBroke(const Seat& seat) {
    // A copy, as the calls below may change the seat.
    const std::string player = seat.player;
    if (!isPerson(player)) return table_.leave(player);
    const auto plan = plans_.find(player);
    // If he wants no rebuys or cannot pay, he falls through and is asked instead.
    if (plan != plans_.end() && plan->second.rebuys && buy(player, plan->second.buyin, "rebuy")) {
        note(casino_, player, "bought_again", "Bought in again",
             "For " + grouped(plan->second.buyin) + ". You have " + grouped(casino_.book.balance(player)) + " left.");
        return table_.addChips(player, plan->second.buyin);
    }
    writer_.tellInfo(player, poker::ZrIncomingAction::REBUY);
}

void CashTable::collect(const Seat& seat, const Purse& pot) {
    // During a hand the book still has his stack from before it, so the difference to the table is
    // what he has lost.
    const Chips lost = casino_.book.in(stackOf(seat.player)) - seat.stack;
    if (lost > 0) casino_.book.pass(stackOf(seat.player), pot, lost);
}

void CashTable::onEnd(const Hand::Result& result) {
    casino_.book.endHand(id);
    // Losers pay first, so that the pot holds what the winners then draw. From 1000 each, a hand
    // ending at 1200 and 800 moves 200 into the pot here and the same 200 out below. For losers
    // the second sum is 0, as their purse already matches the seat.
    for (const Seat& seat : table_.seats())
        if (seat.inHand) collect(seat, {id});
    for (const Seat& seat : table_.seats()) {
        if (seat.inHand)
            casino_.book.pass({id}, stackOf(seat.player), seat.stack - casino_.book.in(stackOf(seat.player)));
        if (isPlaying(seat.player) && isPerson(seat.player)) casino_.tellBalance(seat.player, "game_end");
        // Each person is paired with each computer player who was in the same hand.
        for (const Seat& other : table_.seats())
            if (seat.inHand && other.inHand && isPerson(seat.player) && !isPerson(other.player))
                casino_.company.playHand(seat.player, other.player);
    }
    Croupier::onEnd(result);
}

void CashTable::onStoodUp(const Seat& seat) {
    // Keeps newcomers off the chair for a while. A seat that was only reserved does not count.
    if (isPerson(seat.player) && seat.state != Seat::State::RESERVED) nextArrival_ = table_.now() + FREE_CHAIR;
    // Only who ran out of time is told, not who left by himself.
    if (seat.state == Seat::State::AWAY && seat.until <= table_.now())
        note(casino_, seat.player, "was_away", "Your seat is free", "You were away too long.");
    // Must come before cashOut(): chips he has already bet are no longer his, and emptying his
    // purse first would give them back.
    collect(seat, {id, seat.player});
    cashOut(seat);
    plans_.erase(seat.player);
    comers_.erase(seat.player);
    Croupier::onStoodUp(seat);
}

void CashTable::cashOut(const Seat& seat) {
    casino_.book.empty(stackOf(seat.player), {seat.player});
    // Computer players, and people who never bought in, have nothing to be told.
    if (!isPerson(seat.player) || seat.state == Seat::State::RESERVED) return;
    casino_.tellBalance(seat.player, "unlock");
    // He may be waiting for these chips at another table.
    casino_.floor.paidOut(seat.player);
}

double CashTable::nextArrival() const {
    // The earliest moment at which arrive() has something to do: a newcomer, a line of talk, or a
    // late comer whose time is up.
    double next = std::min(nextArrival_, talk_.nextMoment());
    for (const auto& [person, comer] : comers_) next = std::min(next, comer.until);
    return next;
}

}  // namespace backend
