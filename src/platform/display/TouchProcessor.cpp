/*
 * Collects raw touches between frames and turns them, once a frame, into events for the display
 * tree. advance() hands the batch to processTouches(), which updates the running touches, lets
 * tell() inform the listeners, then drops ended touches and makes the others stationary. A touch
 * keeps the path of ancestors found when it began, so later events go there wherever the finger
 * moves; a hovering mouse is aimed anew with each report. Listeners may call takeOver() or
 * cancelAll() during delivery, so the loops that call them walk copies.
 */
#include "platform/display/TouchProcessor.h"

#include "platform/loop/Loop.h"

namespace display {

namespace {

constexpr double DOUBLE_TAP_MS = 300, DOUBLE_TAP_DISTANCE = 25;

// An object lies within itself. A null object, as from a hit test that found nothing, lies within
// none.
bool isWithin(const DisplayObject* object, const DisplayObject* ancestor) {
    while (object && object != ancestor) object = object->parent();
    return object;
}

}  // namespace

bool Touch::isOver(const DisplayObject& object) const {
    Stage* stage = object.stage();
    return stage && isWithin(stage->hitTest(position), &object);
}

bool Touch::isOn(const DisplayObject* object) const {
    // Places whose object is gone lock to null and match no living object.
    return std::ranges::any_of(path, [&](const auto& place) { return place.lock().get() == object; });
}

const Touch* TouchEvent::touch(const DisplayObject* object, std::optional<TouchPhase> phase) const {
    for (const Touch& touch : touches)
        if ((!phase || touch.phase == *phase) && touch.isOn(object)) return &touch;
    return nullptr;
}

void TouchProcessor::init() { loop::atFrame(loop::FrameStep::INPUT).add(on(this, &TouchProcessor::advance)); }

void TouchProcessor::advance() {
    forgetLost();
    if (arrived_.empty()) return;
    // Taken out first: what a listener adds during delivery waits for the next call.
    const std::vector<RawTouch> batch = std::exchange(arrived_, {});
    processTouches(batch, shift_, control_);
}

void TouchProcessor::processTouches(const std::vector<RawTouch>& touches, bool, bool) {
    for (std::size_t next = 0; next < touches.size();) {  // each finger once a round, so that no phase is lost
        std::vector<Ref<Running>> changed;
        for (; next < touches.size(); ++next) {
            const Ref<Running> running = find(touches[next].id);
            // The report stays unread and opens the next round. Finger 1 begins, finger 2 begins,
            // finger 1 ends: the first round tells both beginnings, the second the end.
            if (running && std::ranges::find(changed, running) != changed.end()) break;
            update(touches[next]);
            changed.push_back(find(touches[next].id));
        }
        // update() passes over reports of touches it does not know, and find() gave null for them.
        std::erase(changed, nullptr);
        tell(changed);
        std::erase_if(running_, [](const auto& r) {
            return r->touch.phase == TouchPhase::ENDED || r->touch.phase == TouchPhase::CANCELLED;
        });
        // Hovering keeps its phase, since forgetLost() and cancelAll() see by it who needs no
        // "cancelled".
        for (const auto& running : running_)
            if (running->touch.phase != TouchPhase::HOVER) running->touch.phase = TouchPhase::STATIONARY;
        // Listeners may have taken targets off the stage; their touches must go before the next
        // round updates them.
        forgetLost();
    }
}

Ref<TouchProcessor::Running> TouchProcessor::find(int id) const {
    const auto found = std::ranges::find(running_, id, [](const auto& running) { return running->touch.id; });
    return found == running_.end() ? nullptr : *found;
}

void TouchProcessor::update(const RawTouch& raw) {
    const bool isNew = raw.phase == TouchPhase::BEGAN || raw.phase == TouchPhase::HOVER;
    Ref<Running> running = find(raw.id);
    if (!running && !isNew) return;  // its object has left, or it began before we looked
    if (!running) running = running_.emplace_back(std::make_shared<Running>());
    Touch& touch = running->touch;
    touch.id = raw.id;
    touch.phase = raw.phase;
    // Without a target, as when it is new, the touch counts as not having moved.
    touch.before = touch.target ? touch.position : raw.position;
    touch.position = raw.position;
    if (raw.phase == TouchPhase::BEGAN) begin(*running);
    if (raw.phase == TouchPhase::HOVER) aim(*running);
}

void TouchProcessor::begin(Running& running) {
    Touch& touch = running.touch;
    touch.start = touch.position;
    // A hovering touch that begins under the same id keeps its Running, so an earlier claim must
    // not carry over.
    running.owner.reset();
    aim(running);
    const double now = loop::now();
    // Time runs from one beginning to the next, and the latest tap near enough sets the count:
    // taps at 0, 200 and 400 ms on one spot count 1, 2 and 3, though the first is already dropped
    // at 400.
    std::erase_if(taps_, [&](const Tap& tap) { return now - tap.time > DOUBLE_TAP_MS; });
    touch.tapCount = 1;
    for (const Tap& tap : taps_)
        if (std::hypot(tap.position.x - touch.start.x, tap.position.y - touch.start.y) <= DOUBLE_TAP_DISTANCE)
            touch.tapCount = tap.count + 1;
    taps_.push_back({now, touch.start, touch.tapCount});
}

void TouchProcessor::wheel(Point position, double notches) {
    if (DisplayObject* hit = hitTest(position)) hit->bubble(WHEEL, notches);
}

DisplayObject* TouchProcessor::hitTest(Point point) {
    for (auto layer = layers_.rbegin(); layer != layers_.rend(); ++layer) {
        if (!(*layer)->getBounds(nullptr).contains(point)) continue;  // the window may show more than the stage
        DisplayObject* hit = (*layer)->hitTest(point);
        // A stage that returns itself has nothing at this point, so the layer below is asked. Only
        // the lowest layer may answer with the stage itself.
        if (hit != layer->get() || std::next(layer) == layers_.rend()) return hit;
    }
    return nullptr;
}

void TouchProcessor::aim(Running& running) {
    DisplayObject* hit = hitTest(running.touch.position);
    const Ref<DisplayObject> target = hit ? base::self(hit) : nullptr;
    const Ref<DisplayObject> before = std::exchange(running.touch.target, target);
    if (before && before != target && running.touch.phase == TouchPhase::HOVER) {  // the mouse has left it
        // The event lists no touches: a listener that asks it for a touch on itself gets null and
        // knows that the mouse is gone.
        TouchEvent event({});
        loop::Loop::current().guard([&] { before->dispatchEvent(event); });
    }
    running.touch.path.clear();
    for (DisplayObject* object = hit; object; object = object->parent())
        running.touch.path.push_back(base::self(object));
}

void TouchProcessor::tell(const std::vector<Ref<Running>>& changed) {
    std::vector<Touch> touches;
    for (const auto& running : running_) touches.push_back(running->touch);
    TouchEvent event(touches);
    event.shiftKey = shift_, event.controlKey = control_;
    std::vector<Ref<DisplayObject>> told;  // one event an object, however many of its touches changed
    for (const Ref<Running>& running : changed) {
        // An ancestor shared by several changed touches hears the event with the target of the
        // first of them.
        event.target = running->touch.target.get();
        // A listener may call takeOver(), which cuts the path, so a copy is walked.
        for (const auto& place : std::vector(running->touch.path)) {
            if (std::ranges::find(running_, running) == running_.end()) break;  // a listener has ended it
            const Ref<DisplayObject> object = place.lock();
            if (!object || std::ranges::find(told, object) != told.end()) continue;
            told.push_back(object);
            loop::Loop::current().guard([&] { object->callListeners(event); });
        }
    }
}

void TouchProcessor::cancel(Running& running, const DisplayObject* upTo) {
    // The phase changes in a copy only, because after takeOver() the touch itself goes on.
    Touch touch = running.touch;
    touch.phase = TouchPhase::CANCELLED;
    TouchEvent event({touch});
    event.target = touch.target.get();
    for (const auto& place : std::vector(running.touch.path)) {
        const Ref<DisplayObject> object = place.lock();
        if (object && object.get() == upTo) return;
        if (object) loop::Loop::current().guard([&] { object->callListeners(event); });
    }
}

void TouchProcessor::forgetLost() {
    for (const auto& running : std::vector(running_)) {
        if (!running->touch.target || running->touch.target->stage()) continue;
        // Taken out before anyone is told, so that claim() and takeOver() no longer find it. The
        // recorded path still reaches the old ancestors, although the target has left them.
        std::erase(running_, running);
        if (running->touch.phase != TouchPhase::HOVER) cancel(*running);
    }
}

void TouchProcessor::cancelAll() {
    for (const auto& running : std::exchange(running_, {}))
        if (running->touch.phase != TouchPhase::HOVER) cancel(*running);
}

void TouchProcessor::claim(int touchId, const Ref<DisplayObject>& owner) {
    if (const Ref<Running> running = find(touchId)) running->owner = owner;
}

bool TouchProcessor::takeOver(int touchId, const Ref<DisplayObject>& owner) {
    const Ref<Running> running = find(touchId);
    // An owner that no longer exists counts as no claim.
    const Ref<DisplayObject> claimed = running ? running->owner.lock() : nullptr;
    if (!running || (claimed && claimed != owner)) return false;
    running->owner = owner;
    // This must come before the path is cut: cancel() walks it from the old target and stops short
    // of the owner.
    cancel(*running, owner.get());
    running->touch.target = owner;
    const auto isOwner = [&](const auto& place) { return place.lock() == owner; };
    // The path now begins with the owner, its ancestors behind it. If the owner is not in the
    // path, nothing is left.
    running->touch.path.erase(running->touch.path.begin(), std::ranges::find_if(running->touch.path, isOwner));
    return true;
}

}  // namespace display
