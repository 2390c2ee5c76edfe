// The one connection to the game server: signs in, sends command lines and cuts what comes back into frames.
#pragma once

#include "platform/base/Value.h"
#include "platform/loop/Loop.h"
#include "platform/net/Socket.h"
#include "poker/server/protocol/Frames.h"

namespace poker {

namespace GameLinkEvent {
inline constexpr std::string_view CONNECT = "connect";
inline constexpr std::string_view LOGIN_OK = "login_ok";  // the frame
inline constexpr std::string_view SERVICE = "service";    // the frame
inline constexpr std::string_view DATA = "data";          // the frame
inline constexpr std::string_view ERROR = "error";        // a text: from the server or of the socket
inline constexpr std::string_view CLOSE = "close";        // by the server
inline constexpr std::string_view SECURITY_ERROR = "security_error";
}  // namespace GameLinkEvent

class GameLink : public EventDispatcher {
public:
    GameLink(std::string host, int port = DEFAULT_PORT, bool needTrackSendMessages = false);

    void connect(const std::string& username, const std::string& password);
    bool connected() const { return socket_->connected(); }
    void send(std::string_view glid, const std::string& message);  // dropped while the link is down
    void close();                                                  // raises nothing
    void endWait() { silence_.cancel(); }                          // for an answer

    const std::string& host() const { return host_; }
    int port() const { return port_; }
    const std::optional<std::string>& lastMessage() const { return lastMessage_; }

private:
    void onConnect();
    void onResponse(std::string bytes);
    void onClose();
    void onError(std::string description);
    void onSecError(std::string description);
    void beginWait();
    void onSilence();
    void fail(std::string_view why);
    void cutFrames();
    void deliver(const Ref<const GameLinkPacket>& packet);

    std::string host_;
    int port_;
    bool needTrackSendMessages_;
    std::string username_, password_;
    std::optional<std::string> lastMessage_;
    FrameReader reader_;
    loop::Timer silence_;
    Ref<net::Socket> socket_ = make<net::Socket>();
};

}  // namespace poker
