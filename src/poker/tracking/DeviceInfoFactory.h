// What the game knows of its device by itself.
#pragma once

#include "poker/tracking/IDeviceInfoFactory.h"

namespace poker {

struct DeviceInfoFactory : IDeviceInfoFactory {
    Value create() override;
};

}  // namespace poker
