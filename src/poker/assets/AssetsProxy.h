// The single door to the game's textures.
#pragma once

#include "platform/base/Injector.h"
#include "platform/display/Slices.h"
#include "poker/assets/TextureLoader.h"

namespace poker {

// Answers with whatever the asset manager holds; none when no loaded atlas has it.
class AssetsProxy : public Object {
public:
    explicit AssetsProxy(double textureScale = 1) : manager_(make<gpu::AssetManager>(textureScale)) {
        manager_->setVerbose(true);
    }

    // The looks name pictures that the device has in its own version: by id, the id to show for it.
    using Versions = std::map<std::string, std::string, std::less<>>;
    void setVersions(Versions versions) { versions_ = std::move(versions); }

    Ref<gpu::Texture> getTexture(std::string_view id) const;
    std::vector<Ref<gpu::Texture>> getTextures(std::string_view prefix) const {
        return manager_->textures(prefix);
    }  // ascending
    Ref<gpu::Texture> getTextureWithPrefix(std::string_view prefix,
                                           std::string_view id) const;  // the player's own deck
    Ref<display::Sliced> getPopupPanel(std::string_view id) const;      // a new one each time

    // Pictures of atlases that are shown on demand are only reported with their bytes.
    void setAssetList(const std::vector<std::string>& urls);
    void load(const Handler& progress) { manager_->load(progress); }  // 0 to 1
    gpu::AssetManager& assetManager() const { return *manager_; }
    TextureLoader& textureLoader() const { return *loader_; }

private:
    Versions versions_;
    Ref<gpu::AssetManager> manager_;
    Ref<TextureLoader> loader_ = make<TextureLoader>(manager_);
};

}  // namespace poker
