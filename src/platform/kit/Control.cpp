#include "platform/kit/Control.h"

#include "platform/base/Log.h"
#include "platform/display/Stage.h"
#include "platform/kit/Styles.h"
#include "platform/kit/Validator.h"

#include <boost/core/demangle.hpp>

namespace kit {

namespace {

// std::clamp wants ordered limits; here the lower one wins.
double within(double size, double least, double most) { return std::max(std::min(size, most), least); }

}  // namespace

void Control::addStyleName(std::string_view name) {
    if (name.empty() || std::ranges::find(styleNames_, name) != styleNames_.end()) return;
    styleNames_.emplace_back(name);
    styled_ = false;
    invalidate(STYLES);
}

void Control::setStyleName(std::string_view name) {
    styleNames_.clear();
    addStyleName(name);
}

void Control::applyStyle() {
    if (std::exchange(styled_, true)) return;
    Styles::current().apply(*this);
}

void Control::prepare() {
    applyStyle();
    if (!std::exchange(initialized_, true)) initialize();
}

void Control::enterStage() {
    prepare();
    if (invalid_) Validator::current().add(*this);
}

void Control::invalidate(unsigned flags) {
    (drawing_ ? invalidNext_ : invalid_) |= flags;
    if (initialized_ && !drawing_ && !queued_ && stage()) Validator::current().add(*this);
}

void Control::validate() {
    if (drawing_ || isDisposed()) return;
    const Ref<Object> kept = weak_from_this().lock();
    prepare();
    for (int round = 0; invalid_ && round < MOST_ROUNDS; ++round) {
        drawing_ = true;
        try {
            draw();
        } catch (...) {
            drawing_ = false;
            invalid_ = invalidNext_ = 0;  // or it would fail again in every frame
            throw;
        }
        drawing_ = false;
        invalid_ = std::exchange(invalidNext_, 0);
        if (!styled_) applyStyle();
    }
    if (invalid_) putOff();
}

void Control::putOff() {
    base::logOnce("Kit", LogLevel::WARN,
                  boost::core::demangle(typeid(*this).name()) + " is never done with its drawing");
    Validator::current().addForNextFrame(*this);
}

void Control::setWidth(double width) {
    if (width == explicitWidth_ || (std::isnan(width) && std::isnan(explicitWidth_))) return;
    explicitWidth_ = width;
    invalidate(SIZE);
    if (resize(measuredWidth_, measuredHeight_)) emit(display::RESIZE);
}

void Control::setHeight(double height) {
    if (height == explicitHeight_ || (std::isnan(height) && std::isnan(explicitHeight_))) return;
    explicitHeight_ = height;
    invalidate(SIZE);
    if (resize(measuredWidth_, measuredHeight_)) emit(display::RESIZE);
}

void Control::setMinWidth(double width) {
    if (changes(minWidth_, width)) invalidate(SIZE);
}
void Control::setMinHeight(double height) {
    if (changes(minHeight_, height)) invalidate(SIZE);
}
void Control::setMaxWidth(double width) {
    if (changes(maxWidth_, width)) invalidate(SIZE);
}
void Control::setMaxHeight(double height) {
    if (changes(maxHeight_, height)) invalidate(SIZE);
}

void Control::setMeasuredSize(double width, double height) {
    measuredWidth_ = width, measuredHeight_ = height;
    if (resize(width, height)) emit(display::RESIZE);
}

bool Control::resize(double width, double height) {
    const double newWidth = within(std::isnan(explicitWidth_) ? width : explicitWidth_, minWidth_, maxWidth_);
    const double newHeight = within(std::isnan(explicitHeight_) ? height : explicitHeight_, minHeight_, maxHeight_);
    const bool isChanged = newWidth != width_ || newHeight != height_;
    width_ = newWidth, height_ = newHeight;
    return isChanged;
}

void Control::setEnabled(bool enabled) {
    if (changes(enabled_, enabled)) invalidate(STATE);
}

display::Rectangle Control::getBounds(const display::DisplayObject* space) const {
    const display::Rectangle box{0, 0, width_, height_};
    return space == this ? box : transformTo(space).apply(box);
}

display::DisplayObject* Control::hitTest(display::Point point) {
    if (display::DisplayObject* hit = Container::hitTest(point)) return hit;
    const bool isInside = visible() && touchable() && getBounds(this).contains(point);
    return isInside && (!clipRect() || clipRect()->contains(point)) ? this : nullptr;
}

void Control::dispose() {
    invalid_ = 0;
    Container::dispose();
}

}  // namespace kit
