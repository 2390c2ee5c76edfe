// The photo of a user in its frame, golden for members of the VIP club.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Image.h"
#include "poker/core/screen/Scale.h"

namespace poker {

// A silhouette until there is a photo. Whatever is shown is drawn into the same square.
class UserIcon : public display::Container {
public:
    explicit UserIcon(double size = scaleValue(70));  // pixels

    void setIconTexture(const Ref<gpu::Texture>& texture);    // none: the silhouette
    void setIconBitmapData(const Ref<gpu::Bitmap>& picture);  // cut to a square
    void setVip(bool vip);
    const Ref<display::Image>& photo() const { return photo_; }  // for an ImageLoader

private:
    double size_;
    Ref<display::Image> photo_, frame_, vipFrame_;
};

}  // namespace poker
