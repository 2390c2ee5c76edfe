/*
 * Brings pictures from the network into images, or asks for them ahead of time. A load first drops
 * the previous wait, then registers a new handler, and onLoad puts the shared texture of the
 * address into the image.
 */
#include "poker/toolkit/pictures/ImageLoader.h"

#include "platform/base/Log.h"
#include "platform/base/Texts.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

void ImageLoader::load() {
    clear();
    loaded_ = false;
    // The handler is stored before the request, because a known picture calls it at once. An empty
    // address requests nothing.
    waiting_ = on(this, &ImageLoader::onLoad);
    if (!url_.empty()) loader_->loadImage(url_, waiting_);
}

void ImageLoader::loadFromUrl(std::string_view url) {
    base::log("gacha_bug", LogLevel::LOG, "ImageLoader.loadFromUrl:", url);
    url_ = url;
    load();
}

void ImageLoader::onLoad(const Ref<gpu::Bitmap>& picture) {
    base::log("gacha_bug", LogLevel::LOG, "ImageLoader.onLoad:", url_);
    image_->setTexture(DynamicTextureFactory::getTextureByUrl(url_, picture));
    // Set before the event, so that listeners already see isLoaded() as true.
    loaded_ = true;
    emit(COMPLETE_LOAD_EVENT);
}

void ImageLoader::clear() {
    if (waiting_) loader_->removeLoadImageHandlerForAllUrls(waiting_);
    waiting_ = {};
}

void ImagesPreloader::preloadSmiles() {
    for (const std::string& id : base::split(Strings::getString("smiles_list"), ";"))
        load(urlFactory_->getSmileImageUrl(id));
}

void ImagesPreloader::preloadGifts(const std::vector<std::string>& addresses) {
    for (const std::string& address : addresses) load(address);
}

void ImagesPreloader::preloadAdBanners() {
    const auto banners = Value::tryParse(flashVars_->text("add_banner_settings"));
    if (!banners || !banners->isList()) {
        base::log("images", LogLevel::WARN, "The list of banners cannot be read.");
        return;
    }
    for (const Value& banner : banners->items()) {
        const std::string* image = banner["image"].asText();
        // An entry whose image is not text is passed over; the others ask for two pictures each.
        if (!image) continue;
        load(urlFactory_->getAdBannerImageUrl(*image));
        load(urlFactory_->getAdBannerLobbyImageUrl(*image));
    }
}

}  // namespace poker
