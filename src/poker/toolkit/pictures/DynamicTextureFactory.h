// Textures that are made while the game runs and shared by everybody who asks for the same.
#pragma once

#include "platform/gpu/Texture.h"

namespace poker {

// Whoever shows a texture keeps it: after reset() the next one asked for is new, and the old goes with its last user.
struct DynamicTextureFactory {
    static Ref<gpu::Texture> getTextureEmpty(double width, double height);  // transparent
    static Ref<gpu::Texture> getTextureFromColor(double width, double height, gpu::Argb colour);
    // The first bitmap of an address is the one that counts.
    static Ref<gpu::Texture> getTextureByUrl(std::string_view url, const Ref<gpu::Bitmap>& bitmap);
    static void reset();
};

}  // namespace poker
