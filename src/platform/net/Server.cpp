/*
 * Keeps the table of host names that are served within the process. Connections hold on to the
 * Host, not the server, and learn of its end from the stopped signal.
 */
#include "platform/loop/Loop.h"
#include "platform/net/Host.h"

namespace net {

namespace {

struct Hosts : Object {
    std::map<std::string, Ref<Host>, std::less<>> byName;
};

}  // namespace

void serve(std::string_view name, const Ref<Server>& server, double latencyMs) {
    // The same server again only gets a new latency and keeps its connections.
    if (serverOf(name) != server) stop(name);
    Ref<Host>& host = loop::shared<Hosts>().byName[std::string(name)];
    if (!host) host = make<Host>();
    host->server = server;
    host->latencyMs = latencyMs;
}

void stop(std::string_view name) {
    const Ref<Host> host = loop::Loop::exists() ? hostOf(name) : nullptr;
    if (!host) return;
    // Out of the table before the signal, so a listener that connects again does not find the
    // stopped host.
    loop::shared<Hosts>().byName.erase(std::string(name));
    host->server = nullptr;
    host->stopped.dispatch();
}

Ref<Host> hostOf(std::string_view name) {
    const auto& hosts = loop::shared<Hosts>().byName;
    const auto found = hosts.find(name);
    return found == hosts.end() ? nullptr : found->second;
}

Ref<Server> serverOf(std::string_view name) {
    const Ref<Host> host = hostOf(name);
    return host ? host->server : nullptr;
}

}  // namespace net
