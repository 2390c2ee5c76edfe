// Numbers that run to their new value instead of jumping.
#pragma once

#include "platform/loop/Loop.h"

namespace poker {

class ICounter : public Object {
public:
    using CounterSignal = Signal<Ref<Object>>;  // gives the counter

    virtual void start(double target) = 0;        // from where it stands; ignored while it runs
    virtual void stop(bool complete = true) = 0;  // complete: jumps to the target and tells the end
    virtual bool isRunning() const = 0;
    virtual void destroy() = 0;  // nobody hears of it any more
    virtual const CounterSignal& tickSignal() const = 0;
    virtual const CounterSignal& endSignal() const = 0;
    virtual double targetValue() const = 0;
    virtual double currentValue() const = 0;
    virtual void setCurrentValue(double value) = 0;  // throws while it runs
    virtual double duration() const = 0;
    virtual void setDuration(double seconds) = 0;
};

// Equal steps, one for each frame: it takes longer when frames drop.
class BaseCounter : public ICounter {
public:
    explicit BaseCounter(int stepsPerSecond = 30) : fps_(stepsPerSecond) {}
    void init() override;

    void start(double target) override;
    void stop(bool complete = true) override;
    bool isRunning() const override { return running_; }
    void destroy() override;
    const CounterSignal& tickSignal() const override { return tick_; }
    const CounterSignal& endSignal() const override { return end_; }
    double targetValue() const override { return target_; }
    double currentValue() const override { return current_; }
    void setCurrentValue(double value) override;
    double duration() const override { return duration_; }
    void setDuration(double seconds) override;  // throws while it runs

protected:
    // What it steps by; a subclass may choose a slower signal.
    virtual const Signal<double>& tickSource() const { return loop::frame(); }
    virtual void prepare();  // a count begins
    virtual void update();   // at every tick
    void step();
    void tell(const CounterSignal& signal) { signal.dispatch(self(this)); }

    double current_ = 0, target_ = 0, duration_ = 1, delta_ = 0;
    int fps_;

private:
    CounterSignal tick_, end_;
    int taken_ = 0, steps_ = 0;
    bool running_ = false;
};

// The same at sixty steps. A new duration ends a running count without completing it.
class PokerCounter : public BaseCounter {
public:
    explicit PokerCounter(int stepsPerSecond = 60) : BaseCounter(stepsPerSecond) {}
    void setDuration(double seconds) override;
};

// Keeps its time when frames drop, by several steps in one frame.
class PokerTimerCounter : public PokerCounter {
public:
    explicit PokerTimerCounter(int stepsPerSecond = 60, int seconds = 1) : PokerCounter(stepsPerSecond) {
        duration_ = seconds;
    }
    void start(double target) override;

protected:
    void update() override;

private:
    double last_ = 0;
};

// Follows the clock exactly.
class SynchronousCounter : public PokerCounter {
protected:
    void prepare() override;
    void update() override;

private:
    double startTime_ = 0, startValue_ = 0;
};

}  // namespace poker
