/*
 * Lays a capped counting badge over a button and moves it along with the button's state at every
 * layout.
 */
#include "poker/toolkit/controls/ControlPanelButton.h"

#include "platform/base/Numbers.h"
#include "poker/core/screen/Scale.h"

namespace poker {

void ControlPanelButton::init() {
    // On phones alone the label gets a width to fit into; elsewhere it keeps its size.
    if (inject<IPositions>()->type == "PHONE") mMaxWidth = scaleValue(130);
    badge_->setMaxValue(MAX_VALUE);
    addChild(badge_);
    MButton::init();
}

void ControlPanelButton::updateBadgeValue(double value) { badge_->setValue(base::toUint32(value)); }

// The place is worked out from the design values each time, so repeated presses do not add up.
void ControlPanelButton::layoutContent() {
    MButton::layoutContent();
    setPosition(*badge_, scaleValue(badgePosition_.x),
                scaleValue(badgePosition_.y) + (isDownState() ? scaleValue(badgeSinksBy_) : 0));
    badge_->setAlpha(isDownState() ? 0.7 : 1);
    addChild(badge_);  // stays on top of new skins and texts
}

}  // namespace poker
