/*
 * Keeps pixels in two forms: Bitmap, whose copies share one vector until edit() parts them, and
 * GpuPixels, converted from it and ready to be halved.
 */
#include "platform/gpu/bitmap/Bitmap.h"

namespace gpu {

namespace {

// Multiplies by alpha with rounding and swaps red and blue: 0x80FF0000 becomes 0x80000080.
std::uint32_t forGpu(Argb colour) {
    const std::uint32_t alpha = colour >> 24;
    const auto part = [&](int shift) { return ((colour >> shift & 255) * alpha + 127) / 255; };
    return alpha << 24 | part(0) << 16 | part(8) << 8 | part(16);
}

// The test is turned round so that NaN fails, too. 8192.9 passes and is cut to 8192.
int side(double length) {
    if (!(length >= 1 && length < Bitmap::LARGEST + 1)) throw BitmapError("A bitmap cannot have this size.");
    return static_cast<int>(length);
}

}  // namespace

Bitmap::Bitmap(double width, double height, Argb colour)
    : width_(side(width)),
      height_(side(height)),
      pixels_(std::make_shared<std::vector<Argb>>(static_cast<std::size_t>(width_) * height_, colour)) {}

// Starts from a single pixel and takes over the shared vector, so nothing large is allocated.
Ref<Bitmap> Bitmap::copy() const {
    const auto result = make<Bitmap>(1, 1);
    result->width_ = width_, result->height_ = height_, result->pixels_ = pixels_;
    return result;
}

// Ask for the pointer again after a copy(): an older one still writes into the shared pixels.
Argb* Bitmap::edit() {
    if (pixels_.use_count() > 1) pixels_ = std::make_shared<std::vector<Argb>>(*pixels_);
    return pixels_->data();
}

GpuPixels::GpuPixels(const Bitmap& bitmap) : GpuPixels(bitmap.width(), bitmap.height()) {
    std::transform(bitmap.pixels(), bitmap.pixels() + colours.size(), colours.begin(), forGpu);
}

// An odd last row or column is left out, so 5 by 5 gives 2 by 2.
GpuPixels GpuPixels::halved() const {
    GpuPixels result(width / 2, height / 2);
    std::uint32_t* to = result.colours.data();
    for (int y = 0; y < result.height; ++y) {
        const std::uint32_t *above = &colours[static_cast<std::size_t>(2 * y) * width], *below = above + width;
        for (int x = 0; x < result.width; ++x, above += 2, below += 2) {
            // Two bytes are added at once, 16 bits apart. Four times 255 and 2 for rounding make
            // 1022, which does not reach the neighbour; the mask drops bits shifted down from it.
            const auto mean = [&](int shift) {  // of every other byte
                const auto bytes = [&](std::uint32_t pixel) { return pixel >> shift & 0xFF00FF; };
                return (bytes(above[0]) + bytes(above[1]) + bytes(below[0]) + bytes(below[1]) + 0x20002) >> 2 &
                       0xFF00FF;
            };
            *to++ = mean(0) | mean(8) << 8;
        }
    }
    return result;
}

}  // namespace gpu
