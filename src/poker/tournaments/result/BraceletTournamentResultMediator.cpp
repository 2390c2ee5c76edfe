/*
 * Connects the result view with the store, the tables and the player's balance. At the start it
 * looks up whether round 2 can be entered with a bought ticket, then update chooses between
 * playing again and buying chips. Taps either lead straight into a tournament or open a purchase,
 * whose outcome comes back through the two payment handlers. Every entry to a tournament passes
 * through goToTournamentAndNotifyClose, which also closes the popup.
 */
#include "poker/tournaments/result/BraceletTournamentResultMediator.h"

#include "poker/core/Constants.h"
#include "poker/core/sound/MuteMusicService.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/IGameScreen.h"
#include "poker/table/kinds/Catalogues.h"

namespace poker {

void BraceletTournamentResultMediator::initialize() {
    PopupOf::initialize();
    using Self = BraceletTournamentResultMediator;
    using View = BraceletTournamentResultView;
    view_->addEventListener(View::PLAY_AGAIN_EVENT, on(this, &Self::onPlayAgain));
    view_->addEventListener(View::BUY_CHIPS_EVENT, on(this, &Self::onBuyChips));
    view_->addEventListener(View::BUY_TICKET_EVENT, on(this, &Self::onBuyTicket));
    view_->addEventListener(BarsPanel::BARS_PANEL_EVENT_SOUND, on(this, &Self::playSound));
    storeSystem_->addEventListener(StoreSystemEventType::PAYMENT_COMPLETED, on(this, &Self::onPaymentCompleted));
    storeSystem_->addEventListener(StoreSystemEventType::PAYMENT_SUCCESS_COMPLETED, on(this, &Self::onPaymentSuccess));

    const auto round2 = getManagerVO(2);
    // A ticket is looked up only if round 2 may be entered without winning round 1; otherwise
    // ticket_ stays empty and its button hidden.
    if (round2 && round2->isSkippable) ticket_ = dataModel_->getPriceVO(round2->ticketProductId);
    if (ticket_) view_->setRound2PriceAndShowButton(ticket_->price);
    update();
    playSounds();
    Tracker::track(trackerPlace() + "_open");
}

std::string BraceletTournamentResultMediator::trackerPlace() const {
    // Turns "a-b" into "a_b".
    std::string place = popupType();
    std::ranges::replace(place, '-', '_');
    return place;
}

void BraceletTournamentResultMediator::celebrate(std::string_view soundId, double milliseconds) {
    soundManager_->play(soundId);
    inject<MuteMusicService>()->muteOnTime(milliseconds);
}

Ref<const BraceletManagerVO> BraceletTournamentResultMediator::getManagerVO(int round) const {
    return pokerModel_->tableOfBraceletManagers()->getManagerVO(round, params_.braceletManagerVO->tournamentLevel);
}

bool BraceletTournamentResultMediator::hasFreeTicket() const {
    const auto round0 = getManagerVO(0);
    const auto tickets = dataModel_->braceletsTickets();
    return round0 && tickets && tickets->getEnabled(round0->id.value_or(""));
}

void BraceletTournamentResultMediator::update() {
    const auto round1 = getManagerVO(1);
    // Chips are offered only if there is no free ticket and the balance is below the buy-in. A
    // balance equal to it still plays, and so does a level without a round 1 entry.
    view_->setBuyChipsButtonVisible(!hasFreeTicket() && round1 && dataModel_->chips < round1->buyin);
}

// The ways on.

void BraceletTournamentResultMediator::goToTournamentAndNotifyClose(int round) {
    const auto manager = getManagerVO(round);
    // Keeps a second tap or a late payment from entering a tournament once the popup is on its way
    // out.
    if (isLeaving() || !manager) return;
    pokerModel_->goToBraceletTournament(manager);
    hideNotify();
}

void BraceletTournamentResultMediator::onPlayAgain() {
    // A free ticket is used first: it leads to round 0 instead of a paid round 1.
    const int round = hasFreeTicket() ? 0 : 1;
    trackStart("play_again_btn_click", round);
    goToTournamentAndNotifyClose(round);
}

void BraceletTournamentResultMediator::onBuyChips() {
    const std::string reason(TrackerEventsReason::BTN_CLICK_MENU_BRACELET_TOURNAMENT);
    trackStart("bracelet_tournament_buy_chips_btn_click", 1, {{"reason", reason}});
    popupManager_->openPopup("buy-chips-popup", BuyChipsPopupParamsVO{true, reason});
}

void BraceletTournamentResultMediator::onBuyTicket() {
    const std::string reason(TrackerEventsReason::BUY_BRACELET_TOURNAMENT_TICKET_BTN_CLICK);
    // ticket_ can be read without a check because the button that leads here is shown only after a
    // ticket was found.
    trackStart("buy_ticket_btn_click", 2, {{"reason", reason}, {"price", ticket_->price}});
    // Set before buy, so that an answer from the store finds it in place.
    buysTicket_ = true;
    view_->setContentEnabled(false);
    storeSystem_->buy(ticket_, reason);
}

void BraceletTournamentResultMediator::onPaymentCompleted(bool isSold) {
    // A failed purchase clears the mark; otherwise a later purchase of chips would be taken for
    // the ticket and lead to round 2.
    buysTicket_ &= isSold;
    view_->setContentEnabled(true);
}

// Whatever else was bought may pay for another round 1.
void BraceletTournamentResultMediator::onPaymentSuccess() {
    // Reads and clears the mark in one step, so one ticket leads to round 2 once.
    if (std::exchange(buysTicket_, false)) goToTournamentAndNotifyClose(2);
    else update();
}

void BraceletTournamentResultMediator::closeHandler() {
    PopupOf::closeHandler();
    const auto croupier = pokerModel_->currentCroupier();
    // The table may have changed by now; only the croupier of the tournament that this result
    // belongs to is told to leave.
    const bool isStillThere = croupier && croupier->manager() == params_.braceletManagerVO->id;
    if (isStillThere && inject<IGameScreen>()->isActive()) croupier->leave();
}

void BraceletTournamentResultMediator::free() {
    inject<ServerConnector>()->getPoints();
    PopupOf::free();
}

}  // namespace poker
