/*
 * Stores each friendship as two rows, one for the view of either side, and changes both together.
 * A request is SENT on one side and RECEIVED on the other until confirm or end; no row means NONE.
 * Invitations to people without an account lie in a table of their own, by social id.
 */
#include "backend/accounts/Friends.h"

namespace backend {

// Sorted by the number of the status: confirmed friends, then requests received, then those sent.
std::vector<std::pair<std::string, Friendship>> Friends::of(const std::string& account) const {
    std::vector<std::pair<std::string, Friendship>> friends;
    for (const Row& row :
         database_.run("SELECT friend, status FROM friends WHERE account = ? ORDER BY status", account))
        friends.emplace_back(row.text(0), static_cast<Friendship>(row.number(1)));
    return friends;
}

std::vector<std::string> Friends::confirmed(const std::string& account) const {
    std::vector<std::string> friends;
    for (const auto& [id, friendship] : of(account))
        if (friendship == Friendship::CONFIRMED) friends.push_back(id);
    return friends;
}

Friendship Friends::between(const std::string& account, const std::string& other) const {
    const auto rows = database_.run("SELECT status FROM friends WHERE account = ? AND friend = ?", account, other);
    return rows.empty() ? Friendship::NONE : static_cast<Friendship>(rows[0].number(0));
}

void Friends::set(const std::string& account, const std::string& other, Friendship friendship) {
    // The number of the enumerator is what lies in the file, so reordering Friendship would change
    // the meaning of stored rows.
    database_.run("REPLACE INTO friends VALUES(?, ?, ?)", account, other, static_cast<int>(friendship));
}

void Friends::ask(const std::string& account, const std::string& other) {
    // Any relation stops this: asking someone who has already asked does not confirm the
    // friendship.
    if (account == other || between(account, other) != Friendship::NONE) return;
    set(account, other, Friendship::SENT);
    set(other, account, Friendship::RECEIVED);
}

// Needs no request before it; newGuest makes friends this way at once.
void Friends::confirm(const std::string& account, const std::string& other) {
    if (account == other) return;
    set(account, other, Friendship::CONFIRMED);
    set(other, account, Friendship::CONFIRMED);
}

void Friends::end(const std::string& account, const std::string& other) {
    database_.run("DELETE FROM friends WHERE (account = ?1 AND friend = ?2) OR (account = ?2 AND friend = ?1)", account,
                  other);
}

void Friends::refuse(const std::string& account, const std::string& asker) {
    // A confirmed friendship, or a request of his own, is not ended by this.
    if (between(account, asker) == Friendship::RECEIVED) end(account, asker);
}

void Friends::invite(const std::string& account, const std::string& socialId) {
    // Social id first, as in the table. Its primary key keeps a repeated invitation from counting
    // twice.
    database_.run("INSERT OR IGNORE INTO invited VALUES(?, ?)", socialId, account);
}

std::vector<std::string> Friends::invitersOf(const std::string& socialId) const {
    std::vector<std::string> inviters;
    for (const Row& row : database_.run("SELECT account FROM invited WHERE social = ?", socialId))
        inviters.push_back(std::to_string(row.number(0)));
    return inviters;
}

}  // namespace backend
