/*
 * Fills the popup with the chips and status points of a purchase, and on closing either runs the
 * action that waits in TempModel or emits the close on the global dispatcher.
 */
#include "poker/store/complete/BuyCompleteMediator.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/sound/Sounds.h"

namespace poker {

void BuyCompleteMediator::initialize() {
    PopupOf::initialize();
    view_->setBoughtValue(params_.countBuy());
    view_->setStatusPointsValue(params_.statusPoints());
    soundManager_->play(Sounds::ZRPOKER_BUY_COINS);
}

void BuyCompleteMediator::closeHandler() {
    PopupOf::closeHandler();
    carryOn();
}

void BuyCompleteMediator::carryOn() {
    // Both fields are emptied before the action runs, so a later purchase does not find and repeat
    // it.
    if (const Handler enter = std::exchange(tempModel_->buyCompleteSelectManagerAction, {}))
        return enter(std::exchange(tempModel_->buyCompleteSelectManagerActionPresetsVO, nullptr));
    Context::eventDispatcher().emit(GlobalEvents::CLOSE_BUY_COMPLETE_POPUP);
}

}  // namespace poker
