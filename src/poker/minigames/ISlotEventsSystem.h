// Whether the slot machine pays double at the moment.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct ISlotEventsSystem : EventDispatcher {
    static constexpr std::string_view CHANGE_SLOT_EVENT_STATE = "CHANGE_DAILY_EVENT_STATUS";
    virtual void initialize() = 0;  // after each login
    virtual bool enabled() const = 0;
};

}  // namespace poker
