/*
 * Hands each event to the added trackers in turn and keeps their list free of duplicates.
 */
#include "platform/base/Log.h"
#include "poker/tracking/ITrackingService.h"

namespace poker {

std::string whereItHappened(std::string_view event, std::string_view room, const std::optional<std::string>& place) {
    std::string text = "[" + std::string(room) + " -> ";
    if (place) text += *place + " -> ";
    return text + std::string(event) + "]";
}

void TrackingService::track(const std::string& event, const std::string& room, const std::optional<std::string>& place,
                            Value& params, const Value& specialParams) {
    // The loop runs over a copy, so a tracker may add or remove others meanwhile. The try is
    // inside it: one that throws is logged and the next still gets the event.
    for (const auto& tracker : std::vector(trackers_)) try {
            tracker->track(event, room, place, params, specialParams);
        } catch (const std::exception& error) {
            base::log("Tracker", LogLevel::ERROR, whereItHappened(event, room, place), error.what());
        }
}

void TrackingService::add(const Ref<ITracker>& tracker) {
    if (std::ranges::find(trackers_, tracker) == trackers_.end()) trackers_.push_back(tracker);
}

Ref<ITracker> TrackingService::remove(const Ref<ITracker>& tracker) {
    // Null tells the caller that this tracker was not in the list.
    return std::erase(trackers_, tracker) ? tracker : nullptr;
}

}  // namespace poker
