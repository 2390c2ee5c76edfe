// Kinds of promotions, and how a promotion is told to analytics.
#pragma once

#include "poker/model/records/Store.h"

namespace poker {

namespace PromoType {
inline constexpr std::string_view WHALE_SPINS_AND_CHIPS = "whale_spins_and_chips";
inline constexpr std::string_view WHALE_CHIPS = "whale_chips";
inline constexpr std::string_view WELCOME_OFFER = "welcome_offer";
inline constexpr std::string_view WELCOME_SALE_X2 = "welcome_sale_x2";
inline constexpr std::string_view WELCOME_SALE_X3 = "welcome_sale_x3";
inline constexpr std::string_view WELCOME_SALE_X5 = "welcome_sale_x5";
inline constexpr std::string_view PAID_CHIPS = "paid_chips";
inline constexpr std::string_view PAID_PACK = "paid_pack";
inline constexpr std::string_view SUPER_SALE = "super_sale";

// Offered by themselves when the player comes back to the lobby.
inline constexpr std::array welcomePromos{WELCOME_OFFER, WELCOME_SALE_X2, WELCOME_SALE_X3, WELCOME_SALE_X5};
inline constexpr std::array paidPromos{PAID_CHIPS, PAID_PACK};
}  // namespace PromoType

namespace PromoUtil {
Value getPromoTrackerParams(const PromoVO& promo, const Text& reason = {});
void sendPromoPopupOpenEvent(const PromoVO& promo, const Text& reason);
}  // namespace PromoUtil

}  // namespace poker
