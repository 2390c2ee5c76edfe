/*
 * Leads a purchase from the server's selection of the product through the app store to the check
 * of the receipt, and watches over prices and the promotion. The steps follow each other by
 * callbacks: buy(), onSelected(), onCheckPayment(), onVerified(). The thanks, the club level and
 * the status points come separately, in onPaid(). Afterwards the prices are fetched anew, and
 * until they arrive no promotion counts as running. The promotion's time is read by countDown(),
 * whose result in remaining_ also decides what getCurrentPromoVO() returns.
 */
#include "poker/store/StoreSystem.h"

#include "poker/model/IVipClubSystem.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/PopupTypes.h"
#include "poker/status/StatusInfoDataService.h"
#include "poker/table/PokerModel.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/tracking/Secrets.h"
#include "poker/tracking/Tracker.h"

namespace poker {

using namespace StoreSystemEventType;

namespace {

constexpr std::string_view CHANNEL = "Store", PROCESSING_PURCHASE = "processing-purchase-popup";

}  // namespace

void StoreSystem::initialize() {
    payment_->addEventListener(PaymentEvent::CHECK_PAYMENT, on(this, &StoreSystem::onCheckPayment));
    for (const std::string_view event : {PaymentEvent::FAILED, PaymentEvent::CANCELED})
        payment_->addEventListener(event, on(this, &StoreSystem::onFailed));
    payment_->initialize();
    dataModel_->addEventListener(DataModelEventType::PROMO_ADDED, on(this, &StoreSystem::updatePromos));
    waitingActualPrices_ = false;  // the login has brought them, whatever became of the last request
    // Remembers the promotion found at login without announcing it; only a different one is news
    // later.
    checkPromo(false);
}

// A purchase.

void StoreSystem::buy(const Ref<const PokerPriceVO>& price, const std::string& why, const Value& more) {
    serverConnector_->product_select(base::integer(price->id.value_or("")), price->bundleId.value_or(""),
                                     {.callback = on(this, &StoreSystem::onSelected).with(price)});
    // reason and data wait here for trackPaid(), which adds them to the analytics once the payment
    // is complete.
    wanted_ = price, reason = why, data = more;
    popupManager_->openPopup(PROCESSING_PURCHASE);
}

void StoreSystem::onSelected(const Value& answer, const Ref<const PokerPriceVO>& price) {
    // Anything but true, a missing field included, ends the purchase before the app store is
    // asked.
    if (!(answer["success"] == Value(true))) return onFailed();
    payment_->buy(std::make_shared<const PurchaseVO>(price->price, price->id, price->bundleId.value_or("")));
    emit(PAYMENT_STARTED);
}

void StoreSystem::onCheckPayment(const PaymentEvent& payment) {
    const Value& receipt = payment.info["receipt"];
    const Value sold = base::mapInText(receipt, "signedData");
    const auto product = base::text(sold, "productId"), order = base::text(sold, "orderId"),
               token = base::text(sold, "purchaseToken");
    if (!product || !order || !token) {
        logger_->errorch(CHANNEL, "A receipt cannot be read.");
        // An order of an earlier run has no purchase attached. Nobody waits for it, so there is no
        // failure to announce.
        return payment.purchaseVO ? onFailed() : void();
    }
    // Done before the log line and the request below, so that the token is registered before
    // anything could print it.
    Secrets::keep(*token);  // it is as good as money
    logger_->logch(CHANNEL, "Receipt for", *product);
    serverConnector_->googlePlayVerifyPurchase(
        *order, *product, *token,
        {.callback = on(this, &StoreSystem::onVerified).with(*product, receipt.write(), payment.purchaseVO)});
    // The player is not held longer than ten seconds; the check goes on without the popup.
    loop::after(10000, on(this, &StoreSystem::removeProcessingPopup));
}

// An order without a verdict stays open at the app store, which shows it again until there is one.
void StoreSystem::onVerified(const Value& answer, const std::string& productId, const std::string& receipt,
                             const Ref<const PurchaseVO>& purchase) {
    const Value& verdict = answer["response"]["result"];
    // Three outcomes: true is genuine, false is refused, and no flag at all means that the server
    // has not decided.
    if (!verdict.asFlag()) {
        logger_->errorch(CHANNEL, "No verdict on the receipt for", productId);
        payment_->repeatUnfinished();
        return purchase ? onFailed() : void();
    }
    const bool isGenuine = *verdict.asFlag();
    logger_->logch(CHANNEL, "The receipt for", productId, isGenuine ? "is genuine" : "was refused");
    // A refusal is a verdict too, so the order leaves the queue either way; left there, it would
    // be reported again.
    payment_->removePurchaseFromQueue(productId, receipt);
    if (!purchase) return;  // nobody waits for one of an earlier run
    // A genuine purchase is only tracked here. Its completion is announced by onPaid().
    isGenuine ? ktrAdapter_->trackPayment(purchase->price) : onFailed();
}

void StoreSystem::onFailed() {
    emit(PAYMENT_COMPLETED, false);
    removeProcessingPopup();
}

void StoreSystem::onPaid(const Ref<const ZrPaymentCompletePubActionVO>& action) {
    completePayment();
    const Value params = trackPaid(action->payload);
    if (action->payment_type == "chips" || action->payment_type == "packs") {
        // The action is const and has other readers, so the popup gets a copy, with the payload
        // that trackPaid() has extended.
        const auto completed = std::make_shared<ZrPaymentCompletePubActionVO>(*action);
        completed->payload = params;
        popupManager_->openPopup("buy-complete-popup", BuyCompletePopupParamsVO{completed});
    } else if (action->payment_type == "vip") joinClub(action->payload);
    takeStatusPoints(action->total_status_points);
}

void StoreSystem::completePayment() {
    emit(PAYMENT_COMPLETED, true);
    removeProcessingPopup();
    refreshPrices();
    emit(PAYMENT_SUCCESS_COMPLETED);
    tempModel_->hasBuyComplete = true;
}

// What analytics hear, and the popup that thanks him.
Value StoreSystem::trackPaid(const Value& sold) const {
    // A payload that is no map gives way to an empty one, so that the reason is still tracked.
    Value params = sold.isMap() ? sold.deepCopy() : Value::map();  // others read the same action
    params.set("reason", reason);
    params.merge(data);
    const auto session = inject<PokerModel>();
    if (const std::string manager = session->lastActiveManagerId(); !manager.empty())
        params.merge(session->lastTableParams()
                         .set("game_speed", session->getGameSpeedByManagerId(manager))
                         .set("players_count", session->getPlayersCountByManagerId(manager)));
    // A tracker that fails must not hold up what was bought.
    loop::Loop::current().guard([&] { Tracker::track("buy_transaction_complete", {}, params, Tracker::PURCHASE); });
    return params;
}

void StoreSystem::joinClub(const Value& sold) {
    const auto model = inject<DataModel>();
    model->vipLevel = base::integer(sold, "vipLevel");
    model->vipExpiration = base::real(sold, "vipExpiration");
    model->vipDailyBonus = base::real(sold, "vipDailyBonus");
    model->vipNextBonus = base::real(sold, "vipNextBonus");
    // Called once all four fields are set, so that the club works with the new level and expiry.
    inject<IVipClubSystem>()->onTimer();
    popupManager_->openPopup("vip-club-popup", VipClubPopupVO{"after_buy_" + reason});
}

void StoreSystem::takeStatusPoints(double total) {
    // NaN means that there is no total to take; the points stay as they are.
    if (std::isnan(total)) return;
    const auto status = inject<StatusInfoDataService>();
    // The flag has to be false while the points are assigned, for that is when the service learns
    // of the change. Afterwards it goes back to true, for points that come by play.
    status->setLevelUpReasonChangeStatus(false);
    inject<DataModel>()->statusPoints = total;
    status->setLevelUpReasonChangeStatus(true);
}

void StoreSystem::removeProcessingPopup() { popupManager_->removePopup(PROCESSING_PURCHASE); }

// Prices and the promotion among them.

void StoreSystem::refreshPrices() {
    emit(PRICES_EXPIRED);
    // Until onPrices() clears this, countDown() and getCurrentPromoVO() return null, so update()
    // neither ticks nor asks again.
    waitingActualPrices_ = true;
    serverConnector_->getActualPriceList({.callback = on(this, &StoreSystem::onPrices)});
}

void StoreSystem::onPrices() {
    // Cleared first, or the two calls below would find no promotion.
    waitingActualPrices_ = false;
    updatePromos();
    update();
    emit(PRICES_UPDATED);
}

void StoreSystem::update() {
    const auto promo = countDown();
    if (!promo) return;
    if (remaining_ < 0) return refreshExpired();
    // A promotion that still runs resets the pauses, so the next expiry is again answered at once.
    pause_ = nextRefresh_ = 0;
    emit(promo->name.value_or(""), remaining_);
}

// Twice at once, then after longer and longer pauses.
void StoreSystem::refreshExpired() {
    constexpr double FIRST_PAUSE = 2000, LONGEST_PAUSE = 60000;
    if (loop::now() < nextRefresh_) return;
    // Starting from 0, the gaps between requests are at least 0, 2, 4, 8, 16, 32 and then 60
    // seconds: the pause is used first and doubled afterwards.
    nextRefresh_ = loop::now() + pause_;
    pause_ = std::clamp(2 * pause_, FIRST_PAUSE, LONGEST_PAUSE);
    refreshPrices();
}

void StoreSystem::updatePromos() { checkPromo(true); }

void StoreSystem::checkPromo(bool announces) {
    const auto promo = countDown();
    // The cached promotion outlasts a time without one, so the same promotion is not announced
    // again when it returns.
    if (!promo) return;
    if (announces && !promo->equals(cachedPromo_.get())) emit(NEW_PROMO, promo->type.value_or(""));
    cachedPromo_ = promo;
}

// Looks at the clock. None: there is nothing to count down now.
Ref<const PromoVO> StoreSystem::countDown() {
    const auto& store = dataModel_->storeVO();
    if (waitingActualPrices_ || !store || !store->promoVO) return nullptr;
    const double end = store->promoVO->expires;
    // An end of 0 or less means no end, and infinity never falls below zero in update(). Otherwise
    // these are seconds: an end at 1000 with the server at 940 leaves 60.
    remaining_ = end <= 0 ? std::numeric_limits<double>::infinity() : end - serverTime_->getServerTime();
    return store->promoVO;
}

Ref<const PromoVO> StoreSystem::getCurrentPromoVO() const {
    const auto& store = dataModel_->storeVO();
    // The negated comparison turns away NaN as well as an expired time. The value is the one that
    // the last countDown() left.
    return waitingActualPrices_ || !store || !(remaining_ >= 0) ? nullptr : store->promoVO;
}

bool StoreSystem::isOffered(std::string_view popup) const {
    const auto promo = getCurrentPromoVO();
    return promo && promoPopupType(promo->type.value_or("")) == popup;
}

// The amount already contains the event's profit. Dividing takes it out, so that own and event
// profit add up instead of multiplying; the bonus then applies to the sum. An amount of 150 with
// an event of 0.5 is 100 at base, an own profit of 0.2 makes it 170, and a bonus of 0.1 makes it
// 187.
double totalAmount(const PokerPriceVO& price, double eventProfit) {
    const double amount = price.amount / (1 + eventProfit) * (1 + price.ownProfit + eventProfit);
    return roundTo(amount * (1 + price.bonus), 6);  // 1040000.0000000001 would read 1M
}

}  // namespace poker
