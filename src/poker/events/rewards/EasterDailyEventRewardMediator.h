// Lets the player take what waits for him in the event.
#pragma once

#include "poker/events/rewards/EasterDailyEventRewardView.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

class EasterDailyEventRewardMediator : public PopupMediator {
public:
    EasterDailyEventRewardMediator(const RewardPopupLook& look, DailyEventPopupParamsVO params)
        : params_(std::move(params)), look_(look) {}
    void init() override { show(make<EasterDailyEventRewardView>(look_)); }

protected:
    void show(const Ref<EasterDailyEventRewardView>& view) { setView(view_ = view); }
    void initialize() override;
    virtual void collect() { serverConnector_->collectPendingReward(); }

    const DailyEventPopupParamsVO params_;
    Inject<ServerConnector> serverConnector_;

    const RewardPopupLook& look_;

private:
    void onCollect();

    Ref<EasterDailyEventRewardView> view_;
};

extern const RewardPopupLook EASTER_REWARD, ONLY_BACKGROUND_REWARD;

}  // namespace poker
