/*
 * Builds images, sliced images and frame clips, and switches off their touches before handing them
 * out. The variants by id fetch their textures from the injected AssetsProxy and then go through
 * the same create functions as the others. Positions, sizes and grids in design units are
 * converted by separate helpers; createSliced passes its grid on as it is.
 */
#include "poker/toolkit/pictures/ImageFactory.h"

#include "poker/core/screen/Scale.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

namespace {

Ref<display::Image> mirrored(const Ref<gpu::Texture>& texture, bool horizontal, bool vertical) {
    const auto image = ImageFactory::create(texture);
    image->mirror(horizontal, vertical);
    return image;
}

}  // namespace

Ref<display::Image> ImageFactory::create(const Ref<gpu::Texture>& texture) {
    const auto image = make<display::Image>(texture);
    image->setTouchable(false);
    return image;
}

Ref<display::Image> ImageFactory::createByTextureId(std::string_view textureId, bool flipHorizontal,
                                                    bool flipVertical) {
    return mirrored(inject<AssetsProxy>()->getTexture(textureId), flipHorizontal, flipVertical);
}

Ref<display::Image> ImageFactory::createByTextureWithPrefixId(std::string_view prefix, std::string_view textureId,
                                                              bool flipHorizontal, bool flipVertical) {
    return mirrored(inject<AssetsProxy>()->getTextureWithPrefix(prefix, textureId), flipHorizontal, flipVertical);
}

Ref<display::Image> ImageFactory::createByTextureIdWithAlternative(std::string_view textureId,
                                                                   std::string_view alternativeTextureId) {
    const auto texture = inject<AssetsProxy>()->getTexture(textureId);
    // The alternative is looked up only when the first id gives no texture. If both are missing,
    // the image is created from null.
    return create(texture ? texture : inject<AssetsProxy>()->getTexture(alternativeTextureId));
}

Ref<display::Sliced> ImageFactory::createSliced(const Ref<gpu::Texture>& texture, const display::Grid& grid) {
    const auto image = make<display::Sliced>(texture, grid);
    image->setTouchable(false);
    return image;
}

Ref<display::Sliced> ImageFactory::createSlicedByTextureId(std::string_view textureId, const display::Grid& grid) {
    return createSliced(inject<AssetsProxy>()->getTexture(textureId), grid);
}

// Each given value is scaled by itself, so a box with only a width leaves the position and the
// height alone. A given 0 is a value too and is applied.
void place(display::DisplayObject& target, const PictureBox& box) {
    if (box.x) target.setX(scaleValue(*box.x));
    if (box.y) target.setY(scaleValue(*box.y));
    if (box.width) target.setWidth(scaleValue(*box.width));
    if (box.height) target.setHeight(scaleValue(*box.height));
}

display::Grid inPixels(display::Grid grid) {
    // Only directions that the grid has are converted. A middle that scales to 0.4 becomes 1, so
    // there is still something to stretch; the first part has no such lower bound.
    for (std::optional<display::Span>* span : {&grid.across, &grid.down})
        if (*span) *span = display::Span{scaleValue((*span)->first), std::max(1.0, scaleValue((*span)->middle))};
    return grid;
}

display::Rectangle inPixels(const display::Rectangle& area) {
    return {scaleValue(area.x), scaleValue(area.y), scaleValue(area.width), scaleValue(area.height)};
}

Ref<display::FrameClip> FrameAnimationFactory::create(const std::vector<Ref<gpu::Texture>>& textures, double fps,
                                                      bool play, std::size_t numEmptyFramesAtTheStart,
                                                      std::size_t numEmptyFramesAtTheEnd) {
    const auto clip = make<display::FrameClip>(textures, fps);
    clip->setTouchable(false);
    if (!play) clip->stop();
    const auto empty = DynamicTextureFactory::getTextureEmpty(1, 1);
    // All empty frames share one clear texture of 1 by 1. With three pictures, two empty frames at
    // the start and one at the end, the clip has six frames and the pictures stand at 2 to 4.
    for (std::size_t i = 0; i < numEmptyFramesAtTheStart; ++i) clip->addFrameAt(0, empty);
    for (std::size_t i = 0; i < numEmptyFramesAtTheEnd; ++i) clip->addFrameAt(clip->numFrames(), empty);
    // Frames were put in front of the first picture, so the clip is set back to the very
    // beginning, where the empty ones are.
    clip->setCurrentFrame(0);
    return clip;
}

Ref<display::FrameClip> FrameAnimationFactory::createByTexturesId(std::string_view prefix, double fps, bool play,
                                                                  std::size_t numEmptyFramesAtTheStart,
                                                                  std::size_t numEmptyFramesAtTheEnd) {
    return create(inject<AssetsProxy>()->getTextures(prefix), fps, play, numEmptyFramesAtTheStart,
                  numEmptyFramesAtTheEnd);
}

}  // namespace poker
