// The missions of an event below its road, with the marker on it.
#pragma once

#include "poker/events/missions/MissionsDailyEventView.h"
#include "poker/events/roads/RoadMarker.h"

namespace poker {

class RoadDailyEventView : public MissionsDailyEventView {
public:
    explicit RoadDailyEventView(const RoadLook& look) : MissionsDailyEventView(look.missions), window_(look.window) {}
    const Ref<RoadMarker> marker = make<RoadMarker>();

protected:
    void addSteps() override;

private:
    const std::optional<display::Rectangle> window_;
};

}  // namespace poker
