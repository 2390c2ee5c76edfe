#include "backend/tables/Floor.h"

#include <unordered_set>

#include "backend/Casino.h"
#include "backend/accounts/People.h"
#include "backend/tables/DashTable.h"
#include "backend/tables/Knockout.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

namespace Action = poker::ZrIncomingAction;

constexpr std::size_t MOST_TABLES = 2;  // the game finds its next table before it leaves the old one
constexpr std::size_t FEW_COMPUTERS = 200, LEAST_FREE = 5;

}  // namespace

Floor::Floor(Casino& casino)
    : casino_(casino),
      kinds_(kindsOf(casino.catalogue)),
      computers_(casino.accounts.computerPlayers()),
      written_(computers_.size()) {}

const Kind* Floor::kind(const std::string& id) const {
    const auto found = kinds_.find(id);
    return found == kinds_.end() ? nullptr : &found->second;
}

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

std::vector<Croupier*> Floor::tablesOf(const std::string& player) const {
    std::vector<Croupier*> result;
    for (const auto& [id, table] : tables_)
        if (table->isPlaying(player)) result.push_back(table.get());
    return result;
}

Croupier* Floor::tournamentOf(const std::string& player) const {
    const auto tables = tablesOf(player);
    const auto found = std::ranges::find_if(tables, [](const Croupier* table) { return table->kind.isTournament(); });
    return found == tables.end() ? nullptr : *found;
}

Floor::Tables Floor::tablesOf(const Kind& kind) const {
    Tables result;
    for (const auto& [id, table] : tables_)
        if (&table->kind == &kind) result.push_back(table);
    std::ranges::stable_sort(result, std::greater(), [](const Ref<Croupier>& table) { return table->persons(); });
    return result;
}

Croupier& Floor::open(const Kind& kind) {
    const std::string id = "c" + std::to_string(++opened_);
    Ref<Croupier> table;
    if (kind.isTournament()) table = make<Knockout>(casino_, kind, id);
    else if (kind.game == Kind::Game::DASH) table = make<DashTable>(casino_, kind, id);
    else table = make<CashTable>(casino_, kind, id);
    tables_[id] = table;
    table->open();
    return *table;
}

void Floor::close(const Croupier& table) {
    casino_.book.close(table.id);
    tables_.erase(table.id);
}

void Floor::command(const std::string& person, const std::string& to, const Command& command) {
    if (const Kind* kind = this->kind(to)) {
        if (command.verb == "wannajumpin") lead(person, *kind, command);
        if (command.verb == "gethottable") watch(person, *kind);
        if (command.verb == "whereplay") showWay(person, *kind);
    }
    const auto table = tables_.find(to);
    if (table == tables_.end()) return;
    const Ref<Croupier> croupier = table->second;  // his last person may leave
    const bool isForSeat = command.verb == "reserve" || command.verb == "jumpin";
    if (isForSeat || command.verb == "watch") makeWay(person, *croupier, isForSeat);
    command.verb == "watch" ? croupier->watch(person) : croupier->command(person, command);
}

void Floor::lose(const std::string& person) {
    for (const auto& [id, table] : std::map(tables_)) table->lose(person);
}

void Floor::handOff(const std::string& person, const Croupier& table) {
    casino_.links.send(
        person, table.id,
        Value::map({{"a", Action::HANDOFF}, {"manager", table.kind.id}, {"from", table.kind.id}, {"to", table.id}}));
}

Ref<Croupier> Floor::findPlace(const std::string& person, const Kind& kind) {
    for (const Ref<Croupier>& table : tablesOf(kind)) {
        if (table->table().seatOf(person)) continue;
        if (table->hasRoom()) return table;
        table->makeRoom();
    }
    return self(&open(kind));
}

// Whoever comes to one more table leaves the oldest. For a look at it he gives up no seat, and a tournament for
// nothing.
void Floor::makeWay(const std::string& person, const Croupier& next, bool isForSeat) {
    Tables others;
    for (const auto& [id, table] : tables_) {
        const bool mayLeave = !table->isPlaying(person) || (isForSeat && !table->kind.isTournament());
        const bool isSameGame = table->kind.isTournament() == next.kind.isTournament();
        if (table.get() != &next && isSameGame && mayLeave && table->guests().contains(person)) others.push_back(table);
    }
    std::ranges::sort(others, {}, [&](const Ref<Croupier>& table) { return table->guests().at(person); });
    for (std::size_t i = 0; i + MOST_TABLES <= others.size(); ++i) others[i]->command(person, Command("# leave"));
}

void Floor::lead(const std::string& person, const Kind& kind, const Command& command) {
    if (casino_.settings.flag("link.no_place") || !unpaid_.empty())
        return casino_.links.send(
            person, kind.id, Value::map({{"a", Action::HANDOFF}, {"manager", kind.id}, {"from", kind.id}, {"to", ""}}));
    if (Croupier* own = kind.isTournament() ? tournamentOf(person) : nullptr) {
        handOff(person, *own);
        return own->watch(person);
    }
    const Ref<Croupier> place = findPlace(person, kind);
    makeWay(person, *place, true);
    handOff(person, *place);
    place->welcome(person, command);
}

void Floor::watch(const std::string& person, const Kind& kind) {
    const Tables tables = tablesOf(kind);
    const Croupier& table = tables.empty() ? open(kind) : *tables[0];
    casino_.links.send(
        person, kind.id,
        Value::map({{"a", Action::HOT_TABLE}, {"manager", kind.id}, {"from", kind.id}, {"to", table.id}}));
}

void Floor::showWay(const std::string& person, const Kind& kind) {
    for (const Croupier* table : tablesOf(person))
        if (&table->kind == &kind) return handOff(person, *table);
}

// Computer players

std::string Floor::freeComputer() {
    std::unordered_set<std::string_view> seated;
    for (const auto& [id, table] : tables_)
        for (const Seat& seat : table->table().seats()) seated.insert(seat.player);
    if (computers_.size() < seated.size() + LEAST_FREE) return hire();
    std::string computer;
    do computer = casino_.chance.pick(computers_);
    while (seated.contains(computer));
    return computer;
}

std::string Floor::hire() {
    const std::string player = newComputerPlayer(casino_).id;
    for (std::size_t i = 0; i < std::min<std::size_t>(3, computers_.size()); ++i)
        casino_.friends.confirm(player, casino_.chance.pick(computers_));
    return computers_.emplace_back(player);
}

std::vector<std::string> Floor::company(std::size_t count) {
    std::set<std::string> found;
    while (found.size() < count)
        found.insert(computers_.size() < FEW_COMPUTERS ? hire() : casino_.chance.pick(computers_));
    return {found.begin(), found.end()};
}

// Acts that fail

void Floor::touch(Croupier& table) { touched_.try_emplace(self(&table), table.guests()); }

void Floor::keep() {
    written_ = computers_.size();
    touched_.clear();
}

bool Floor::breakOff() {
    const auto touched = std::exchange(touched_, {});
    for (const auto& [table, before] : touched) {
        tables_.erase(table->id);
        unpaid_.push_back(table->id);
        table->sendHome(before);
    }
    return !touched.empty();
}

void Floor::payOut() {
    casino_.act([&] {
        for (const std::string& table : unpaid_) casino_.book.close(table);
    });
    unpaid_.clear();
}

}  // namespace backend
