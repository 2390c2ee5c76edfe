/*
 * Keeps the socket link to the game server: logs in, frames what is sent, cuts incoming bytes into
 * packets and passes these on as events. connect() stores the name and password, and onConnect
 * sends them once the socket is up. After the login and after each command listed in ANSWERED,
 * beginWait starts a watch on the silence, which incoming bytes stop. Silence and a stream without
 * frames both end in fail, which closes the link and reports an error.
 */
#include "poker/server/link/GameLink.h"

#include "platform/base/Log.h"
#include "platform/loop/Loop.h"
#include "platform/net/UrlLoader.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/Secrets.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view CC_CHANNEL = "SocketServer";

// The ways to a table, the moves there and the way out: news follow each. A server that says nothing for so long hangs.
constexpr std::array ANSWERED{"# wannajumpin", "# gethottable", "# watch", "# fold",  "# check",
                              "# call",        "# bet",         "# raise", "# allin", "# leave"};
constexpr double LONGEST_SILENCE = 20000;

bool isAnswered(std::string_view message) {
    // Compares the start of the message, so "# bet 50" counts as "# bet".
    return std::ranges::any_of(ANSWERED, [&](std::string_view command) { return message.starts_with(command); });
}

}  // namespace

GameLink::GameLink(std::string host, int port, bool needTrackSendMessages)
    : host_(std::move(host)), port_(port), needTrackSendMessages_(needTrackSendMessages) {
    // Added once here, not in connect(), so connecting again does not double the events.
    socket_->addEventListener(net::CONNECT, on(this, &GameLink::onConnect));
    socket_->addEventListener(net::DATA, on(this, &GameLink::onResponse));
    socket_->addEventListener(net::CLOSED, on(this, &GameLink::onClose));
    socket_->addEventListener(net::IO_ERROR, on(this, &GameLink::onError));
    socket_->addEventListener(net::SECURITY_ERROR, on(this, &GameLink::onSecError));
}

void GameLink::connect(const std::string& username, const std::string& password) {
    Secrets::keep(password);
    Secrets::keep(Strings::getString("bans_key"));  // marks the lines of who may not chat
    username_ = username;
    password_ = password;
    reader_.clear();  // half a frame of the old link would spoil the new one
    // A wait left from the old link would otherwise fail the new one.
    endWait();
    socket_->connect(host_, port_);
    base::log(CC_CHANNEL, LogLevel::LOG, "GameLink.connect >>");
    Tracker::track("gamelink_connect");
}

void GameLink::send(std::string_view glid, const std::string& message) {
    const std::string shown = Strings::removeBanTag(message);
    // A message without a link is dropped, not kept for later, and lastMessage_ stays as it was.
    if (!connected()) return base::log(CC_CHANNEL, LogLevel::WARN, "[NOT SENT]", glid, shown);

    lastMessage_ = message;
    if (needTrackSendMessages_) Tracker::track("game_link_server_command", {}, Value::map({{"message", shown}}));
    base::log(CC_CHANNEL, LogLevel::LOG, "[SEND]", glid, shown);
    // The message itself travels unchanged; the text without the ban tag is for the log and the
    // tracker.
    socket_->write(encodeFrame(username_, glid, GLT_PAYLOAD, message));
    socket_->flush();
    if (isAnswered(message)) beginWait();
}

void GameLink::close() {
    base::log(CC_CHANNEL, LogLevel::WARN, "GameLink.close >>");
    Tracker::track("gamelink_close");
    reader_.clear();
    socket_->close();
}

void GameLink::onConnect() {
    base::log(CC_CHANNEL, LogLevel::LOG, "GameLink.onConnect >>");
    Tracker::track("gamelink_onConnect");
    emit(GameLinkEvent::CONNECT);
    socket_->write(encodeFrame(username_, GL_SERVICE, GLT_AUTH, password_));
    socket_->flush();
    // The login is confirmed when GLT_AUTH_OK arrives, so its answer is waited for like that of a
    // command.
    beginWait();
}

void GameLink::onResponse(std::string bytes) {
    endWait();
    reader_.add(bytes);
    cutFrames();
    // Counted after the whole frames are cut out, so it measures just the unfinished rest.
    if (reader_.waiting() > MOST_WAITING_BYTES) fail("The server sends no frames.");
}

void GameLink::beginWait() {
    // A running wait is not restarted. With commands at 0 and 15000 and no bytes in between, it
    // ends at 20000, not at 35000.
    if (!silence_.running()) silence_.after(LONGEST_SILENCE, on(this, &GameLink::onSilence));
}

void GameLink::onSilence() {
    // close() and onClose() leave the timer running, so it may ring when the link is already gone.
    if (connected()) fail("The server has fallen silent.");
}

void GameLink::fail(std::string_view why) {
    // The link is closed before the error goes out, so a listener that connects again is not cut
    // off afterwards.
    close();
    onError(std::string(why));
}

void GameLink::cutFrames() {
    while (auto packet = reader_.next()) {
        try {
            // next() has already taken the packet out, so one that throws is not delivered again
            // when the loop comes back for the rest.
            deliver(std::make_shared<const GameLinkPacket>(std::move(*packet)));
        } catch (const std::exception& error) {
            base::log(CC_CHANNEL, LogLevel::ERROR, "GameLink.onResponse >>");
            Tracker::track("gamelink_onResponse", {}, Value::map({{"stack", error.what()}}));
            // The frames behind it may hold the player's own turn.
            loop::after(0, on(this, &GameLink::cutFrames));
            throw;  // the loop logs and reports it
        }
    }
}

// Errors pass on their text, with "" for a missing body; the others pass the whole packet. A type
// not named here goes out as DATA.
void GameLink::deliver(const Ref<const GameLinkPacket>& packet) {
    switch (packet->type) {
        case GLT_AUTH_OK: return emit(GameLinkEvent::LOGIN_OK, packet);
        case GLT_SERVICE: return emit(GameLinkEvent::SERVICE, packet);
        case GLT_ERROR: return emit(GameLinkEvent::ERROR, packet->body.value_or(""));
        default: return emit(GameLinkEvent::DATA, packet);
    }
}

void GameLink::onClose() {
    base::log(CC_CHANNEL, LogLevel::LOG, "GameLink.onClose >>");
    Tracker::track("gamelink_onClose");
    reader_.clear();
    emit(GameLinkEvent::CLOSE);
}

void GameLink::onError(std::string description) {
    base::log(CC_CHANNEL, LogLevel::LOG, "GameLink.onError >>");
    Tracker::track("gamelink_onError");
    emit(GameLinkEvent::ERROR, description);
}

void GameLink::onSecError(std::string description) {
    base::log(CC_CHANNEL, LogLevel::ERROR, "GameLink.onSecError >>", description);
    // Unlike onError, this also gives the description to the log and the tracker.
    Tracker::track("gamelink_onSecError", description);
    emit(GameLinkEvent::SECURITY_ERROR, description);
}

}  // namespace poker
