/*
 * Couples two toggle buttons so that at most one is selected, and lays them out under the title.
 * Taps and setValue() both go through choose(), which records the side and frees only the other
 * one for tapping; notify() then tells the listeners. setButtonsEnabled() works through
 * setValue(), so it can change the choice too.
 */
#include "poker/toolkit/widgets/PreferenceToggle.h"

#include "poker/toolkit/controls/Pieces.h"

namespace poker {

PreferenceToggle::PreferenceToggle(std::string_view title, std::string_view leftLabel, std::string_view rightLabel,
                                   Value left, Value right, std::string_view titleStyle,
                                   std::string_view leftButtonStyle, std::string_view rightButtonStyle)
    : leftValue(std::move(left)),
      rightValue(std::move(right)),
      leftButton(addButton(*this, on(this, &PreferenceToggle::onTap), leftLabel, leftButtonStyle)),
      rightButton(addButton(*this, on(this, &PreferenceToggle::onTap), rightLabel, rightButtonStyle)),
      title_(addPiece(*this, LabelFactory::create(title, titleStyle))) {
    leftButton->setToggle(true), rightButton->setToggle(true);
}

void PreferenceToggle::draw() {
    const double overlap = scaleValue(6);
    for (const Ref<kit::Control>& part : std::initializer_list<Ref<kit::Control>>{title_, leftButton, rightButton})
        part->validate();
    // The title's own height decides where the buttons begin; its width is set only after theirs
    // is known.
    const double top = title_->height() + overlap;
    setPosition(*leftButton, 0, top);
    setPosition(*rightButton, leftButton->width() - overlap, top);
    const double right = rightButton->x() + rightButton->width();
    title_->setWidth(right);
    title_->validate();
    setMeasuredSize(right, top + std::max(leftButton->height(), rightButton->height()));
}

void PreferenceToggle::setValue(const Value& value) {
    const auto& button = value == leftValue ? leftButton : value == rightValue ? rightButton : nullptr;
    // True only for a move from one side to the other, so setting the same value again stays
    // silent.
    const bool isOther = chosen_ && button && button != chosen_;
    // Needed here because no tap has selected the button.
    if (button) button->setSelected(true);
    choose(button);
    if (isOther) notify();
}

void PreferenceToggle::setButtonsEnabled(bool leftEnabled, bool rightEnabled) {
    leftButton->setEnabled(leftEnabled);
    rightButton->setEnabled(rightEnabled);
    if (leftEnabled && rightEnabled) return;
    // If the left side was chosen and only the right stays enabled, the choice moves over and is
    // announced. With both off an empty Value goes in, which chooses no side unless one of the two
    // values is itself empty.
    setValue(leftEnabled ? leftValue : rightEnabled ? rightValue : Value());
}

void PreferenceToggle::sound(bool on) {
    for (const auto& button : {leftButton, rightButton}) button->setChangedSoundId(on ? "ZRpoker_markers" : "");
}

// The button selects itself right after this.
void PreferenceToggle::onTap(Event& event) {
    choose(event.currentTarget == leftButton.get() ? leftButton : rightButton);
    notify();
}

void PreferenceToggle::choose(const Ref<MButton>& button) {
    chosen_ = button;
    for (const auto& side : {leftButton, rightButton}) {
        if (side != button) side->setSelected(false);
        // The chosen side takes no taps, so a second tap cannot switch it off.
        side->setTouchable(button && side != button);
    }
}

void PreferenceToggle::notify() {
    change();
    notice_.after(0, emitting(kit::TRIGGERED));
}

}  // namespace poker
