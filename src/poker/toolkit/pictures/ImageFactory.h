// Pictures by the ids of their textures.
#pragma once

#include "platform/display/FrameClip.h"
#include "platform/display/Slices.h"
#include "poker/assets/AssetsProxy.h"

namespace poker {

// None of its pictures takes touches. An id that no loaded atlas holds gives an empty picture.
struct ImageFactory {
    static Ref<display::Image> create(const Ref<gpu::Texture>& texture);
    static Ref<display::Image> createByTextureId(std::string_view textureId, bool flipHorizontal = false,
                                                 bool flipVertical = false);
    static Ref<display::Image> createByTextureWithPrefixId(std::string_view prefix, std::string_view textureId,
                                                           bool flipHorizontal = false, bool flipVertical = false);
    static Ref<display::Image> createByTextureIdWithAlternative(std::string_view textureId,
                                                                std::string_view alternativeTextureId);

    // Three slices, nine slices or a repeated texture: the grid says which.
    static Ref<display::Sliced> createSliced(const Ref<gpu::Texture>& texture, const display::Grid& grid);
    static Ref<display::Sliced> createSlicedByTextureId(std::string_view textureId, const display::Grid& grid);
};

// Where a picture goes, in design units. What is not given stays as it is.
struct PictureBox {
    std::optional<double> x = {}, y = {}, width = {}, height = {};
};
void place(display::DisplayObject& target, const PictureBox& box);
display::Grid inPixels(display::Grid grid);  // from design units; the middle keeps a pixel at least
display::Rectangle inPixels(const display::Rectangle& area);

// Pictures that move. Their owner puts them on a clock and takes them off.
struct FrameAnimationFactory {
    static Ref<display::FrameClip> create(const std::vector<Ref<gpu::Texture>>& textures, double fps = 24,
                                          bool play = false, std::size_t numEmptyFramesAtTheStart = 0,
                                          std::size_t numEmptyFramesAtTheEnd = 0);
    static Ref<display::FrameClip> createByTexturesId(std::string_view prefix, double fps = 24, bool play = false,
                                                      std::size_t numEmptyFramesAtTheStart = 0,
                                                      std::size_t numEmptyFramesAtTheEnd = 0);
};

}  // namespace poker
