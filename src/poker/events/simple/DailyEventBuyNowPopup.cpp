#include "poker/events/simple/DailyEventBuyNowPopup.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

void DailyEventBuyNowView::build() {
    time_ = LabelFactory::createMLabel("", "LABEL_MULLER_EXTRA_BOLD_36_FFFFFF_LEFT_BORDER", 0, scaleValue(16));
    contentLayer_->addChild(time_);
    countDownOn(time_);
    ButtonFactory::prepare(yesButton, {}, Strings::getString("BUY_NOW"),
                           "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE");
    place(*yesButton, {.x = 240, .y = 478, .width = 220});
    contentLayer_->addChild(yesButton);
}

void DailyEventBuyNowView::drawPopup() {
    EventPopupView::drawPopup();
    time_->validate();
    time_->setX(std::trunc((width() - time_->width()) / 2));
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
    store_->buy(wanted, "daily_event_buy_now");
    closeHandler();
}

}  // namespace poker
