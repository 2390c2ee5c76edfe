// An offer of the cabinet: chips for every day, and what they cost.
#pragma once

#include "platform/display/Container.h"
#include "poker/model/records/Prices.h"

namespace poker {

class VipBuyComponent : public display::Container {
public:
    static constexpr std::string_view BUY_EVENT = "BUY_EVENT";  // bubbles; data: the price
    static constexpr double WIDTH = 210;

    explicit VipBuyComponent(Ref<const PokerPriceVO> price) : price_(std::move(price)) {}
    void init() override;

private:
    const Ref<const PokerPriceVO> price_;
};

// "Buy $4.99"
std::string buyText(const PokerPriceVO& price);

}  // namespace poker
