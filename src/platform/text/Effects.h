// The pixels of a text while effects are worked out on them.
#pragma once

#include "platform/base/Rectangle.h"
#include "platform/gpu/bitmap/Bitmap.h"
#include "platform/text/TextFormat.h"

namespace text {

// Alpha, red, green and blue, 0 to 1, the colours multiplied by alpha. The machine handles all four in one step.
using Pixel [[gnu::vector_size(16)]] = float;

inline Pixel pixelOf(std::uint32_t rgb, float alpha) {
    const auto part = [&](int shift) { return static_cast<float>(rgb >> shift & 255) / 255 * alpha; };
    return Pixel{alpha, part(16), part(8), part(0)};
}
inline Pixel over(Pixel above, Pixel below) { return above + below * (1 - above[0]); }

struct Canvas {
    static constexpr double WIDEST = 4096, TALLEST = 2048;

    int left, top, width, height;  // whole pixels around the box; what is too large is cut
    std::vector<Pixel> pixels;

    explicit Canvas(const gpu::Rectangle& box)
        : left(static_cast<int>(std::floor(box.x))),
          top(static_cast<int>(std::floor(box.y))),
          width(static_cast<int>(std::min(std::ceil(box.right()) - left, WIDEST))),
          height(static_cast<int>(std::min(std::ceil(box.bottom()) - top, TALLEST))),
          pixels(static_cast<std::size_t>(width) * static_cast<std::size_t>(height)) {}
    Pixel& at(int x, int y) { return pixels[static_cast<std::size_t>(y - top) * width + (x - left)]; }
    Ref<gpu::Bitmap> bitmap() const;
};

int reach(const Filters& filters);  // how far they paint beyond the text, in whole pixels
void apply(const Filter& filter, Canvas& canvas);

}  // namespace text
