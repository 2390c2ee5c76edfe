#include "poker/panel/strength/HandStrengthLiteView.h"

#include "poker/assets/AssetID.h"
#include "poker/model/SettingsModel.h"
#include "poker/shell/Context.h"
#include "poker/shell/GlobalEvents.h"
#include "poker/toolkit/format/Scale.h"

namespace poker {

void HandStrengthProgressBar::initLine() {
    MProgressBarBase::initLine();
    setPosition(*lineContainer_, scaleValue(5), scaleValue(4));
}

display::Rectangle HandStrengthProgressBar::visiblePart() const {
    const double height = line_->height();
    return {0, height * (1 - value()), line_->width(), height * value()};
}

void HandStrengthLiteView::init() {
    bar_ = make<HandStrengthProgressBar>(AssetID::GAME_HAND_STRENGTH_LITE_BORDER_TEXTURE,
                                         AssetID::GAME_HAND_STRENGTH_LITE_PROGRESS_BAR_BG_TEXTURE);
    setProgressBars(0);
    addChild(bar_);
    onSetting(inject<SettingsModel>()->handStrength);
    Context::eventDispatcher().addEventListener(GlobalEvents::SETTINGS_HAND_STRENGTH_CHANGE,
                                                on(this, &HandStrengthLiteView::onSetting));
    Container::init();
}

}  // namespace poker
