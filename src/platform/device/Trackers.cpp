#include "platform/device/Trackers.h"

#include "platform/device/Application.h"
#include "platform/device/DeviceServer.h"
#include "platform/loop/Loop.h"

namespace device {

namespace {

struct All : Object {
    Ref<Trackers> kinds[2] = {make<Trackers>("attribution"), make<Trackers>("analytics")};
};

}  // namespace

Trackers& Trackers::of(Kind kind) { return *loop::shared<All>().kinds[kind]; }

InstallTracking& InstallTracking::current() { return loop::shared<InstallTracking>(); }

void InstallTracking::track() {
    record("track");
    askServer("partner", {}, on(this, &InstallTracking::answered));
}

void InstallTracking::answered(Value partner) {
    if (partner.size() > 0) savePartner(partner.write());
}

void InstallTracking::savePartner(std::string partner) {
    partner_ = std::move(partner);
    emit(STATUS, std::string(PARTNER_SAVED));
}

std::string InstallTracking::getPartner() {
    record("getPartner");
    return partner_;
}

AdvertisingId& AdvertisingId::current() { return loop::shared<AdvertisingId>(); }

std::string deviceParameters() {
    const std::string id = deviceId();
    return Value::map({{"deviceId", id},
                       {"deviceModel", "Desktop"},
                       {"deviceType", Application::current().isTablet() ? "tablet" : "phone"},
                       {"UDID", id},
                       {"OS", Application::current().systemText()},
                       {"ID_TELEFONIA", ""},
                       {"MAC", ""}})
        .write();
}

}  // namespace device
