// Takes every touch and does nothing with it.
#pragma once

#include "platform/display/Image.h"

namespace poker {

struct ScreenBlocker : display::Quad {
    ScreenBlocker(double width, double height, double opacity = 0) : Quad(width, height) { setAlpha(opacity); }
};

}  // namespace poker
