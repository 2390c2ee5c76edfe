/*
 * Draws shapes, gradients and pictures into bitmaps, with soft edges where the brush is smooth.
 * Fills, lines and the general case of draw() go through paint(), which takes each target pixel
 * back into the shape's coordinates, asks one function how far it is covered and another for its
 * colour, and blends the result. Smooth pictures that are not turned take the separate path of
 * drawUpright(). blur() and scaled() work on whole arrays of Pixel, across first and then down.
 * pixelOf() and colourOf() lead into the mixing form and back.
 */
#include "platform/gpu/bitmap/Drawing.h"

namespace gpu {

namespace {

// Alpha, red, green and blue, 0 to 1, the colours multiplied by alpha: the form in which they may be mixed.
using Pixel [[gnu::vector_size(16)]] = float;
using Parts [[gnu::vector_size(16)]] = std::int32_t;

// The 255 in alpha's place lets one factor serve all four parts: alpha 128 turns it into 128/255
// and multiplies the colours by the same share. The mask also clears the sign bits that the shifts
// bring in.
Pixel pixelOf(Argb colour) {
    const auto all = static_cast<std::int32_t>(colour);
    const Parts parts = Parts{255, all >> 16, all >> 8, all} & 255;
    return __builtin_convertvector(parts, Pixel) * (static_cast<float>(colour >> 24) / (255 * 255));
}

// Divides the colours by alpha again. Alpha 0.5 with red 0.25 gives 128 for both. Without alpha
// there is no colour to find, and returning 0 avoids dividing by it.
Argb colourOf(const Pixel& pixel) {
    const float alpha = pixel[0];
    if (alpha <= 0) return 0;
    const Pixel wanted = pixel / Pixel{1, alpha, alpha, alpha} * 255 + 0.5f;
    // Rounding errors can carry a part slightly out of range, and it would then spill into the
    // neighbouring byte.
    const Pixel low = wanted > 0 ? wanted : Pixel{};
    const Parts parts = __builtin_convertvector(low < 255 ? low : Pixel{} + 255, Parts);
    return static_cast<Argb>(parts[0]) << 24 | static_cast<Argb>(parts[1] << 16 | parts[2] << 8 | parts[3]);
}

Pixel mixed(const Pixel& from, const Pixel& to, float share) { return from * (1 - share) + to * share; }

// Only alpha changes, as the stored colours are not multiplied by it. Alpha 200 faded by 0.5 gives
// 100.
Argb faded(Argb colour, double by) {
    return (colour & 0xFFFFFF) | static_cast<Argb>((colour >> 24) * std::clamp(by, 0.0, 1.0) + 0.5) << 24;
}

Rectangle boundsOf(const Bitmap& bitmap) {
    return {0, 0, static_cast<double>(bitmap.width()), static_cast<double>(bitmap.height())};
}

// Calls for each pixel of the target within the box, with the pixel and its middle.
template <class Visit> void visit(Bitmap& target, const Rectangle& box, Visit&& pixel) {
    const Rectangle inside = box.intersected(boundsOf(target));
    // Also leaves for NaN. edit() comes after this test, so a target that is not touched goes on
    // sharing its pixels.
    if (!(inside.width > 0 && inside.height > 0)) return;
    Argb* pixels = target.edit();
    // The box is already inside the target, so the cast rounds down. From 2.3 to 4.2 the pixels 2,
    // 3 and 4 are visited.
    for (int y = static_cast<int>(inside.y); y < std::ceil(inside.bottom()); ++y)
        for (int x = static_cast<int>(inside.x); x < std::ceil(inside.right()); ++x)
            pixel(pixels[static_cast<std::ptrdiff_t>(y) * target.width() + x], Point{x + 0.5, y + 0.5});
}

// A pixel of the target as the shape sees it through the matrix: its middle and its size.
struct Spot {
    Point at;
    double width, height;

    // The overlap across times the overlap down. A pixel of size 1 with its middle at 0.25 lies
    // 0.75 inside a box that begins at 0. Each factor is kept from going below 0, or two misses
    // would multiply to a hit.
    double shareIn(const Rectangle& box) const {
        const double x = std::min(at.x + width / 2, box.right()) - std::max(at.x - width / 2, box.x);
        const double y = std::min(at.y + height / 2, box.bottom()) - std::max(at.y - height / 2, box.y);
        return std::max(x / width, 0.0) * std::max(y / height, 0.0);
    }
    // A middle right on the edge counts half, and half a pixel further in counts fully. The root
    // gives one size for a pixel that is not square.
    double shareBehind(double edge) const {  // by the middle's distance from it, less than 0 behind
        return std::clamp(0.5 - edge / std::sqrt(width * height), 0.0, 1.0);
    }
};

// Paints each pixel as far as the shape covers it.
template <class Share, class Colour>
void paint(Bitmap& target, const Rectangle& box, const Brush& brush, Share&& shareOf, Colour&& colourAt) {
    // A matrix that flattens the shape leaves no area to paint and cannot be turned back.
    if (!brush.matrix.isInvertible()) return;
    const Matrix back = brush.matrix.inverted();
    // How far one target pixel reaches in the shape's coordinates: drawn at double size it is 0.5.
    const double width = std::hypot(back.a, back.c), height = std::hypot(back.b, back.d);
    // One pixel more on each side catches those that the edge only touches; the share sorts out
    // the rest.
    visit(target, brush.matrix.apply(box).grown(1), [&](Argb& pixel, Point at) {
        const Point place = back.apply(at);
        // Without smoothing a pixel is painted fully or not at all, and half covered is enough.
        const double covered = shareOf(Spot{place, width, height}), share = brush.smooth ? covered : covered >= 0.5;
        if (share <= 0) return;
        const Pixel above = colourAt(place) * static_cast<float>(share);
        // Erasing uses only the alpha of the colour. Otherwise what lies below shows through by
        // the share that the new colour leaves.
        pixel = brush.blend == Blend::ERASE ? faded(pixel, 1 - above[0])
                                            : colourOf(above + pixelOf(pixel) * (1 - above[0]));
    });
}

auto within(const Rectangle& box) {
    return [=](const Spot& spot) { return spot.shareIn(box); };
}

// The colour is converted once here and not again for each pixel.
auto plain(Argb colour) {
    return [pixel = pixelOf(colour)](Point) { return pixel; };
}

// Places outside the picture take its nearest border pixel.
Argb nearest(const Bitmap& source, double x, double y) {
    return source.at(std::clamp(static_cast<int>(x), 0, source.width() - 1),
                     std::clamp(static_cast<int>(y), 0, source.height() - 1));
}

// Mixes the four pixels whose middles surround the place. Middles lie at .5, so 3.25 is three
// quarters of pixel 3 and one quarter of pixel 2.
Pixel between(const Bitmap& source, Point at) {
    const double left = std::floor(at.x - 0.5), top = std::floor(at.y - 0.5);
    const auto right = static_cast<float>(at.x - 0.5 - left), bottom = static_cast<float>(at.y - 0.5 - top);
    const auto row = [&](double y) {
        return mixed(pixelOf(nearest(source, left, y)), pixelOf(nearest(source, left + 1, y)), right);
    };
    return mixed(row(top), row(top + 1), bottom);
}

// What is only moved and resized. Lines are mixed across once, then two by two.
void drawUpright(Bitmap& target, const Bitmap& source, const Matrix& matrix) {
    const Matrix back = matrix.inverted();
    const Rectangle all = boundsOf(source), seen = matrix.apply(all).grown(1).intersected(boundsOf(target));
    if (!(seen.width > 0 && seen.height > 0)) return;
    struct Step {
        int from, to;
        float share;
        double covered;
    };
    // Works out for each target column or row which two source pixels it mixes, by what share, and
    // how much of it the source covers. At double size the scale is 0.5, and target pixel 3 has
    // its middle at 1.75: it mixes 1 and 2 with a share of 0.25.
    const auto steps = [](double begin, double end, double scale, double move, int length) {
        std::vector<Step> result;
        for (int i = static_cast<int>(begin); i < std::ceil(end); ++i) {
            const double at = scale * (i + 0.5) + move, size = std::abs(scale), first = std::floor(at - 0.5);
            // At the border both neighbours can be the same pixel, which keeps the index within
            // the source.
            const auto inside = [&](double place) { return std::clamp(static_cast<int>(place), 0, length - 1); };
            // The ends of the source may fall within a target pixel, and this share makes that
            // edge soft. The size is taken without sign, because a mirrored picture has a negative
            // scale.
            const double covered = std::min<double>(at + size / 2, length) - std::max(at - size / 2, 0.0);
            result.push_back({inside(first), inside(first + 1), static_cast<float>(at - 0.5 - first),
                              std::max(covered / size, 0.0)});
        }
        return result;
    };
    const auto columns = steps(seen.x, seen.right(), back.a, back.tx, source.width());
    const auto rows = steps(seen.y, seen.bottom(), back.d, back.ty, source.height());
    // Two source lines, already mixed across, each with its number. -1 matches no line, so both
    // are filled at first use.
    std::pair<int, std::vector<Pixel>> upper{-1, columns.size()}, lower = upper;
    const auto mixLine = [&](int y, auto& line) {
        if (std::exchange(line.first, y) == y) return;
        const Argb* pixels = source.pixels() + static_cast<std::ptrdiff_t>(y) * source.width();
        std::ranges::transform(columns, line.second.begin(), [&](const Step& x) {
            return mixed(pixelOf(pixels[x.from]), pixelOf(pixels[x.to]), x.share);
        });
    };
    Argb* line = target.edit() + static_cast<std::ptrdiff_t>(seen.y) * target.width() + static_cast<int>(seen.x);
    for (const Step& row : rows) {
        // Going down, the old lower line often becomes the upper one. Swapping saves mixing it
        // again, and mixLine() returns at once for a line it already holds.
        if (lower.first == row.from) std::swap(upper, lower);
        mixLine(row.from, upper), mixLine(row.to, lower);
        for (std::size_t x = 0; x < columns.size(); ++x) {
            const double share = columns[x].covered * row.covered;
            if (share <= 0) continue;
            const Pixel above = mixed(upper.second[x], lower.second[x], row.share) * static_cast<float>(share);
            // Where the new colour is opaque, what lies below need not be read.
            line[x] = colourOf(above[0] < 1 ? above + pixelOf(line[x]) * (1 - above[0]) : above);
        }
        line += target.width();
    }
}

// One box blur along lines. The box may end within a pixel, and its width costs nothing.
void blurLines(std::vector<Pixel>& pixels, int lines, int length, int nextLine, int nextPixel, double width) {
    // A width of 4 gives a radius of 1.5: three whole pixels and half of one at each end, together
    // 4, which the share of 1/4 brings back to 1. A width of 1 or less changes nothing.
    const double radius = (width - 1) / 2;
    if (!(radius > 0)) return;
    const int whole = static_cast<int>(std::min<double>(radius, length));
    const auto edge = static_cast<float>(radius - whole), share = static_cast<float>(1 / width);
    // Clear pixels on both sides let the box run over the ends without tests, and make the picture
    // fade out there.
    std::vector<Pixel> padded(static_cast<std::size_t>(length + 2 * whole + 2));
    for (int line = 0; line < lines; ++line) {
        // The two distances decide the direction: rows have pixels 1 apart, columns a whole row
        // apart.
        Pixel* first = pixels.data() + static_cast<std::ptrdiff_t>(line) * nextLine;
        for (std::ptrdiff_t i = 0; i < length; ++i)
            padded[static_cast<std::size_t>(i + whole + 1)] = first[i * nextPixel];
        // The sum begins one pixel short. Each step adds the pixel entering on the right, writes
        // the result and takes off the one leaving on the left. Reading from the padded copy
        // allows writing in place.
        Pixel sum = std::accumulate(padded.begin() + 1, padded.begin() + 2 * whole + 1, Pixel{});
        for (std::ptrdiff_t i = 0; i < length; ++i) {
            const Pixel* box = padded.data() + i;
            sum += box[2 * whole + 1];
            first[i * nextPixel] = (sum + (box[0] + box[2 * whole + 2]) * edge) * share;
            sum -= box[1];
        }
    }
}

// One row or column, reduced or enlarged by the share that each old pixel has in a new one.
std::vector<std::vector<std::pair<int, float>>> shares(int from, int to) {
    std::vector<std::vector<std::pair<int, float>>> result(static_cast<std::size_t>(to));
    // When reducing, the reach grows with the step so that no old pixel is skipped; when enlarging
    // it stays 1 and mixes neighbours. From 4 to 2, the first new pixel takes 0.5, 0.375 and 0.125
    // of the first three.
    const double step = static_cast<double>(from) / to, reach = std::max(step, 1.0);
    for (int i = 0; i < to; ++i) {
        const double middle = (i + 0.5) * step;
        float sum = 0;
        for (int j = static_cast<int>(std::floor(middle - reach)); j <= middle + reach; ++j) {
            const auto share = static_cast<float>(1 - std::abs(j + 0.5 - middle) / reach);
            if (share <= 0) continue;
            // Places beyond the border count for the border pixel, which may therefore stand in
            // the list twice.
            result[static_cast<std::size_t>(i)].emplace_back(std::clamp(j, 0, from - 1), share);
            sum += share;
        }
        // The shares must add up to 1, or an even area would change its colour.
        for (auto& [pixel, share] : result[static_cast<std::size_t>(i)]) share /= sum;
    }
    return result;
}

}  // namespace

// The two short ways return the stored colour unchanged, without rounding it through floats.
Argb over(Argb below, Argb above) {
    if (above >> 24 == 255) return above;
    if (above >> 24 == 0) return below;
    return colourOf(pixelOf(above) + pixelOf(below) * (1 - pixelOf(above)[0]));
}

void draw(Bitmap& target, const Bitmap& source, const Brush& brush) {
    const Matrix& matrix = brush.matrix;
    // Mirrored pictures count as upright, too: only turning and slanting set b or c.
    const bool isUpright = matrix.b == 0 && matrix.c == 0 && matrix.isInvertible();
    if (isUpright && brush.smooth && brush.blend == Blend::NORMAL) return drawUpright(target, source, matrix);
    const Rectangle all = boundsOf(source);
    paint(target, all, brush, within(all),
          [&](Point at) { return brush.smooth ? between(source, at) : pixelOf(nearest(source, at.x, at.y)); });
}

// Replaces pixels together with their alpha and blends nothing. What would lie outside the target
// is left out.
void copyIn(Bitmap& target, const Bitmap& source, int x, int y) {
    const Rectangle box{static_cast<double>(x), static_cast<double>(y), static_cast<double>(source.width()),
                        static_cast<double>(source.height())};
    // With x at 10, target pixel 12 has its middle at 12.5 and takes source column 2.
    visit(target, box,
          [&](Argb& pixel, Point at) { pixel = source.at(static_cast<int>(at.x) - x, static_cast<int>(at.y) - y); });
}

// Moves the part to the corner of a new bitmap, without smoothing, so pixels are taken and not
// mixed. Places outside the source stay clear, and a part less than one pixel wide or high throws
// BitmapError.
Ref<Bitmap> cut(const Bitmap& source, const Rectangle& part) {
    const auto result = make<Bitmap>(part.width, part.height);
    draw(*result, source, {Matrix().translate(-part.x, -part.y), false});
    return result;
}

Ref<Bitmap> scaled(const Bitmap& source, double width, double height) {
    const auto result = make<Bitmap>(width, height);
    const auto columns = shares(source.width(), result->width()), rows = shares(source.height(), result->height());
    // Across first: this holds the new width but still the old height. Two passes cost far less
    // than gathering a whole area for each new pixel.
    std::vector<Pixel> narrow(static_cast<std::size_t>(result->width()) * source.height());
    for (int y = 0; y < source.height(); ++y)
        for (int x = 0; x < result->width(); ++x) {
            // The sum is built from colours multiplied by alpha, so clear pixels do not tint the
            // edges.
            Pixel& sum = narrow[static_cast<std::size_t>(y) * result->width() + x];
            for (const auto& [from, share] : columns[static_cast<std::size_t>(x)])
                sum += pixelOf(source.at(from, y)) * share;
        }
    Argb* pixel = result->edit();
    for (int y = 0; y < result->height(); ++y)
        for (int x = 0; x < result->width(); ++x) {
            Pixel sum{};
            for (const auto& [from, share] : rows[static_cast<std::size_t>(y)])
                sum += narrow[static_cast<std::size_t>(from) * result->width() + x] * share;
            *pixel++ = colourOf(sum);
        }
    return result;
}

// Lays the mask at x, y and multiplies the target's alpha by the mask's. The whole target is
// visited, because whatever the mask does not cover must become clear.
void cutByAlpha(Bitmap& target, const Bitmap& mask, int x, int y) {
    const Rectangle covered = boundsOf(mask);
    visit(target, boundsOf(target), [&](Argb& pixel, Point at) {
        const Point place{at.x - x, at.y - y};
        pixel = covered.contains(place) ? faded(pixel, (nearest(mask, place.x, place.y) >> 24) / 255.0) : 0;
    });
}

// Repeated box blurs come close to a Gaussian one. Everything stays in floats between the passes,
// so rounding to bytes happens once.
void blur(Bitmap& target, double width, int passes) {
    std::vector<Pixel> pixels(static_cast<std::size_t>(target.width()) * target.height());
    std::transform(target.pixels(), target.pixels() + pixels.size(), pixels.begin(), pixelOf);
    for (int i = 0; i < passes; ++i) {
        blurLines(pixels, target.height(), target.width(), target.width(), 1, width);
        // The same function with the distances exchanged: each column is now a line, and its
        // pixels lie one row apart.
        blurLines(pixels, target.width(), target.height(), 1, target.width(), width);
    }
    std::ranges::transform(pixels, target.edit(), colourOf);
}

void fillRectangle(Bitmap& target, const Rectangle& box, Argb colour, const Brush& brush) {
    paint(target, box, brush, within(box), plain(colour));
}

void fillRoundedRectangle(Bitmap& target, const Rectangle& box, double radius, Argb colour, const Brush& brush) {
    // The corners cannot be larger than half a side: a box of 100 by 20 with radius 30 gets 10.
    const double round = std::min({radius, box.width / 2, box.height / 2});
    const auto share = [&](const Spot& spot) {
        // How far the place lies beyond the middle of the corner's circle, with all four corners
        // folded into one. In a box 100 wide with radius 10, a place 47 from the centre gives 7.
        // Only where both are above 0 does the round edge decide.
        const double x = std::abs(spot.at.x - box.x - box.width / 2) - box.width / 2 + round;
        const double y = std::abs(spot.at.y - box.y - box.height / 2) - box.height / 2 + round;
        return x > 0 && y > 0 ? spot.shareBehind(std::hypot(x, y) - round) : spot.shareIn(box);
    };
    paint(target, box, brush, share, plain(colour));
}

// Quarters run clockwise from the top left: 0 top left, 1 top right, 2 bottom right, 3 bottom
// left.
void fillQuarterDisc(Bitmap& target, Point centre, double radius, int quarter, Argb colour, const Brush& brush) {
    const bool isRight = quarter == 1 || quarter == 2, isBelow = quarter >= 2;
    const Rectangle box{isRight ? centre.x : centre.x - radius, isBelow ? centre.y : centre.y - radius, radius, radius};
    const auto share = [&](const Spot& spot) {
        const double edge = std::hypot(spot.at.x - centre.x, spot.at.y - centre.y) - radius;
        // The smaller share wins: the box gives the two straight sides, the distance the round
        // one.
        return std::min(spot.shareIn(box), spot.shareBehind(edge));
    };
    paint(target, box, brush, share, plain(colour));
}

void drawLine(Bitmap& target, Point from, Point to, double thickness, Argb colour, const Brush& brush) {
    const Point way{to.x - from.x, to.y - from.y};
    // This is the square of the length, just what the division below needs.
    const double length = way.x * way.x + way.y * way.y;
    const Rectangle box = Rectangle{from.x, from.y, 0, 0}.united({to.x, to.y, 0, 0}).grown(thickness / 2);
    const auto share = [&](const Spot& spot) {
        const Point at{spot.at.x - from.x, spot.at.y - from.y};
        // The nearest point of the line, from 0 at its start to 1 at its end. Clamping makes the
        // ends round, and a line without length becomes a dot instead of dividing by 0.
        const double along = length > 0 ? std::clamp((at.x * way.x + at.y * way.y) / length, 0.0, 1.0) : 0;
        return spot.shareBehind(std::hypot(at.x - along * way.x, at.y - along * way.y) - thickness / 2);
    };
    paint(target, box, brush, share, plain(colour));
}

void fillGradient(Bitmap& target, const Rectangle& box, Argb top, Argb bottom, const Brush& brush) {
    // The place is in the box's own coordinates, so the gradient turns with the brush's matrix.
    // Beyond the ends the end colours go on.
    paint(target, box, brush, within(box), [&](Point at) {
        const auto share = static_cast<float>(std::clamp((at.y - box.y) / box.height, 0.0, 1.0));
        return mixed(pixelOf(top), pixelOf(bottom), share);
    });
}

}  // namespace gpu
