/*
 * Shows a switch as a track, two texts and a thumb, and turns taps and drags into a choice. A tap
 * on the switch toggles it; a drag of the thumb is decided by where it is let go. Both go through
 * select, which starts the slide and then emits CHANGE, while setSelected only asks for a redraw.
 * The thumb's x is moved by the layout, a finger or a tween, and sliding_ and touch_ tell the
 * layout when to leave it alone.
 */
#include "platform/kit/ToggleSwitch.h"

#include "platform/device/Application.h"
#include "platform/display/Screen.h"
#include "platform/motion/Clock.h"

namespace kit {

using display::TouchPhase;

namespace {
constexpr double DRAG_INCHES = 0.04, SLIDE_SECONDS = 0.15;
}

// A finger trembles when it taps, a mouse does not.
static bool isDrag(double pixels) {
    const device::Application& application = device::Application::current();
    const bool isDesktop = application.platformText().starts_with("LNX");
    // At 200 dots per inch, 10 pixels are 0.05 inches and count as a drag, while 6 are 0.03 and
    // remain a tap.
    return isDesktop ? pixels >= 1 : pixels / application.dpi() > DRAG_INCHES;
}

void ToggleSwitch::listen() { addEventListener(display::TOUCH, on(this, &ToggleSwitch::onSwitchTouch)); }

void ToggleSwitch::setTexts(std::string_view on, std::string_view off) {
    onLabel_->setText(on), offLabel_->setText(off);
    invalidate(DATA);
}
void ToggleSwitch::setOnProperties(const LabelProperties& properties) {
    onLabel_->setProperties(properties);
    invalidate(STYLES);
}
void ToggleSwitch::setOffProperties(const LabelProperties& properties) {
    offLabel_->setProperties(properties);
    invalidate(STYLES);
}
// Before initialize the name is only stored, and the button is created with it; later it is passed
// on at once.
void ToggleSwitch::setThumbName(std::string_view name) {
    thumbName_ = name;
    if (thumb_) thumb_->setStyleName(name);
}
void ToggleSwitch::setTrackName(std::string_view name) {
    trackName_ = name;
    if (track_) track_->setStyleName(name);
}
void ToggleSwitch::initialize() {
    track_ = make<Button>(trackName_);
    track_->setTouchable(false);
    thumb_ = make<Button>(thumbName_);
    thumb_->setKeepDownStateOnRollOut(true);
    thumb_->addEventListener(display::TOUCH, on(this, &ToggleSwitch::onThumbTouch));
    texts_->addChild(onLabel_);
    texts_->addChild(offLabel_);
    // The order of adding is the order of drawing: the track lies below, the texts above it and
    // the thumb on top.
    for (const Ref<display::DisplayObject>& part :
         {Ref<display::DisplayObject>(track_), Ref<display::DisplayObject>(texts_),
          Ref<display::DisplayObject>(thumb_)})
        addChild(part);
}

void ToggleSwitch::draw() {
    // Both buttons must be validated before their sizes are read. The switch is at least two
    // thumbs wide, so the thumb has room to travel.
    track_->validate();
    thumb_->validate();
    setMeasuredSize(std::max(track_->width(), thumb_->width() * 2), std::max(track_->height(), thumb_->height()));
    layoutChildren();
}

void ToggleSwitch::layoutChildren() {
    track_->setWidth(width());
    track_->setHeight(height());
    track_->validate();
    // During a slide or a drag the thumb stays where the tween or the finger put it; otherwise a
    // redraw would make it jump to its end.
    if (!sliding_ && !touch_) thumb_->setX(selected_ ? range() : 0);
    thumb_->setY((height() - thumb_->height()) / 2);
    layoutTracks();
}

// The texts travel with the thumb and are clipped to the switch. With width 100 and thumb 40,
// range and room are 60. When on, away is 0: the on text is centred in 0 to 60 and the off text
// lies beyond 100. When off, away is -60: the off text is centred in 40 to 100 and the on text
// lies left of 0.
void ToggleSwitch::layoutTracks() {
    texts_->setClipRect(display::Rectangle{0, 0, width(), height()});
    const double away = thumb_->x() - range();  // how far the thumb is from its place for "on"
    const double room = width() - thumb_->width();
    onLabel_->setX(away + (room - onLabel_->width()) / 2);
    offLabel_->setX(away + range() + thumb_->width() + (room - offLabel_->width()) / 2);
    for (TextView* label : {onLabel_.get(), offLabel_.get()}) label->setY((height() - label->height()) / 2);
}

void ToggleSwitch::setSelected(bool selected) {
    if (selected == selected_) return;
    selected_ = selected;
    invalidate(SELECTED);
}

void ToggleSwitch::toggle() { select(!selected_); }

void ToggleSwitch::select(bool selected) {
    const bool isChange = changes(selected_, selected);
    // Slides even if the choice is the same, since a thumb let go midway must still return to its
    // end.
    slide();
    if (isChange) emit(CHANGE);
}

void ToggleSwitch::setThumbPlace(double x) {
    thumb_->setX(x);
    layoutTracks();
}

void ToggleSwitch::slide() {
    if (!thumb_) return;
    // A tween still under way is removed first, or two would pull at the thumb. The new one starts
    // from the thumb's present place and also moves the texts, through setThumbPlace.
    motion::mainClock().removeTweens(this);
    sliding_ = true;
    motion::animate(static_cast<Object*>(this), SLIDE_SECONDS, "easeOut")
        .to(std::pair(&ToggleSwitch::thumbPlace, &ToggleSwitch::setThumbPlace), selected_ ? range() : 0)
        .onComplete(on(this, &ToggleSwitch::arrived));
}

void ToggleSwitch::arrived() {
    sliding_ = false;
    invalidate(SELECTED);  // code may have chosen otherwise meanwhile
}

void ToggleSwitch::onSwitchTouch(display::TouchEvent& event) {
    const display::Touch* ended = event.touch(this, TouchPhase::ENDED);
    if (!ended) return;
    // The end of a drag has already been settled by onThumbTouch; counted as a tap too, it would
    // flip the switch back. The flag is used up by one ended touch.
    if (std::exchange(ignoreNextTap_, false)) return;
    touch_.reset();
    if (isEnabled() && ended->isOver(*this)) toggle();
}

void ToggleSwitch::onThumbTouch(display::TouchEvent& event) {
    if (!isEnabled()) return touch_.reset();
    const display::Touch* touch = event.touch(thumb_.get());
    if (!touch) return;
    const double x = touch->in(*this).x;
    if (touch->phase == TouchPhase::BEGAN) {
        touch_ = touch->id, thumbStart_ = thumb_->x(), touchStart_ = x;
        display::Screen::current().touches().claim(touch->id, thumb_);
    } else if (touch_ && touch->phase == TouchPhase::MOVED) {
        // Moves the thumb by the finger's distance from its start, so it doesn't jump to the
        // finger: from 0, a touch going from 10 to 45 puts it at 35.
        setThumbPlace(std::clamp(thumbStart_ + x - touchStart_, 0.0, range()));
    } else if (touch_ && touch->phase == TouchPhase::ENDED) {
        // Too short for a drag: touch_ stays set and onSwitchTouch handles the end as a tap.
        if (!isDrag(std::abs(x - touchStart_))) return;
        touch_.reset();
        ignoreNextTap_ = true;
        // Past the middle means on: with a range of 60, 35 gives on and exactly 30 gives off.
        select(thumb_->x() > range() / 2);
    } else if (touch_ && touch->phase == TouchPhase::CANCELLED) {
        touch_.reset();
        // Nothing was chosen, so the thumb goes back to the place of the present state, without an
        // event.
        slide();
    }
}

}  // namespace kit
