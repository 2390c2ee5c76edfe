// What a screen or popup holds while it shows pictures of atlases that are loaded on demand.
#pragma once

#include "poker/assets/AssetsProxy.h"

namespace poker {

// Finds the atlases of the textures, loads them and gives them back when it goes.
class AtlasLease : public Object {
public:
    // The atlases are added to those of the textures. The handler is not called when nothing was missing.
    AtlasLease(const std::vector<std::string_view>& textureIds, const std::vector<std::string>& atlases,
               const Handler& ready);
    ~AtlasLease() override;
    void init() override;
    bool isReady() const { return ready_; }

private:
    void loaded();

    Ref<AssetsProxy> assets_;
    std::vector<std::string> atlases_;
    Handler tell_;
    Ref<LoadRequest> request_;
    bool ready_ = false;
};

}  // namespace poker
