// Real sockets on this machine, and the real clock.
#include <utility>

#include <dlfcn.h>
#include <netdb.h>
#include <openssl/x509.h>
#include <sys/epoll.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <atomic>
#include <thread>

#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/read.hpp>
#include <boost/asio/read_until.hpp>
#include <boost/asio/ssl.hpp>
#include <boost/asio/streambuf.hpp>
#include <boost/asio/write.hpp>

#include "platform/loop/Loop.h"
#include "platform/net/Socket.h"
#include "platform/net/UrlLoader.h"

namespace {

namespace asio = boost::asio;
using asio::ip::tcp;

// The look-up of "slow.invalid" lasts until the test answers it, or for 5 s.
enum LookUp { NONE, BEGUN, ANSWERED };
std::atomic<LookUp> lookUp = NONE;

// The system has no room for the next socket that somebody wants to wait for.
bool isFull = false;

// Sends the same answer to everybody.
template <class Stream> struct Answering : std::enable_shared_from_this<Answering<Stream>> {
    Answering(Stream opened, std::string text) : stream(std::move(opened)), answer(std::move(text)) {}
    void start() {
        asio::async_read_until(stream, request, "\r\n\r\n", [me = this->shared_from_this()](auto error, auto) {
            if (!error) asio::async_write(me->stream, asio::buffer(me->answer), [me](auto, auto) {});
        });
    }
    Stream stream;
    asio::streambuf request;
    std::string answer;
};

struct NetworkTest : testing::Test {
    struct Listener : Object {
        void hear(Event& event, std::string text) {
            heard += event.type + " ", last = text;
            if (event.type == net::DATA) bytes += text.size();
        }
        std::string heard, last;
        std::size_t bytes = 0;
    };

    Ref<loop::Loop> clock = make<loop::Loop>();
    tcp::acceptor acceptor{clock->sockets(), {asio::ip::make_address("127.0.0.1"), 0}};
    int port = acceptor.local_endpoint().port();
    Ref<Listener> listener = make<Listener>();

    template <class T> Ref<T> listened(Ref<T> source) {
        for (const auto event :
             {net::COMPLETE, net::IO_ERROR, net::SECURITY_ERROR, net::CONNECT, net::DATA, net::CLOSED})
            source->addEventListener(event, on(listener.get(), &Listener::hear));
        return source;
    }
    void answer(const std::string& text) {
        acceptor.async_accept([text](auto error, tcp::socket socket) {
            if (!error) std::make_shared<Answering<tcp::socket>>(std::move(socket), text)->start();
        });
    }
    std::string load(net::Request request, const char* scheme = "http") {
        request.url = scheme + ("://127.0.0.1:" + std::to_string(port)) + "/x";
        const auto loader = listened(make<net::UrlLoader>());
        loader->load(request);
        clock->runUntil([&] { return !loader->isLoading(); }, 20000);
        return listener->heard;
    }
};

TEST_F(NetworkTest, LoadsOverHttp) {
    answer("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\nhello");
    EXPECT_EQ(load({}), "complete ");
    EXPECT_EQ(listener->last, "hello");
}

TEST_F(NetworkTest, NoRoomForASocketEndsOnlyItsRequest) {
    const auto before = listened(make<net::UrlLoader>());
    before->load({.url = "http://127.0.0.1:" + std::to_string(port) + "/"});
    clock->runUntil([] { return false; }, 100);
    isFull = true;
    EXPECT_EQ(load({}), "ioError ");
    EXPECT_FALSE(isFull);
    answer("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\nhello");
    clock->runUntil([&] { return !before->isLoading(); }, 20000);
    EXPECT_EQ(listener->heard, "ioError complete ");
}

TEST_F(NetworkTest, RefusesWhatIsTooLongOrLeadsAway) {
    answer("HTTP/1.1 200 OK\r\nContent-Length: 500\r\n\r\n" + std::string(500, 'x'));
    EXPECT_EQ(load({.mostBytes = 100}), "ioError ");
    listener->heard.clear();
    answer("HTTP/1.1 302 Found\r\nLocation: file:///etc/passwd\r\nContent-Length: 0\r\n\r\n");
    EXPECT_EQ(load({}), "securityError ");
}

TEST_F(NetworkTest, SessionDataStaysOnItsHost) {
    const std::string elsewhere = "http://localhost:" + std::to_string(port) + "/";
    struct Case {
        bool staysOnHost;
        std::string location;
        const char* heard;
    };
    for (const Case& c : {Case{true, elsewhere, "securityError "}, Case{false, elsewhere, "complete "},
                          Case{true, "/y", "complete "}}) {
        listener->heard.clear();
        answer("HTTP/1.1 302 Found\r\nConnection: close\r\nContent-Length: 0\r\nLocation: " + c.location + "\r\n\r\n");
        answer("HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: 0\r\n\r\n");
        EXPECT_EQ(load({.method = "POST", .body = "key", .staysOnHost = c.staysOnHost}), c.heard) << c.location;
    }
}

TEST_F(NetworkTest, ClosingWaitsForNoLookUp) {
    const auto loader = make<net::UrlLoader>();
    loader->load({.url = "http://slow.invalid/"});
    clock->runUntil([] { return lookUp == BEGUN; });
    loader->close();
    EXPECT_EQ(lookUp, BEGUN);
    lookUp = ANSWERED;
}

TEST_F(NetworkTest, RefusesAForeignCertificate) {
    asio::ssl::context tls(asio::ssl::context::tls_server);
    EVP_PKEY* key = EVP_EC_gen("P-256");
    X509* certificate = X509_new();
    X509_gmtime_adj(X509_getm_notBefore(certificate), 0);
    X509_gmtime_adj(X509_getm_notAfter(certificate), 3600);
    X509_set_pubkey(certificate, key);
    X509_sign(certificate, key, EVP_sha256());
    SSL_CTX_use_certificate(tls.native_handle(), certificate);
    SSL_CTX_use_PrivateKey(tls.native_handle(), key);
    X509_free(certificate);
    EVP_PKEY_free(key);
    using Secure = asio::ssl::stream<tcp::socket>;
    acceptor.async_accept([&](auto error, tcp::socket socket) {
        if (error) return;
        const auto client = std::make_shared<Answering<Secure>>(Secure(std::move(socket), tls), "");
        client->stream.async_handshake(asio::ssl::stream_base::server, [client](auto) {});
    });
    EXPECT_EQ(load({}, "https"), "securityError ");
}

TEST_F(NetworkTest, SocketsTalkAndTellWhyNot) {
    answer("frame");
    const auto socket = listened(make<net::Socket>());
    socket->connect("127.0.0.1", port);
    clock->runUntil([&] { return socket->connected(); }, 5000);
    socket->write("hello\r\n\r\n");
    clock->runUntil([&] { return !socket->connected(); }, 5000);
    EXPECT_EQ(listener->heard, "connect data close ");
    acceptor.close();
    listener->heard.clear();
    socket->connect("127.0.0.1", port);
    clock->runUntil([&] { return !listener->heard.empty(); }, 5000);
    EXPECT_EQ(listener->heard, "ioError ");
}

TEST_F(NetworkTest, TheLastWordsArriveThoughWritingFails) {
    const auto socket = listened(make<net::Socket>());
    socket->connect("127.0.0.1", port);
    tcp::socket peer(clock->sockets());
    acceptor.async_accept(peer, [](auto) {});
    clock->runUntil([&] { return socket->connected() && peer.is_open(); }, 5000);
    asio::write(peer, asio::buffer(std::string(40000, 'x')));
    peer.close();
    for (int i = 0; i < 3; ++i) socket->write("still there?");
    clock->runUntil([&] { return !socket->connected(); }, 5000);
    EXPECT_EQ(listener->bytes, 40000u);
}

TEST_F(NetworkTest, WhatWasWrittenLeavesThoughTheSocketCloses) {
    const auto socket = make<net::Socket>();
    socket->connect("127.0.0.1", port);
    tcp::socket peer(clock->sockets());
    acceptor.async_accept(peer, [](auto) {});
    clock->runUntil([&] { return socket->connected() && peer.is_open(); }, 5000);
    const std::string much(8 << 20, 'x');  // more than the system takes at once
    asio::write(peer, asio::buffer("nobody reads this"));
    socket->write(much);
    socket->close();
    std::string arrived;
    asio::async_read(peer, asio::dynamic_buffer(arrived), [&](auto, auto) { peer.close(); });
    clock->runUntil([&] { return !peer.is_open(); }, 5000);
    EXPECT_EQ(arrived.size(), much.size());
}

}  // namespace

extern "C" int getaddrinfo(const char* host, const char* service, const addrinfo* hints, addrinfo** found) {
    static const auto real = reinterpret_cast<decltype(&getaddrinfo)>(dlsym(RTLD_NEXT, "getaddrinfo"));
    if (!host || host != std::string_view("slow.invalid")) return real(host, service, hints, found);
    lookUp = BEGUN;
    for (int i = 0; i < 500 && lookUp == BEGUN; ++i) std::this_thread::sleep_for(std::chrono::milliseconds(10));
    lookUp = ANSWERED;
    return EAI_AGAIN;
}

extern "C" int epoll_ctl(int queue, int what, int socket, epoll_event* event) noexcept {
    if (what != EPOLL_CTL_ADD || !std::exchange(isFull, false))
        return static_cast<int>(syscall(SYS_epoll_ctl, queue, what, socket, event));
    errno = ENOSPC;
    return -1;
}
