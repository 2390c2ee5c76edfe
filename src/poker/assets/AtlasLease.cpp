/*
 * Keeps a set of on-demand atlases in memory for as long as the lease lives. The constructor
 * gathers their names, init() registers them with the shared TextureLoader and asks for them, and
 * the destructor gives them back. The handler runs from loaded() only if an atlas was missing at
 * init(); otherwise isReady() is true at once.
 */
#include "poker/assets/AtlasLease.h"

#include "platform/base/Injector.h"
#include "poker/assets/AssetsUtil.h"
#include "poker/assets/UrlFactory.h"
#include "poker/core/FlashVars.h"

namespace poker {

namespace {

// The server of the configuration, or the package.
std::string atlasFolder() {
    const std::string server = inject<FlashVars>()->text("assets_url");
    const bool isServer = server.starts_with("http://") || server.starts_with("https://");
    return joinUrl({isServer ? server : "", "assets/textures"});
}

}  // namespace

AtlasLease::AtlasLease(const std::vector<std::string_view>& textureIds, const std::vector<std::string>& atlases,
                       const Handler& ready)
    : assets_(inject<AssetsProxy>()), atlases_(atlases), tell_(ready) {
    for (const std::string& atlas : getDownloadableAtlasesByAssets(assets_->assetManager(), textureIds))
        if (std::ranges::find(atlases_, atlas) == atlases_.end()) atlases_.push_back(atlas);
}

void AtlasLease::init() {
    TextureLoader& loader = assets_->textureLoader();
    const std::string folder = atlases_.empty() ? "" : atlasFolder();
    // Each atlas becomes an item of the same name. This must come before load(), which throws for
    // an item it does not know.
    for (const std::string& atlas : atlases_) loader.config().add(atlas, folder, {atlas});
    const auto isHere = [&](const std::string& atlas) { return assets_->assetManager().atlas(atlas) != nullptr; };
    // Asked before load(), because a load with nothing to wait for may complete inside the call.
    ready_ = std::ranges::all_of(atlases_, isHere);
    // Even when all is in memory the load is requested, so that this lease counts as a user and
    // another one's end does not remove the atlases.
    if (!atlases_.empty()) request_ = loader.load(atlases_, ready_ ? Handler() : on(this, &AtlasLease::loaded));
}

void AtlasLease::loaded() {
    // Set before the handler runs, so that it already finds isReady() true.
    ready_ = true;
    tell_();
}

AtlasLease::~AtlasLease() {
    // The request may still be waiting or running, and must not call loaded() on a lease that is
    // gone.
    if (request_) request_->removeListener();
    assets_->textureLoader().unloadItems(atlases_);
}

}  // namespace poker
