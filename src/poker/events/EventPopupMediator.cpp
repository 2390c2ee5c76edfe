/*
 * Binds an open popup to the event it was opened for. The start, a change of state and the closing
 * of the purchase popup lead to update(), which closes the popup when its event is over or of
 * another kind, and otherwise reloads the background and calls refresh(). The derived popups share
 * the tracking, the list of things seen and the delayed reward.
 */
#include "poker/events/EventPopupMediator.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/sound/Sounds.h"
#include "poker/events/EventTracking.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {
constexpr double REWARD_DELAY = 1000;
constexpr std::string_view BUY_MENU = "buy-chips-popup", REWARD = "daily-event-reward-popup";
}  // namespace

void EventPopupMediator::initialize() {
    PopupMediator::initialize();
    // Kept because the model may later hold another event, which isOtherKind() compares with these
    // two.
    if (const Ref<const DailyEventVO> event = dataModel_->dailyEventVO) type_ = event->type, design_ = event->view;
    Tracker::track("game_event_popup_open_event", PLACE, trackingData());
    dailyEventsSystem_->addEventListener(IDailyEventsSystem::CHANGE_DAILY_EVENT_STATE,
                                         on(this, &EventPopupMediator::onState));
    Context::eventDispatcher().addEventListener(GlobalEvents::CLOSE_BUY_COMPLETE_POPUP,
                                                on(this, &EventPopupMediator::update));
    update();
}

Value EventPopupMediator::trackingData() const { return eventTrackingData().set("reason", params_.reason); }

void EventPopupMediator::onState() {
    // When an event is replaced with 40 seconds left, the state is NONE for a moment while
    // leftTime() is still 40, and a popup that stays ignores it. After the end leftTime() is 0 or
    // less, and the popup closes. The negation lets NaN count as passing.
    const bool isPassing = dailyEventsSystem_->state() == IDailyEventsSystem::NONE && dataModel_->dailyEventVO() &&
                           !(dailyEventsSystem_->leftTime() <= 0);
    if (!isPassing || !staysForNextEvent()) update();
}

// An event of another kind has a popup of its own.
bool EventPopupMediator::isOtherKind() const {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    return !event || event->type != type_ || event->view != design_;
}

void EventPopupMediator::update() {
    if (isLeaving()) return;
    if (dailyEventsSystem_->state() == IDailyEventsSystem::NONE || isOtherKind()) return closeHandler();
    // The cast is unchecked, so the view of every derived mediator has to be an EventPopupView.
    std::static_pointer_cast<EventPopupView>(view())->loadBackground();
    refresh();
}

bool EventPopupMediator::markSeen(const std::string& what) {
    const bool isNew = !seen_->hasAnimated(what);
    if (isNew) seen_->addAnimation(what);
    return isNew;
}

bool EventPopupMediator::celebrateNewEvent() {
    const bool isNew = markSeen(seenName());
    if (isNew) soundManager_->play(Sounds::ZRPOKER_ROUND_1_WIN);
    return isNew;
}

void EventPopupMediator::buyChips() {
    Tracker::track("buy_menu_open_btn_click", {},
                   Value::map({{"reason", params_.reason}, {"buy_menu_set", dataModel_->buyMenuSet()}}));
    // The waiting request goes before the new one is made, since a later search by type could find
    // the new one.
    popupManager_->queue().removeRequest(popupManager_->queue().getRequestByType(BUY_MENU));
    openBuyMenu({true, params_.reason});
    closeHandler();
}

void EventPopupMediator::openBuyMenu(const BuyChipsPopupParamsVO& params) {
    popupManager_->addRequest(BUY_MENU, params);
}

void EventPopupMediator::backToLobby() {
    Tracker::track("game_event_to_lobby_btn_click", PLACE, trackingData());
    closeHandler();
}

void EventPopupMediator::openRewardSoon() {
    // A repeated call starts the delay again, so one opening at most is pending.
    reward_.cancel();
    if (!popupManager_->isOpenPopup(REWARD)) reward_.after(REWARD_DELAY, on(this, &EventPopupMediator::openReward));
}

void EventPopupMediator::openReward() {
    // Asked again here, as the popup may have begun to close during the delay.
    if (!isLeaving()) popupManager_->openPopupIfNot(REWARD, params_);
}

}  // namespace poker
