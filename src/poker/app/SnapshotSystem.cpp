/*
 * Copies the figures listed in one table from the data model into its snapshot whenever the model
 * announces a change. The constructor subscribes one handler to the events the table names, and
 * the handler uses the event's type to find the rows it must read afresh. A figure that the model
 * does not know is taken out of the snapshot, so that no old value stays behind. A new figure
 * needs just a new row, with an event that the model dispatches.
 */
#include "poker/app/SnapshotSystem.h"

#include "poker/core/Context.h"
#include "poker/status/StatusInfoDataService.h"

namespace poker {

namespace {

using Model = DataModel;

// Missing when the model does not know it.
Value known(double number) { return std::isnan(number) ? Value() : Value(number); }
Value known(const Text& text) { return text ? Value(*text) : Value(); }

// The getter is a template argument, so each instance is a plain function whose address fits into
// Figure::read.
template <auto PROPERTY> Value get(const Model& model) { return known((model.*PROPERTY)()); }

template <auto MEMBER> Value ofMission(const Model& model) {
    return model.missionVO ? Value((*model.missionVO).*MEMBER) : Value();
}

// Missing without a mission or a current part. A part that requires 0 yields 0, which keeps the
// division away from a zero divisor.
Value missionProgress(const Model& model) {
    const auto part = model.missionVO ? model.missionVO->subMissionVO : nullptr;
    if (!part) return {};
    return part->identsMust == 0 ? Value(0) : known(part->identsCurrent / part->identsMust);
}

Value dailyEvent(const Model& model) {
    if (!model.dailyEventVO) return {};
    return model.dailyEventVO->isEnabled ? "enabled" : "disabled";
}

Value status(const Model& model) {
    return inject<StatusInfoDataService>()->getStatusInfoViewData(model.statusPoints).currentStatus;
}

struct Figure {
    std::string_view event, name;
    Value (*read)(const Model&);
};

constexpr Figure FIGURES[] = {
    {DataModelEventType::LEVEL_UPDATED, "level", get<&Model::level>},
    {DataModelEventType::POINTS_UPDATED, "xp", get<&Model::points>},
    {DataModelEventType::CHIPS_UPDATED, "chips", get<&Model::chips>},
    {DataModelEventType::SPINS_UPDATED, "spins", get<&Model::spins>},
    {DataModelEventType::FREE_SPINS_UPDATED, "free_spins", get<&Model::freeSpins>},
    {DataModelEventType::HANDS_PLAYED_UPDATED, "hands_played", get<&Model::handsPlayed>},
    {DataModelEventType::PAY_COUNT_UPDATED, "pay_count", get<&Model::payCount>},
    {DataModelEventType::MISSION_UPDATED, "starId", ofMission<&JourneyMissionVO::starId>},
    {DataModelEventType::MISSION_UPDATED, "stepId", ofMission<&JourneyMissionVO::stepId>},
    {DataModelEventType::MISSION_UPDATED, "sj_progress", missionProgress},
    {DataModelEventType::DAILY_EVENT_UPDATED, "status_game_event", dailyEvent},
    {DataModelEventType::STATUS_POINTS_UPDATED, "status", status},
    {DataModelEventType::USER_SOC_ID_UPDATED, "socId", get<&Model::socId>},
    {DataModelEventType::CREATED_UPDATED, "created", get<&Model::created>},
};

}  // namespace

SnapshotSystem::SnapshotSystem() {
    std::set<std::string_view> events;
    // insert().second is true at the first sight of an event, so MISSION_UPDATED, which stands in
    // three rows, gets one subscription.
    for (const Figure& figure : FIGURES)
        if (events.insert(figure.event).second)
            dataModel_->addEventListener(figure.event, on(this, &SnapshotSystem::onChange));
}

void SnapshotSystem::onChange(Event& event) {
    Value& snapshot = dataModel_->snapshot.edit();
    for (const Figure& figure : FIGURES) {
        // The loop goes on after a match because rows may share an event: MISSION_UPDATED
        // refreshes starId, stepId and sj_progress together.
        if (figure.event != event.type) continue;
        const Value value = figure.read(*dataModel_);
        if (value.isMissing()) snapshot.erase(figure.name);
        else snapshot.set(figure.name, value);
    }
}

}  // namespace poker
