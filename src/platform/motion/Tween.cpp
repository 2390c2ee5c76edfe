/*
 * Moves properties from the values they have at the start to given ends, along a curve over the
 * share of the time that has passed. advance() counts the delay as negative time, calls the start
 * handler, reads the start values, writes through move(), and then calls the update handler and,
 * at the end, the completion.
 */
#include "platform/motion/Tween.h"

namespace motion {

namespace {

constexpr double OVERSHOOT = 1.70158, ROUNDING = 1e-6;

double easeIn(double t) { return t * t * t; }
double easeOut(double t) { return 1 - easeIn(1 - t); }
// Goes below 0 first: at 0.5 it gives about -0.088, so easeOutBack(0.5) is about 1.088. Setters
// therefore get values outside the range from start to end.
double easeInBack(double t) { return t * t * ((OVERSHOOT + 1) * t - OVERSHOOT); }
double easeOutBack(double t) { return 1 - easeInBack(1 - t); }
double easeOutBounce(double t) {
    constexpr double FIRST = 7.5625, PART = 2.75;
    // Each row is one parabola: where it ends, where its lowest point lies, and its height there.
    // For 0.5 the second row holds, as 0.5 is below 2 / 2.75, and gives 0.015625 + 0.75 =
    // 0.765625.
    for (const auto& [until, middle, height] : {std::tuple(1.0, 0.0, 0.0), {2.0, 1.5, 0.75}, {2.5, 2.25, 0.9375}})
        if (t < until / PART) return FIRST * (t - middle / PART) * (t - middle / PART) + height;
    return FIRST * (t - 2.625 / PART) * (t - 2.625 / PART) + 0.984375;
}

// The first half in, the second half out.
template <Transition IN, Transition OUT> double both(double t) {
    // With easeIn and easeOut, 0.25 gives 0.0625 and 0.75 gives 0.9375; both halves meet at 0.5.
    return t < 0.5 ? IN(2 * t) / 2 : OUT(2 * t - 1) / 2 + 0.5;
}

}  // namespace

Transition transition(std::string_view name) {
    static constexpr std::pair<std::string_view, Transition> ALL[] = {{"easeIn", easeIn},
                                                                      {"easeOut", easeOut},
                                                                      {"easeInOut", both<easeIn, easeOut>},
                                                                      {"easeOutBack", easeOutBack},
                                                                      {"easeInOutBack", both<easeInBack, easeOutBack>},
                                                                      {"easeOutBounce", easeOutBounce}};
    const auto found = std::ranges::find(ALL, name, &std::pair<std::string_view, Transition>::first);
    return found == std::end(ALL) ? [](double t) { return t; } : found->second;
}

Tween::Tween(Object* target, double seconds, std::string_view transitionName)
    : target_(target), lifetime_(target->lifetime()), seconds_(seconds), transition_(transition(transitionName)) {}

Tween& Tween::delay(double seconds) {
    passed_ = -seconds;
    return *this;
}
Tween& Tween::onStart(const Handler& handler) {
    start_ = handler;
    return *this;
}
Tween& Tween::onUpdate(const Handler& handler) {
    update_ = handler;
    return *this;
}
Tween& Tween::onComplete(const Handler& handler) {
    complete_ = handler;
    return *this;
}

void Tween::advance(double seconds) {
    const std::shared_ptr<Object*> lifetime = lifetime_.lock();
    const Ref<Object> target = lifetime ? (*lifetime)->weak_from_this().lock() : nullptr;
    if (done_ || !target) return;
    passed_ += seconds;
    // Time beyond the delay is not lost: a delay of 0.5 and a step of 0.6 start the tween with 0.1
    // already passed.
    if (passed_ < -ROUNDING) return;
    if (!std::exchange(started_, true)) {
        start_();
        if (lifetime_.expired()) return;
        // Read after the start handler, so that values it sets are the ones the movement begins
        // from.
        for (Property& property : properties_) property.start = property.get();
    }
    // Must be known before move(), which then writes the end values and ignores the curve. A tween
    // of 0 seconds is done at its first step, so its division by 0 is never used.
    done_ = passed_ + ROUNDING >= seconds_;
    move();
    update_();
    if (done_ && !lifetime_.expired()) complete_();
}

void Tween::move() {
    const double share = done_ ? 1 : transition_(std::max(passed_, 0.0) / seconds_);
    for (const Property& property : properties_) {
        if (lifetime_.expired()) return;  // a setter may dispose its owner
        property.set(done_ ? property.end : property.start + (property.end - property.start) * share);
    }
}

}  // namespace motion
