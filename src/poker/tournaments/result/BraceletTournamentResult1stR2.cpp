/*
 * Plays the gold bars won in round 2 on top of those held before. If they complete a bracelet, the
 * view's event leads, after a short pause, to the bracelet popup, and its removal to a second run
 * with the bars left over.
 */
#include "poker/tournaments/result/BraceletTournamentResult1stR2.h"

#include "poker/popups/Popup.h"

namespace poker {

void BraceletTournamentResult1stR2View::setBars(int haveBars, int newBars) {
    bars_->reset();
    bars_->setHaveBars(haveBars);
    bars_->onNewBarsAnimationComplete = on(this, &BraceletTournamentResult1stR2View::onNewBars);
    bars_->setNewBarsWithAnimation(newBars);
}

void BraceletTournamentResult1stR2View::onNewBars(int all) {
    if (all == BarsPanel::BARS_FOR_BRACELET) emit(GOT_BRACELET_EVENT);
}

// The user's bars may or may not have arrived by now, so those before the prize are worked out from the result.
void BraceletTournamentResult1stR2Mediator::initialize() {
    BraceletTournamentResultMediator::initialize();
    // Listens before setBars starts the animation, and only once, so the second run from showRest
    // cannot open the popup again.
    winner_->once(BraceletTournamentResult1stR2View::GOT_BRACELET_EVENT,
                  on(this, &BraceletTournamentResult1stR2Mediator::onBracelet));
    const ZrBraceletTournamentEndVO& end = *params_.braceletTournamentEndVO;
    // With N bars to a bracelet, 3 won, one bracelet gained and 1 bar left, all is N + 1 and
    // before is N - 2. The animation adds 2 to reach N, and showRest later plays the last 1.
    const int all = end.remainingGoldBars + end.gotBracelets * BarsPanel::BARS_FOR_BRACELET;
    const int before = std::clamp(all - end.gotGoldBars, 0, BarsPanel::BARS_FOR_BRACELET);
    winner_->setBars(before, end.gotBracelets > 0 ? BarsPanel::BARS_FOR_BRACELET - before : end.gotGoldBars);
}

void BraceletTournamentResult1stR2Mediator::onBracelet() {
    loop::after(300, on(this, &BraceletTournamentResult1stR2Mediator::showBracelet));
}

void BraceletTournamentResult1stR2Mediator::showBracelet() {
    // The result may have been closed during the 300 ms of waiting.
    if (isLeaving()) return;
    const auto popup = inject<PopupManager>()->openPopup("bracelet-tournament-get-popup");
    if (popup) popup->once(Popup::REMOVED, on(this, &BraceletTournamentResult1stR2Mediator::showRest));
}

void BraceletTournamentResult1stR2Mediator::showRest() {
    winner_->setBars(0, params_.braceletTournamentEndVO->remainingGoldBars);
}

}  // namespace poker
