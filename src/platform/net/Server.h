// Servers that stand in the game's own process, on the same loop, under a host name of their own.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Promise.h"
#include "platform/net/Address.h"

namespace net {

struct HttpRequest {
    std::string method, path, body;  // path: with its query
    Fields headers;
    std::string address = {};  // of who asks; empty: this machine
};
struct HttpAnswer {
    int status = 200;
    std::string body = {}, contentType = "application/json";
    Fields headers = {};
};

// The server's end of a socket. Events "data" with the bytes, and "close" when it is over, whoever ended it.
class Peer : public EventDispatcher {
public:
    virtual void write(std::string_view bytes) = 0;
    virtual void close() = 0;
};

class Server : public virtual Object {
public:
    // May answer later, or never.
    virtual void request(const HttpRequest& request, const Ref<Promise<HttpAnswer>>& answer) = 0;
    virtual void connected(int port, const Ref<Peer>& peer) = 0;
    // What a browser, which cannot ask this server, shows for a path. Empty: nothing.
    virtual std::string fileOf(std::string_view) const { return {}; }
};

// What either side sends arrives on a later turn, so many milliseconds later. A server that stops, or gives way to
// another, loses its connections.
void serve(std::string_view host, const Ref<Server>& server, double latencyMs = 0);
void stop(std::string_view host);
Ref<Server> serverOf(std::string_view host);  // none: the host is a real one

}  // namespace net
