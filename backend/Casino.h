// What all features of the backend share, and the one way in which anything happens to it.
#pragma once

#include "backend/accounts/Accounts.h"
#include "backend/accounts/Book.h"
#include "backend/accounts/Sessions.h"
#include "backend/tables/Floor.h"
#include "backend/transport/Links.h"

namespace backend {

class Casino : public Object, private Links::Office {
public:
    explicit Casino(const Value& settings);

    // Everything that enters from outside or from the clock runs in here: all of it counts, or nothing. What the
    // clients are told leaves when it is safely written.
    template <class Function> void act(Function&& function) {
        if (database.isInTransaction()) return function();
        try {
            database.inTransaction([&] {
                function();
                tellBalances();
                accounts.save();
            });
        } catch (...) {
            accounts.restore();
            throw;
        }
        links.flush();
    }

    std::int64_t time() const;                         // seconds of the server's clock
    std::string address(std::string_view path) const;  // below the public address
    void tellBalance(const std::string& account, std::string_view reason);
    bool pay(const std::string& account, Chips chips);  // from the house
    bool take(const std::string& account, Chips chips);

    Settings settings;
    const Value catalogue = dataFile("login.json");
    Chance chance;
    Database database;
    Book book{database};
    Accounts accounts{database};
    Sessions sessions;
    Links links{*this, settings};
    Floor floor{*this};

private:
    bool mayEnter(const std::string& account, std::string_view password) override;
    void onSignedIn(const std::string& account) override;
    void onCommand(const std::string& account, const std::string& to, const std::string& line) override;
    void onLeft(const std::string& account) override;
    void tellBalances();  // to everybody whose chips have changed without a word
};

}  // namespace backend
