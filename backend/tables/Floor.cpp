#include "backend/tables/Floor.h"

#include "backend/Casino.h"
#include "backend/accounts/People.h"
#include "backend/tables/DashTable.h"
#include "backend/tables/Knockout.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace Action = poker::ZrIncomingAction;

Floor::Floor(Casino& casino)
    : casino_(casino), kinds_(kindsOf(casino.catalogue)), computers_(casino.accounts.computerPlayers()) {}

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

void Floor::lead(const std::string& person, const Kind& kind, const Command& command) {
    if (casino_.settings.flag("link.no_place"))
        return casino_.links.send(
            person, kind.id, Value::map({{"a", Action::HANDOFF}, {"manager", kind.id}, {"from", kind.id}, {"to", ""}}));
    const Ref<Croupier> place = findPlace(person, kind);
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

std::string Floor::freeComputer() {
    std::vector<std::string> free;
    for (const std::string& computer : computers_)
        if (tablesOf(computer).empty()) free.push_back(computer);
    return free.size() < 5 ? hire() : casino_.chance.pick(free);
}

std::string Floor::hire() {
    const std::string player = newComputerPlayer(casino_).id;
    for (std::size_t i = 0; i < std::min<std::size_t>(3, computers_.size()); ++i)
        casino_.friends.confirm(player, casino_.chance.pick(computers_));
    return computers_.emplace_back(player);
}

}  // namespace backend
