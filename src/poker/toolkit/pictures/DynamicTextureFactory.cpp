#include "poker/toolkit/pictures/DynamicTextureFactory.h"

#include "platform/loop/Loop.h"

namespace poker {

namespace {

struct MadeTextures : Object {
    std::map<std::tuple<double, double, gpu::Argb>, Ref<gpu::Texture>> colours;
    std::map<std::string, Ref<gpu::Texture>, std::less<>> pictures;
};

}  // namespace

Ref<gpu::Texture> DynamicTextureFactory::getTextureEmpty(double width, double height) {
    return getTextureFromColor(width, height, 0);
}

Ref<gpu::Texture> DynamicTextureFactory::getTextureFromColor(double width, double height, gpu::Argb colour) {
    Ref<gpu::Texture>& texture = loop::shared<MadeTextures>().colours[{width, height, colour}];
    if (!texture) texture = gpu::Texture::fromColour(width, height, colour);
    return texture;
}

Ref<gpu::Texture> DynamicTextureFactory::getTextureByUrl(std::string_view url, const Ref<gpu::Bitmap>& bitmap) {
    auto& pictures = loop::shared<MadeTextures>().pictures;
    const auto known = pictures.find(url);
    if (known != pictures.end()) return known->second;
    return pictures[std::string(url)] = gpu::Texture::fromBitmap(bitmap);
}

void DynamicTextureFactory::reset() {
    auto& made = loop::shared<MadeTextures>();
    made.colours.clear(), made.pictures.clear();
}

}  // namespace poker
