/*
 * Compares two fingers with where they lay when they became a pair, and raises one event when the
 * difference is clear. Any other number of fingers forgets the pair and allows a new gesture.
 */
#include "platform/display/TwoFingers.h"

namespace display {

void TwoFingers::onTouch(TouchEvent& event) {
    constexpr double CLEAR = 40;
    std::vector<Touch> fingers;
    for (const Touch& touch : event.touches)
        if (touch.phase < TouchPhase::ENDED) fingers.push_back(touch);
    if (fingers.size() != 2) return start_.clear();
    if (start_.empty()) {
        start_ = fingers;
        told_ = false;
    }
    if (told_) return;
    const auto distance = [](const std::vector<Touch>& pair) {
        return std::abs(pair[0].position.x - pair[1].position.x);
    };
    const auto down = [&](std::size_t i) { return fingers[i].position.y - start_[i].position.y; };
    const double before = distance(start_), now = distance(fingers);
    told_ = true;
    // Only the horizontal distance counts: 100 growing to 140 gives 1.4. A pan needs both fingers
    // to go 40 the same way.
    if (std::abs(now - before) >= CLEAR) emit(ZOOM, now / std::max(before, 1.0));
    else if (std::min(down(0), down(1)) >= CLEAR || std::max(down(0), down(1)) <= -CLEAR)
        emit(PAN, (down(0) + down(1)) / 2);
    else told_ = false;
}

}  // namespace display
