#include "platform/gpu/bitmap/Bitmap.h"

namespace gpu {

namespace {

std::uint32_t forGpu(Argb colour) {
    const std::uint32_t alpha = colour >> 24;
    const auto part = [&](int shift) { return ((colour >> shift & 255) * alpha + 127) / 255; };
    return alpha << 24 | part(0) << 16 | part(8) << 8 | part(16);
}

int side(double length) {
    if (!(length >= 1 && length < Bitmap::LARGEST + 1)) throw BitmapError("A bitmap cannot have this size.");
    return static_cast<int>(length);
}

}  // namespace

Bitmap::Bitmap(double width, double height, Argb colour)
    : width_(side(width)),
      height_(side(height)),
      pixels_(std::make_shared<std::vector<Argb>>(static_cast<std::size_t>(width_) * height_, colour)) {}

Ref<Bitmap> Bitmap::copy() const {
    const auto result = make<Bitmap>(1, 1);
    result->width_ = width_, result->height_ = height_, result->pixels_ = pixels_;
    return result;
}

Argb* Bitmap::edit() {
    if (pixels_.use_count() > 1) pixels_ = std::make_shared<std::vector<Argb>>(*pixels_);
    return pixels_->data();
}

GpuPixels::GpuPixels(const Bitmap& bitmap)
    : width(bitmap.width()), height(bitmap.height()), colours(static_cast<std::size_t>(width) * height) {
    std::transform(bitmap.pixels(), bitmap.pixels() + colours.size(), colours.begin(), forGpu);
}

}  // namespace gpu
