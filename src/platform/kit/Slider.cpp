/*
 * Keeps a value between two ends and lets a thumb or a tap on the track change it. layoutThumb()
 * turns the value into a place through fraction() and range(), and valueAt() turns a place back
 * into a value. Both kinds of touch hand their result to setValue(), which limits it, rounds it to
 * a step and emits CHANGE. draw() measures first, then places the thumb, then the tracks that meet
 * beneath it.
 */
#include "platform/kit/Slider.h"

#include "platform/display/Screen.h"

namespace kit {

using display::TouchPhase;

Ref<Button> Slider::Maker::make() const {
    // Runs when the parts are built, so a style or factory for the thumb or the minimum track has
    // to be set before initialize().
    const Ref<Button> button = factory ? factory() : base::make<Button>();
    button->addStyleName(styleName);
    button->setKeepDownStateOnRollOut(true);
    return button;
}

void Slider::setMinimum(double minimum) {
    // The value is not moved into the new range here: fraction() clamps it for drawing, and the
    // next setValue() applies the new ends.
    minimum_ = minimum;
    invalidate(DATA);
}
void Slider::setMaximum(double maximum) {
    maximum_ = maximum;
    invalidate(DATA);
}
void Slider::setVertical(bool vertical) {
    vertical_ = vertical;
    invalidate(SIZE);
}
void Slider::setTracks(Tracks tracks) {
    tracks_ = tracks;
    invalidate(STYLES);
}
void Slider::setPaddings(double minimum, double maximum) {
    minimumPadding_ = minimum, maximumPadding_ = maximum;
    invalidate(SIZE);
}

void Slider::setValue(double value) {
    if (std::isnan(value)) return;
    // The ends are sorted first, because std::clamp needs the lower one before the higher.
    value = std::clamp(value, std::min(minimum_, maximum_), std::max(minimum_, maximum_));
    // Steps count from the minimum: from 0 in steps of 10, 25 becomes 30. The maximum is exempt
    // and also caps the result, so with an end at 28 both 26 and 28 give 28.
    if (step_ > 0 && value != maximum_)  // halves up
        value = std::min(minimum_ + std::floor((value - minimum_) / step_ + 0.5) * step_, maximum_);
    // Setting the same value again is silent, so a listener that writes the value back does not
    // start a loop.
    if (value == value_) return;
    value_ = value;
    invalidate(DATA);
    emit(CHANGE);
}

void Slider::initialize() {
    minimumTrack_ = minimumMaker_.make();
    minimumTrack_->addEventListener(display::TOUCH, on(this, &Slider::onTrackTouch));
    thumb_ = thumbMaker_.make();
    thumb_->addEventListener(display::TOUCH, on(this, &Slider::onThumbTouch));
    addChild(minimumTrack_);
    addChild(thumb_);
    makeMaximumTrack();
}

void Slider::makeMaximumTrack() {
    if (maximumTrack_) maximumTrack_->removeFromParent(true);
    maximumTrack_ = nullptr;
    if (tracks_ == Tracks::SINGLE) return;
    maximumTrack_ = maximumMaker_.make();
    maximumTrack_->addEventListener(display::TOUCH, on(this, &Slider::onTrackTouch));
    // Index 1 lies between the minimum track and the thumb, which must stay on top.
    addChildAt(maximumTrack_, 1);
}

void Slider::draw() {
    // Rebuilds just when the wanted number of tracks differs from the present one.
    if (isInvalid(STYLES) && (tracks_ == Tracks::MIN_MAX) != (maximumTrack_ != nullptr)) makeMaximumTrack();
    measure();
    layoutThumb();
    layoutTrack();
}

void Slider::measure() {
    const auto natural = [](const Ref<Button>& track, display::Point& size) {
        // A size is taken once, before layoutTrack() stretches the track; measured later, the
        // slider would take its own stretched size for the natural one.
        if (!track || size.x > 0) return;
        track->validate();
        size = {track->width(), track->height()};
    };
    natural(minimumTrack_, minimumSize_);
    natural(maximumTrack_, maximumSize_);
    thumb_->validate();
    const display::Point largest{std::max(minimumSize_.x, maximumSize_.x), std::max(minimumSize_.y, maximumSize_.y)};
    setMeasuredSize(vertical_ ? std::max(largest.x, thumb_->width()) : largest.x,
                    vertical_ ? largest.y : std::max(largest.y, thumb_->height()));
}

double Slider::range() const {
    // The thumb's edge travels, so its length is taken off: width 200, thumb 20 and paddings of 5
    // leave 170.
    return (vertical_ ? height() - thumb_->height() : width() - thumb_->width()) - minimumPadding_ - maximumPadding_;
}

void Slider::layoutThumb() {
    thumb_->validate();
    if (vertical_) {
        thumb_->setX((width() - thumb_->width()) / 2);
        // Turned round, as y grows downwards: with a range of 170, a fraction of 0.25 and a
        // padding of 5 the thumb lies at 5 + 127.5 = 132.5.
        thumb_->setY(maximumPadding_ + range() * (1 - fraction()));
    } else {
        thumb_->setX(minimumPadding_ + range() * fraction());
        thumb_->setY((height() - thumb_->height()) / 2);
    }
}

void Slider::layoutTrack() {
    const auto fill = [](const Ref<Button>& track, const display::Rectangle& box) {
        track->setX(box.x), track->setY(box.y);
        track->setWidth(box.width), track->setHeight(box.height);
        track->validate();
    };
    // The two tracks meet at the middle of the thumb, so layoutThumb() has to run before this.
    if (!maximumTrack_) return fill(minimumTrack_, {0, 0, width(), height()});
    if (vertical_) {
        const double middle = thumb_->y() + thumb_->height() / 2;
        fill(maximumTrack_, {0, 0, width(), middle});
        fill(minimumTrack_, {0, middle, width(), height() - middle});
    } else {
        const double middle = thumb_->x() + thumb_->width() / 2;
        fill(minimumTrack_, {0, 0, middle, height()});
        fill(maximumTrack_, {middle, 0, width() - middle, height()});
    }
}

double Slider::valueAt(double place) const {
    // The place is the thumb's near edge, not the finger. With a padding of 5 and a range of 170,
    // place 90 is a share of 0.5, which between 0 and 10 gives 5.
    const double share =
        range() > 0 ? std::clamp((place - (vertical_ ? maximumPadding_ : minimumPadding_)) / range(), 0.0, 1.0) : 0;
    const double along = vertical_ ? 1 - share : share;
    if (along >= 1) return maximum_;  // exactly, whatever the arithmetic says
    return along <= 0 ? minimum_ : minimum_ + along * (maximum_ - minimum_);
}

void Slider::onThumbTouch(display::TouchEvent& event) {
    if (!isEnabled()) dragging_ = false;
    const display::Touch* touch = event.touch(thumb_.get());
    if (!touch || !isEnabled()) return;
    const display::Point finger = touch->in(*this);
    const double at = vertical_ ? finger.y : finger.x;
    if (touch->phase == TouchPhase::BEGAN) {
        grabbed_ = at - (vertical_ ? thumb_->y() : thumb_->x());
        // dragged_ starts as the present value, so a press without a move changes nothing on
        // release when dragging is not live.
        dragging_ = true, dragged_ = value_;
        // Claimed, so that a ScrollContainer around it fails to take the touch over.
        display::Screen::current().touches().claim(touch->id, thumb_);
        emit(BEGIN_INTERACTION);
    } else if (dragging_ && touch->phase == TouchPhase::MOVED) {
        dragged_ = valueAt(at - grabbed_);
        if (live_) setValue(dragged_);
    } else if (dragging_ && (touch->phase == TouchPhase::ENDED || touch->phase == TouchPhase::CANCELLED)) {
        dragging_ = false;
        if (!live_) setValue(dragged_);
        emit(END_INTERACTION);
    }
}

// A finger that moves on wants something else, perhaps to scroll.
void Slider::onTrackTouch(display::TouchEvent& event) {
    const display::Touch* touch = event.touch(this, TouchPhase::ENDED);
    if (!touch || !isEnabled()) return;
    const display::Point finger = touch->in(*this), start = globalToLocal(touch->start);
    // Half a thumb serves twice: as the distance a tap may wander, and as the shift that puts the
    // thumb's middle under the finger.
    const double half = (vertical_ ? thumb_->height() : thumb_->width()) / 2;
    if (std::hypot(finger.x - start.x, finger.y - start.y) > half) return;
    const double wanted = valueAt((vertical_ ? finger.y : finger.x) - half);
    emit(BEGIN_INTERACTION);
    // With a page the tap gives just the direction: from 5 with a page of 2, a tap towards the
    // maximum leads to 7, and setValue() keeps it within the ends.
    setValue(page_ > 0 ? value_ + (wanted > value_ ? page_ : -page_) : wanted);
    emit(END_INTERACTION);
}

}  // namespace kit
