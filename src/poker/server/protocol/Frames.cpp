/*
 * Builds frames for sending and takes them out of an incoming stream of bytes. The reader collects
 * bytes in add(), and next() yields one frame per call until it returns nothing and more bytes are
 * needed. Bytes already used are only stepped over until the next add() drops them.
 */
#include "poker/server/protocol/Frames.h"

#include "platform/base/Log.h"

namespace poker {

namespace {

// With ids of 32 bytes the letter stands at 64, the length at 65 to 68 and the body from 69 on.
constexpr std::size_t ID = MAX_USERNAME_LENGTH, TYPE_PLACE = 2 * ID, LENGTH_PLACE = TYPE_PLACE + 1;

// The id must fit its field or the subtraction wraps; encodeFrame() checks that first.
std::string idField(std::string_view id) { return std::string(ID - id.size(), '\0').append(id); }

std::string readId(std::string_view field) {
    // In a field of zeros alone nothing is found, and min() turns that into an empty id.
    return std::string(field.substr(std::min(field.find_first_not_of('\0'), field.size())));
}

}  // namespace

std::string GameLinkPacket::toString() const {
    return "Packet{_from=" + from + ",_to=" + to + ",_type=" + type + ",_body=" + body.value_or("null") + "}";
}

std::string encodeFrame(std::string_view from, std::string_view to, char type, std::string_view body) {
    if (from.size() > ID || to.size() > ID) {
        base::log("SocketServer", LogLevel::WARN, "Id longer than", MAX_USERNAME_LENGTH, "bytes:", from, to);
        return {};
    }
    std::string frame = idField(from) + idField(to) + type;
    // Highest byte first: a body of 300 bytes gives 0, 0, 1, 44.
    for (int shift = 24; shift >= 0; shift -= 8) frame += static_cast<char>(body.size() >> shift);
    return frame.append(body);
}

void FrameReader::add(std::string_view bytes) {
    buffer_.erase(0, start_);
    start_ = 0;
    buffer_ += bytes;
}

void FrameReader::clear() {
    buffer_.clear();
    start_ = 0;
}

std::optional<std::int32_t> FrameReader::announcedLength() const {
    if (waiting() < HEADER_LENGTH) return {};
    std::uint32_t length = 0;
    for (std::size_t i = 0; i < 4; ++i)
        length = length << 8 | static_cast<std::uint8_t>(buffer_[start_ + LENGTH_PLACE + i]);
    return static_cast<std::int32_t>(length);
}

std::optional<GameLinkPacket> FrameReader::next() {
    const auto announced = announcedLength();
    if (!announced) return {};
    // A negative length counts as no body.
    const std::size_t length = std::max(*announced, 0);
    if (waiting() < HEADER_LENGTH + length) return {};

    const std::string_view frame = std::string_view(buffer_).substr(start_, HEADER_LENGTH + length);
    start_ += frame.size();
    GameLinkPacket packet{readId(frame.substr(0, ID)), readId(frame.substr(ID, ID)), frame[TYPE_PLACE]};
    if (length > 0) packet.body = frame.substr(HEADER_LENGTH);
    return packet;
}

}  // namespace poker
