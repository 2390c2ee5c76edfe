// How far each mission was when the player last saw it.
#pragma once

#include "poker/server/answers/FlashParamsService.h"

namespace poker {

// Kept among his flags, for one event at a time. Popups that share a prefix share what was seen.
class ShownProgress {
public:
    explicit ShownProgress(std::string_view prefix) : ShownProgress(prefix, prefix) {}
    ShownProgress(std::string_view prefix, std::string_view valuePrefix)
        : idKey_(std::string(prefix) + "_MISSION_ANIMATION_ID"),
          valueKey_(std::string(valuePrefix) + "_MISSION_ANIMATION_VALUE_") {}
    // Remembers the missions as they are now; gives for each what was remembered, 0 for a new event.
    std::vector<double> renew(const DailyEventVO& event);

private:
    const std::string idKey_, valueKey_;  // the number of the mission follows the second
    Inject<FlashParamsService> flashParams_;
};

}  // namespace poker
