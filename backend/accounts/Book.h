// Who owns which chips. They only change hands: whatever the players have, the house has given out.
#pragma once

#include "backend/accounts/Database.h"
#include "backend/dealer/Pots.h"

namespace backend {

struct Purse {
    std::string owner;       // an account, the house, or a table for what lies in its pots
    std::string place = {};  // the table where he plays for them; none: his balance. Of a table: whose bet it is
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
    // Who leaves a running hand leaves his bet behind, under his name. When it ends, that lies in the pot.
    void endHand(const std::string& table);
    // Stacks go back to their owners, who share what lies in the pot; a forsaken one falls to the house.
    void close(const std::string& table);
    void breakOff(const std::string& table);  // likewise, but the last hand never was: its bets go back, too
    void closeAll();                          // after a crash

    // Whose balance has changed without a word to him.
    std::set<std::string> takeUntold() { return std::exchange(untold_, {}); }
    void setTold(const std::string& account) { untold_.erase(account); }

private:
    void add(const Purse& purse, Chips chips);
    std::vector<std::string> forsakenBets(const std::string& table) const;  // whose they were

    Database& database_;
    std::set<std::string> untold_;
};

}  // namespace backend
