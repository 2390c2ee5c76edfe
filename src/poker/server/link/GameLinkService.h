// The game link for the rest of the game: commands go out by name, every frame that comes in is heard by all who
// listen. Whoever stands for an address keeps the frames that come from it.
#pragma once

#include "poker/server/actions/ZrActionVO.h"
#include "poker/server/link/GameLink.h"
#include "poker/server/protocol/ZrOutgoingAction.h"

namespace poker {

// Why the link is gone.
struct LinkFailure {
    std::string message;
    Text request;  // the last command line
    std::string response;
};

class GameLinkService : public EventDispatcher, public ZrOutgoingAction {
public:
    // The first two carry a Ref<const GameLinkPacket>, the others a LinkFailure.
    static constexpr std::string_view AUTH_OK = "player-authorized";  // the player is in
    static constexpr std::string_view PACKET = "packet", SERVICE = "service";
    static constexpr std::string_view SOCKET_CLOSE = "socket-close", SOCKET_ERROR = "socket-error",
                                      SECURITY_ERROR = "security-error";
    static constexpr std::string_view FAILURES[] = {SOCKET_CLOSE, SOCKET_ERROR, SECURITY_ERROR};

    GameLinkService(std::string host, int port = DEFAULT_PORT, bool needTrackSendMessages = false);

    void connect(const std::string& username, const std::string& password);
    void close(std::string_view reason);
    void endWait() { link_->endWait(); }
    bool isAuthorized() const { return isAuthorized_; }  // since the last connect()
    const std::string& host() const { return link_->host(); }
    int port() const { return link_->port(); }

    // Throws when the body is no JSON. Decoded once for all who hear the frame.
    static Ref<const ZrActionVO> parse(const GameLinkPacket& packet);

private:
    void send(std::string_view receiver, const std::string& line) override { link_->send(receiver, line); }

    void onConnect();
    void onLoginOk(Ref<const GameLinkPacket> packet);
    void onService(Ref<const GameLinkPacket> packet);
    void onData(Ref<const GameLinkPacket> packet);
    void onClose();
    void onError(std::string message);
    void onSecurityError(std::string message);
    void fail(std::string_view event, const std::string& message);

    Ref<GameLink> link_;
    bool isAuthorized_ = false;
};

}  // namespace poker
