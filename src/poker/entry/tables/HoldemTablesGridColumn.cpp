#include "poker/entry/tables/HoldemTablesGridColumn.h"

#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void HoldemTablesGridColumn::initialize() {
    const double width = scaleValue(126);
    const auto background = ImageFactory::createSlicedByTextureId("popups/holdem-tables/grid-column/bg",
                                                                  inPixels(display::Grid::three(4, 1)));
    background->setWidth(width);
    addChild(background);
    highlight_ = addImage(*this, "popups/holdem-tables/grid-column/highlight", {.x = -12, .y = 2});
    const auto addTitle = [&](std::string_view style) {
        const auto label = LabelFactory::createMLabel(title_, style, 0, scaleValue(15));
        label->setWidth(width);
        label->mMaxWidth = scaleValue(108);
        addChild(label);
        return label;
    };
    plainTitle_ = addTitle("HoldemTablesGridColumn.TITLE_LABEL_STYLE");
    highlightTitle_ = addTitle("HoldemTablesGridColumn.HIGHLIGHT_TITLE_LABEL_STYLE");
    setMeasuredSize(width, background->height());
}

void HoldemTablesGridColumn::draw() {
    highlight_->setVisible(selected_);
    highlightTitle_->setVisible(selected_);
    plainTitle_->setVisible(!selected_);
}

}  // namespace poker
