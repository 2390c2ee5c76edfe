/*
 * Collects a mission's reward and settles, before the server is asked, whether the club popup
 * follows the answer.
 */
#include "poker/events/rewards/BustDailyEventRewardMediator.h"

#include "poker/core/sound/Sounds.h"

namespace poker {

namespace {
const RewardPopupLook LOOK{
    .width = 390, .height = 509, .background = "win_popup_bg", .hasAmount = false, .sound = Sounds::ZRPOKER_GLAG_UP};
}

BustDailyEventRewardMediator::BustDailyEventRewardMediator(const DailyEventPopupParamsVO& params)
    : EasterDailyEventRewardMediator(LOOK, params) {}

// True only while the expiration is 0 and the reward has a vip value other than NaN; a missing
// event or reward gives false.
bool BustDailyEventRewardMediator::bringsToClub() const {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    const auto reward = event ? event->missionsReward : nullptr;
    return dataModel_->vipExpiration() == 0 && reward && !std::isnan(reward->vip);
}

void BustDailyEventRewardMediator::collect() {
    const VipClubPopupVO club{"bust_mission_reward"};
    // The handler is bound to the popup manager and not to this mediator, which closes right after
    // collect().
    serverConnector_->collectMissionReward(
        {.callback =
             bringsToClub() ? on(&*popupManager_, &PopupManager::openPopup).with("vip-club-popup", club) : Handler()});
}

}  // namespace poker
