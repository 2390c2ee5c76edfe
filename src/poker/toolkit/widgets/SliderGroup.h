// A slider between a minus and a plus button.
#pragma once

#include "poker/toolkit/controls/MSlider.h"

namespace poker {

// What a group is made of, in design units.
struct SliderGroupLook {
    std::string_view minimumTrack, maximumTrack, thumb, minus, plus;
    double ends = 0, thumbOffsetY = 0;
    double gap = 0, buttonOffsetY = 0;  // of the buttons, from the ends and the upper edge of the slider
};

// Raises "change" when the player has moved it; current() is the new value by then.
class SliderGroup : public kit::Control {
public:
    SliderGroup();

    // The buttons and a tap on the track move by a page. A thumb at 0 stands a little off the end, below the first
    // whole value, unless that is not wanted.
    void config(double minimum, double maximum, double current, double page = 0, double step = 0,
                bool useOffsetForStartPosition = true);
    double minimum() const { return slider_->minimum(); }
    double maximum() const { return slider_->maximum(); }
    double current() const { return current_; }
    void setStep(double step);
    double progress() const;  // 0 to 1
    void setProgress(double progress);

protected:
    explicit SliderGroup(const SliderGroupLook& look);
    void initialize() override;
    void draw() override;
    virtual void onMinus() { move(-page_); }
    virtual void onPlus() { move(page_); }
    virtual void onSliderChange();

    const Ref<MSlider> slider_ = make<MSlider>();
    Ref<MButton> minus_, plus_;

private:
    void move(double by) { slider_->setValue(slider_->value() + by); }

    SliderGroupLook look_;
    double current_ = 0, page_ = 0, step_ = 0;
};

}  // namespace poker
