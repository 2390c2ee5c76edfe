#include "platform/device/Trackers.h"

#include "platform/device/Application.h"
#include "platform/device/DeviceServer.h"
#include "platform/loop/Loop.h"

namespace device {

namespace {

struct All : Object {
    Ref<Trackers> kinds[3] = {make<Trackers>(), make<Trackers>(), make<Trackers>()};
};

}  // namespace

Trackers& Trackers::of(Kind kind) { return *loop::shared<All>().kinds[kind]; }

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
