// The store and its popups on a stage, with something to sell.
#pragma once

#include "poker/popups/PopupWorld.h"
#include "poker/store/StoreSystem.h"

namespace poker {

// Base for tests that need a working store but no real popups. The members with initializers exist
// before the constructor body runs, which maps the popup log and only then asks the injector for
// the store, so that the store can be given the log.
struct StoreWorld : PopupWorld {
    // Writes down what opens and why.
    struct Popups : PopupManager {
        // The entry has the form "type:reason ". Both kinds of parameters are asked for their
        // reason and the results joined, so the log does not tell which kind was passed. The
        // caller gets a null popup.
        Ref<Popup> openPopup(std::string_view type, const Any& params) override {
            opened += std::string(type) + ":" + params.as<BuyChipsPopupParamsVO>().reason +
                      params.as<PromoPopupParamsVO>().reason + " ";
            return nullptr;
        }
        void removePopup(std::string_view type) override { opened += "-" + std::string(type) + " "; }
        // Hands out the log and empties it in one step, so the next read starts from here.
        std::string read() { return std::exchange(opened, {}); }
        std::string opened;
    };

    explicit StoreWorld(std::string_view locale = "en") : PopupWorld(locale) {
        injector->map<PopupManager>(popups);
        inject<ITrackingService>()->add(diary);
        store = inject<StoreSystem>();
    }

    static Ref<PokerPriceVO> price(int id, double dollars, double amount) {
        const auto price = std::make_shared<PokerPriceVO>();
        price->id = std::to_string(id), price->price = dollars;
        price->product = "chips", price->amount = amount, price->inMenu = true;
        price->statusPoints = 10;
        return price;
    }
    static Ref<PromoVO> promo(std::string_view type, double expires, Records<PokerPriceVO> prices = {}) {
        const auto promo = std::make_shared<PromoVO>();
        promo->type = std::string(type), promo->name = "night", promo->expires = expires;
        // A promotion never goes without a price: an empty list is replaced by one of 100 chips
        // for 4.99.
        promo->priceVOs = prices.empty() ? Records<PokerPriceVO>{price(7, 4.99, 100)} : std::move(prices);
        return promo;
    }
    void sell(const Records<PokerPriceVO>& prices, const Ref<const PromoVO>& promo = nullptr) {
        // The model must hold the new prices before updatePromos makes the store look at them.
        model->storeVO = std::make_shared<const StoreVO>(prices, promo);
        store->updatePromos();
    }

    Ref<Popups> popups = make<Popups>();
    Ref<ModelDiary> diary = make<ModelDiary>();
    Ref<StoreSystem> store;
};

// What stands on a view, in drawing order.
inline std::string textsOf(const display::Container& view) {
    // Climbs from the object to the view, and one hidden ancestor is enough to leave the text out.
    // The view's own visibility does not count, so a hidden view still lists its texts.
    const auto isSeen = [&](const display::DisplayObject* object) {
        for (; object && object != &view; object = object->parent())
            if (!object->visible()) return false;
        return true;
    };
    std::string all;
    for (const auto& object : view.descendants()) {
        const auto label = std::dynamic_pointer_cast<kit::Label>(object);
        const auto button = std::dynamic_pointer_cast<kit::Button>(object);
        const std::string text = label ? label->text() : button ? button->label() : "";
        if (!text.empty() && isSeen(object.get())) all += text + "|";
    }
    return all;
}

}  // namespace poker
