#include "platform/text/Effects.h"

namespace text {

namespace {

using Mask = std::vector<float>;

// One box blur along lines of pixels; a box may end within a pixel. Its cost does not depend on its width.
void blurLines(Mask& mask, int lines, int length, int nextLine, int nextPixel, double width) {
    const double radius = (width - 1) / 2;
    if (radius <= 0) return;
    const int whole = static_cast<int>(radius);
    const auto edge = static_cast<float>(radius - whole), share = static_cast<float>(1 / width);
    Mask padded(static_cast<std::size_t>(length + 2 * whole + 2));
    for (int line = 0; line < lines; ++line) {
        float* first = mask.data() + static_cast<std::ptrdiff_t>(line) * nextLine;
        for (int i = 0; i < length; ++i)
            padded[static_cast<std::size_t>(i + whole + 1)] = first[static_cast<std::ptrdiff_t>(i) * nextPixel];
        double sum = 0;
        for (int i = 1; i < 2 * whole + 1; ++i) sum += padded[static_cast<std::size_t>(i)];
        for (int i = 0; i < length; ++i) {
            const float* box = padded.data() + i;
            sum += box[2 * whole + 1];
            first[static_cast<std::ptrdiff_t>(i) * nextPixel] =
                (static_cast<float>(sum) + edge * (box[0] + box[2 * whole + 2])) * share;
            sum -= box[1];
        }
    }
}

void blur(Mask& mask, int width, int height, const Filter& filter) {
    for (int pass = 0; pass < filter.quality; ++pass) {
        blurLines(mask, height, width, width, 1, filter.blurX);
        blurLines(mask, width, height, 1, width, filter.blurY);
    }
}

// The shape of what is drawn, moved and blurred, without its strength.
Mask shapeOf(const Canvas& canvas, const Filter& filter, double direction) {
    const double angle = filter.angle * std::numbers::pi / 180;
    const double moveX = direction * filter.distance * std::cos(angle),
                 moveY = direction * filter.distance * std::sin(angle);
    const int left = static_cast<int>(std::floor(moveX + 1e-6)), top = static_cast<int>(std::floor(moveY + 1e-6));
    const auto right = static_cast<float>(std::max(0.0, moveX - left)),
               bottom = static_cast<float>(std::max(0.0, moveY - top));
    const auto alpha = [&](int x, int y) {
        const bool isInside = x >= 0 && y >= 0 && x < canvas.width && y < canvas.height;
        return isInside ? canvas.pixels[static_cast<std::size_t>(y) * canvas.width + x].alpha : 0;
    };
    Mask mask(canvas.pixels.size());
    float* pixel = mask.data();
    for (int y = -top; y < canvas.height - top; ++y)
        for (int x = -left; x < canvas.width - left; ++x)
            *pixel++ = right < 1e-3f && bottom < 1e-3f
                           ? alpha(x, y)
                           : (alpha(x, y) * (1 - right) + alpha(x - 1, y) * right) * (1 - bottom) +
                                 (alpha(x, y - 1) * (1 - right) + alpha(x - 1, y - 1) * right) * bottom;
    blur(mask, canvas.width, canvas.height, filter);
    return mask;
}

float strong(float value, const Filter& filter) {
    return std::clamp(value * static_cast<float>(filter.strength), 0.f, 1.f);
}

Pixel gradientAt(const std::vector<Filter::Stop>& stops, double ratio) {
    if (stops.empty()) return {};
    auto next = std::ranges::find_if(stops, [&](const auto& stop) { return stop.ratio >= ratio; });
    if (next == stops.end()) next = std::prev(next);
    const auto before = next == stops.begin() ? next : std::prev(next);
    const double distance = next->ratio - before->ratio;
    const auto share = static_cast<float>(distance > 0 ? std::clamp((ratio - before->ratio) / distance, 0.0, 1.0) : 1);
    const auto colour = [](const Filter::Stop& stop) {
        return Pixel::of(stop.colour, static_cast<float>(std::min(stop.alpha, 1.0)));
    };
    return colour(*before) * (1 - share) + colour(*next) * share;
}

// The effect alone, before it is joined with the object.
std::vector<Pixel> effectOf(const Canvas& canvas, const Filter& filter) {
    using Kind = Filter::Kind;
    std::vector<Pixel> effect(canvas.pixels.size());
    const auto alpha = static_cast<float>(std::min(filter.alpha, 1.0));
    const auto shadeAlpha = static_cast<float>(std::min(filter.shadeAlpha, 1.0));
    const Mask shape = shapeOf(canvas, filter, 1);
    if (filter.kind == Kind::BEVEL || filter.kind == Kind::GRADIENT_BEVEL) {
        const Mask back = shapeOf(canvas, filter, -1);
        for (std::size_t i = 0; i < effect.size(); ++i) {
            const float slope = strong(back[i], filter) - strong(shape[i], filter);
            if (filter.kind == Kind::GRADIENT_BEVEL) effect[i] = gradientAt(filter.gradient, 128 + 127 * slope);
            else
                effect[i] =
                    slope > 0 ? Pixel::of(filter.colour, alpha * slope) : Pixel::of(filter.shade, shadeAlpha * -slope);
        }
        return effect;
    }
    for (std::size_t i = 0; i < effect.size(); ++i) {
        const float covered = strong(filter.inner ? 1 - shape[i] : shape[i], filter);
        effect[i] = filter.kind == Kind::GRADIENT_GLOW ? gradientAt(filter.gradient, 255 * covered)
                                                       : Pixel::of(filter.colour, alpha * covered);
    }
    return effect;
}

void blurAll(const Filter& filter, Canvas& canvas) {
    for (float Pixel::*part : {&Pixel::alpha, &Pixel::red, &Pixel::green, &Pixel::blue}) {
        Mask mask(canvas.pixels.size());
        std::ranges::transform(canvas.pixels, mask.begin(), part);
        blur(mask, canvas.width, canvas.height, filter);
        for (std::size_t i = 0; i < mask.size(); ++i) canvas.pixels[i].*part = mask[i];
    }
}

}  // namespace

gpu::Argb Pixel::colour() const {
    if (alpha <= 0) return 0;
    const auto part = [&](float value) {
        return static_cast<gpu::Argb>(std::clamp(value / alpha, 0.f, 1.f) * 255 + 0.5f);
    };
    return static_cast<gpu::Argb>(std::min(alpha, 1.f) * 255 + 0.5f) << 24 | part(red) << 16 | part(green) << 8 |
           part(blue);
}

Ref<gpu::Bitmap> Canvas::bitmap() const {
    const auto result = make<gpu::Bitmap>(width, height);
    std::ranges::transform(pixels, result->edit(), &Pixel::colour);
    return result;
}

int reach(const Filters& filters) {
    double sum = 0;
    for (const Filter& filter : filters)
        if (!filter.inner) sum += filter.distance + filter.quality * std::max(filter.blurX, filter.blurY) / 2 + 1;
    return static_cast<int>(std::ceil(std::clamp(sum, 0.0, 200.0)));
}

void apply(const Filter& filter, Canvas& canvas) {
    if (filter.kind == Filter::Kind::BLUR) return blurAll(filter, canvas);
    const bool isBevel = filter.kind == Filter::Kind::BEVEL || filter.kind == Filter::Kind::GRADIENT_BEVEL;
    const std::vector<Pixel> effect = effectOf(canvas, filter);
    const bool isAlone = filter.knockout || filter.hideObject;
    for (std::size_t i = 0; i < effect.size(); ++i) {
        Pixel& object = canvas.pixels[i];
        if (filter.inner) {
            const Pixel inside = effect[i] * object.alpha;
            object = isAlone ? inside : inside.over(object);
        } else {
            const Pixel around = isBevel || filter.knockout ? effect[i] * (1 - object.alpha) : effect[i];
            object = isAlone ? around : object.over(around);
        }
    }
}

}  // namespace text
