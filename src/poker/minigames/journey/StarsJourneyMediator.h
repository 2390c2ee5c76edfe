// Follows the journey's missions and sells their skipping.
#pragma once

#include "poker/minigames/journey/StarsJourneyView.h"
#include "poker/popups/PopupMediator.h"
#include "poker/store/StoreSystem.h"

namespace poker {

// Remembers the price last shown, so a skip buys at that price, and lets one purchase run at a
// time.
class StarsJourneyMediator : public PopupOf<StarsJourneyView> {
protected:
    void initialize() override;

private:
    void update();
    void skip();
    void onPaid() { isBuying_ = false; }

    // Null when the present mission has no price for skipping.
    Ref<const PokerPriceVO> skipPrice_;
    bool isBuying_ = false;
    Inject<IDataModelReader> dataModel_;
    Inject<StoreSystem> storeSystem_;
};

}  // namespace poker
