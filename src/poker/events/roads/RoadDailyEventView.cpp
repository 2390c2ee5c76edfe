/*
 * Places the marker among the pictures of the steps: with a window it is clipped and added before
 * them, so they cover it; without one it comes last, on top.
 */
#include "poker/events/roads/RoadDailyEventView.h"

#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void RoadDailyEventView::addSteps() {
    if (window_) {
        const auto& [x, y, width, height] = *window_;
        marker->setClipRect(display::Rectangle{scaleValue(x), scaleValue(y), scaleValue(width), scaleValue(height)});
        contentLayer_->addChild(marker);
    }
    MissionsDailyEventView::addSteps();
    if (!window_) contentLayer_->addChild(marker);
}

}  // namespace poker
