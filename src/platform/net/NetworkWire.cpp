/*
 * Carries a socket's bytes over TCP with asynchronous steps on the loop. connect() looks up the
 * name, tries the places found and opens, all under one deadline; then one read follows another,
 * while writes leave one at a time. The handlers of these steps hold a Ref to the wire, so it can
 * outlive the socket that let go of it. After close() it tells nothing more, but sends what is
 * left and reads on until the peer ends or the deadline passes.
 */
#include <utility>

#include <boost/asio/connect.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/write.hpp>

#include "platform/loop/Loop.h"
#include "platform/net/UrlLoader.h"
#include "platform/net/Wire.h"

namespace net {

namespace {

using boost::asio::ip::tcp;
using Error = boost::system::error_code;

struct NetworkWire : Socket::Wire {
    explicit NetworkWire(Socket* owner)
        : Wire(owner), resolver(loop::Loop::current().sockets()), stream(loop::Loop::current().sockets()) {}

    // A step that follows when the one before it worked and nobody has closed the wire meanwhile.
    template <class Next> auto then(Next next) {
        return [this, kept = self(this), next](const Error& error, auto&&... results) {
            if (isClosed) return;
            if (error) fail(error);
            else next(results...);
        };
    }
    void fail(const Error& error) {
        // Cleared first, because end() closes the socket and so comes back to close(), which then
        // cuts at once instead of waiting for a lost peer.
        isOpen = false;
        if (error == boost::asio::error::eof) end(CLOSED);
        else end(IO_ERROR, error.message());
    }

    void connect(const std::string& host, int port) override {
        if (port < 1 || port > 65535) {
            // A turn later, so that the listener hears of it after connect() has returned, as with
            // other failures.
            loop::after(0, on(this, &NetworkWire::refuse));
            return;
        }
        deadline.after(settings().timeoutMs, on(this, &NetworkWire::timeOut));
        resolver.async_resolve(host, std::to_string(port), then([this](const tcp::resolver::results_type& places) {
                                   boost::asio::async_connect(stream, places, then([this](const auto&) { open(); }));
                               }));
    }
    void refuse() { end(SECURITY_ERROR, "There is no such port."); }
    void timeOut() { end(IO_ERROR, "The server does not answer."); }
    void open() {
        deadline.cancel();
        // Small messages leave at once instead of being gathered.
        stream.set_option(tcp::no_delay(true));
        isOpen = true;
        // Before the telling, since a listener may close the wire or throw.
        read();
        tell(CONNECT);
    }
    void read() {
        const auto arrived = [this, kept = self(this)](const Error& error, std::size_t length) {
            // After close() an error is the expected end, and only the tidying is left.
            if (error) return isClosed ? cut() : fail(error);
            // Copied, because the next read() writes into the same array.
            const std::string bytes(arriving.data(), length);
            read();  // a listener may fail; and bytes that nobody reads would cost those that still leave
            if (!isClosed) tell(DATA, bytes);
        };
        stream.async_read_some(boost::asio::buffer(arriving), arrived);
    }
    void write(std::string_view bytes) override {
        // sending must not change while it is being written, so new bytes gather in leaving. Of
        // "a", "b" and "c" written in a row, "a" leaves first and then "bc" in one piece.
        const bool isBusy = !leaving.empty() || !sending.empty();
        leaving += bytes;
        if (!isBusy) send();
    }
    void send() {
        sending = std::exchange(leaving, {});
        const auto sent = [this, kept = self(this)](const Error& error, std::size_t) {
            if (error) return;  // the reader tells the end, after what still arrived before it
            sending.clear();
            if (!leaving.empty()) send();
            else if (isClosed) endWriting();
        };
        boost::asio::async_write(stream, boost::asio::buffer(sending), sent);
    }
    // What was written before still leaves, as long as the peer takes it in time.
    void close() override {
        isClosed = true;
        // A wire that never opened, or has failed, has nothing to send.
        if (!std::exchange(isOpen, false)) return cut();
        deadline.after(settings().timeoutMs, on(this, &NetworkWire::cut));
        // If a write is still under way, its handler does this after the last byte.
        if (sending.empty()) endWriting();
    }
    void endWriting() {
        Error ignored;
        // Closes one direction only. The peer sees the end, and its own closing then ends our
        // read, which leads to cut().
        stream.shutdown(tcp::socket::shutdown_send, ignored);
    }
    void cut() {
        deadline.cancel();
        resolver.cancel();
        Error ignored;
        stream.close(ignored);
    }

    tcp::resolver resolver;
    tcp::socket stream;
    loop::Timer deadline;
    std::array<char, 16384> arriving{};
    std::string leaving, sending;
    bool isClosed = false;
};

}  // namespace

Ref<Socket::Wire> networkWire(Socket* socket) { return make<NetworkWire>(socket); }

}  // namespace net
