// Pictures that grow without stretching their edges.
#pragma once

#include "platform/display/Image.h"

namespace display {

// Along one direction: what keeps its size at the beginning, and the part behind it that is stretched.
struct Span {
    double first = 0, middle = 0;
};

struct Grid {
    std::optional<Span> across, down;  // none: all of it is stretched
    bool tiled = false;                // the middle is repeated instead

    static Grid three(double first, double middle, bool vertical = false) {
        return vertical ? Grid{{}, Span{first, middle}} : Grid{Span{first, middle}, {}};
    }
    static Grid nine(const Rectangle& middle) { return {Span{middle.x, middle.width}, Span{middle.y, middle.height}}; }
    static Grid repeated() { return {{}, {}, true}; }
};

// Width and height lay the parts out anew. Edges without room shrink in proportion.
class Sliced : public Picture {
public:
    Sliced(const Ref<gpu::Texture>& texture, const Grid& grid);

    void setWidth(double width) override { width_ = width; }
    void setHeight(double height) override { height_ = height; }
    Rectangle getBounds(const DisplayObject* space) const override;
    void render(const RenderState& state) override;

private:
    Grid grid_;
    double width_, height_;
};

}  // namespace display
