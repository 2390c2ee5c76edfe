/*
 * Runs tables for a single hand and carries people from one to the next. When something has
 * happened, settle() takes those whom dash::goingOn() names: computer players just leave, while
 * moveOn() finds a person a new table, leaves this one and lets takeOver() seat him there. His
 * stack travels through the book, steered by next_.
 */
#include "backend/tables/DashTable.h"

#include "backend/Casino.h"
#include "backend/dealer/Dash.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

namespace Action = poker::ZrIncomingAction;
constexpr int SECONDS_TO_MOVE = 3;

}  // namespace

void DashTable::open() {
    const int wanted = wantedPlayers();
    // Starts at 1 to keep a place for the person: 6 wanted players mean 5 computers.
    for (int i = 1; i < wanted; ++i) seatComputer();
}

bool DashTable::hasRoom() const { return dash::isOpen(table_); }

void DashTable::fold(const std::string& person, const Command&) { table_.fold(person); }

void DashTable::settle() {
    for (const std::string& player : dash::goingOn(table_)) isPerson(player) ? moveOn(player) : table_.leave(player);
}

void DashTable::moveOn(const std::string& person) {
    const Ref<Croupier> next = casino_.floor.findPlace(person, kind);
    // Set only while he leaves: cashOut() then sends his stack to the next table instead of his
    // account.
    next_ = next->id;
    casino_.links.send(person, kind.id, Value::map({{"a", Action::NOW_DASH}, {"timeout", SECONDS_TO_MOVE}}));
    leave(person);
    next_.clear();
    casino_.links.send(person, kind.id, Value::map({{"a", Action::DASH}, {"from", kind.id}, {"to", next->id}}));
    std::static_pointer_cast<DashTable>(next)->takeOver(person);
}

void DashTable::takeOver(const std::string& person) {
    const std::vector<int> seats = table_.freeSeats();
    table_.reserve(person, casino_.chance.pick(seats));
    writer_.open(person);
    writer_.tellState(person);
    // Works only after leave(), since the stack is read from the book under this table's id.
    table_.sitIn(person, casino_.book.in(stackOf(person)));
    finish();
}

void DashTable::cashOut(const Seat& seat) {
    if (next_.empty()) return CashTable::cashOut(seat);
    casino_.book.empty(stackOf(seat.player), {seat.player, next_});
}

// Without a seat he stays and watches: the game now asks him whether he goes on, and for how much.
void DashTable::refuseSeat(const std::string& person) {
    writer_.tellError(person, poker::ZrErrorCodes::NOT_ENOUGH_CHIPS_TO_BUYIN);
    standUp(person);
}

void DashTable::onBroke(const Seat& seat) {
    // A copy, because leaving may change the seat that the reference points to.
    const std::string player = seat.player;
    if (!isPerson(player)) return table_.leave(player);
    writer_.tellError(player, poker::ZrErrorCodes::NOT_ENOUGH_CHIPS_TO_REBUY);
    standUp(player);
}

}  // namespace backend
