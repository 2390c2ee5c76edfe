/*
 * Measures a countdown against the loop's clock, so uneven frames do not make it drift; begin()
 * starts it and update() announces progress until the time is up.
 */
#include "poker/table/hand/TimeoutEntity.h"

#include "platform/loop/Loop.h"

namespace poker {

void TimeoutEntity::begin(double seconds) {
    // Part seconds are dropped and negatives count as 0: 7.9 becomes 7000 ms.
    wait_ = std::floor(std::max(0.0, seconds)) * 1000;
    startTime_ = loop::now();
    isRunning_ = true;
    announce(0, wait_);
}

void TimeoutEntity::update() {
    if (!isRunning_) return;
    const double elapsed = loop::now() - startTime_;
    // Set before announcing, so a listener of the final 1 sees it stopped.
    isRunning_ = elapsed < wait_;
    if (isRunning_) announce(elapsed / wait_, wait_ - elapsed);
    else announce(1, 0);
}

void TimeoutEntity::announce(double progress, double msLeft) {
    progress_ = progress;
    timeLeft_ = static_cast<unsigned>(msLeft / 1000);
    emit(progressEvent_, progress_);
}

}  // namespace poker
