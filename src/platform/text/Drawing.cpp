/*
 * Turns a finished layout into a bitmap. Glyphs and underlines both become stamps, and the box
 * around them sizes a canvas in layout coordinates. Stamps, gradient, filters and stroke go onto
 * it in that order: the gradient needs the painted alpha, the filters need the coloured text, and
 * the stroke comes last so that no filter touches it. The second entry point sends a finished
 * picture through the same filters.
 */
#include "platform/text/Drawing.h"

#include "platform/base/Log.h"
#include "platform/text/Effects.h"

namespace text {

namespace {

int whole(double x) { return static_cast<int>(base::roundHalfUp(x)); }

// Some pixels of one colour in their place: a glyph or a line below it.
struct Stamp {
    Ref<const GlyphPixels> pixels;
    int left, top;
    std::uint32_t colour;

    explicit Stamp(const Glyph& glyph) : colour(glyph.colour) {
        // Places are kept to a quarter of a pixel across and a whole one down. An x of 10.3 gives
        // 41 quarters: pixel 10 and the glyph painted one quarter further right. An x of -0.3
        // gives -1 quarter, hence pixel -1 and three quarters.
        const int quarters = whole(glyph.x * 4);
        pixels = glyph.face->glyph(glyph.index, glyph.size, static_cast<unsigned>(quarters & 3));
        left = (quarters >> 2) + pixels->left, top = whole(glyph.y) + pixels->top;
    }
    explicit Stamp(const Underline& line) : left(whole(line.x)), top(whole(line.y)), colour(line.colour) {
        // The right end is rounded by itself, so that pieces which touch still touch in pixels:
        // 10.4 with a width of 5.3 covers 10 up to 16, and a next piece at 15.7 starts at 16.
        const int width = whole(line.x + line.width) - left, height = whole(line.thickness);
        const std::vector<std::uint8_t> covered(static_cast<std::size_t>(std::max(width, 0) * height), 255);
        pixels = std::make_shared<GlyphPixels>(GlyphPixels{0, 0, width, height, covered});
    }
    gpu::Rectangle box() const {
        return {static_cast<double>(left), static_cast<double>(top), static_cast<double>(pixels->width),
                static_cast<double>(pixels->height)};
    }
};

std::vector<Stamp> stampsOf(const Layout& layout) {
    std::vector<Stamp> stamps(layout.glyphs.begin(), layout.glyphs.end());
    for (const Underline& line : layout.underlines) stamps.emplace_back(line);
    // Blanks and underlines without width have no pixels; a text of nothing else leaves no stamps,
    // and draw returns no bitmap.
    std::erase_if(stamps, [](const Stamp& stamp) { return stamp.pixels->covered.empty(); });
    return stamps;
}

void paint(const Stamp& stamp, Canvas& canvas) {
    // The right and lower ends need a check because the canvas size is cut; its left and top lie
    // at or before each stamp.
    const int width = std::min(stamp.pixels->width, canvas.left + canvas.width - stamp.left);
    const int height = std::min(stamp.pixels->height, canvas.top + canvas.height - stamp.top);
    const Pixel colour = pixelOf(stamp.colour, 1);
    for (int y = 0; y < height; ++y) {
        const std::uint8_t* covered =
            stamp.pixels->covered.data() + static_cast<std::ptrdiff_t>(y) * stamp.pixels->width;
        Pixel* pixel = &canvas.at(stamp.left, stamp.top + y);
        for (int x = 0; x < width; ++x, ++covered, ++pixel)
            if (*covered) *pixel = over(colour * (static_cast<float>(*covered) / 255), *pixel);
    }
}

// A text that is larger than its gradient goes on in the colour of the edge.
void paint(const Fill& fill, Canvas& canvas) {
    for (int y = canvas.top; y < canvas.top + canvas.height; ++y) {
        // Rows count from the top of the layout, not of the canvas: with a height of 20, row 4
        // takes 4.5 / 20, a share of 0.225 of the lower colour.
        const auto share = static_cast<float>(std::clamp((y + 0.5) / fill.height, 0.0, 1.0));
        const Pixel colour = pixelOf(fill.top, 1) * (1 - share) + pixelOf(fill.bottom, 1) * share;
        for (int x = canvas.left; x < canvas.left + canvas.width; ++x) {
            Pixel& pixel = canvas.at(x, y);
            // Of what was painted only the alpha stays; the glyphs' own colours are replaced.
            pixel = colour * pixel[0];
        }
    }
}

gpu::Rectangle textBox(const Layout& layout) {
    return {std::trunc((layout.width - layout.textWidth) / 2), std::trunc((layout.height - layout.textHeight) / 2),
            layout.textWidth, layout.textHeight};
}

// From the lower left to the upper right corner of the text.
void stroke(const Fill& fill, const gpu::Rectangle& box, Canvas& canvas) {
    const double length = std::hypot(box.width, box.height);
    for (int y = canvas.top; y < canvas.top + canvas.height; ++y)
        for (int x = canvas.left; x < canvas.left + canvas.width; ++x) {
            // The pixel's centre seen from the lower left corner, then split into its way along
            // the diagonal and its distance from it. The edge is softened over one pixel: at a
            // thickness of 2, a distance of 0.5 is covered fully, 1 by half and 1.5 not at all.
            const double right = x + 0.5 - box.x, up = box.bottom() - y - 0.5;
            const double along = (right * box.width + up * box.height) / length;
            const double beside = std::abs(right * box.height - up * box.width) / length;
            const double covered = std::clamp(fill.strokeThickness / 2 + 0.5 - beside, 0.0, 1.0);
            if (along < 0 || along > length || covered == 0) continue;
            Pixel& pixel = canvas.at(x, y);
            pixel = over(pixelOf(fill.strokeColour, static_cast<float>(covered)), pixel);
        }
}

// A fill needs a font of the game.
const Fill* fillOf(const TextStyle& style) {
    if (!style.fill || Fonts::current().has(style.format->font)) return style.fill.get();
    base::logOnce("Text", LogLevel::WARN, "No fill for the unknown font " + style.format->font);
    return nullptr;
}

}  // namespace

Drawn draw(const Layout& layout, const TextStyle& style) {
    static const Filters NONE;
    const Filters& filters = style.filters ? *style.filters : NONE;
    const Fill* fill = fillOf(style);
    const std::vector<Stamp> stamps = stampsOf(layout);
    if (stamps.empty()) return {};
    gpu::Rectangle box = stamps.front().box();
    for (const Stamp& stamp : stamps) box = box.united(stamp.box());
    // The stroke may leave the glyphs' box, so the canvas must have room for it beforehand.
    if (fill && fill->hasStroke) box = box.united(textBox(layout).grown(fill->strokeThickness));
    Canvas canvas(box.grown(reach(filters) + 1));  // an empty edge, which stays soft when the text is scaled
    for (const Stamp& stamp : stamps) paint(stamp, canvas);
    if (fill) paint(*fill, canvas);
    for (const Filter& filter : filters) apply(filter, canvas);
    if (fill && fill->hasStroke) stroke(*fill, textBox(layout), canvas);
    return {canvas.bitmap(), canvas.left, canvas.top};
}

Drawn applyFilters(const gpu::Bitmap& picture, const Filters& filters) {
    const gpu::Rectangle box{0, 0, static_cast<double>(picture.width()), static_cast<double>(picture.height())};
    Canvas canvas(box.grown(reach(filters)));
    const gpu::Argb* from = picture.pixels();
    for (int y = 0; y < picture.height(); ++y)
        for (int x = 0; x < picture.width(); ++x, ++from)
            canvas.at(x, y) = pixelOf(*from, static_cast<float>(*from >> 24) / 255);
    for (const Filter& filter : filters) apply(filter, canvas);
    return {canvas.bitmap(), canvas.left, canvas.top};
}

}  // namespace text
