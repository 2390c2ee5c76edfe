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

}  // namespace poker
