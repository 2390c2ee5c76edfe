// Pictures on the screen.
#pragma once

#include "platform/display/DisplayObject.h"
#include "platform/gpu/Batch.h"

namespace display {

// What all drawn pictures have: a texture, a tint, smoothing, and a mirror that makes no new texture.
class Picture : public DisplayObject {
public:
    const Ref<gpu::Texture>& texture() const { return texture_; }
    virtual void setTexture(const Ref<gpu::Texture>& texture) { texture_ = texture; }
    std::uint32_t colour() const { return paint_.tint; }
    void setColour(std::uint32_t rgb) { paint_.tint = rgb; }  // multiplies
    void setSmoothing(bool smooth) { paint_.smooth = smooth; }
    void mirror(bool horizontal, bool vertical) { mirrorX_ = horizontal, mirrorY_ = vertical; }

protected:
    Point mirrored(Point point) const {  // of places within the texture, 0 to 1
        return {mirrorX_ ? 1 - point.x : point.x, mirrorY_ ? 1 - point.y : point.y};
    }
    gpu::Paint paint(const RenderState& state) const { return {paint_.tint, state.alpha, paint_.smooth}; }

private:
    Ref<gpu::Texture> texture_;
    gpu::Paint paint_;
    bool mirrorX_ = false, mirrorY_ = false;
};

// One texture in a rectangle, whose corners can be moved. Another texture is stretched into the same rectangle.
class Image : public Picture {
public:
    explicit Image(const Ref<gpu::Texture>& texture = nullptr);

    void setTexture(const Ref<gpu::Texture>& texture) override;
    void readjustSize();  // as large as the texture

    enum CornerIndex { TOP_LEFT, TOP_RIGHT, BOTTOM_LEFT, BOTTOM_RIGHT };
    void setCorner(CornerIndex corner, Point position) { corners_[corner].position = position; }
    void setCoordinates(CornerIndex corner, Point inTexture) { corners_[corner].coordinates = inTexture; }
    Point corner(CornerIndex corner) const { return corners_[corner].position; }

    Rectangle getBounds(const DisplayObject* space) const override;
    void render(const RenderState& state) override;

private:
    void setSize(double width, double height);

    gpu::Corners corners_;
    double width_ = 0, height_ = 0;
};

// A rectangle of one colour. At alpha 0 it draws nothing and still takes touches.
class Quad : public DisplayObject {
public:
    Quad(double width, double height, std::uint32_t rgb = 0xFFFFFF) : size_{0, 0, width, height}, colour_(rgb) {}
    std::uint32_t colour() const { return colour_; }
    void setColour(std::uint32_t rgb) { colour_ = rgb; }
    void setWidth(double width) override { size_.width = width; }
    void setHeight(double height) override { size_.height = height; }
    Rectangle getBounds(const DisplayObject* space) const override;
    void render(const RenderState& state) override;

private:
    Rectangle size_;
    std::uint32_t colour_;
};

// A texture that shows only where the mask is opaque. Combined once, not in every frame.
Ref<gpu::Texture> maskedTexture(const Ref<gpu::Texture>& picture, const Ref<gpu::Texture>& mask);

}  // namespace display
