/*
 * Wraps the text to the width of the bracket, and validates it at once so that the size measured
 * afterwards includes it.
 */
#include "poker/toolkit/widgets/PopupTooltip.h"

#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void PopupTooltip::initialize() {
    setTouchable(false);
    const auto bracket = addImage(*this, "popups/bracelet-tournament-result/brace", {.y = 20});
    addLabelAt(*this, text_, "PopupTooltip.LABEL_STYLE", display::Rectangle{0, 0, bracket->width()}, 10)->validate();
    const display::Point size = calculateSize();
    setMeasuredSize(size.x, size.y);
}

}  // namespace poker
