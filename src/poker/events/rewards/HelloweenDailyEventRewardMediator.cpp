/*
 * Collects the reward and leads the player back to the event. While the event popup is open or
 * queued the inherited collect does the work; otherwise the server's answer opens that popup with
 * the same parameters.
 */
#include "poker/events/rewards/HelloweenDailyEventRewardMediator.h"

#include "poker/core/sound/Sounds.h"

namespace poker {

namespace {
constexpr std::string_view EVENT_POPUP = "daily-event-popup";
// Has to outlive the popup, because the view keeps only a reference to it.
const RewardPopupLook HALLOWEEN_REWARD{
    .width = 390, .height = 509, .background = "win_popup_bg", .sound = Sounds::ZRPOKER_OLYMPIC_FAKEL_MOVE};
}  // namespace

HelloweenDailyEventRewardMediator::HelloweenDailyEventRewardMediator(const DailyEventPopupParamsVO& params)
    : EasterDailyEventRewardMediator(HALLOWEEN_REWARD, params) {}

void HelloweenDailyEventRewardMediator::collect() {
    if (popupManager_->isOpenPopup(EVENT_POPUP) || popupManager_->queue().isInQueue(EVENT_POPUP))
        return EasterDailyEventRewardMediator::collect();
    // This popup is gone when the answer comes.
    serverConnector_->collectPendingReward(
        {.callback = on(&*popupManager_, &PopupManager::openPopup).with(EVENT_POPUP, params_)});
}

}  // namespace poker
