// What the store sells and how it is offered, the free-chips tasks and the outcome of a gift code.
#pragma once

#include "poker/model/records/Prices.h"

namespace poker {

namespace FreeChipsId {
inline constexpr std::string_view FB = "fbConnect", LIKE = "like", FRIENDS = "inviteFriends", EMAIL = "sendEmail",
                                  RATE = "rateUs";
}  // namespace FreeChipsId

namespace PromoPriorityType {
inline constexpr std::string_view NORMAL = "NORMAL", TRIGGER = "TRIGGER";
}

// A named, timed offer of some prices.
struct PromoVO {
    Text type, name;
    double expires = UNSET;  // seconds; not above 0: no end
    int packs = 0;
    Records<PokerPriceVO> priceVOs;
    std::string priorityType{PromoPriorityType::NORMAL};

    bool equals(const PromoVO* other) const;  // prices and priority do not count
};

// One that the server started for a reason of its own.
struct TriggerPromoVO : PromoVO {
    TriggerPromoVO() { priorityType = PromoPriorityType::TRIGGER; }
};

struct StoreVO {
    StoreVO() = default;
    StoreVO(Records<PokerPriceVO> prices, Ref<const PromoVO> promo);

    Records<PokerPriceVO> priceVOs;
    Ref<const PromoVO> promoVO;
    Text buyMenuSet;  // the first one that a price names
};

struct PromoOfferVO {
    Text id;  // picks picture and texts
    Records<PokerPriceVO> priceVOs;
};
struct PromoCatchVO : PromoOfferVO {};  // a notice at the table after a fold
struct PromoInboxVO : PromoOfferVO {};  // an item of the inbox

struct FreeChipsVO {
    Text type;  // "fbConnect", "like", "inviteFriends", "sendEmail" or "rateUs"
    double amount = UNSET;
    bool complete = false;
    int currentProgress = 0, totalProgress = 0;
};

// The bonus for finishing all tasks.
struct CollectAllVO {
    double amount = UNSET;
    bool ready = false, complete = false;
};

struct GiftCodeVO {
    Text id, type;
    double amount = UNSET;
    bool complete = false;
    int reason = 0;  // 0: accepted
};

Ref<const StoreVO> parseStore(const Value& data, const Value& specialOffer = {});
Ref<const PromoVO> parsePromo(const Value& data);
Ref<const TriggerPromoVO> parseTriggerPromo(const Value& data);
Ref<const PromoCatchVO> parsePromoCatch(const Value& data);
Ref<const PromoInboxVO> parsePromoInbox(const Value& data);
Records<FreeChipsVO> parseFreeChips(const Value& data);
Ref<const CollectAllVO> parseCollectAll(const Value& data);
Ref<const GiftCodeVO> parseGiftCode(const Value& data);

}  // namespace poker
