// Names of products, look-ups in a price list, and how a price is told to analytics.
#pragma once

#include "poker/model/records/Prices.h"

namespace poker {

namespace ProductType {
inline constexpr std::string_view CHIPS = "chips", SPINS = "spins", PACKS = "packs", SKIP = "skip", AVATAR = "avatar",
                                  TICKET = "ticket";
}

namespace PriceSubtype {
inline constexpr int DEFAULT = 0;  // a promotion's regular offers
}

namespace PriceUtil {
Ref<const PokerPriceVO> getPriceVO(const Records<PokerPriceVO>& prices, int serviceId);
Records<PokerPriceVO> getPriceVOs(const Records<PokerPriceVO>& prices, int subtype);
Ref<const PokerPriceAttachmentVO> getPriceAttachmentVO(const PokerPriceVO& price, std::string_view product);
// An attachment of that product goes before the price itself.
const IPokerPricePayload* getPricePayload(const PokerPriceVO& price, std::string_view product);
Value getPriceTrackerParams(const PokerPriceVO& price);
}  // namespace PriceUtil

}  // namespace poker
