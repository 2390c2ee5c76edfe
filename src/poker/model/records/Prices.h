// What can be bought with real money, and what it gives.
#pragma once

#include "poker/model/records/Record.h"

namespace poker {

struct IPokerPricePayload {
    Text product;  // "chips", "spins", "packs", "skip", "avatar" or "ticket"
    double amount = UNSET;
    double bonus = 0;  // extra share of the amount
};

// One further product that comes with a price.
struct PokerPriceAttachmentVO : IPokerPricePayload {};

struct PriceVO {
    Text id;  // a whole number as text
    Text type;
    double price = UNSET;  // US dollars
};

struct CrossPlatformPriceVO : PriceVO {
    Text bundleId;  // of the platform's store
};

struct PokerPriceVO : CrossPlatformPriceVO, IPokerPricePayload {
    int best = 0;  // badge in the buy menu: 0 none, 1 most popular, 2 best value, else the discount mark of that number
    bool subtype = false;
    bool inMenu = false;
    Records<PokerPriceAttachmentVO> attachmentVOs;
    double profit = UNSET;  // extra chips in percent, as a promotion tells them
    Text buyMenuSet;
    double statusPoints = UNSET;
    double vipLevel = UNSET, vipDailyBonus = UNSET, vipDuration = UNSET;  // of the subscription it sells; seconds
    double fillsChest = UNSET;
    double ownProfit = 0;  // extra share of this price alone
};

Records<PokerPriceVO> parsePrices(const Value& data);
Ref<const PokerPriceVO> parsePrice(const Value& data);

}  // namespace poker
