/*
 * Tests a server by opening a new socket at each tick and tells only a changed result. socket_ is
 * set just while an attempt has no answer yet; each outcome clears it.
 */
#include "platform/net/Reachability.h"

#include "platform/base/Changes.h"
#include "platform/net/UrlLoader.h"

namespace net {

void Reachability::start() {
    socket_ = nullptr;
    timer_.every(10000, on(this, &Reachability::ask));
    ask();
}

void Reachability::stop() {
    timer_.cancel();
    socket_ = nullptr;
}

void Reachability::ask() {
    const bool isUnanswered = socket_ != nullptr;
    socket_ = make<Socket>();
    socket_->addEventListener(CONNECT, on(this, &Reachability::answered));
    for (const std::string_view failure : {IO_ERROR, SECURITY_ERROR, CLOSED})
        socket_->addEventListener(failure, on(this, &Reachability::failed));
    socket_->connect(host_, port_);
    // An attempt still open at the next tick counts as failed. Told last, so that a listener's
    // stop() has the final word.
    if (isUnanswered) tell(false);
}

void Reachability::answered() {
    socket_ = nullptr;
    tell(true);
}

void Reachability::failed() {
    socket_ = nullptr;
    tell(false);
}

void Reachability::tell(bool available) {
    if (changes(available_, available)) emit(available ? "available" : "unavailable");
}

}  // namespace net
