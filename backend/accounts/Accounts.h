// All players. An account that was asked for stays in memory; what changes in it is written with the transaction.
#pragma once

#include "backend/accounts/Account.h"
#include "backend/accounts/Database.h"

namespace backend {

class Accounts {
public:
    explicit Accounts(Database& database) : database_(database) {}

    Account& create(const Value& data);
    Account* find(const std::string& id);
    Account& get(const std::string& id);  // throws for an id that nobody has
    Account* findSocial(std::string_view socialId);
    std::vector<std::string> computerPlayers() const;

    void save();
    void restore();  // after a transaction that failed

private:
    Value read(const std::string& id) const;

    Database& database_;
    std::unordered_map<std::string, Ref<Account>> known_;
};

}  // namespace backend
