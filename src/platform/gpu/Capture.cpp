/*
 * Lets a callback draw one frame into a framebuffer of its own and reads the pixels back into a
 * bitmap. While a Frame lives, its framebuffer is bound, so Batch draws there and leaves the
 * window alone. Its destructor binds the former target again, also when the callback throws.
 */
#include "platform/gpu/Capture.h"

#include "platform/gpu/Pipeline.h"

namespace gpu {

namespace {

// Reverses colourOf in Batch.cpp: 0x80004080 becomes 0x80FF8000. Adding half of alpha rounds to
// the nearest value, and the minimum stops a part larger than its alpha from spilling into its
// neighbour.
Argb fromGpu(std::uint32_t colour) {
    const std::uint32_t alpha = colour >> 24;
    // Without alpha there is no colour to recover, and the division below would be by zero.
    if (alpha == 0) return 0;
    const auto part = [&](int shift) { return std::min(255u, ((colour >> shift & 255) * 255 + alpha / 2) / alpha); };
    return alpha << 24 | part(0) << 16 | part(8) << 8 | part(16);
}

struct Frame {
    Frame(int width, int height) {
        // Asked before anything is bound, so a capture within another one returns to the outer
        // target.
        glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &before);
        glGenFramebuffers(1, &frame);
        glGenRenderbuffers(1, &colours);
        glBindRenderbuffer(GL_RENDERBUFFER, colours);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_RGBA8, width, height);
        glBindFramebuffer(GL_FRAMEBUFFER, frame);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, colours);
    }
    ~Frame() {
        glBindFramebuffer(GL_FRAMEBUFFER, static_cast<GLuint>(before));
        glDeleteFramebuffers(1, &frame);
        glDeleteRenderbuffers(1, &colours);
    }
    GLint before = 0;
    GLuint frame = 0, colours = 0;
};

}  // namespace

Ref<Bitmap> capture(double width, double height, Argb background, const std::function<void(Batch&)>& draw) {
    if (!Context::current()) throw BitmapError("Nothing can be captured without a GPU context.");
    const auto result = make<Bitmap>(width, height);
    const Frame frame(result->width(), result->height());
    if (glCheckFramebufferStatus(GL_FRAMEBUFFER) != GL_FRAMEBUFFER_COMPLETE)
        throw BitmapError("The GPU has no room for this capture.");
    Batch batch;
    batch.begin(result->width(), result->height(), background);
    draw(batch);
    batch.end();
    Argb* pixels = result->edit();
    // The frame is still bound here. Batch does not flip a capture, so the first row read is the
    // top one.
    glReadPixels(0, 0, result->width(), result->height(), GL_RGBA, GL_UNSIGNED_BYTE, pixels);
    std::transform(pixels, pixels + static_cast<std::ptrdiff_t>(result->width()) * result->height(), pixels, fromGpu);
    return result;
}

}  // namespace gpu
