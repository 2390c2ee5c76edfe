/*
 * Keeps waiting requests as rows and hands them out under ids such as "r17". add does not check
 * the limit, so the caller makes room with takeSurplus first. Taking deletes and returns a row in
 * one statement.
 */
#include "backend/accounts/Inbox.h"

namespace backend {

namespace {

constexpr int MOST = 200;

// Relies on the column order of the table, as its callers use * for the columns. Attributes that
// cannot be parsed become an empty map.
Request requestOf(const Row& row) {
    return {"r" + std::to_string(row.number(0)),
            row.text(1),
            row.text(2),
            row.text(3),
            row.number(4),
            Value::tryParse(row.text(5)).value_or(Value::map())};
}

}  // namespace

std::string Inbox::add(const Request& request) {
    // The id in the request is ignored. AUTOINCREMENT does not give out a number again, so an old
    // id cannot come to mean another request.
    const auto rows =
        database_.run("INSERT INTO inbox(account, sender, type, date, attributes) VALUES(?, ?, ?, ?, ?) RETURNING id",
                      request.account, request.sender, request.type, request.date, request.attributes.write());
    return "r" + std::to_string(rows[0].number(0));
}

std::optional<Request> Inbox::takeSurplus(const std::string& account) {
    // With 199 there is room for one more; from 200 on a single row goes.
    if (database_.run("SELECT COUNT(*) FROM inbox WHERE account = ?", account)[0].number(0) < MOST) return {};
    // type != ? is 0 for friend requests, which sorts them before all others; then the lowest id
    // is the oldest.
    const auto rows = database_.run(
        "DELETE FROM inbox WHERE id = (SELECT id FROM inbox WHERE account = ? ORDER BY type != ?, id LIMIT 1) "
        "RETURNING *",
        account, FRIEND_REQUEST);
    return requestOf(rows[0]);
}

void Inbox::withdraw(const std::string& account, const std::string& other) {
    database_.run(
        "DELETE FROM inbox WHERE type = ?3 AND ((account = ?1 AND sender = ?2) OR (account = ?2 AND sender = ?1))",
        account, other, FRIEND_REQUEST);
}

std::vector<Request> Inbox::of(const std::string& account) const {
    std::vector<Request> requests;
    for (const Row& row : database_.run("SELECT * FROM inbox WHERE account = ? ORDER BY id DESC", account))
        requests.push_back(requestOf(row));
    return requests;
}

std::optional<Request> Inbox::take(const std::string& account, const std::string& id) {
    const auto rows = database_.run("DELETE FROM inbox WHERE account = ? AND 'r' || id = ? RETURNING *", account, id);
    return rows.empty() ? std::nullopt : std::optional(requestOf(rows[0]));
}

}  // namespace backend
