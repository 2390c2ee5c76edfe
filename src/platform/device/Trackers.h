// Where an install came from, and services that count what players do. Here they only write their calls down.
#pragma once

#include "platform/device/StandIn.h"

namespace device {

// One for each service: install tracking, attribution, web analytics.
class Trackers : public StandIn {
public:
    enum Kind { INSTALL, ATTRIBUTION, ANALYTICS };
    static Trackers& of(Kind kind);

    bool isSupported() const { return true; }
    void initialize(const std::vector<std::string>& values) {
        record("initialize", values.size());
    }  // keys are secrets
    void track(std::string_view event, const Value& parameters = {}) { record("track", event, parameters); }
    void payment(double price) { record("payment", price); }
    void setUser(std::string_view userId, std::string_view socialId) { record("setUser", userId, socialId); }
    std::optional<std::string> partnerInformation() const { return {}; }  // JSON, where a partner brought the player
};

// The device as its makers describe it: JSON with "deviceId", "deviceModel", "deviceType", "UDID", "OS" and more.
std::string deviceParameters();

// The id that advertisers know. Not supported here, unless a test wants the question to stay open for ever.
struct AdvertisingId : StandIn {
    static AdvertisingId& current();
    bool isSupported() const { return neverAnswers; }
    void ask(const Handler&) { record("ask"); }
    bool neverAnswers = false;
};

}  // namespace device
