// Changes the slot machine for a while. There is no such event.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct ISlotEventsSystem : EventDispatcher {
    static constexpr std::string_view CHANGE_SLOT_EVENT_STATE = "CHANGE_DAILY_EVENT_STATUS";
    virtual void initialize() {}  // after each login
    virtual bool enabled() const { return false; }
};

}  // namespace poker
