// Lets the marker walk from where the player saw it last to where his missions have brought it, and opens the reward
// that waits there.
#pragma once

#include "poker/events/missions/MissionsDailyEventMediator.h"
#include "poker/events/roads/RoadDailyEventView.h"

namespace poker {

class RoadDailyEventMediator : public MissionsDailyEventMediator {
public:
    RoadDailyEventMediator(const RoadLook& look, const DailyEventPopupParamsVO& params)
        : MissionsDailyEventMediator(look.missions, params), look_(look) {}

protected:
    Ref<MissionsDailyEventView> makeView() override { return road_ = make<RoadDailyEventView>(look_); }
    void initialize() override;
    void refresh() override;
    void onNewStep() override { refresh(); }

private:
    void moveMarker();
    void onEndMovieCar();
    void onCloseRewardPopup();

    const RoadLook& look_;
    Ref<RoadDailyEventView> road_;
    std::pair<std::string, int> goal_;  // of the last walk: its flag and the progress
    Inject<FlashParamsService> flashParams_;
};

}  // namespace poker
