#include "poker/model/records/PriceUtil.h"

namespace poker::PriceUtil {

Ref<const PokerPriceVO> getPriceVO(const Records<PokerPriceVO>& prices, int serviceId) {
    const std::string id = std::to_string(serviceId);
    const auto found = std::ranges::find_if(prices, [&](const auto& price) { return price->id == id; });
    return found == prices.end() ? nullptr : *found;
}

Records<PokerPriceVO> getPriceVOs(const Records<PokerPriceVO>& prices, int subtype) {
    Records<PokerPriceVO> result;
    std::ranges::copy_if(prices, std::back_inserter(result),
                         [&](const auto& price) { return price->subtype == (subtype != 0); });
    return result;
}

Ref<const PokerPriceAttachmentVO> getPriceAttachmentVO(const PokerPriceVO& price, std::string_view product) {
    for (const auto& attachment : price.attachmentVOs)
        if (attachment->product == product) return attachment;
    return nullptr;
}

const IPokerPricePayload* getPricePayload(const PokerPriceVO& price, std::string_view product) {
    if (const auto attachment = getPriceAttachmentVO(price, product)) return attachment.get();
    return price.product == product ? &price : nullptr;
}

Value getPriceTrackerParams(const PokerPriceVO& price) {
    Value params = Value::map({{"price", price.price}});
    for (const auto product : {ProductType::CHIPS, ProductType::SPINS}) {
        const auto* payload = getPricePayload(price, product);
        if (!payload) continue;
        const std::string name(product);
        params.set("amount_" + name, payload->amount);
        params.set("free_" + name, payload->bonus / payload->amount);
        params.set("total_" + name, payload->amount + payload->bonus);
    }
    return params;
}

}  // namespace poker::PriceUtil
