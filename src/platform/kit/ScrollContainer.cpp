/*
 * Shows a clipped part of a larger content and moves it by finger, throw, wheel, bar or tween.
 * Each of these goes through moveTo(), which clamps the position, shifts the content, refreshes
 * the bars and then emits SCROLLED. begin() and end() enclose a movement and use scrolling_ to
 * emit start and completion once. drag_, movement_ and speed_ tell what drives it: fly() carries
 * the throw on while neither of the first two is set. draw() measures the content first, since the
 * limits of the position follow from its size.
 */
#include "platform/kit/ScrollContainer.h"

#include "platform/device/Application.h"
#include "platform/display/Image.h"
#include "platform/display/Screen.h"

namespace kit {

using display::Point;
using display::TouchPhase;

namespace {

constexpr double DRAG_INCHES = 0.04, SLOW_DOWN = 0.998, SLOWEST = 0.02;  // each millisecond; pixels a millisecond
constexpr double WHEEL_INCHES = 0.4, THROW_MEMORY_MS = 100;

double inches(double length) { return length * device::Application::current().dpi(); }

}  // namespace

void ScrollContainer::init() {
    window_->addChild(content_);
    // Transparent and right above the window; begin() shows it and end() hides it, so it covers
    // the content while that moves.
    blocker_ = make<display::Quad>(1, 1);
    blocker_->setAlpha(0);
    blocker_->setVisible(false);
    Control::addChildAt(window_, 0);
    Control::addChildAt(blocker_, 1);
    // A content that changes its size by itself makes the limits and bars stale, so it asks for
    // another draw().
    content_->addEventListener(display::RESIZE, on(static_cast<Control*>(this), &Control::invalidate).with(SIZE));
    Control::init();
}

void ScrollContainer::listen() {
    addEventListener(display::TOUCH, on(this, &ScrollContainer::onTouch));
    addEventListener(display::WHEEL, on(this, &ScrollContainer::onWheel));
    addEventListener(display::ENTER_FRAME, on(this, &ScrollContainer::fly));
}

void ScrollContainer::setLayout(const Layout& layout) {
    content_->setLayout(layout);
    invalidate(SIZE);
}

void ScrollContainer::addChildAt(const Ref<display::DisplayObject>& child, std::size_t index) {
    // A part counts as own by its member, which must therefore be set before the part is added;
    // otherwise it would land in the content.
    const bool isOwn = child == horizontalBar_ || child == verticalBar_ || child == window_ || child == blocker_;
    if (isOwn) Control::addChildAt(child, index);
    else content_->addChild(child);
}

void ScrollContainer::setBars(BarDisplay display, std::string_view horizontalName, std::string_view verticalName) {
    display_ = display;
    const auto renew = [&](Ref<ScrollBar>& bar, std::string_view name, bool isVertical) {
        if (bar) bar->removeFromParent(true);
        bar = nullptr;
        if (display == BarDisplay::NONE || name.empty()) return;
        bar = make<ScrollBar>();
        bar->addStyleName(name);
        bar->setVertical(isVertical);
        bar->addEventListener(CHANGE, on(this, &ScrollContainer::onBar));
        // Added as the last child, so the bar lies above window and blocker.
        addChildAt(bar, numChildren());
    };
    renew(horizontalBar_, horizontalName, false);
    renew(verticalBar_, verticalName, true);
    invalidate(SIZE);
}

double ScrollContainer::windowWidth() const {
    // A fixed bar narrows the window, a floating one lies over the content and costs no room.
    const double bar = verticalBar_ && display_ == BarDisplay::FIXED ? verticalBar_->width() : 0;
    return std::max(0.0, width() - bar);
}

double ScrollContainer::windowHeight() const {
    const double bar = horizontalBar_ && display_ == BarDisplay::FIXED ? horizontalBar_->height() : 0;
    return std::max(0.0, height() - bar);
}

void ScrollContainer::measureContent(double windowWidth, double windowHeight) {
    const bool isRow = vertical_ == Axis::OFF;  // as high as the window, and at least as wide
    content_->setWidth(isRow ? NAN : windowWidth);
    // The comparison is false for NaN too, so an unset width becomes a minimum of 0.
    content_->setMinWidth(isRow && windowWidth > 0 ? windowWidth : 0);
    content_->setHeight(isRow ? windowHeight : NAN);
    content_->validate();
    contentWidth_ = content_->width(), contentHeight_ = content_->height();
}

void ScrollContainer::draw() {
    // Bars come first, because the size of a fixed one enters windowWidth() and windowHeight(),
    // and with them the limits below.
    for (const auto& bar : {horizontalBar_, verticalBar_})
        if (bar) bar->validate();
    measureContent(explicitWidth(), explicitHeight());
    setMeasuredSize(contentWidth_, contentHeight_);
    // The content may have shrunk. With a window of 400 and a content cut from 1000 to 700, the
    // limit falls from 600 to 300 and a position of 500 becomes 300.
    x_ = std::clamp(x_, 0.0, maxHorizontalScrollPosition());
    y_ = std::clamp(y_, 0.0, maxVerticalScrollPosition());
    scrolled();
    refreshBars();
    layoutChildren();
}

void ScrollContainer::layoutChildren() {
    if (horizontalBar_) {
        horizontalBar_->setWidth(windowWidth());
        horizontalBar_->validate();
        // With a height of 300 and a bar of 10, both kinds end up at 290: the fixed one starts
        // where the window of 290 ends, the floating one is moved up into a window of 300.
        horizontalBar_->setY(windowHeight() - (display_ == BarDisplay::FIXED ? 0 : horizontalBar_->height()));
    }
    if (verticalBar_) {
        verticalBar_->setHeight(windowHeight());
        verticalBar_->validate();
        verticalBar_->setX(windowWidth() - (display_ == BarDisplay::FIXED ? 0 : verticalBar_->width()));
    }
    blocker_->setWidth(width());
    blocker_->setHeight(height());
    window_->setClipRect(display::Rectangle{0, 0, windowWidth(), windowHeight()});
    // Just the drawn place is rounded; x_ keeps its fraction, so that slow steps still add up.
    content_->setX(std::round(-x_));
    content_->setY(std::round(-y_));
}

void ScrollContainer::refreshBars() {
    // At 500 of a content 1000 wide, seen through a window of 250, the bar gets from 0.5 and share
    // 0.25. An empty content would mean a division by zero.
    if (horizontalBar_ && contentWidth_ > 0)
        horizontalBar_->setRange(x_ / contentWidth_, windowWidth() / contentWidth_);
    if (verticalBar_ && contentHeight_ > 0)
        verticalBar_->setRange(y_ / contentHeight_, windowHeight() / contentHeight_);
    if (horizontalBar_) horizontalBar_->setVisible(display_ == BarDisplay::FIXED || maxHorizontalScrollPosition() > 0);
    if (verticalBar_) verticalBar_->setVisible(display_ == BarDisplay::FIXED || maxVerticalScrollPosition() > 0);
}

void ScrollContainer::moveTo(double x, double y) {
    // NaN keeps the present position of that axis.
    x = std::isnan(x) ? x_ : std::clamp(x, 0.0, maxHorizontalScrollPosition());
    y = std::isnan(y) ? y_ : std::clamp(y, 0.0, maxVerticalScrollPosition());
    // At a limit the clamped position stays the same and no event is sent; fly() sees from this
    // that the throw has run out.
    if (x == x_ && y == y_) return;
    x_ = x, y_ = y;
    content_->setX(std::round(-x_));
    content_->setY(std::round(-y_));
    scrolled();
    refreshBars();
    emit(SCROLLED);
}

void ScrollContainer::begin() {
    // Joining a movement that is already under way sends no second start.
    if (std::exchange(scrolling_, true)) return;
    blocker_->setVisible(true);
    emit(SCROLL_START);
}

void ScrollContainer::end() {
    // Cleared even when nothing was scrolling, so that no old speed is left for the next throw.
    speed_ = {};
    movement_ = nullptr;
    if (!std::exchange(scrolling_, false)) return;
    blocker_->setVisible(false);
    emit(SCROLL_COMPLETE);
}

void ScrollContainer::stopScrolling() {
    if (movement_) motion::mainClock().remove(movement_);
    if (!drag_) end();
}

void ScrollContainer::scrollTo(double horizontal, double vertical, double seconds) {
    if (movement_) motion::mainClock().remove(movement_);
    speed_ = {};
    // Limits must belong to the current content before the target is clamped to them.
    validate();
    const double x = std::isnan(horizontal) ? x_ : horizontal, y = std::isnan(vertical) ? y_ : vertical;
    begin();
    if (seconds <= 0) {
        moveTo(x, y);
        return end();
    }
    // The tween sets x and y through separate setters, so a diagonal step can emit SCROLLED twice.
    // Its targets are clamped, so that the easing ends at the edge instead of being cut off there.
    movement_ = make<motion::Tween>(static_cast<Object*>(this), seconds, "easeOut");
    movement_
        ->to(std::pair(&ScrollContainer::flownX, &ScrollContainer::flyX),
             std::clamp(x, 0.0, maxHorizontalScrollPosition()))
        .to(std::pair(&ScrollContainer::flownY, &ScrollContainer::flyY),
            std::clamp(y, 0.0, maxVerticalScrollPosition()))
        .onComplete(on(this, &ScrollContainer::end));
    motion::mainClock().add(movement_);
}

void ScrollContainer::onTouch(display::TouchEvent& event) {
    if (!isEnabled()) {
        // Disabling it in the middle of a drag lets go of the finger and closes the movement.
        if (std::exchange(drag_, {})) end();
        return;
    }
    if (!drag_) {
        const display::Touch* began = event.touch(this, TouchPhase::BEGAN);
        if (!began) return;
        // Read before stopScrolling(), which clears the flag.
        const bool wasFlying = scrolling_;
        if (wasFlying) stopScrolling();
        // This merely remembers the finger; the content stays put until drag() has seen it go far
        // enough. Other fingers are ignored from here on, as the touch is looked up by id.
        drag_ = Drag{began->id, began->position, {x_, y_}};
        if (wasFlying)
            display::Screen::current().touches().takeOver(began->id, self(this));  // it stopped the throw: no tap
        return;
    }
    const auto touch = std::ranges::find(event.touches, drag_->touch, &display::Touch::id);
    if (touch == event.touches.end()) return;
    if (touch->phase == TouchPhase::MOVED) return drag(*touch);
    if (touch->phase != TouchPhase::ENDED && touch->phase != TouchPhase::CANCELLED) return;
    const Drag done = *std::exchange(drag_, std::nullopt);
    if (!done.taken) return;
    // The last four steps lie in a ring: after 6 steps i runs from 2 to 5, through slots 2, 3, 0
    // and 1, oldest first. Steps older than 100 ms are skipped, so a finger that rested before
    // release throws nothing. A finger that went 30 to the left in 60 ms gives a speed of 0.5.
    for (std::size_t i = done.steps > 4 ? done.steps - 4 : 0; i < done.steps;
         ++i) {  // the oldest step that is young enough
        const auto& [time, place] = done.last[i % 4];
        const double passed = loop::now() - time;
        if (passed <= 0 || passed > THROW_MEMORY_MS) continue;
        speed_ = {(place.x - touch->position.x) / passed, (place.y - touch->position.y) / passed};
        break;
    }
    // A faster release leaves scrolling_ set, and fly() then ends the movement.
    if (std::abs(speed_.x) < SLOWEST && std::abs(speed_.y) < SLOWEST) end();
}

void ScrollContainer::drag(const display::Touch& touch) {
    const Point way = globalToLocal(touch.position), from = globalToLocal(drag_->start);
    const bool isWide = isOpen(horizontal_, maxHorizontalScrollPosition()),
               isHigh = isOpen(vertical_, maxVerticalScrollPosition());
    // A closed axis counts as no way at all, so moving along it neither starts a drag nor shifts
    // the content.
    const double x = isWide ? way.x - from.x : 0, y = isHigh ? way.y - from.y : 0;
    if (!drag_->taken) {
        if (std::max(std::abs(x), std::abs(y)) <= inches(DRAG_INCHES)) return;
        // Listeners of SCROLL_START may let go of this container, so it is held; they may also
        // cause the drag to be dropped, hence the second look at drag_.
        const Ref<Object> kept = self(this);
        begin();
        if (!drag_) return;
        if (!display::Screen::current().touches().takeOver(touch.id, self(this))) {  // a slider follows it
            drag_.reset();
            return end();
        }
        drag_->taken = true;
        if (movement_) {  // it goes on from where the finger has caught it
            motion::mainClock().remove(std::exchange(movement_, nullptr));
            // Chosen so that the first step changes nothing: at x_ 120 with x at -10 it becomes
            // 110, and moveTo() below gets 110 + 10 = 120.
            drag_->scroll = {x_ + x, y_ + y};
        }
    }
    drag_->last[drag_->steps++ % 4] = {loop::now(), touch.position};
    // Counted from the start of the drag, not from the last step: a finger that went 50 past the
    // edge has to come back those 50 before the content follows.
    moveTo(drag_->scroll.x - x, drag_->scroll.y - y);
}

void ScrollContainer::fly(double seconds) {
    if (drag_ || movement_ || !scrolling_) return;
    const double ms = seconds * 1000, x = x_, y = y_;
    moveTo(x_ + speed_.x * ms, y_ + speed_.y * ms);
    // The loss depends on the time passed, not on the number of frames. A throw of 0.5 falls below
    // 0.02 after about 1.6 seconds.
    const double left = std::pow(SLOW_DOWN, ms);
    speed_ = {speed_.x * left, speed_.y * left};
    const bool isStill = x == x_ && y == y_, isSlow = std::abs(speed_.x) < SLOWEST && std::abs(speed_.y) < SLOWEST;
    if (isStill || isSlow) end();
}

void ScrollContainer::onWheel(double notches) {
    if (!isEnabled()) return;
    const bool isHigh = isOpen(vertical_, maxVerticalScrollPosition());
    // One notch at 160 dpi is 64 pixels; a positive one goes back towards the start. It moves the
    // height if that can scroll, or else the width.
    const double way = -notches * inches(WHEEL_INCHES);
    begin();
    moveTo(isHigh ? x_ : x_ + way, isHigh ? y_ + way : y_);
    end();
}

void ScrollContainer::onBar() {
    if (!scrolling_) begin();
    // The reverse of refreshBars(): from 0.5 of a content 1000 wide is position 500. moveTo() sets
    // the bars again, but setRange() emits nothing, so this does not call itself.
    moveTo(horizontalBar_ ? horizontalBar_->from() * contentWidth_ : x_,
           verticalBar_ ? verticalBar_->from() * contentHeight_ : y_);
    if (!drag_) end();
}

}  // namespace kit
