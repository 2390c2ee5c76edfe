/*
 * Runs the menu that sells chips. updateData() fills the view from the data model, and runs again
 * when prices or the VIP state change; if the look of the menu has changed meanwhile, it opens a
 * fresh menu and closes this one. Chips and VIP are both bought through buy(), whose lock lets one
 * purchase run at a time. On the way out, a player who has bought nothing may be offered the
 * promotion that runs.
 */
#include "poker/store/menu/BuyChipsMediator.h"

#include "poker/core/Constants.h"
#include "poker/model/records/PriceUtil.h"
#include "poker/model/records/PromoUtil.h"
#include "poker/popups/PopupTypes.h"
#include "poker/status/StatusInfoDataService.h"
#include "poker/store/menu/BuyChipsStatusCustomView.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view BUY_MENU = "buy_menu", MENU_POPUP = "buy-chips-popup";

bool isOneOf(const auto& list, const auto& text) { return std::ranges::find(list, text) != std::end(list); }

}  // namespace

Ref<BuyChipsStatusView> BuyChipsMediator::makeView() {
    // Remembers which look was built, so that updateData() can tell when the customization no
    // longer matches it.
    isActionMenu_ = hasCustomMenu();
    return isActionMenu_ ? make<BuyChipsStatusCustomView>() : make<BuyChipsStatusView>();
}

bool BuyChipsMediator::hasCustomMenu() const {
    const auto& look = dataModel_->customizationVO();
    // A missing customization, a missing id and an empty id all mean the ordinary menu.
    return look && !look->customBuyMenuId.value_or("").empty();
}

void BuyChipsMediator::initialize() {
    PopupOf::initialize();
    storeSystem_->addEventListener(StoreSystemEventType::PRICES_EXPIRED, on(this, &BuyChipsMediator::onPricesExpired));
    storeSystem_->addEventListener(StoreSystemEventType::PRICES_UPDATED, on(this, &BuyChipsMediator::updateData));
    vipClubSystem_->addEventListener(IVipClubSystem::CHANGE_VIP_STATE_EVENT, on(this, &BuyChipsMediator::updateData));
    view_->setWaitingAnimation(true);
    view_->addEventListener(PriceListItem::BUY, on(this, &BuyChipsMediator::onBuy));
    view_->addEventListener(BuyChipsStatusView::OPEN_STATUS_POPUP, on(this, &BuyChipsMediator::onStatusButtonClick));
    view_->addEventListener(VipPanel::VIP_BUTTON_PRESS, on(this, &BuyChipsMediator::onVipButtonClick));
    updateData();
    if (params_.reason != TrackerEventsReason::BUY_MENU_BTN_CLICK)
        Tracker::track("buy_menu_open", BUY_MENU,
                       Value::map({{"reason", params_.reason}, {"buy_menu_set", dataModel_->buyMenuSet()}}));
}

// The list.

// The store begins with the smallest offer, the menu with the largest of those that it shows.
std::vector<BuyMenuItemDataVO> BuyChipsMediator::items() const {
    const Records<PokerPriceVO> prices = dataModel_->getPriceVOs(ProductType::CHIPS, true);
    // Takes the smallest offers and turns them round: with 5 prices and room for 3, the rows are
    // prices[2], prices[1], prices[0], numbered 0 to 2, and the two largest are left out. With
    // fewer prices than room, all are shown.
    const std::size_t count = std::min(prices.size(), BUY_MENU_ITEMS_COUNT);
    std::vector<BuyMenuItemDataVO> items;
    for (std::size_t i = 0; i < count; ++i) items.push_back({prices[count - 1 - i], static_cast<int>(i)});
    return items;
}

void BuyChipsMediator::updateData() {
    // Events can come before the view has its controls; the update then runs once they are there.
    if (!view_->initialized()) return view_->addToCallAfterInitialise(on(this, &BuyChipsMediator::updateData));
    // A view cannot change its class while it is open, so another look needs another popup.
    if (hasCustomMenu() != isActionMenu_) {
        isActionMenu_ = !isActionMenu_;  // a second update must not open a third menu
        popupManager_->openPopup(MENU_POPUP,
                                 BuyChipsPopupParamsVO{true, std::string(TrackerEventsReason::BUY_MENU_AUTO_REOPEN)});
        closeHandler();
        // Closing can take the view away, and the lines below would then use a null reference.
        if (!view_) return;
    }
    const StatusInfoViewData status = inject<StatusInfoDataService>()->getStatusInfoViewData(dataModel_->statusPoints);
    view_->setDataProvider(items(), status.currentStatusIndex(), status.chipsMult());
    view_->setListEnabled(true);
    view_->setVipState(*vipClubSystem_);
    view_->stopWaiting(300);
}

// Purchases. One at a time.

bool BuyChipsMediator::buy(const Ref<const PokerPriceVO>& price, const std::string& reason) {
    // The result tells the callers whether a purchase began, and they track the press only if it
    // did. A second press during a purchase and a missing price both end here without a trace.
    if (isLocked_ || !price) return false;
    // The two flags serve different ends: isLocked_ holds back further purchases, while
    // hasPressedBuy_ keeps offerPromo() from offering anything after a press, even if the purchase
    // fails.
    isLocked_ = hasPressedBuy_ = true;
    // Subscribed before the purchase starts, so that a completion emitted during the call below is
    // not missed. It listens once, since the next purchase subscribes again.
    storeSystem_->once(StoreSystemEventType::PAYMENT_COMPLETED, on(this, &BuyChipsMediator::onBuyComplete));
    storeSystem_->buy(price, reason, Value::map({{"buy_menu_set", dataModel_->buyMenuSet()}}));
    return true;
}

void BuyChipsMediator::onBuy(const BuyMenuItemDataVO& item) {
    const auto& price = item.pokerPriceVO;
    if (!buy(price, params_.reason)) return;
    const Records<PokerPriceVO>& all = dataModel_->storeVO()->priceVOs;
    // The position is counted from 1 in the store's whole list, not by the row in the menu, which
    // runs the other way. An offer that is not in that list gives 0.
    const auto place = std::ranges::find(all, price);
    Tracker::track("buy_chips_btn_click", BUY_MENU,
                   Value::map({{"position", place == all.end() ? 0 : place - all.begin() + 1},
                               {"price", price->price},
                               {"amount_chips", price->amount},
                               {"free_chips", price->bonus},
                               {"total_chips", price->amount * (1 + price->bonus)},
                               {"reason", params_.reason},
                               {"buy_menu_set", dataModel_->buyMenuSet()}}));
}

// A member is shown the club, anyone else starts a purchase of the current VIP price. That
// purchase shares the lock with the chips, so neither can begin during the other.
void BuyChipsMediator::onVipButtonClick() {
    constexpr std::string_view REASON = "buy_menu_vip";
    if (vipClubSystem_->isActive()) {
        popupManager_->openPopup("vip-club-popup", VipClubPopupVO{std::string(REASON)});
    } else if (buy(vipClubSystem_->currentPriceVO(), std::string(REASON))) {
        Tracker::track("buy_vip_btn_click", BUY_MENU,
                       Value::map({{"reason", REASON}, {"buy_menu_set", dataModel_->buyMenuSet()}}));
    }
}

// The lock outlasts the completion by a short delay, so a press that follows at once does not
// start another purchase.
void BuyChipsMediator::onBuyComplete() { unlocks_.after(500, on(this, &BuyChipsMediator::unlock)); }

void BuyChipsMediator::onStatusButtonClick() {
    popupManager_->openPopup("status-info-popup", StatusInfoPopupParamsVO{"buy_menu"});
}

// The way out.

void BuyChipsMediator::offerPromo() {
    const auto promo = storeSystem_->getCurrentPromoVO();
    // No offer follows if the player pressed buy, if no promotion runs, if the opener of the menu
    // asked for none, or if the menu was opened from a game event.
    if (hasPressedBuy_ || !promo || !params_.needShowPopupActionsAfterClose ||
        isOneOf(std::array{TrackerEventsReason::GAME_EVENT_AUTO, TrackerEventsReason::GAME_EVENT_BTN_CLICK},
                params_.reason))
        return;
    const std::string type = promo->type.value_or("");
    // Only welcome and paid promotions are offered here; one without a type counts as an empty
    // text and has to be in one of the two lists like the rest.
    if (!isOneOf(PromoType::welcomePromos, type) && !isOneOf(PromoType::paidPromos, type)) return;
    // The reason carries the promotion's name, so one called "spring" is reported as
    // "buy_menu_closed_spring" by both the popup and the event.
    const std::string popup = promoPopupType(type), reason = "buy_menu_closed_" + promo->name.value_or("");
    if (popupManager_->queue().isAskedFor(popup)) return;  // it began while the menu was open, and comes next
    popupManager_->openPopup(popup, PromoPopupParamsVO{reason, true});
    Tracker::track("promo_popup_open_event", BUY_MENU, PromoUtil::getPromoTrackerParams(*promo, reason));
}

void BuyChipsMediator::closeHandler() {
    // Comes before the base class closes the popup, because view and mediator may no longer be
    // usable afterwards. updateData() also passes through here when it swaps the menu.
    offerPromo();
    PopupOf::closeHandler();
}

}  // namespace poker
