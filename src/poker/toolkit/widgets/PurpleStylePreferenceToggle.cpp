/*
 * Gives the toggle its purple styles and puts a sliced trough behind the two buttons, which
 * follows them at each redraw.
 */
#include "poker/toolkit/widgets/PurpleStylePreferenceToggle.h"

#include "poker/toolkit/controls/Pieces.h"

namespace poker {

PurpleStylePreferenceToggle::PurpleStylePreferenceToggle(std::string_view title, std::string_view leftLabel,
                                                         std::string_view rightLabel, Value left, Value right)
    : PreferenceToggle(title, leftLabel, rightLabel, std::move(left), std::move(right),
                       "PurpleStylePreferenceToggle.TITLE_LABEL_STYLE", "PurpleStylePreferenceToggle.BUTTON_STYLE",
                       "PurpleStylePreferenceToggle.BUTTON_STYLE"),
      trough_(addSliced(*this, "popups/_stuff/purple-style/toggle/bg", display::Grid::three(8, 1), {.width = 270})) {
    // Added after the parts of the base class, it would otherwise cover them.
    setChildIndex(trough_, 0);
    // At a scale of 1 each button is 135 wide; with the overlap of 6 they span 264, and 3 on
    // either side fill the trough's 270.
    for (const auto& button : {leftButton, rightButton}) button->setWidth(std::trunc(scaleValue(135.2, false)));
}

void PurpleStylePreferenceToggle::draw() {
    // Comes first, because the trough is placed by the left button's new position.
    PreferenceToggle::draw();
    setPosition(*trough_, leftButton->x() - scaleValue(3), leftButton->y() - scaleValue(3));
}

}  // namespace poker
