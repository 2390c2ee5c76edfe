/*
 * Clips the fill from above according to the value and moves the pointer to the edge that this
 * leaves.
 */
#include "poker/entry/tables/HoldemTablesXPProgressBar.h"

#include "platform/base/Numbers.h"
#include "poker/strings/Keys.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

static constexpr double LEAST = 7;  // how much of the fill always shows

void HoldemTablesXPProgressBar::initialize() {
    const auto background =
        addSliced(*this, "popups/holdem-tables/progress-xp/bg", display::Grid::three(7, 1), {.width = 28.5});
    setMeasuredSize(background->width(), background->height());
    addImage(*fill_, "popups/holdem-tables/progress-xp/fill");
    addPiece(*this, fill_, {.x = 3, .y = 4});
    fillBox_ = fill_->getBounds(fill_.get());

    addImage(*pointer_, "popups/holdem-tables/progress-xp/line", {.y = 7});
    addLabel(*pointer_, Strings::getString(keys::HOLDEM_TABLES_XP), "HoldemTablesXPProgressBar.XP_LABEL_STYLE",
             {.x = 31});
    pointer_->setX(scaleValue(4.2, false));
    // The pivot matches the line's own y of 7, so the pointer's y is where the line begins.
    pointer_->setPivotY(scaleValue(7));
    addChild(pointer_);
}

void HoldemTablesXPProgressBar::draw() {
    // The part that always shows is left out of the travel. At a scale of 1 and a fill height of
    // 107, the values 0, 0.5 and 1 put the top at 100, 50 and 0.
    const double top = base::roundHalfUp((1 - value_) * (fillBox_.height - scaleValue(LEAST)));
    fill_->setClipRect(display::Rectangle{0, top, fillBox_.width, fillBox_.height - top});
    pointer_->setY(fill_->y() + top);
}

}  // namespace poker
