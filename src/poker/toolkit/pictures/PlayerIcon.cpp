#include "poker/toolkit/pictures/PlayerIcon.h"

#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

PlayerIcon::PlayerIcon(const Ref<gpu::Texture>& defaultIcon, const Ref<gpu::Texture>& mask,
                       const Ref<gpu::Texture>& overlay)
    : default_(defaultIcon), mask_(mask), image_(ImageFactory::create(defaultIcon)) {
    if (overlay) overlay_ = ImageFactory::create(overlay);
    reset();
}

void PlayerIcon::init() {
    addChild(image_);
    if (overlay_) addChild(overlay_);
    Container::init();
}

void PlayerIcon::setIcon(const Ref<gpu::Texture>& icon) {
    icon_ = icon;
    image_->setTexture(icon && mask_ ? display::maskedTexture(icon, mask_) : icon);
}

}  // namespace poker
