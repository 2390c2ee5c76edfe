#include "poker/entry/buyin/BuyinMediator.h"

namespace poker {

// The whole balance may be brought along; only what the player chooses himself are full big blinds.
void RebuyMediator::onBuyinChange() {
    controls_->sliderGroup->setStep(table_->bigBlind());
    refreshBuyin();
}

}  // namespace poker
