// Whether the seasonal event of the day runs, and for how long still.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct IDailyEventsSystem : EventDispatcher {
    static constexpr std::string_view CHANGE_DAILY_EVENT_STATE = "CHANGE_DAILY_EVENT_STATUS",
                                      CHANGE_DAILY_EVENT_TIME = "CHANGE_DAILY_EVENT_TIME",
                                      DAILY_EVENT_JUDGED = "DAILY_EVENT_JUDGED";  // its news, once the state is right
    static constexpr std::string_view ENABLE = "DAILY_EVENT_STATE_ENABLE", DISABLE = "DAILY_EVENT_STATE_DISABLE",
                                      NONE = "DAILY_EVENT_STATE_NONE";
    virtual void initialize() = 0;  // after each login
    virtual std::string_view state() const = 0;
    virtual double leftTime() const = 0;  // seconds; NaN before it was measured
};

}  // namespace poker
