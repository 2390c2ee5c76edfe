// Pictures of the network on the screen.
#pragma once

#include "platform/base/Injector.h"
#include "platform/display/Image.h"
#include "poker/assets/UrlFactory.h"
#include "poker/core/files/ICoreLoaderFacade.h"

namespace poker {

// Puts the picture of an address into an image, which keeps its size and, until then, its placeholder. Only the latest
// address counts. Listen before loading: a known picture comes at once.
class ImageLoader : public EventDispatcher {
public:
    static constexpr std::string_view COMPLETE_LOAD_EVENT = "COMPLETE_LOAD_EVENT";

    ImageLoader(Ref<display::Image> image, std::string_view url) : image_(std::move(image)), url_(url) {}
    ~ImageLoader() override {
        if (Injector::current()) clear();  // some views outlive the game
    }

    void load();
    void loadFromUrl(std::string_view url);
    void clear();  // waits for nothing more; the image stays as it is
    const Ref<display::Image>& image() const { return image_; }
    bool isLoaded() const { return loaded_; }

private:
    void onLoad(const Ref<gpu::Bitmap>& picture);

    Ref<display::Image> image_;
    std::string url_;
    bool loaded_ = false;
    Handler waiting_;
    Inject<ICoreLoaderFacade> loader_;
};

// Asks for whole families of pictures, so that they are there when somebody wants to see them.
class ImagesPreloader : public Object {
public:
    void preloadSmiles();
    void preloadGifts(const std::vector<std::string>& addresses);
    void preloadAdBanners();

private:
    void load(const std::string& url) { loader_->loadImage(url, on(this, &ImagesPreloader::arrived)); }
    void arrived() {}

    Inject<UrlFactory> urlFactory_;
    Inject<ICoreLoaderFacade> loader_;
    Inject<FlashVars> flashVars_;
};

}  // namespace poker
