// Pictures as the GPU draws them.
#pragma once

#include "platform/gpu/Rectangle.h"
#include "platform/gpu/bitmap/Bitmap.h"

namespace gpu {

// Pixels on the GPU, uploaded when they are first drawn. Shared by all regions; gone with the last of them.
class TexturePage : public Object {
public:
    // Without a way to make the pixels again, they are kept for the day when the GPU loses them.
    using Reload = std::function<Ref<Bitmap>()>;
    explicit TexturePage(Ref<Bitmap> pixels, Reload reload = {});
    ~TexturePage() override;

    int width() const { return width_; }
    int height() const { return height_; }
    void update(const Ref<Bitmap>& pixels);  // of the same size
    unsigned handle();                       // OpenGL's name; uploads what is waiting
    Ref<Bitmap> pixels() const { return pixels_ || !reload_ ? pixels_ : reload_(); }  // none of a render target

private:
    void upload();

    int width_, height_, generation_ = 0;
    unsigned handle_ = 0;
    Ref<Bitmap> pixels_;
    Reload reload_;
};

// A whole page or a part of it. Sizes are device pixels: those of the image divided by the texture's scale.
class Texture : public Object {
public:
    Texture(Ref<TexturePage> page, const Rectangle& region, double scale);

    static Ref<Texture> fromBitmap(const Ref<Bitmap>& bitmap, double scale = 1, TexturePage::Reload reload = {});
    static Ref<Texture> fromColour(double width, double height, Argb colour);  // one pixel, drawn in this size
    Ref<Texture> region(const Rectangle& part) const;                          // in device pixels, cut to the texture

    double width() const { return width_; }
    double height() const { return height_; }
    double scale() const { return scale_; }
    TexturePage& page() const { return *page_; }
    const Rectangle& coordinates() const { return coordinates_; }  // on the page, 0 to 1
    Ref<Bitmap> pixels() const;                                    // the part's own copy; none of a render target
    void update(const Ref<Bitmap>& bitmap) { page_->update(bitmap); }

private:
    Ref<TexturePage> page_;
    Rectangle region_;  // in pixels of the page
    double scale_, width_, height_;
    Rectangle coordinates_;
};

}  // namespace gpu
