#include "poker/toolkit/controls/Pieces.h"

namespace poker {

Ref<MLabel> addLabel(display::Container& parent, std::string_view text, std::string_view style, const PictureBox& box,
                     double maxWidth) {
    const auto label = LabelFactory::createMLabel(text, style);
    if (maxWidth > 0) label->mMaxWidth = scaleValue(maxWidth);
    return addPiece(parent, label, box);
}

Ref<MButton> addButton(display::Container& parent, const Handler& listener, std::string_view label,
                       std::string_view style, const PictureBox& box, double maxWidth) {
    const auto button = ButtonFactory::create(listener, label, style);
    if (maxWidth > 0) button->mMaxWidth = scaleValue(maxWidth);
    return addPiece(parent, button, box);
}

Ref<display::Image> addImage(display::Container& parent, std::string_view textureId, const PictureBox& box) {
    return addPiece(parent, ImageFactory::createByTextureId(textureId), box);
}

Ref<display::Sliced> addSliced(display::Container& parent, std::string_view textureId, const display::Grid& grid,
                               const PictureBox& box) {
    return addPiece(parent, ImageFactory::createSlicedByTextureId(textureId, inPixels(grid)), box);
}

void centreRow(const std::vector<Ref<kit::Control>>& labels, double x, double y, double gap) {
    double width = -scaleValue(gap);
    for (const auto& label : labels) label->validate(), width += label->width() + scaleValue(gap);
    double left = std::trunc(scaleValue(x) - width / 2);
    for (const auto& label : labels) {
        setPosition(*label, left, scaleValue(y));
        left += label->width() + scaleValue(gap);
    }
}

}  // namespace poker
