/*
 * Shows a win in three labels on one spot: the white one counts up, then gold, white and the total
 * follow each other. The counter's end signal starts that flash, and two timers carry it on.
 */
#include "poker/minigames/slot/SpinWinChipsController.h"

#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr double FLASH_MS = 500;

}  // namespace

void SlotCounter::init() {
    PokerCounter::init();
    // One tick every 50 milliseconds; the 3 seconds of a count make 60.
    loop::every(1000.0 / STEPS_PER_SECOND, on(this, &SlotCounter::tick));
}

SpinWinChipsController::SpinWinChipsController(Ref<kit::Label> normal, Ref<kit::Label> gold, Ref<kit::Label> white)
    : normal_(std::move(normal)),
      gold_(std::move(gold)),
      white_(std::move(white)),
      text_(make<WinChipsCounterController>(counter_, white_)) {}

void SpinWinChipsController::init() {
    counter_->endSignal().add(on(this, &SpinWinChipsController::showGold));
    showNormal();
}

void SpinWinChipsController::startWinAnimation(double win) {
    stopAnimationImmediately();
    gold_->setText("+" + numberToString(win));
    counter_->setCurrentValue(0);
    white_->setText("+0");
    counter_->setDuration(DURATION);
    counter_->start(win);
    showWhite();
}

void SpinWinChipsController::stopAnimationImmediately() {
    counter_->stop(false);
    // A timer left running would switch the labels in the middle of the next count.
    half_.cancel();
    end_.cancel();
    showNormal();
}

void SpinWinChipsController::showGold() {
    show(gold_);
    // Gold for half a second, white until one second, then the total.
    half_.after(FLASH_MS, on(this, &SpinWinChipsController::showWhite));
    end_.after(2 * FLASH_MS, on(this, &SpinWinChipsController::showNormal));
}

void SpinWinChipsController::show(const Ref<kit::Label>& label) {
    for (const auto& each : {normal_, gold_, white_}) each->setVisible(each == label);
}

}  // namespace poker
