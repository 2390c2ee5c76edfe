#include "backend/accounts/Accounts.h"

namespace backend {

Account& Accounts::create(const Value& data) {
    const auto rows = database_.run(
        "INSERT INTO accounts(id, data) SELECT MAX(1000, COALESCE(MAX(id), 0)) + 1, ? FROM accounts RETURNING id",
        data.write());
    const std::string id = std::to_string(rows[0].number(0));
    const auto account = make<Account>(id, data.deepCopy());
    account->set("id", id);
    return *(known_[id] = account);
}

// Only by the very text of the id: the database also takes "01001" for 1001.
Value Accounts::read(const std::string& id) const {
    const auto rows = database_.run("SELECT data FROM accounts WHERE id = ?1 AND CAST(id AS TEXT) = ?1", id);
    return rows.empty() ? Value() : Value::tryParse(rows[0].text(0)).value_or(Value::map());
}

Account* Accounts::find(const std::string& id) {
    if (const auto known = known_.find(id); known != known_.end()) return known->second.get();
    const Value data = read(id);
    return data.isMissing() ? nullptr : (known_[id] = make<Account>(id, data)).get();
}

Account& Accounts::get(const std::string& id) {
    if (Account* account = find(id)) return *account;
    throw std::out_of_range("No account " + id);
}

Account* Accounts::findSocial(std::string_view socialId) {
    const auto rows = database_.run("SELECT id FROM accounts WHERE social = ?", socialId);
    return rows.empty() ? nullptr : find(std::to_string(rows[0].number(0)));
}

std::vector<std::string> Accounts::computerPlayers() const {
    std::vector<std::string> ids;
    for (const Row& row : database_.run("SELECT id FROM accounts WHERE json_extract(data, '$.temper') NOT NULL"))
        ids.push_back(std::to_string(row.number(0)));
    return ids;
}

void Accounts::save() {
    for (const auto& [id, account] : known_) {
        if (account->changed_.empty()) continue;
        database_.run("UPDATE accounts SET social = ?, data = ? WHERE id = ?", account->text("socId"),
                      account->data_.write(), id);
        account->changed_.clear();
    }
}

void Accounts::restore() {
    std::erase_if(known_, [&](const auto& known) { return read(known.first).isMissing(); });
    for (const auto& [id, account] : known_) {
        if (account->changed_.empty()) continue;
        account->data_ = read(id);
        account->changed_.clear();
    }
}

}  // namespace backend
