/*
 * Keeps a list of tables by id and, beside it, an index for each kind that is sorted by the number
 * of players. Both change together in add() and remove(), and setPlayers() goes through them too.
 */
#include "backend/tables/QuietTables.h"

#include "platform/loop/Loop.h"

namespace backend {

const QuietTables::Table* QuietTables::find(const std::string& id) const {
    const auto found = all_.find(id);
    return found == all_.end() ? nullptr : &found->second;
}

void QuietTables::add(const std::string& id, const Kind& kind, std::size_t players) {
    remove(id);
    // The loop counts in milliseconds, and since in seconds. A new number of players starts it
    // again.
    all_[id] = {&kind, players, loop::now() / 1000};
    bySize_[&kind].emplace(players, id);
}

void QuietTables::remove(const std::string& id) {
    const auto table = all_.find(id);
    if (table == all_.end()) return;
    bySize_[table->second.kind].erase({table->second.players, id});
    all_.erase(table);
}

void QuietTables::setPlayers(const std::string& id, std::size_t players) {
    // add() erases the old entry first; the kind survives that, as the entry only points to it.
    if (const Table* table = find(id)) add(id, *table->kind, players);
}

std::string QuietTables::fullest(const Kind& kind, std::size_t most) const {
    const auto tables = bySize_.find(&kind);
    if (tables == bySize_.end()) return "";
    // With 2, 4, 4 and 6 players and most = 5, this finds the 6; the one before it has 4, and the
    // first table with 4 is taken.
    const auto tooFull = tables->second.lower_bound({most + 1, ""});
    if (tooFull == tables->second.begin()) return "";
    return tables->second.lower_bound({std::prev(tooFull)->first, ""})->second;  // the first of equal ones
}

void QuietTables::removeEmpty(double since) {
    // Collected first, because remove() would erase the entry on which the loop stands.
    std::vector<std::string> old;
    for (const auto& [id, table] : all_)
        if (!table.players && table.since < since) old.push_back(id);
    for (const std::string& id : old) remove(id);
}

}  // namespace backend
