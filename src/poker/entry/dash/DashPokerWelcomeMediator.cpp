/*
 * Reports that the welcome popup was shown and, on the start button, sends the player either to a
 * dash table or to buy chips. Which way it goes depends on whether the catalogue finds a manager
 * for his chips.
 */
#include "poker/entry/dash/DashPokerWelcomeMediator.h"

#include "poker/model/DataModel.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/table/PokerModel.h"
#include "poker/table/kinds/Catalogues.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void DashPokerWelcomeMediator::initialize() {
    PopupOf::initialize();
    view_->addEventListener(WelcomePopupView::START_EVENT, on(this, &DashPokerWelcomeMediator::onPlay));
    inject<ShowWindowsInStartService>()->onRushPokerWelcomePopupShow();
}

// Stays open on the way to the table, which removes all popups when it is shown.
void DashPokerWelcomeMediator::onPlay() {
    const auto model = inject<PokerModel>();
    // The result is stored before it is tested, so without a match the model's earlier choice is
    // cleared too.
    model->currentDashManagerVO =
        model->tableOfDashManagers()->findManagerByBuyIn(5, inject<IDataModelReader>()->chips);
    if (model->currentDashManagerVO) {
        callbacks_.enterDashCallback();
    } else {
        callbacks_.buyChipsCallback();
        hideNotify();
    }
    // Counts the click whichever way was taken.
    Tracker::track("dash_play_now_btn_click", "dash_welcome_popup");
}

}  // namespace poker
