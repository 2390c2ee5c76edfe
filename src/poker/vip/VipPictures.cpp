/*
 * Loads a set of pictures and reports when the wait is over. Adding puts an empty image in its
 * place at once and notes its loader; load then starts those noted so far, so pictures have to be
 * added before it.
 */
#include "poker/vip/VipPictures.h"

#include "poker/core/screen/Scale.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

static constexpr double PATIENCE = 10000;

Ref<display::Image> VipPictures::add(display::Container& parent, std::string_view name, const PictureBox& box) {
    // The box must have both width and height, as they size the empty texture.
    const auto image = addPiece(
        parent,
        ImageFactory::create(DynamicTextureFactory::getTextureEmpty(scaleValue(*box.width), scaleValue(*box.height))),
        box);
    loaders_.push_back(make<ImageLoader>(image, urlFactory_->getVipImageUrl(name)));
    return image;
}

void VipPictures::load() {
    patience_.after(PATIENCE, on(this, &VipPictures::ready));
    for (const auto& loader : loaders_) {
        // Listens first, in case a picture is there at once.
        loader->addEventListener(ImageLoader::COMPLETE_LOAD_EVENT, on(this, &VipPictures::onLoaded));
        loader->load();
    }
}

void VipPictures::onLoaded() {
    if (std::ranges::all_of(loaders_, &ImageLoader::isLoaded)) ready();
}

void VipPictures::ready() {
    // Otherwise the timer would emit READY once more after the pictures have come.
    patience_.cancel();
    emit(READY);
}

}  // namespace poker
