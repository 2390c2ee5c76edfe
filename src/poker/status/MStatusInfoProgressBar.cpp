/*
 * Draws a background and a line inset in it, and shows as much of the line as value() asks for.
 */
#include "poker/status/MStatusInfoProgressBar.h"

#include "poker/toolkit/controls/Pieces.h"

namespace poker {

static constexpr double EDGE = 4;

void MStatusInfoProgressBar::initBackground() {
    addSliced(*background_, backgroundTextureId_, display::Grid::three(16, 1), {.width = length_});
}

void MStatusInfoProgressBar::initLine() {
    addSliced(*line_, lineTextureId_, display::Grid::three(13, 1), {.x = EDGE, .y = EDGE, .width = length_ - 9});
}

display::Rectangle MStatusInfoProgressBar::visiblePart() const {
    const double edge = scaleValue(EDGE);
    return {edge, edge, edge + (line_->width() - edge) * value(), line_->height()};
}

}  // namespace poker
