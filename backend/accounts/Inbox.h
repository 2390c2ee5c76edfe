// Gifts and requests that wait for a player until he takes them.
#pragma once

#include "backend/accounts/Database.h"

namespace backend {

struct Request {
    std::string id, account, sender, type;
    std::int64_t date = 0;
    Value attributes = {};
};

inline constexpr std::string_view FRIEND_REQUEST = "invite_confirm";

class Inbox {
public:
    explicit Inbox(Database& database) : database_(database) {}

    std::string add(const Request& request);  // its id
    // What has to go before one more fits in: the oldest friend request, or the oldest of all.
    std::optional<Request> takeSurplus(const std::string& account);
    void withdraw(const std::string& account, const std::string& other);  // friend requests between the two
    std::vector<Request> of(const std::string& account) const;
    std::optional<Request> take(const std::string& account, const std::string& id);  // only once, and only his own

private:
    Database& database_;
};

}  // namespace backend
