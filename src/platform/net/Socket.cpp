/*
 * Gives a socket one of two wires, depending on whether hostOf() knows the name: one within the
 * process or one through the network. The socket owns its wire, while the wire refers back weakly
 * and reports through tell() and end(). These stay silent once the socket is gone or has another
 * wire. In the local case each message between the two ends is a task on the loop, delayed by the
 * host's latency.
 */
#include "platform/net/Socket.h"

#include "platform/base/Log.h"
#include "platform/loop/Loop.h"
#include "platform/net/Host.h"
#include "platform/net/UrlLoader.h"
#include "platform/net/Wire.h"

namespace net {

namespace {

// Both ends of a connection within the process.
struct LocalWire : Socket::Wire {
    // Refers to the wire weakly, as the wire holds this end by a Ref and the two would otherwise
    // keep each other alive.
    struct ServerEnd : Peer {
        explicit ServerEnd(LocalWire* other) : wire(other->lifetime()), latency(other->latency) {}
        Ref<LocalWire> client() const {
            const auto life = wire.lock();
            return life ? std::dynamic_pointer_cast<LocalWire>((*life)->weak_from_this().lock()) : nullptr;
        }
        void write(std::string_view bytes) override {
            if (const auto end = client()) loop::after(latency, on(end.get(), &LocalWire::arrived).with(bytes));
        }
        void close() override {
            if (const auto end = client()) loop::after(latency, on(end.get(), &LocalWire::closedByPeer));
        }
        void arrived(std::string bytes) { emit(DATA, bytes); }
        void closedByClient() { emit(CLOSED); }
        std::weak_ptr<Object*> wire;
        double latency;
    };

    using Wire::Wire;

    void connect(const std::string& name, int port) override {
        // Not null: Socket::connect() picks this wire only after finding the host.
        host = hostOf(name);
        latency = host->latencyMs;
        host->stopped.add(on(this, &LocalWire::lost));
        loop::after(latency, on(this, &LocalWire::open).with(port));
    }
    void open(int port) {
        if (!host->server) return;  // lost() tells it
        peer = make<ServerEnd>(this);
        isOpen = true;
        // The server meets its peer before the client hears of the connection. What it writes
        // right here still arrives on a later turn, after CONNECT.
        host->server->connected(port, peer);
        tell(CONNECT);
    }
    void write(std::string_view bytes) override {
        loop::after(latency, on(peer.get(), &ServerEnd::arrived).with(bytes));
    }
    void close() override {
        isOpen = false;
        // There is no peer if the wire closed before it opened, and without a loop nobody is left
        // to tell.
        if (peer && loop::Loop::exists()) keepUntilTold(peer);
        release();
    }
    void keepUntilTold(const Ref<ServerEnd>& end) {  // the server hears of it after this wire is gone
        loop::after(latency, base::later([end] { end->closedByClient(); }));
    }
    void arrived(std::string bytes) { tell(DATA, bytes); }
    void closedByPeer() {
        // Also reached from lost(), perhaps before open() has run. Then it is a failed attempt
        // rather than a closed connection.
        if (isOpen) end(CLOSED);
        else end(IO_ERROR, "The server has stopped.");
    }
    void lost() { loop::after(latency, on(this, &LocalWire::closedByPeer)); }

    Ref<Host> host;
    Ref<ServerEnd> peer;
    double latency = 0;
};

}  // namespace

Ref<Socket::Wire> localWire(Socket* socket) { return make<LocalWire>(socket); }

Ref<Socket> Socket::Wire::owner() const {
    const auto life = socket.lock();
    const auto found = life ? std::dynamic_pointer_cast<Socket>((*life)->weak_from_this().lock()) : nullptr;
    // The wire must still be the socket's present one, or a late event from before a reconnect
    // would pass for one of the new connection.
    return found && found->wire_.get() == this ? found : nullptr;
}

void Socket::Wire::tell(std::string_view event, const Any& data) {
    if (const auto found = owner()) found->emit(event, data);
}

void Socket::Wire::end(std::string_view event, const Any& data) {
    const auto found = owner();
    if (!found) return;
    // Closed before the telling, so that a listener can connect again at once; the other way round
    // its new connection would be closed. This drops the socket's Ref to the wire, so no member is
    // used after it.
    found->close();
    found->emit(event, data);
}

Socket::~Socket() { close(); }

void Socket::connect(const std::string& host, int port) {
    close();
    wire_ = hostOf(host) ? localWire(this) : networkWire(this);
    wire_->connect(host, port);
}

bool Socket::connected() const { return wire_ && wire_->isOpen; }

void Socket::write(std::string_view bytes) {
    if (connected()) wire_->write(bytes);
    else base::log("Socket", LogLevel::WARN, "Dropped what was written to a closed socket.");
}

void Socket::close() {
    // wire_ is emptied first, so owner() finds nobody and closing raises no event.
    if (const auto wire = std::exchange(wire_, nullptr)) wire->close();
}

}  // namespace net
