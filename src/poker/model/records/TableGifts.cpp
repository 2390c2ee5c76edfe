/*
 * Turns loosely typed data about table gifts and dealer tips into shared, read-only records.
 * Fields are read by key, while a tip's sender comes from the caller and not from the data.
 */
#include "poker/model/records/TableGifts.h"

#include "platform/net/Address.h"
#include "poker/assets/UrlFactory.h"

namespace poker {

Records<TableGiftVO> parseTableGifts(const Value& data) { return parseAll(data, parseTableGift); }

Ref<const TableGiftVO> parseTableGift(const Value& data) {
    auto vo = std::make_shared<TableGiftVO>();
    vo->id = text(data, "_id");
    vo->enable = flag(data, "enable");
    vo->type = text(data, "type");
    // The fraction is cut off, so 90.7 becomes 90; a tip's lifeTime below is not cut.
    vo->lifeTime = std::trunc(realOrZero(data, "lifeTime"));
    vo->closeAfterSession = flag(data, "closeAfterSession");
    vo->price = real(data, "price");
    vo->priority = integer(data, "priority");
    // An id of "rose" gives "table_gift_rose"; without an id only the prefix remains.
    vo->giftName = "table_gift_" + vo->id.value_or("");
    const std::string picture = inject<UrlFactory>()->getGiftImageUrl(vo->id.value_or(""));
    if (net::parseAddress(picture)) vo->iconPath = picture;
    vo->fromId = text(data, "fromId");
    return vo;
}

Ref<const DealerTipVO> parseDealerTip(std::string_view senderId, const Value& data) {
    auto vo = std::make_shared<DealerTipVO>();
    vo->amount = real(data, "amount");
    vo->lifeTime = real(data, "lifeTime");
    vo->uniqid = text(data, "uniqid");
    vo->senderId = senderId;
    vo->textId = text(data, "textId");
    return vo;
}

}  // namespace poker
