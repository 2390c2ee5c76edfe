/*
 * Connects the buttons and the choice of the popup with their actions. A new choice goes to the
 * server, and the view is updated only when the answer comes.
 */
#include "poker/events/simple/DailyEventMediator.h"

namespace poker {

void DailyEventMediator::initialize() {
    view_->yesButton->addEventListener(kit::TRIGGERED, on(this, &DailyEventMediator::buyChips));
    view_->noButton->addEventListener(kit::TRIGGERED, on(this, &DailyEventMediator::backToLobby));
    view_->addEventListener(EventChoice::CLICK_TO_CHOOSE_EVENT, on(this, &DailyEventMediator::choose));
    PopupOf::initialize();
}

void DailyEventMediator::choose(const std::string& side) {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    // Choosing the same side again sends no request.
    if (!event || event->choose == side) return;
    serverConnector_->gameEventChoose(side, event->id.value_or(""),
                                      {.callback = on(view_.get(), &DailyEventView::update)});
}

}  // namespace poker
