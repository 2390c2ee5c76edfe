// Watches whether a server can be reached.
#pragma once

#include "platform/loop/Loop.h"
#include "platform/net/Socket.h"

namespace net {

// Asks with a short connection, at once and then every 10 s. Raises "available" or "unavailable" when it changes.
class Reachability : public EventDispatcher {
public:
    Reachability(std::string host, int port) : host_(std::move(host)), port_(port) {}
    ~Reachability() override { timer_.cancel(); }
    void start();
    void stop();

private:
    void ask();
    void answered();
    void failed();
    void tell(bool available);

    std::string host_;
    int port_;
    std::optional<bool> available_;
    Ref<Socket> socket_;
    loop::Timer timer_;
};

}  // namespace net
