#include "poker/entry/buyin/BuyinMediator.h"

#include "poker/entry/buyin/BuyinView.h"

namespace poker {

Ref<BasePopupView> RebuyMediator::makeView() { return make<BuyinView>(); }

// The whole balance may be brought along; only what the player chooses himself are full big blinds.
void RebuyMediator::onBuyinChange() {
    controls_->sliderGroup->setStep(table_->bigBlind());
    refreshBuyin();
}

}  // namespace poker
