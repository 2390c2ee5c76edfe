#include "platform/gpu/bitmap/Drawing.h"

namespace gpu {

namespace {

// A colour multiplied by its alpha: the form in which colours may be mixed.
struct Mixed {
    double alpha = 0, red = 0, green = 0, blue = 0;

    static Mixed of(Argb colour) {
        const double alpha = (colour >> 24) / 255.0;
        return {alpha, (colour >> 16 & 255) * alpha, (colour >> 8 & 255) * alpha, (colour & 255) * alpha};
    }
    Mixed operator*(double by) const { return {alpha * by, red * by, green * by, blue * by}; }
    Mixed operator+(const Mixed& o) const { return {alpha + o.alpha, red + o.red, green + o.green, blue + o.blue}; }
    Argb colour() const {
        if (alpha <= 0) return 0;
        const auto part = [&](double value) { return static_cast<Argb>(std::clamp(value / alpha + 0.5, 0.0, 255.0)); };
        return static_cast<Argb>(std::min(alpha, 1.0) * 255 + 0.5) << 24 | part(red) << 16 | part(green) << 8 |
               part(blue);
    }
};

Argb faded(Argb colour, double by) {
    return (colour & 0xFFFFFF) | static_cast<Argb>((colour >> 24) * std::clamp(by, 0.0, 1.0) + 0.5) << 24;
}

Argb erased(Argb below, Argb above) { return faded(below, 1 - (above >> 24) / 255.0); }

// Calls for each pixel of the target within the box, with the pixel and its middle.
template <class Visit> void visit(Bitmap& target, const Rectangle& box, Visit&& pixel) {
    const Rectangle all{0, 0, static_cast<double>(target.width()), static_cast<double>(target.height())};
    const Rectangle inside = box.intersected(all);
    if (!(inside.width > 0 && inside.height > 0)) return;
    Argb* pixels = target.edit();
    for (int y = static_cast<int>(inside.y); y < std::ceil(inside.bottom()); ++y)
        for (int x = static_cast<int>(inside.x); x < std::ceil(inside.right()); ++x)
            pixel(pixels[static_cast<std::ptrdiff_t>(y) * target.width() + x], Point{x + 0.5, y + 0.5});
}

// Fills a shape that is known by the distance of a point to its edge, negative inside.
template <class Distance> void fill(Bitmap& target, const Rectangle& box, Argb colour, Distance&& distance) {
    visit(target, box.grown(1), [&](Argb& pixel, Point at) {
        const double covered = std::clamp(0.5 - distance(at), 0.0, 1.0);
        if (covered > 0) pixel = over(pixel, faded(colour, covered));
    });
}

Argb sample(const Bitmap& source, Point at, bool smooth) {
    const auto colourAt = [&](int x, int y) {
        return x < 0 || y < 0 || x >= source.width() || y >= source.height() ? 0 : source.at(x, y);
    };
    if (!smooth) return colourAt(static_cast<int>(std::floor(at.x)), static_cast<int>(std::floor(at.y)));
    const double left = std::floor(at.x - 0.5), top = std::floor(at.y - 0.5);
    const double right = at.x - 0.5 - left, bottom = at.y - 0.5 - top;
    const int x = static_cast<int>(left), y = static_cast<int>(top);
    return (Mixed::of(colourAt(x, y)) * ((1 - right) * (1 - bottom)) +
            Mixed::of(colourAt(x + 1, y)) * (right * (1 - bottom)) +
            Mixed::of(colourAt(x, y + 1)) * ((1 - right) * bottom) +
            Mixed::of(colourAt(x + 1, y + 1)) * (right * bottom))
        .colour();
}

// One row or column, reduced or enlarged by the share that each old pixel has in a new one.
std::vector<std::vector<std::pair<int, double>>> shares(int from, int to) {
    std::vector<std::vector<std::pair<int, double>>> result(static_cast<std::size_t>(to));
    const double step = static_cast<double>(from) / to, reach = std::max(step, 1.0);
    for (int i = 0; i < to; ++i) {
        const double middle = (i + 0.5) * step;
        double sum = 0;
        for (int j = static_cast<int>(std::floor(middle - reach)); j <= middle + reach; ++j) {
            const double share = std::max(0.0, 1 - std::abs(j + 0.5 - middle) / reach);
            if (share <= 0) continue;
            result[static_cast<std::size_t>(i)].emplace_back(std::clamp(j, 0, from - 1), share);
            sum += share;
        }
        for (auto& [pixel, share] : result[static_cast<std::size_t>(i)]) share /= sum;
    }
    return result;
}

}  // namespace

Argb over(Argb below, Argb above) {
    if (above >> 24 == 255) return above;
    if (above >> 24 == 0) return below;
    return (Mixed::of(above) + Mixed::of(below) * (1 - (above >> 24) / 255.0)).colour();
}

void draw(Bitmap& target, const Bitmap& source, const Matrix& matrix, bool smooth, Blend blend) {
    if (!matrix.isInvertible()) return;
    const Matrix back = matrix.inverted();
    const Rectangle all{0, 0, static_cast<double>(source.width()), static_cast<double>(source.height())};
    visit(target, matrix.apply(all).grown(smooth ? 1 : 0), [&](Argb& pixel, Point at) {
        const Argb colour = sample(source, back.apply(at), smooth);
        pixel = blend == Blend::NORMAL ? over(pixel, colour) : erased(pixel, colour);
    });
}

void copyIn(Bitmap& target, const Bitmap& source, int x, int y) {
    const Rectangle box{static_cast<double>(x), static_cast<double>(y), static_cast<double>(source.width()),
                        static_cast<double>(source.height())};
    visit(target, box,
          [&](Argb& pixel, Point at) { pixel = source.at(static_cast<int>(at.x) - x, static_cast<int>(at.y) - y); });
}

Ref<Bitmap> cut(const Bitmap& source, const Rectangle& part) {
    const auto result = make<Bitmap>(part.width, part.height);
    copyIn(*result, source, -static_cast<int>(part.x), -static_cast<int>(part.y));
    return result;
}

Ref<Bitmap> scaled(const Bitmap& source, double width, double height) {
    const auto result = make<Bitmap>(width, height);
    const auto columns = shares(source.width(), result->width()), rows = shares(source.height(), result->height());
    std::vector<Mixed> narrow(static_cast<std::size_t>(result->width()) * source.height());
    for (int y = 0; y < source.height(); ++y)
        for (int x = 0; x < result->width(); ++x) {
            Mixed& sum = narrow[static_cast<std::size_t>(y) * result->width() + x];
            for (const auto& [from, share] : columns[static_cast<std::size_t>(x)])
                sum = sum + Mixed::of(source.at(from, y)) * share;
        }
    Argb* pixel = result->edit();
    for (int y = 0; y < result->height(); ++y)
        for (int x = 0; x < result->width(); ++x) {
            Mixed sum;
            for (const auto& [from, share] : rows[static_cast<std::size_t>(y)])
                sum = sum + narrow[static_cast<std::size_t>(from) * result->width() + x] * share;
            *pixel++ = sum.colour();
        }
    return result;
}

void cutByAlpha(Bitmap& target, const Bitmap& mask, int x, int y) {
    const Rectangle all{0, 0, static_cast<double>(target.width()), static_cast<double>(target.height())};
    visit(target, all, [&](Argb& pixel, Point at) {
        pixel = faded(pixel, (sample(mask, {at.x - x, at.y - y}, false) >> 24) / 255.0);
    });
}

void blur(Bitmap& target, double radius, int passes) {
    const int reach = static_cast<int>(std::lround(radius));
    if (reach < 1) return;
    const int width = target.width(), height = target.height();
    std::vector<Mixed> pixels(static_cast<std::size_t>(width) * height), line;
    std::transform(target.pixels(), target.pixels() + pixels.size(), pixels.begin(), Mixed::of);
    const auto pass = [&](int lines, int length, int nextLine, int nextPixel) {
        line.resize(static_cast<std::size_t>(length));
        for (int i = 0; i < lines; ++i) {
            const auto at = [&](int j) {
                return j < 0 || j >= length ? Mixed{} : pixels[static_cast<std::size_t>(i * nextLine + j * nextPixel)];
            };
            Mixed sum;
            for (int j = -reach; j < reach; ++j) sum = sum + at(j);
            for (int j = 0; j < length; ++j) {
                sum = sum + at(j + reach);
                line[static_cast<std::size_t>(j)] = sum * (1.0 / (2 * reach + 1));
                sum = sum + at(j - reach) * -1;
            }
            for (int j = 0; j < length; ++j)
                pixels[static_cast<std::size_t>(i * nextLine + j * nextPixel)] = line[static_cast<std::size_t>(j)];
        }
    };
    for (int i = 0; i < passes; ++i) {
        pass(height, width, width, 1);
        pass(width, height, 1, width);
    }
    std::transform(pixels.begin(), pixels.end(), target.edit(), [](const Mixed& pixel) { return pixel.colour(); });
}

void fillRectangle(Bitmap& target, const Rectangle& box, Argb colour) { fillRoundedRectangle(target, box, 0, colour); }

void fillRoundedRectangle(Bitmap& target, const Rectangle& box, double radius, Argb colour) {
    const double round = std::min({radius, box.width / 2, box.height / 2});
    fill(target, box, colour, [&](Point at) {
        const double x = std::abs(at.x - box.x - box.width / 2) - box.width / 2 + round;
        const double y = std::abs(at.y - box.y - box.height / 2) - box.height / 2 + round;
        return std::hypot(std::max(x, 0.0), std::max(y, 0.0)) + std::min(std::max(x, y), 0.0) - round;
    });
}

void fillQuarterDisc(Bitmap& target, Point centre, double radius, int quarter, Argb colour) {
    const Rectangle box{quarter == 0 || quarter == 3 ? centre.x - radius : centre.x,
                        quarter < 2 ? centre.y - radius : centre.y, radius, radius};
    visit(target, box, [&](Argb& pixel, Point at) {
        const double covered = std::clamp(radius + 0.5 - std::hypot(at.x - centre.x, at.y - centre.y), 0.0, 1.0);
        pixel = over(pixel, faded(colour, covered));
    });
}

void drawLine(Bitmap& target, Point from, Point to, double thickness, Argb colour) {
    const Point way{to.x - from.x, to.y - from.y};
    const double length = way.x * way.x + way.y * way.y;
    const Rectangle box = Rectangle{from.x, from.y, 0, 0}.united({to.x, to.y, 0, 0}).grown(thickness / 2);
    fill(target, box, colour, [&](Point at) {
        const double along = length > 0 ? ((at.x - from.x) * way.x + (at.y - from.y) * way.y) / length : 0;
        const double share = std::clamp(along, 0.0, 1.0);
        return std::hypot(at.x - from.x - share * way.x, at.y - from.y - share * way.y) - thickness / 2;
    });
}

void fillGradient(Bitmap& target, const Rectangle& box, Argb top, Argb bottom) {
    visit(target, box, [&](Argb& pixel, Point at) {
        const double share = std::clamp((at.y - box.y) / box.height, 0.0, 1.0);
        pixel = over(pixel, (Mixed::of(top) * (1 - share) + Mixed::of(bottom) * share).colour());
    });
}

}  // namespace gpu
