/*
 * Derives the collection's state from the data model and the server's clock, and emits an event
 * when state or time changes. Updates of the model and a poll drive this. Pieces take a path of
 * their own: others put them into puzzleVO, showPuzzle picks the way to present them, and they
 * leave in one ADD_PUZZLE event.
 */
#include "poker/minigames/gacha/GachaSystem.h"

#include "platform/base/Changes.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"

namespace poker {

void GachaSystem::initialize() {
    dataModel_->addEventListener(DataModelEventType::GACHA_UPDATED, on(this, &GachaSystem::updateState));
    Context::eventDispatcher().addEventListener(GlobalEvents::CLOSE_BUY_COMPLETE_POPUP,
                                                on(this, &GachaSystem::showPuzzle));
    updateState();
    poll_.every(100, on(this, &GachaSystem::updateTime));
}

void GachaSystem::setState(std::string_view state) {
    // state_ is a mere view of the text, so pass one of the STATE_ constants or something that
    // lives as long.
    if (changes(state_, state)) emit(CHANGE_STATE);
}

double GachaSystem::secondsLeft() const {
    return gachaCollectionVO() ? gachaCollectionVO()->dateTo - serverTime_->getServerTime() : 0;
}

void GachaSystem::updateState() {
    // Without a collection secondsLeft is 0, so the lines below can dereference it.
    if (!(secondsLeft() > 0)) return setState(STATE_NONE);
    if (!gachaCollectionVO()->isDone) return setState(STATE_IN_PROGRESS);
    setState(gachaCollectionVO()->uncollectedReward.size() ? STATE_FULL_COLLECTION : STATE_DONE);
}

void GachaSystem::updateTime() {
    // Ends the polling work after the expiry: updateState sets this state, so the price list is
    // requested once and not ten times a second.
    if (state_ == STATE_NONE) return;
    const double left = secondsLeft();
    if (changes(leftTime_, left)) emit(CHANGE_TIME);
    if (left > 0) return;
    updateState();
    serverConnector_->getActualPriceList();  // perhaps the next collection is there
}

// What a purchase has brought comes once the player has been thanked.
void GachaSystem::showPuzzle() {
    if (!puzzleVO) return;
    const bool hasPieces = !puzzleVO->gachaItemVOs.empty();
    // The machine turns even when there is nothing to win, and its mediator releases the pieces
    // later. Without it they follow after 700 ms.
    if (puzzleVO->displaySlot)
        inject<PopupManager>()->openPopup("gacha-machine-animation-popup",
                                          GachaMachineAnimationPopupParamsVO{hasPieces});
    else if (hasPieces) loop::after(700, on(this, &GachaSystem::tryDispatchPuzzleAnimation));
}

void GachaSystem::tryDispatchPuzzleAnimation() {
    // The exchange empties puzzleVO before the listeners run, so the same pieces are not handed
    // out twice.
    if (puzzleVO && !puzzleVO->gachaItemVOs.empty()) emit(ADD_PUZZLE, std::exchange(puzzleVO, nullptr));
}

}  // namespace poker
