// The seasonal event of the day. There is none.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct IDailyEventsSystem : EventDispatcher {
    static constexpr std::string_view ENABLE = "DAILY_EVENT_STATE_ENABLE", DISABLE = "DAILY_EVENT_STATE_DISABLE",
                                      NONE = "DAILY_EVENT_STATE_NONE";
    virtual void initialize() {}  // after each login
    virtual std::string_view state() const { return NONE; }
};

}  // namespace poker
