// Sells what fills the chest of an event, and opens the chest when it is full.
#pragma once

#include "poker/events/EventPopupMediator.h"
#include "poker/events/chest/GachaDailyEventView.h"
#include "poker/server/answers/FlashParamsService.h"
#include "poker/store/StoreSystem.h"

namespace poker {

class GachaDailyEventMediator : public PopupOf<GachaDailyEventView, EventPopupMediator> {
public:
    using PopupOf::PopupOf;

protected:
    void initialize() override;
    void refresh() override;
    bool staysForNextEvent() const override { return true; }

private:
    bool hasChest() const;  // that the player has not opened yet
    void openChestSoon();
    void showItems();
    void onEventUpdated();
    void onChestOpened();
    void buy(Ref<const PokerPriceVO> price);
    void onPaid() { view_->setEnabledBuyButtons(true); }
    void rememberChest();  // as it is before a purchase

    unsigned step_ = 0;  // that the view shows
    Inject<StoreSystem> storeSystem_;
    Inject<FlashParamsService> flashParams_;
};

}  // namespace poker
