// Gradients over large areas. Eight bits give a dark one visible steps, so a fine fixed noise breaks them up.
#pragma once

#include "art/drawing/Canvas.h"

namespace art {

// The gradient that spans the form, as it falls on the part of the pixels that begins there.
Picture paintGradient(const Paint& paint, const Rectangle& form, const Matrix& toPixels, const Rectangle& part);

}  // namespace art
