#include "platform/net/Server.h"

#include "platform/loop/Loop.h"

namespace net {

namespace {

struct Served {
    Ref<Server> server;
    double latency;
};

struct Hosts : Object {
    std::map<std::string, Served, std::less<>> all;
    const Served* find(std::string_view host) const {
        const auto found = all.find(host);
        return found == all.end() ? nullptr : &found->second;
    }
};

Hosts& hosts() { return loop::shared<Hosts>(); }

}  // namespace

void serve(std::string_view host, const Ref<Server>& server, double latencyMs) {
    hosts().all[std::string(host)] = {server, latencyMs};
}

void stop(std::string_view host) { hosts().all.erase(std::string(host)); }

Ref<Server> serverOf(std::string_view host) {
    const Served* served = hosts().find(host);
    return served ? served->server : nullptr;
}

double latencyOf(std::string_view host) {
    const Served* served = hosts().find(host);
    return served ? served->latency : 0;
}

}  // namespace net
