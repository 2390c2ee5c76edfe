/*
 * Carries out popups and stack changes once their turn in the queue comes, and looks at the state
 * of that moment.
 */
#include "poker/tableview/commands/TableCommands.h"

#include "platform/base/Convert.h"
#include "poker/core/Constants.h"
#include "poker/popups/PopupTypes.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"

namespace poker {

// The player may have left while the chips still flew.
void ShowRebuyPopupAnimationCommand::execute() {
    if (!inject<PokerModel>()->currentCroupier()) return;
    open(dataModel_->isInSplit(Splits::AUTO_FILL_IN, 1) ? "rebuy-popup" : "new-rebuy-popup");
}

void ShowBuyChipsOrBonusOutOfChipsPopupAnimationCommand::execute() {
    controlPanel_->setCanUpdateChips(true);
    // Either popup goes through open(), which does nothing once the table has gone.
    offerChips([this](auto popup, const Any& params) { open(popup, params); },
               TrackerEventsReason::BUY_MENU_AUTO_INSTEAD_NOMONEY, TrackerEventsReason::PROMO_NO_MONEY);
}

void BrAnimationCommand::execute() {
    if (!player_ || !player_->model()) return;
    player_->refreshStack();
    // Only the user's own new stack frees the control panel again.
    if (player_->model()->isYou() && !controlPanel_->canUpdateChips()) controlPanel_->setCanUpdateChips(true);
}

}  // namespace poker
