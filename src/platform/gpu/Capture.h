// Pictures that are drawn by the GPU and read back: what the screen shows, or what it never showed.
#pragma once

#include "platform/gpu/Batch.h"

namespace gpu {

// Draws into a picture of its own. A texture of the result comes back after a loss like every other.
Ref<Bitmap> capture(double width, double height, Argb background, const std::function<void(Batch&)>& draw);

}  // namespace gpu
