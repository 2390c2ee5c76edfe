/*
 * Builds a mission's bar from two stretched strips, a background and a line set in by INSET, and
 * decides through visiblePart() how much of the line shows for the present value.
 */
#include "poker/events/missions/EasterDailyEventProgressBar.h"

#include "poker/core/screen/Scale.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

constexpr double INSET = 4;

Ref<display::Sliced> strip(std::string_view textureId, double first, double width) {
    const auto image = ImageFactory::createSlicedByTextureId(textureId, inPixels(display::Grid::three(first, 1)));
    image->setWidth(scaleValue(width));
    return image;
}

}  // namespace

void EasterDailyEventProgressBar::initBackground() { background_->addChild(strip(backgroundTextureId_, 16, size_)); }

void EasterDailyEventProgressBar::initLine() {
    // The line loses the inset on both sides and one unit more: a bar of 464 gets a line of 455.
    line_->addChild(strip(lineTextureId_, 13, size_ - 2 * INSET - 1));
    setPosition(*lineContainer_, scaleValue(INSET), scaleValue(INSET));
}

display::Rectangle EasterDailyEventProgressBar::visiblePart() const {
    const double end = scaleValue(INSET);
    return {0, 0, end + (line_->width() - end) * value(), line_->height()};
}

}  // namespace poker
