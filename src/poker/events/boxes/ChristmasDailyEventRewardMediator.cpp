/*
 * Connects the boxes with the server: a selection sends the request, and both the answer and a
 * failure end in showResults() of the view.
 */
#include "poker/events/boxes/ChristmasDailyEventRewardMediator.h"

namespace poker {

void ChristmasDailyEventRewardMediator::initialize() {
    PopupOf::initialize();
    view_->addEventListener(ChristmasChooseItem::SELECT, on(this, &ChristmasDailyEventRewardMediator::onSelect));
    view_->yesButton->addEventListener(kit::TRIGGERED, on(this, &ChristmasDailyEventRewardMediator::hideNotify));
}

void ChristmasDailyEventRewardMediator::onSelect() {
    // Locked before the request, so that a second tap cannot send another one.
    view_->lockBoxes();
    serverConnector_->gameEventOpenBox({.callback = on(this, &ChristmasDailyEventRewardMediator::onOpened),
                                        .errorCallback = on(this, &ChristmasDailyEventRewardMediator::onFailed)});
}

// The answer has brought the event anew.
void ChristmasDailyEventRewardMediator::onOpened() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    // Without an event the view gets a null result, as after a failure.
    view_->showResults(event ? event->boxResult : nullptr);
}

}  // namespace poker
