/*
 * Drives several reels as one: start(), answer() and stopAfterAnswer() pass the call on to each
 * reel, and update() moves them all on every frame. Its own state goes from IDLE through SPIN and
 * ANSWER to SPIN_COMPLETE, and a call that comes in the wrong state is ignored. Nothing here leads
 * back to IDLE: the owner has to call setState() before the next start().
 */
#include "poker/minigames/slot/SlotRollsView.h"

#include "platform/base/Changes.h"
#include "platform/kit/Control.h"
#include "platform/loop/Loop.h"

namespace poker {

void SlotRollsView::init() {
    const auto icons = make<SlotIconFactory>();
    for (std::size_t i = 0; i < count_; ++i) {
        SlotRollSettings own = settings_;
        // A gap of 0.5 becomes 0, 0.5 and 1 for the first three reels.
        own.gapDuration *= i;
        rolls_.push_back(make<SlotRollView>(icons, own));
        rolls_.back()->setX(own.width * i);
        addChild(rolls_.back());
    }
    loop::frame().add(on(this, &SlotRollsView::update));
    Container::init();
}

void SlotRollsView::setState(State state) {
    if (changes(state_, state)) emit(kit::CHANGE);
}

void SlotRollsView::start() {
    if (state_ != State::IDLE) return;
    for (const auto& roll : rolls_) roll->start();
    setState(State::SPIN);
}

void SlotRollsView::answer(const Columns& columns) {
    if (state_ != State::SPIN) return;
    // A reel without a column gets an empty one, so that it comes to rest too and the spin can
    // complete.
    for (std::size_t i = 0; i < count_; ++i) rolls_[i]->answer(i < columns.size() ? columns[i] : std::vector<int>());
    setState(State::ANSWER);
}

void SlotRollsView::stopAfterAnswer() {
    if (state_ != State::ANSWER) return;
    for (const auto& roll : rolls_) roll->stopAfterAnswer();
}

void SlotRollsView::update(double passedTime) {
    for (const auto& roll : rolls_) roll->update(passedTime);
    if (state_ == State::ANSWER && std::ranges::all_of(rolls_, &SlotRollView::isIdle)) setState(State::SPIN_COMPLETE);
}

}  // namespace poker
