// Shows the one mission of an event, and takes the player to a table where it counts.
#pragma once

#include "poker/events/EventPopupMediator.h"
#include "poker/events/bust/MissionBustDailyEventView.h"
#include "poker/events/missions/ShownProgress.h"
#include "poker/table/PokerModel.h"

namespace poker {

class MissionBustDailyEventMediator : public EventPopupMediator {
public:
    MissionBustDailyEventMediator(const MissionBustLook& look, const DailyEventPopupParamsVO& params)
        : EventPopupMediator(params), look_(look), shown_(look.flags, look.valueFlags) {}
    void init() override { show(view_ = make<MissionBustDailyEventView>(look_)); }

protected:
    void initialize() override;
    void refresh() override;

private:
    Ref<const EasterDailyEventMissionItemVO> mission() const;  // the first one counts
    double bigBlind() const;                                   // of its tables; NaN: any
    bool offersTable() const;
    bool hasReward() const;
    void refreshMission();
    void goOn();

    const MissionBustLook& look_;
    Ref<MissionBustDailyEventView> view_;
    ShownProgress shown_;
    Inject<PokerModel> pokerModel_;
};

}  // namespace poker
