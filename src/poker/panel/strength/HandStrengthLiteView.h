// The gauge beside the user's seat that shows how strong his hand is. The user can switch it off.
#pragma once

#include "poker/assets/AssetID.h"
#include "poker/panel/IHandStrengthMeter.h"
#include "poker/toolkit/pictures/ProgressBars.h"

namespace poker {

// Fills from below, inside its frame.
class HandStrengthProgressBar : public MProgressBarBase {
public:
    using MProgressBarBase::MProgressBarBase;
    double width() const override { return background_->width(); }
    double height() const override { return background_->height(); }

protected:
    void initLine() override;
    display::Rectangle visiblePart() const override;
};

class HandStrengthLiteView : public display::Container, public IHandStrengthMeter {
public:
    static constexpr double ALL_BARS = 20;

    HandStrengthLiteView();
    double progressBars() const override { return bar_->value() * ALL_BARS; }
    void setProgressBars(double bars) override { bar_->setValue(bars / ALL_BARS); }

private:
    void onSetting(bool isOn) { bar_->setVisible(isOn); }

    const Ref<HandStrengthProgressBar> bar_ = make<HandStrengthProgressBar>(
        AssetID::GAME_HAND_STRENGTH_LITE_BORDER_TEXTURE, AssetID::GAME_HAND_STRENGTH_LITE_PROGRESS_BAR_BG_TEXTURE);
};

}  // namespace poker
