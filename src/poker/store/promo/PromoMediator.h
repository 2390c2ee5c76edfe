// Runs the popups of the promotions, whatever they look like.
#pragma once

#include "poker/popups/PopupParams.h"
#include "poker/store/StoreSystem.h"
#include "poker/store/promo/PromoBaseView.h"

namespace poker {

// One popup: its id, its name in analytics, its design.
struct PromoPopup {
    std::string_view type, place;
    Ref<PromoBaseView> (*build)(const Ref<const PromoVO>&);
    std::span<const std::string_view> assets;
};
std::span<const PromoPopup> promoPopups();

class PromoMediator : public PopupOf<PromoBaseView> {
public:
    // None when there is nothing to offer: a promotion may end while its popup is on its way.
    static Ref<PromoMediator> open(const PromoPopup& popup, const PromoPopupParamsVO& params);
    PromoMediator(const PromoPopup& popup, PromoPopupParamsVO params, Ref<const PromoVO> promo)
        : popup_(popup), params_(std::move(params)), promo_(std::move(promo)) {}

protected:
    Ref<PromoBaseView> makeView() override { return popup_.build(promo_); }
    void initialize() override;
    void closeHandler() override;

private:
    void updateTime();
    void onBuy(const Ref<const PokerPriceVO>& price);
    void onPaymentCompleted() { view_->setContentEnabled(true); }

    const PromoPopup& popup_;
    const PromoPopupParamsVO params_;
    const Ref<const PromoVO> promo_;  // stays, whatever the store offers next
    bool hasTappedBuy_ = false;
    Inject<StoreSystem> storeSystem_;
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
