// Design units to device pixels.
#pragma once

#include "platform/display/DisplayObject.h"
#include "poker/core/screen/RelativePlacer.h"

namespace poker {

inline double scaleValue(double units, bool round = true) {
    return RelativePlacer::forTable().scaleValue(units, round);
}
inline void setPosition(display::DisplayObject& target, double x, double y) {
    target.setX(x), target.setY(y);
}  // pixels as given
inline void setScale(display::DisplayObject& target, double scale) { target.setScale(scale); }

// Grows round its middle where the area is longer or higher.
inline void cover(display::DisplayObject& picture, double areaWidth, double areaHeight) {
    const double width = picture.width(), height = picture.height();
    if (!(width > 0 && height > 0) || (width >= areaWidth && height >= areaHeight)) return;
    const double larger = std::max((areaWidth + 1) / width, (areaHeight + 1) / height);  // places are rounded
    picture.setWidth(width * larger), picture.setHeight(height * larger);
    setPosition(picture, picture.x() - width * (larger - 1) / 2, picture.y() - height * (larger - 1) / 2);
}
inline void coverScreen(display::DisplayObject& picture) {
    cover(picture, RelativePlacer::getWidth(), RelativePlacer::getHeight());
}

}  // namespace poker
