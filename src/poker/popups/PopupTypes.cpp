/*
 * Chooses which popup fits a promo, a lack of chips or a bracelet result, and prepares what it is
 * told. The choices rest on the promo type, on whether a super sale is running, and on the place
 * and round of the tournament. Where no popup fits, the result is empty and the caller has to
 * check for it.
 */
#include "poker/popups/PopupTypes.h"

#include "poker/core/Constants.h"
#include "poker/model/DataModel.h"
#include "poker/model/records/PromoUtil.h"
#include "poker/table/PokerModel.h"
#include "poker/table/kinds/Catalogues.h"

namespace poker {

std::string promoPopupType(std::string_view promoType) {
    static constexpr std::pair<std::string_view, std::string_view> POPUPS[] = {
        {PromoType::WHALE_SPINS_AND_CHIPS, "whale-chips-and-spins-popup"},
        {PromoType::WHALE_CHIPS, "whale-chips-popup"},
        {PromoType::WELCOME_OFFER, "welcome-offer-popup"},
        {PromoType::WELCOME_SALE_X2, "welcome-sale-x2-popup"},
        {PromoType::WELCOME_SALE_X3, "welcome-sale-x3-popup"},
        {PromoType::WELCOME_SALE_X5, "welcome-sale-x5-popup"},
        {PromoType::PAID_CHIPS, "paid-chips-popup"},
        {PromoType::PAID_PACK, "paid-pack-popup"},
        {PromoType::SUPER_SALE, "super-sale-popup"}};
    for (const auto& [promo, popup] : POPUPS)
        if (promo == promoType) return std::string(popup);
    // An unknown promo gives an empty id.
    return {};
}

// Calls open exactly once. menuReason is used only without a sale, saleReason only with one, and
// then for the tracking event alone.
void offerChips(const OpenPopup& open, std::string_view menuReason, std::string_view saleReason) {
    const auto sale = inject<IDataModelReader>()->superSalePromoVO();
    if (!sale) return open("buy-chips-popup", BuyChipsPopupParamsVO{true, std::string(menuReason)});
    open("super-sale-popup", PromoPopupParamsVO{std::string(TrackerEventsReason::PROMO_NO_MONEY), true});
    PromoUtil::sendPromoPopupOpenEvent(*sale, std::string(saleReason));
}

std::string braceletResultPopupType(int place, int round) {
    static constexpr std::array<std::string_view, 5> PLACES{"1st", "2nd", "3rd", "4th", "5th"};
    // Keeps the index below within the five names.
    if (place < 1 || place > 5) return {};
    const std::string popup = "bracelet-tournament-result-" + std::string(PLACES[static_cast<std::size_t>(place - 1)]);
    // Only the first three places differ by round. Place 2 in round 0 or 1 ends in "2nd-r1-popup",
    // in any other round in "2nd-r2-popup"; place 4 gives "4th-popup" whatever the round.
    return popup + (place > 3 ? "-popup" : round == 0 || round == 1 ? "-r1-popup" : "-r2-popup");
}

std::optional<BraceletResultPopup> braceletResult(const Ref<const ZrBraceletTournamentEndVO>& end) {
    const auto catalogue = inject<PokerModel>()->tableOfBraceletManagers();
    const auto manager = catalogue ? catalogue->findById(end->manager) : nullptr;
    // Stays empty when the catalogue is not there, when it lacks this manager, or when the place
    // is outside 1 to 5; all three end as nullopt.
    const std::string popup = manager ? braceletResultPopupType(end->place, manager->round) : std::string();
    if (popup.empty()) return std::nullopt;
    return BraceletResultPopup{popup, {manager, end}};
}

}  // namespace poker
