/*
 * Builds a pin with a photo set into it, in the player's or a friend's look. A common picture, if
 * the theme has it, shows first, and the photo replaces it when the loader brings it.
 */
#include "poker/minigames/journey/Icon.h"

#include "poker/core/screen/Scale.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

constexpr double marginOf(Icon::Kind kind) { return kind == Icon::Kind::YOU ? 12 : 8; }

std::string texture(Icon::Kind kind, std::string_view part) {
    return std::string("popups/stars-journey/avatars/") + (kind == Icon::Kind::YOU ? "my/" : "friend/") +
           std::string(part);
}

Ref<PlayerIcon> shapeOf(Icon::Kind kind) {
    const auto shape = ImageFactory::theme()->getTexture(texture(kind, "mask"));
    return make<PlayerIcon>(shape, shape);
}

}  // namespace

Icon::Icon(Kind kind, std::string_view photoUrl)
    : photoUrl_(photoUrl), pin_(ImageFactory::createByTextureId(texture(kind, "border"))), photo_(shapeOf(kind)) {
    place(*photo_, {.x = marginOf(kind), .y = marginOf(kind)});
    if (const auto nobody = ImageFactory::theme()->getTexture("game/player/icon")) photo_->setIcon(nobody);
    // The pivot is the middle of the lower edge, in whole pixels, so Globe places and turns the
    // icon by its foot: a width of 45 gives 22.
    setPivotX(std::trunc(pin_->width() / 2));  // stands on its lower end
    setPivotY(std::trunc(pin_->height()));
    setTouchable(false);
}

void Icon::init() {
    addChild(pin_);
    addChild(photo_);
    Container::init();
    // Without an address the common picture stays.
    if (!photoUrl_.empty()) loader_->loadImage(photoUrl_, on(this, &Icon::showPhoto));
}

void Icon::showPhoto(const Ref<gpu::Bitmap>& photo) { photo_->setIcon(gpu::Texture::fromBitmap(photo)); }

}  // namespace poker
