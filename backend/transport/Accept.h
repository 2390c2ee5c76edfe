// Waits at a port and hands over whoever comes.
#pragma once

#include <boost/asio/ip/tcp.hpp>

#include "backend/transport/Listeners.h"
#include "platform/loop/Loop.h"

namespace backend {

using boost::asio::ip::tcp;
using Error = boost::system::error_code;

struct Acceptor : Object {
    Acceptor(const Place& place, std::function<void(tcp::socket)> welcome)
        : acceptor(loop::Loop::current().sockets(),
                   {boost::asio::ip::make_address(place.host), static_cast<std::uint16_t>(place.port)}),
          welcome(std::move(welcome)) {}

    void accept() {
        acceptor.async_accept([this, kept = self(this)](const Error& error, tcp::socket socket) {
            if (error == boost::asio::error::operation_aborted) return;
            accept();
            if (error) return;
            Error ignored;
            socket.set_option(tcp::no_delay(true), ignored);
            welcome(std::move(socket));
        });
    }

    tcp::acceptor acceptor;
    std::function<void(tcp::socket)> welcome;
};

}  // namespace backend
