// A connection to a game server.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace net {

inline constexpr std::string_view CONNECT = "connect";
inline constexpr std::string_view DATA = "data";     // the bytes
inline constexpr std::string_view CLOSED = "close";  // by the peer, after all that it sent

// Besides these, "ioError" and "securityError" with a text. The same object connects again after a loss; connect() on
// an open socket replaces it silently, and close() raises nothing.
class Socket : public EventDispatcher {
public:
    ~Socket() override;
    void connect(const std::string& host, int port);
    bool connected() const;
    void write(std::string_view bytes);  // while closed they are dropped
    void flush() {}                      // everything leaves at once
    void close();

    struct Wire;  // the road to the peer: through the network or within the process

private:
    friend struct Wire;
    Ref<Wire> wire_;
};

}  // namespace net
