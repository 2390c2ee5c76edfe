// What moves together, and stands still together.
#pragma once

#include "platform/motion/Tween.h"

namespace motion {

// A call that comes after a time of its clock.
class DelayedCall : public Object, public loop::Animated {
public:
    DelayedCall(Handler handler, double seconds) : handler_(std::move(handler)), left_(seconds) {}
    void advance(double seconds) override;
    bool isDone() const override { return done_ || handler_.isDead(); }

private:
    Handler handler_;
    double left_;
    bool done_ = false;
};

// Callbacks may add, remove, purge and free the clock. What they add moves first at the next advance.
class Clock : public Object {
public:
    template <class T> Ref<T> add(const Ref<T>& animated) {
        insert(animated);
        return animated;
    }
    void remove(const loop::Animated* animated);
    template <class T> void remove(const Ref<T>& animated) { remove(static_cast<loop::Animated*>(animated.get())); }
    bool contains(const loop::Animated* animated) const;
    bool isEmpty() const;

    void removeTweens(const Object* target);  // without their completions
    template <class T> void removeTweens(const Ref<T>& target) { removeTweens(target.get()); }
    // Fires at the next advance when the time is 0. The result can be removed.
    Ref<DelayedCall> delayCall(const Handler& handler, double seconds);
    void purge();
    void advance(double seconds);

private:
    using Entries = std::vector<std::shared_ptr<loop::Animated>>;
    void insert(const std::shared_ptr<loop::Animated>& animated);

    Ref<Entries> entries_ = std::make_shared<Entries>();  // whoever advances keeps it
};

// Advanced in every frame; emptied when the game's display tree is thrown away.
Clock& mainClock();

// Adds a tween to the main clock: animate(card, 0.3, "easeOut").to(display::X, 100).onComplete(...).
template <class T> Tween& animate(const T& target, double seconds, std::string_view transitionName = "linear") {
    return *mainClock().add(make<Tween>(target, seconds, transitionName));
}

}  // namespace motion
