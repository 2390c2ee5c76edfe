/*
 * Adds label fitting, offsets for the pressed state and sounds to the flattening button. A new
 * text only marks the label for fitting, and the next draw() does the work before the base draws.
 * State changes swap the icon's offsets, layoutContent() shifts the label, and the hooks for
 * triggering and selection play the sounds. The button with a custom touch area puts it back
 * whenever the base works out its own.
 */
#include "poker/toolkit/controls/MButton.h"

#include "platform/base/Injector.h"
#include "poker/core/sound/ISoundManager.h"
#include "poker/toolkit/controls/TextFit.h"

namespace poker {

using kit::ButtonState;

void MButton::change(Offset& offset, Offset value) {
    if (offset == value) return;
    offset = value;
    invalidate(kit::STYLES);
}

void MButton::setIconOffsetX(double x) {
    AutoFlattenToggleButton::setIconOffsetX(x);
    // Remembered apart from the base's value, which setState() overwrites while the button is held
    // down.
    restingIconX_ = x;
}

void MButton::setIconOffsetY(double y) {
    AutoFlattenToggleButton::setIconOffsetY(y);
    restingIconY_ = y;
}

void MButton::setLabel(std::string_view text) {
    if (text == label()) return;
    needsFit_ = true;
    AutoFlattenToggleButton::setLabel(text);
}

void MButton::draw() {
    // The mark is cleared even when no width is set or the label is empty, so a width that is set
    // later waits for the next new text.
    if (std::exchange(needsFit_, false) && !std::isnan(mMaxWidth) && !label().empty()) fitLabel();
    AutoFlattenToggleButton::draw();
}

// Fits each look of the label separately, always from the format it had before its first fit. A
// label of size 30 that was shrunk to 20 for a long text thus starts from 30 again for a short
// one.
void MButton::fitLabel() {
    static constexpr std::pair<ButtonState, bool> SETS[] = {{ButtonState::UP, false},
                                                            {ButtonState::UP, true},
                                                            {ButtonState::DOWN, false},
                                                            {ButtonState::HOVER, false},
                                                            {ButtonState::DISABLED, false}};
    // The index into SETS is also the slot in baseFormats_, which has eight places; more sets than
    // that need a larger array.
    for (std::size_t i = 0; i < std::size(SETS); ++i) {
        const auto [state, selected] = SETS[i];
        kit::LabelProperties properties = labelProperties(state, selected);
        if (!properties.format) continue;
        if (!baseFormats_[i]) baseFormats_[i] = properties.format;
        properties.format = std::make_shared<const text::TextFormat>(
            fitted(label(), *baseFormats_[i], mMaxWidth, properties.markup.value_or(false)));
        setLabelProperties(properties, state, selected);
    }
}

void MButton::setState(ButtonState next) {
    // Compared before the base takes over the new state, after which the two would be equal.
    const bool isNew = next != state();
    AutoFlattenToggleButton::setState(next);
    if (next == ButtonState::DOWN) {
        // Goes to the base's setter, because the own one would store the pressed offset as the
        // resting one. The getters are virtual, so a selected tab can answer with other values.
        AutoFlattenToggleButton::setIconOffsetX(downStateIconOffsetX().value_or(iconOffsetX()));
        AutoFlattenToggleButton::setIconOffsetY(downStateIconOffsetY().value_or(iconOffsetY()));
    } else if (next != ButtonState::DISABLED) {
        AutoFlattenToggleButton::setIconOffsetX(restingIconX_);
        AutoFlattenToggleButton::setIconOffsetY(restingIconY_);
    }
    // Sent last, so that listeners find the state and the icon's offsets already in place.
    if (isNew) emit(STATE_CHANGED, kit::nameOf(next));
}

void MButton::layoutContent() {
    AutoFlattenToggleButton::layoutContent();
    kit::TextView* text = labelView();
    if (!text || !isDownState()) return;
    const bool isBesideIcon = currentIcon() && (iconPosition() == kit::IconPosition::LEFT ||
                                                iconPosition() == kit::IconPosition::LEFT_BASELINE);
    // The label is placed afresh unless it stands to the right of an icon, where its place depends
    // on the icon and is kept.
    if (!isBesideIcon) layoutSingle(*text);
    text->setX(text->x() + downLabelOffsetX().value_or(labelOffsetX()));
    text->setY(text->y() + downLabelOffsetY().value_or(labelOffsetY()));
}

void MButton::onTriggered() {
    setState(ButtonState::UP);
    // Toggles stay silent here, since their change of selection has a sound of its own in
    // onChange().
    if (!triggeredSound_.empty() && !isToggle()) inject<ISoundManager>()->play(triggeredSound_);
}

void MButton::onChange() {
    if (!changedSound_.empty()) inject<ISoundManager>()->play(changedSound_);
}

void MButton::dispose() {
    forgetBaseFormats();
    AutoFlattenToggleButton::dispose();
}

void MCustomHitAreaButton::setCustomHitArea(std::optional<display::Rectangle> area) {
    custom_ = area;
    // Takes effect at once instead of at the next layout. Without an area, the old one stays until
    // updateHitArea() runs.
    if (custom_) hitArea() = *custom_;
}

void MCustomHitAreaButton::updateHitArea() {
    MButton::updateHitArea();
    if (custom_) hitArea() = *custom_;
}

}  // namespace poker
