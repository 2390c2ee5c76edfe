// Presents what a spin has won: counts it up in the place of the total, lets it flash, and gives the place back.
#pragma once

#include "poker/toolkit/counters/CounterTexts.h"

namespace poker {

// Counts on a ticker of its own: the same sixty steps on every device.
class SlotCounter : public PokerCounter {
public:
    SlotCounter() : PokerCounter(STEPS_PER_SECOND) {}
    void init() override;

protected:
    const Signal<double>& tickSource() const override { return ticks_; }

private:
    static constexpr int STEPS_PER_SECOND = 20;
    void tick() { ticks_.dispatch(1.0 / STEPS_PER_SECOND); }

    Signal<double> ticks_;
};

class WinChipsCounterController : public PokerChipsCounterController {
public:
    using PokerChipsCounterController::PokerChipsCounterController;

protected:
    std::string textOf(double value) const override { return "+" + PokerChipsCounterController::textOf(value); }
};

class SpinWinChipsController : public Object {
public:
    static constexpr double DURATION = 3;  // of the count

    // The total; the win in gold; the win in white, which also counts.
    SpinWinChipsController(Ref<kit::Label> normal, Ref<kit::Label> gold, Ref<kit::Label> white);
    void init() override;

    void startWinAnimation(double win);
    void stopAnimationImmediately();

private:
    void showGold();
    void showWhite() { show(white_); }
    void showNormal() { show(normal_); }
    void show(const Ref<kit::Label>& label);

    const Ref<kit::Label> normal_, gold_, white_;
    const Ref<SlotCounter> counter_ = make<SlotCounter>();
    const Ref<WinChipsCounterController> text_;
    loop::Timer half_, end_;
};

}  // namespace poker
