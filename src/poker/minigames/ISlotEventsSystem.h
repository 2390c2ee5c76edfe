// Changes the slot machine for a while. There is no such event.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct ISlotEventsSystem : EventDispatcher {
    virtual void initialize() {}  // after each login
};

}  // namespace poker
