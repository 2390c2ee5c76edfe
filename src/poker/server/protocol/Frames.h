// The frames of the game link, for both of its ends: who speaks to whom, and what.
#pragma once

namespace poker {

// Sender and receiver of 32 bytes each, a letter, the length of the body.
inline constexpr int HEADER_LENGTH = 69, MAX_USERNAME_LENGTH = 32, DEFAULT_PORT = 5588;
inline constexpr std::size_t MOST_WAITING_BYTES = 8 << 20;  // more without a whole frame: the peer is no game server

// Fixed addresses; every other one is a table kind's manager, a table's croupier or a user.
inline constexpr std::string_view GL_SERVICE = "################################";
inline constexpr std::string_view ACCOUNT = "account", PUB = "pub", HANDPARAM = "handparam";

inline constexpr char GLT_AUTH = 'A', GLT_PAYLOAD = 'P', GLT_AUTH_OK = 'O', GLT_SERVICE = 'S', GLT_ERROR = 'E';

inline constexpr std::string_view GLB_SERVICE_SECOND_AUTH = "second_auth";
inline constexpr std::string_view GLB_SERVICE_SOFT_TIMEOUT = "soft_timeout";
inline constexpr std::string_view GLB_SERVICE_HARD_TIMEOUT = "hard_timeout";

struct GameLinkPacket {
    std::string from, to;
    char type = GLT_PAYLOAD;
    std::optional<std::string> body = {};                   // none for a frame without one
    mutable std::shared_ptr<const void> decoded = nullptr;  // what the first listener made of the body, for the others

    std::string toString() const;
};

// Empty, with a warning in the log, when an id is longer than its field.
std::string encodeFrame(std::string_view from, std::string_view to, char type, std::string_view body);

// Cuts an incoming stream into frames, wherever its pieces begin and end.
class FrameReader {
public:
    void add(std::string_view bytes);
    std::optional<GameLinkPacket> next();
    void clear();

    std::size_t waiting() const { return buffer_.size() - start_; }
    // Of the frame that is coming in; none before its header is whole. Nobody makes room for it in advance.
    std::optional<std::int32_t> announcedLength() const;

private:
    std::string buffer_;
    std::size_t start_ = 0;
};

}  // namespace poker
