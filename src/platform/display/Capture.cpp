#include "platform/display/Capture.h"

#include "platform/gpu/Capture.h"

namespace display {

Ref<gpu::Bitmap> capture(DisplayObject& object, const Rectangle& frame, double scale) {
    return gpu::capture(frame.width * scale, frame.height * scale, 0, [&](gpu::Batch& batch) {
        Matrix matrix;
        matrix.translate(-frame.x, -frame.y).scale(scale, scale);
        object.render({batch, matrix});
    });
}

Ref<gpu::Bitmap> capture(DisplayObject& object, double scale) {
    return capture(object, object.getBounds(&object), scale);
}

Ref<gpu::Bitmap> capture(Stage& stage, double scale) {
    const gpu::Argb background = 0xFF000000 | stage.colour();
    return gpu::capture(stage.width() * scale, stage.height() * scale, background, [&](gpu::Batch& batch) {
        stage.render({batch, Matrix().scale(scale, scale)});
    });
}

}  // namespace display
