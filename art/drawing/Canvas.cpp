/*
 * Draws forms, gradients, pictures and soft shadows through cairo into a picture in memory.
 * Callers give sizes in their own units; the context's matrix turns them into pixels. Most drawing
 * sets a source with ink, lays the path with trace and then fills or strokes it. Effects take a
 * callback: some run it on this canvas under a changed clip, matrix or group, others on a separate
 * layer whose pixels are reworked and then painted back without any matrix. The context is shared
 * state, so a method that changes the operator, dashes, clip or matrix puts it back.
 */
#include "art/drawing/Canvas.h"

#include "art/drawing/Blur.h"
#include "art/drawing/Glyphs.h"
#include "art/drawing/Gradient.h"
#include "art/drawing/Parts.h"

#include <cairo.h>

namespace art {

static void require(cairo_status_t status, const std::string& what) {
    if (status != CAIRO_STATUS_SUCCESS) throw std::runtime_error(what + ": " + cairo_status_to_string(status));
}

Picture::Picture(cairo_surface_t* surface)
    : surface_(surface, cairo_surface_destroy),
      width_(cairo_image_surface_get_width(surface)),
      height_(cairo_image_surface_get_height(surface)) {
    // cairo reports a failed creation or an unreadable PNG through the status of the surface.
    // surface_ already owns it here, so the throw still releases it.
    require(cairo_surface_status(surface), "Picture");
}

Picture::Picture(int width, int height) : Picture(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height)) {
    cairo_surface_mark_dirty(surface());  // else what row() writes counts as empty
}

Picture::Picture(const std::string& file) : Picture(cairo_image_surface_create_from_png(file.c_str())) {}

std::span<std::uint32_t> Picture::row(int y) {
    unsigned char* bytes = cairo_image_surface_get_data(surface());
    const std::size_t stride = cairo_image_surface_get_stride(surface());
    // The stride counts bytes and may exceed four times the width, so rows can't be treated as one
    // unbroken array. Whoever writes here must mark the surface dirty before cairo uses it again.
    return {reinterpret_cast<std::uint32_t*>(bytes + y * stride), static_cast<std::size_t>(width_)};
}

bool Picture::operator==(const Picture& other) const {
    if (width_ != other.width_ || height_ != other.height_) return false;
    for (int y = 0; y < height_; ++y)
        if (!std::ranges::equal(row(y), other.row(y))) return false;
    return true;
}

void Picture::write(const std::string& file) const {
    require(cairo_surface_write_to_png(surface(), file.c_str()), file);
}

// Part pixels are rounded up: 10.5 units at scale 1 need 11 pixels. cairo_ is made from picture_,
// so it must stay declared after it.
Canvas::Canvas(double width, double height, double scale)
    : width_(width),
      height_(height),
      scale_(scale),
      picture_(static_cast<int>(std::ceil(width * scale)), static_cast<int>(std::ceil(height * scale))),
      cairo_(cairo_create(picture_.surface()), cairo_destroy) {
    cairo_scale(cairo_.get(), scale, scale);
}

// A blank layer with the parent's matrix, moved by the margin in pixels. A callback can thus draw
// on it with the same coordinates as on the parent. The parent's clip isn't taken over; it takes
// effect when the layer is painted back.
Canvas::Canvas(const Canvas& parent, int margin)
    : width_(parent.width_),
      height_(parent.height_),
      scale_(parent.scale_),
      picture_(parent.picture_.width() + 2 * margin, parent.picture_.height() + 2 * margin),
      cairo_(cairo_create(picture_.surface()), cairo_destroy) {
    cairo_matrix_t matrix;
    cairo_get_matrix(parent.cairo_.get(), &matrix);
    matrix.x0 += margin, matrix.y0 += margin;
    cairo_set_matrix(cairo_.get(), &matrix);
}

void Canvas::trace(const Form& form) {
    cairo_t* cairo = cairo_.get();
    cairo_matrix_t matrix;
    cairo_get_matrix(cairo, &matrix);
    Matrix snap;
    // Crisp forms get their outer edges moved onto whole pixels, which only works without rotation
    // or skew. A box of no width or height is left out, since the scale below divides by both.
    if (const Rectangle box = form.bounds(); form.isCrisp() && !matrix.xy && !matrix.yx && box.width && box.height) {
        const auto whole = [](double at, double scale, double offset) {
            // At scale 1.5 and offset 0 an edge at 3 falls on pixel 4.5, is rounded to 5 and comes
            // back as 3.33 units.
            return (std::floor(at * scale + offset + 0.5) - offset) / scale;
        };
        const double left = whole(box.x, matrix.xx, matrix.x0), right = whole(box.right(), matrix.xx, matrix.x0);
        const double top = whole(box.y, matrix.yy, matrix.y0), bottom = whole(box.bottom(), matrix.yy, matrix.y0);
        // Moves the box to the origin, stretches it to the rounded size and puts it at the rounded
        // corner, so inner points shift in proportion.
        snap.translate(-box.x, -box.y).scale((right - left) / box.width, (bottom - top) / box.height);
        snap.translate(left, top);
    }
    cairo_new_path(cairo);
    for (const auto& [kind, points] : form.steps()) {
        const Point a = snap.apply(points[0]), b = snap.apply(points[1]), c = snap.apply(points[2]);
        if (kind == Form::Step::MOVE) cairo_move_to(cairo, a.x, a.y);
        if (kind == Form::Step::LINE) cairo_line_to(cairo, a.x, a.y);
        if (kind == Form::Step::CURVE) cairo_curve_to(cairo, a.x, a.y, b.x, b.y, c.x, c.y);
        if (kind == Form::Step::CLOSE) cairo_close_path(cairo);
    }
}

void Canvas::ink(const Paint& paint, const Form& form) {
    cairo_t* cairo = cairo_.get();
    if (paint.stops.size() == 1) {
        const Colour& colour = paint.stops[0].colour;
        return cairo_set_source_rgba(cairo, colour.red, colour.green, colour.blue, colour.alpha);
    }
    const Point from = paint.from, to = paint.to;
    cairo_pattern_t* gradient = paint.radius
                                    ? cairo_pattern_create_radial(from.x, from.y, 0, from.x, from.y, paint.radius)
                                    : cairo_pattern_create_linear(from.x, from.y, to.x, to.y);
    for (const auto& [at, colour] : paint.stops)
        cairo_pattern_add_color_stop_rgba(gradient, at, colour.red, colour.green, colour.blue, colour.alpha);
    const Rectangle box = form.bounds();
    cairo_matrix_t matrix;
    // Gradient points are given as shares of the form's box, and a pattern matrix leads from user
    // space to the pattern. With a box from 20 to 60, the place 30 becomes (30 - 20) / 40 = 0.25.
    // The lower bound of 0.01 keeps a flat box from dividing by zero.
    cairo_matrix_init_scale(&matrix, 1 / std::max(box.width, 0.01), 1 / std::max(box.height, 0.01));
    cairo_matrix_translate(&matrix, -box.x, -box.y);
    cairo_pattern_set_matrix(gradient, &matrix);
    cairo_set_source(cairo, gradient);
    // The context holds its own reference to the pattern, so only ours is given up.
    cairo_pattern_destroy(gradient);
}

// Keeps lines at least one pixel thick: at scale 2 a pixel is 0.5 units, so a width of 0.2 becomes
// 0.5. The result depends on the current matrix, so call it under the one used for the stroke.
void Canvas::setLine(double width) {
    double pixel = 1, none = 0;
    cairo_device_to_user_distance(cairo_.get(), &pixel, &none);
    cairo_set_line_width(cairo_.get(), std::max(width, std::hypot(pixel, none)));
}

// Narrow pictures are stretched by the views, and noise would become stripes.
static bool isLarge(const Rectangle& pixels) { return pixels.width > 200 && pixels.height > 100; }

void Canvas::fill(const Form& form, const Paint& paint) {
    cairo_t* cairo = cairo_.get();
    cairo_matrix_t matrix;
    cairo_get_matrix(cairo, &matrix);
    const Matrix toPixels = {matrix.xx, matrix.yx, matrix.xy, matrix.yy, matrix.x0, matrix.y0};
    const Rectangle covered = toPixels.apply(form.bounds()).grown(1);
    const Rectangle part = covered.intersected({0, 0, 1.0 * picture_.width(), 1.0 * picture_.height()});
    if (paint.stops.size() > 1 && scale_ <= 1 && isLarge(part)) {
        // The extra pixel makes up for rounding the corner down: a part from 3.9 to 14.1 is 10.2
        // wide, and 3 + 11 would end at 14, short of it.
        const Rectangle whole = {std::floor(part.x), std::floor(part.y), std::ceil(part.width) + 1,
                                 std::ceil(part.height) + 1};
        const Picture gradient = paintGradient(paint, form.bounds(), toPixels, whole);
        // cairo ties a source to the matrix in force when it is set. Without the identity here the
        // ready pixels would be scaled again; the old matrix must be back before the path is
        // traced.
        cairo_identity_matrix(cairo);
        cairo_set_source_surface(cairo, gradient.surface(), whole.x, whole.y);
        cairo_set_matrix(cairo, &matrix);
    } else {
        ink(paint, form);
    }
    trace(form);
    cairo_fill(cairo);
}

// Erases by the alpha of the source, so the colour itself has no effect. Like light and shine, it
// ends with the plain OVER operator that the other methods expect.
void Canvas::cut(const Form& form) {
    cairo_set_operator(cairo_.get(), CAIRO_OPERATOR_DEST_OUT);
    fill(form, BLACK);
    cairo_set_operator(cairo_.get(), CAIRO_OPERATOR_OVER);
}

// ATOP paints only where something is already drawn and leaves the alpha there as it was, so the
// light can't spill past the shapes.
void Canvas::light(const Form& form, const Paint& paint) {
    cairo_set_operator(cairo_.get(), CAIRO_OPERATOR_ATOP);
    fill(form, paint);
    cairo_set_operator(cairo_.get(), CAIRO_OPERATOR_OVER);
}

void Canvas::shine(const Form& form, const Paint& paint) {
    cairo_set_operator(cairo_.get(), CAIRO_OPERATOR_SCREEN);
    fill(form, paint);
    cairo_set_operator(cairo_.get(), CAIRO_OPERATOR_OVER);
}

void Canvas::stroke(const Form& form, const Paint& paint, double width) {
    ink(paint, form);
    trace(form);
    setLine(width);
    cairo_set_line_cap(cairo_.get(), CAIRO_LINE_CAP_ROUND);
    cairo_set_line_join(cairo_.get(), CAIRO_LINE_JOIN_ROUND);
    cairo_stroke(cairo_.get());
}

void Canvas::dashes(const Form& form, const Paint& paint, double width, double length, double gap) {
    const double pattern[] = {length, gap};
    ink(paint, form);
    trace(form);
    setLine(width);
    // Round caps would lengthen each dash by the line width and eat into the gaps.
    cairo_set_line_cap(cairo_.get(), CAIRO_LINE_CAP_BUTT);
    cairo_set_dash(cairo_.get(), pattern, 2, 0);
    cairo_stroke(cairo_.get());
    // The pattern stays in the context, so without this later strokes would be dashed too.
    cairo_set_dash(cairo_.get(), nullptr, 0, 0);
}

void Canvas::edge(const Form& form, const Paint& paint, double width) {
    clipped(form, [&](Canvas&) {
        ink(paint, form);
        trace(form);
        setLine(width);
        // Half of a stroke lies outside the form and is clipped away, so a width of 3 is drawn as
        // 6. Doubling after setLine keeps the visible half at least one pixel thick.
        cairo_set_line_width(cairo_.get(), 2 * cairo_get_line_width(cairo_.get()));
        cairo_set_line_join(cairo_.get(), CAIRO_LINE_JOIN_MITER);
        cairo_stroke(cairo_.get());
    });
}

void Canvas::spread(const std::string& glyph, const Rectangle& box) {
    const auto& [picture, ink] = art::sticker(glyph);
    // Maps the drawn part of the sticker, not its whole surface, onto the box. Both directions are
    // scaled on their own, so proportions may change.
    const Matrix matrix = Matrix().translate(-ink.x, -ink.y).scale(box.width / ink.width, box.height / ink.height);
    placed(Matrix(matrix).translate(box.x, box.y), [&](Canvas&) {
        cairo_set_source_surface(cairo_.get(), picture.get(), 0, 0);
        cairo_pattern_set_filter(cairo_get_source(cairo_.get()), CAIRO_FILTER_BEST);
        cairo_paint(cairo_.get());
    });
}

void Canvas::picture(const Picture& picture, const Rectangle& box) {
    const Matrix matrix = Matrix().scale(box.width / picture.width(), box.height / picture.height());
    placed(Matrix(matrix).translate(box.x, box.y), [&](Canvas&) {
        cairo_set_source_surface(cairo_.get(), picture.surface(), 0, 0);
        cairo_paint(cairo_.get());
    });
}

void Canvas::part(std::string_view names, const Rectangle& box) { drawParts(cairo_.get(), names, box); }

// The clip narrows any clip already set, and only the restore can widen it again. It uses trace,
// so a crisp form is clipped along the same whole pixels as it is filled.
void Canvas::clipped(const Form& form, const Drawing& drawing) {
    cairo_save(cairo_.get());
    trace(form);
    cairo_clip(cairo_.get());
    drawing(*this);
    cairo_restore(cairo_.get());
}

// Collects the drawing in a group and fades it as a whole. Two overlapping opaque shapes at alpha
// 0.5 show one even 0.5, where fading each would give 0.75 in the overlap.
void Canvas::faded(double alpha, const Drawing& drawing) {
    cairo_push_group(cairo_.get());
    drawing(*this);
    cairo_pop_group_to_source(cairo_.get());
    cairo_paint_with_alpha(cairo_.get(), alpha);
}

void Canvas::greyed(const Drawing& drawing) {
    Canvas layer(*this, 0);
    drawing(layer);
    cairo_surface_flush(layer.picture_.surface());
    for (int y = 0; y < layer.picture_.height(); ++y)
        for (std::uint32_t& pixel : layer.picture_.row(y)) {
            // The weights add up to 10, so red 200, green 100 and blue 50 give 1250 / 10 = 125.
            // The channels are premultiplied, and a weighted mean can't exceed the largest of
            // them, so the grey stays within the alpha.
            const std::uint32_t grey = (3 * (pixel >> 16 & 255) + 6 * (pixel >> 8 & 255) + (pixel & 255)) / 10;
            pixel = (pixel & 0xFF000000) | grey * 0x010101;
        }
    cairo_surface_mark_dirty(layer.picture_.surface());
    cairo_save(cairo_.get());
    cairo_identity_matrix(cairo_.get());
    cairo_set_source_surface(cairo_.get(), layer.picture_.surface(), 0, 0);
    cairo_paint(cairo_.get());
    cairo_restore(cairo_.get());
}

// The given matrix applies first and the current one after it, so nested placements add up from
// the inside out.
void Canvas::placed(const Matrix& matrix, const Drawing& drawing) {
    const cairo_matrix_t change = {matrix.a, matrix.b, matrix.c, matrix.d, matrix.tx, matrix.ty};
    cairo_save(cairo_.get());
    cairo_transform(cairo_.get(), &change);
    drawing(*this);
    cairo_restore(cairo_.get());
}

// Runs the drawing twice, first on the shadow's layer and then here. It must therefore draw the
// same both times, and on the canvas it is handed.
void Canvas::shadowed(const Shadow& shadow, const Drawing& drawing) {
    cast(shadow, drawing);
    drawing(*this);
}

void Canvas::shadow(const Form& form, const Shadow& shadow) {
    cast(shadow, [&](Canvas& layer) { layer.fill(form, BLACK); });
}

void Canvas::rim(const Form& form, double width, const Shadow& light) {
    cast(light, [&](Canvas& layer) { layer.stroke(form, BLACK, width); });
}

// Casts the shadow of a frame around the form, so that it falls inwards, and clips off what lies
// outside. The frame is wide enough that its outer edge can't lighten the shadow: a blur of 4 and
// a shift of 2 give 3 * 4 + 2 + 1 = 15.
void Canvas::hollow(const Form& form, const Shadow& shadow) {
    const double reach = 3 * shadow.blur + std::abs(shadow.down) + 1;
    clipped(form, [&](Canvas&) {
        cast(shadow, [&](Canvas& layer) {
            layer.fill(art::box(form.bounds().grown(reach)), BLACK);
            layer.cut(form);
        });
    });
}

// Draws only the shadow. Blur, shift and margin follow scale_, not the current matrix, so a shadow
// inside placed keeps its softness and still falls straight down.
void Canvas::cast(const Shadow& shadow, const Drawing& drawing) {
    // Room for the blur and the shift, so shapes just outside the canvas still cast into it. Blur
    // 4, shift 2 and scale 2 give 28 pixels, and the mask is then placed at -28 and 4 - 28 = -24.
    const int margin = static_cast<int>(std::ceil((3 * shadow.blur + std::abs(shadow.down)) * scale_));
    Canvas layer(*this, margin);
    drawing(layer);
    cairo_surface_flush(layer.picture_.surface());
    cairo_surface_t* shade = blurredAlpha(layer.picture_, shadow.blur * scale_);
    cairo_save(cairo_.get());
    cairo_identity_matrix(cairo_.get());
    const Colour& colour = shadow.colour;
    // The strength comes from shadow.alpha; the alpha of the colour is not used.
    cairo_set_source_rgba(cairo_.get(), colour.red, colour.green, colour.blue, shadow.alpha);
    cairo_mask_surface(cairo_.get(), shade, -margin, std::floor(shadow.down * scale_ + 0.5) - margin);
    cairo_restore(cairo_.get());
    cairo_surface_destroy(shade);
}

}  // namespace art
