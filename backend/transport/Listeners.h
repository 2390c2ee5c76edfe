// The real roads to a server: HTTP, with or without TLS, and plain connections.
#pragma once

#include "backend/transport/Crowd.h"
#include "platform/net/Server.h"

namespace backend {

struct Place {
    std::string host;
    int port;
};
struct Certificate {
    std::string chain, key;  // files; none: plain HTTP
};

// Who comes to a port that is taken waits until somebody listens. That ends with the loop.
struct Port;
Ref<Port> takePort(const Place& place);  // throws when somebody else has it
void listenForCalls(const Ref<Port>& port, const Certificate& certificate, const Ref<net::Server>& server,
                    const Ref<Crowd>& crowd);
void listenForLinks(const Ref<Port>& port, const Ref<net::Server>& server, const Ref<Crowd>& crowd);

bool isOwnMachine(std::string_view host);
std::string_view plainPath(std::string_view target);  // without the slashes before it and the query behind it

}  // namespace backend
