/*
 * Hands out shared textures: plain colours from a map that lives with the loop, pictures of
 * addresses from WebPictures.
 */
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

#include "platform/loop/Loop.h"
#include "poker/core/files/WebPictures.h"

namespace poker {

namespace {

struct MadeTextures : Object {
    std::map<std::tuple<double, double, gpu::Argb>, Ref<gpu::Texture>> colours;
};

}  // namespace

Ref<gpu::Texture> DynamicTextureFactory::getTextureEmpty(double width, double height) {
    return getTextureFromColor(width, height, 0);
}

Ref<gpu::Texture> DynamicTextureFactory::getTextureFromColor(double width, double height, gpu::Argb colour) {
    // A reference into the map, so the new texture is stored by the assignment below. Size and
    // colour together are the key: the same colour in another size is another texture.
    Ref<gpu::Texture>& texture = loop::shared<MadeTextures>().colours[{width, height, colour}];
    if (!texture) texture = gpu::Texture::fromColour(width, height, colour);
    return texture;
}

Ref<gpu::Texture> DynamicTextureFactory::getTextureByUrl(std::string_view url, const Ref<gpu::Bitmap>& bitmap) {
    return WebPictures::current().texture(url, bitmap);
}

// Both stores are emptied together.
void DynamicTextureFactory::reset() {
    loop::shared<MadeTextures>().colours.clear();
    WebPictures::current().dropTextures();
}

}  // namespace poker
