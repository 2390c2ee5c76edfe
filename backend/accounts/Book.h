// Who owns which chips. They only change hands: whatever the players have, the house has given out.
#pragma once

#include "backend/accounts/Database.h"
#include "backend/dealer/Pots.h"

namespace backend {

struct Purse {
    std::string owner;       // an account, the house, or a table for what lies in its pots
    std::string place = {};  // the table where he plays for them; none: his balance
};

const Purse HOUSE{"house"};

class Book {
public:
    explicit Book(Database& database) : database_(database) {}

    Chips in(const Purse& purse) const;
    Chips balance(const std::string& account) const { return in({account}); }
    Chips locked(const std::string& account) const;  // at all tables

    [[nodiscard]] bool move(const Purse& from, const Purse& to, Chips chips);  // false: there are fewer
    void pass(const Purse& from, const Purse& to, Chips chips);  // throws, as by the rules there are enough
    void empty(const Purse& from, const Purse& to) { pass(from, to, in(from)); }
    // Stacks go back to their owners, who share what lies in the pot; a forsaken one falls to the house.
    void close(const std::string& table);
    void closeAll();  // after a crash

    // Whose balance has changed without a word to him.
    std::set<std::string> takeUntold() { return std::exchange(untold_, {}); }
    void setTold(const std::string& account) { untold_.erase(account); }

private:
    void add(const Purse& purse, Chips chips);

    Database& database_;
    std::set<std::string> untold_;
};

}  // namespace backend
