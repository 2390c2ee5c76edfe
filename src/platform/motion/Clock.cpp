/*
 * Advances Animated objects by the seconds it is given, and ties one shared clock to the loop's
 * MOTION step. Removing writes null into an entry and does not erase it, so that positions hold
 * while advance() walks the list; advance() erases the nulls when it is through.
 */
#include "platform/motion/Clock.h"

#include "platform/loop/Loop.h"

namespace motion {

namespace {

struct MainClock : Clock {
    void init() override {
        loop::atFrame(loop::FrameStep::MOTION).add(on(this, &MainClock::advance));
        loop::Loop::current().atDispose().add(on(this, &MainClock::purge));
    }
};

}  // namespace

Clock& mainClock() { return loop::shared<MainClock>(); }

void DelayedCall::advance(double seconds) {
    // Sums of frame times seldom meet the delay exactly, so a rest of up to a millionth of a
    // second counts as passed.
    constexpr double ROUNDING = 1e-6;
    left_ -= seconds;
    if (done_ || left_ > ROUNDING) return;
    // Set before the call, so that a handler which advances the clock again does not fire it
    // twice.
    done_ = true;
    handler_();
}

void Clock::insert(const std::shared_ptr<loop::Animated>& animated) {
    if (animated && !contains(animated.get())) entries_->push_back(animated);
}

void Clock::remove(const loop::Animated* animated) {
    for (auto& entry : *entries_)
        if (entry.get() == animated) entry = nullptr;
}

bool Clock::contains(const loop::Animated* animated) const {
    return std::ranges::any_of(*entries_, [&](const auto& entry) { return entry.get() == animated; });
}

bool Clock::isEmpty() const {
    return std::ranges::none_of(*entries_, [](const auto& entry) { return entry != nullptr; });
}

void Clock::removeTweens(const Object* target) {
    for (auto& entry : *entries_) {
        const auto* tween = dynamic_cast<Tween*>(entry.get());
        if (tween && tween->isOf(target)) entry = nullptr;
    }
}

Ref<DelayedCall> Clock::delayCall(const Handler& handler, double seconds) {
    return add(make<DelayedCall>(handler, seconds));
}

void Clock::purge() {
    for (auto& entry : *entries_) entry = nullptr;
}

void Clock::advance(double seconds) {
    const auto entries = entries_;
    for (std::size_t i = 0, end = entries->size(); i < end; ++i) {
        // A copy, because a callback may add entries and so move the list's storage, or remove
        // this very entry while it is still running.
        const auto entry = (*entries)[i];
        if (!entry) continue;
        loop::Loop::current().guard([&] { entry->advance(seconds); });
        if (entry->isDone() && (*entries)[i] == entry) (*entries)[i] = nullptr;
    }
    std::erase(*entries, nullptr);
}

}  // namespace motion
