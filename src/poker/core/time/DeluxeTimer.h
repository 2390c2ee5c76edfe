// Waits and intervals that follow the frames.
#pragma once

#include "platform/loop/Loop.h"

namespace poker {

// Runs from its construction on, and ends with its last owner: keep it. The first tick comes with the first frame at
// least an interval after the start, each later one with the first frame at least an interval after the one before.
class DeluxeTimer : public Object {
public:
    static constexpr double NEVER = std::numeric_limits<double>::infinity();

    explicit DeluxeTimer(double timeoutMs = NEVER, double intervalMs = 0);  // 0: every frame
    ~DeluxeTimer() override;
    [[nodiscard]] static Ref<DeluxeTimer> setInterval(double ms, const Handler& tick);  // elapsed, remaining
    [[nodiscard]] static Ref<DeluxeTimer> setTimeout(double ms, const Handler& end);    // elapsed

    void restart();  // from 0; a listener of the end cannot do it: the timer stops right after
    void stop();
    void pause();
    void resume();  // goes on from where it was paused
    bool isRunning() const { return running_; }

    double timeout = NEVER, interval = 0;  // a change counts from the next frame
    Signal<double, double> tickSignal;     // elapsed and remaining milliseconds
    Signal<double> endSignal;              // elapsed milliseconds

private:
    struct Running;
    void check(double now);

    Ref<Running> all_;
    DeluxeTimer *before_ = nullptr, *after_ = nullptr;  // the running timers are linked: a frame copies nothing
    double start_ = 0, paused_ = 0, lastTick_ = -1, lastCheck_ = -1;
    bool running_ = false;
};

}  // namespace poker
