// One of two values, chosen with the buttons under a title.
#pragma once

#include "platform/base/Value.h"
#include "platform/kit/Label.h"
#include "platform/loop/Loop.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

// Raises "triggered" on the next turn after the choice has changed, once for several changes. A first value and one
// that is neither of the two are set silently; with the latter no side is chosen and none can be tapped.
class PreferenceToggle : public kit::Control {
public:
    PreferenceToggle(std::string_view title, std::string_view leftLabel, std::string_view rightLabel, Value leftValue,
                     Value rightValue, std::string_view titleStyle, std::string_view leftButtonStyle,
                     std::string_view rightButtonStyle);

    const Value& value() const { return isLeftButtonSelected() ? leftValue : rightValue; }
    void setValue(const Value& value);
    bool isLeftButtonSelected() const { return chosen_ == leftButton; }
    void setButtonsEnabled(bool leftEnabled, bool rightEnabled);  // a single enabled side is chosen
    void sound(bool on);                                          // of a changed choice, also by code

    Handler change;  // at once, at each change
    const Value leftValue, rightValue;
    const Ref<MButton> leftButton, rightButton;

protected:
    void draw() override;

    const Ref<kit::Label> title_;

private:
    void onTap(Event& event);
    void choose(const Ref<MButton>& button);
    void notify();

    Ref<MButton> chosen_;
    loop::Timer notice_;
};

}  // namespace poker
