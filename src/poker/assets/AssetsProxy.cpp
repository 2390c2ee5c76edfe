#include "poker/assets/AssetsProxy.h"

#include "poker/toolkit/format/Scale.h"

namespace poker {

Ref<gpu::Texture> AssetsProxy::getTexture(std::string_view id) const {
    const Ref<gpu::Texture> found = manager_->texture(id);
    return found || id != "card-back" ? found : manager_->texture("cards/back");
}

Ref<gpu::Texture> AssetsProxy::getTextureWithPrefix(std::string_view prefix, std::string_view id) const {
    const std::string_view folder = prefix == "card-face-prefix" ? "cards/" : prefix;
    return manager_->texture(std::string(folder) + std::string(id));
}

Ref<display::Sliced> AssetsProxy::getPopupPanel(std::string_view id) const {
    static constexpr std::pair<std::string_view, display::Rectangle> PANELS[] = {
        {"popups/_stuff/panel-1", {10, 10, 34, 314}},
        {"popups/_stuff/panel-2", {10, 10, 34, 314}},
        {"popups/_stuff/panel-3", {10, 10, 308, 44}},
        {"popups/_stuff/style5/balance-plate", {10, 10, 308, 44}}};
    const auto panel = std::ranges::find(PANELS, id, &std::pair<std::string_view, display::Rectangle>::first);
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
    for (const std::string& url : urls) manager_->enqueue(url);
}

}  // namespace poker
