// The game link brings its bytes in pieces of any length, and a peer may send anything.
#include "poker/server/protocol/Frames.h"

#include "platform/base/Log.h"

namespace {

// Gives the packets and the number of bytes still waiting as one text, so that two ways of cutting
// the same bytes can be compared. substr shortens the last piece by itself; a piece of 0 would
// never end the loop.
std::string read(std::string_view bytes, std::size_t piece) {
    poker::FrameReader reader;
    std::string packets;
    for (std::size_t i = 0; i < bytes.size(); i += piece) {
        reader.add(bytes.substr(i, piece));
        while (const auto packet = reader.next()) packets += packet->toString();
    }
    return packets + std::to_string(reader.waiting());
}

// An absent body is encoded as an empty one, and both must read the same as text.
void compareWithItsCopy(const poker::GameLinkPacket& packet) {
    poker::FrameReader reader;
    reader.add(poker::encodeFrame(packet.from, packet.to, packet.type, packet.body.value_or("")));
    const auto copy = reader.next();
    if (!copy || copy->toString() != packet.toString() || reader.waiting() > 0) std::abort();
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
    if (size == 0) return 0;
    const std::string_view bytes(data + 1, size - 1);
    // The first byte sets the length of the pieces, from 1 for 0 to 256 for 255, while size
    // exceeds what is left and so brings everything at once.
    if (read(bytes, size) != read(bytes, 1 + static_cast<std::uint8_t>(*data))) std::abort();
    poker::FrameReader reader;
    reader.add(bytes);
    while (const auto packet = reader.next()) compareWithItsCopy(*packet);
    return 0;
}
