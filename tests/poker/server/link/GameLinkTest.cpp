/*
 * Runs a GameLinkService against an in-process game server and checks what crosses the line in
 * both directions. GameServer decodes the client's bytes into one text, Listener turns the link's
 * events into another, and the tests compare these texts. SetUp connects as user 7 and advances
 * the clock, so a test starts with the sign-in frame already at the server and no answer given.
 * Tests let time pass, directly or through heard(), before they look at a result.
 */
#include "platform/net/Server.h"
#include "poker/model/ModelWorld.h"
#include "poker/server/link/GameLinkService.h"
#include "poker/strings/Strings.h"
#include "poker/table/PokerEvent.h"

namespace poker::gameLinkTest {
namespace {

// Writes down what the game sends, and says what a test wants.
struct GameServer : net::Server {
    void request(const net::HttpRequest&, const Ref<Promise<net::HttpAnswer>>&) override {}
    // Keeps the newest connection and empties the reader, so half a frame from a closed link
    // cannot be glued to the first frame of the next one.
    void connected(int, const Ref<net::Peer>& opened) override {
        peer = opened;
        peer->addEventListener(net::DATA, on(this, &GameServer::hear));
        reader.clear();
    }
    void hear(std::string bytes) {
        reader.add(bytes);
        while (const auto packet = reader.next()) heard += packet->toString() + "\n";
    }
    // The receiver stays 7 even after a test reconnects as user 8, and the frame still arrives:
    // the link does not hold it against its own id.
    void say(std::string_view from, char type, std::string_view body) {
        peer->write(encodeFrame(from, "7", type, body));
    }

    Ref<net::Peer> peer;
    FrameReader reader;
    std::string heard;
};

struct GameLinkTest : ModelWorld {
    struct Listener : Object {
        void onPacket(Ref<const GameLinkPacket> packet) {
            heard += packet->from + ":" + packet->body.value_or("none") + " ";
            // These two bodies make the listener act while the link is still handing out frames:
            // one closes the link, the other parses plain text.
            if (packet->body == "close me") link->close("No Place");
            if (packet->body == "fail") GameLinkService::parse(*packet);
        }
        void onFailure(Event& event, LinkFailure failure) {
            // A missing request reads "none", while an empty one leaves nothing after the bar.
            heard += event.type + "(" + failure.message + "|" + failure.request.value_or("none") + ") ";
        }
        void onAuthorized() { heard += "authorized "; }
        GameLinkService* link = nullptr;
        std::string heard;
    };

    void SetUp() override {
        Strings::init("en");
        net::serve("poker.invalid", server);
        listener->link = link.get();
        link->addEventListener(GameLinkService::PACKET, on(listener.get(), &Listener::onPacket));
        link->addEventListener(GameLinkService::SERVICE, on(listener.get(), &Listener::onPacket));
        link->addEventListener(GameLinkService::AUTH_OK, on(listener.get(), &Listener::onAuthorized));
        // The failure kinds share one handler, which writes the event's type so that they can be
        // told apart.
        for (const auto event : GameLinkService::FAILURES)
            link->addEventListener(event, on(listener.get(), &Listener::onFailure));
        link->connect("7", "secret");
        advance(10);
    }
    std::string heard() {
        advance(10);
        // Taking the text also empties it, so a second call tells only what came since.
        return std::exchange(listener->heard, {});
    }

    Ref<GameServer> server = make<GameServer>();
    Ref<GameLinkService> link = make<GameLinkService>("poker.invalid", DEFAULT_PORT, true);
    Ref<Listener> listener = make<Listener>();
};

TEST_F(GameLinkTest, SignsInOnceAndTellsEachFrame) {
    EXPECT_EQ(server->heard, "Packet{_from=7,_to=################################,_type=A,_body=secret}\n");
    EXPECT_FALSE(link->isAuthorized());
    server->say(GL_SERVICE, GLT_AUTH_OK, "");
    server->say("c1", GLT_PAYLOAD, "one");
    // A type the link has no name for is still handed on as an ordinary packet.
    server->say("c1", 'Q', "two");
    server->say(GL_SERVICE, GLT_SERVICE, GLB_SERVICE_SOFT_TIMEOUT);
    server->say("", GLT_ERROR, "no such user");
    EXPECT_EQ(heard(),
              "authorized c1:one c1:two ################################:soft_timeout "
              "socket-error(no such user|none) ");
    EXPECT_TRUE(link->isAuthorized());
}

TEST_F(GameLinkTest, ALostLinkLeavesNothingToTheNext) {
    server->say("", GLT_AUTH_OK, "");
    // The cut at 70 leaves the 69 bytes of header and one letter of "half", so the reader is
    // stopped in the middle of a body.
    server->peer->write(encodeFrame("c1", "7", GLT_PAYLOAD, "half").substr(0, 70));
    link->call("c1");
    advance(10);
    server->peer->close();
    // The failure carries the last command sent, here "# call".
    EXPECT_EQ(heard(), "authorized socket-close(Server close connection|# call) ");

    link->fold("c1");  // an old move must not reach a new hand
    link->connect("8", "other");
    EXPECT_FALSE(link->isAuthorized());
    advance(10);
    server->say("c1", GLT_PAYLOAD, "whole");
    EXPECT_EQ(heard(), "c1:whole ");
    EXPECT_EQ(server->heard.find("# fold"), std::string::npos);
}

TEST_F(GameLinkTest, TheMarkOfABannedChatStaysSecret) {
    const std::string mark = Strings::getString("bans_key");
    link->chat("c1", "hello" + mark);
    advance(10);
    EXPECT_NE(server->heard.find("_body=# chat hello" + mark), std::string::npos);
    // The closing quote right after "hello" proves that the mark was cut from the tracked message,
    // though the server received it.
    EXPECT_NE(diary->tracked.find(R"("message":"# chat hello")"), std::string::npos) << diary->tracked;
}

TEST_F(GameLinkTest, AFailingListenerHoldsNoFrameBack) {
    // Both frames go out in one write, so the second is already waiting when the listener fails on
    // the first.
    server->peer->write(encodeFrame("c1", "7", GLT_PAYLOAD, "fail") + encodeFrame("c1", "7", GLT_PAYLOAD, "your turn"));
    EXPECT_EQ(heard(), "c1:fail c1:your turn ");
}

TEST_F(GameLinkTest, ClosingInsideAFrameEndsTheRest) {
    server->peer->write(encodeFrame("m1", "7", GLT_PAYLOAD, "close me") + encodeFrame("c1", "7", GLT_PAYLOAD, "late"));
    EXPECT_EQ(heard(), "m1:close me socket-close(Client close connection with reason: No Place|) ");
}

TEST_F(GameLinkTest, EndlessBytesWithoutAFrameAreAnError) {
    // The first 65 bytes end with the type; the four added ones announce a body of 2147483647
    // bytes, which never comes.
    const std::string head = encodeFrame("c1", "7", GLT_PAYLOAD, "").substr(0, 65) + "\x7f\xff\xff\xff";
    server->peer->write(head + std::string(MOST_WAITING_BYTES, 'x'));
    EXPECT_EQ(heard(), "socket-error(The server sends no frames.|none) ");
}

}  // namespace
}  // namespace poker::gameLinkTest
