#include "platform/gpu/Texture.h"

#include "platform/gpu/Pipeline.h"

namespace gpu {

namespace {

// The GPU wants red first and colours multiplied by alpha, so that edges blend without a rim.
std::uint32_t forGpu(Argb colour) {
    const std::uint32_t alpha = colour >> 24;
    const auto part = [&](int shift) { return ((colour >> shift & 255) * alpha + 127) / 255; };
    return alpha << 24 | part(0) << 16 | part(8) << 8 | part(16);
}

}  // namespace

TexturePage::TexturePage(Ref<Bitmap> pixels, Reload reload)
    : width_(pixels->width()), height_(pixels->height()), pixels_(std::move(pixels)), reload_(std::move(reload)) {}

TexturePage::~TexturePage() {
    const Context* context = Context::current();
    if (handle_ && context && context->generation() == generation_) glDeleteTextures(1, &handle_);
}

void TexturePage::update(const Ref<Bitmap>& pixels) {
    if (pixels->width() != width_ || pixels->height() != height_)
        throw BitmapError("A texture is updated by pixels of its own size.");
    pixels_ = pixels;
    reload_ = nullptr;
    if (handle_ && generation_ == Context::current()->generation()) upload();
}

unsigned TexturePage::handle() {
    if (handle_ && generation_ == Context::current()->generation()) return handle_;
    generation_ = Context::current()->generation();
    glGenTextures(1, &handle_);
    upload();
    return handle_;
}

void TexturePage::upload() {
    const Ref<Bitmap> source = pixels();
    if (!source || source->width() != width_ || source->height() != height_) return;  // its file has changed since
    auto& packed = Context::current()->pipeline().upload;
    packed.resize(static_cast<std::size_t>(width_) * height_);
    std::transform(source->pixels(), source->pixels() + packed.size(), packed.begin(), forGpu);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, handle_);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width_, height_, 0, GL_RGBA, GL_UNSIGNED_BYTE, packed.data());
    if (reload_) pixels_ = nullptr;
}

Texture::Texture(Ref<TexturePage> page, const Rectangle& region, double scale)
    : page_(std::move(page)),
      region_(region),
      scale_(scale),
      width_(region.width / scale),
      height_(region.height / scale),
      coordinates_{region.x / page_->width(), region.y / page_->height(), region.width / page_->width(),
                   region.height / page_->height()} {}

Ref<Texture> Texture::fromBitmap(const Ref<Bitmap>& bitmap, double scale, TexturePage::Reload reload) {
    const Rectangle all{0, 0, static_cast<double>(bitmap->width()), static_cast<double>(bitmap->height())};
    return make<Texture>(make<TexturePage>(bitmap, std::move(reload)), all, scale);
}

Ref<Texture> Texture::fromColour(double width, double height, Argb colour) {
    const auto texture = fromBitmap(make<Bitmap>(1, 1, colour));
    texture->width_ = width, texture->height_ = height;
    return texture;
}

Ref<Texture> Texture::region(const Rectangle& part) const {
    const Rectangle wanted{region_.x + part.x * scale_, region_.y + part.y * scale_, part.width * scale_,
                           part.height * scale_};
    return make<Texture>(page_, wanted.intersected(region_), scale_);
}

Ref<Bitmap> Texture::pixels() const {
    const Ref<Bitmap> page = page_->pixels();
    if (!page) return nullptr;
    const auto left = static_cast<int>(region_.x), top = static_cast<int>(region_.y);
    const auto result = make<Bitmap>(std::max(region_.width, 1.0), std::max(region_.height, 1.0));
    Argb* to = result->edit();
    for (int y = 0; y < result->height(); ++y) {
        const Argb* from = page->pixels() + static_cast<std::ptrdiff_t>(top + y) * page->width() + left;
        to = std::copy(from, from + result->width(), to);
    }
    return result;
}

}  // namespace gpu
