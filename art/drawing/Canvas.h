// Where a picture is drawn. Everything is told in design units; the canvas knows how many pixels one of them takes,
// puts straight edges on whole pixels and lets no line become thinner than one.
#pragma once

#include "art/drawing/Form.h"
#include "art/drawing/Paint.h"

struct _cairo;
struct _cairo_surface;

namespace art {

// The finished pixels: alpha, red, green, blue from the top byte, colours multiplied by alpha.
class Picture {
public:
    Picture(int width, int height);
    explicit Picture(const std::string& file);  // a PNG

    int width() const { return width_; }
    int height() const { return height_; }
    std::span<std::uint32_t> row(int y);
    std::span<const std::uint32_t> row(int y) const { return const_cast<Picture*>(this)->row(y); }
    bool operator==(const Picture& other) const;
    void write(const std::string& file) const;  // as PNG
    _cairo_surface* surface() const { return surface_.get(); }

private:
    explicit Picture(_cairo_surface* surface);
    std::shared_ptr<_cairo_surface> surface_;
    int width_, height_;
};

struct Shadow {
    double down, blur, alpha;
    Colour colour = BLACK;  // or that of a light
};
inline constexpr Shadow SMALL = {2, 2, 0.45}, UNDER_BUTTON = {4, 4, 0.45}, UNDER_PANEL = {10, 14, 0.55};

class Canvas {
public:
    using Drawing = std::function<void(Canvas&)>;

    Canvas(double width, double height, double scale);

    double width() const { return width_; }
    double height() const { return height_; }
    Rectangle box() const { return {0, 0, width_, height_}; }
    const Picture& picture() const { return picture_; }

    void fill(const Form& form, const Paint& paint);
    void cut(const Form& form);                        // a hole in what has been drawn
    void light(const Form& form, const Paint& paint);  // only on what has been drawn
    void shine(const Form& form, const Paint& paint);  // adds light, so that dark ground keeps its colour
    void stroke(const Form& form, const Paint& paint, double width);  // on the outline, with round ends
    void dashes(const Form& form, const Paint& paint, double width, double length, double gap);
    void edge(const Form& form, const Paint& paint, double width = 1.5);  // inside the outline
    void spread(const std::string& glyph, const Rectangle& box);          // a colour glyph, bent to fill the box
    void picture(const Picture& picture, const Rectangle& box);
    void part(std::string_view names, const Rectangle& box);  // of a drawn picture: "table/rail+green"

    void clipped(const Form& form, const Drawing& drawing);
    void faded(double alpha, const Drawing& drawing);
    void greyed(const Drawing& drawing);
    void placed(const Matrix& matrix, const Drawing& drawing);
    void shadowed(const Shadow& shadow, const Drawing& drawing);    // the drawing, and its shadow below
    void shadow(const Form& form, const Shadow& shadow);            // the shadow alone
    void rim(const Form& form, double width, const Shadow& light);  // a soft line on the outline
    void hollow(const Form& form, const Shadow& shadow);            // what its edge throws into it, clear in the middle

private:
    Canvas(const Canvas& parent, int margin);  // a layer over it that reaches further on each side, in pixels
    void trace(const Form& form);
    void ink(const Paint& paint, const Form& form);
    void setLine(double width);
    void cast(const Shadow& shadow, const Drawing& drawing);

    double width_, height_, scale_;
    Picture picture_;
    std::shared_ptr<_cairo> cairo_;
};

}  // namespace art
