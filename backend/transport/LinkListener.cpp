/*
 * Makes each admitted TCP connection a net::Peer for the server. One read is pending at a time,
 * and its handler emits "data" and notices the end. Writes pass through two strings, leaving and
 * sending, so that only one async_write runs at once. Shutting the socket makes a pending read
 * fail, and its handler then emits "close" on a later turn.
 */
#include <boost/asio/write.hpp>

#include "backend/transport/Accept.h"

namespace backend {

namespace {

constexpr std::size_t MOST_WAITING = 1 << 20;  // for a client who does not read

struct TcpPeer : net::Peer {
    explicit TcpPeer(Visitor visitor) : socket(std::move(visitor.socket)), pass(std::move(visitor.pass)) {}

    void read() {
        socket.async_read_some(boost::asio::buffer(arriving),
                               [this, kept = self(this)](const Error& error, std::size_t length) {
                                   if (error) return end();
                                   const std::string bytes(arriving.data(), length);
                                   loop::Loop::current().guard([&] { emit("data", bytes); });
                                   // A listener may have closed the socket while it took the data;
                                   // then nothing more is read.
                                   if (socket.is_open()) read();
                               });
    }
    void write(std::string_view bytes) override {
        leaving += bytes;
        // Counts only what waits behind the write in progress. Beyond 1 MiB the client is cut off
        // and what waits is lost.
        if (leaving.size() > MOST_WAITING) return close();
        if (sending.empty()) send();
    }
    void send() {
        // sending must not change while the write is under way, so new bytes gather in leaving and
        // go out together afterwards.
        sending = std::exchange(leaving, {});
        boost::asio::async_write(socket, boost::asio::buffer(sending),
                                 [this, kept = self(this)](const Error& error, std::size_t) {
                                     sending.clear();
                                     if (error) return;  // the reader hears of the end
                                     if (!leaving.empty()) send();
                                     else if (isClosing) shut();
                                 });
    }
    void close() override {  // after what was written, and told on a later turn
        isClosing = true;
        if (sending.empty() || leaving.size() > MOST_WAITING) shut();
    }
    void shut() {
        Error ignored;
        socket.shutdown(tcp::socket::shutdown_both, ignored);
        socket.close(ignored);
    }
    void end() {
        shut();
        if (!std::exchange(hasEnded, true)) loop::Loop::current().guard([&] { emit("close"); });
    }

    tcp::socket socket;
    Crowd::Pass pass;
    std::array<char, 4096> arriving{};
    std::string leaving, sending;
    bool isClosing = false, hasEnded = false;
};

}  // namespace

void listenForLinks(const Ref<Port>& port, const Ref<net::Server>& server, const Ref<Crowd>& crowd) {
    port->open(crowd, [server, number = port->acceptor.local_endpoint().port()](Visitor visitor) {
        const auto peer = make<TcpPeer>(std::move(visitor));
        // Comes before the first read, so the server can attach its listeners before data arrives.
        server->connected(number, peer);
        peer->read();
    });
}

}  // namespace backend
