#include "poker/toolkit/controls/Pieces.h"

namespace poker {

Ref<MLabel> addLabel(display::Container& panel, std::string_view text, std::string_view style, const PictureBox& box,
                     double maxWidth) {
    const auto label = LabelFactory::createMLabel(text, style);
    if (maxWidth > 0) label->mMaxWidth = scaleValue(maxWidth);
    place(*label, box);
    panel.addChild(label);
    return label;
}

Ref<display::Image> addImage(display::Container& panel, std::string_view textureId, const PictureBox& box) {
    const auto image = ImageFactory::createByTextureId(textureId);
    place(*image, box);
    panel.addChild(image);
    return image;
}

Ref<display::Sliced> addSliced(display::Container& panel, std::string_view textureId, const display::Grid& grid,
                               const PictureBox& box) {
    const auto image = ImageFactory::createSlicedByTextureId(textureId, inPixels(grid));
    place(*image, box);
    panel.addChild(image);
    return image;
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
