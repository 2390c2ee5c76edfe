/*
 * Keeps one Account object per id in memory over the rows of the accounts table. Every lookup ends
 * in find, which loads a row on first use. Changed accounts gather in unsaved_: save writes them
 * within the transaction, then keep drops the list or restore reads the old rows again.
 */
#include "backend/accounts/Accounts.h"

#include "backend/accounts/Moments.h"
#include "platform/loop/Loop.h"

namespace backend {

namespace {

constexpr double KEPT_MS = 3600000;

}  // namespace

Account& Accounts::create(const Value& data) {
    // Ids start at 1001; a greatest id of 1500 makes the next one 1501. The row must exist before
    // get can load it.
    const auto rows = database_.run(
        "INSERT INTO accounts(id, data) SELECT MAX(1000, COALESCE(MAX(id), 0)) + 1, ? FROM accounts RETURNING id",
        data.write());
    Account& account = get(std::to_string(rows[0].number(0)));
    account.set("id", account.id);
    return account;
}

// Only by the very text of the id: the database also takes "01001" for 1001.
Value Accounts::read(const std::string& id) const {
    const auto rows = database_.run("SELECT data FROM accounts WHERE id = ?1 AND CAST(id AS TEXT) = ?1", id);
    return rows.empty() ? Value() : Value::tryParse(rows[0].text(0)).value_or(Value::map());
}

Account* Accounts::find(const std::string& id) {
    auto known = known_.find(id);
    if (known == known_.end()) {
        const Value data = read(id);
        if (data.isMissing()) return nullptr;
        known = known_.emplace(id, make<Account>(id, data, unsaved_)).first;
    }
    Account& account = *known->second;
    account.asked_ = loop::now();
    // Also true when the clock was set back since the last call, say from 5000 to 4000: moments
    // noted in between are then cut.
    if (const double time = loop::unixTime(); time < std::exchange(account.clock_, time)) {  // new here, or put back
        const Value late = lateMoments(account.data_, time);
        for (const auto& [key, moment] : late.entries()) account.set(key, moment);
    }
    return &account;
}

Account& Accounts::get(const std::string& id) {
    if (Account* account = find(id)) return *account;
    throw std::out_of_range("No account " + id);
}

Account* Accounts::findSocial(std::string_view socialId) {
    const auto rows = database_.run("SELECT id FROM accounts WHERE social = ?", socialId);
    return rows.empty() ? nullptr : find(std::to_string(rows[0].number(0)));
}

Account* Accounts::lastGuest() {
    const auto rows = database_.run(
        "SELECT id FROM accounts WHERE json_extract(data, '$.guest') ORDER BY json_extract(data, '$.lastlog') DESC "
        "LIMIT 1");
    return rows.empty() ? nullptr : find(std::to_string(rows[0].number(0)));
}

std::vector<std::string> Accounts::computerPlayers() const {
    std::vector<std::string> ids;
    for (const Row& row : database_.run("SELECT id FROM accounts WHERE json_extract(data, '$.temper') NOT NULL"))
        ids.push_back(std::to_string(row.number(0)));
    return ids;
}

// Leaves unsaved_ filled, as keep or restore still needs it. The social column repeats socId for
// findSocial, which thus sees only what is saved.
void Accounts::save() {
    for (const Account* account : unsaved_)
        database_.run("UPDATE accounts SET social = ?, data = ? WHERE id = ?", account->text("socId"),
                      account->data_.write(), account->id);
}

void Accounts::keep() {
    for (Account* account : std::exchange(unsaved_, {})) account->changed_.clear();
}

void Accounts::restore() {
    for (Account* account : std::exchange(unsaved_, {})) {
        const Value data = read(account->id);
        account->data_ = data;
        // Later than any time, so the next find checks the moments of the old data again.
        account->clock_ = INFINITY;
        account->changed_.clear();
        // Without a row it was created in the failed transaction. The id is copied because erasing
        // may destroy the account that holds it.
        if (data.isMissing()) known_.erase(std::string(account->id));
    }
}

void Accounts::forget() {
    std::erase_if(known_, [](const auto& known) { return known.second->asked_ < loop::now() - KEPT_MS; });
}

}  // namespace backend
