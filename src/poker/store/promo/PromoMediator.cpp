/*
 * Opens a promotion's popup, keeps its clock running and hands taps on the offer to the store.
 * POPUPS ties each type to its place in tracking, the function that makes its view and its assets.
 * For such an entry, open finds the promotion and gives up if it has nothing to sell; initialize
 * then connects the store's events and the view's BUY event to the handlers.
 */
#include "poker/store/promo/PromoMediator.h"

#include "poker/model/records/PriceUtil.h"
#include "poker/store/promo/PromoSuperSaleView.h"
#include "poker/store/promo/PromoWelcomeOfferView.h"
#include "poker/store/promo/PromoWelcomeSaleView.h"
#include "poker/store/promo/PromoWhaleChipsAndSpinsView.h"
#include "poker/store/promo/PromoWhaleChipsView.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view SUPER_SALE = "super-sale-popup";

// Each view type yields a function with the same signature, so the table can hold them side by
// side.
template <class View> Ref<PromoBaseView> show(const Ref<const PromoVO>& promo) { return make<View>(promo); }

// The sales are named constants with a fixed address because multiply takes them by reference as
// template arguments.
constexpr WelcomeSale X2{2, "popups/promo-welcome-sale/2", "promo_welcome_sale_x2_benefits"};
constexpr WelcomeSale X3{3, "popups/promo-welcome-sale/3", "promo_welcome_sale_x3_benefits"};
constexpr WelcomeSale X5{5, "popups/promo-welcome-sale/5", "promo_welcome_sale_x5_benefits"};
// With the sale as a template argument, multiply<X2> needs just the promotion, like show, and fits
// the same column of the table.
template <const WelcomeSale& SALE> Ref<PromoBaseView> multiply(const Ref<const PromoVO>& promo) {
    return make<PromoWelcomeSaleView>(promo, SALE);
}

using Chips = PromoWhaleChipsView;
using Pack = PromoWhaleChipsAndSpinsView;
using Offer = PromoWelcomeOfferView;
using Sale = PromoWelcomeSaleView;
using SuperSale = PromoSuperSaleView;

// Types may share a design and still be told apart in tracking: paid-chips-popup and
// whale-chips-popup make the same view but have different places.
const PromoPopup POPUPS[] = {
    {"whale-chips-popup", "whale_chips_popup", show<Chips>, Chips::ASSETS},
    {"whale-chips-and-spins-popup", "whale_spins_and_chips_popup", show<Pack>, Pack::ASSETS},
    {"welcome-offer-popup", "welcome_offer_popup", show<Offer>, Offer::ASSETS},
    {"welcome-sale-x2-popup", "welcome_sale_x2_popup", multiply<X2>, Sale::ASSETS},
    {"welcome-sale-x3-popup", "welcome_sale_x3_popup", multiply<X3>, Sale::ASSETS},
    {"welcome-sale-x5-popup", "welcome_sale_x5_popup", multiply<X5>, Sale::ASSETS},
    {"paid-chips-popup", "paid_chips_popup", show<Chips>, Chips::ASSETS},
    {"paid-pack-popup", "paid_pack_popup", show<Pack>, Pack::ASSETS},
    {SUPER_SALE, "super_sale_popup", show<SuperSale>, SuperSale::ASSETS},
};

}  // namespace

std::span<const PromoPopup> promoPopups() { return POPUPS; }

Ref<PromoMediator> PromoMediator::open(const PromoPopup& popup, const PromoPopupParamsVO& params) {
    // The super sale has its own promotion in the data model; the other types show the store's
    // current one.
    const auto promo = popup.type == SUPER_SALE ? inject<IDataModelReader>()->superSalePromoVO()
                                                : inject<StoreSystem>()->getCurrentPromoVO();
    // The view takes the first regular offer as soon as it is made, so a promotion without one
    // must stop here. The caller gets null and has to test for it.
    if (!promo || PriceUtil::getPriceVOs(promo->priceVOs, PriceSubtype::DEFAULT).empty()) return nullptr;
    return make<PromoMediator>(popup, params, promo);
}

void PromoMediator::initialize() {
    PopupOf::initialize();
    // The promotion's name serves as the type of the event that moves the clock.
    storeSystem_->addEventListener(promo_->name.value_or(""), on(this, &PromoMediator::updateTime));
    storeSystem_->addEventListener(StoreSystemEventType::PAYMENT_COMPLETED,
                                   on(this, &PromoMediator::onPaymentCompleted));
    storeSystem_->addEventListener(StoreSystemEventType::PAYMENT_SUCCESS_COMPLETED,
                                   on(this, &PromoMediator::hideNotify));
    view_->addEventListener(PromoBaseView::BUY, on(this, &PromoMediator::onBuy));
    // Sets the clock at once instead of at the first event. The super sale is left out, as its
    // promotion isn't the store's current one: a remaining time of 0 there would hide the popup
    // straight away.
    if (popup_.type != SUPER_SALE) updateTime();
}

// A remaining time of 0 or less ends the popup, so the clock gets positive values only.
void PromoMediator::updateTime() {
    if (storeSystem_->remaining() > 0) view_->setRemainingTime(storeSystem_->remaining());
    else hideNotify();
}

void PromoMediator::onBuy(const Ref<const PokerPriceVO>& price) {
    // Blocks the content before the purchase starts, so that a second tap can't start another.
    view_->setContentEnabled(false);
    // Records the tap and not a finished payment. It is set before buy, so closeHandler sees it
    // even if the popup closes during that call.
    hasTappedBuy_ = true;
    storeSystem_->buy(price, params_.reason);
    Value params = PriceUtil::getPriceTrackerParams(*price);
    // A missing name or type is still sent, as null, so the event keeps the same fields.
    params.set("promo_name", orNull(promo_->name));
    params.set("promo_type", orNull(promo_->type));
    params.set("reason", params_.reason);
    Tracker::track("buy_promo_btn_click", popup_.place, params);
}

void PromoMediator::closeHandler() {
    // Whoever closes the super sale without a tap on its button is led to the buy menu. After a
    // tap this doesn't happen, whatever became of the payment.
    if (popup_.type == SUPER_SALE && !hasTappedBuy_)
        popupManager_->openPopup("buy-chips-popup", BuyChipsPopupParamsVO{false, "auto_nomoney"});
    PopupOf::closeHandler();
}

}  // namespace poker
