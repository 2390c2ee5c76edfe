// Where everything comes in, by whichever road: each address has its part of the backend.
#pragma once

#include "backend/api/Api.h"
#include "backend/content/Content.h"
#include "backend/content/Reports.h"
#include "platform/net/Server.h"

namespace backend {

class Doors : public net::Server {
public:
    explicit Doors(const Value& settings);
    Casino& casino() const { return *casino_; }

    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) override;
    void connected(int port, const Ref<net::Peer>& peer) override;
    std::string fileOf(std::string_view path) const override;

private:
    struct Door;
    net::HttpAnswer hear(std::string_view service, const net::HttpRequest& request) const;
    net::HttpAnswer answerTo(const std::string& path, const net::HttpRequest& request);

    Ref<Casino> casino_;
    Content content_;
    Ref<Reports> reports_;
    Api api_;
};

}  // namespace backend
