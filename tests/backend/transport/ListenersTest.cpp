#include "backend/transport/Listeners.h"

#include "backend/Doors.h"
#include "platform/net/Socket.h"
#include "platform/net/UrlLoader.h"

namespace backend {
namespace {

struct Client : Object {
    void onText(const std::string& text) { heard += text; }
    void onClosed() { isClosed = true; }
    std::string heard;
    bool isClosed = false;
};

TEST(Listeners, TheSameBackendAnswersBehindRealPorts) {
    const auto loop = make<loop::Loop>();
    const auto doors = make<Doors>(Value::map({{"data", ""}}));
    const int port = 20000 + getpid() % 20000;
    listenForCalls({"127.0.0.1", port}, {}, doors);
    listenForLinks({"127.0.0.1", port + 1}, doors);
    EXPECT_THROW(listenForCalls({"127.0.0.1", port}, {}, doors), std::exception) << "the port is taken";

    const auto client = make<Client>();
    const auto loader = make<net::UrlLoader>();
    loader->addEventListener(net::COMPLETE, on(client.get(), &Client::onText));
    loader->load({.url = "http://127.0.0.1:" + std::to_string(port) + "/ping", .method = "POST", .body = "debug=1"});
    ASSERT_TRUE(loop->runUntil([&] { return !client->heard.empty(); }));
    EXPECT_NE(client->heard.find("pingModel"), std::string::npos);

    const auto socket = make<net::Socket>();
    client->heard.clear();
    socket->addEventListener(net::DATA, on(client.get(), &Client::onText));
    socket->addEventListener(net::CLOSED, on(client.get(), &Client::onClosed));
    socket->connect("127.0.0.1", port + 1);
    ASSERT_TRUE(loop->runUntil([&] { return socket->connected(); }));
    socket->write(poker::encodeFrame("1001", poker::GL_SERVICE, poker::GLT_AUTH, "wrong"));
    ASSERT_TRUE(loop->runUntil([&] { return client->isClosed; }));
    EXPECT_NE(client->heard.find("Wrong user"), std::string::npos) << "he hears why before the end";
}

}  // namespace
}  // namespace backend
