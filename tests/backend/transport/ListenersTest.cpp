/*
 * Speaks raw bytes over real sockets to the listeners for calls and for links, and checks answers,
 * size limits and recovery. The fixture opens two ports on loopback and shares one Doors and one
 * Crowd between them, while each Stranger is a blocking client with a socket of its own. Client
 * and server live in one thread, so nothing is answered until the loop runs: a test sends, runs
 * the loop and then reads what has arrived.
 */
#include <list>

#include "../Player.h"
#include "backend/transport/Accept.h"

namespace backend::listenersTest {
namespace {

// A client without manners.
struct Stranger {
    // Connecting blocks, yet it returns before the loop has run, because the system itself
    // completes connections to a listening port.
    explicit Stranger(int port) { socket.connect({boost::asio::ip::address_v4::loopback(), std::uint16_t(port)}); }
    void say(const std::string& bytes) { socket.send(boost::asio::buffer(bytes)); }
    std::string hear(std::size_t most = 1000) {  // empty: nothing has come
        // Asks for no more than has already arrived, so the blocking receive cannot hold up the
        // thread that also runs the server.
        std::string heard(std::min(most, socket.available()), '\0');
        return heard.empty() ? "" : (socket.receive(boost::asio::buffer(heard)), heard);
    }
    // Declared before the socket, which is built from it. It is never run, since the calls here
    // are synchronous.
    boost::asio::io_context own;
    tcp::socket socket{own};
};

// The same backend behind real ports.
struct ListenersTest : testing::Test {
    ListenersTest() {
        listenForCalls(calls, {}, doors, crowd);
        listenForLinks(takePort({"127.0.0.1", port + 1}), doors, crowd);
    }
    std::string answerTo(Stranger& stranger, const std::string& bytes) {
        stranger.say(bytes);
        // Runs the server until the first bytes are there; what hear returns is what has come by
        // then.
        EXPECT_TRUE(loop->runUntil([&] { return stranger.socket.available() > 0; }, 10000)) << bytes;
        return stranger.hear();
    }

    Ref<loop::Loop> loop = make<loop::Loop>();
    Ref<Doors> doors = make<Doors>(Value::map({{"data", ""}}));
    Ref<Crowd> crowd = make<Crowd>(doors->casino().settings);
    // The remainder is taken before doubling, so each test process gets an even port and the odd
    // one after it: process 12345 gives 12000 + 2345 * 2 = 16690 and 16691. It must stand before
    // calls, which uses it.
    const int port = 12000 + getpid() % 10000 * 2;  // two of its own, below those that the system gives out
    const Ref<Port> calls = takePort({"127.0.0.1", port});
};

TEST_F(ListenersTest, TheyAnswerCallsAndLinks) {
    EXPECT_THROW(takePort({"127.0.0.1", port}), std::exception);
    Stranger caller(port), player(port + 1);
    const std::string call = "POST /ping HTTP/1.1\r\nContent-Length: 7\r\n\r\ndebug=1";
    EXPECT_NE(answerTo(caller, call).find("pingModel"), std::string::npos);
    EXPECT_NE(answerTo(caller, call).find("pingModel"), std::string::npos) << "on the same connection";
    const std::string wrong = poker::encodeFrame("1001", poker::GL_SERVICE, poker::GLT_AUTH, "wrong");
    EXPECT_NE(answerTo(player, wrong).find("Wrong user"), std::string::npos) << "he hears why before the end";
}

TEST_F(ListenersTest, OnlyReportsAreLargeAndFourAtATime) {
    // Announces one byte more than the given megabytes, 1048577 for 1, and sends no body. The
    // refusal must therefore come from the head alone.
    const auto head = [](const std::string& path, int megabytes) {
        return "POST " + path + " HTTP/1.1\r\nContent-Length: " + std::to_string((megabytes << 20) + 1) + "\r\n\r\n";
    };
    const std::string reports = "//tools/error/loadErrorReportFiles.php";
    Stranger caller(port), reporter(port), late(port);
    EXPECT_TRUE(answerTo(caller, head("/ping", 1)).starts_with("HTTP/1.1 413"));
    EXPECT_TRUE(answerTo(reporter, head(reports, 20)).starts_with("HTTP/1.1 413"));

    // A list builds each Stranger in place; with its io_context it can be neither copied nor
    // moved.
    std::list<Stranger> slow;
    for (int i = 0; i < 4; ++i) slow.emplace_back(port).say(head(reports, 5));
    // The condition is never true, so the loop runs its full 200 and the server reads the four
    // heads. Their bodies never come, which keeps all four places taken.
    loop->runUntil([] { return false; }, 200);
    EXPECT_TRUE(answerTo(late, head(reports, 5)).starts_with("HTTP/1.1 503"));
    slow.clear();
    // The server has to run to notice the closed sockets and give their places back.
    loop->runUntil([] { return false; }, 200);
    Stranger next(port);
    next.say(head(reports, 5));
    loop->runUntil([] { return false; }, 200);
    // Silence is the good result: a refusal would have come at once, while an accepted head leaves
    // the server waiting for the body.
    EXPECT_EQ(next.hear(), "") << "he may go on";
}

TEST_F(ListenersTest, AHeadComesWithoutItsBody) {
    Stranger caller(port);
    const std::string page = answerTo(caller, "GET /helper/getCdn HTTP/1.1\r\n\r\n");
    const std::string head = answerTo(caller, "HEAD /helper/getCdn HTTP/1.1\r\n\r\n");
    // The head must be the same as for the page, up to and including the blank line, hence the 4.
    EXPECT_EQ(head, page.substr(0, page.find("\r\n\r\n") + 4));
    EXPECT_LT(head.size(), page.size());
    EXPECT_TRUE(answerTo(caller, "GET /ping HTTP/1.1\r\n\r\n").starts_with("HTTP/1.1 200")) << "and the next answer";
}

TEST_F(ListenersTest, CallsOfManyBytesShareTheirRoom) {
    const auto begin = [](const std::string& length) { return "POST /ping HTTP/1.1\r\n" + length + "\r\n\r\n"; };
    std::list<Stranger> slow;
    // 32 callers hold on to room without sending a body, half with a large announced length and
    // half without any length.
    for (int i = 0; i < 16; ++i) {
        slow.emplace_back(port).say(begin("Content-Length: 70000"));
        slow.emplace_back(port).say(begin("Transfer-Encoding: chunked"));
    }
    loop->runUntil([] { return false; }, 200);
    Stranger late(port), usual(port);
    EXPECT_TRUE(answerTo(late, begin("Content-Length: 70000")).starts_with("HTTP/1.1 503"));
    // 10 + 60000 = 60010 bytes, which must still be answered while a call of 70000 is turned away.
    const std::string form = "debug=1&x=" + std::string(60000, 'x');
    EXPECT_TRUE(answerTo(usual, begin("Content-Length: " + std::to_string(form.size())) + form).find("pingModel") !=
                std::string::npos);
}

// As when no file may be opened any more, which the sanitizers would not survive.
TEST_F(ListenersTest, APortThatFailsHoldsNobodyUpAndIsTriedAgain) {
    const int handle = calls->acceptor.native_handle();
    // Makes accepting fail while the handle stays open, so that listen can bring the same port
    // back below.
    shutdown(handle, SHUT_RDWR);
    int turns = 0;
    loop::every(10, base::later([&turns] { ++turns; }));
    loop->runUntil([] { return false; }, 300);
    // The timer shares the loop with the failing port, so its turns show that the failures do not
    // use up all the time.
    EXPECT_GT(turns, 5);
    listen(handle, 10);
    Stranger caller(port);
    EXPECT_TRUE(answerTo(caller, "GET /ping HTTP/1.1\r\n\r\n").starts_with("HTTP/1.1 200"));
}

}  // namespace
}  // namespace backend::listenersTest
