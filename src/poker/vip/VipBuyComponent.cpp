/*
 * Lays out one offer from its price, which must not be null: the daily chips, a caption and a
 * button with the cost.
 */
#include "poker/vip/VipBuyComponent.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

std::string buyText(const PokerPriceVO& price) { return Strings::getString("buy") + " " + moneyToString(price.price); }

void VipBuyComponent::init() {
    addText(*this, numberToString(price_->vipDailyBonus), "LABEL_MULLER_HEAVY_38_FFFFFF_CENTER", 0, 0, WIDTH);
    addText(*this, Strings::getString("VIP_DAILY"), "LABEL_MULLER_BLACK_32_FAE531_CENTER", 0, 44, WIDTH);
    // The price travels with the event, so that a listener further up, such as the cabinet's
    // mediator, learns which offer was tapped.
    addButton(*this, bubbling(BUY_EVENT, price_), buyText(*price_), "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE",
              {.y = 102, .width = WIDTH}, WIDTH - 24);
    Container::init();
}

}  // namespace poker
