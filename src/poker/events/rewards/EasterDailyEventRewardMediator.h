// Lets the player take what waits for him in the event.
#pragma once

#include "poker/events/rewards/EasterDailyEventRewardView.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

// Base of the reward popups. A subclass changes what is seen through makeView() and what is asked
// of the server through collect(); the order of collecting, announcing and closing stays in the
// private onCollect().
class EasterDailyEventRewardMediator : public PopupOf<EasterDailyEventRewardView> {
public:
    EasterDailyEventRewardMediator(const RewardPopupLook& look, DailyEventPopupParamsVO params)
        : params_(std::move(params)), look_(look) {}

protected:
    Ref<EasterDailyEventRewardView> makeView() override { return make<EasterDailyEventRewardView>(look_); }
    void initialize() override;
    virtual void collect();

    const DailyEventPopupParamsVO params_;
    // Held by reference, so the record has to outlive the popup; those declared below are global.
    const RewardPopupLook& look_;
    Inject<ServerConnector> serverConnector_;

private:
    void onCollect();
};

extern const RewardPopupLook EASTER_REWARD, ONLY_BACKGROUND_REWARD, BUST_REWARD, HALLOWEEN_REWARD;

}  // namespace poker
