// What all features of the backend share, and the one way in which anything happens to it.
#pragma once

#include "backend/accounts/Accounts.h"
#include "backend/accounts/Book.h"
#include "backend/accounts/Friends.h"
#include "backend/accounts/Inbox.h"
#include "backend/accounts/Regulars.h"
#include "backend/accounts/Sessions.h"
#include "backend/api/Company.h"
#include "backend/content/Heard.h"
#include "backend/tables/Floor.h"
#include "backend/transport/Links.h"
#include "backend/transport/Newcomers.h"

namespace backend {

// The backend counts in seconds.
inline constexpr int MINUTE = 60, HOUR = 60 * MINUTE, DAY = 24 * HOUR;
inline double now() { return loop::now() / 1000; }

class Casino : public Object, private Links::Office {
public:
    explicit Casino(const Value& settings);
    ~Casino() override;
    void init() override;
    void set(const Value& changes);  // of the settings

    // Everything that enters from outside or from the clock runs in here: all of it is written, or nothing. What the
    // clients are told leaves when that is done. A table that took part in what failed no longer agrees with the book,
    // and is closed; so whoever refuses something does it before he touches one.
    void act(const std::function<void()>& function);

    std::int64_t time() const;                         // seconds of the server's clock
    std::string address(std::string_view path) const;  // below the public address
    std::string newId(std::string_view kind) {
        return std::string(kind) + std::to_string(time()) + std::to_string(++ids_);
    }

    void pay(const std::string& account, Chips chips) { book.pass(HOUSE, {account}, chips); }
    [[nodiscard]] bool take(const std::string& account, Chips chips) { return book.move({account}, HOUSE, chips); }
    void tellBalance(const std::string& account, std::string_view reason);

    Value fact(std::string_view name);  // something that the whole house remembers; missing when it is new
    void setFact(std::string_view name, const Value& value);
    void acceptFriend(const std::string& asker, const std::string& other);

    bool isHome = false;  // the server within the game: all guests are one
    Settings settings;
    const Value catalogue = dataFile("login.json");
    Chance chance;
    Database database;
    Book book{database};
    Accounts accounts{database};
    Friends friends{database};
    Inbox inbox{database};
    Sessions sessions;
    Value messages = Value::map();  // for devices whose owners are not signed in
    Links links{*this, settings};
    Newcomers newcomers{settings};
    const Heard heard{settings};
    Floor floor{*this};
    const Ref<Regulars> regulars = make<Regulars>(*this);
    Company company{*this};

private:
    bool mayEnter(const std::string& account, std::string_view password) override;
    void onSignedIn(const std::string& account) override;
    void onCommand(const std::string& account, const std::string& to, const std::string& line) override;
    void onLeft(const std::string& account) override;

    void undo();
    void payOut();        // to the guests of tables that were broken off, as soon as anything can be written
    void tellBalances();  // to everybody whose chips have changed without a word
    void restoreSeat(const std::string& account);
    void onAdvert();
    void onMidnight();
    void beginDay(std::vector<std::string> persons);  // for those who are here just now

    int ids_ = 0;
    loop::Timer adverts_, midnight_, payOut_;
};

}  // namespace backend
