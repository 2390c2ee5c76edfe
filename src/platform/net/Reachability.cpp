#include "platform/net/Reachability.h"

#include "platform/net/UrlLoader.h"

namespace net {

void Reachability::start() {
    stop();
    socket_ = make<Socket>();
    socket_->addEventListener(CONNECT, on(this, &Reachability::answered));
    for (const std::string_view failure : {IO_ERROR, SECURITY_ERROR, CLOSED})
        socket_->addEventListener(failure, on(this, &Reachability::failed));
    timer_ = loop::every(10000, on(this, &Reachability::ask));
    ask();
}

void Reachability::stop() {
    timer_.cancel();
    socket_ = nullptr;
}

void Reachability::ask() { socket_->connect(host_, port_); }

void Reachability::tell(bool available) {
    if (socket_) socket_->close();
    if (std::exchange(available_, available) != available) dispatchEventWith(available ? "available" : "unavailable");
}

}  // namespace net
