/*
 * Resizes bitmaps by a named style and takes snapshots of bitmaps or display objects. resizeImage
 * works out a scale for each direction, then the part of the source plane to show, and draws it.
 * Enlarging takes one drawing; as soon as one direction shrinks, reduced() takes over and goes
 * down in steps.
 */
#include "poker/toolkit/pictures/ImageUtils.h"

#include "platform/base/Numbers.h"
#include "platform/display/Capture.h"
#include "platform/gpu/bitmap/Drawing.h"

namespace poker {

namespace {

using base::roundHalfUp;

constexpr double IDEAL_RESIZE_PERCENT = 0.5;

// The flags steer resizeImage: cuts takes the larger scale, keepsProportions the smaller one, and
// cuts is asked first. centers keeps the asked size and puts the picture in its middle.
struct Style {
    std::string_view name;
    bool cuts, centers, keepsProportions;
};
constexpr Style STYLES[] = {{ResizeStyle::CONSTRAIN_PROPORTIONS, false, false, true},
                            {ResizeStyle::CENTER, false, true, true},
                            {ResizeStyle::CROP, true, true, true},
                            {ResizeStyle::STRETCH, false, true, false}};

struct Scale {
    double x, y;
};

// The offset is in pixels of the source and is scaled along with it. Sizes are rounded and never
// fall below 1, so a very thin picture still gets a bitmap.
Ref<gpu::Bitmap> drawn(const gpu::Bitmap& source, double width, double height, Scale scale, gpu::Point offset = {}) {
    const auto picture = make<gpu::Bitmap>(std::max(1.0, roundHalfUp(width)), std::max(1.0, roundHalfUp(height)));
    gpu::draw(*picture, source, {gpu::Matrix{scale.x, 0, 0, scale.y, offset.x * scale.x, offset.y * scale.y}});
    return picture;
}

// The factor of the first step of a reduction, from which halves lead to the wanted one.
double firstFactor(double wanted) {
    // 0.3 doubles to 1.2 and starts at 0.6, one half away from the goal. 0.7 starts at 1.4, and a
    // factor of 1 or more stays as it is.
    double factor = wanted;
    while (factor < 1) factor *= 2;
    return wanted < IDEAL_RESIZE_PERCENT ? factor * IDEAL_RESIZE_PERCENT : factor;
}

Ref<gpu::Bitmap> reduced(const gpu::Bitmap& source, double width, double height, Scale wanted, gpu::Point offset) {
    Scale factor{firstFactor(wanted.x), firstFactor(wanted.y)};
    Ref<gpu::Bitmap> picture = drawn(source, width * factor.x, height * factor.y, factor, offset);
    for (;;) {
        factor.x *= IDEAL_RESIZE_PERCENT, factor.y *= IDEAL_RESIZE_PERCENT;
        // Doubling and halving are exact for such factors, so the last half meets the wanted one
        // precisely. A direction that has arrived keeps a step of 1 while the other goes on: with
        // 0.2 and 0.7 there are two halvings across and one down.
        if (factor.x < wanted.x && factor.y < wanted.y) return picture;
        const Scale step{factor.x >= wanted.x ? IDEAL_RESIZE_PERCENT : 1,
                         factor.y >= wanted.y ? IDEAL_RESIZE_PERCENT : 1};
        picture = drawn(*picture, picture->width() * step.x, picture->height() * step.y, step);
    }
}

}  // namespace

Ref<gpu::Bitmap> resizeImage(const gpu::Bitmap& source, unsigned askedWidth, unsigned askedHeight,
                             std::string_view styleName) {
    const auto* style = std::ranges::find(STYLES, styleName, &Style::name);
    if (style == std::end(STYLES))
        throw std::invalid_argument(
            "Invalid resizeStyle provided. Use options available on the ImageResizeStyle lookup class");
    const double sourceWidth = source.width(), sourceHeight = source.height();
    double width = askedWidth, height = askedHeight;
    Scale scale{width / sourceWidth, height / sourceHeight};
    // A side of 0 has given a scale of 0, which is replaced here before it is used. 400x200 asked
    // for as 100x0 gets 0.25 both ways and a height of 50.
    if (!askedWidth && !askedHeight) scale = {1, 1};
    else if (!askedWidth) scale.x = scale.y;
    else if (!askedHeight) scale.y = scale.x;
    if (!askedWidth) width = std::floor(scale.x * sourceWidth);
    if (!askedHeight) height = std::floor(scale.y * sourceHeight);
    if (style->cuts) scale.x = scale.y = std::max(scale.x, scale.y);
    else if (style->keepsProportions) scale.x = scale.y = std::min(scale.x, scale.y);

    double regionWidth = sourceWidth, regionHeight = sourceHeight;
    gpu::Point offset;
    if (style->centers) {
        // The region is the asked size in source pixels. 400x200 cropped to 100x100 has scale 0.5,
        // region 200x200 and offset -100 across; centered it has scale 0.25, region 400x400 and
        // offset 100 down.
        regionWidth = roundHalfUp(width / scale.x), regionHeight = roundHalfUp(height / scale.y);
        offset = {roundHalfUp((regionWidth - sourceWidth) / 2), roundHalfUp((regionHeight - sourceHeight) / 2)};
    } else {
        width = sourceWidth * scale.x, height = sourceHeight * scale.y;
    }
    // reduced() takes the region in source pixels and scales it itself, while drawn() below takes
    // the final size.
    if (scale.x < 1 || scale.y < 1) return reduced(source, regionWidth, regionHeight, scale, offset);
    try {
        return drawn(source, width, height, scale, offset);
    } catch (const gpu::BitmapError& error) {
        throw std::invalid_argument(std::string(error.what()) + " Invalid width and height: " +
                                    base::numberText(width) + "x" + base::numberText(height) + ".");
    }
}

Ref<gpu::Bitmap> snapshot(const Ref<gpu::Bitmap>& source, unsigned width, unsigned height, std::string_view style,
                          const std::optional<gpu::Rectangle>& area) {
    // The part is cut out first, so the asked sizes and the proportions are those of the part.
    const Ref<gpu::Bitmap> picture = area ? gpu::cut(*source, *area) : source;
    return width || height ? resizeImage(*picture, width, height, style) : picture;
}

Ref<gpu::Bitmap> snapshot(display::DisplayObject& source, unsigned width, unsigned height, std::string_view style,
                          const std::optional<gpu::Rectangle>& area) {
    return snapshot(area ? display::capture(source, *area) : display::capture(source), width, height, style);
}

}  // namespace poker
