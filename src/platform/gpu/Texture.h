// Pictures as the GPU draws them.
#pragma once

#include "platform/base/Rectangle.h"
#include "platform/gpu/bitmap/Bitmap.h"

namespace gpu {

// Pixels on the GPU, uploaded when they are first drawn. Shared by all regions; gone with the last of them.
class TexturePage : public Object {
public:
    // Without a way to make the pixels again, they are kept for the day when the GPU loses them.
    using Reload = std::function<Ref<Bitmap>()>;
    explicit TexturePage(const Ref<Bitmap>& pixels, Reload reload = {});
    // Large ones are made ready beside the loop. Who draws the page sooner waits for the reload.
    TexturePage(int width, int height, Reload reload, Ref<const GpuPixels> ready = {});
    ~TexturePage() override;

    int width() const { return width_; }
    int height() const { return height_; }
    void update(const Ref<Bitmap>& pixels);  // of the same size
    void setReload(Reload reload) { reload_ = std::move(reload); }
    void setReady(Ref<const GpuPixels> ready);
    // Where all of it is drawn at half its size the GPU gets no more. That saves memory, and thin lines do not flicker.
    void keepHalf();
    bool keepsHalf() const { return keepsHalf_; }
    bool isReady() const { return ready_ || kept_ || !gpu_.expired(); }
    unsigned handle();                                // OpenGL's name; uploads what is waiting
    std::uint64_t number() const { return number_; }  // another one after each update; never one that was there before
    Ref<const Bitmap> pixels() const { return kept_ || !reload_ ? kept_ : reload_(); }
    bool isKept() const { return kept_ != nullptr; }  // else its pixels come fastest from the GPU

private:
    static std::uint64_t newNumber();
    void upload();

    int width_, height_;
    bool keepsHalf_ = false;
    Ref<const Bitmap> kept_;
    Ref<const GpuPixels> ready_;
    Reload reload_;
    std::weak_ptr<void> gpu_;  // ends with the context that knows the handle
    unsigned handle_ = 0;
    std::uint64_t number_ = newNumber();
};

// A whole page or a part of it. Sizes are device pixels: those of the image divided by the texture's scale.
class Texture : public Object {
public:
    explicit Texture(Ref<TexturePage> page, double scale = 1);

    static Ref<Texture> fromBitmap(const Ref<Bitmap>& bitmap, double scale = 1, TexturePage::Reload reload = {});
    static Ref<Texture> fromColour(double width, double height, Argb colour);  // one pixel, drawn in this size
    Ref<Texture> region(const Rectangle& part) const;                          // in device pixels, cut to the texture
    // A part of the page in pixels of its image, drawn "finer" times as large as the rest. None when it lies outside.
    Ref<Texture> picture(const Rectangle& box, double finer = 1) const;
    Ref<Texture> mirrored(bool horizontal, bool vertical) const;

    double width() const { return width_; }
    double height() const { return height_; }
    double scale() const { return scale_; }
    TexturePage& page() const { return *page_; }
    const Rectangle& coordinates() const { return coordinates_; }  // on the page, 0 to 1; backwards when mirrored

    Ref<Bitmap> pixels() const;              // a copy in the size of the image; none when it is empty or lost
    void update(const Ref<Bitmap>& bitmap);  // of the size of pixels(); a region leaves its page as it is

private:
    Ref<Texture> part(const Rectangle& coordinates, double width, double height) const;
    Rectangle image() const;  // its size in pixels

    Ref<TexturePage> page_;
    double scale_, width_, height_;
    Rectangle coordinates_;
};

}  // namespace gpu
