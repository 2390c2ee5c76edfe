/*
 * Ties a counter to a label: each tick and the end write the current value through the virtual
 * textOf, which subclasses replace to change the wording. Nothing is written at construction, so
 * the label keeps its text until the first signal or an explicit update.
 */
#include "poker/toolkit/counters/CounterTexts.h"

#include "platform/base/Numbers.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

CounterTextControlController::CounterTextControlController(Ref<ICounter> counter, Ref<kit::Label> textControl)
    : counter_(std::move(counter)), textControl_(std::move(textControl)) {
    if (!textControl_) throw std::invalid_argument("Invalid text control.");
    counter_->tickSignal().add(on(this, &CounterTextControlController::updateText));
    // Completion sets the target after the last tick, and a zero duration has no tick at all, so
    // the end must write too.
    counter_->endSignal().add(on(this, &CounterTextControlController::updateText));
}

void CounterTextControlController::setValue(double value) {
    // A running counter ignores start, so it is stopped first. Passing false keeps the value
    // reached and tells no end.
    counter_->stop(false);
    counter_->start(value);
}

std::string CounterTextControlController::textOf(double value) const {
    return base::numberText(base::roundHalfUp(value));
}

void PlayerStackCounterController::setPrecision(int precision) {
    precision_ = precision;
    updateText();
}

std::string PlayerStackCounterController::textOf(double value) const {
    // Rounding first keeps the fractions of a running count out of the text and out of its length.
    const double whole = base::roundHalfUp(value);
    return money_ ? moneyToSmartFormat(whole, precision_) : numberToSmartFormat(whole, precision_);
}

std::string PokerChipsCounterController::textOf(double value) const {
    return money_ ? moneyToString(value, fractionalDigits_) : numberToString(value, fractionalDigits_);
}

}  // namespace poker
