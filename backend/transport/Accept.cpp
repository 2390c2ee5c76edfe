/*
 * Keeps one accept pending on a port and hands each connection the crowd has room for to the
 * welcome function. The pass travels inside the Visitor, so the place counts until its last holder
 * lets go. nameOf makes the key by which connections of one origin are counted together.
 */
#include "backend/transport/Accept.h"

namespace backend {

namespace {

namespace ip = boost::asio::ip;

constexpr double PAUSE = 100;  // after a failure, such as when no file may be opened any more

}  // namespace

std::string nameOf(const ip::address& address) {
    if (address.is_v4()) return address.is_loopback() ? "" : address.to_string();
    const ip::address_v6 whole = address.to_v6();
    if (whole.is_v4_mapped()) return nameOf(ip::make_address_v4(ip::v4_mapped, whole));
    // Clears bytes 8 to 15, so hosts that share the first 64 bits get one name. The loopback test
    // needs the whole address, since ::1 becomes :: here.
    ip::address_v6::bytes_type bytes = whole.to_bytes();
    std::fill(bytes.begin() + 8, bytes.end(), 0);
    return whole.is_loopback() ? "" : ip::address_v6(bytes).to_string();
}

Ref<Port> takePort(const Place& place) { return make<Port>(place); }

void Port::accept() {
    acceptor.async_accept([this, kept = self(this)](const Error& error, tcp::socket socket) {
        if (error == boost::asio::error::operation_aborted) return;
        if (error) {
            loop::after(PAUSE, base::later([kept] { kept->accept(); }));
            return;
        }
        accept();
        receive(std::move(socket));
    });
}

void Port::receive(tcp::socket socket) {
    Error error;
    const tcp::endpoint place = socket.remote_endpoint(error);
    const std::string address = nameOf(place.address());
    const Crowd::Pass pass = error ? nullptr : crowd->enter(address);
    if (!pass) return;  // and the connection ends
    socket.set_option(tcp::no_delay(true), error);
    welcome({std::move(socket), address, pass});
}

}  // namespace backend
