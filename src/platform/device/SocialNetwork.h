// The social network's own software: sessions, requests to its graph, and its dialogs.
#pragma once

#include "platform/device/StandIn.h"

namespace device {

struct LogInAnswer {
    bool success = false, cancelled = false;
    std::string error;
};

// What is asked before it is ready is dropped. A cancelled dialog answers with a missing value.
class SocialNetwork : public StandIn {
public:
    static SocialNetwork& current();

    bool isSupported() const { return true; }
    void initialize(std::string_view applicationId, const Handler& ready);
    const std::optional<std::string>& accessToken() const { return token_; }
    void logIn(const std::vector<std::string>& permissions, const Handler& answer);  // gets a Ref<const LogInAnswer>
    void logOut();
    void graph(std::string_view path, const Value& fields, std::string_view method, const Handler& answer);  // a Value
    void requestDialog(const Value& content, const Handler& answer);

private:
    void isReady() { ready_ = true; }
    void loggedIn(Value answer, Handler asker);

    bool ready_ = false;
    std::optional<std::string> token_;
};

}  // namespace device
