/*
 * Blinks by showing and hiding a lit picture that lies over a dark one. pointTo sets the direction
 * and starts a pause, after which appear shows the arrow and starts the blinking. hide cancels
 * both timers, and dispose goes through it so that neither timer outlives the arrow.
 */
#include "poker/tournaments/cabinet/BraceletTournamentsArrow.h"

#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double PAUSE = 500;  // milliseconds

}  // namespace

BraceletTournamentsArrow::BraceletTournamentsArrow() {
    setPivotX(addImage(*this, "popups/bracelet_tournaments_cabinet/arrow_off")->width() / 2);
    lit_ = addImage(*this, "popups/bracelet_tournaments_cabinet/arrow_on");
    setTouchable(false);
    hide();
}

void BraceletTournamentsArrow::pointTo(bool right) {
    // Mirrors about the pivot, which is the middle of the picture, so the arrow keeps its place
    // when it turns.
    setScaleX(right ? 1 : -1);
    appears_.after(PAUSE, on(this, &BraceletTournamentsArrow::appear));
}

void BraceletTournamentsArrow::appear() {
    setVisible(true);
    lit_->setVisible(false);
    blinks_.every(PAUSE, on(this, &BraceletTournamentsArrow::blink));
}

void BraceletTournamentsArrow::blink() { lit_->setVisible(!lit_->visible()); }

void BraceletTournamentsArrow::hide() {
    appears_.cancel();
    blinks_.cancel();
    setVisible(false);
}

void BraceletTournamentsArrow::dispose() {
    hide();
    Container::dispose();
}

}  // namespace poker
