#include "poker/entry/buyin/BuyinMediator.h"

#include "poker/entry/buyin/BuyinView.h"

namespace poker {

RebuyMediator::RebuyMediator(const BuyinPopupParamsVO& params, const BuyinPurpose& purpose)
    : BaseBuyinMediator(make<BuyinView>(), purpose, params) {}

// The whole balance may be brought along; only what the player chooses himself are full big blinds.
void RebuyMediator::onBuyinChange() {
    controls_->sliderGroup->setStep(table_->bigBlind());
    refreshBuyin();
}

}  // namespace poker
