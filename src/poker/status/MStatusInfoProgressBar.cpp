#include "poker/status/MStatusInfoProgressBar.h"

#include "poker/core/screen/Scale.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

static constexpr double EDGE = 4;

void MStatusInfoProgressBar::initBackground() {
    const auto picture =
        ImageFactory::createSlicedByTextureId(backgroundTextureId_, inPixels(display::Grid::three(16, 1)));
    picture->setWidth(scaleValue(length_));
    background_->addChild(picture);
}

void MStatusInfoProgressBar::initLine() {
    const auto picture = ImageFactory::createSlicedByTextureId(lineTextureId_, inPixels(display::Grid::three(13, 1)));
    place(*picture, {.x = EDGE, .y = EDGE, .width = length_ - 9});
    line_->addChild(picture);
}

display::Rectangle MStatusInfoProgressBar::visiblePart() const {
    const double edge = scaleValue(EDGE);
    return {edge, edge, edge + (line_->width() - edge) * value(), line_->height()};
}

}  // namespace poker
