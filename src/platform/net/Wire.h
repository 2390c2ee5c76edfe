// The two roads of a socket.
#pragma once

#include "platform/net/Socket.h"

namespace net {

struct Socket::Wire : Object {
    explicit Wire(Socket* owner) : socket(owner->lifetime()) {}
    virtual void connect(const std::string& host, int port) = 0;
    virtual void write(std::string_view bytes) = 0;
    virtual void close() = 0;

    bool isOpen = false;

protected:
    // Nothing reaches a socket that has taken another wire since.
    void tell(std::string_view event, const Any& data = {});
    void end(std::string_view event, const Any& data = {});  // the wire is gone, then the event

private:
    Ref<Socket> owner() const;
    std::weak_ptr<Object*> socket;
};

Ref<Socket::Wire> localWire(Socket* socket);
Ref<Socket::Wire> networkWire(Socket* socket);

}  // namespace net
