// A card of the welcome offer.
#pragma once

#include "platform/display/Container.h"
#include "poker/model/records/Prices.h"

namespace poker {

// A tap anywhere on it buys.
class PromoWelcomeOfferPriceItem : public display::Container {
public:
    explicit PromoWelcomeOfferPriceItem(Ref<const PokerPriceVO> price) : price_(std::move(price)) {}
    void init() override;

private:
    void addBadge();

    const Ref<const PokerPriceVO> price_;
};

}  // namespace poker
