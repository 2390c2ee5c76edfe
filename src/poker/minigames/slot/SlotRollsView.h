// The reels side by side. They run from start() until the answer is in, and come to rest one after the other.
#pragma once

#include "poker/minigames/slot/SlotRollView.h"

namespace poker {

class SlotRollsView : public display::Container {
public:
    enum class State { IDLE, SPIN, ANSWER, SPIN_COMPLETE };
    using Columns = std::vector<std::vector<int>>;

    // Each reel takes in its symbols so much later than the one before.
    SlotRollsView(std::size_t count, const SlotRollSettings& settings) : count_(count), settings_(settings) {}
    void init() override;

    void start();                         // when idle
    void answer(const Columns& columns);  // while it spins
    void stopAfterAnswer();               // as soon as the reels can

    State state() const { return state_; }
    void setState(State state);  // raises "change" when it is another one
    const std::vector<Ref<SlotRollView>>& rolls() const { return rolls_; }

private:
    void update(double passedTime);

    const std::size_t count_;
    const SlotRollSettings settings_;
    std::vector<Ref<SlotRollView>> rolls_;
    State state_ = State::IDLE;
};

}  // namespace poker
