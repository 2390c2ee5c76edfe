#include "World.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/net/Address.h"
#include "platform/net/PictureLoader.h"
#include "platform/net/Reachability.h"
#include "platform/net/Server.h"
#include "platform/net/UrlLoader.h"

namespace {

// Answers by the path: "/500" with this status, "/silent" never. Echoes what sockets send, then closes.
struct Echo : net::Server {
    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) override {
        ++requests;
        if (request.path == "/silent") return;
        if (request.path == "/picture") return answer->complete({200, picture});
        answer->complete({request.path == "/500" ? 500 : 200, request.method + request.path + request.body});
    }
    void connected(int port, const Ref<net::Peer>& peer) override {
        peers.push_back(peer);
        peer->addEventListener(net::DATA, on(this, &Echo::heard));
        peer->addEventListener(net::CLOSED, on(this, &Echo::left));
        peer->write("port " + std::to_string(port) + ";");
    }
    void heard(std::string bytes) {
        peers.back()->write(bytes);
        peers.back()->close();
    }
    void left() { ++lost; }
    std::string picture;
    int requests = 0, lost = 0;
    std::vector<Ref<net::Peer>> peers;
};

struct Diary : Object {
    void listen(const Ref<EventDispatcher>& source, std::vector<std::string_view> events) {
        for (const auto event : events) source->addEventListener(event, on(this, &Diary::write));
    }
    void write(Event& event, std::string text) { lines += event.type + "(" + text + ") "; }
    std::string lines;
};

struct LocalTest : World {
    Ref<Echo> server = make<Echo>();
    Ref<Diary> diary = make<Diary>();
    void SetUp() override { net::serve("poker.invalid", server, 40); }
};

TEST_F(LocalTest, OneOutcomeForEachRequest) {
    const auto loader = make<net::UrlLoader>();
    diary->listen(loader, {net::HTTP_STATUS, net::COMPLETE, net::IO_ERROR, net::SECURITY_ERROR});
    struct Case {
        const char* url;
        const char* heard;
    };
    for (const Case& c : {Case{"http://poker.invalid/a?b=1", "httpStatus() complete(POST/a?b=1x) "},
                          Case{"http:///poker.invalid/500", "httpStatus() ioError(Status 500) "},
                          Case{"file:///etc/passwd", "securityError(Only http and https addresses are loaded.) "}}) {
        diary->lines.clear();
        loader->load({.url = c.url, .method = "POST", .body = "x"});
        EXPECT_EQ(diary->lines, "");
        advance(100);
        EXPECT_EQ(diary->lines, c.heard);
    }
    diary->lines.clear();
    loader->load({.url = "http://poker.invalid/a"});
    loader->close();
    advance(60000);
    EXPECT_EQ(diary->lines, "");
    loader->addEventListener(net::HTTP_STATUS, on(loader.get(), &net::UrlLoader::close));
    loader->load({.url = "http://poker.invalid/500"});
    advance(60000);
    EXPECT_EQ(diary->lines, "httpStatus() ");
}

TEST_F(LocalTest, ASilentServerFailsAtItsTime) {
    const auto loader = make<net::UrlLoader>();
    diary->listen(loader, {net::IO_ERROR});
    loader->load({.url = "http://poker.invalid/silent"});
    advance(14999);
    EXPECT_EQ(diary->lines, "");
    advance(1);
    EXPECT_EQ(diary->lines, "ioError(The server does not answer.) ");
}

TEST_F(LocalTest, SocketsDeliverAllBeforeTheEndAndConnectAgain) {
    const auto socket = make<net::Socket>();
    diary->listen(socket, {net::CONNECT, net::DATA, net::CLOSED, net::IO_ERROR});
    for (int i = 0; i < 2; ++i) {
        diary->lines.clear();
        socket->connect("poker.invalid", 5588);
        advance(100);
        socket->write("hello");
        advance(1000);
        EXPECT_EQ(diary->lines, "connect() data(port 5588;) data(hello) close() ");
        EXPECT_FALSE(socket->connected());
    }
    diary->lines.clear();
    socket->connect("poker.invalid", 1);
    advance(50);
    socket->connect("poker.invalid", 2);
    advance(1000);
    EXPECT_EQ(diary->lines, "connect() connect() data(port 2;) ");
    EXPECT_EQ(server->lost, 3);
}

TEST_F(LocalTest, AStoppedServerLosesItsConnections) {
    const auto socket = make<net::Socket>();
    const auto loader = make<net::UrlLoader>();
    diary->listen(socket, {net::CONNECT, net::CLOSED});
    diary->listen(loader, {net::IO_ERROR});
    loader->load({.url = "http://poker.invalid/silent"});
    socket->connect("poker.invalid", 1);
    advance(100);
    net::serve("poker.invalid", make<Echo>());
    EXPECT_EQ(diary->lines, "connect() ");
    advance(100);
    EXPECT_EQ(diary->lines, "connect() ioError(The server has stopped.) close() ");
    socket->connect("poker.invalid", 1);
    advance(100);
    EXPECT_TRUE(socket->connected());
}

TEST_F(LocalTest, ReachabilityTellsChangesOnly) {
    const auto monitor = make<net::Reachability>("poker.invalid", 5588);
    diary->listen(monitor, {"available", "unavailable"});
    monitor->start();
    advance(60000);
    EXPECT_EQ(diary->lines, "available() ");
    net::serve("poker.invalid", server, 1e9);  // no answer, and no refusal
    advance(60000);
    EXPECT_EQ(diary->lines, "available() unavailable() ");
}

TEST_F(LocalTest, PicturesArriveSixAtATime) {
    struct Album : Object {
        void add(Ref<Picture> picture, std::string error, std::string, bool isRefused) {
            (picture ? width : failures) += picture ? picture->width() : error == net::IO_ERROR;
            refusals += isRefused;
        }
        int width = 0, failures = 0, refusals = 0;
    };
    const auto album = make<Album>();
    for (int i = 0; i < 8; ++i) net::loadPicture("http://poker.invalid/silent", on(album.get(), &Album::add));
    server->picture = gpu::encodePng(gpu::Bitmap(70, 1));
    net::loadPicture("http://poker.invalid/picture", on(album.get(), &Album::add));
    net::loadPicture("http://poker.invalid/text", on(album.get(), &Album::add));
    advance(14000);
    EXPECT_EQ(server->requests, 6);
    advance(20000);
    EXPECT_EQ(server->requests, 10);
    EXPECT_EQ(album->width, 70);
    EXPECT_EQ(album->failures, 9);
    EXPECT_EQ(album->refusals, 1);
}

TEST(Addresses, ResolveAndCode) {
    struct Case {
        const char* base;
        const char* reference;
        const char* result;
    };
    for (const Case& c :
         {Case{"http://h/x", "api.php", "http://h/api.php"}, Case{"http://h/a/b?q", "../c", "http://h/c"},
          Case{"https://h:81/a/", "/b?x=/../y", "https://h:81/b?x=/../y"}, Case{"http://h/a", "//i/b", "http://i/b"},
          Case{"http://h/a/b", "", "http://h/a/b"}, Case{"http://h/a", "https://i/", "https://i/"},
          Case{"http://h/a//b/c", "d", "http://h/a//b/d"}, Case{"http://h/a/b", ".", "http://h/a/"},
          Case{"http://h/a", "file:/etc/passwd", "file:/etc/passwd"}, Case{"http://h/a", "12:30", "http://h/12:30"},
          Case{"HTTP://H/a", "ü b", "http://h/ü b"}})
        EXPECT_EQ(net::resolve(c.base, c.reference), c.result) << c.base << ' ' << c.reference;
    EXPECT_EQ(net::encodeForm({{"a b", "+/="}, {"ü", ""}}), "a%20b=%2B%2F%3D&%C3%BC=");
    EXPECT_EQ(net::decodeForm("a+b=%2B%zz%4&c").at(0).second, "+%zz%4");
    EXPECT_EQ(net::parseAddress("Http:///Host:80/ü b?c#d")->text(), "http://host/%C3%BC%20b?c");
    for (const char* bad : {"ftp://h/", "http://", "http://user@h/", "http://h:0/", "http://h:99999/", "h"})
        EXPECT_FALSE(net::parseAddress(bad)) << bad;
}

}  // namespace
