#include "poker/model/records/Store.h"

namespace poker {

namespace {

void fillPromo(PromoVO& vo, const Value& data) {
    vo.type = text(data, "type");
    vo.name = text(data, "name");
    vo.priceVOs = parsePrices(data["products"]);
}

template <class Offer> Ref<const Offer> parseOffer(const Value& data) {
    auto vo = std::make_shared<Offer>();
    vo->id = text(data, "id");
    vo->priceVOs = parsePrices(data["products"]);
    return vo;
}

Ref<const FreeChipsVO> parseFreeChipsTask(const Value& data) {
    auto vo = std::make_shared<FreeChipsVO>();
    vo->type = text(data, "type");
    vo->amount = real(data, "amount");
    vo->complete = flag(data, "complete");
    vo->currentProgress = integer(data, "current_progress");
    vo->totalProgress = integer(data, "total_progress");
    return vo;
}

}  // namespace

bool PromoVO::equals(const PromoVO* other) const {
    if (!other || type != other->type || name != other->name || packs != other->packs) return false;
    return expires == other->expires || (std::isnan(expires) && std::isnan(other->expires));  // or neither ever ends
}

StoreVO::StoreVO(Records<PokerPriceVO> prices, Ref<const PromoVO> promo)
    : priceVOs(std::move(prices)), promoVO(std::move(promo)) {
    const auto namesSet = [](const auto& price) { return !price->buyMenuSet.value_or("").empty(); };
    const auto first = std::ranges::find_if(priceVOs, namesSet);
    if (first != priceVOs.end()) buyMenuSet = (*first)->buyMenuSet;
}

Ref<const StoreVO> parseStore(const Value& data, const Value& specialOffer) {
    Ref<const PromoVO> promo;
    if (isThere(specialOffer)) promo = parseTriggerPromo(specialOffer);
    else if (isThere(data["promo"])) promo = parsePromo(data["promo"]);
    return std::make_shared<StoreVO>(parsePrices(data["prices"]), promo);
}

Ref<const PromoVO> parsePromo(const Value& data) {
    auto vo = std::make_shared<PromoVO>();
    fillPromo(*vo, data);
    vo->expires = real(data, "date_to");
    vo->packs = integer(data, "packs");
    return vo;
}

Ref<const TriggerPromoVO> parseTriggerPromo(const Value& data) {
    auto vo = std::make_shared<TriggerPromoVO>();
    fillPromo(*vo, data);
    vo->expires = real(data, "time");
    vo->packs = 1;
    return vo;
}

Ref<const PromoCatchVO> parsePromoCatch(const Value& data) { return parseOffer<PromoCatchVO>(data); }
Ref<const PromoInboxVO> parsePromoInbox(const Value& data) { return parseOffer<PromoInboxVO>(data); }
Records<FreeChipsVO> parseFreeChips(const Value& data) { return parseAll(data, parseFreeChipsTask); }

Ref<const CollectAllVO> parseCollectAll(const Value& data) {
    auto vo = std::make_shared<CollectAllVO>();
    vo->amount = real(data, "amount");
    vo->ready = flag(data, "ready");
    vo->complete = flag(data, "complete");
    return vo;
}

Ref<const GiftCodeVO> parseGiftCode(const Value& data) {
    auto vo = std::make_shared<GiftCodeVO>();
    vo->reason = integer(data, "reason");
    if (vo->reason != 0) return vo;
    vo->id = text(require(data, "_id"), "$id");
    vo->type = text(data, "type");
    vo->amount = real(data, "amount");
    vo->complete = flag(data, "complete");
    return vo;
}

}  // namespace poker
