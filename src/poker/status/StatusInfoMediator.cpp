/*
 * Asks the server for the user when the popup opens and draws the status points once the answer is
 * in. Chip updates before that draw nothing; later ones go through the same show().
 */
#include "poker/status/StatusInfoMediator.h"

#include "poker/tracking/Tracker.h"

namespace poker {

void StatusInfoMediator::free() {
    serverConnector_->clearResponse(request_);
    PopupOf::free();
}

void StatusInfoMediator::initialize() {
    PopupOf::initialize();
    dataModel_->addEventListener(DataModelEventType::CHIPS_UPDATED, on(this, &StatusInfoMediator::onChips));
    request_ = serverConnector_->getUser({.callback = on(this, &StatusInfoMediator::onAnswer)});
    view_->setWaitingAnimation(true);
    Tracker::track("status_info_popup_open", "status_info_popup",
                   Value::map({{"status_opening_place", reason_}, {"status_points", dataModel_->statusPoints()}}));
}

void StatusInfoMediator::onAnswer() {
    // The answer can outrun the view. Then this method is queued to run again, and the popup
    // counts as unanswered until the view is built.
    if (!view_->initialized()) return view_->addToCallAfterInitialise(on(this, &StatusInfoMediator::onAnswer));
    isAnswered_ = true;
    show();
    view_->setWaitingAnimation(false);
}

void StatusInfoMediator::onChips() {
    if (isAnswered_) show();
}

void StatusInfoMediator::show() {
    view_->setStatusInfoViewData(statuses_->getStatusInfoViewData(dataModel_->statusPoints));
}

}  // namespace poker
