// The real roads to a server: HTTP, with or without TLS, and plain connections.
#pragma once

#include "platform/net/Server.h"

namespace backend {

struct Place {
    std::string host;
    int port;
};
struct Certificate {
    std::string chain, key;  // files; none: plain HTTP
};

// Each throws when the port is taken. They serve for the life of the loop.
void listenForCalls(const Place& place, const Certificate& certificate, const Ref<net::Server>& server);
void listenForLinks(const Place& place, const Ref<net::Server>& server);

bool isOwnMachine(std::string_view host);

}  // namespace backend
