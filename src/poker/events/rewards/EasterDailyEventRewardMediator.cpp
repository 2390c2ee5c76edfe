#include "poker/events/rewards/EasterDailyEventRewardMediator.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"

namespace poker {

const RewardPopupLook EASTER_REWARD{338, 508, "win_popup_bg", true}, ONLY_BACKGROUND_REWARD{391, 509, "winning_image_"};

void EasterDailyEventRewardMediator::initialize() {
    PopupOf::initialize();
    view_->yesButton->addEventListener(kit::TRIGGERED, on(this, &EasterDailyEventRewardMediator::onCollect));
}

void EasterDailyEventRewardMediator::onCollect() {
    if (isLeaving()) return;
    collect();
    Context::eventDispatcher().emit(GlobalEvents::CLOSE_DAILY_REWARD_POPUP);
    hideNotify();
}

}  // namespace poker
