/*
 * Turns picture ids into textures of the asset manager and hands the manager the files to load.
 * Lookups go through the device's own versions, the player's deck or the grids of the popup panels
 * before they reach the manager, and give null when it has nothing. setAssetList() sorts the files
 * into those loaded now and those kept for later.
 */
#include "poker/assets/AssetsProxy.h"

#include "platform/base/Injector.h"
#include "platform/base/Log.h"
#include "poker/assets/AssetsUtil.h"
#include "poker/core/screen/Scale.h"
#include "poker/model/DataModel.h"

namespace poker {

// A picture that is missing only on a cold start belongs to an atlas that nobody has asked for.
Ref<gpu::Texture> AssetsProxy::getTexture(std::string_view id) const {
    // An id with an entry in versions_ is looked up under the replacing id alone; there is no
    // second try with the id that was asked for.
    const auto own = versions_.find(id);
    Ref<gpu::Texture> found = manager_->texture(own == versions_.end() ? id : own->second);
    if (!found && id == "card-back") found = manager_->texture("cards/back");
    if (!found && !id.empty()) base::logOnce("Theme", LogLevel::WARN, "No texture " + std::string(id));
    return found;
}

// Unlike getTexture(), this ignores versions_ and logs nothing when a picture is missing. Prefixes
// other than "card-face-prefix" are simply joined with the id.
Ref<gpu::Texture> AssetsProxy::getTextureWithPrefix(std::string_view prefix, std::string_view id) const {
    if (prefix != "card-face-prefix") return manager_->texture(std::string(prefix) + std::string(id));
    const auto look = inject<DataModel>()->customizationVO();
    const std::string deck = look ? look->customDeckId.value_or("") : "";
    // The first deck is tried for every card, the second only for ids that begin with J. A card
    // the deck lacks falls through to "cards/", so a deck may be incomplete.
    if (deck == "halloween-cards" || (deck == "jacks-cards" && id.starts_with('J')))
        if (const auto own = manager_->texture(deck + '/' + std::string(id))) return own;
    return manager_->texture("cards/" + std::string(id));
}

Ref<display::Sliced> AssetsProxy::getPopupPanel(std::string_view id) const {
    static constexpr std::pair<std::string_view, display::Rectangle> PANELS[] = {
        {"popups/_stuff/panel-1", {10, 10, 34, 314}},
        {"popups/_stuff/panel-2", {10, 10, 34, 314}},
        {"popups/_stuff/panel-3", {10, 10, 308, 44}},
        {"popups/_stuff/style5/balance-plate", {10, 10, 308, 44}}};
    const auto panel = std::ranges::find(PANELS, id, &std::pair<std::string_view, display::Rectangle>::first);
    // Only ids of the table are looked up, so an unknown one returns null before panel is
    // dereferenced.
    const Ref<gpu::Texture> texture = panel == std::end(PANELS) ? nullptr : getTexture(id);
    if (!texture) return nullptr;
    const display::Rectangle& grid = panel->second;
    const auto image = make<display::Sliced>(
        texture,
        display::Grid::nine({scaleValue(grid.x), scaleValue(grid.y), scaleValue(grid.width), scaleValue(grid.height)}));
    image->setTouchable(false);
    return image;
}

void AssetsProxy::setAssetList(const std::vector<std::string>& urls) {
    // Of three shared pages the last holds all that is small. The lobby draws nothing of the others.
    const bool isHd = std::ranges::any_of(urls, [](const auto& url) { return url.ends_with("/texture-atlas-3.png"); });
    // These atlases are not decoded at the start. The two large shared ones wait only if the list
    // also has the third page, which marks the finer set.
    const auto isShownLater = [&](std::string_view name) {
        const bool isLargeShared = name == "texture-atlas-1.png" || name == "texture-atlas-2.png";
        return name == "mobile-1.png" || name.starts_with("texture-atlas-sharp-") || (isHd && isLargeShared);
    };
    for (const std::string& url : urls) {
        // Without a slash rfind() gives npos, and npos + 1 is 0, so the whole text is the name.
        const std::string name = url.substr(url.rfind('/') + 1);
        if (isShownLater(name)) manager_->enqueueForLater(url);
        else manager_->enqueue(url, isDownloadableImage(name));
    }
}

}  // namespace poker
