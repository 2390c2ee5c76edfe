#include "backend/accounts/Inbox.h"

namespace backend {

namespace {

constexpr int MOST = 200;  // the oldest go first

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
    const auto rows =
        database_.run("INSERT INTO inbox(account, sender, type, date, attributes) VALUES(?, ?, ?, ?, ?) RETURNING id",
                      request.account, request.sender, request.type, request.date, request.attributes.write());
    database_.run(
        "DELETE FROM inbox WHERE account = ?1 AND id <= (SELECT id FROM inbox WHERE account = ?1 ORDER BY id DESC "
        "LIMIT 1 OFFSET ?2)",
        request.account, MOST);
    return "r" + std::to_string(rows[0].number(0));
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
