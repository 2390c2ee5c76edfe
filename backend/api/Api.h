// Answers the game's calls: who asks, may he, and which feature knows the answer.
#pragma once

#include "backend/api/Call.h"
#include "backend/transport/Envelope.h"
#include "platform/net/Server.h"

namespace backend {

class Api {
public:
    Api(Casino& casino, std::string salt) : casino_(casino), salt_(std::move(salt)) {}
    net::HttpAnswer request(std::string_view path, std::string_view form);

private:
    struct Remembered {
        std::int64_t until;
        net::HttpAnswer answer;
    };
    net::HttpAnswer answer(bool success, const Value& response) const;
    net::HttpAnswer refuse(int code, std::string_view why) const;
    bool isSignedIn(const Value& fields) const;
    Account* find(const Path& path, const Value& fields);  // who asks; none when he is not signed in
    net::HttpAnswer run(const Path& path, Account& account, const Value& fields);

    Casino& casino_;
    std::string salt_;
    std::map<std::string, Remembered> remembered_;  // by signature
};

}  // namespace backend
