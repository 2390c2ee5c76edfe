// Buying in, in the classic design. It never tops the stack off, and saves nothing for other tables.
#pragma once

#include "poker/entry/buyin/BaseBuyinMediator.h"

namespace poker {

class RebuyMediator : public BaseBuyinMediator {
public:
    explicit RebuyMediator(const BuyinPopupParamsVO& params, const BuyinPurpose& purpose = REBUY)
        : BaseBuyinMediator(params, purpose) {}

protected:
    Ref<BasePopupView> makeView() override;
    void onBuyinChange() override;
};

struct BuyinMediator : RebuyMediator {
    explicit BuyinMediator(const BuyinPopupParamsVO& params) : RebuyMediator(params, BUYIN) {}
};

}  // namespace poker
