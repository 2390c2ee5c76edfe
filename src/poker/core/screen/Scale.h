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

// The picture grows round its middle where the area is longer or higher.
void cover(display::DisplayObject& picture, double areaWidth, double areaHeight);
void coverScreen(display::DisplayObject& picture);

}  // namespace poker
