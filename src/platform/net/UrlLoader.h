// One HTTP request after the other.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/net/Address.h"

namespace net {

inline constexpr std::string_view HTTP_STATUS = "httpStatus";  // a number, before the outcome
inline constexpr std::string_view COMPLETE = "complete";       // the body
inline constexpr std::string_view IO_ERROR = "ioError";        // a text; also for a status of 400 and above
inline constexpr std::string_view SECURITY_ERROR = "securityError";

struct Request {
    std::string url = {};
    std::string method = "GET", body = {}, contentType = "application/x-www-form-urlencoded";
    Fields headers = {};
    bool staysOnHost = false;  // redirects that carry session data never leave the host
    std::size_t mostBytes = 8 << 20;
    double timeoutMs = 15000;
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

// Own certificates, for servers of our own; always checked all the same.
void setCertificateAuthority(const std::string& path);

}  // namespace net
