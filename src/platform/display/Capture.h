// Pictures of what is on the screen, and of single objects.
#pragma once

#include "platform/display/Stage.h"
#include "platform/gpu/bitmap/Bitmap.h"

namespace display {

// Objects are drawn at alpha 1 and without their own position, also those that are on no stage.
Ref<gpu::Bitmap> capture(DisplayObject& object, double scale = 1);                          // its bounds
Ref<gpu::Bitmap> capture(DisplayObject& object, const Rectangle& frame, double scale = 1);  // in the object's units
Ref<gpu::Bitmap> capture(Stage& stage, double scale = 1);

}  // namespace display
