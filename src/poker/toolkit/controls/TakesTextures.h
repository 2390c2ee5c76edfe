// Controls that get their pictures from their look.
#pragma once

#include "platform/display/Slices.h"

namespace poker {

// A texture with its slices, as a row names it.
struct LookTexture {
    std::string id;
    Ref<gpu::Texture> texture;  // none when no loaded atlas holds it
    std::optional<display::Grid> grid = {};
    bool flipped = false;

    Ref<display::DisplayObject> image() const;  // a new one each time; lets touches through
};

class TakesTextures {
public:
    virtual ~TakesTextures() = default;
    // Comes before the control has built its children: keep the list, build in the first layout.
    virtual void setTextures(const std::vector<LookTexture>& textures) = 0;
};

}  // namespace poker
