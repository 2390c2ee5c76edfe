// Shows the one mission of an event, and takes the player to a table where it counts.
#pragma once

#include "poker/events/EventPopupMediator.h"
#include "poker/events/bust/MissionBustDailyEventView.h"
#include "poker/events/missions/ShownProgress.h"
#include "poker/table/PokerModel.h"

namespace poker {

class MissionBustDailyEventMediator : public PopupOf<MissionBustDailyEventView, EventPopupMediator> {
public:
    MissionBustDailyEventMediator(const MissionBustLook& look, const DailyEventPopupParamsVO& params)
        : PopupOf(params), look_(look), shown_(look.flags, look.valueFlags) {}

protected:
    Ref<MissionBustDailyEventView> makeView() override { return make<MissionBustDailyEventView>(look_); }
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
    ShownProgress shown_;
    Inject<PokerModel> pokerModel_;
};

}  // namespace poker
