/*
 * Chooses the design size by the kind of device and takes the smaller of the two stage ratios, so
 * that the whole design fits. The factors for drawing and for textures follow from that one scale.
 */
#include "poker/core/screen/Scaler.h"

#include <fmt/format.h>

namespace poker {

static constexpr double ROUND_SCALE_FACTOR = 0.125;

Scaler::Scaler(double stageWidth, double stageHeight, bool isTablet)
    : stageWidth_(stageWidth),
      stageHeight_(stageHeight),
      baseWidth_(isTablet ? TABLET_WIDTH : DESIGN_WIDTH),
      baseHeight_(isTablet ? TABLET_HEIGHT : DESIGN_HEIGHT),
      scale_(std::min(stageWidth / baseWidth_, stageHeight / baseHeight_)) {
    const double whole = std::trunc(scale_);
    // 2.1 becomes 2, while 2.2 stays 2.2.
    scaleFactor_ = scale_ - whole < ROUND_SCALE_FACTOR ? whole : scale_;
    // 0.6 gives 1, exactly 0.5 gives 0.
    texturesScaleFactor_ = whole >= 1 || scaleFactor_ > 0.5 ? 1 : 0;
}

std::string Scaler::toString() const {
    return fmt::format(
        "base width: {}\nbase height: {}\nstage width: {}\nstage height: {}\n"
        "scale: {}\ntexture scale factor: {}\nscale factor: {}",
        baseWidth_, baseHeight_, stageWidth_, stageHeight_, scale_, texturesScaleFactor_, scaleFactor_);
}

}  // namespace poker
