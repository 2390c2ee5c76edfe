/*
 * Filters raw touches before the base processor sees them. Moves and hovers set skips_ by what
 * lies under them, and later touches are judged by it, so their order within a call counts.
 */
#include "poker/core/time/DeluxeTouchProcessor.h"

namespace poker {

using display::TouchPhase;

void DeluxeTouchProcessor::setExcludeTouchUnderNativeDisplayObject(bool exclude) {
    if (exclude != std::exchange(excludes_, exclude)) skips_ = false;
}

bool DeluxeTouchProcessor::isForGame(const display::RawTouch& touch) const {
    // The stage itself as the hit means that nothing on the overlay was found there.
    return overlay_->hitTest(touch.position) == overlay_.get();
}

void DeluxeTouchProcessor::processTouches(const std::vector<display::RawTouch>& touches, bool shiftDown,
                                          bool controlDown) {
    std::vector<display::RawTouch> wanted;
    for (const display::RawTouch& touch : touches) {
        const bool isMove = touch.phase == TouchPhase::HOVER || touch.phase == TouchPhase::MOVED;
        if (excludes_ && isMove) skips_ = !isForGame(touch);
        // Moves and ends always pass, so a touch under way can finish.
        if (!skips_ || touch.phase != TouchPhase::BEGAN || !isForGame(touch)) wanted.push_back(touch);
    }
    TouchProcessor::processTouches(wanted, shiftDown, controlDown);
}

}  // namespace poker
