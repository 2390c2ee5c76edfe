// The store's popups, each on a screen of its own, with the local backend's catalogue.
#include "PopupPages.h"
#include "poker/popups/PopupTypes.h"
#include "poker/store/complete/BuyCompleteMediator.h"
#include "poker/store/freechips/FreeChipsMediator.h"
#include "poker/store/menu/BuyChipsMediator.h"
#include "poker/store/promo/PromoMediator.h"

namespace {

using namespace poker;

void startStore(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting, [](const Value& login) {
        // Setting a field on these copies changes the login data themselves, which is why a
        // constant reference is enough here. The first and the third free chips entries must
        // exist.
        Value connected = login["freeChips"][0], invited = login["freeChips"][2];  // they share their content
        connected.set("complete", true);
        invited.set("current_progress", 2);
    });
    // Set after the login data have been processed, so that they cannot overwrite it.
    inject<DataModel>()->statusPoints = 3500;
}

// The views point into string literals, which last as long as the program, so nothing is copied.
struct Offer {
    std::string_view type;
    std::vector<std::string_view> prices;
};
const Offer OFFERS[] = {{"welcome_offer", {"1101", "1102", "1103"}},
                        {"welcome_sale_x2", {"1111"}},
                        {"welcome_sale_x3", {"1112"}},
                        {"welcome_sale_x5", {"1113"}},
                        {"whale_chips", {"1121"}},
                        {"whale_spins_and_chips", {"1131"}},
                        {"super_sale", {"1123"}}};

// Puts the offer into the model, lets the store system take it up and then opens the popup that
// belongs to its type. The login data must be loaded, as the prices are looked up in the model.
Ref<PopupMediator> promo(const Offer& offer) {
    const auto model = inject<DataModel>();
    const auto promo = std::make_shared<PromoVO>();
    promo->type = promo->name = std::string(offer.type);
    // 7384 seconds after the server time of 1000: 2 hours, 3 minutes and 4 seconds to go.
    promo->expires = 1000 + 7384;
    for (const auto id : offer.prices) promo->priceVOs.push_back(model->getPriceVO(std::stoi(std::string(id))));
    // Overwritten by each offer in turn, so after the whole list it holds the last one,
    // super_sale.
    model->superSalePromoVO = promo;
    model->addPromo(promo);
    inject<StoreSystem>()->updatePromos();
    const std::string type = promoPopupType(offer.type);
    // The type must be among the known promo popups, for the result of the search is dereferenced
    // directly.
    return PromoMediator::open(*std::ranges::find(promoPopups(), type, &PromoPopup::type), {"login"});
}

// On a holiday the menu has a picture of its own, a splash and more chips.
Ref<PopupMediator> holidayMenu() {
    // The look and the event stay in the shared model, so this menu has a picture to itself and
    // does not affect the ordinary one. Both are set before the mediator is made.
    const auto model = inject<DataModel>();
    const auto look = std::make_shared<CustomizationVO>();
    look->customBuyMenuId = "wanted", look->buyMenuLabel = true, look->buyMenuLabelId = "";
    model->customizationVO = look;
    const auto event = std::make_shared<DailyEventVO>();
    event->profit = 20, event->statusProfit = 50;
    model->dailyEventVO = event;
    return make<BuyChipsMediator>(BuyChipsPopupParamsVO{true, "auto_login"});
}

Ref<PopupMediator> complete() {
    const auto action = std::make_shared<ZrPaymentCompletePubActionVO>();
    action->payload = Value::map({{"get_chips", 2500000}});
    action->got_status_points = 500;
    return make<BuyCompleteMediator>(BuyCompletePopupParamsVO{action});
}

Ref<display::DisplayObject> drawStore(const pictures::Setting& setting) {
    startStore(setting);
    // The menu is made before any promo is added to the model; the seven offers follow, which
    // makes ten popups.
    std::vector<Ref<PopupMediator>> popups{make<BuyChipsMediator>(BuyChipsPopupParamsVO{true, "auto_login"}),
                                           complete(), make<FreeChipsMediator>()};
    for (const Offer& offer : OFFERS) popups.push_back(promo(offer));
    return pictures::pagesOf(setting, popups);
}

Ref<display::DisplayObject> drawHoliday(const pictures::Setting& setting) {
    startStore(setting);
    return pictures::pagesOf(setting, {holidayMenu()});
}

const pictures::Picture STORE{"store", drawStore}, HOLIDAY{"store-holiday", drawHoliday};

}  // namespace
