// Pixels that effects are worked out on.
#pragma once

#include "platform/gpu/bitmap/Bitmap.h"
#include "platform/text/TextFormat.h"

namespace text {

struct Pixel {  // multiplied by alpha, 0 to 1
    float alpha = 0, red = 0, green = 0, blue = 0;

    static Pixel of(std::uint32_t rgb, float alpha) {
        const auto part = [&](int shift) { return static_cast<float>(rgb >> shift & 255) / 255 * alpha; };
        return {alpha, part(16), part(8), part(0)};
    }
    Pixel operator*(float by) const { return {alpha * by, red * by, green * by, blue * by}; }
    Pixel operator+(const Pixel& o) const { return {alpha + o.alpha, red + o.red, green + o.green, blue + o.blue}; }
    Pixel over(const Pixel& below) const { return *this + below * (1 - alpha); }
    gpu::Argb colour() const;
};

struct Canvas {
    int width, height;
    std::vector<Pixel> pixels;

    Canvas(int canvasWidth, int canvasHeight)
        : width(canvasWidth), height(canvasHeight), pixels(static_cast<std::size_t>(width) * height) {}
    Pixel& at(int x, int y) { return pixels[static_cast<std::size_t>(y) * width + x]; }
    Ref<gpu::Bitmap> bitmap() const;
};

// Whole pixels that the effects paint beyond the object, on each side.
int reach(const Filters& filters);
void apply(const Filter& filter, Canvas& canvas);

}  // namespace text
