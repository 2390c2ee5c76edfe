// Labels that show a running counter.
#pragma once

#include "platform/kit/Label.h"
#include "poker/toolkit/counters/Counter.h"

namespace poker {

// Writes every step. Aimed anew during a count, it goes on from the value reached.
class CounterTextControlController : public Object {
public:
    CounterTextControlController(Ref<ICounter> counter, Ref<kit::Label> textControl);
    void setValue(double value);
    const Ref<ICounter>& counter() const { return counter_; }
    const Ref<kit::Label>& textControl() const { return textControl_; }

protected:
    virtual std::string textOf(double value) const;
    void updateText() { textControl_->setText(textOf(counter_->currentValue())); }

private:
    Ref<ICounter> counter_;
    Ref<kit::Label> textControl_;
};

// Whole chips, short from this number of characters on; 0: always short.
class PlayerStackCounterController : public CounterTextControlController {
public:
    PlayerStackCounterController(Ref<ICounter> counter, Ref<kit::Label> textControl, int precision = 0)
        : CounterTextControlController(std::move(counter), std::move(textControl)), precision_(precision) {}
    int precision() const { return precision_; }
    void setPrecision(int precision);  // rewrites the text at once
    void setUseMoneyFormat(bool use) { money_ = use; }

protected:
    std::string textOf(double value) const override;

private:
    int precision_;
    bool money_ = false;
};

// In full, with this number of decimals.
class PokerChipsCounterController : public CounterTextControlController {
public:
    PokerChipsCounterController(Ref<ICounter> counter, Ref<kit::Label> textControl, int fractionalDigits = 0)
        : CounterTextControlController(std::move(counter), std::move(textControl)),
          fractionalDigits_(fractionalDigits) {}
    void setUseMoneyFormat(bool use) { money_ = use; }

protected:
    std::string textOf(double value) const override;

private:
    int fractionalDigits_;
    bool money_ = false;
};
using PokerChipsCompleteBuyCounterController = PokerChipsCounterController;

}  // namespace poker
