/*
 * Works filters out on a canvas of pixels with alpha multiplied in. A plain blur goes through all
 * four parts of each pixel; the other kinds take the alpha alone, blur it as a shape, read it
 * moved by the filter's distance and join the coloured result with what was drawn. Each filter
 * changes the canvas in place, so the next starts from its outcome. The canvas does not grow: its
 * maker has to ask reach first, or effects end at its edge.
 */
#include "platform/text/Effects.h"

namespace text {

namespace {

using Kind = Filter::Kind;
using Lanes [[gnu::vector_size(16)]] = float;  // one pixel in each of four neighbouring lines

constexpr int LANES = 4, MOST_PASSES = 15;
constexpr double FURTHEST = 255;

bool isBevel(const Filter& filter) { return filter.kind == Kind::BEVEL || filter.kind == Kind::GRADIENT_BEVEL; }
double distanceOf(const Filter& filter) { return std::abs(filter.distance) < FURTHEST ? filter.distance : 0; }
// A blur 5 wide has a radius of 2: two pixels on either side of the middle one. Widths up to 1 and
// from 255 on do not blur.
double radiusOf(double width) { return width > 1 && width < FURTHEST ? (width - 1) / 2 : 0; }

// How much of each pixel is covered.
struct Mask {
    int width, height;
    std::vector<float> pixels;

    Mask(int w, int h) : width(w), height(h), pixels(static_cast<std::size_t>(w) * static_cast<std::size_t>(h)) {}
    float* row(int y) { return pixels.data() + static_cast<std::ptrdiff_t>(y) * width; }
    const float* row(int y) const { return pixels.data() + static_cast<std::ptrdiff_t>(y) * width; }
};

// Box blurs along lines of pixels, one after the other. A box may end within a pixel; its width costs nothing.
class LineBlur {
public:
    // A radius of 1.5 gives one whole pixel on either side and an edge of 0.5 beyond it, thus 3 +
    // 2 * 0.5 = 4 pixels and a share of 1/4.
    LineBlur(double radius, int passes, int length)
        : whole_(static_cast<int>(radius)),
          passes_(passes),
          edge_(static_cast<float>(radius - whole_)),
          share_(static_cast<float>(1 / (2 * radius + 1))),
          margin_(passes * (whole_ + 1)),  // what leaves the line in one pass comes back in the next
          from_(static_cast<std::size_t>(length + 2 * margin_)),
          to_(from_.size()) {}

    // Blurs up to four lines at once, in place. The two steps say how far apart lines and pixels
    // lie in memory, so that rows and columns go through the same code.
    void run(float* first, int lines, std::ptrdiff_t nextLine, std::ptrdiff_t nextPixel) {
        const std::size_t length = from_.size() - 2 * static_cast<std::size_t>(margin_);
        // The buffer still holds the previous group, whose spread in the margins would otherwise
        // run into this one.
        std::ranges::fill(from_, Lanes{});
        eachPixel(first, lines, nextLine, nextPixel, length, [](float& pixel, float& lane) { lane = pixel; });
        for (int pass = 0; pass < passes_; ++pass) blurOnce();
        eachPixel(first, lines, nextLine, nextPixel, length, [](float& pixel, float& lane) { pixel = lane; });
    }

private:
    template <class Move> void eachPixel(float* first, int lines, std::ptrdiff_t nextLine, std::ptrdiff_t nextPixel,
                                         std::size_t length, Move&& move) {
        auto* lanes = reinterpret_cast<float*>(from_.data() + margin_);
        for (std::size_t i = 0; i < length; ++i, first += nextPixel, lanes += LANES)
            for (int line = 0; line < lines; ++line) move(first[line * nextLine], lanes[line]);
    }

    void blurOnce() {
        const std::ptrdiff_t reach = whole_ + 1;
        Lanes sum{};
        // The sum begins one pixel short of the first box; each step adds the pixel that enters
        // and afterwards takes off the one that leaves. With a radius of 2.5 the first result lies
        // at 3: the sum holds 1 to 4, gains 5, and 0 and 6 count by half.
        for (std::ptrdiff_t i = 1; i < 2 * reach - 1; ++i) sum += from_[static_cast<std::size_t>(i)];
        const Lanes* const end = from_.data() + from_.size() - reach;
        // The outermost vectors at both ends are not written here and stay zero, which the next
        // pass relies on.
        Lanes* result = to_.data() + reach;
        for (const Lanes* at = from_.data() + reach; at < end; ++at) {
            sum += at[whole_];
            *result++ = (sum + edge_ * (at[-reach] + at[reach])) * share_;
            sum -= at[-whole_];
        }
        std::swap(from_, to_);
    }

    int whole_, passes_;
    float edge_, share_;
    int margin_;
    std::vector<Lanes> from_, to_;
};

void blur(Mask& mask, const Filter& filter) {
    // The quality is the number of passes; 0 leaves the mask as it is.
    const int passes = std::clamp(filter.quality, 0, MOST_PASSES);
    if (const double radius = radiusOf(filter.blurX); radius > 0) {
        LineBlur lines(radius, passes, mask.width);
        for (int y = 0; y < mask.height; y += LANES)
            lines.run(mask.row(y), std::min(LANES, mask.height - y), mask.width, 1);
    }
    if (const double radius = radiusOf(filter.blurY); radius > 0) {
        LineBlur lines(radius, passes, mask.height);
        for (int x = 0; x < mask.width; x += LANES)
            lines.run(mask.row(0) + x, std::min(LANES, mask.width - x), 1, mask.width);
    }
}

// The blurred shape of what is drawn, which effects see moved by their distance.
class Shape {
public:
    // The margin exceeds the longest move by one pixel, so that moved can read a neighbour without
    // checking bounds. Inner effects other than bevels look at what is not covered, as they come
    // in from outside.
    Shape(const Canvas& canvas, const Filter& filter)
        : margin_(static_cast<int>(std::ceil(std::abs(distanceOf(filter)))) + 1),
          strength_(static_cast<float>(filter.strength)),
          isInverse_(filter.inner && !isBevel(filter)),
          mask_(canvas.width + 2 * margin_, canvas.height + 2 * margin_) {
        const Pixel* pixel = canvas.pixels.data();
        for (int y = 0; y < canvas.height; ++y) {
            float* to = mask_.row(y + margin_) + margin_;
            for (int x = 0; x < canvas.width; ++x) *to++ = (*pixel++)[0];
        }
        blur(mask_, filter);
    }

    // As large as the canvas, with the filter's strength.
    std::vector<float> moved(double x, double y) const {
        // A move of 2.25 takes 0.75 of the pixel two to the left and 0.25 of the one three to the
        // left. The tiny addend lets 1.9999999 count as 2, and the part is then cut to 0 instead
        // of turning negative.
        const double wholeX = std::floor(x + 1e-6), wholeY = std::floor(y + 1e-6);
        const auto partX = static_cast<float>(std::max(x - wholeX, 0.0)),
                   partY = static_cast<float>(std::max(y - wholeY, 0.0));
        const int width = mask_.width - 2 * margin_, height = mask_.height - 2 * margin_;
        std::vector<float> result(static_cast<std::size_t>(width) * static_cast<std::size_t>(height));
        float* to = result.data();
        for (int row = 0; row < height; ++row) {
            const float* at = mask_.row(row + margin_ - static_cast<int>(wholeY)) + margin_ - static_cast<int>(wholeX);
            const float* above = at - mask_.width;
            for (int i = 0; i < width; ++i)
                *to++ = strong((at[i] * (1 - partX) + at[i - 1] * partX) * (1 - partY) +
                               (above[i] * (1 - partX) + above[i - 1] * partX) * partY);
        }
        return result;
    }

private:
    // Strength works after the blur and hardens its edge: 0.3 at a strength of 4 becomes 1. The
    // cap also keeps the gradient lookup in apply from passing index 255.
    float strong(float covered) const { return std::min((isInverse_ ? 1 - covered : covered) * strength_, 1.f); }

    int margin_;
    float strength_;
    bool isInverse_;
    Mask mask_;
};

// What a gradient shows at each of its ratios.
std::array<Pixel, 256> coloursOf(const std::vector<Filter::Stop>& stops) {
    std::array<Pixel, 256> colours{};
    if (stops.empty()) return colours;
    const auto colour = [](const Filter::Stop& stop) {
        return pixelOf(stop.colour, static_cast<float>(std::min(stop.alpha, 1.0)));
    };
    for (std::size_t ratio = 0; ratio < colours.size(); ++ratio) {
        const auto at = static_cast<double>(ratio);
        // Expects stops in ascending order. Ahead of the first and behind the last their own
        // colour holds; between stops at 0 and 128, ratio 32 is a quarter of the way. The earlier
        // stop lies strictly below the ratio there, so the division does not meet zero.
        const auto next = std::ranges::find_if(stops, [&](const Filter::Stop& stop) { return stop.ratio >= at; });
        const auto before = next == stops.begin() ? next : std::prev(next);
        if (next == stops.end() || next == before) {
            colours[ratio] = colour(*before);
            continue;
        }
        const auto share = static_cast<float>((at - before->ratio) / (next->ratio - before->ratio));
        colours[ratio] = colour(*before) * (1 - share) + colour(*next) * share;
    }
    return colours;
}

// Puts the effect above the text, only where the text is, or below it.
template <class Effect> void join(Canvas& canvas, const Filter& filter, Effect&& effectAt) {
    const bool isAlone = filter.knockout || filter.hideObject;
    const bool isAround = filter.knockout || (filter.hideObject && isBevel(filter));
    for (std::size_t i = 0; i < canvas.pixels.size(); ++i) {
        Pixel& object = canvas.pixels[i];
        const Pixel effect = effectAt(i);
        // With inner set and the object shown, its alpha stays: 0.5 under an effect of 0.4 gives
        // 0.2 + 0.3. Outside, a knockout cuts the object's shape out of the effect, and so does a
        // bevel that hides its object; other kinds that hide it keep the whole effect.
        if (filter.inner) object = effect * object[0] + (isAlone ? Pixel{} : object * (1 - effect[0]));
        else if (isAlone) object = isAround ? effect * (1 - object[0]) : effect;
        else object = over(object, effect);
    }
}

void blurAll(Canvas& canvas, const Filter& filter) {
    Mask mask(canvas.width, canvas.height);
    for (int part = 0; part < 4; ++part) {
        // Colours are blurred with alpha multiplied in, so empty pixels do not darken the edges.
        std::ranges::transform(canvas.pixels, mask.pixels.begin(), [&](const Pixel& pixel) { return pixel[part]; });
        blur(mask, filter);
        for (std::size_t i = 0; i < mask.pixels.size(); ++i) canvas.pixels[i][part] = mask.pixels[i];
    }
}

}  // namespace

Ref<gpu::Bitmap> Canvas::bitmap() const {
    const auto result = make<gpu::Bitmap>(width, height);
    std::ranges::transform(pixels, result->edit(), [](const Pixel& pixel) -> gpu::Argb {
        // Alpha that would round to 0 ends here, which also keeps the division from zero. Alpha
        // 0.5 with red 0.25 gives a scale of 510 and a red byte of 128.
        if (pixel[0] < 0.5f / 255) return 0;
        const float scale = 255 / pixel[0];
        const auto byte = [](float value) { return static_cast<gpu::Argb>(std::min(value, 255.f) + 0.5f); };
        return byte(pixel[0] * 255) << 24 | byte(pixel[1] * scale) << 16 | byte(pixel[2] * scale) << 8 |
               byte(pixel[3] * scale);
    });
    return result;
}

int reach(const Filters& filters) {
    double sum = 0;
    for (const Filter& filter : filters) {
        // Each filter starts from the spread of the one before, so they add up: a distance of 4
        // and a blur 5 wide in 3 passes need 4 + 6 = 10 pixels.
        const double blurred =
            std::clamp(filter.quality, 0, MOST_PASSES) * std::max(radiusOf(filter.blurX), radiusOf(filter.blurY));
        if (!filter.inner) sum += std::ceil(std::abs(distanceOf(filter))) + std::ceil(blurred);
    }
    return static_cast<int>(std::min(sum, FURTHEST));
}

void apply(const Filter& filter, Canvas& canvas) {
    if (filter.kind == Kind::BLUR) return blurAll(canvas, filter);
    const double angle = filter.angle * std::numbers::pi / 180, distance = distanceOf(filter);
    const double x = distance * std::cos(angle), y = distance * std::sin(angle);
    const auto alpha = static_cast<float>(std::min(filter.alpha, 1.0));
    const Pixel colour = pixelOf(filter.colour, alpha);
    const Shape shape(canvas, filter);
    const std::vector<float> covered = shape.moved(x, y);
    if (filter.kind == Kind::GRADIENT_GLOW) {
        const std::array<Pixel, 256> colours = coloursOf(filter.gradient);
        return join(canvas, filter,
                    [&](std::size_t i) { return colours[static_cast<std::size_t>(covered[i] * 255 + 0.5f)]; });
    }
    if (!isBevel(filter)) return join(canvas, filter, [&](std::size_t i) { return colour * covered[i]; });

    // Two copies of the shape moved apart differ where its coverage changes. With an angle of 45
    // and a positive distance, the slope is positive at the upper left and takes the colour,
    // negative at the lower right and takes the shade.
    const std::vector<float> opposite = shape.moved(-x, -y);
    const auto slope = [&](std::size_t i) { return opposite[i] - covered[i]; };
    if (filter.kind == Kind::GRADIENT_BEVEL) {
        // Slopes of -1, 0 and 1 read ratios 1, 128 and 255, so flat parts show the middle of the
        // gradient.
        const std::array<Pixel, 256> colours = coloursOf(filter.gradient);
        return join(canvas, filter,
                    [&](std::size_t i) { return colours[static_cast<std::size_t>(128.5f + 127 * slope(i))]; });
    }
    const Pixel shade = pixelOf(filter.shade, static_cast<float>(std::min(filter.shadeAlpha, 1.0)));
    join(canvas, filter, [&](std::size_t i) { return slope(i) > 0 ? colour * slope(i) : shade * -slope(i); });
}

}  // namespace text
