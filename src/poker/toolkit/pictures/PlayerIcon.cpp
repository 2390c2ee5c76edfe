/*
 * Shows an icon cut by an optional mask, below an optional overlay.
 */
#include "poker/toolkit/pictures/PlayerIcon.h"

#include "poker/toolkit/controls/Pieces.h"

namespace poker {

PlayerIcon::PlayerIcon(const Ref<gpu::Texture>& defaultIcon, const Ref<gpu::Texture>& mask,
                       const Ref<gpu::Texture>& overlay)
    : default_(defaultIcon), mask_(mask), image_(addPiece(*this, ImageFactory::create(defaultIcon))) {
    if (overlay) addPiece(*this, ImageFactory::create(overlay));
    reset();
}

void PlayerIcon::setIcon(const Ref<gpu::Texture>& icon) {
    icon_ = icon;
    // Without a mask the icon is shown as it is. icon() returns the unmasked texture in both
    // cases.
    image_->setTexture(icon && mask_ ? display::maskedTexture(icon, mask_) : icon);
}

}  // namespace poker
