/*
 * Turns touches into button states and taps, and picks skin, icon and label for the current state
 * and selection. The setters store a value and invalidate, leaving the rearranging to draw. It
 * picks the views, measures, stretches the skin, lays out the content and renews the hit area in
 * that order, since the later steps read sizes settled by the earlier ones. onTouch follows one
 * touch at a time in touch_ and ends a tap in trigger, which raises the event and flips a toggle.
 */
#include "platform/kit/Button.h"

namespace kit {

using display::TouchPhase;

std::string_view nameOf(ButtonState state) {
    // Stands in the order of the enum's values, which serve as the index; a new state needs its
    // name at the same place.
    static constexpr std::string_view NAMES[] = {"up", "hover", "down", "disabled"};
    return NAMES[static_cast<std::size_t>(state)];
}

void Button::listen() { addEventListener(display::TOUCH, on(this, &Button::onTouch)); }

void Button::setLabel(std::string_view label) {
    if (label == label_) return;
    label_ = label;
    invalidate(DATA);
}

void Button::setSkin(const View& skin, ButtonState state, bool selected) {
    // A control is validated first so that its size is current. The size is noted now because draw
    // later stretches the view to the button, after which the original measure could no longer be
    // read from it.
    if (auto* control = dynamic_cast<Control*>(skin.get())) control->validate();
    skins_.at(state, selected) = {skin, skin ? skin->width() : 0, skin ? skin->height() : 0};
    invalidate(STYLES);
}

void Button::setIcon(const View& icon, ButtonState state, bool selected) {
    if (icon) icon->setTouchable(false);
    icons_.at(state, selected) = icon;
    invalidate(STYLES);
}

void Button::setLabelProperties(const LabelProperties& properties, ButtonState state, bool selected) {
    labelProperties_.at(state, selected) = properties;
    invalidate(STYLES);
}

// changes stores the value and tells whether it differed, so setting the same offset again causes
// no redraw.
void Button::setLabelOffsetX(double x) {
    if (changes(labelOffsetX_, x)) invalidate(STYLES);
}
void Button::setLabelOffsetY(double y) {
    if (changes(labelOffsetY_, y)) invalidate(STYLES);
}
void Button::setIconOffsetX(double x) {
    if (changes(iconOffsetX_, x)) invalidate(STYLES);
}
void Button::setIconOffsetY(double y) {
    if (changes(iconOffsetY_, y)) invalidate(STYLES);
}
void Button::setIconPosition(IconPosition position) {
    if (changes(iconPosition_, position)) invalidate(STYLES);
}
// The order starts at the left, unlike Callout::setPadding, which starts at the top.
void Button::setPadding(double left, double top, double right, double bottom) {
    paddingLeft_ = left, paddingTop_ = top, paddingRight_ = right, paddingBottom_ = bottom;
    invalidate(STYLES);
}
void Button::setMinTouchWidth(double width) {
    if (changes(minTouchWidth_, width)) invalidate(SIZE);
}
void Button::setMinTouchHeight(double height) {
    if (changes(minTouchHeight_, height)) invalidate(SIZE);
}

void Button::setSelected(bool selected) {
    if (selected == selected_) return;
    selected_ = selected;
    invalidate(SELECTED);
    // Held to the end, since a listener may drop the last other reference while the event is still
    // being emitted. Listeners already read the new selection.
    const Ref<Object> kept = weak_from_this().lock();
    onChange();
    emit(CHANGE);
}

void Button::setEnabled(bool enabled) {
    if (enabled == isEnabled()) return;
    Control::setEnabled(enabled);
    // Forgets a press in progress, so its release gives no tap even if the button has been enabled
    // again by then.
    touch_.reset();
    setState(enabled ? ButtonState::UP : ButtonState::DISABLED);
}

void Button::setState(ButtonState state) {
    if (changes(state_, state)) invalidate(STATE);
}

void Button::trigger() {
    const Ref<Object> kept = weak_from_this().lock();
    onTriggered();
    emit(TRIGGERED);
    // Flipping comes last: listeners of TRIGGERED still find the old selection, and one that
    // disposes the button prevents the flip.
    if (toggle_ && !isDisposed()) setSelected(!selected_);
}

void Button::onTouch(display::TouchEvent& event) {
    if (!isEnabled()) return touch_.reset();
    if (!touch_) {
        if (const display::Touch* began = event.touch(this, TouchPhase::BEGAN)) {
            touch_ = began->id;
            setState(ButtonState::DOWN);
        } else {
            setState(event.touch(this, TouchPhase::HOVER) ? ButtonState::HOVER : ButtonState::UP);
        }
        return;
    }
    // While one touch is held, events without it are ignored, so a second finger can neither
    // release the button nor press it again.
    const auto found = std::ranges::find(event.touches, *touch_, &display::Touch::id);
    if (found == event.touches.end()) return;
    const bool isMouse = found->id == 0, isInside = found->isOver(*this);
    // Affects the look only: with keepsDown_ a touch that slid off still shows DOWN, yet lifting
    // it outside is no tap.
    if (found->phase == TouchPhase::MOVED) setState(isInside || keepsDown_ ? ButtonState::DOWN : ButtonState::UP);
    if (found->phase != TouchPhase::ENDED && found->phase != TouchPhase::CANCELLED) return;
    const bool isTap = found->phase == TouchPhase::ENDED && isInside;
    // Cleared before trigger, whose listeners may disable or dispose the button; nothing is read
    // from it afterwards.
    touch_.reset();
    setState(isTap && isMouse ? ButtonState::HOVER : ButtonState::UP);
    if (isTap) trigger();
}

display::DisplayObject* Button::hitTest(display::Point point) {
    if (!visible() || !touchable() || (clipRect() && !clipRect()->contains(point))) return nullptr;
    // Hits on children count as hits on the button, even where a child reaches beyond the hit
    // area.
    return hitArea_.contains(point) || Control::hitTest(point) ? this : nullptr;
}

void Button::updateHitArea() {
    // Half of what is missing goes to each side: a width of 30 with a least width of 44 gives x =
    // 7, so the area runs from -7 to 37. A button that is large enough adds 0.
    const double x = std::max(0.0, minTouchWidth_ - width()) / 2, y = std::max(0.0, minTouchHeight_ - height()) / 2;
    hitArea_ = {-x, -y, width() + 2 * x, height() + 2 * y};
}

void Button::show(View& current, const View& next, std::size_t index) {
    if (current == next) return;
    // A view that has meanwhile been given to another parent is left there.
    if (current && current->parent() == this) current->removeFromParent();
    current = next;
    if (next) addChildAt(next, std::min(index, numChildren()));
}

void Button::refreshSkin() {
    const Skin* chosen = nullptr;
    // The first view found wins. For DOWN while selected the order is 6, 4, 0: its own, the
    // selected up state's, the plain up state's.
    for (const std::size_t i : skins_.order(state_, selected_))
        if (!chosen && skins_.all()[i].view) chosen = &skins_.all()[i];
    show(currentSkin_, chosen ? chosen->view : nullptr, 0);
    View icon;
    for (const std::size_t i : icons_.order(state_, selected_))
        if (!icon) icon = icons_.all()[i];
    show(currentIcon_, icon, currentSkin_ ? 1 : 0);
}

void Button::refreshLabel() {
    if (label_.empty()) {
        if (labelView_) removeChild(std::exchange(labelView_, nullptr));
        return;
    }
    if (!labelView_) addChild(labelView_ = make<TextView>());
    LabelProperties properties;
    // All three sets are combined, starting with the state's own, whereas skins and icons stop at
    // the first one found.
    for (const std::size_t i : labelProperties_.order(state_, selected_))
        properties = properties.over(labelProperties_.all()[i]);
    labelView_->setProperties(properties);
    labelView_->setText(label_);
}

void Button::draw() {
    refreshSkin();
    refreshLabel();
    const Skin& up = skins_.at(ButtonState::UP);
    const double labelWidth = labelView_ ? labelView_->width() : 0, labelHeight = labelView_ ? labelView_->height() : 0;
    const double iconWidth = currentIcon_ ? currentIcon_->width() : 0,
                 iconHeight = currentIcon_ ? currentIcon_->height() : 0;
    const bool isStacked = iconPosition_ == IconPosition::TOP || iconPosition_ == IconPosition::BOTTOM;
    const double contentWidth = isStacked ? std::max(labelWidth, iconWidth) : labelWidth + iconWidth;
    const double contentHeight = isStacked ? labelHeight + iconHeight : std::max(labelHeight, iconHeight);
    // Measures by the plain up skin as it was given, whichever skin is showing, so a change of
    // state does not resize the button. Without that skin the content decides: a label 80 wide
    // beside an icon of 16 with paddings of 10 measures 116.
    setMeasuredSize(up.view ? up.width : contentWidth + paddingLeft_ + paddingRight_,
                    up.view ? up.height : contentHeight + paddingTop_ + paddingBottom_);
    if (currentSkin_) {
        if (currentSkin_->width() != width()) currentSkin_->setWidth(width());
        if (currentSkin_->height() != height()) currentSkin_->setHeight(height());
    }
    layoutContent();
    updateHitArea();
}

double Button::centredX(double length) const {
    // With a width of 200, paddings of 20 and 10 and a length of 50, this gives 20 + 120 / 2 = 80.
    // Content too long for the space sticks out equally on both sides of it.
    return paddingLeft_ + (width() - length - paddingLeft_ - paddingRight_) / 2;
}
double Button::centredY(double length) const {
    return paddingTop_ + (height() - length - paddingTop_ - paddingBottom_) / 2;
}

void Button::layoutSingle(display::DisplayObject& child) {
    child.setX(centredX(child.width()));
    child.setY(centredY(child.height()));
}

void Button::layoutContent() {
    display::DisplayObject* icon = currentIcon_.get();
    TextView* label = labelView_.get();
    const bool isManual = iconPosition_ == IconPosition::MANUAL;
    if (label && icon && !isManual) {
        const bool isStacked = iconPosition_ == IconPosition::TOP || iconPosition_ == IconPosition::BOTTOM;
        const bool isIconFirst = iconPosition_ != IconPosition::RIGHT && iconPosition_ != IconPosition::BOTTOM;
        layoutSingle(*icon);  // right across the group's direction
        layoutSingle(*label);
        display::DisplayObject &first = isIconFirst ? *icon : *label, &second = isIconFirst ? *label : *icon;
        if (isStacked) {
            // Replaces only the position along the group, so that the pair is centred as one block
            // and the second follows without a gap.
            first.setY(centredY(icon->height() + label->height()));
            second.setY(first.y() + first.height());
        } else {
            first.setX(centredX(icon->width() + label->width()));
            second.setX(first.x() + first.width());
        }
        // Puts the icon's lower edge on the baseline: label at 10, baseline 16 and icon height 12
        // give 14, and 14 + 12 = 26.
        if (iconPosition_ == IconPosition::LEFT_BASELINE) icon->setY(label->y() + label->baseline() - icon->height());
    } else {
        if (label) layoutSingle(*label);
        if (icon && !isManual) layoutSingle(*icon);
    }
    if (icon && isManual) icon->setX(paddingLeft_), icon->setY(paddingTop_);
    // Offsets come after all placing. Each layout first sets the positions afresh, so they do not
    // add up over repeated draws.
    if (label) label->setX(label->x() + labelOffsetX_), label->setY(label->y() + labelOffsetY_);
    if (icon) icon->setX(icon->x() + iconOffsetX_), icon->setY(icon->y() + iconOffsetY_);
}

}  // namespace kit
