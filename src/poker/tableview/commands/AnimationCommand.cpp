/*
 * Plays a list of steps, each held back until the tweens in moves_ and the arrivals counted in
 * awaited_ are over. The juggler drives advance(), while arrive() comes from outside; both lead to
 * goOn(), which may run several steps in a row.
 */
#include "poker/tableview/commands/AnimationCommand.h"

#include "platform/loop/Loop.h"

namespace poker {

namespace {

struct CommandCount : Object {
    std::uint32_t last = 0;
};

}  // namespace

AnimationCommand::AnimationCommand() : id_(++loop::shared<CommandCount>().last) {}

void AnimationCommand::play(std::initializer_list<Step> steps) {
    stop();
    steps_ = steps;
    steps_.push_back([this] { complete(); });
    if (const auto clock = juggler()) clock->add(self(this));
    goOn();
}

void AnimationCommand::stop() {
    release();  // what still runs elsewhere arrives in vain
    steps_.clear();
    moves_->purge();
    awaited_ = 0;
}

void AnimationCommand::advance(double seconds) {
    moves_->advance(seconds);
    goOn();
}

void AnimationCommand::goOn() {
    while (!steps_.empty() && awaited_ == 0 && moves_->isEmpty()) {
        // Off the list before it runs, since a step may call stop() or play(), which empty steps_.
        const Step step = std::move(steps_.front());
        steps_.pop_front();
        step();
    }
}

Handler AnimationCommand::arrival() {
    ++awaited_;
    return on(this, &AnimationCommand::arrive);
}

void AnimationCommand::arrive() {
    --awaited_;
    goOn();
}

}  // namespace poker
