#include "backend/Backend.h"

#include "platform/net/Server.h"

namespace backend {

namespace {

constexpr std::string_view HOST = "poker.invalid";

}  // namespace

struct Backend::Services : net::Server {
    void request(const net::HttpRequest&, const Ref<Promise<net::HttpAnswer>>& answer) override {
        const Value info = Value::map({{"time", std::floor(loop::unixTime())}});
        answer->complete(
            {.body = Value::map({{"serverInfo", info}, {"success", true}, {"response", Value::map()}}).write()});
    }
    void connected(int, const Ref<net::Peer>& peer) override { peer->close(); }

    Value settings = Value::map({{"latency_ms", 40}});
};

Backend::Backend(const Value& settings) : services_(make<Services>()) { set(settings); }

Backend::~Backend() { net::stop(HOST); }

void Backend::set(const Value& settings) {
    services_->settings.merge(settings);
    net::serve(HOST, services_, *services_->settings["latency_ms"].asNumber());
}

Value Backend::account(std::string_view) const { return {}; }

}  // namespace backend
