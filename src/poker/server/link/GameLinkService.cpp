/*
 * Passes on what the link raises, all but the plain connect, under event names of its own, and
 * writes a log line on the way. The constructor wires the handlers, connect() starts a session,
 * and from then on the link drives them. Frames go out unparsed; a listener that wants the content
 * calls parse(), which keeps the result in the frame. Every ending, by the server, by an error or
 * by close(), goes out as a LinkFailure.
 */
#include "poker/server/link/GameLinkService.h"

#include "platform/base/Log.h"
#include "poker/server/actions/ActionParser.h"

namespace poker {

namespace {

template <class... Values> void logLink(LogLevel level, const Values&... values) {
    base::log("SocketServer", level, values...);
}

}  // namespace

GameLinkService::GameLinkService(std::string host, int port, bool needTrackSendMessages)
    : link_(make<GameLink>(std::move(host), port, needTrackSendMessages)) {
    link_->addEventListener(GameLinkEvent::CONNECT, on(this, &GameLinkService::onConnect));
    link_->addEventListener(GameLinkEvent::LOGIN_OK, on(this, &GameLinkService::onLoginOk));
    link_->addEventListener(GameLinkEvent::SERVICE, on(this, &GameLinkService::onService));
    link_->addEventListener(GameLinkEvent::DATA, on(this, &GameLinkService::onData));
    link_->addEventListener(GameLinkEvent::CLOSE, on(this, &GameLinkService::onClose));
    link_->addEventListener(GameLinkEvent::ERROR, on(this, &GameLinkService::onError));
    link_->addEventListener(GameLinkEvent::SECURITY_ERROR, on(this, &GameLinkService::onSecurityError));
}

void GameLinkService::connect(const std::string& username, const std::string& password) {
    logLink(LogLevel::LOG, "Trying connect to " + host() + ":" + std::to_string(port()));
    // Only onLoginOk() sets this again, so a login from an earlier session cannot count for the
    // new one. Losing the link does not clear it.
    isAuthorized_ = false;
    link_->connect(username, password);
}

void GameLinkService::close(std::string_view reason) {
    link_->close();
    const LinkFailure failure{"Client close connection with reason: " + std::string(reason), "", ""};
    // The link raises nothing when it is closed from this side, so the event is emitted here.
    emit(SOCKET_CLOSE, failure);
}

Ref<const ZrActionVO> GameLinkService::parse(const GameLinkPacket& packet) {
    // A body that is no JSON leaves the cache empty, so the next listener tries again and gets the
    // same exception.
    if (!packet.decoded) {
        const auto data = Value::tryParse(packet.body.value_or(""));
        if (!data) throw std::runtime_error("The body of a frame is no JSON.");
        packet.decoded = parseAction(*data);
    }
    // The stored pointer has lost its type, so the cast holds only while nobody fills the field
    // with anything else.
    return std::static_pointer_cast<const ZrActionVO>(packet.decoded);
}

void GameLinkService::onConnect() { logLink(LogLevel::LOG, "Connected to server."); }

void GameLinkService::onLoginOk(Ref<const GameLinkPacket> packet) {
    logLink(LogLevel::LOG, "[LOGIN]", packet->toString());
    // Set before the event goes out, so listeners already find isAuthorized() true.
    isAuthorized_ = true;
    emit(AUTH_OK);
}

void GameLinkService::onService(Ref<const GameLinkPacket> packet) {
    logLink(LogLevel::LOG, "[SERVICE]", packet->toString());
    emit(SERVICE, packet);
}

void GameLinkService::onData(Ref<const GameLinkPacket> packet) {
    if (packet->type == GLT_PAYLOAD)
        logLink(LogLevel::LOG, packet->from + "->" + packet->to, "$$", packet->body.value_or("null"));
    else logLink(LogLevel::LOG, "[DATA]", packet->toString());
    emit(PACKET, packet);
}

void GameLinkService::onClose() {
    logLink(LogLevel::ERROR, "Connection closed.");
    fail(SOCKET_CLOSE, "Server close connection");
}

void GameLinkService::onError(std::string message) {
    logLink(LogLevel::ERROR, "[ERROR]", message);
    fail(SOCKET_ERROR, message);
}

void GameLinkService::onSecurityError(std::string message) {
    logLink(LogLevel::ERROR, "[ERROR]", message);
    fail(SECURITY_ERROR, message);
}

void GameLinkService::fail(std::string_view event, const std::string& message) {
    const LinkFailure failure{message, link_->lastMessage(), ""};
    emit(event, failure);
}

}  // namespace poker
