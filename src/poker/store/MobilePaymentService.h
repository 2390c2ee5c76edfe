// Buys at the app store. It decides nothing: what it reports has to be checked by the server.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Injector.h"
#include "platform/loop/Loop.h"
#include "poker/core/FlashVars.h"
#include "poker/model/records/Record.h"
#include "poker/tracking/ILoggerService.h"

namespace poker {

struct PurchaseVO {
    double price = UNSET;  // US dollars
    Text code;             // of the price
    std::string bundleId;  // of the app store
};

struct PaymentEvent : Event {
    static constexpr std::string_view CHECK_PAYMENT = "checkPayment", FAILED = "failed", CANCELED = "canceled";

    PaymentEvent(std::string_view name, Ref<const PurchaseVO> purchase, Value result = nullptr)
        : Event(name), purchaseVO(std::move(purchase)), info(std::move(result)) {}
    const Ref<const PurchaseVO> purchaseVO;  // none for one that an earlier run left unfinished
    const Value info;                        // with its "receipt"
};

class MobilePaymentService : public EventDispatcher {
public:
    void initialize();  // again at each login: unfinished purchases are reported a second later
    void buy(const Ref<const PurchaseVO>& purchase);
    void removePurchaseFromQueue(std::string_view productId, std::string_view receipt = {});
    void repeatUnfinished();  // they are reported again every half a minute, until there are none

private:
    void report(std::string_view event, const Ref<const PurchaseVO>& purchase, const Value& info = nullptr);
    void onBought(const std::string& text);
    void onError(const std::string& reason);
    void onRestored(const std::string& text);
    void onEnabled(const std::string& text);

    Ref<const PurchaseVO> purchaseVO_;
    loop::Timer repeats_;
    bool isInitialized_ = false;
    Inject<FlashVars> flashVars_;
    Inject<ILoggerService> logger_;
};

}  // namespace poker
