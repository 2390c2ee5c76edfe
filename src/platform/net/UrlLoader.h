// One HTTP request after the other.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/net/Address.h"

namespace net {

inline constexpr std::string_view HTTP_STATUS = "httpStatus";  // a number, before the outcome
inline constexpr std::string_view COMPLETE = "complete";       // the body
inline constexpr std::string_view IO_ERROR = "ioError";        // a text; also for a status of 400 and above
inline constexpr std::string_view SECURITY_ERROR = "securityError";

// What holds for the whole process.
struct Settings {
    double timeoutMs = 15000;
    std::string certificateAuthority = {};  // a file, for servers with certificates of our own
};
Settings& settings();

inline constexpr double SILENCE_MS = 15000;  // for pictures: see Request::silenceMs

struct Request {
    std::string url = {};
    std::string method = "GET", body = {}, contentType = "application/x-www-form-urlencoded";
    Fields headers = {};
    bool staysOnHost = false;  // redirects never take session data to another host
    std::size_t mostBytes = 8 << 20;
    double timeoutMs = settings().timeoutMs;
    double silenceMs = 0;  // not 0: large files may take their time, as long as something arrives
};

// Exactly one outcome for each load(), never inside it, and nothing at all after close(). Loading again is a new
// request and forgets the old one.
class UrlLoader : public EventDispatcher {
public:
    ~UrlLoader() override;
    void load(const Request& request);
    void close();
    bool isLoading() const { return transfer_ != nullptr; }

    struct Transfer;

private:
    friend struct Transfer;
    Ref<Transfer> transfer_;
};

}  // namespace net
