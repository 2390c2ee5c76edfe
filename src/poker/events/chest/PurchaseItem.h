// One of the things that an event sells: it fills the chest too.
#pragma once

#include "poker/events/chest/BonusChipsPurchaseItem.h"
#include "poker/model/records/Prices.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

class PurchaseItem : public display::Container {
public:
    static constexpr std::string_view PRESS_BUTTON_EVENT = "PRESS_BUTTON_EVENT";  // bubbles: the price
    static constexpr double WIDTH = 260;

    void init() override;
    void setPokerPriceVO(const Ref<const PokerPriceVO>& price, const ChestBonus& bonus);

    const Ref<MButton> buyButton = make<MButton>();

private:
    void onTap() { bubble(PRESS_BUTTON_EVENT, price_); }

    Ref<const PokerPriceVO> price_;
    const Ref<BonusChipsPurchaseItem> bonus_ = make<BonusChipsPurchaseItem>();
    Ref<MLabel> amount_, points_;
};

}  // namespace poker
