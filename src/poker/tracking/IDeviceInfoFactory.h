// Describes the device to the servers.
#pragma once

#include "platform/base/Object.h"
#include "platform/base/Value.h"

namespace poker {

struct IDeviceInfoFactory : Object {
    virtual Value create() = 0;
};

}  // namespace poker
