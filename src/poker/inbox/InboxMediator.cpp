/*
 * Fills the inbox popup from two answers that may come in either order. The requests and the
 * friends each set a flag and call build, which goes on only when both are set. It then hands the
 * uncollected requests to the tab's mediator, updates the badge and the daily bonus, and ends the
 * waiting animation. A later update of either kind runs build again.
 */
#include "poker/inbox/InboxMediator.h"

#include "poker/popups/PopupParams.h"
#include "poker/tracking/Tracker.h"

namespace poker {

static constexpr std::string_view INBOX = "inbox_popup";

void InboxMediator::free() {
    freeGifts_ = nullptr;
    PopupOf::free();
}

void InboxMediator::initialize() {
    PopupOf::initialize();
    freeGifts_ = make<InboxFreeGiftsTabMediator>(view_->freeGiftsTab());
    view_->setWaitingAnimation(true);
    view_->tabFrame()->addEventListener(kit::CHANGE, on(this, &InboxMediator::onTab));
    // Called directly so that the tab open at the start is tracked as well.
    onTab();
    // The listener is added before the request goes out, so its answer cannot be missed.
    dataModel_->addEventListener(DataModelEventType::REQUESTS_UPDATED, on(this, &InboxMediator::onRequests));
    serverConnector_->inbox_getAllRequests();
    gameFriends_->addEventListener(GameFriendsModel::EVENT_UPDATE_FRIENDS_DATA, on(this, &InboxMediator::onFriends));
    gameFriends_->updateFriendsData();
    Tracker::track("inbox_open", INBOX);
    vipClubSystem_->addEventListener(IVipClubSystem::CHANGE_VIP_STATE_EVENT, on(this, &InboxMediator::onVipState));
}

void InboxMediator::build() {
    if (!hasRequests_ || !hasFriends_) return;
    if (!view_->initialized()) return view_->addToCallAfterInitialise(on(this, &InboxMediator::build));
    Records<RequestVO> requests = dataModel_->requestVOs;
    // Works on a local copy, so the model keeps its collected requests.
    std::erase_if(requests, [](const auto& request) { return request->collected; });
    freeGifts_->setData(requests);
    // Counts the rows of the tab, so it must follow setData.
    view_->setRequestCount(freeGifts_->inboxListLength());
    showDailyBonus();
    view_->stopWaiting(300);
}

// A new step opens its tab by itself, once.
void InboxMediator::showDailyBonus() {
    const auto& bonus = dataModel_->dailyBonusVO();
    if (!bonus) return;
    // Compares with the step stored last time. Storing the new one below keeps the tab from being
    // forced open at the next visit.
    const bool isNew = !base::looseEquals(flashParams_->flag(DAILY_BONUS_ANIMATION_STEP), bonus->step);
    view_->dailyBonusTab()->setBonus(*bonus, isNew);
    if (!isNew) return;
    view_->tabFrame()->setTabByIndex(InboxView::DAILY_BONUS);
    flashParams_->setFlashParams(Value::map({{std::string(DAILY_BONUS_ANIMATION_STEP), bonus->step}}));
}

void InboxMediator::onTab() {
    Tracker::track("change_tab", INBOX, Value::map({{"tab", view_->tabFrame()->selectedTabLabel()}}));
}

void InboxMediator::onVipState() {
    if (vipClubSystem_->isActive()) popupManager_->openPopup("vip-club-popup", VipClubPopupVO{"buy_menu_vip"});
}

}  // namespace poker
