// Shows the missions of the season and leads to the reward that waits for them.
#pragma once

#include "poker/events/EventPopupMediator.h"
#include "poker/events/missions/MissionsDailyEventView.h"
#include "poker/events/missions/ShownProgress.h"

namespace poker {

class MissionsDailyEventMediator : public PopupOf<MissionsDailyEventView, EventPopupMediator> {
public:
    MissionsDailyEventMediator(const MissionsLook& look, const DailyEventPopupParamsVO& params)
        : PopupOf(params), look_(look), shown_(look.flags) {}

protected:
    Ref<MissionsDailyEventView> makeView() override { return make<MissionsDailyEventView>(look_); }
    void initialize() override;
    void refresh() override;
    bool staysForNextEvent() const override { return true; }

    virtual void onNewStep();  // a collected reward brings it
    void refreshMissions();
    void showStep(bool needAnimation, bool withoutLast = false);

private:
    void onEventUpdated();
    void openPendingReward();

    const MissionsLook& look_;
    unsigned step_ = 0;  // that the view shows
    ShownProgress shown_;
};

}  // namespace poker
