/*
 * Books chips as rows of owner and place, and moves them in pairs of equal withdrawal and deposit,
 * so the sum over all rows stays the same. Balances, stacks, pots and forsaken bets are all such
 * rows. A table is wound up in the order bets, pot, stacks, and its rows are deleted only once
 * they are empty.
 */
#include "backend/accounts/Book.h"

namespace backend {

Chips Book::in(const Purse& purse) const {
    const auto rows = database_.run("SELECT chips FROM book WHERE owner = ? AND place = ?", purse.owner, purse.place);
    return rows.empty() ? 0 : rows[0].number(0);
}

Chips Book::locked(const std::string& account) const {
    return database_.run("SELECT COALESCE(SUM(chips), 0) FROM book WHERE owner = ? AND place != ''", account)[0].number(
        0);
}

bool Book::move(const Purse& from, const Purse& to, Chips chips) {
    // The house alone may go below zero, which is how chips come into play. Moving 0 chips
    // succeeds without creating a row.
    if (chips < 0 || (from.owner != HOUSE.owner && in(from) < chips)) return false;
    if (!chips) return true;
    add(from, -chips);
    add(to, chips);
    return true;
}

void Book::pass(const Purse& from, const Purse& to, Chips chips) {
    if (!move(from, to, chips)) throw std::logic_error("No " + std::to_string(chips) + " chips of " + from.owner);
}

void Book::add(const Purse& purse, Chips chips) {
    // The update needs a row to change, so a purse used for the first time gets one with 0 chips.
    database_.run("INSERT OR IGNORE INTO book VALUES(?, ?, 0)", purse.owner, purse.place);
    database_.run("UPDATE book SET chips = chips + ? WHERE owner = ? AND place = ?", chips, purse.owner, purse.place);
    if (purse.place.empty()) untold_.insert(purse.owner);
}

std::vector<std::string> Book::forsakenBets(const std::string& table) const {
    std::vector<std::string> players;
    for (const Row& row : database_.run("SELECT place FROM book WHERE owner = ? AND place != ''", table))
        players.push_back(row.text(0));
    return players;
}

void Book::endHand(const std::string& table) {
    const auto players = forsakenBets(table);
    for (const std::string& player : players) empty({table, player}, {table});
    if (!players.empty()) database_.run("DELETE FROM book WHERE owner = ? AND place != ''", table);
}

void Book::breakOff(const std::string& table) {
    // Before close, whose endHand would put these bets into the pot.
    for (const std::string& player : forsakenBets(table)) empty({table, player}, {player});
    close(table);
}

void Book::close(const std::string& table) {
    endHand(table);
    const auto players = database_.run("SELECT owner FROM book WHERE place = ? AND chips > 0", table);
    // Whole chips only: a pot of 100 among three players gives 33 each, and the last chip goes to
    // the house below. Who has no chips left at the table gets no share.
    const Chips share = players.empty() ? 0 : in({table}) / static_cast<Chips>(players.size());
    for (const Row& row : players) {
        pass({table}, {row.text(0)}, share);
        empty({row.text(0), table}, {row.text(0)});
    }
    empty({table}, HOUSE);
    database_.run("DELETE FROM book WHERE place = ?1 OR owner = ?1", table);
}

void Book::closeAll() {
    // UNION names a table once, whether it is found by its stacks or by its pot.
    for (const Row& row : database_.run("SELECT place FROM book WHERE place GLOB 'c[0-9]*' UNION "
                                        "SELECT owner FROM book WHERE owner GLOB 'c[0-9]*'"))
        breakOff(row.text(0));
}

}  // namespace backend
