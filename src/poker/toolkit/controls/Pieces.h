// What views are put together from: made, placed and joined in one line. Places and sizes are design units.
#pragma once

#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

template <class T> Ref<T> addPiece(display::Container& parent, const Ref<T>& piece, const PictureBox& box = {}) {
    place(*piece, box);
    parent.addChild(piece);
    return piece;
}

// Their text shrinks to the largest width.
Ref<MLabel> addLabel(display::Container& parent, std::string_view text, std::string_view style,
                     const PictureBox& box = {}, double maxWidth = 0);
Ref<MButton> addButton(display::Container& parent, const Handler& listener, std::string_view label,
                       std::string_view style, const PictureBox& box = {}, double maxWidth = 0);
Ref<display::Image> addImage(display::Container& parent, std::string_view textureId, const PictureBox& box = {});
Ref<display::Sliced> addSliced(display::Container& parent, std::string_view textureId, const display::Grid& grid,
                               const PictureBox& box = {});

// A label that is never wider than its place.
template <class L = MLabel> Ref<L> addText(display::Container& parent, std::string_view text, std::string_view style,
                                           double x, double y, double width) {
    const auto label = LabelFactory::create<L>(text, style);
    if constexpr (std::same_as<L, MLabel>) label->mMaxWidth = scaleValue(width);
    return addPiece(parent, label, {.x = x, .y = y, .width = width});
}

// In the middle of a width, which is in pixels. Controls are measured first.
template <class T> void centre(T& piece, double width, std::optional<double> y = {}) {
    if constexpr (std::derived_from<T, kit::Control>) piece.validate();
    piece.setX(std::trunc((width - piece.width()) / 2));
    if (y) piece.setY(scaleValue(*y));
}
// One behind the other, with their joint middle at x.
void centreRow(const std::vector<Ref<kit::Control>>& labels, double x, double y, double gap = 0);

}  // namespace poker
