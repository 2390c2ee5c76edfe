// After the reward the player sees its event again, also when the game has brought the reward by itself.
#pragma once

#include "poker/events/rewards/EasterDailyEventRewardMediator.h"
#include "poker/popups/PopupManager.h"

namespace poker {

class HelloweenDailyEventRewardMediator : public EasterDailyEventRewardMediator {
public:
    explicit HelloweenDailyEventRewardMediator(const DailyEventPopupParamsVO& params);

protected:
    void collect() override;

private:
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
