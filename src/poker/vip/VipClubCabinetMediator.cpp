/*
 * Joins the cabinet's view to the server, the store and the VIP system. The view's events lead to
 * collecting or buying, while a change of the membership or of the reward puts a newly opened
 * popup in the place of this one. Collecting, a completed payment and such a change all end in
 * hideNotify, which first clears the queue of requests for this popup.
 */
#include "poker/vip/VipClubCabinetMediator.h"

#include "poker/core/sound/Sounds.h"
#include "poker/tracking/Tracker.h"
#include "poker/vip/VipBuyComponent.h"

namespace poker {

static constexpr std::string_view POPUP = "vip-club-popup";

void VipClubCabinetMediator::initialize() {
    PopupOf::initialize();
    view_->addEventListener(VipClubCabinetView::COLLECT_EVENT, on(this, &VipClubCabinetMediator::onCollect));
    view_->addEventListener(VipBuyComponent::BUY_EVENT, on(this, &VipClubCabinetMediator::onBuy));
    for (const std::string_view event :
         {VipClubSystem::CHANGE_REWARD_STATE_EVENT, VipClubSystem::CHANGE_VIP_STATE_EVENT})
        vipClubSystem_->addEventListener(event, on(this, &VipClubCabinetMediator::onState));
    track("popup_collect_vip_open");
}

// The new popup looks anew at what there is to show, in the place of this one.
void VipClubCabinetMediator::onState() {
    // One look of the system can emit both events; once the popup is leaving, the second must not
    // open yet another.
    if (isLeaving()) return;
    popupManager_->openPopup(POPUP, VipClubPopupVO{reason_, false});
    useCloseAnimation = false;
    hideNotify();
}

void VipClubCabinetMediator::onCollect() {
    serverConnector_->getVipCollectBonus();
    soundManager_->play(Sounds::ZRPOKER_BUY_SCRAB_COINS);
    track("collect _vip", Value::map({{"chips", dataModel_->vipDailyBonus()}}));
    hideNotify();
}

void VipClubCabinetMediator::onBuy(const Ref<const PokerPriceVO>& price) {
    // The exchange hands back the old value: the first tap finds false and goes on, later ones
    // find true and stop.
    if (std::exchange(isBuying_, true)) return;
    // Listens before it buys, so that the end of the payment cannot be missed.
    storeSystem_->addEventListener(StoreSystemEventType::PAYMENT_COMPLETED,
                                   on(this, &VipClubCabinetMediator::hideNotify));
    storeSystem_->buy(price, "buy from collect popup");
    track("buy_vip_btn_click");
}

void VipClubCabinetMediator::hideNotify() {
    PopupQueueManager& queue = popupManager_->queue();
    while (const auto request = queue.getRequestByType(POPUP)) queue.removeRequest(request);  // or it came right back
    PopupOf::hideNotify();
}

void VipClubCabinetMediator::track(std::string_view event, Value params) const {
    Tracker::track(event, "vip_club_cabinet_popup", params.set("reason", reason_));
}

}  // namespace poker
