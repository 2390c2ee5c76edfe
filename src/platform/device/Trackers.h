// Where an install came from, and services that count what players do. Here they only write their calls down.
#pragma once

#include "platform/device/StandIn.h"

namespace device {

// One for each service: attribution and web analytics.
class Trackers : public StandIn {
public:
    enum Kind { ATTRIBUTION, ANALYTICS };
    static Trackers& of(Kind kind);
    explicit Trackers(std::string_view name) : name_(name) {}

    void initialize(const std::vector<std::string>& values) {
        record(name_, "initialize", values.size());
    }  // keys are secrets
    void track(std::string_view event, const Value& parameters = {}) { record(name_, "track", event, parameters); }
    void setUser(std::string_view userId, std::string_view socialId) { record(name_, "setUser", userId, socialId); }

private:
    std::string_view name_;
};

// The service that pays partners for the players whom they bring. Who brought this one the server of the stand-ins
// knows.
class InstallTracking : public StandIn {
public:
    static constexpr std::string_view STATUS = "status";  // data: a code
    static constexpr std::string_view PARTNER_SAVED = "PARTNER_SAVED";
    static InstallTracking& current();

    void initTrackerWithGroupId(const std::string& /*groupId*/, const std::string& /*secretKey*/) {
        record("initTrackerWithGroupId");
    }
    void setTestURL(std::string_view url) { record("setTestURL", url); }
    void track();
    void trackPayment(double price) { record("trackPayment", price); }
    void customEvent(std::string_view parameters) { record("customEvent", parameters); }
    void setUserAndSocId(std::string_view userId, std::string_view socId) { record("setUserAndSocId", userId, socId); }
    std::string getPartner();               // JSON; empty until the code "PARTNER_SAVED" came
    void savePartner(std::string partner);  // as if the service had found him

private:
    void answered(Value partner);

    std::string partner_;
};

// The device as its makers describe it: JSON with "deviceId", "deviceModel", "deviceType", "UDID", "OS" and more.
std::string deviceParameters();

// The id that advertisers know. No desktop has one; a test may say otherwise, and answers as the device would.
struct AdvertisingId : StandIn {
    static AdvertisingId& current();
    void ask(const Handler& asker) {
        record("ask");
        answer = asker;
    }
    bool isSupported = false;
    Handler answer;
};

}  // namespace device
