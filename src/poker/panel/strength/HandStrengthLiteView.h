// The gauge beside the user's seat that shows how strong his hand is.
#pragma once

#include "poker/panel/IHandStrengthMeter.h"
#include "poker/toolkit/pictures/ProgressBars.h"

namespace poker {

// Grows from below. Reports the size of its frame.
class HandStrengthProgressBar : public MProgressBarBase {
public:
    using MProgressBarBase::MProgressBarBase;
    double width() const override { return background_->width(); }
    double height() const override { return background_->height(); }

protected:
    void initLine() override;
    display::Rectangle visiblePart() const override;
};

// The player's settings hide the bar; its value goes on.
class HandStrengthLiteView : public display::Container, public IHandStrengthMeter {
public:
    void init() override;
    double progressBars() const override { return bar_->value() * MOST_BARS; }
    void setProgressBars(double bars) override { bar_->setValue(bars / MOST_BARS); }

private:
    static constexpr double MOST_BARS = 20;
    void onSetting(bool isOn) { bar_->setVisible(isOn); }

    Ref<HandStrengthProgressBar> bar_;
};

}  // namespace poker
