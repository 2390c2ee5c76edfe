/*
 * Adjusts the layout of stock controls. The slider lays both tracks over its full size and clips
 * the maximum track at the middle of the thumb, so that moving the thumb uncovers more or less of
 * it. The switch, the list and the scroll container let the base lay itself out first and then
 * correct single places. The switch also notes in advance which selection a touch is heading for.
 */
#include "poker/toolkit/controls/MSlider.h"

#include "platform/loop/Loop.h"

namespace poker {

using display::TouchPhase;

// Applied only after a delay, so code that reads the value right after this call cannot count on
// the new one.
void MSlider::setValue(double value) { loop::after(0.1, on(this, &MSlider::apply).with(value)); }

void MSlider::makeMaximumTrack() {
    // The old mask goes before the base builds a new track, and the pointer is cleared so that no
    // stale mask is clipped if there is no track.
    if (mask_) mask_->removeFromParent(true);
    mask_ = nullptr;
    kit::Slider::makeMaximumTrack();
    if (!maximumTrack_) return;
    // The track sits in a container of its own, so that clipping does not change the track's size.
    mask_ = make<display::Container>();
    mask_->addChild(maximumTrack_);
    addChildAt(mask_, 1);
}

void MSlider::measure() {
    kit::Slider::measure();
    // Takes the larger track across the slider and the smaller one along it: horizontal tracks of
    // 200 by 10 and 180 by 14 measure 180 by 14.
    const auto either = [&](double minimum, double maximum, bool larger) {
        return !maximumTrack_ ? minimum : larger ? std::max(minimum, maximum) : std::min(minimum, maximum);
    };
    setMeasuredSize(either(minimumSize_.x, maximumSize_.x, isVertical()),
                    either(minimumSize_.y, maximumSize_.y, !isVertical()));
}

void MSlider::layoutTrack() {
    for (const auto& track : {minimumTrack_, maximumTrack_}) {
        if (!track) continue;
        track->setX(0), track->setY(0);
        track->setWidth(width()), track->setHeight(height());
        track->validate();
    }
    // Needs the thumb's current place. A thumb at x 60 that is 20 wide lets the track show up to
    // 70.
    if (mask_)
        mask_->setClipRect(isVertical() ? display::Rectangle{0, 0, width(), thumb_->y() + thumb_->height() / 2}
                                        : display::Rectangle{0, 0, thumb_->x() + thumb_->width() / 2, height()});
}

void MSlider::layoutThumb() {
    thumb_->validate();
    if (isVertical()) {
        thumb_->setX((width() - thumb_->width()) / 2 + thumbOffsetX);
        // Vertical sliders grow upwards: with a padding of 10, a range of 100 and a fraction of
        // 0.25 the thumb stands at 85, where a horizontal one stands at 35.
        thumb_->setY(minimumPadding_ + range() * (1 - fraction()));
    } else {
        thumb_->setX(minimumPadding_ + range() * fraction());
        thumb_->setY((height() - thumb_->height()) / 2 + thumbOffsetY);
    }
    emit(LAYOUT_THUMB);
}

void MToggleSwitch::layoutChildren() {
    kit::ToggleSwitch::layoutChildren();
    thumb()->setX(thumb()->x() + thumbOffsetX);
    thumb()->setY(thumb()->y() + thumbOffsetY);
}

void MToggleSwitch::layoutTracks() {
    kit::ToggleSwitch::layoutTracks();
    onLabel().setX(onLabel().x() + onLabelOffsetX);
    onLabel().setY(onLabel().y() + onLabelOffsetY);
    offLabel().setX(offLabel().x() + offLabelOffsetX);
    offLabel().setY(offLabel().y() + offLabelOffsetY);
}

void MToggleSwitch::onSwitchTouch(display::TouchEvent& event) {
    // A touch is first taken as a tap, which would turn the selection round; this is noted before
    // the base handles the event.
    if (isEnabled() && event.touch(this, TouchPhase::BEGAN)) immediate_ = !isSelected(), selecting_ = true;
    const bool isEnd = event.touch(this, TouchPhase::ENDED);
    kit::ToggleSwitch::onSwitchTouch(event);
    // Reset only after the base has handled the end, so the mark still holds while it does.
    if (isEnd) selecting_ = false;
}

void MToggleSwitch::onThumbTouch(display::TouchEvent& event) {
    kit::ToggleSwitch::onThumbTouch(event);
    // A drag replaces that guess by the thumb's side: with a range of 60, x 31 means on and 30
    // still off.
    if (touch_ && event.touch(thumb().get(), TouchPhase::MOVED)) immediate_ = thumb()->x() > range() / 2;
}

void MList::layoutChildren() {
    kit::List::layoutChildren();
    if (verticalBar()) verticalBar()->setX(verticalBar()->x() + verticalScrollBarOffsetX);
}

void MScrollContainer::layoutChildren() {
    kit::ScrollContainer::layoutChildren();
    kit::ScrollBar* bar = horizontalBar();
    if (!bar) return;
    if (horizontalScrollBarY) bar->setY(*horizontalScrollBarY);
    if (!horizontalScrollBarWidth) return;
    // Keeps the bar centred: from 200 to 150 wide it moves 25 to the right. This has to precede
    // the new width, as it reads the old one.
    bar->setX(bar->x() + std::trunc((bar->width() - *horizontalScrollBarWidth) / 2));
    bar->setWidth(*horizontalScrollBarWidth);
}

}  // namespace poker
