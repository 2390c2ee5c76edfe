/*
 * Shows a square photo inside a frame and swaps the picture when a load finishes. The constructor
 * puts up a one-pixel placeholder stretched to the square, load hands an address to the shared
 * loader, and onPhoto turns the bitmap it gets into the new texture.
 */
#include "poker/profile/user/UserProfileUserIcon.h"

#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageUtils.h"

namespace poker {

static constexpr double SIZE = 120;

UserProfileUserIcon::UserProfileUserIcon()
    : photo_(ImageFactory::create(DynamicTextureFactory::getTextureFromColor(1, 1, 0xFF000000))) {
    // Added before the frame, so that the frame's border lies over the photo's edges.
    addPiece(*this, photo_, {.x = 5, .y = 6, .width = SIZE, .height = SIZE});
    addSliced(*this, "popups/user-profile/base-info/board-avatar", display::Grid::nine({6, 6, 10, 10}),
              {.width = SIZE + 10, .height = SIZE + 10});
    setTouchable(false);
}

void UserProfileUserIcon::load(std::string_view url) {
    const Handler waiting = on(this, &UserProfileUserIcon::onPhoto);
    // Must come before the new request: it takes the handler off all earlier addresses, or a slow
    // older photo could arrive last and replace the newer one.
    loader_->removeLoadImageHandlerForAllUrls(waiting);
    loader_->loadImage(url, waiting);
}

void UserProfileUserIcon::onPhoto(const Ref<gpu::Bitmap>& photo) {
    // The bitmap is cut to the scaled size of the square, so photos that are not square are
    // cropped and not distorted.
    const auto side = static_cast<unsigned>(scaleValue(SIZE));
    photo_->setTexture(gpu::Texture::fromBitmap(resizeImage(*photo, side, side, ResizeStyle::CROP)));
}

}  // namespace poker
