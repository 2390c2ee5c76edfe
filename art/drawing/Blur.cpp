/*
 * Blurs the alpha of a picture into an A8 mask. It works only on the drawn area, widened by the
 * reach of the blur: the rows are softened first, then the columns of that result, which together
 * act like a blur in both directions. Running sums keep the cost of a mean the same however wide
 * its window is.
 */
#include "art/drawing/Blur.h"

#include "art/drawing/Canvas.h"

#include <cairo.h>

namespace art {

// The mean over a window whose width need not be whole: its outermost values count in part.
static void average(std::vector<float>& line, double reach, std::vector<double>& sums) {
    const int count = static_cast<int>(line.size()), whole = static_cast<int>(reach);
    // A reach of 1.5 gives whole 1, part 0.5 and width 4: three values in full and one more on
    // either side by half.
    const double part = reach - whole, width = 1 + 2 * reach;
    sums.assign(1, 0);
    for (const float value : line) sums.push_back(sums.back() + value);
    // sums[n] is the total of the first n values. Clamping makes places beyond the ends count as 0
    // while the divisor stays the same, so the line fades towards its ends.
    const auto before = [&](int end) { return sums[std::clamp(end, 0, count)]; };
    for (int i = 0; i < count; ++i) {
        const double inner = before(i + whole + 1) - before(i - whole);
        const double outer = before(i + whole + 2) - before(i - whole - 1);
        line[i] = static_cast<float>((inner + part * (outer - inner)) / width);
    }
}

// Three means come close to a Gaussian of that deviation.
static void soften(std::vector<float>& line, double deviation, std::vector<double>& sums) {
    // A mean of width w has a variance of about (w * w - 1) / 12, and those of three passes add
    // up. Solved for w, a deviation of 2 gives a width of 4.12 and so a reach of 1.56; a deviation
    // of 0 changes nothing.
    for (int pass = 0; pass < 3; ++pass) average(line, (std::sqrt(4 * deviation * deviation + 1) - 1) / 2, sums);
}

// The rows and columns between which something is drawn.
static std::array<int, 4> inkOf(const Picture& picture) {
    int left = picture.width(), top = picture.height(), right = 0, bottom = 0;
    for (int y = 0; y < picture.height(); ++y) {
        const auto row = picture.row(y);
        const auto isInk = [](std::uint32_t pixel) { return pixel != 0; };
        const auto first = std::ranges::find_if(row, isInk);
        if (first == row.end()) continue;
        const auto last = std::find_if(row.rbegin(), row.rend(), isInk);
        left = std::min(left, static_cast<int>(first - row.begin()));
        // Right and bottom are exclusive: if the last drawn pixel is in column 6, right is 7.
        right = std::max(right, static_cast<int>(row.rend() - last));
        top = std::min(top, y), bottom = y + 1;
    }
    return {left, top, right, bottom};
}

cairo_surface_t* blurredAlpha(const Picture& picture, double deviation) {
    cairo_surface_t* mask = cairo_image_surface_create(CAIRO_FORMAT_A8, picture.width(), picture.height());
    const int reach = static_cast<int>(std::ceil(3 * deviation));
    auto [left, top, right, bottom] = inkOf(picture);
    left = std::max(0, left - reach), right = std::min(picture.width(), right + reach);
    top = std::max(0, top - reach), bottom = std::min(picture.height(), bottom + reach);
    if (left >= right) return mask;

    const int width = right - left, height = bottom - top;
    // Floats carry the rows' result into the columns, so rounding to bytes happens just once, at
    // the end.
    std::vector<float> alpha(static_cast<std::size_t>(width) * height), line;
    std::vector<double> sums;
    for (int y = 0; y < height; ++y) {
        line.clear();
        for (const std::uint32_t pixel : picture.row(top + y).subspan(left, width))
            line.push_back(static_cast<float>(pixel >> 24));
        soften(line, deviation, sums);
        std::ranges::copy(line, alpha.begin() + static_cast<std::ptrdiff_t>(y) * width);
    }
    unsigned char* bytes = cairo_image_surface_get_data(mask);
    const int stride = cairo_image_surface_get_stride(mask);
    for (int x = 0; x < width; ++x) {
        line.clear();
        for (int y = 0; y < height; ++y) line.push_back(alpha[static_cast<std::size_t>(y) * width + x]);
        soften(line, deviation, sums);
        for (int y = 0; y < height; ++y)
            bytes[(top + y) * stride + left + x] = static_cast<unsigned char>(line[y] + 0.5f);
    }
    cairo_surface_mark_dirty(mask);
    return mask;
}

}  // namespace art
