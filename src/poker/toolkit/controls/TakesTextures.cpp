/*
 * Makes a fresh picture from a look's texture, sliced if the look has a grid and plain if not.
 * Without a texture it gives null, so callers must check before adding it.
 */
#include "poker/toolkit/controls/TakesTextures.h"

#include "platform/display/Image.h"

namespace poker {

Ref<display::DisplayObject> LookTexture::image() const {
    if (!texture) return nullptr;
    const auto made =
        grid ? Ref<display::Picture>(make<display::Sliced>(texture, *grid)) : make<display::Image>(texture);
    made->mirror(flipped, false);
    made->setTouchable(false);
    return made;
}

}  // namespace poker
