// How far each mission was when the player last saw it.
#pragma once

#include "poker/server/answers/FlashParamsService.h"

namespace poker {

// Kept among his flags, for one event at a time. Popups that share a prefix share what was seen.
class ShownProgress {
public:
    explicit ShownProgress(std::string_view prefix) : prefix_(prefix) {}
    // Remembers the missions as they are now; gives for each what was remembered, 0 for a new event.
    std::vector<double> renew(const DailyEventVO& event);

private:
    std::string key(std::string_view end) const {
        return std::string(prefix_) + "_MISSION_ANIMATION_" + std::string(end);
    }

    std::string_view prefix_;
    Inject<FlashParamsService> flags_;
};

}  // namespace poker
