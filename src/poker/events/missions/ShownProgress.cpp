/*
 * Compares the missions of an event with the progress kept in the player's flags, returns the kept
 * values and stores those that differ.
 */
#include "poker/events/missions/ShownProgress.h"

namespace poker {

std::vector<double> ShownProgress::renew(const DailyEventVO& event) {
    const auto& missions = event.easterDailyEventMissionItemVOs;
    const auto valueKey = [&](std::size_t mission) { return valueKey_ + std::to_string(mission); };
    // Another event's name means that the kept values belong to other missions, so they are set to
    // 0 before being read.
    if (flashParams_->flag(idKey_) != orNull(event.name)) {
        Value fresh = Value::map({{idKey_, orNull(event.name)}});
        for (std::size_t i = 0; i < missions.size(); ++i) fresh.set(valueKey(i), 0);
        flashParams_->setFlashParams(fresh);
    }
    std::vector<double> before;
    Value now = Value::map();
    for (std::size_t i = 0; i < missions.size(); ++i) {
        // With 0.2 kept and 0.5 reached, 0.2 is returned and 0.5 is stored.
        before.push_back(realOrZero(flashParams_->flashParams().data, valueKey(i)));
        if (const double progress = missions[i]->progress(); progress != before.back()) now.set(valueKey(i), progress);
    }
    // Sending only when something differs keeps that repeated call from going round without end.
    if (now.size()) flashParams_->setFlashParams(now);  // the answer may bring the event, which asks again
    return before;
}

}  // namespace poker
