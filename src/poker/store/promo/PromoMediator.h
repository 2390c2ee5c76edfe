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

class PromoMediator : public PopupMediator {
public:
    PromoMediator(const PromoPopup& popup, PromoPopupParamsVO params) : popup_(popup), params_(std::move(params)) {}
    void init() override;
    void free() override;

protected:
    void initialize() override;
    void closeHandler() override;

private:
    bool isSuperSale() const;
    void updateTime();
    void onBuy(const Ref<const PokerPriceVO>& price);
    void onPaymentCompleted() { view_->setContentEnabled(true); }

    const PromoPopup& popup_;
    const PromoPopupParamsVO params_;
    Ref<const PromoVO> promo_;  // stays, whatever the store offers next
    Ref<PromoBaseView> view_;   // none when there is nothing to offer
    bool hasTappedBuy_ = false;
    Inject<StoreSystem> storeSystem_;
    Inject<IDataModelReader> dataModel_;
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
