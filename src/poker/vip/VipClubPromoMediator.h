// Sells a membership in the VIP club.
#pragma once

#include "poker/model/IVipClubSystem.h"
#include "poker/popups/PopupParams.h"
#include "poker/store/StoreSystem.h"
#include "poker/vip/VipClubPromoView.h"

namespace poker {

class VipClubPromoMediator : public PopupMediator {
public:
    explicit VipClubPromoMediator(const VipClubPopupVO& params) : reason_(params.reason) {}
    void init() override;
    void free() override;

protected:
    void initialize() override;

private:
    void onBuy();
    void onPaymentCompleted() { view_->buyButton->setEnabled(true); }
    void track(std::string_view event) const;

    const std::string reason_;
    const Ref<const PokerPriceVO> price_ = inject<IVipClubSystem>()->currentPriceVO();
    const Ref<VipClubPromoView> view_ = make<VipClubPromoView>(price_);
    Inject<StoreSystem> storeSystem_;
};

}  // namespace poker
