/*
 * Hands purchases to the device's billing and turns its text events into PaymentEvents. buy()
 * remembers the purchase, and the success or error that follows is reported together with it.
 * Unfinished purchases come from restore() and are reported for checking with no purchase
 * attached.
 */
#include "poker/store/MobilePaymentService.h"

#include "platform/device/Billing.h"

namespace poker {

void MobilePaymentService::initialize() {
    device::Billing& billing = device::Billing::current();
    if (!billing.isSupported()) return;
    billing.addEventListener(device::PURCHASE_SUCCESS, on(this, &MobilePaymentService::onBought));
    billing.addEventListener(device::PURCHASE_ERROR, on(this, &MobilePaymentService::onError));
    billing.addEventListener(device::RESTORE_INFORMATION, on(this, &MobilePaymentService::onRestored));
    for (const std::string_view event : {device::PURCHASE_ENABLED, device::PURCHASE_DISABLED})
        billing.addEventListener(event, on(this, &MobilePaymentService::onEnabled));
    // Started after the listeners are in place, so that nothing it reports at once is missed.
    billing.initialize(flashVars_->text("google_play_key"), false);
    loop::after(1000, on(&billing, &device::Billing::restore));
    isInitialized_ = true;
}

void MobilePaymentService::buy(const Ref<const PurchaseVO>& purchase) {
    // The billing events bring only a text, so onBought() and onError() take the purchase from
    // here. The next buy() replaces it.
    purchaseVO_ = purchase;
    logger_->log("MobilePaymentService.buy", purchase->code.value_or(""), purchase->bundleId);
    if (isInitialized_) return device::Billing::current().purchase(purchase->bundleId);
    logger_->error("MobilePaymentService.buy => purchase service not supported");
    // Reported even without billing, since the store keeps its processing popup open until it
    // hears of an end.
    report(PaymentEvent::FAILED, purchase);
}

void MobilePaymentService::removePurchaseFromQueue(std::string_view productId, std::string_view receipt) {
    device::Billing::current().remove(productId, receipt);
}

void MobilePaymentService::repeatUnfinished() {
    constexpr double PAUSE = 30000;
    // A series already running is left as it is; starting it again would put off the next restore.
    if (!repeats_.running()) repeats_.every(PAUSE, on(&device::Billing::current(), &device::Billing::restore));
}

void MobilePaymentService::report(std::string_view event, const Ref<const PurchaseVO>& purchase, const Value& info) {
    PaymentEvent payment(event, purchase, info);
    dispatchEvent(payment);
}

// Results are never logged whole: their tokens are as good as money.
void MobilePaymentService::onBought(const std::string& text) {
    const auto result = Value::tryParse(text);
    if (!result) return logger_->error("The app store's report of a purchase is no JSON.");
    report(PaymentEvent::CHECK_PAYMENT, purchaseVO_, *result);
}

// A cancelled purchase is reported as FAILED as well; only the log tells the two apart.
void MobilePaymentService::onError(const std::string& reason) {
    if (reason == "cancelled") logger_->log("The player has changed his mind.");
    else logger_->error("The app store sold nothing:", reason);
    report(PaymentEvent::FAILED, purchaseVO_);
}

void MobilePaymentService::onRestored(const std::string& text) {
    // A text that cannot be parsed becomes an empty value without a list, so it ends in the same
    // error as a missing list.
    const Value purchases = Value::tryParse(text).value_or(Value())["purchases"];
    if (!purchases.isList()) return logger_->error("The app store's list of unfinished purchases cannot be read.");
    // Only a readable, empty list ends the repeats; after an unreadable one they go on.
    if (purchases.items().empty()) repeats_.cancel();
    for (const Value& purchase : purchases.items()) report(PaymentEvent::CHECK_PAYMENT, nullptr, purchase);
}

void MobilePaymentService::onEnabled(const std::string& text) { logger_->log("Billing:", text); }

}  // namespace poker
