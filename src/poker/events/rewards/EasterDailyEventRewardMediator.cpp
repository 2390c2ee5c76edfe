/*
 * Carries the player's press on the button to the server and closes the popup. onCollect() calls
 * collect(), announces the closing to the rest of the game and then hides the popup. The look
 * decides what is asked for: a record with a collect function has that called with the popup's
 * parameters, and one without it sends the plain request for the pending reward.
 */
#include "poker/events/rewards/EasterDailyEventRewardMediator.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/sound/Sounds.h"
#include "poker/model/DataModel.h"
#include "poker/popups/PopupManager.h"

namespace poker {

namespace {

// This popup is gone when the server answers.
Handler opening(std::string_view popup, const Any& params) {
    // The name is copied into a string because the handler is called after this view of it may be
    // gone.
    return on(&*inject<PopupManager>(), &PopupManager::openPopup).with(std::string(popup), params);
}

// Who becomes a member of the VIP club by the mission is shown the club.
void collectMission(const DailyEventPopupParamsVO&) {
    const auto player = inject<IDataModelReader>();
    const Ref<const DailyEventVO> event = player->dailyEventVO;
    const auto reward = event ? event->missionsReward : nullptr;
    // Worked out before the request, since the answer may change both the membership and the
    // event.
    const bool bringsToClub = player->vipExpiration() == 0 && reward && !std::isnan(reward->vip);
    inject<ServerConnector>()->collectMissionReward(
        {.callback = bringsToClub ? opening("vip-club-popup", VipClubPopupVO{"bust_mission_reward"}) : Handler()});
}

// The player sees his event again, also when the game has brought the reward by itself.
void collectAndGoOn(const DailyEventPopupParamsVO& params) {
    constexpr std::string_view EVENT = "daily-event-popup";
    const auto popups = inject<PopupManager>();
    // An event popup that is open or queued is left alone, so that the player does not get a
    // second one.
    const bool isThere = popups->isOpenPopup(EVENT) || popups->queue().isInQueue(EVENT);
    inject<ServerConnector>()->collectPendingReward({.callback = isThere ? Handler() : opening(EVENT, params)});
}

}  // namespace

// The underscore at the end of "winning_image_" makes the view append the number of the last step.
const RewardPopupLook EASTER_REWARD{338, 508, "win_popup_bg", true}, ONLY_BACKGROUND_REWARD{391, 509, "winning_image_"};
const RewardPopupLook BUST_REWARD{.width = 390,
                                  .height = 509,
                                  .background = "win_popup_bg",
                                  .hasAmount = false,
                                  .sound = Sounds::ZRPOKER_GLAG_UP,
                                  .collect = collectMission};
const RewardPopupLook HALLOWEEN_REWARD{.width = 390,
                                       .height = 509,
                                       .background = "win_popup_bg",
                                       .sound = Sounds::ZRPOKER_OLYMPIC_FAKEL_MOVE,
                                       .collect = collectAndGoOn};

void EasterDailyEventRewardMediator::initialize() {
    PopupOf::initialize();
    view_->yesButton->addEventListener(kit::TRIGGERED, on(this, &EasterDailyEventRewardMediator::onCollect));
}

// Subclasses that override this bypass the look's function as well as the plain request.
void EasterDailyEventRewardMediator::collect() {
    if (look_.collect) look_.collect(params_);
    else serverConnector_->collectPendingReward();
}

void EasterDailyEventRewardMediator::onCollect() {
    // A further press while the popup is leaving must not send the request again.
    if (isLeaving()) return;
    collect();
    Context::eventDispatcher().emit(GlobalEvents::CLOSE_DAILY_REWARD_POPUP);
    hideNotify();
}

}  // namespace poker
