// What others ask of the store. This one sells nothing.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "poker/model/records/Store.h"

namespace poker {

struct IStoreSystem : EventDispatcher {
    static constexpr std::string_view NEW_PROMO = "newPromo";
    static constexpr std::string_view PRICES_UPDATED = "pricesUpdated";
    // Runs now. At each tick of its time comes an event with its name.
    virtual Ref<const PromoVO> getCurrentPromoVO() const { return nullptr; }
    bool hasPromoVO() const { return getCurrentPromoVO() != nullptr; }
    virtual double remaining() const { return 0; }  // seconds; infinite without an end
    virtual bool waitingActualPrices() const { return false; }

    virtual void initialize() {}  // after each login
    virtual void update() {}      // once a second
    virtual void updatePromos() {}
    virtual void completePayment() {}
    virtual void buy(const Ref<const PokerPriceVO>& /*price*/, const std::string& /*reason*/, const Value& /*data*/) {}

    std::string reason;  // why the last purchase was offered
    Value data;          // what its analytics add
};

}  // namespace poker
