/*
 * Runs a tournament at one table, from the first arrival to the last prize. Computer players fill
 * the seats bit by bit while persons sit down or jump in, and all of them pass through enter(),
 * which puts the price into a purse that belongs to player and table together. Who is out is
 * reported to onOut(), which first settles that purse and then pays the prize by the game: a share
 * of the bank, or chips, tickets and gold bars. Who stands up while his price is still in the
 * purse gets it back.
 */
#include "backend/tables/Knockout.h"

#include "backend/Casino.h"
#include "backend/api/Progress.h"
#include "backend/api/Rewards.h"
#include "platform/base/Convert.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

namespace Action = poker::ZrIncomingAction;
constexpr double TIME_TO_FILL = 14;  // seconds until all seats are taken

Chips chips(const Value& row, std::string_view key) { return static_cast<Chips>(row[key].asNumber().value_or(0)); }

}  // namespace

Knockout::Knockout(Casino& casino, const Kind& kind, std::string id)
    : Croupier(casino, kind, std::move(id)),
      tournament_(table_, static_cast<int>(kind.row["prize_on_leave"].size()), *this),
      price_(chips(kind.row, kind.game == Kind::Game::BRACELET ? "buyin" : "price")),
      bank_(chips(kind.row, "buyin")) {}

// A bracelet round takes the buyin of round 1 on its own level, if the catalogue has one; all
// others take their own. A hundredth of it is the tip: 5000 gives 50.
Chips Knockout::tip() const {
    Chips buyin = bank_;
    for (const Value& round : casino_.catalogue["braceletManagers"].items())
        if (kind.game == Kind::Game::BRACELET && round["round"] == Value(1) &&
            round["tournament_level"] == kind.row["tournament_level"])
            buyin = chips(round, "buyin");
    return buyin / 100;
}

// Coming

double Knockout::nextArrival() const { return std::min(nextPlayer_, tournament_.nextMoment()); }

// Lets the tournament move on, and when the time has come seats one computer player and sets the
// time for the next.
void Knockout::arrive() {
    tournament_.advance();
    if (nextPlayer_ > table_.now()) return;
    const std::vector<int> seats = table_.freeSeats();
    const double pause = TIME_TO_FILL / kind.rules.seats;
    // With 5 seats the pause is 14 / 5 = 2.8, so the next one comes after 0.84 to 2.8 seconds.
    // With one free seat left, the player seated below takes it, and nobody need follow.
    nextPlayer_ = seats.size() > 1 ? table_.now() + casino_.chance.between(0.3, 1) * pause : Seat::NEVER;
    if (tournament_.hasBegun() || seats.empty()) return;
    const std::string player = casino_.regulars->freeFor(tip(), price_, table_);
    addComputer(player);
    enter(player, casino_.chance.pick(seats));
}

// A bracelet round without a price asks for the ticket that is kept under the id of the kind.
// Everything else asks for a balance that covers the price.
bool Knockout::mayEnter(const std::string& person) const {
    if (kind.game == Kind::Game::BRACELET && !price_)
        return base::flag(casino_.accounts.get(person)["bracelet_tickets"], kind.id);
    return casino_.book.balance(person) >= price_;
}

void Knockout::enter(const std::string& player, int seat) {
    // The price goes into the purse of player and table, not to the table yet, so that onStoodUp()
    // can give it back.
    casino_.book.pass({player}, {player, id}, price_);
    tournament_.enter(player, seat);
    if (!isPerson(player)) return;
    // takePrice() compares this day to see whether a daily bonus came in between.
    bonusDays_[player] = casino_.accounts.get(player).number("bonus_day");
    casino_.tellBalance(player, "buyin");
}

// Needs a table with a free seat, since it picks one at random without a further test.
void Knockout::seat(const std::string& person, const Command&) {
    const std::vector<int> seats = table_.freeSeats();
    const int seat = casino_.chance.pick(seats);
    const bool mayEnter = this->mayEnter(person);
    // Reserved before the state is told, so that the state already shows him on the seat he could
    // not pay for.
    if (!mayEnter) table_.reserve(person, seat);
    // He must be a guest before enter(), or he would miss what the table tells its guests about
    // his own entry.
    writer_.open(person);
    writer_.tellState(person);
    if (mayEnter) return enter(person, seat);
    writer_.tellError(person, poker::ZrErrorCodes::NOT_ENOUGH_CHIPS_TO_BUYIN);
    leave(person);
}

void Knockout::jumpIn(const std::string& person, const Command& command) {
    const std::vector<int> seats = table_.freeSeats();
    // Without a wish he gets the first free seat. With none free the 0 is not in the empty list,
    // and he is told so below.
    const int seat = command.seat.value_or(seats.empty() ? 0 : seats[0]);
    // These cases end without an answer; only a missing seat or missing chips are reported to him.
    if (table_.seatOf(person) || tournament_.hasBegun() || casino_.floor.tournamentOf(person)) return;
    if (!std::ranges::count(seats, seat)) return writer_.tellError(person, poker::ZrErrorCodes::NO_FREE_SEAT);
    if (!mayEnter(person)) return writer_.tellError(person, poker::ZrErrorCodes::NOT_ENOUGH_CHIPS_TO_BUYIN);
    enter(person, seat);
}

void Knockout::setTicket(const std::string& person, const std::string& round, bool has) {
    casino_.accounts.get(person).edit("bracelet_tickets").set(round, has);
}

// Price and ticket are his own until he is out. Then the bank stays on the table, and the rest is the house's.
void Knockout::takePrice(const std::string& player) {
    // With a price of 1100 and a bank of 1000 the table gets 1000 and the house 100. endSitAndGo()
    // pays its prizes from the table's part; bracelet rounds leave nothing there, as endRound()
    // pays in another way.
    casino_.book.pass({player, id}, {id}, kind.game == Kind::Game::SIT_AND_GO ? bank_ : 0);
    // Has to follow the line above, because it clears whatever is left in the purse.
    casino_.book.empty({player, id}, HOUSE);
    if (kind.game != Kind::Game::BRACELET || price_ || !isPerson(player)) return;
    const bool isNextDay = casino_.accounts.get(player).number("bonus_day") != bonusDays_[player];
    if (isNextDay && base::flag(kind.row, "is_freeroll")) return;  // the bonus has brought him a new one
    setTicket(player, kind.id, false);
}

// Going

void Knockout::onStoodUp(const Seat& seat) {
    // Asked before the purse is emptied. After takePrice() it is empty already, so whoever was
    // knocked out gets nothing back here.
    const bool isPaidBack = casino_.book.in({seat.player, id}) > 0;  // he goes before the first hand
    casino_.book.empty({seat.player, id}, {seat.player});
    if (isPaidBack && isPerson(seat.player)) casino_.tellBalance(seat.player, "unlock");
    // All seats were taken and the arrivals had ended. As one is free again, they start anew a
    // second later.
    if (!tournament_.hasBegun() && nextPlayer_ == Seat::NEVER) nextPlayer_ = table_.now() + 1;
    Croupier::onStoodUp(seat);
}

Value Knockout::prizeOf(int place) const { return kind.row["prize_on_leave"][std::to_string(place)]; }

// The order matters twice: the bank must lie on the table before a prize is paid from it, and the
// used ticket must be gone before endRound() may hand out a new one, which would otherwise be
// deleted if it were for the same round.
void Knockout::onOut(const std::string& player, int place) {
    takePrice(player);
    kind.game == Kind::Game::SIT_AND_GO ? endSitAndGo(player, place) : endRound(player, place);
}

void Knockout::console(const std::string& player, int place) {
    constexpr std::array ENDS{"th", "st", "nd", "rd"};
    // Places 1 to 3 have their own ending, and from 4 on entry 0 is used: "4th".
    const std::string ordinal = std::to_string(place) + ENDS[place < 4 ? static_cast<std::size_t>(place) : 0];
    note(casino_, player, "out_of_tournament", "You are out",
         "You finished " + ordinal + " of " + std::to_string(kind.rules.seats) + ".");
}

void Knockout::endSitAndGo(const std::string& player, int place) {
    // The prize is a percentage of the bank: 50 of a bank of 5000 are 2500. A place that is not in
    // the row gives 0.
    const Chips prize = chips(kind.row, "bank") * static_cast<Chips>(prizeOf(place).asNumber().value_or(0)) / 100;
    casino_.book.pass({id}, {player}, prize);
    Account& account = casino_.accounts.get(player);
    if (place == 1) account.add("tournaments_won", 1);
    if (isPerson(player)) {
        casino_.tellBalance(player, "unlock");
        writer_.tell(player, Value::map({{"a", Action::TOURNAMENT_END}, {"rank", place}, {"prize", prize}}));
    }
    if (!prize && isPerson(player)) console(player, place);
    const std::string textId = "place_" + std::to_string(place) + "_3";
    // The place is part of the id, so a second place does not use up the congratulation for a
    // first one on the same day. TITLES has three entries; a prize for a fourth place needs a
    // fourth title.
    if (prize && isPerson(player) && mayToday(casino_, account, textId)) {
        constexpr std::array TITLES{"First place!", "Second place!", "Third place!"};
        noteToday(casino_, account, textId);
        congratulate(casino_, player,
                     {.action = "place_sng",
                      .textId = textId,
                      .title = TITLES[static_cast<std::size_t>(place - 1)],
                      .userdata = Value::map({{"place", place}}),
                      .chips = 400.0 / place,
                      .style = 2});
    }
    // Computer players are credited as well, so this stands outside the tests for persons.
    credit(casino_, account,
           {.type = Deed::Type::TOURNAMENT, .game = kind.game, .buyin = bank_, .place = place, .prize = prize});
}

void Knockout::endRound(const std::string& player, int place) {
    const Value prize = prizeOf(place);
    const Chips won = chips(prize, "chips");
    Account& account = casino_.accounts.get(player);
    casino_.pay(player, won);
    if (const std::string ticket = base::text(prize, "ticket").value_or(""); !ticket.empty())
        setTicket(player, ticket, true);
    const double got = prize["goldbars"].asNumber().value_or(0),
                 needed = base::real(casino_.catalogue, "goldbars_for_bracelet");
    // If 10 bars make a bracelet, 7 on the account and 5 new ones give 12: one bracelet, and 2
    // bars stay.
    const double bars = account.number("goldbars") + got, bracelets = std::floor(bars / needed);
    account.set("goldbars", bars - bracelets * needed);
    account.add("bracelets", bracelets);
    if (isPerson(player)) {
        casino_.tellBalance(player, "unlock");
        writer_.tell(player, Value::map({{"a", Action::TOURNAMENT_END}, {"rank", place}, {"prize", won}}));
        if (prize.isMissing()) console(player, place);
        // Sent after the account was changed, so that the remaining bars and the tickets in it are
        // the new ones.
        push(casino_, player, Action::BRACELET_TOURNAMENT_END,
             Value::map({{"place", place},
                         {"gotChips", won},
                         {"manager", kind.id},
                         {"goldbars", Value::map({{"got", got}, {"remaining", account["goldbars"]}})},
                         {"gotBracelets", bracelets},
                         {"user", Value::map({{"bracelet_tickets", account["bracelet_tickets"]}})}}));
    }
    credit(casino_, account,
           {.type = Deed::Type::TOURNAMENT, .game = kind.game, .buyin = bank_, .place = place, .prize = won});
}

}  // namespace backend
