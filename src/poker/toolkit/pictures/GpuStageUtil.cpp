/*
 * Captures the stage or a single object as a bitmap, and can turn the stage's picture into text.
 */
#include "poker/toolkit/pictures/GpuStageUtil.h"

#include "platform/base/Codecs.h"
#include "platform/display/Capture.h"
#include "platform/display/Screen.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/gpu/bitmap/Drawing.h"

namespace poker {

Ref<gpu::Bitmap> GpuStageUtil::takeScreenshot(double scale) {
    return display::capture(*display::Screen::current().stage(), scale);
}

Ref<gpu::Bitmap> GpuStageUtil::drawToBitmapData(display::DisplayObject& object, double scale) {
    return display::capture(object, scale);
}

std::string GpuStageUtil::exportScreenshot(double scale, double blur, int quality) {
    const Ref<gpu::Bitmap> picture = takeScreenshot(scale);
    // The blur works on the bitmap in place, so it has to come before the encoding, or the JPEG
    // would show the sharp picture.
    gpu::blur(*picture, blur);
    return base::base64(gpu::encodeJpeg(*picture, quality));
}

}  // namespace poker
