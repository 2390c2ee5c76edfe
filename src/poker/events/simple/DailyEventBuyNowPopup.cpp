#include "poker/events/simple/DailyEventBuyNowPopup.h"

#include "poker/toolkit/controls/Factories.h"

namespace poker {

void DailyEventBuyNowView::build() {
    const auto time = LabelFactory::createMLabel("", "LABEL_MULLER_EXTRA_BOLD_36_FFFFFF_LEFT_BORDER");
    addLine(16)->addChild(time);
    countDownOn(time);
    addButtons({{yesButton, "BUY_NOW", GREEN}}, 478);
}

void DailyEventBuyNowMediator::initialize() {
    view_->yesButton->addEventListener(kit::TRIGGERED, on(this, &DailyEventBuyNowMediator::buy));
    EventPopupMediator::initialize();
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
