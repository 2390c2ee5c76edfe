// Buying in, in the classic design. It never tops the stack off, and saves nothing for other tables.
#pragma once

#include "poker/entry/buyin/BuyinView.h"

namespace poker {

class RebuyMediator : public PopupOf<BuyinView, BaseBuyinMediator> {
public:
    using PopupOf::PopupOf;

protected:
    void onBuyinChange() override;
};

struct BuyinMediator : RebuyMediator {
    explicit BuyinMediator(const BuyinPopupParamsVO& params) : RebuyMediator(params, BUYIN) {}
};

}  // namespace poker
