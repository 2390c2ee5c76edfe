#include "poker/model/records/PromoUtil.h"

#include "poker/model/records/PriceUtil.h"
#include "poker/tracking/Tracker.h"

namespace poker::PromoUtil {

Value getPromoTrackerParams(const PromoVO& promo, const Text& reason) {
    Value params = promo.priceVOs.empty() ? Value::map() : PriceUtil::getPriceTrackerParams(*promo.priceVOs.front());
    if (reason) params.set("reason", *reason);
    params.set("promo_name", orNull(promo.name));
    params.set("promo_type", orNull(promo.type));
    return params;
}

void sendPromoPopupOpenEvent(const PromoVO& promo, const Text& reason) {
    Tracker::track("promo_popup_open_event", {}, getPromoTrackerParams(promo, reason));
}

}  // namespace poker::PromoUtil
