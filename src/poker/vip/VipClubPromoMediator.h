// Sells a membership in the VIP club.
#pragma once

#include "poker/model/IVipClubSystem.h"
#include "poker/popups/PopupParams.h"
#include "poker/store/StoreSystem.h"
#include "poker/vip/VipClubPromoView.h"

namespace poker {

// Only while a membership is on sale.
class VipClubPromoMediator : public PopupOf<VipClubPromoView> {
public:
    explicit VipClubPromoMediator(const VipClubPopupVO& params) : reason_(params.reason) {}

protected:
    Ref<VipClubPromoView> makeView() override { return make<VipClubPromoView>(price_); }
    void initialize() override;

private:
    void onBuy();
    void onPaymentCompleted() { view_->buyButton->setEnabled(true); }
    void track(std::string_view event) const;

    const std::string reason_;
    const Ref<const PokerPriceVO> price_ = inject<IVipClubSystem>()->currentPriceVO();
    Inject<StoreSystem> storeSystem_;
};

}  // namespace poker
