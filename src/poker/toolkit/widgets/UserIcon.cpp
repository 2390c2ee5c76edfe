/*
 * Stacks a photo under two frames of which one is visible at a time, all scaled from the frame's
 * design size to the size asked for. Both setters for the photo end in setIconTexture(), which
 * puts the placeholder in when there is none.
 */
#include "poker/toolkit/widgets/UserIcon.h"

#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageUtils.h"

namespace poker {

namespace {

constexpr double SIZE = 106;  // of the frame, in design units
// The opening for the photo, in the units of SIZE; it scales along with the frame.
constexpr display::Rectangle PHOTO{8, 5, 92, 94};

Ref<gpu::Texture> noPhoto() {
    const auto silhouette = inject<AssetsProxy>()->getTexture("game/player/icon");
    // Without the silhouette a single pixel of one colour is stretched over the opening.
    return silhouette ? silhouette : DynamicTextureFactory::getTextureFromColor(1, 1, 0xFF000000);
}

}  // namespace

UserIcon::UserIcon(double size)
    : size_(size),
      photo_(addPiece(*this, ImageFactory::create(noPhoto()))),
      frame_(addImage(*this, "popups/profile/avatar/border")),
      vipFrame_(addImage(*this, "popups/profile/avatar/border-vip")) {
    // At a screen scale of 1, a size of 53 gives 0.5, and the photo lands at 4, 2.5 with 46 by 47.
    const double scale = size / scaleValue(SIZE);
    place(*photo_, {PHOTO.x * scale, PHOTO.y * scale, PHOTO.width * scale, PHOTO.height * scale});
    frame_->setScale(scale), vipFrame_->setScale(scale);
    // Both frames are visible when made; this hides one.
    setVip(false);
}

void UserIcon::setIconTexture(const Ref<gpu::Texture>& texture) { photo_->setTexture(texture ? texture : noPhoto()); }

void UserIcon::setIconBitmapData(const Ref<gpu::Bitmap>& picture) {
    // Drops the fraction: 70.5 pixels become a side of 70.
    const auto side = static_cast<unsigned>(size_);
    setIconTexture(!picture ? nullptr : gpu::Texture::fromBitmap(resizeImage(*picture, side, side, ResizeStyle::CROP)));
}

void UserIcon::setVip(bool vip) {
    frame_->setVisible(!vip);
    vipFrame_->setVisible(vip);
}

}  // namespace poker
