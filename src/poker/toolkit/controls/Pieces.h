// What the panels of a profile are put together from. Places and sizes are design units.
#pragma once

#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

// Joins the panel. The text shrinks to the largest width.
Ref<MLabel> addLabel(display::Container& panel, std::string_view text, std::string_view style,
                     const PictureBox& box = {}, double maxWidth = 0);
Ref<display::Image> addImage(display::Container& panel, std::string_view textureId, const PictureBox& box = {});
Ref<display::Sliced> addSliced(display::Container& panel, std::string_view textureId, const display::Grid& grid,
                               const PictureBox& box = {});
// One behind the other, with their joint middle at x.
void centreRow(const std::vector<Ref<kit::Control>>& labels, double x, double y, double gap = 0);

}  // namespace poker
