/*
 * Empties a heap of waiting controls at the VALIDATION step of each frame, the shallowest first
 * and equals in the order they came. push() marks a control as queued, so it stands in one queue
 * at a time; run() clears the mark before validate(), so a control can join again during its own
 * call.
 */
#include "platform/kit/Validator.h"

#include "platform/kit/Control.h"

namespace kit {

void Validator::init() { loop::atFrame(loop::FrameStep::VALIDATION).add(on(this, &Validator::run)); }

bool Validator::isLater(const Waiting& a, const Waiting& b) {
    // The heap functions bring the greatest to the top, so the reversed comparison puts the
    // smallest depth there.
    return std::pair(a.depth, a.order) > std::pair(b.depth, b.order);
}

void Validator::push(std::vector<Waiting>& queue, Control& control) {
    if (std::exchange(control.queued_, true)) return;
    int depth = 0;
    for (const display::DisplayObject* object = control.parent(); object; object = object->parent()) ++depth;
    queue.push_back({depth, ++added_, base::self(&control)});
    std::ranges::push_heap(queue, isLater);
}

void Validator::run() {
    ++pass_;
    while (!waiting_.empty()) {
        std::ranges::pop_heap(waiting_, isLater);
        const Ref<Control> control = waiting_.back().control.lock();
        waiting_.pop_back();
        if (!control) continue;
        control->queued_ = false;
        if (!control->stage()) continue;
        if (changes(control->pass_, pass_)) control->turns_ = 0;
        if (control->turns_++ < Control::MOST_ROUNDS) loop::Loop::current().guard([&] { control->validate(); });
        else control->putOff();  // two that invalidate each other would go on for ever
    }
    waiting_.swap(next_);
}

}  // namespace kit
