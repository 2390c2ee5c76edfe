// The seasonal event of the day. There is none.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct IDailyEventsSystem : EventDispatcher {
    static constexpr std::string_view CHANGE_DAILY_EVENT_STATE = "CHANGE_DAILY_EVENT_STATUS",
                                      CHANGE_DAILY_EVENT_TIME = "CHANGE_DAILY_EVENT_TIME";
    static constexpr std::string_view ENABLE = "DAILY_EVENT_STATE_ENABLE", DISABLE = "DAILY_EVENT_STATE_DISABLE",
                                      NONE = "DAILY_EVENT_STATE_NONE";
    virtual void initialize() {}  // after each login
    virtual std::string_view state() const { return NONE; }
    virtual double leftTime() const { return 0; }  // seconds; NaN before it was measured
};

}  // namespace poker
