/*
 * Builds the raise control from the layout description and turns slider positions into bet
 * amounts. The constructor creates the slider and four buttons, whose presses go out as
 * BUTTON_PRESS with the button's kind; config() then supplies the range and the step that the
 * amounts depend on. Whenever the slider lays out its thumb, the label is rewritten from info(),
 * so it follows drags and set values alike.
 */
#include "poker/panel/RaiseView.h"

#include "platform/motion/Clock.h"
#include "poker/layout/IPositions.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

RaiseView::RaiseView() {
    const RaiseDescription& look = inject<IPositions>()->gameActionPanelDescription.raise;
    setWidth(look.width), setHeight(look.height);
    addAt(*this, ImageFactory::createByTextureId(look.background.textureId), look.background);
    addAt(*this, label_, look.text)->setWidth(look.text.width);

    slider_->setVertical(true);
    slider_->setMaximum(100);
    slider_->setTracks(kit::Slider::Tracks::MIN_MAX);
    slider_->setMinimumTrack("raise-slider-minimum-track-style");
    slider_->setMaximumTrack("raise-slider-maximum-track-style");
    slider_->setThumb("raise-slider-thumb-style");
    slider_->setPaddings(look.slider.padding, look.slider.padding);
    slider_->addEventListener(kit::CHANGE, emitting(kit::CHANGE));
    slider_->addEventListener(MSlider::LAYOUT_THUMB, on(this, &RaiseView::updateInfo));
    addAt(*this, slider_, look.slider);

    const struct {
        std::string label;
        std::string_view style, kind;
        gpu::Point place;
    } buttons[] = {{Strings::getString("raise_all_in_button_text"), "BET_ALL_BUTTON_STYLE", ALLIN, look.buttons.allin},
                   {Strings::getString("table_pot"), "BET_BUTTON_STYLE", POT, look.buttons.pot},
                   {"3/4", "BET_BUTTON_STYLE", POT_34, look.buttons.pot_34},
                   {"1/2", "BET_BUTTON_STYLE", POT_12, look.buttons.pot_12}};
    for (const auto& [label, style, kind, place] : buttons) {
        const auto button = addAt(*this,
                                  ButtonFactory::create(emitting(BUTTON_PRESS, kind), label,
                                                        "poker.view.components.panel.RaiseView-" + std::string(style)),
                                  place);
        button->mMaxWidth = scaleValue(46);
        button->setWidth(look.buttons.width);
        // The all-in button stays out of shares_, so config() leaves it enabled even when there is
        // only one amount.
        if (kind != ALLIN) shares_.push_back(button);
    }
}

void RaiseView::config(double minimum, double maximum, double current, double step) {
    slider_->setEnabled(minimum != maximum);
    for (const auto& share : shares_) share->setEnabled(minimum != maximum);
    // The slider keeps a range one wide when both ends are equal: 500 and 500 become 499 to 500.
    slider_->setMinimum(minimum == maximum ? maximum - 1 : minimum);
    slider_->setMaximum(maximum);
    slider_->setValue(current);
    slider_->setPage(step);
    step_ = step;
    motion::mainClock().delayCall(on(slider_.get(), &MSlider::updateTrack), 0.15);  // after the value
}

// Rounds down: with a step of 20, 75 gives floor(3.75) * 20 = 60. Before config() the step is 0,
// and the result is 0 instead of a division by zero.
double RaiseView::wholeSteps(double value) const { return step_ > 0 ? std::floor(value / step_) * step_ : 0; }
double RaiseView::value() const { return wholeSteps(slider_->value()); }
void RaiseView::setValue(double value) { slider_->setValue(wholeSteps(value)); }
// isAllin() compares the raw slider position with the maximum, not the rounded value(), so the
// very top reads as all-in even if the maximum is no whole number of steps.
std::string RaiseView::info() const {
    return isAllin() ? Strings::getString("game_control_panel_for_web_allin") : numberToSmartFormat(value());
}

}  // namespace poker
