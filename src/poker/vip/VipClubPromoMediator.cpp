/*
 * Sells the one membership whose price was fetched when the mediator was made. A tap disables the
 * button and starts the purchase; the end of a payment enables it again, and a successful one
 * closes the popup.
 */
#include "poker/vip/VipClubPromoMediator.h"

#include "poker/tracking/Tracker.h"

namespace poker {

void VipClubPromoMediator::initialize() {
    PopupOf::initialize();
    view_->buyButton->addEventListener(kit::TRIGGERED, on(this, &VipClubPromoMediator::onBuy));
    storeSystem_->addEventListener(StoreSystemEventType::PAYMENT_COMPLETED,
                                   on(this, &VipClubPromoMediator::onPaymentCompleted));
    storeSystem_->addEventListener(StoreSystemEventType::PAYMENT_SUCCESS_COMPLETED,
                                   on(this, &VipClubPromoMediator::hideNotify));
    track("popup_vip_open");
}

void VipClubPromoMediator::onBuy() {
    // Disabled before the purchase starts, so that a second tap cannot start another meanwhile.
    view_->buyButton->setEnabled(false);
    storeSystem_->buy(price_, reason_);
    track("buy_vip_btn_click");
}

void VipClubPromoMediator::track(std::string_view event) const {
    Tracker::track(event, "vip_club_promo_popup", Value::map({{"reason", reason_}}));
}

}  // namespace poker
