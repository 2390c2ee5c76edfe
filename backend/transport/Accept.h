// A port that is taken, and whoever comes to it.
#pragma once

#include <boost/asio/ip/tcp.hpp>

#include "backend/transport/Listeners.h"
#include "platform/loop/Loop.h"

namespace backend {

using boost::asio::ip::tcp;
using Error = boost::system::error_code;

struct Visitor {
    tcp::socket socket;
    std::string address;  // empty: this machine
    Crowd::Pass pass;     // for as long as he is here
};

struct Port : Object {
    explicit Port(const Place& place)
        : acceptor(loop::Loop::current().sockets(),
                   {boost::asio::ip::make_address(place.host), static_cast<std::uint16_t>(place.port)}) {}

    void open(const Ref<Crowd>& guests, std::function<void(Visitor)> greeting) {
        crowd = guests;
        welcome = std::move(greeting);
        accept();
    }
    void accept();
    void receive(tcp::socket socket);

    tcp::acceptor acceptor;
    Ref<Crowd> crowd;
    std::function<void(Visitor)> welcome;
};

// One household or machine: an IPv6 address counts by its first 64 bits. Empty: this machine.
std::string nameOf(const boost::asio::ip::address& address);

}  // namespace backend
