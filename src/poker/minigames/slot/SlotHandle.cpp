/*
 * Joins a vertical slider and an arm picture into a lever whose value runs from 100 at the top to
 * 0 at the bottom. A drag below the middle locks the slider, emits the start and hands over to
 * autoMove(); a release above it goes to moveUp(). Both movements animate the slider's value, so
 * onChange() also turns the arm while nobody touches it.
 */
#include "poker/minigames/slot/SlotHandle.h"

#include "platform/motion/Clock.h"
#include "poker/core/screen/Scale.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

constexpr double MAX_SLIDER_VALUE = 100, HALF_SLIDER_VALUE = 50, MOVE_FULL_TIME = 1, MOVE_HALF_TIME = 0.5;
constexpr std::pair VALUE{&kit::Slider::value, &kit::Slider::setValue};

}  // namespace

void SlotHandle::init() {
    arm_ = ImageFactory::createByTextureId("mini-games/slot/lvl/handle");
    arm_->setPivotX(arm_->width() / 2);
    arm_->setPivotY(arm_->height());
    addChild(arm_);
    addChild(slider_);
    slider_->setVertical(true);
    slider_->setMaximum(MAX_SLIDER_VALUE);
    slider_->setTracks(kit::Slider::Tracks::MIN_MAX);
    slider_->setMinimumTrack("TRACK_SLOT_STYLE");
    slider_->setMaximumTrack("TRACK_SLOT_STYLE");
    slider_->setThumb("THUMB_SLOT_BALL");
    slider_->setValue(MAX_SLIDER_VALUE);
    slider_->validate();
    setPosition(*slider_, -slider_->width() / 2, -slider_->height() / 2);
    slider_->addEventListener(kit::CHANGE, on(this, &SlotHandle::onChange));
    slider_->addEventListener(kit::END_INTERACTION, on(this, &SlotHandle::onRelease));
    Container::init();
}

bool SlotHandle::isUp() const { return slider_->value() > HALF_SLIDER_VALUE; }

void SlotHandle::onChange() {
    // The arm is stretched from its foot: value 100 gives 1, 50 gives 0, and 0 gives -1, the arm
    // mirrored below the axle.
    arm_->setScaleY((slider_->value() - HALF_SLIDER_VALUE) / HALF_SLIDER_VALUE);
    // hold() disables the slider, so a movement's own way through the middle starts no spin.
    if (slider_->isEnabled() && slider_->value() < HALF_SLIDER_VALUE) {
        slider_->setEnabled(false);
        emit(START_SPIN_EVENT);
        returnHandle();
    }
    const bool hasTurned = changes(wasUp_, isUp());
    if (hasTurned && !isAuto_) emit(isUp() ? UP_SPIN_EVENT : DOWN_SPIN_EVENT);
}

void SlotHandle::onRelease() {
    if (slider_->isEnabled()) returnHandle();
}

void SlotHandle::returnHandle() { isUp() ? moveUp() : autoMove(false); }

// The ball belongs to the movement until it is over.
void SlotHandle::hold() {
    slider_->setEnabled(false);
    motion::mainClock().removeTweens(slider_);
    return_.cancel();
}

// From 20 the ball needs 0.3 s to the middle and 0.5 s more to the top; from 80 it needs 0.2 s.
// The slider is unlocked at the end if enabled_ allows it.
void SlotHandle::moveUp() {
    hold();
    const auto timeTo = [](double from, double to) { return MOVE_HALF_TIME * (to - from) / HALF_SLIDER_VALUE; };
    const double toMiddle = isUp() ? 0 : timeTo(slider_->value(), HALF_SLIDER_VALUE);
    if (!isUp()) motion::animate(slider_, toMiddle, "easeIn").to(VALUE, HALF_SLIDER_VALUE);
    motion::animate(slider_, timeTo(std::max(slider_->value(), HALF_SLIDER_VALUE), MAX_SLIDER_VALUE), "easeOut")
        .delay(toMiddle)
        .to(VALUE, MAX_SLIDER_VALUE)
        .onComplete(on(this, &SlotHandle::restore));
}

double SlotHandle::moveDown() {
    hold();
    const double time = MOVE_FULL_TIME * slider_->value() / MAX_SLIDER_VALUE;
    motion::animate(slider_, time, "easeOut").to(VALUE, 0);
    return time;
}

void SlotHandle::autoMove(bool isAuto) {
    isAuto_ = isAuto;
    const double time = moveDown();
    // Set after moveDown(), whose hold() cancels this timer. From the top it fires after 1000 ms;
    // the way up takes another second, so isAuto_ falls at 2000 ms.
    return_.after(time * 1000, on(this, &SlotHandle::moveUp));
    autoEnd_.after((time + MOVE_FULL_TIME) * 1000, on(this, &SlotHandle::endAutoMove));
}

void SlotHandle::setSliderEnabled(bool enabled) {
    enabled_ = enabled;
    slider_->setEnabled(enabled);
}

}  // namespace poker
