// An avatar or another picture of a player, in the shape of a mask.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Image.h"

namespace poker {

// Keeps the place and the size of its default, whatever it shows.
class PlayerIcon : public display::Container {
public:
    explicit PlayerIcon(const Ref<gpu::Texture>& defaultIcon, const Ref<gpu::Texture>& mask = {},
                        const Ref<gpu::Texture>& overlay = {});

    const Ref<gpu::Texture>& icon() const { return icon_; }
    void setIcon(const Ref<gpu::Texture>& icon);
    void reset() { setIcon(default_); }
    const Ref<display::Image>& iconImage() const { return image_; }

private:
    Ref<gpu::Texture> default_, mask_, icon_;
    Ref<display::Image> image_;
};

}  // namespace poker
