/*
 * Registers the payment service and the store system with the injector, then hands over the
 * definitions of the store's popups in one call. Three popups are written out; the promotions come
 * from promoPopups(), one definition for each entry, and share a builder that differs by the entry
 * it holds.
 */
#include "poker/store/WireStore.h"

#include "poker/popups/PopupDefinitions.h"
#include "poker/store/StoreSystem.h"
#include "poker/store/complete/BuyCompleteMediator.h"
#include "poker/store/freechips/FreeChipsMediator.h"
#include "poker/store/menu/BuyChipsMediator.h"
#include "poker/store/promo/PromoMediator.h"

namespace poker {

void wireStore(Injector& injector) {
    injector.map<MobilePaymentService>();
    injector.map<StoreSystem>();

    constexpr double DARK = 0.9;
    const auto listOf = [](const auto& ids) { return std::vector<std::string_view>(ids.begin(), ids.end()); };
    std::vector<PopupDefinition> popups{
        {.type = "buy-chips-popup", .build = told<BuyChipsMediator, BuyChipsPopupParamsVO>, .overlay = DARK},
        {.type = "buy-complete-popup",
         .build = told<BuyCompleteMediator, BuyCompletePopupParamsVO>,
         .overlay = DARK,
         .assets = listOf(BuyCompleteView::ASSETS)},
        {.type = "free-chips", .build = plain<FreeChipsMediator>},
    };
    // The builder runs when a popup is opened, after this loop has ended, and holds its entry by
    // reference. The entries of promoPopups() therefore have to live as long as the definitions.
    for (const PromoPopup& promo : promoPopups())
        popups.push_back({.type = std::string(promo.type),
                          .build =
                              [&promo](const PopupOpening& opening) {
                                  return PromoMediator::open(promo, opening.params.as<PromoPopupParamsVO>());
                              },
                          .overlay = DARK,
                          .assets = listOf(promo.assets)});
    definePopups(injector, std::move(popups));
}

}  // namespace poker
