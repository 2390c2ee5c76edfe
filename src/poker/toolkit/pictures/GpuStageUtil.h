// Pictures of the running game, for error reports above all.
#pragma once

#include "platform/display/Stage.h"
#include "platform/gpu/bitmap/Bitmap.h"

namespace poker {

struct IGpuStageUtil : virtual Object {
    virtual Ref<gpu::Bitmap> takeScreenshot(double scale = 1) = 0;
    virtual Ref<gpu::Bitmap> drawToBitmapData(display::DisplayObject& object, double scale = 1) = 0;
    // A blurred JPEG as Base64 text.
    virtual std::string exportScreenshot(double scale = 1, double blur = 3, int quality = 80) = 0;
};

class GpuStageUtil : public IGpuStageUtil {
public:
    Ref<gpu::Bitmap> takeScreenshot(double scale) override;
    Ref<gpu::Bitmap> drawToBitmapData(display::DisplayObject& object, double scale) override;
    std::string exportScreenshot(double scale, double blur, int quality) override;
};

}  // namespace poker
