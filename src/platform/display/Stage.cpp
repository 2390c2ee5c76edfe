/*
 * Keeps the stage's size, answers for touches that hit no child, and passes the time of each frame
 * first to the stage's own listeners, then to the objects collected for it.
 */
#include "platform/display/Stage.h"

namespace display {

void Stage::resize(double width, double height) {
    width_ = width, height_ = height;
    emit(RESIZE);
}

Rectangle Stage::getBounds(const DisplayObject*) const { return {0, 0, width_, height_}; }

DisplayObject* Stage::hitTest(Point point) {
    DisplayObject* hit = Container::hitTest(point);
    return hit ? hit : this;
}

void Stage::advance(double seconds) {
    // A nested call would find an empty list, not the one being walked.
    Children listening = std::exchange(listening_, {});  // one vector for all frames
    collect(listening, ENTER_FRAME);
    emit(ENTER_FRAME, seconds);
    for (const auto& object : listening) object->emit(ENTER_FRAME, seconds);
    listening.clear();
    listening_ = std::move(listening);
}

}  // namespace display
