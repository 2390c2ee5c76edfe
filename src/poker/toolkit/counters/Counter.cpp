/*
 * Moves a number to its target and signals each step and the end. A start sets the target, prepare
 * plans the count, and the tick source then calls update until stop takes it off.
 * PokerTimerCounter and SynchronousCounter replace parts of this to follow the clock instead of
 * counting frames.
 */
#include "poker/toolkit/counters/Counter.h"

#include "platform/base/Numbers.h"

namespace poker {

void BaseCounter::init() {}

void BaseCounter::start(double target) {
    if (running_) return;
    running_ = true;
    target_ = target;
    // No tick is needed here: stop jumps to the target and tells the end. It does so only because
    // running_ is already set.
    if (duration_ <= 0) return stop();
    prepare();
    tickSource().add(on(this, &BaseCounter::update));
}

void BaseCounter::prepare() {
    // One second at 30 steps from 0 to 90 gives 30 steps of 3. Rounding up keeps at least one step
    // for very short durations, so the division below holds.
    steps_ = static_cast<int>(std::ceil(duration_ * fps_));
    taken_ = 0;
    delta_ = (target_ - current_) / steps_;
}

void BaseCounter::update() { step(); }

void BaseCounter::step() {
    current_ += delta_;
    tell(tick_);
    // A listener may have stopped the count during the tick, hence the second look at running_.
    // The completing stop also replaces the summed steps with the exact target.
    if (running_ && ++taken_ == steps_) stop();
}

void BaseCounter::stop(bool complete) {
    if (!running_) return;
    running_ = false;
    tickSource().remove(on(this, &BaseCounter::update));
    if (!complete) return;
    current_ = target_;
    tell(end_);
}

void BaseCounter::destroy() {
    // Listeners go first, so the completing stop below moves the value to the target unheard.
    tick_.removeAll();
    end_.removeAll();
    stop();
}

void BaseCounter::setCurrentValue(double value) {
    if (running_) throw std::logic_error("currentValue cannot be changed while counter is running");
    current_ = value;
}

void BaseCounter::setDuration(double seconds) {
    if (running_) throw std::logic_error("duration cannot be changed while counter is running");
    duration_ = seconds;
}

void PokerCounter::setDuration(double seconds) {
    stop(false);
    duration_ = seconds;
}

void PokerTimerCounter::start(double target) {
    PokerCounter::start(target);
    last_ = loop::now();
}

void PokerTimerCounter::update() {
    // A frame of 50 ms at 60 steps a second makes 3 steps. The loop also ends early when one of
    // them completes the count.
    const double now = loop::now(), steps = base::roundHalfUp((now - std::exchange(last_, now)) * fps_ / 1000);
    for (int i = 0; i < steps && isRunning(); ++i) step();
}

void SynchronousCounter::prepare() {
    startTime_ = loop::now();
    startValue_ = current_;
}

void SynchronousCounter::update() {
    // The clock runs in milliseconds and the duration in seconds. The cap makes a late frame land
    // on the target, and share is then exactly 1.
    const double share = std::min((loop::now() - startTime_) / (duration_ * 1000), 1.0);
    current_ = startValue_ + (target_ - startValue_) * share;
    tell(tickSignal());
    if (share == 1) stop();
}

}  // namespace poker
