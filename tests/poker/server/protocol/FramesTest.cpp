/*
 * Pins down the wire format of a frame, the way FrameReader recovers frames from a stream, and the
 * text of the commands a player can send. Frames are built with encodeFrame, fed to a reader in
 * pieces and drained through texts(). The commands run on a subclass that records the line instead
 * of sending it, so no link is needed.
 */
#include "poker/server/protocol/Frames.h"

#include "poker/server/protocol/ZrOutgoingAction.h"

namespace poker::framesTest {
namespace {

// Drains the reader until it has no complete frame left. An unfinished one stays inside, so more
// bytes can be added and texts() called again.
std::string texts(FrameReader& reader) {
    std::string result;
    while (const auto packet = reader.next()) result += packet->toString() + "\n";
    return result;
}

TEST(Frames, TheIdsEndTheirFields) {
    const std::string frame = encodeFrame("7", "c1", GLT_PAYLOAD, "# call");
    // 75 is two ids of 32 bytes, one type byte, four length bytes and the six bytes of "# call".
    // Short ids are pushed to the end of their field: "7" lands at 31 and "c1" at 62.
    ASSERT_EQ(frame.size(), 75u);
    EXPECT_EQ(frame.substr(31, 1), "7");
    EXPECT_EQ(frame.substr(62, 2), "c1");
    // The length is written with its highest byte first. The count of 11 must be given, because
    // the literal holds zero bytes and would otherwise end after the P.
    EXPECT_EQ(frame.substr(64), std::string("P\0\0\0\6# call", 11));
    // An id of 33 bytes does not fit its field, so there is no frame at all rather than one with a
    // shortened id.
    EXPECT_EQ(encodeFrame(std::string(33, 'x'), "c1", GLT_PAYLOAD, ""), "");
}

TEST(Frames, AreTheSameWhereverTheStreamIsCut) {
    // The length counts bytes, not letters: "größer" has six letters but eight bytes in UTF-8, and
    // some cuts fall inside a letter. The empty body of the first frame is read back as null.
    const std::string stream = encodeFrame("", "7", 'Q', "") + encodeFrame(GL_SERVICE, "7", GLT_SERVICE, "größer") +
                               encodeFrame("a", "b", 'P', "x");
    const std::string expected =
        "Packet{_from=,_to=7,_type=Q,_body=null}\n"
        "Packet{_from=################################,_to=7,_type=S,_body=größer}\n"
        "Packet{_from=a,_to=b,_type=P,_body=x}\n";
    // Both ends are included, so the reader is also given an empty piece, once before the stream
    // and once after it.
    for (std::size_t cut = 0; cut <= stream.size(); ++cut) {
        FrameReader reader;
        reader.add(stream.substr(0, cut));
        std::string heard = texts(reader);
        reader.add(stream.substr(cut));
        heard += texts(reader);
        EXPECT_EQ(heard, expected) << cut;
    }
}

TEST(Frames, BelieveNoLength) {
    const std::string head = encodeFrame("a", "b", 'P', "").substr(0, 65);
    FrameReader reader;
    // A body of 2147483647 bytes is announced and four are there, so the reader waits instead of
    // reading past its bytes.
    reader.add(head + "\x7f\xff\xff\xff" + "rest");
    EXPECT_FALSE(reader.next());
    reader.clear();
    // With its top bit set the length is negative as a signed number. The frame then counts as one
    // without a body, and the next is read right behind its 69 bytes.
    reader.add(head + "\x80" + std::string(3, '\0') + encodeFrame("c", "d", 'P', "x"));
    EXPECT_EQ(texts(reader), "Packet{_from=a,_to=b,_type=P,_body=null}\nPacket{_from=c,_to=d,_type=P,_body=x}\n");
}

struct Commands : ZrOutgoingAction {
    void send(std::string_view receiver, const std::string& line) override {
        sent = std::string(receiver) + ": " + line;
    }
    std::string sent;
};

TEST(Commands, AreLinesOfText) {
    const bool on = true, off = false;
    // Amounts are rounded to two places and lose trailing zeros: 0.125 gives 0.13, and 1.005,
    // which a double holds as slightly less, gives 1. The balance is not rounded. Mind the order
    // of the flags: buyinWith with true, false and rebuyWith with false, true both end in "0 1".
    const std::pair<std::function<void(Commands&)>, const char*> cases[] = {
        {[&](auto& c) { c.buyin("c", 0.125); }, "c: # buyin 0.13"},
        {[&](auto& c) { c.buyinWith("c", 1234.567, on, off); }, "c: # buyin 1234.57 0 1"},
        {[&](auto& c) { c.rebuy("c"); }, "c: # rebuy"},
        {[&](auto& c) { c.rebuyWith("c", 500, off, on); }, "c: # rebuy 500 0 1"},
        {[&](auto& c) { c.balance("c", 10.005); }, "c: # balance 10.005"},
        {[&](auto& c) { c.state("c"); }, "c: # state"},
        {[&](auto& c) { c.watch("c"); }, "c: # watch"},
        {[&](auto& c) { c.sitout("c"); }, "c: # sitout"},
        {[&](auto& c) { c.back("c"); }, "c: # back"},
        {[&](auto& c) { c.standup("c"); }, "c: # standup"},
        {[&](auto& c) { c.leave("c"); }, "c: # leave"},
        {[&](auto& c) { c.reserve("c"); }, "c: # reserve"},
        {[&](auto& c) { c.reserveWith("c", 3); }, "c: # reserve 3"},
        {[&](auto& c) { c.tryReserve("c", 4); }, "c: # reserve try 4"},
        {[&](auto& c) { c.jumpin("c"); }, "c: # jumpin reserve buyin"},
        {[&](auto& c) { c.jumpinToSeat("c", 3); }, "c: # jumpin reserve 3 buyin"},
        {[&](auto& c) { c.jumpinWith("c", 9, on, off); }, "c: # jumpin reserve buyin 9 0 1"},
        {[&](auto& c) { c.jumpinToSeatWith("c", 3, 9, on, off); }, "c: # jumpin reserve 3 buyin 9 0 1"},
        {[&](auto& c) { c.tryJumpin("c", 3, 9, on, off); }, "c: # jumpin reserve try 3 buyin 9 0 1"},
        {[&](auto& c) { c.fold("c"); }, "c: # fold"},
        {[&](auto& c) { c.check("c"); }, "c: # check"},
        {[&](auto& c) { c.call("c"); }, "c: # call"},
        {[&](auto& c) { c.allin("c"); }, "c: # allin"},
        {[&](auto& c) { c.raise("c", 1.005); }, "c: # raise 1"},
        {[&](auto& c) { c.bet("c", 12.5); }, "c: # bet 12.5"},
        {[&](auto& c) { c.chat("c", ""); }, "c: # chat "},
        {[&](auto& c) { c.pong("c"); }, "c: # pong"},
        {[&](auto& c) { c.wait("c"); }, "c: # wait"},
        {[&](auto& c) { c.rush("c"); }, "c: # rush"},
        {[&](auto& c) { c.cancel("c"); }, "c: # cancel"},
        {[&](auto& c) { c.whereplay("m"); }, "m: # whereplay"},
        {[&](auto& c) { c.wannajumpin("m"); }, "m: # wannajumpin reserve buyin"},
        {[&](auto& c) { c.wannajumpinWith("m", 0, off, off); }, "m: # wannajumpin reserve buyin 0 0 0"},
        {[&](auto& c) { c.wannajumpinToSeatWith("m", 3, 9, on, off); }, "m: # wannajumpin reserve 3 buyin 9 0 1"},
        {[&](auto& c) { c.tryWannajumpin("m", 3, 9, on, off); }, "m: # wannajumpin reserve try 3 buyin 9 0 1"},
        {[&](auto& c) { c.getHotTable("m"); }, "m: # gethottable"},
        {[&](auto& c) { c.account(); }, "account: # account"},
        {[&](auto& c) { c.subscribe("x"); }, "x: # subscribe"},
        {[&](auto& c) { c.unsubscribe("x"); }, "x: # unsubscribe"},
        {[&](auto& c) { c.handparam("Ah,Kd", "2c,7s,9h"); }, "handparam: # handparam Ah,Kd 2c,7s,9h"},
    };
    for (const auto& [call, line] : cases) {
        // A fresh recorder for each case keeps a command that sends nothing from passing on the
        // line of the one before.
        Commands commands;
        call(commands);
        EXPECT_EQ(commands.sent, line);
    }
}

}  // namespace
}  // namespace poker::framesTest
