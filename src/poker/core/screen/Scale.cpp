/*
 * Enlarges a picture about its middle, in proportion, until it covers an area; one that already
 * covers it, or has no size, is left alone.
 */
#include "poker/core/screen/Scale.h"

namespace poker {

void cover(display::DisplayObject& picture, double areaWidth, double areaHeight) {
    const double width = picture.width(), height = picture.height();
    if (!(width > 0 && height > 0) || (width >= areaWidth && height >= areaHeight)) return;
    // An 800 by 600 picture for 1000 by 600 takes the larger of 1.25125 and 1.0017.
    const double larger = std::max((areaWidth + 1) / width, (areaHeight + 1) / height);  // places are rounded
    picture.setWidth(width * larger), picture.setHeight(height * larger);
    setPosition(picture, picture.x() - width * (larger - 1) / 2, picture.y() - height * (larger - 1) / 2);
}

void coverScreen(display::DisplayObject& picture) {
    cover(picture, RelativePlacer::getWidth(), RelativePlacer::getHeight());
}

}  // namespace poker
