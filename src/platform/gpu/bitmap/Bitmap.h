// A picture in the computer's memory: what is decoded, drawn by hand, filtered and at last uploaded.
#pragma once

#include "platform/base/Object.h"

namespace gpu {

using Argb = std::uint32_t;  // alpha, red, green, blue from the top byte; colours are not multiplied by alpha

struct BitmapError : std::runtime_error {
    using runtime_error::runtime_error;
};

// Pixels are shared between copies until one of them is written.
class Bitmap : public Object {
public:
    static constexpr int LARGEST = 8192;

    // Sizes are cut to whole pixels. Throws BitmapError for a side of 0 or above the largest.
    Bitmap(double width, double height, Argb colour = 0);

    int width() const { return width_; }
    int height() const { return height_; }
    Ref<Bitmap> copy() const;

    const Argb* pixels() const { return pixels_->data(); }  // row by row from the top
    Argb* edit();                                           // the same, for writing
    Argb at(int x, int y) const { return (*pixels_)[static_cast<std::size_t>(y) * width_ + x]; }

private:
    int width_, height_;
    Ref<std::vector<Argb>> pixels_;
};

// The same as the GPU wants it: red first, and colours multiplied by alpha, so that edges blend without a rim.
struct GpuPixels {
    explicit GpuPixels(const Bitmap& bitmap);
    GpuPixels(int wide, int high) : width(wide), height(high), colours(static_cast<std::size_t>(wide) * high) {}
    GpuPixels halved() const;  // each pixel is the mean of four
    int width, height;
    std::vector<std::uint32_t> colours;
};

}  // namespace gpu
