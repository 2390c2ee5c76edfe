// Sells everything that costs money, and keeps the clock of the promotion that runs.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/model/TempModel.h"
#include "poker/popups/PopupManager.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/store/MobilePaymentService.h"
#include "poker/tracking/KtrAdapter.h"

namespace poker {

struct ZrPaymentCompletePubActionVO;

// At each tick of a promotion's time comes an event with its name and the seconds that are left.
namespace StoreSystemEventType {
inline constexpr std::string_view PAYMENT_STARTED = "paymentStarted";
inline constexpr std::string_view PAYMENT_COMPLETED = "paymentCompleted";  // whether it was sold
inline constexpr std::string_view PAYMENT_SUCCESS_COMPLETED = "paymentSuccessCompleted";
inline constexpr std::string_view PRICES_EXPIRED = "pricesExpired";
inline constexpr std::string_view PRICES_UPDATED = "pricesUpdated";
inline constexpr std::string_view NEW_PROMO = "newPromo";  // its type
}  // namespace StoreSystemEventType

class StoreSystem : public EventDispatcher {
public:
    void initialize();  // at each login
    void update();      // each second of the server's clock

    // From the server's consent to the app store, and back to the server with the receipt. What was bought arrives
    // over the game link.
    virtual void buy(const Ref<const PokerPriceVO>& price, const std::string& reason, const Value& data = {});
    void onPaid(const Ref<const ZrPaymentCompletePubActionVO>& action);  // the game server has credited it
    void completePayment();

    void updatePromos();                                   // a promotion was added
    virtual Ref<const PromoVO> getCurrentPromoVO() const;  // none while prices are refreshed, and after its end
    bool isOffered(std::string_view popup) const;          // the promotion that runs belongs to this popup
    const Ref<const PromoVO>& cachedPromo() const { return cachedPromo_; }  // seen last
    virtual double remaining() const { return remaining_; }                 // seconds; infinite without an end
    virtual bool waitingActualPrices() const { return waitingActualPrices_; }

    const Ref<const PokerPriceVO>& wanted() const { return wanted_; }  // by the last purchase
    std::string reason;                                                // why it was offered
    Value data;                                                        // what its analytics add

private:
    void onSelected(const Value& answer, const Ref<const PokerPriceVO>& price);
    void onCheckPayment(const PaymentEvent& payment);
    void onVerified(const Value& answer, const std::string& productId, const std::string& receipt,
                    const Ref<const PurchaseVO>& purchase);
    void onFailed();
    void removeProcessingPopup();
    Value trackPaid(const Value& sold) const;
    void joinClub(const Value& sold);
    void takeStatusPoints(double total);

    void refreshPrices();
    void refreshExpired();
    void onPrices();
    void checkPromo(bool announces);
    Ref<const PromoVO> countDown();

    Ref<const PokerPriceVO> wanted_;
    bool waitingActualPrices_ = false;
    double remaining_ = UNSET;
    double pause_ = 0, nextRefresh_ = 0;  // milliseconds: while the server still lists what is over
    Ref<const PromoVO> cachedPromo_;
    Inject<MobilePaymentService> payment_;
    Inject<IServerTimeModel> serverTime_;
    Inject<ServerConnector> serverConnector_;
    Inject<IDataModelReader> dataModel_;
    Inject<PopupManager> popupManager_;
    Inject<ILoggerService> logger_;
    Inject<TempModel> tempModel_;
    Inject<KtrAdapter> ktrAdapter_;
};

// What an offer brings with every bonus. An event raises all of them by a share, which its amount holds already.
double totalAmount(const PokerPriceVO& price, double eventProfit);

}  // namespace poker
