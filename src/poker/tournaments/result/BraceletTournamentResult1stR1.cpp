/*
 * Replaces the usual ways on with a countdown and one button into round 2. The timer's ticks go
 * through onTick to the view, while its end and the button's event both lead to startRound2, so
 * tap and clock take the same path.
 */
#include "poker/tournaments/result/BraceletTournamentResult1stR1.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void BraceletTournamentResult1stR1View::addWays() {
    timerText_ = addLabel(*contentLayer_, Strings::getString("bracelet_tournament_result_timer_text"),
                          "TimerInfoPanel.TEXT_LABEL_STYLE");
    seconds_ = addLabel(*contentLayer_, {}, "TimerInfoPanel.AMOUNT_LABEL_STYLE");
    startRoundButton = addButton("bracelet_tournament_result_start_round_2", START_ROUND_2_EVENT, MIDDLE);
}

void BraceletTournamentResult1stR1View::setRemainingTime(double seconds) {
    // Rounds to the nearest second: 29.5 shows as 30, 29.4 as 29.
    seconds_->setText(" " + fill(Strings::getString("bracelet_tournament_result_seconds"), std::floor(seconds + 0.5)));
    centreRow({timerText_, seconds_}, MIDDLE, 410);
    // Must follow centreRow, which places the row that this line corrects.
    seconds_->setY(seconds_->y() - scaleValue(5));  // on the line of the smaller text
}

void BraceletTournamentResult1stR1Mediator::initialize() {
    // Comes first because winner_ is set in makeView and is used below.
    BraceletTournamentResultMediator::initialize();
    using Self = BraceletTournamentResult1stR1Mediator;
    deluxeTimer_ = make<DeluxeTimer>(TIME_IN_MILLISECONDS, 1000);
    deluxeTimer_->tickSignal.add(on(this, &Self::onTick));
    deluxeTimer_->endSignal.add(on(this, &Self::startRound2));
    winner_->addEventListener(BraceletTournamentResult1stR1View::START_ROUND_2_EVENT, on(this, &Self::startRound2));
    // Shows the full 30 seconds at once, without waiting for the first tick.
    onTick(0, TIME_IN_MILLISECONDS);
}

void BraceletTournamentResult1stR1Mediator::onTick(double, double remaining) {
    winner_->setRemainingTime(remaining / 1000);
}

void BraceletTournamentResult1stR1Mediator::startRound2() {
    if (isLeaving()) return;  // the player was faster than the clock, or has closed it
    trackStart("play_now_r2_btn_click", 2);
    goToTournamentAndNotifyClose(2);
}

}  // namespace poker
