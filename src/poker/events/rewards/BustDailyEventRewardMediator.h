// Pays the one mission of an event. Who becomes a member of the VIP club by it is shown the club.
#pragma once

#include "poker/events/rewards/EasterDailyEventRewardMediator.h"
#include "poker/model/DataModel.h"
#include "poker/popups/PopupManager.h"

namespace poker {

class BustDailyEventRewardMediator : public EasterDailyEventRewardMediator {
public:
    explicit BustDailyEventRewardMediator(const DailyEventPopupParamsVO& params);

protected:
    void collect() override;

private:
    bool bringsToClub() const;

    Inject<IDataModelReader> dataModel_;
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
