/*
 * Wraps a slider with two paging buttons and keeps its own copy of the value in current_. The
 * buttons write to the slider only; onSliderChange() then brings current_ up to date and raises
 * the event. config() and setProgress() go the other way, from current_ to the slider.
 */
#include "poker/toolkit/widgets/SliderGroup.h"

#include "platform/base/Changes.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

SliderGroup::SliderGroup()
    : SliderGroup({.minimumTrack = "slider-group-min-track",
                   .maximumTrack = "slider-group-max-track",
                   .thumb = "slider-group-thumb",
                   .minus = "slider-group-minus-button",
                   .plus = "slider-group-plus-button",
                   .thumbOffsetY = -9,
                   .buttonOffsetY = -11}) {}

// This range holds until config() sets another.
SliderGroup::SliderGroup(const SliderGroupLook& look) : look_(look) { slider_->setMaximum(100); }

void SliderGroup::initialize() {
    slider_->setTracks(kit::Slider::Tracks::MIN_MAX);
    slider_->setMinimumTrack(look_.minimumTrack);
    slider_->setMaximumTrack(look_.maximumTrack);
    slider_->setThumb(look_.thumb);
    slider_->setPaddings(scaleValue(look_.ends), scaleValue(look_.ends));
    slider_->thumbOffsetY = scaleValue(look_.thumbOffsetY);
    slider_->addEventListener(kit::CHANGE, on(this, &SliderGroup::onSliderChange));
    addChild(slider_);

    // Both buttons are null until now, since they need the look and are made with the rest of the
    // view.
    minus_ = addButton(*this, on(this, &SliderGroup::onMinus), "", look_.minus);
    plus_ = addButton(*this, on(this, &SliderGroup::onPlus), "", look_.plus);
}

void SliderGroup::draw() {
    for (const Ref<kit::Control>& part : std::initializer_list<Ref<kit::Control>>{slider_, minus_, plus_})
        part->validate();
    // Only the slider counts for the size: the minus button stands at a negative x and the plus
    // button beyond the width.
    setMeasuredSize(slider_->width(), slider_->height());
    const double y = scaleValue(look_.buttonOffsetY), gap = scaleValue(look_.gap);
    setPosition(*minus_, -minus_->width() - gap, y);
    setPosition(*plus_, width() + gap, y);
}

void SliderGroup::config(double minimum, double maximum, double current, double page, double step,
                         bool useOffsetForStartPosition) {
    // A maximum of 9 starts the thumb at 0.495; from 18 on the limit of 0.99 holds, which is still
    // below 1.
    current_ = useOffsetForStartPosition && current == 0 && maximum > 0 ? std::min(maximum * 0.055, 0.99) : current;
    page_ = page, step_ = step;
    slider_->setMinimum(minimum);
    slider_->setMaximum(maximum);
    slider_->setPage(page);
    slider_->setStep(step);
    slider_->setValue(current_);
}

void SliderGroup::setStep(double step) {
    if (!changes(step_, step)) return;
    slider_->setStep(step);
    slider_->setValue(current_);
}

double SliderGroup::progress() const {
    // An empty range gives 0 instead of a division by zero.
    return maximum() > minimum() ? (current_ - minimum()) / (maximum() - minimum()) : 0;
}

void SliderGroup::setProgress(double progress) {
    // Set before the slider, so that an event with this same value is not passed on. From 20 to
    // 120, a progress of 0.25 gives 45.
    current_ = minimum() + progress * (maximum() - minimum());
    slider_->setValue(current_);
}

void SliderGroup::onSliderChange() {
    // changes() has stored the new value by the time the listeners are called.
    if (changes(current_, slider_->value())) emit(kit::CHANGE);
}

}  // namespace poker
