/*
 * Closes the popup on the start button and reports it as shown at opening, which
 * StarsJourneyMediator asks about before opening it.
 */
#include "poker/minigames/journey/StarsJourneyWelcomeMediator.h"

#include "poker/popups/ShowWindowsInStartService.h"

namespace poker {

void StarsJourneyWelcomeMediator::initialize() {
    PopupOf::initialize();
    view_->addEventListener(WelcomePopupView::START_EVENT, on(this, &StarsJourneyWelcomeMediator::closeHandler));
    inject<ShowWindowsInStartService>()->onStarsJourneyWelcomePopupShow();
}

}  // namespace poker
