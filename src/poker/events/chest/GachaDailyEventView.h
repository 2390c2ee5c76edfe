// Three things to buy, and the way that the player has come by buying.
#pragma once

#include "poker/events/EventPopupView.h"
#include "poker/events/chest/PurchaseItem.h"
#include "poker/events/missions/GachaPicturesItem.h"

namespace poker {

class GachaDailyEventView : public EventPopupView {
public:
    GachaDailyEventView() : EventPopupView({857, 585, {.x = -19.5, .width = 896, .height = 585}}) {}
    void showStep(bool needAnimation) { steps_->startLoad(needAnimation); }
    void setPriceVO(std::size_t index, const Ref<const PokerPriceVO>& price, const ChestBonus& bonus);
    void setEnabledBuyButtons(bool enabled);

protected:
    void build() override;
    bool isReady() const override { return EventPopupView::isReady() && steps_->isLoadPictureComplete(); }

private:
    std::array<Ref<PurchaseItem>, 3> items_;  // hidden until they have something to sell
    Ref<GachaPicturesItem> steps_;
};

}  // namespace poker
