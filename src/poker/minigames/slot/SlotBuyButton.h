// Sells a pack of spins.
#pragma once

#include "poker/model/records/Prices.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

// Holds one price for its whole life, so a listener can read from the button which pack was
// pressed.
class SlotBuyButton : public kit::Button {
public:
    static constexpr double WIDTH = 83;  // design units

    explicit SlotBuyButton(Ref<const PokerPriceVO> price) : price_(std::move(price)) {}
    // Styled by its own class name beside the general Button.
    ClassNames styleClasses() const override { return {"SlotBuyButton", "Button"}; }
    const Ref<const PokerPriceVO>& pokerPriceVO() const { return price_; }

protected:
    void initialize() override;

private:
    const Ref<const PokerPriceVO> price_;
};

}  // namespace poker
