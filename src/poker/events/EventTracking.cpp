/*
 * Gathers the parameters that describe the current event for tracking. Without an event it counts
 * as disabled and has no target action, while the time left and the login count are still given.
 */
#include "poker/events/EventTracking.h"

#include "poker/events/IDailyEventsSystem.h"
#include "poker/popups/ShowWindowsInStartService.h"

namespace poker {

Value eventTrackingData() {
    const Ref<const DailyEventVO> event = inject<DataModel>()->dailyEventVO;
    return Value::map({{"status_game_event", event && event->isEnabled ? "enabled" : "disabled"},
                       {"target_action_presence", event && event->conditionsEnabled},
                       {"time_left", inject<IDailyEventsSystem>()->leftTime()},
                       {"login_count", inject<ShowWindowsInStartService>()->getLoginCountsInThisDay()}});
}

}  // namespace poker
