#include "poker/toolkit/widgets/UserIcon.h"

#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageFactory.h"
#include "poker/toolkit/pictures/ImageUtils.h"

namespace poker {

namespace {

constexpr double SIZE = 106;  // of the frame, in design units
constexpr display::Rectangle PHOTO{8, 5, 92, 94};

Ref<gpu::Texture> noPhoto() {
    const auto silhouette = ImageFactory::theme()->getTexture("game/player/icon");
    return silhouette ? silhouette : DynamicTextureFactory::getTextureFromColor(1, 1, 0xFF000000);
}

}  // namespace

UserIcon::UserIcon(double size)
    : size_(size),
      photo_(ImageFactory::create(noPhoto())),
      frame_(ImageFactory::createByTextureId("popups/profile/avatar/border")),
      vipFrame_(ImageFactory::createByTextureId("popups/profile/avatar/border-vip")) {}

void UserIcon::init() {
    const double scale = size_ / scaleValue(SIZE);
    setPosition(*photo_, scaleValue(PHOTO.x * scale), scaleValue(PHOTO.y * scale));
    photo_->setWidth(scaleValue(PHOTO.width * scale));
    photo_->setHeight(scaleValue(PHOTO.height * scale));
    for (const auto& frame : {frame_, vipFrame_}) frame->setScale(scale);
    for (const auto& part : {photo_, frame_, vipFrame_}) addChild(part);
    setVip(false);
    Container::init();
}

void UserIcon::setIconTexture(const Ref<gpu::Texture>& texture) { photo_->setTexture(texture ? texture : noPhoto()); }

void UserIcon::setIconBitmapData(const Ref<gpu::Bitmap>& picture) {
    const auto side = static_cast<unsigned>(size_);
    setIconTexture(!picture ? nullptr : gpu::Texture::fromBitmap(resizeImage(*picture, side, side, ResizeStyle::CROP)));
}

void UserIcon::setVip(bool vip) {
    frame_->setVisible(!vip);
    vipFrame_->setVisible(vip);
}

}  // namespace poker
