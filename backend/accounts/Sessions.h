// Who is signed in: session keys of the HTTP calls and passwords of the game link. They live only as long as the
// backend runs; after that everybody signs in anew.
#pragma once

#include "backend/transport/Allowance.h"

namespace backend {

class Sessions {
public:
    std::string newKey(const std::string& account);  // the last four of an account stay valid
    bool isValid(const std::string& account, std::string_view key) const;
    bool mayAsk(const std::string& account) { return of(account).requests.take(); }

    // What a player is told once from one sign-in to the next.
    bool isFirstTime(const std::string& account, std::string_view what) {
        return of(account).told.emplace(what).second;
    }

    std::string newPassword(const std::string& account);  // valid together with the one before
    bool isPassword(const std::string& account, std::string_view password) const;

private:
    struct Session {
        std::deque<std::string> keys, passwords;
        std::set<std::string> told;
        Allowance requests{10, 40};
    };
    Session& of(const std::string& account) { return sessions_[account]; }

    std::map<std::string, Session, std::less<>> sessions_;
};

bool isSame(std::string_view a, std::string_view b);  // takes as long for every wrong guess

}  // namespace backend
