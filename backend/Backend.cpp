#include "backend/Backend.h"

#include "backend/api/Api.h"
#include "backend/content/Content.h"
#include "platform/files/Files.h"
#include "platform/net/Server.h"

namespace backend {

namespace {

constexpr std::string_view HOST = "poker.invalid";

Value startSettings(const Value& settings) {
    if (settings.isMissing()) return settings;
    Value result = Value::map({{"data", ""}});
    result.merge(settings);
    return result;
}

std::string signingSalt() {
    const std::string file = files::path(files::Folder::PACKAGE) + "/assets/deployment.json";
    const auto deployment = Value::tryParse(files::read(file).value_or(""));
    const std::string* salt = deployment ? (*deployment)["signing_salt"].asText() : nullptr;
    if (!salt) throw std::runtime_error("No signing_salt in " + file);
    return *salt;
}

}  // namespace

struct Backend::Services : net::Server {
    explicit Services(const Value& settings)
        : casino(make<Casino>(startSettings(settings))), api(*casino, signingSalt()) {}

    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) override {
        const std::string path = request.path.substr(0, request.path.find('?')).substr(1);
        answer->complete(answerTo(path, request.body));
    }
    net::HttpAnswer answerTo(const std::string& path, const std::string& body) {
        if (path.starts_with("cdn/")) return content.get(path.substr(4));
        if (path == "helper/getCdn")
            return {.body = Value::map({{"response", Value::map({{"url", casino->address("cdn")}})}}).write()};
        return api.request(path, body);
    }
    void connected(int, const Ref<net::Peer>& peer) override { casino->links.connected(peer); }

    Ref<Casino> casino;
    Content content{casino->settings};
    Api api;
};

Backend::Backend(const Value& settings) : services_(make<Services>(settings)) { set(settings); }

Backend::~Backend() { net::stop(HOST); }

void Backend::set(const Value& settings) {
    services_->casino->settings.merge(settings);
    net::serve(HOST, services_, services_->casino->settings.number("latency_ms"));
}

Value Backend::account(std::string_view userId) const {
    const Casino& casino = *services_->casino;
    const std::string id(userId);
    const auto tables = casino.floor.tablesOf(id);
    return Value::map({{"chips", casino.book.balance(id)},
                       {"stack", casino.book.locked(id)},
                       {"table", tables.empty() ? "" : tables[0]->id}});
}

}  // namespace backend
