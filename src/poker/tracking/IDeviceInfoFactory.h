// Describes the device to the servers.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Value.h"

namespace poker {

struct IDeviceInfoFactory : EventDispatcher {
    static constexpr std::string_view INITIALIZED = "initialized";
    virtual bool initialized() const = 0;  // before that the description may lack the id that advertisers know
    virtual Value create() = 0;
};

}  // namespace poker
