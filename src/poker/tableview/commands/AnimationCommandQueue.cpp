/*
 * Runs waiting commands one after another: add() appends and starts the first if none is current,
 * and the command's COMPLETE leads through onComplete() back to next(). executeNow() runs others
 * at the same time, held in outside_ until they complete. Both kinds get clock_ before they start,
 * so update() moves them together. end() swaps in a fresh clock and empty lists before it touches
 * the old commands.
 */
#include "poker/tableview/commands/AnimationCommandQueue.h"

#include <fmt/format.h>

#include <boost/core/demangle.hpp>

#include "platform/loop/Loop.h"

namespace poker {

namespace {

std::string nameOf(const Ref<AnimationCommand>& command) {
    if (!command) return "null";
    const AnimationCommand& known = *command;
    return boost::core::demangle(typeid(known).name());
}

// Listeners go first, so that nothing emitted by clear() or dispose() can start the next command.
void cutShort(const Ref<AnimationCommand>& command) {
    command->removeEventListeners();
    command->clear();
    command->dispose();
}

}  // namespace

std::uint32_t AnimationCommandQueue::add(const Ref<AnimationCommand>& command) {
    command->setJuggler(clock_);
    pending_.push_back(command);
    logger_->logch(CC_CHANNEL, fmt::format("> Add : {}, size: {}, _currentCommand = {}", nameOf(command),
                                           pending_.size(), nameOf(current_)));
    // A command without a way of its own may be over before add() returns its id.
    if (!current_) next();
    return command->id();
}

void AnimationCommandQueue::next() {
    if (pending_.empty()) return;
    // The local reference keeps the command alive when onComplete() empties current_ in the midst
    // of executeWithAnimation().
    const auto command = current_ = pending_.front();
    pending_.pop_front();
    logger_->logch(CC_CHANNEL, "> Next : " + nameOf(command));
    command->once(AnimationCommand::COMPLETE, on(this, &AnimationCommandQueue::onComplete));
    const bool hasFailed = !loop::Loop::current().guard([&] { command->executeWithAnimation(); });
    // If it failed before laying out its steps, no COMPLETE will come, so the queue moves on by
    // hand; had it completed already, current_ would no longer be this command.
    if (hasFailed && command == current_ && command->isDone()) onComplete();  // one that has begun goes on by itself
}

void AnimationCommandQueue::onComplete() {
    const auto command = std::exchange(current_, nullptr);
    logger_->logch(CC_CHANNEL, fmt::format("> Complete : {}, size: {}", nameOf(command), pending_.size()));
    loop::Loop::current().guard([&] { command->dispose(); });
    next();
}

void AnimationCommandQueue::executeNow(const Ref<AnimationCommand>& command) {
    command->setJuggler(clock_);
    logger_->logch(CC_CHANNEL, fmt::format("> ExecuteNoe : {}, size: {}, _currentCommand = {}", nameOf(command),
                                           pending_.size(), nameOf(current_)));
    if (std::ranges::find(outside_, command) == outside_.end()) outside_.push_back(command);
    command->once(AnimationCommand::COMPLETE, on(this, &AnimationCommandQueue::onOutsideComplete));
    command->executeWithAnimation();
}

void AnimationCommandQueue::onOutsideComplete(Event& event) {
    // Held here, as erase() may drop the last other reference before dispose() is called.
    const auto command = self(static_cast<AnimationCommand*>(event.target));
    logger_->logch(CC_CHANNEL, "> Not Queue Complete : " + nameOf(command));
    std::erase(outside_, command);
    command->dispose();
}

void AnimationCommandQueue::forceExecute(std::uint32_t id) {
    const auto found = std::ranges::find(pending_, id, &AnimationCommand::id);
    if (found == pending_.end()) return;
    const auto command = *found;
    pending_.erase(found);
    executeNow(command);
}

void AnimationCommandQueue::end(bool withEndStates) {
    // An end state may bring new commands: they find an empty queue and a clock that goes on.
    const auto clock = std::exchange(clock_, make<motion::Clock>());
    const auto current = std::exchange(current_, nullptr);
    const auto pending = std::exchange(pending_, {});
    const auto outside = std::exchange(outside_, {});
    // The running command gets clear() under both flags; withEndStates matters only for those that
    // wait.
    if (current) cutShort(current);
    for (const auto& command : pending) {
        if (withEndStates || command->outlivesTable()) command->execute();
        command->dispose();
    }
    std::ranges::for_each(outside, cutShort);
    clock->purge();
}

void AnimationCommandQueue::update(double passedTime) {
    const auto clock = clock_;  // a command may end the queue
    clock->advance(passedTime);
}

std::string AnimationCommandQueue::toString() const {
    std::string text = fmt::format("size: {}; Current : {}", pending_.size(), nameOf(current_));
    for (const auto& command : pending_) text += "; " + nameOf(command);
    return text;
}

}  // namespace poker
