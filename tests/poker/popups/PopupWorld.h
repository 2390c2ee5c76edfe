// The popups of all features on a stage, with a server that agrees to everything.
#pragma once

#include "GameWorld.h"
#include "poker/core/WireCore.h"
#include "poker/model/IVipClubSystem.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/server/ServerWorld.h"
#include "poker/store/StoreSystem.h"
#include "poker/table/WireTable.h"
#include "poker/tracking/WireTracking.h"

namespace poker {

// Adds the game's wiring to GameWorld and replaces its edges with fakes: the popup manager writes
// down instead of opening, and requests to poker.invalid go to server. A test fills the model,
// brings up a mediator with open(), then reads popups, server and diary.
struct PopupWorld : GameWorld {
    // Writes down what opens, with the reason where there is one.
    struct Popups : PopupManager {
        Ref<Popup> openPopup(std::string_view type, const Any& params) override {
            // Both types are tried, and the one that params does not hold adds an empty reason.
            // Reason btn_click_menu gives "buy-chips-popup:btn_click_menu ", no reason gives just
            // the type and a space.
            const std::string reason =
                params.as<BuyChipsPopupParamsVO>().reason + params.as<PromoPopupParamsVO>().reason;
            opened += std::string(type) + (reason.empty() ? "" : ":") + reason + " ";
            last = params;
            return nullptr;
        }
        void removePopup(std::string_view type) override { opened += "-" + std::string(type) + " "; }
        // Hands over the list and empties it, so the next read tells what came in between. Reading
        // opened directly leaves it as it is.
        std::string read() { return std::exchange(opened, {}); }
        std::string opened;
        Any last;
    };
    struct Club : IVipClubSystem {
        bool isActive() const override { return active; }
        void setActive(bool isActive) {
            // The flag changes before the event, so that listeners asking isActive() get the new
            // state. Setting active directly tells nobody.
            active = isActive;
            emit(CHANGE_VIP_STATE_EVENT);
        }
        bool active = false;
    };

    explicit PopupWorld(std::string_view locale = "en") : GameWorld(locale) {
        wireCore(*injector, make<FlashVars>(Value::map({{"server_main", "http://poker.invalid/"}})));
        injector->map<IVeltoStorage, MemoryStorage>();
        injector->map<ISoundManager>(sounds);
        wireTracking(*injector);
        wireModel(*injector);
        wireServer(*injector, Value::map());
        wireTable(*injector);
        injector->map<PopupManager>(popups);
        inject<ITrackingService>()->add(diary);
        Tracker::init([] { return "lobby"; });
        net::serve("poker.invalid", server);
        model = inject<DataModel>();
        store = inject<StoreSystem>();
        // A known time that tests count from: a bonus due at 4599 is 3599 seconds away and shows
        // as 59:59.
        inject<IServerTimeModel>()->setServerTime(1000);
    }
    void TearDown() override { expectNoKeys(); }
    // Tracker is static and outlives the world, so the callback given in the constructor is
    // replaced by an empty one.
    ~PopupWorld() override { Tracker::init({}); }

    // A popup that has arrived. The diary hears it close.
    template <class Mediator, class... Args> Ref<Mediator> open(const Args&... args) {
        const auto mediator = make<Mediator>(args...);
        // Keeps the mediator alive until the world goes, even when a test drops the returned
        // reference.
        opened.push_back(mediator);
        diary->listen(*mediator, PopupMediator::HIDE_VIEW);
        stage->addChild(mediator->view());
        advance(20);
        // Ends the opening without waiting for the show animation. The cast gives null for any
        // other kind of view, so open() is meant for mediators whose view is a BasePopupView.
        std::dynamic_pointer_cast<BasePopupView>(mediator->view())->completeInitialization();
        advance(20);
        return mediator;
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
        // A promo made without prices gets a single pack, id "7" with 100 chips for 4.99.
        promo->priceVOs = prices.empty() ? Records<PokerPriceVO>{price(7, 4.99, 100)} : std::move(prices);
        return promo;
    }
    void sell(const Records<PokerPriceVO>& prices, const Ref<const PromoVO>& promo = nullptr) {
        // Replaces the whole store, earlier prices included. updatePromos() comes afterwards so
        // that it works on the new prices.
        model->storeVO = std::make_shared<const StoreVO>(prices, promo);
        store->updatePromos();
    }

    std::vector<Ref<PopupMediator>> opened;
    Ref<Popups> popups = make<Popups>();
    Ref<HttpServer> server = make<HttpServer>();
    Ref<ModelDiary> diary = make<ModelDiary>();
    Ref<DataModel> model;
    Ref<StoreSystem> store;
};

}  // namespace poker
