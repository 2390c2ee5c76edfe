// Describes the device to the servers.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Value.h"

namespace poker {

struct IDeviceInfoFactory : EventDispatcher {
    static constexpr std::string_view INITIALIZED = "initialized";
    virtual bool initialized() const { return true; }  // before that the description lacks what the device is asked for
    virtual Value create() = 0;
};

}  // namespace poker
