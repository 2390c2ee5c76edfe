/*
 * Shows a countdown and one button that buys the event's product. The price is looked up again at
 * the click, as the event may have changed since the button was enabled; without a price nothing
 * happens. A popup already leaving does not buy twice.
 */
#include "poker/events/simple/DailyEventBuyNowPopup.h"

#include "poker/toolkit/controls/Factories.h"

namespace poker {

void DailyEventBuyNowView::build() {
    addCountdown(*addLine(16), "LABEL_MULLER_EXTRA_BOLD_36_FFFFFF_LEFT_BORDER");
    addButtons({{yesButton, "BUY_NOW", GREEN}}, 478);
}

void DailyEventBuyNowMediator::initialize() {
    view_->yesButton->addEventListener(kit::TRIGGERED, on(this, &DailyEventBuyNowMediator::buy));
    PopupOf::initialize();
}

Ref<const PokerPriceVO> DailyEventBuyNowMediator::price() const {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    return event ? dataModel_->getPriceVO(event->productId) : nullptr;
}

void DailyEventBuyNowMediator::buy() {
    const auto wanted = price();
    if (!wanted || isLeaving()) return;
    storeSystem_->buy(wanted, "daily_event_buy_now");
    closeHandler();
}

}  // namespace poker
