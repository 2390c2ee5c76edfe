// The lever. A pull through the middle starts a spin; from there it runs down and comes back by itself.
#pragma once

#include "platform/display/Image.h"
#include "platform/loop/Loop.h"
#include "poker/toolkit/controls/MSlider.h"

namespace poker {

// Takes a new value at once, so that the arm keeps up with the ball.
class SlotHandlerSlider : public MSlider {
public:
    void setValue(double value) override { kit::Slider::setValue(value); }
};

// Its origin is the axle.
class SlotHandle : public display::Container {
public:
    static constexpr std::string_view START_SPIN_EVENT = "START_SPIN_EVENT";  // pulled
    // Past the middle, by hand or after a pull; not in an automatic movement.
    static constexpr std::string_view DOWN_SPIN_EVENT = "DOWN_SPIN_EVENT", UP_SPIN_EVENT = "UP_SPIN_EVENT";

    void init() override;

    void moveUp();
    double moveDown();           // its time in seconds
    void autoMove(bool isAuto);  // down and up again
    void setSliderEnabled(bool enabled);
    const Ref<SlotHandlerSlider>& slider() const { return slider_; }

private:
    void onChange();
    void onRelease();
    void returnHandle();
    void hold();
    void restore() { slider_->setEnabled(enabled_); }
    void endAutoMove() { isAuto_ = false; }
    bool isUp() const;

    const Ref<SlotHandlerSlider> slider_ = make<SlotHandlerSlider>();
    Ref<display::Image> arm_;
    loop::Timer return_, autoEnd_;
    bool enabled_ = true, wasUp_ = true, isAuto_ = false;
};

}  // namespace poker
