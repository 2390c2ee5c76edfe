// Who is whose friend, and who has only asked.
#pragma once

#include "backend/accounts/Database.h"

namespace backend {

enum class Friendship { NONE, CONFIRMED, RECEIVED, SENT };

class Friends {
public:
    explicit Friends(Database& database) : database_(database) {}

    std::vector<std::pair<std::string, Friendship>> of(const std::string& account) const;
    std::vector<std::string> confirmed(const std::string& account) const;
    Friendship between(const std::string& account, const std::string& other) const;  // as the first one sees it

    void ask(const std::string& account, const std::string& other);
    void confirm(const std::string& account, const std::string& other);
    void end(const std::string& account, const std::string& other);
    void refuse(const std::string& account, const std::string& asker);

    // People of the social network who do not play yet.
    void invite(const std::string& account, const std::string& socialId);
    std::vector<std::string> invitersOf(const std::string& socialId) const;

private:
    void set(const std::string& account, const std::string& other, Friendship friendship);
    Database& database_;
};

}  // namespace backend
