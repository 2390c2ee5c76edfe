// All players. An account that is asked for now and then stays in memory; what changes in it is written with the
// transaction.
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
    Account* lastGuest();  // who has signed in last
    std::vector<std::string> computerPlayers() const;

    void save();     // within the transaction
    void keep();     // after it
    void restore();  // after one that failed
    void forget();   // whom nobody has asked for in an hour

private:
    Value read(const std::string& id) const;

    Database& database_;
    std::unordered_map<std::string, Ref<Account>> known_;
    std::vector<Account*> unsaved_;
};

}  // namespace backend
