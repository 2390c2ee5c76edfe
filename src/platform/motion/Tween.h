// Numbers of an object that run to new values.
#pragma once

#include "platform/base/Handler.h"
#include "platform/loop/Animated.h"

namespace motion {

// How far a movement is after a share of its time. "linear", "easeIn", "easeOut", "easeInOut", "easeOutBack",
// "easeInOutBack", "easeOutBounce"; an unknown name is linear.
using Transition = double (*)(double share);
Transition transition(std::string_view name);

// Ends with its target, as a handler ends with its receiver, and then calls nobody. Start values are read when it
// starts, after its delay; end values are written exactly.
class Tween : public Object, public loop::Animated {
public:
    template <std::derived_from<Object> T>
    Tween(const Ref<T>& target, double seconds, std::string_view transitionName = "linear")
        : Tween(static_cast<Object*>(target.get()), seconds, transitionName) {}
    Tween(Object* target, double seconds, std::string_view transitionName = "linear");

    // A getter with its setter: to(display::ALPHA, 1), or to(std::pair(&Card::turn, &Card::setTurn), 0.5).
    template <class Getter, class Owner, class Result, class Value>
    Tween& to(const std::pair<Getter, Result (Owner::*)(Value)>& property, double end) {
        auto* owner = dynamic_cast<Owner*>(target_);
        if (!owner) throw std::logic_error("The target of a tween has no such property.");
        const auto [get, set] = property;
        properties_.push_back({[owner, get] { return static_cast<double>((owner->*get)()); },
                               [owner, set](double value) { (owner->*set)(static_cast<Value>(value)); }, 0, end});
        return *this;
    }
    Tween& delay(double seconds);
    Tween& onStart(const Handler& handler);
    Tween& onUpdate(const Handler& handler);
    Tween& onComplete(const Handler& handler);

    void advance(double seconds) override;
    bool isDone() const override { return done_ || lifetime_.expired(); }
    bool isOf(const Object* target) const { return target_ == target; }

private:
    struct Property {
        std::function<double()> get;
        std::function<void(double)> set;
        double start, end;
    };
    void move();

    Object* target_;
    std::weak_ptr<Object*> lifetime_;
    double seconds_, passed_ = 0;  // below 0 during the delay
    Transition transition_;
    std::vector<Property> properties_;
    Handler start_, update_, complete_;
    bool started_ = false, done_ = false;
};

}  // namespace motion
