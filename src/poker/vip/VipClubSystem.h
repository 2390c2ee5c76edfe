// Follows the player's membership in the VIP club.
#pragma once

#include "poker/model/IVipClubSystem.h"

namespace poker {

class FlashParamsService;
class ILoggerService;
class RateUsService;

// The model tells nothing of its VIP fields, so it looks at them ten times a second and tells what has changed. The
// days without a membership and what was done for the player are kept in his flags on the server.
class VipClubSystem : public IVipClubSystem {
public:
    static constexpr std::string_view CHANGE_REWARD_STATE_EVENT = "CHANGE_REWARD_STATE_EVENT";  // comes second

    void initialize() override;
    void onTimer() override;
    bool needShowPopupInLobby() const override;
    void popupHasShowInLobby() override;
    int nonActiveDayInCount() const override;

    double timeToBonusComplete() const { return dataModel_->vipNextBonus - serverTime_->getServerTime(); }
    bool isBonusComplete() const { return timeToBonusComplete() < 0; }

private:
    void chooseFelt();
    void forgetInactiveDays();

    std::optional<bool> isMember_, hasReward_;  // as they were told last
    loop::Timer poll_;
    Inject<FlashParamsService> flashParams_;
    Inject<RateUsService> rateUsService_;
    Inject<ILoggerService> logger_;
};

}  // namespace poker
