// The amount of a raise: a slider, the chosen amount above it, and buttons for the usual shares of the pot.
#pragma once

#include "platform/kit/Label.h"
#include "poker/toolkit/controls/MSlider.h"

namespace poker {

// Knows nothing of the table: it is told its range, and says which button was pressed.
class RaiseView : public kit::Control {
public:
    // The button's kind.
    static constexpr std::string_view BUTTON_PRESS = "poker.view.components.panel.RaiseView-BUTTON_PRESS";
    static constexpr std::string_view ALLIN = "ALLIN", POT = "POT", POT_34 = "POT_34", POT_12 = "POT_12";

    RaiseView();

    // The slider follows a moment later. Where there is nothing to choose, it is disabled at its top, and so are the
    // shares of the pot.
    void config(double minimum, double maximum, double current, double step);
    double value() const;  // in whole steps
    void setValue(double value);
    void setAllIn() { slider_->setValue(slider_->maximum()); }
    bool isAllin() const { return slider_->value() == slider_->maximum(); }
    std::string info() const;  // what the label reads

private:
    double wholeSteps(double value) const;
    void updateInfo() { label_->setText(info()); }

    const Ref<kit::Label> label_ = make<kit::Label>("RaiseView-TOP_LABEL_STYLE");
    const Ref<MSlider> slider_ = make<MSlider>();
    std::vector<Ref<MButton>> shares_;  // of the pot
    double step_ = 0;
};

}  // namespace poker
