/*
 * Shows the hand strength as a bar that fills from below, and follows the setting that turns it on
 * or off.
 */
#include "poker/panel/strength/HandStrengthLiteView.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/screen/Scale.h"
#include "poker/model/SettingsModel.h"

namespace poker {

void HandStrengthProgressBar::initLine() {
    MProgressBarBase::initLine();
    setPosition(*lineContainer_, scaleValue(5), scaleValue(4));
}

display::Rectangle HandStrengthProgressBar::visiblePart() const {
    return {0, line_->height() * (1 - value()), line_->width(), line_->height() * value()};
}

HandStrengthLiteView::HandStrengthLiteView() {
    addChild(bar_);
    setProgressBars(0);
    // Applies the present setting, as the event tells only later changes.
    onSetting(inject<SettingsModel>()->handStrength);
    Context::eventDispatcher().addEventListener(GlobalEvents::SETTINGS_HAND_STRENGTH_CHANGE,
                                                on(this, &HandStrengthLiteView::onSetting));
}

}  // namespace poker
