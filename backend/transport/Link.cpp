/*
 * Runs one client's link from connection to close. Bytes gather in frames_, and each complete
 * frame goes to signIn while account_ is empty and to take afterwards. timer_ first holds the
 * limit for signing in and then, set anew by each frame, the watch for silence. Closing from
 * either side ends in onClose, which stops the timers and tells links_.
 */
#include "backend/transport/Link.h"

#include "backend/transport/Links.h"

namespace backend {

namespace {

constexpr int LONGEST_COMMAND = 4096;
constexpr double TIME_TO_SIGN_IN = 10000, SILENCE = 660000, LAST_CHANCE = 60000;

}  // namespace

void Link::init() {
    peer_->addEventListener("data", on(this, &Link::onData));
    peer_->addEventListener("close", on(this, &Link::onClose));
    timer_ = loop::after(TIME_TO_SIGN_IN, on(this, &Link::close));
    if (const double seconds = links_.settings_.number("link.drop_after_s"))
        end_ = loop::after(seconds * 1000, on(this, &Link::close));
}

void Link::write(std::string_view bytes) {
    // When split, 10 bytes go out as 4, 4 and 2. peer_ is checked before each piece, as a write
    // may close the link.
    const std::size_t piece = links_.settings_.flag("link.split_frames") ? bytes.size() / 3 + 1 : bytes.size();
    for (std::size_t at = 0; peer_ && at < bytes.size(); at += piece) peer_->write(bytes.substr(at, piece));
}

void Link::tell(char type, std::string_view text) {
    write(poker::encodeFrame(poker::GL_SERVICE, account_, type, text));
}

void Link::close() {
    if (!peer_) return;
    // peer_ is emptied first, so a close that comes in while this one runs returns at once.
    std::exchange(peer_, nullptr)->close();
    onClose();
}

void Link::onClose() {
    const Ref<Object> kept = shared_from_this();
    peer_ = nullptr;
    timer_.cancel();
    end_.cancel();
    links_.onClosed(*this);
}

void Link::onData(const std::string& bytes) {
    const Ref<Object> kept = shared_from_this();
    frames_.add(bytes);
    while (peer_) {
        const auto length = frames_.announcedLength();
        // Judged as soon as the length is known, without waiting for the rest of an oversized
        // frame.
        if (length && (*length < 0 || *length > LONGEST_COMMAND)) return close();
        const auto packet = frames_.next();
        if (!packet) return;
        loop::Loop::current().guard([&] { account_.empty() ? signIn(*packet) : take(*packet); });
    }
}

void Link::signIn(const poker::GameLinkPacket& packet) {
    if (packet.type != poker::GLT_AUTH) return close();
    if (!links_.mayEnter(packet.from, packet.body.value_or(""))) return refuse("Wrong user or password.");
    account_ = packet.from;
    tell(poker::GLT_AUTH_OK, "");
    waitForSilence();
    links_.onSignedIn(*this);
}

void Link::refuse(std::string_view why) {
    tell(poker::GLT_ERROR, why);
    close();
}

void Link::take(const poker::GameLinkPacket& packet) {
    // Comes before the allowance is asked, so a command dropped for haste still counts as a sign
    // of life.
    waitForSilence();
    if (packet.type == poker::GLT_PAYLOAD && packet.body && commands_.take())
        links_.onCommand(account_, packet.to, *packet.body);
}

void Link::waitForSilence() {
    timer_.cancel();
    timer_ = loop::after(SILENCE, on(this, &Link::onSilence));
}

void Link::onSilence() {
    notice(poker::GLB_SERVICE_SOFT_TIMEOUT);
    // 660 s of silence bring the notice and 60 s more the end; a frame in between starts the wait
    // over.
    timer_ = loop::after(LAST_CHANCE, on(this, &Link::onLongSilence));
}

void Link::onLongSilence() {
    notice(poker::GLB_SERVICE_HARD_TIMEOUT);
    close();
}

}  // namespace backend
