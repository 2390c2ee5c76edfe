// Answers the game's calls: who asks, may he, and which feature knows the answer.
#pragma once

#include "backend/api/Call.h"
#include "backend/transport/Envelope.h"
#include "platform/net/Server.h"

namespace backend {

class Api {
public:
    Api(Casino& casino, std::string salt) : casino_(casino), salt_(std::move(salt)) {}
    net::HttpAnswer request(std::string_view path, std::string_view form, const std::string& address = {});

private:
    using Answers = std::map<std::string, net::HttpAnswer>;
    net::HttpAnswer answer(bool success, const Value& response) const;
    net::HttpAnswer refuse(int code, std::string_view why) const;
    std::string whoAsks(const Value& fields) const;  // empty: nobody who is signed in
    net::HttpAnswer run(const Path& path, Account& account, const Value& fields);

    Casino& casino_;
    std::string salt_;
    Answers remembered_;                             // by signature
    std::multimap<double, Answers::iterator> ends_;  // when each is forgotten
};

}  // namespace backend
