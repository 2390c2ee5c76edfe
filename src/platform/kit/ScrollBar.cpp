/*
 * Translates between a range and a thumb, in both directions. The owner gives the range as
 * fractions of the content through setRange(), and draw() turns it into the thumb's size and
 * place. A drag turns the place back into from_ and emits CHANGE, upon which the owner can read
 * from().
 */
#include "platform/kit/ScrollBar.h"

#include "platform/display/Screen.h"

namespace kit {

using display::TouchPhase;

void ScrollBar::setThumbName(std::string_view name) {
    thumbName_ = name;
    if (thumb_) thumb_->setStyleName(name);
}

void ScrollBar::setRange(double from, double share) {
    if (from == from_ && share == share_) return;
    from_ = from, share_ = share;
    invalidate(SCROLL);
}

void ScrollBar::initialize() {
    thumb_ = make<Button>(thumbName_);
    thumb_->setKeepDownStateOnRollOut(true);
    thumb_->addEventListener(display::TOUCH, on(this, &ScrollBar::onThumbTouch));
    addChild(thumb_);
}

double ScrollBar::free() const { return vertical_ ? height() - thumb_->height() : width() - thumb_->width(); }

void ScrollBar::draw() {
    thumb_->validate();
    // Taken once, before the thumb is first stretched below; later its size would be the stretched
    // one.
    if (smallest_ == 0) smallest_ = vertical_ ? thumb_->height() : thumb_->width();  // as its skin came
    const double length = vertical_ ? explicitHeight() : explicitWidth();
    setMeasuredSize(vertical_ ? thumb_->width() : smallest_, vertical_ ? smallest_ : thumb_->height());
    // A bar 200 long with a share of 0.25 gives a thumb of 50, or 60 if the skin is that long, but
    // not more than the bar.
    const double size = std::min(std::max(length * std::clamp(share_, 0.0, 1.0), smallest_), length);
    if (vertical_) thumb_->setHeight(size);
    else thumb_->setWidth(size);
    thumb_->setVisible(share_ < 1);  // or else there is nothing to scroll
    thumb_->validate();
    // from_ ends at 1 - share_, so it is divided by that to reach 1 at the far end: 0.375 / 0.75
    // puts the thumb at half of its free way.
    const double at = share_ < 1 ? free() * std::clamp(from_ / (1 - share_), 0.0, 1.0) : 0;
    thumb_->setX(vertical_ ? 0 : at);
    thumb_->setY(vertical_ ? at : 0);
}

void ScrollBar::onThumbTouch(display::TouchEvent& event) {
    const display::Touch* touch = event.touch(thumb_.get());
    if (!touch) return;
    const display::Point place = touch->in(*this);
    const double at = vertical_ ? place.y : place.x;
    if (touch->phase == TouchPhase::BEGAN) {
        // The finger's distance from the thumb's edge; without it the thumb would jump to the
        // finger.
        grabbed_ = at - (vertical_ ? thumb_->y() : thumb_->x());
        display::Screen::current().touches().claim(touch->id, thumb_);
    }
    if (touch->phase != TouchPhase::MOVED || free() <= 0) return;
    from_ = std::clamp((at - grabbed_) / free(), 0.0, 1.0) * (1 - share_);
    invalidate(SCROLL);
    emit(CHANGE);
}

}  // namespace kit
