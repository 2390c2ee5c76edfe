/*
 * Holds pixels until the GPU needs them, uploads them on first use and again after a lost context,
 * and cuts views out of them. A TexturePage owns the OpenGL texture and the sources of its pixels.
 * A Texture is a view: a shared page, a rectangle of coordinates on it, a size and a scale.
 * region, picture, mirrored and part make new views on the same page and copy no pixels.
 */
#include "platform/gpu/Texture.h"

#include "platform/base/Log.h"
#include "platform/gpu/Capture.h"
#include "platform/gpu/Pipeline.h"
#include "platform/gpu/bitmap/Drawing.h"

namespace gpu {

namespace {

constexpr Rectangle WHOLE{0, 0, 1, 1};

}  // namespace

TexturePage::TexturePage(const Ref<Bitmap>& pixels, Reload reload)
    : width_(pixels->width()), height_(pixels->height()), kept_(pixels->copy()), reload_(std::move(reload)) {}

TexturePage::TexturePage(int width, int height, Reload reload, Ref<const GpuPixels> ready)
    : width_(width), height_(height), ready_(std::move(ready)), reload_(std::move(reload)) {}

TexturePage::~TexturePage() {
    // If the pipeline is gone, the OpenGL name went with its context, and the same number may by
    // now belong to another texture.
    if (!gpu_.expired()) glDeleteTextures(1, &handle_);
}

// Numbers start at 1 and do not repeat, so a Batch sees an updated page as a different texture
// although its OpenGL name stays the same.
std::uint64_t TexturePage::newNumber() {
    static std::uint64_t last = 0;
    return ++last;
}

// The page keeps its width and height, so the new pixels must match them; Texture::update tests
// this before it calls.
void TexturePage::update(const Ref<Bitmap>& pixels) {
    kept_ = pixels->copy();
    // Both would bring back the old pixels at a later upload.
    ready_ = nullptr, reload_ = nullptr;
    number_ = newNumber();
    if (!gpu_.expired()) upload();
}

void TexturePage::setReady(Ref<const GpuPixels> ready) {
    if (!isReady()) ready_ = std::move(ready);
}

void TexturePage::keepHalf() {
    // Possible only before the upload and with even sides. The page still reports its full size,
    // so coordinates and views stay right: a page of 512 by 256 is uploaded as 256 by 128.
    if (keepsHalf_ || !gpu_.expired() || width_ % 2 || height_ % 2) return;
    keepsHalf_ = true;
    if (ready_) ready_ = std::make_shared<const GpuPixels>(ready_->halved());
}

unsigned TexturePage::handle() {
    // The pipeline dies with its context, so an expired gpu_ means never uploaded or lost since;
    // both cases take the same way below.
    if (!gpu_.expired()) return handle_;
    glGenTextures(1, &handle_);
    gpu_ = Context::current()->pipeline();
    upload();
    return handle_;
}

void TexturePage::upload() {
    // Ready pixels serve one upload; a later one has to get them from pixels().
    Ref<const GpuPixels> source = std::exchange(ready_, nullptr);
    if (const Ref<const Bitmap> made = source ? nullptr : pixels()) {
        source = std::make_shared<const GpuPixels>(*made);
        // pixels() gives the full size. Ready pixels must already have half the size here, or the
        // test below rejects them.
        if (keepsHalf_) source = std::make_shared<const GpuPixels>(source->halved());
    }
    const int share = keepsHalf_ ? 2 : 1;
    if (!source || source->width != width_ / share || source->height != height_ / share) {
        base::log("gpu", LogLevel::WARN, "The pixels of a texture cannot be made again.");
        // A single pixel stands in, so that drawing goes on with a valid texture.
        source = std::make_shared<const GpuPixels>(*make<Bitmap>(1, 1));
    }
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, handle_);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, source->width, source->height, 0, GL_RGBA, GL_UNSIGNED_BYTE,
                 source->colours.data());
    // With a reload the pixels can be made again after a loss; without one the copy stays as their
    // source.
    if (reload_) kept_ = nullptr;
}

// The scale is the number of page pixels per unit: a page 200 wide at scale 2 makes a texture 100
// wide.
Texture::Texture(Ref<TexturePage> page, double scale)
    : page_(std::move(page)),
      scale_(scale),
      width_(page_->width() / scale),
      height_(page_->height() / scale),
      coordinates_(WHOLE) {}

Ref<Texture> Texture::fromBitmap(const Ref<Bitmap>& bitmap, double scale, TexturePage::Reload reload) {
    return make<Texture>(make<TexturePage>(bitmap, std::move(reload)), scale);
}

Ref<Texture> Texture::fromColour(double width, double height, Argb colour) {
    // One pixel is stretched over the whole size, so a large area costs no more memory than a
    // small one.
    return fromBitmap(make<Bitmap>(1, 1, colour))->part(WHOLE, width, height);
}

Ref<Texture> Texture::region(const Rectangle& part) const {
    const Rectangle inside = part.intersected({0, 0, width_, height_});
    // For a texture 100 wide that starts at 0.5 and takes 0.25 of its page, one unit takes 0.0025.
    // A region at 20 with width 40 then starts at 0.55 and takes 0.1. In a mirrored texture the
    // step is negative and leads the right way, too.
    const double x = coordinates_.width / width_, y = coordinates_.height / height_;  // what one pixel takes
    return this->part(
        {coordinates_.x + inside.x * x, coordinates_.y + inside.y * y, inside.width * x, inside.height * y},
        inside.width, inside.height);
}

// The box is in pixels of the page, not in units of this texture. At scale 2 and finer 2 the new
// scale is 4, so a box 80 wide becomes 20 wide.
Ref<Texture> Texture::picture(const Rectangle& box, double finer) const {
    if (!Rectangle{0, 0, 1.0 * page_->width(), 1.0 * page_->height()}.holds(box)) return nullptr;
    const double scale = scale_ * finer;
    return make<Texture>(page_, scale)->region({box.x / scale, box.y / scale, box.width / scale, box.height / scale});
}

Ref<Texture> Texture::mirrored(bool horizontal, bool vertical) const {
    Rectangle turned = coordinates_;
    // The far edge becomes the start and the width turns negative: 0.2 with width 0.5 becomes 0.7
    // with width -0.5.
    if (horizontal) turned.x += std::exchange(turned.width, -turned.width);
    if (vertical) turned.y += std::exchange(turned.height, -turned.height);
    return part(turned, width_, height_);
}

Ref<Texture> Texture::part(const Rectangle& coordinates, double width, double height) const {
    const auto result = make<Texture>(page_, scale_);
    result->coordinates_ = coordinates, result->width_ = width, result->height_ = height;
    return result;
}

// The size in pixels of the page; rounding removes what the division by the scale left over.
Rectangle Texture::image() const { return {0, 0, std::round(width_ * scale_), std::round(height_ * scale_)}; }

Ref<Bitmap> Texture::pixels() const {
    const Rectangle all = image();
    if (!(all.width > 0 && all.height > 0)) return nullptr;
    // The GPU can supply what the page does not keep. One unit is one pixel here and sampling is
    // not smooth, so no pixels are blended.
    if (!page_->isKept() && Context::current())
        return capture(all.width, all.height, 0,
                       [&](Batch& batch) { batch.add(*this, cornersOf(all), {.smooth = false}); });
    const Ref<const Bitmap> page = page_->pixels();
    if (!page) return nullptr;
    const auto result = make<Bitmap>(all.width, all.height);
    Matrix place;
    // From page pixels to coordinates, then to this view, then to pixels of the result. With a
    // page 200 wide and a view at 0.5 with width 0.25, pixel 100 goes to 0 and pixel 150 to 50.
    place.scale(1.0 / page_->width(), 1.0 / page_->height()).translate(-coordinates_.x, -coordinates_.y);
    draw(*result, *page, {place.scale(all.width / coordinates_.width, all.height / coordinates_.height), false});
    return result;
}

void Texture::update(const Ref<Bitmap>& bitmap) {
    const auto isLike = [&](double width, double height) {
        return bitmap->width() == width && bitmap->height() == height;
    };
    if (!isLike(image().width, image().height)) throw BitmapError("A texture is updated by pixels of its own size.");
    // Updating the page in place changes every view that shares it. A view of just a part gets a
    // page of its own instead, and the others keep the old pixels.
    if (coordinates_ == WHOLE && isLike(page_->width(), page_->height())) return page_->update(bitmap);
    page_ = make<TexturePage>(bitmap);
    coordinates_ = WHOLE;
}

}  // namespace gpu
