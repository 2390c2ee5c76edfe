// Pictures in other sizes.
#pragma once

#include "platform/display/DisplayObject.h"
#include "platform/gpu/bitmap/Bitmap.h"

namespace poker {

struct ResizeStyle {
    static constexpr std::string_view CONSTRAIN_PROPORTIONS = "constrainProportions";  // fits inside
    static constexpr std::string_view CENTER = "center";    // fits inside, with clear bands beside it
    static constexpr std::string_view CROP = "crop";        // covers all; what sticks out is cut
    static constexpr std::string_view STRETCH = "stretch";  // each direction by itself
};

// A side of 0 follows the other one. Reduces in halves, so that fine lines do not break. Throws std::invalid_argument
// for an unknown style.
Ref<gpu::Bitmap> resizeImage(const gpu::Bitmap& source, unsigned width, unsigned height,
                             std::string_view style = ResizeStyle::CONSTRAIN_PROPORTIONS);

// The picture or a part of it, resized when a side is given; else the very same picture.
Ref<gpu::Bitmap> snapshot(const Ref<gpu::Bitmap>& source, unsigned width = 0, unsigned height = 0,
                          std::string_view style = ResizeStyle::CONSTRAIN_PROPORTIONS,
                          const std::optional<gpu::Rectangle>& area = {});
Ref<gpu::Bitmap> snapshot(display::DisplayObject& source, unsigned width = 0, unsigned height = 0,
                          std::string_view style = ResizeStyle::CONSTRAIN_PROPORTIONS,
                          const std::optional<gpu::Rectangle>& area = {});

}  // namespace poker
