#include "poker/tracking/DeviceInfoFactory.h"

#include "platform/device/DeviceServer.h"
#include "platform/loop/Loop.h"
#include "poker/tracking/BuildInfo.h"

namespace poker {

Value DeviceInfoFactory::create() {
    return Value::map({{"isTest", 0},
                       {"OS", "Android"},
                       {"deviceType", "android"},
                       {"app_version", BuildInfo::appVersion()},
                       {"deviceTime", std::floor(loop::unixTime())},
                       {"UID", device::deviceId()}});
}

}  // namespace poker
