/*
 * Knows the kinds of tables, the open tables and the quiet ones, and routes what clients send to
 * them. A quiet table is just an entry with a kind and a number of players; open() makes a
 * croupier of it when a person comes, and close() turns a cash table back into an entry. Persons
 * are looked up through screens_, others through the regulars. While an act runs, touch() collects
 * the tables it reaches; keep() forgets them, whereas breakOff() drops them and leaves their chips
 * to payOut().
 */
#include "backend/tables/Floor.h"

#include "backend/Casino.h"
#include "backend/accounts/People.h"
#include "backend/tables/DashTable.h"
#include "backend/tables/Knockout.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

namespace Action = poker::ZrIncomingAction;

constexpr std::size_t MOST_TABLES = 2;    // the game finds its next table before it leaves the old one
constexpr double TIME_TO_FOLLOW = 600;    // seconds that an empty table stays for who comes after his friend
constexpr std::size_t FRIENDS_SEATS = 2;  // stay free while nobody sees the table

}  // namespace

Floor::Floor(Casino& casino) : casino_(casino), kinds_(kindsOf(casino.catalogue)) {
    for (const auto& [id, kind] : kinds_)
        if (kind.game == Kind::Game::CASH) stakes_.push_back(kind.rules.bigBlind);
    std::ranges::sort(stakes_);
    // Needs the sorted order, as unique only joins equal neighbours.
    stakes_.erase(std::ranges::unique(stakes_).begin(), stakes_.end());
}

const Kind* Floor::kind(const std::string& id) const {
    const auto found = kinds_.find(id);
    return found == kinds_.end() ? nullptr : &found->second;
}

// The smallest big blind above this one, with equal game, seats and time to act; null at the top.
// From 20, with 50 and 100 on offer, it finds 50.
const Kind* Floor::nextBlinds(const Kind& kind) const {
    const Kind* next = nullptr;
    for (const auto& [id, other] : kinds_) {
        const bool isSame = other.game == kind.game && other.rules.seats == kind.rules.seats &&
                            other.rules.actionTime == kind.rules.actionTime;
        if (isSame && other.rules.bigBlind > kind.rules.bigBlind &&
            (!next || other.rules.bigBlind < next->rules.bigBlind))
            next = &other;
    }
    return next;
}

Croupier* Floor::find(const std::string& id) const {
    const auto found = tables_.find(id);
    return found == tables_.end() ? nullptr : found->second.get();
}

void Floor::go(const std::string& person, const std::string& table) {
    const auto screen = screens_.find(person);
    if (screen == screens_.end()) return;
    std::erase_if(screen->second, [&](const Ref<Croupier>& one) { return one->id == table; });
    // An empty list must go, or tablesBefore() would find it and not ask the regulars.
    if (screen->second.empty()) screens_.erase(screen);
}

// Turns the screen's list round, so that makeWay() meets the newest table first. The result holds
// references of its own, so callers may close tables while they go through it.
Floor::Tables Floor::tablesBefore(const std::string& player) const {
    if (const auto screen = screens_.find(player); screen != screens_.end())
        return {screen->second.rbegin(), screen->second.rend()};
    const Regulars::Regular* regular = casino_.regulars->find(player);
    const auto table = tables_.find(regular ? regular->table : "");
    return table == tables_.end() ? Tables() : Tables{table->second};
}

std::vector<Croupier*> Floor::tablesOf(const std::string& player) const {
    std::vector<Croupier*> result;
    for (const Ref<Croupier>& table : tablesBefore(player))
        if (table->isPlaying(player)) result.push_back(table.get());
    // Tables he is about to leave go to the back, so the first one is where he stays, if there is
    // such a table. The order is otherwise kept.
    std::ranges::stable_partition(result, [&](const Croupier* table) { return !table->isLeaving(player); });
    return result;
}

Croupier* Floor::tournamentOf(const std::string& player) const {
    const auto tables = tablesOf(player);
    const auto found = std::ranges::find_if(tables, [](const Croupier* table) { return table->kind.isTournament(); });
    return found == tables.end() ? nullptr : *found;
}

Floor::Tables Floor::tablesOf(const Kind& kind) const {
    Tables result;
    // Kinds are compared by address: a table must be opened with a Kind out of kinds_, not with a
    // copy.
    for (const auto& [id, table] : tables_)
        if (&table->kind == &kind) result.push_back(table);
    // Most persons first, so that people are led together.
    std::ranges::stable_sort(result, std::greater(), [](const Ref<Croupier>& table) { return table->persons(); });
    return result;
}

Croupier& Floor::open(const Kind& kind, const std::string& id) {
    Ref<Croupier> table;
    if (kind.isTournament()) table = make<Knockout>(casino_, kind, id);
    else if (kind.game == Kind::Game::DASH) table = make<DashTable>(casino_, kind, id);
    else table = make<CashTable>(casino_, kind, id);
    tables_[id] = table;
    // An id is either open or quiet, not both; otherwise its players would be counted twice.
    quiet_.remove(id);
    table->open();
    return *table;
}

// The caller must hold a reference if it still needs the table, for the erase at the end may drop
// the last one. The computer players of a cash table keep their places in the regulars, and their
// number goes into the quiet entry; for other games they are cleared.
void Floor::close(const Croupier& table) {
    casino_.book.close(table.id);
    if (table.kind.game == Kind::Game::CASH) quiet_.add(table.id, table.kind, casino_.regulars->at(table.id).size());
    else casino_.regulars->clear(table.id);
    tables_.erase(table.id);
}

void Floor::paidOut(const std::string& person) {
    for (const Ref<Croupier>& table : tablesBefore(person))
        if (table->table().seatOf(person)) table->paidOut(person);
}

// Tables that nobody sees

std::string Floor::quietTable(Chips bigBlind) {
    // Some cash kind must have this big blind, as the at(0) below throws when there is none.
    std::vector<const Kind*> kinds;
    for (const auto& [id, kind] : kinds_)
        if (kind.game == Kind::Game::CASH && kind.rules.bigBlind == bigBlind) kinds.push_back(&kind);
    casino_.chance.shuffle(kinds);
    for (const Kind* kind : kinds)
        if (const std::string id =
                quiet_.fullest(*kind, static_cast<std::size_t>(kind->rules.seats) - FRIENDS_SEATS - 1);
            !id.empty())
            return id;
    const std::string id = nextTable();
    quiet_.add(id, *kinds.at(0));
    return id;
}

// The loop counts in milliseconds, the limit is in seconds.
void Floor::clearEmpty() { quiet_.removeEmpty(loop::now() / 1000 - TIME_TO_FOLLOW); }

Floor::Spot Floor::spotOf(const std::string& player) const {
    const Regulars::Regular* regular = casino_.regulars->find(player);
    if (const QuietTables::Table* quiet = regular ? quiet_.find(regular->table) : nullptr) {
        const double share = casino_.settings.number("computer_players.filled");  // others come with the first person
        // Shows a quiet table as full as it will be once a person is there: a share of 0.6 of nine
        // seats gives 5. If 7 already sit there, 7 is shown.
        const auto usual = std::lround(share * quiet->kind->rules.seats);
        return {regular->table, quiet->kind, static_cast<int>(std::max(usual, static_cast<long>(quiet->players)))};
    }
    const auto tables = tablesOf(player);
    return tables.empty() ? Spot() : Spot{tables[0]->id, &tables[0]->kind, tables[0]->seated()};
}

void Floor::join(const std::string& computer, const std::string& host) {
    for (Croupier* table : tablesOf(host)) table->invite(computer);
}

// The address is either a kind, whose verbs find a table, or a table itself. A quiet table is
// opened first if the verb brings a person to it, so that the search below finds it.
void Floor::command(const std::string& person, const std::string& to, const Command& command) {
    if (const Kind* kind = this->kind(to)) {
        if (command.verb == "wannajumpin") lead(person, *kind, command);
        if (command.verb == "gethottable") watch(person, *kind);
        if (command.verb == "whereplay") showWay(person, *kind);
    }
    const bool isForSeat = command.verb == "reserve" || command.verb == "jumpin";
    if (const QuietTables::Table* quiet = quiet_.find(to); quiet && (isForSeat || command.verb == "watch"))
        open(*quiet->kind, to);
    const auto table = tables_.find(to);
    if (table == tables_.end()) {
        // The table is gone, but his game may still show it; these verbs get the farewell that
        // lets it close.
        if (command.verb == "watch" || command.verb == "leave" || command.verb == "state") sendHome(person, to);
        return;
    }
    const Ref<Croupier> croupier = table->second;  // his last person may leave
    // Must come before the command, so that his older table is left before he takes the new seat.
    if (isForSeat || command.verb == "watch") makeWay(person, *croupier, isForSeat);
    command.verb == "watch" ? croupier->watch(person) : croupier->command(person, command);
}

// Before the state his game hears nothing, and while he stands up it takes a farewell for the end of his seat alone.
void Floor::sendHome(const std::string& person, const std::string& table) {
    for (const std::string_view action : {Action::STANDUP, Action::STATE, Action::LEAVE})
        casino_.links.send(person, table, Value::map({{"a", action}, {"player", Value::map({{"id", "you"}})}}));
}

void Floor::lose(const std::string& person) {
    for (const Ref<Croupier>& table : tablesBefore(person)) table->lose(person);
}

void Floor::handOff(const std::string& person, const Croupier& table) {
    casino_.links.send(
        person, table.id,
        Value::map({{"a", Action::HANDOFF}, {"manager", table.kind.id}, {"from", table.kind.id}, {"to", table.id}}));
}

// Tries the tables with most persons first and skips those where he already sits. A full one is
// told to make room, which helps only later; if none has a seat, the fullest quiet table with one
// free is opened, or a new one.
Ref<Croupier> Floor::findPlace(const std::string& person, const Kind& kind) {
    for (const Ref<Croupier>& table : tablesOf(kind)) {
        if (table->table().seatOf(person)) continue;
        if (table->hasRoom()) table->advance();  // whoever is due takes his seat first
        if (table->hasRoom()) return table;
        table->makeRoom();
    }
    const std::string quiet = quiet_.fullest(kind, static_cast<std::size_t>(kind.rules.seats) - 1);
    return self(&open(kind, quiet.empty() ? nextTable() : quiet));
}

// Whoever comes to one more table leaves the oldest. For a look at it he gives up no seat, and a tournament for
// nothing.
void Floor::makeWay(const std::string& person, const Croupier& next, bool isForSeat) {
    // The next table counts as the first. One more that he could leave makes 2 and stays, a third
    // makes 3 and is left. Tournaments and other games are counted apart, and tables he may not
    // leave do not count.
    std::size_t tables = 1;
    for (const Ref<Croupier>& table : tablesBefore(person)) {
        const bool mayLeave = !table->isPlaying(person) || (isForSeat && !table->kind.isTournament());
        const bool isSameGame = table->kind.isTournament() == next.kind.isTournament();
        if (table.get() != &next && isSameGame && mayLeave && ++tables > MOST_TABLES)
            table->command(person, Command("# leave"));
    }
}

void Floor::lead(const std::string& person, const Kind& kind, const Command& command) {
    // While chips of broken tables are still unpaid, nobody is led to a seat: an empty "to" tells
    // his game there is no place.
    if (casino_.settings.flag("link.no_place") || !unpaid_.empty())
        return casino_.links.send(
            person, kind.id, Value::map({{"a", Action::HANDOFF}, {"manager", kind.id}, {"from", kind.id}, {"to", ""}}));
    // Who already plays a tournament is led back to it and gets no second one.
    if (Croupier* own = kind.isTournament() ? tournamentOf(person) : nullptr) {
        handOff(person, *own);
        return own->watch(person);
    }
    // A place is found before he gives up his older table. Leaving runs that table's own finish(),
    // so the room has to be checked again.
    Ref<Croupier> place = findPlace(person, kind);
    makeWay(person, *place, true);
    if (!place->hasRoom()) place = findPlace(person, kind);  // whom his going has set free was faster
    // His game must hear of the table before welcome() sends him anything from it.
    handOff(person, *place);
    place->welcome(person, command);
}

void Floor::watch(const std::string& person, const Kind& kind) {
    const Tables tables = tablesOf(kind);
    std::string table =
        tables.empty() ? quiet_.fullest(kind, static_cast<std::size_t>(kind.rules.seats)) : tables[0]->id;
    // Only noted as quiet: it opens when he sends "watch" to this id. The entry has to exist, or
    // command() would not know the table.
    if (table.empty()) quiet_.add(table = nextTable(), kind);
    casino_.links.send(person, kind.id,
                       Value::map({{"a", Action::HOT_TABLE}, {"manager", kind.id}, {"from", kind.id}, {"to", table}}));
}

void Floor::showWay(const std::string& person, const Kind& kind) {
    // No answer if he plays at no table of this kind.
    for (const Croupier* table : tablesOf(person))
        if (&table->kind == &kind) return handOff(person, *table);
}

// Acts that fail

void Floor::touch(Croupier& table) { touched_.try_emplace(self(&table), table.guests()); }

void Floor::keep() { touched_.clear(); }

bool Floor::breakOff() {
    // Taken out first, so that touched_ is empty for the next act. The local map also keeps the
    // tables alive after they are erased below.
    auto touched = std::exchange(touched_, {});
    for (auto& [table, guests] : touched) {
        for (const auto& [guest, since] : table->guests()) go(guest, table->id);
        // Joins the guests from before the act with those of now, so that whoever left or came
        // during it is sent home too.
        guests.insert(table->guests().begin(), table->guests().end());
        for (const auto& [guest, since] : guests) sendHome(guest, table->id);
        tables_.erase(table->id);
        quiet_.remove(table->id);
        casino_.regulars->clear(table->id);
        // The chips are still in the book under this id, and payOut() returns them in an act of
        // its own.
        unpaid_.push_back(table->id);
    }
    return !touched.empty();
}

void Floor::payOut() {
    casino_.act([&] {
        for (const std::string& table : unpaid_) casino_.book.breakOff(table);
    });
    // Cleared only after the act; until then lead() offers no places.
    unpaid_.clear();
}

}  // namespace backend
