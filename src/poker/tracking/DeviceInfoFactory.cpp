#include "poker/tracking/DeviceInfoFactory.h"

#include "platform/device/DeviceServer.h"
#include "platform/loop/Loop.h"
#include "poker/tracking/BuildInfo.h"
#include "poker/tracking/Secrets.h"

namespace poker {

Value DeviceInfoFactory::create() {
    const std::string id = device::deviceId();
    Secrets::keep(id);  // a guest signs in with nothing else
    return Value::map({{"isTest", 0},
                       {"OS", "Android"},
                       {"deviceType", "android"},
                       {"app_version", BuildInfo::appVersion()},
                       {"deviceTime", std::floor(loop::unixTime())},
                       {"UID", id}});
}

}  // namespace poker
