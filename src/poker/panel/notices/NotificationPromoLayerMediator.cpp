/*
 * Turns a fold into a purchase offer. onFold fetches the offer and asks for a turn, show requests
 * its picture, and fill puts offer and picture into the view once the layer has the picture. From
 * then on the layer's ticks go straight to the view's timer, and a click leads to buy, which
 * reports to the tracker and hands the price to the store.
 */
#include "poker/panel/notices/NotificationPromoLayerMediator.h"

#include "poker/core/Context.h"
#include "poker/core/FlashVars.h"
#include "poker/core/GlobalEvents.h"
#include "poker/model/records/PriceUtil.h"
#include "poker/model/records/Store.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/store/StoreSystem.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Keys.h"
#include "poker/strings/Strings.h"
#include "poker/table/PokerModel.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/format/Texts.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view REASON = "fold";

}  // namespace

void NotificationPromoLayerMediator::init() {
    Context::eventDispatcher().addEventListener(GlobalEvents::PLAYER_FOLDER_FOR_SHOW_PROMO_NOTIFICATION,
                                                on(this, &NotificationPromoLayerMediator::onFold));
    layer_->addEventListener(NotificationPromoView::CLICK_EVENT, on(this, &NotificationPromoLayerMediator::buy));
    layer_->addEventListener(NotificationLayerView::TICK, on(notice_.get(), &NotificationPromoView::timeoutUpdate));
    NoticeMediator::init();
}

void NotificationPromoLayerMediator::onFold() {
    offer_ = dataModel_->promoCatchVO();
    // trackerParams and fill take the front price without a check, so an offer without prices must
    // stop here.
    if (!offer_ || offer_->priceVOs.empty()) return;  // there is nothing to buy
    Tracker::track("promo_popup_open_event", "", trackerParams(*offer_));
    requestShow();
}

void NotificationPromoLayerMediator::show() {
    inject<ServerConnector>()->hintsDisplayPromoCatch();
    layer_->showNotification(urlFactory_->getPromoNotificationImageUrl(offer_->id.value_or("")),
                             on(this, &NotificationPromoLayerMediator::fill).with(offer_),
                             {.ticks = inject<FlashVars>()->number("promo_hint_timeout", 5)});
}

void NotificationPromoLayerMediator::fill(const Ref<Picture>& picture, const Offer& offer) {
    // Kept apart from offer_, which a new fold replaces while this notice is still up: buy must
    // charge what the user sees.
    shown_ = offer;
    const PokerPriceVO& price = *offer->priceVOs.front();
    const std::string title = Strings::getString(std::string(keys::PROMO_NOTIFICATION_TEXT) + offer->id.value_or(""));
    // The layer has stored the new stay by now, so hideTimeout() gives the full count, 5 unless
    // promo_hint_timeout says otherwise.
    notice_->setData(poker::fill(title, limit(userName_, 9, "…")),
                     numberToString(price.amount) + " " + Strings::getPluralString(keys::CHIPS_PLURAL, price.amount),
                     picture, price.price, layer_->hideTimeout(), price.statusPoints);
}

void NotificationPromoLayerMediator::buy(const std::string& decisionSecond) {
    const Value params = trackerParams(*shown_).set("decision_second", decisionSecond);
    // The tracker gets a deep copy, because the same params go on to the store below.
    Tracker::track("buy_promo_btn_click", "", params.deepCopy());
    inject<StoreSystem>()->buy(shown_->priceVOs.front(), std::string(REASON), params);
}

// Shared by the open and the click event, so both carry the same fields. The offer must have at
// least one price.
Value NotificationPromoLayerMediator::trackerParams(const PromoCatchVO& offer) const {
    const PokerPriceVO& price = *offer.priceVOs.front();
    return PriceUtil::getPriceTrackerParams(price)
        .set("promo_name", offer.id.value_or(""))
        .set("promo_type", "promo_hint")
        .set("reason", REASON)
        .set("price", price.price)
        .set("blind_value", pokerModel_->lastTableParams()["blind_value"]);
}

}  // namespace poker
