/*
 * Sets the columns side by side and lets one value drive both the clipped graph above them and the
 * choice of the one selected column.
 */
#include "poker/entry/tables/HoldemTablesGrid.h"

#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"
#include "poker/strings/Keys.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

static constexpr double BORDER = 2;  // neighbours share it

void HoldemTablesGrid::initialize() {
    double x = 0;
    for (const std::string& name : Strings::getStrings(keys::HOLDEM_TABLES_PROF_GROUPS)) {
        const auto column = addPiece(*this, make<HoldemTablesGridColumn>(base::upperCase(name)));
        column->validate();
        column->setX(std::trunc(x));
        x += column->width() - scaleValue(BORDER);
        columns_.push_back(column);
    }
    // Measured before the graph is added, so the size comes from the columns.
    const display::Point size = calculateSize();
    setMeasuredSize(size.x, size.y);

    addImage(*graph_, "popups/holdem-tables/graph", {.x = -3, .y = 45});
    graph_->setTouchable(false);
    addChild(graph_);
    // The full box is taken while nothing is clipped yet; draw works out each clip from it.
    graphBox_ = graph_->getBounds(graph_.get());
}

void HoldemTablesGrid::draw() {
    BaseView::draw();
    const double right = base::roundHalfUp(value_ * graphBox_.right());
    const auto reached = [&](const auto& column) { return column->x() + scaleValue(BORDER) <= right; };
    const auto beyond = std::ranges::find_if_not(columns_, reached);
    // The last column that the graph has reached is chosen, or the first if it has reached none.
    // With columns at 0, 124 and 248 and a border of 2, an edge at 124 still selects the first,
    // and one at 126 the second.
    const auto chosen = beyond == columns_.begin() ? beyond : beyond - 1;
    for (auto column = columns_.begin(); column != columns_.end(); ++column) (*column)->setSelected(column == chosen);
    graph_->setClipRect(display::Rectangle{graphBox_.x, graphBox_.y, right - graphBox_.x, graphBox_.height});
}

}  // namespace poker
