#include "poker/model/records/Prices.h"

namespace poker {

namespace {

Ref<const PokerPriceAttachmentVO> parseAttachment(const Value& data) {
    auto vo = std::make_shared<PokerPriceAttachmentVO>();
    vo->product = text(data, "type");
    vo->amount = real(data, "amount");
    vo->bonus = realOrZero(data, "bonus");
    return vo;
}

}  // namespace

Ref<const PokerPriceVO> parsePrice(const Value& data) {
    const Value& params = require(data, "params");
    auto vo = std::make_shared<PokerPriceVO>();
    vo->id = text(data, "id");
    vo->type = text(data, "type");
    vo->price = real(require(data, "prices"), "USD");
    vo->bundleId = text(data, "bundleId");
    vo->product = text(data, "product");
    vo->amount = real(data, "amount");
    vo->bonus = realOrZero(data, "bonus");
    vo->best = integer(data, "best");
    vo->subtype = integer(data, "subtype") != 0;
    vo->inMenu = flag(data, "inMenu");
    vo->attachmentVOs = parseAll(params["includes"], parseAttachment);
    vo->profit = real(params, "profit");
    vo->buyMenuSet = text(params, "buyMenuSet");
    vo->statusPoints = real(data, "status_points");
    vo->vipLevel = real(params, "vipLevel");
    vo->vipDailyBonus = real(params, "vipDailyBonus");
    vo->vipDuration = real(params, "vipDuration");
    vo->fillsChest = real(params, "fillsChest");
    vo->ownProfit = realOrZero(data, "ownProfit");
    return vo;
}

Records<PokerPriceVO> parsePrices(const Value& data) { return parseAll(data, parsePrice); }

}  // namespace poker
