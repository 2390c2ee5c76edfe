/*
 * Reports mission events to analytics. Each update of the daily event takes the last hand out of
 * the temp model and, for a mission event, hands it to reportHand(), which compares the progress
 * with the figures kept in the flash params since the hand before. The first opening of the
 * missions popup is tracked apart, with a flag in the same flash params against repeats.
 */
#include "poker/events/EasterDailyEventsTrackerSystem.h"

#include "poker/tracking/Tracker.h"

namespace poker {

namespace {
constexpr std::string_view WAS_SENT = "EASTER_MISSION_START_TRACKER_HAS_SEND";
// The number of keys limits how many missions of the event are reported.
constexpr std::array<std::string_view, 3> THREE{"missionData1", "missionData2", "missionData3"};
constexpr std::array<std::string_view, 1> ONE{"missionData"};
}  // namespace

void EasterDailyEventsTrackerSystem::init() {
    dataModel_->addEventListener(DataModelEventType::DAILY_EVENT_UPDATED,
                                 on(this, &EasterDailyEventsTrackerSystem::onEvent));
}

void EasterDailyEventsTrackerSystem::onPopupMissionOpen() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    if (!event || event->type != "missions" || base::flag(flashParams_->flag(WAS_SENT))) return;
    Tracker::track("popup_mission_open");
    flashParams_->setFlashParams(Value::map({{std::string(WAS_SENT), true}}));
    flashParams_->setFlashParams(Value::map({{"EASTER_MISSION_CURRENT_EVENT_FOR_TRACK", orNull(event->name)}}));
}

void EasterDailyEventsTrackerSystem::onEvent() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    // Taken out even when nothing is reported, so that one hand is not counted again at the next
    // update.
    const auto hand = std::exchange(tempModel_->lastHand, std::nullopt);
    if (!hand || !event) return;
    if (event->type == "missionBurst")
        reportHand(*hand, *event, "game_finish_onemission", "BUST_MISSION_GAME_FINISH_DATA", ONE);
    else if (event->type == "missions" && !event->isMissionBustLogic())
        reportHand(*hand, *event, "game_finish_mission", "EASTER_MISSION_GAME_FINISH_DATA", THREE);
}

void EasterDailyEventsTrackerSystem::reportHand(const PlayedHand& hand, const DailyEventVO& event,
                                                std::string_view name, const std::string& flag,
                                                std::span<const std::string_view> keys) {
    // Must be read before the new figures are saved under the same flag below, or each difference
    // would be 0.
    const Value before = flashParams_->flag(flag);
    Value now = Value::map(), all = Value::map(), added = Value::map();
    const auto& missions = event.easterDailyEventMissionItemVOs;
    for (std::size_t i = 0; i < std::min(keys.size(), missions.size()); ++i) {
        const std::string place = std::to_string(i + 1);
        // Without a saved figure the count starts from 0. With 3 saved and a progress of 5, the
        // total is 5 and the gain of this hand 2.
        const double progress = missions[i]->progress(), last = before.has(keys[i]) ? base::real(before, keys[i]) : 0;
        now.set(keys[i], progress);
        all.set(place, progress);
        added.set(place, progress - last);
    }
    flashParams_->setFlashParams(Value::map({{flag, now}}));
    Value params = Value::map({{"current_block_mission", event.step},
                               {"poker_win_amount", hand.gain},
                               {"table_players_count", hand.playersCount},
                               {"cumulative_mission_progress", all},
                               {"mission_progress", added},
                               {"chips", dataModel_->chips() + hand.stack}});
    // The parameters of the last table are added only when there is an active manager to take them
    // from.
    if (!pokerModel_->lastActiveManagerId().empty()) params.merge(pokerModel_->lastTableParams());
    Tracker::track(name, {}, params);
}

}  // namespace poker
