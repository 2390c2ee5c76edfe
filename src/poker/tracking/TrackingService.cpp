#include "poker/tracking/ITrackingService.h"

namespace poker {

void TrackingService::track(const std::string& event, const std::string& room, const std::optional<std::string>& place,
                            Value& params, const Value& specialParams) {
    for (const auto& tracker : std::vector(trackers_)) tracker->track(event, room, place, params, specialParams);
}

void TrackingService::add(const Ref<ITracker>& tracker) {
    if (std::ranges::find(trackers_, tracker) == trackers_.end()) trackers_.push_back(tracker);
}

Ref<ITracker> TrackingService::remove(const Ref<ITracker>& tracker) {
    return std::erase(trackers_, tracker) ? tracker : nullptr;
}

}  // namespace poker
