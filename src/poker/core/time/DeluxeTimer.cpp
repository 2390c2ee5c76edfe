/*
 * Drives all running timers from a single frame listener. Running is shared through the loop and
 * holds the head of a linked list: restart links a timer in, stop takes it out, and each pass
 * calls check, which sends the tick and then the end. The list holds plain pointers, so a timer
 * has to leave it before it dies; the destructor sees to that.
 */
#include "poker/core/time/DeluxeTimer.h"

#include "poker/core/time/EnterFrameManager.h"

namespace poker {

struct DeluxeTimer::Running : Object {
    void init() override { EnterFrameManager::getInstance().enterFrameSignal().add(on(this, &Running::pass)); }

    void pass() {
        const double now = loop::now();
        // Timers are linked in at the front, so one started by a listener waits for the next pass.
        // A timer already checked at this very time ends the loop.
        for (next = first; next && next->lastCheck_ < now;) {
            const Ref<DeluxeTimer> timer = self(next);  // may be freed by its own listener
            // Moved on before check, because stopping the timer clears its after_.
            next = timer->after_;
            timer->check(now);
        }
        next = nullptr;
    }

    DeluxeTimer *first = nullptr, *next = nullptr;  // next: where the pass goes on
};

DeluxeTimer::DeluxeTimer(double timeoutMs, double intervalMs)
    : timeout(timeoutMs), interval(intervalMs), all_(self(&loop::shared<Running>())) {
    restart();
}

DeluxeTimer::~DeluxeTimer() { stop(); }

Ref<DeluxeTimer> DeluxeTimer::setInterval(double ms, const Handler& tick) {
    const auto timer = make<DeluxeTimer>(NEVER, ms);
    timer->tickSignal.add(tick);
    return timer;
}

Ref<DeluxeTimer> DeluxeTimer::setTimeout(double ms, const Handler& end) {
    const auto timer = make<DeluxeTimer>(ms, NEVER);
    timer->endSignal.add(end);
    return timer;
}

void DeluxeTimer::restart() {
    start_ = lastTick_ = loop::now();
    paused_ = 0;
    if (std::exchange(running_, true)) return;
    after_ = std::exchange(all_->first, this);
    if (after_) after_->before_ = this;
}

void DeluxeTimer::stop() {
    paused_ = 0;
    if (!std::exchange(running_, false)) return;
    // A listener may stop the timer that the pass would visit next; the pass then goes on with the
    // one behind it.
    if (all_->next == this) all_->next = after_;
    (before_ ? before_->after_ : all_->first) = after_;
    if (after_) after_->before_ = before_;
    before_ = after_ = nullptr;
}

void DeluxeTimer::pause() {
    if (!running_) return;
    stop();
    // Set after stop, which clears it.
    paused_ = loop::now() - start_;
}

void DeluxeTimer::resume() {
    if (running_) return;
    // Read before restart clears it. Paused after 300 ms and resumed at 1000, the timer gets a
    // start_ of 700; its interval begins afresh.
    const double elapsed = paused_;
    restart();
    start_ -= elapsed;
}

void DeluxeTimer::check(double now) {
    lastCheck_ = now;
    const double elapsed = now - start_, remaining = timeout - elapsed;
    loop::Loop& loop = loop::Loop::current();
    // With a timeout of 100 and an interval of 40, a frame at 120 sends no tick, only the end.
    if (now - lastTick_ >= interval && remaining >= 0) {
        lastTick_ = now;
        loop.guard([&] { tickSignal.dispatch(elapsed, remaining); });
    }
    if (elapsed < timeout) return;
    loop.guard([&] { endSignal.dispatch(elapsed); });
    stop();
}

}  // namespace poker
