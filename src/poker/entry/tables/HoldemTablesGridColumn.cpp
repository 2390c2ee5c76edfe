/*
 * Draws one column with its title in two styles, one over the other, and shows the title and
 * highlight that fit the selected state.
 */
#include "poker/entry/tables/HoldemTablesGridColumn.h"

#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void HoldemTablesGridColumn::initialize() {
    constexpr double WIDTH = 126;
    const auto background =
        addSliced(*this, "popups/holdem-tables/grid-column/bg", display::Grid::three(4, 1), {.width = WIDTH});
    // The size is the background's alone. The highlight begins 12 units to the left of it, and the
    // grid sets the next column by this width.
    setMeasuredSize(background->width(), background->height());
    highlight_ = addImage(*this, "popups/holdem-tables/grid-column/highlight", {.x = -12, .y = 2});
    const auto addTitle = [this](std::string_view style) {
        return addLabel(*this, title_, style, {.y = 15, .width = WIDTH}, 108);
    };
    plainTitle_ = addTitle("HoldemTablesGridColumn.TITLE_LABEL_STYLE");
    highlightTitle_ = addTitle("HoldemTablesGridColumn.HIGHLIGHT_TITLE_LABEL_STYLE");
}

void HoldemTablesGridColumn::draw() {
    highlight_->setVisible(selected_);
    highlightTitle_->setVisible(selected_);
    plainTitle_->setVisible(!selected_);
}

}  // namespace poker
