/*
 * Turns texts, texture ids and addresses into display objects, then hands them to addPiece, which
 * places each one before it joins its parent. Boxes, widths and gaps arrive in design units and
 * are scaled to pixels here. The two list functions share one setup for rows that are read, not
 * chosen.
 */
#include "poker/toolkit/controls/Pieces.h"

#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

Ref<MLabel> addLabel(display::Container& parent, std::string_view text, std::string_view style, const PictureBox& box,
                     double maxWidth) {
    const auto label = LabelFactory::createMLabel(text, style);
    // Zero, the default, leaves the label's own limit untouched.
    if (maxWidth > 0) label->mMaxWidth = scaleValue(maxWidth);
    return addPiece(parent, label, box);
}

Ref<display::Image> addImage(display::Container& parent, std::string_view textureId, const PictureBox& box) {
    return addPiece(parent, ImageFactory::createByTextureId(textureId), box);
}

Ref<display::Sliced> addSliced(display::Container& parent, std::string_view textureId, const display::Grid& grid,
                               const PictureBox& box) {
    return addPiece(parent, ImageFactory::createSlicedByTextureId(textureId, inPixels(grid)), box);
}

Ref<display::Image> addPlaceholder(display::Container& parent, const PictureBox& box) {
    return addPiece(parent, ImageFactory::create(DynamicTextureFactory::getTextureEmpty(1, 1)), box);
}

Ref<ImageLoader> addWebPicture(display::Container& parent, std::string_view url, const PictureBox& box) {
    // The empty image joins the parent at once, so the picture keeps its place in the drawing
    // order while its loader waits.
    return make<ImageLoader>(addPlaceholder(parent, box), url);
}

Ref<MList> makeList(kit::List::RowFactory makeRow, kit::BarDisplay bar, std::string_view barStyle) {
    const auto list = make<MList>();
    setRows(*list, std::move(makeRow), bar, barStyle);
    return list;
}

void setRows(kit::List& list, kit::List::RowFactory makeRow, kit::BarDisplay bar, std::string_view barStyle) {
    list.setRowFactory(std::move(makeRow));
    list.setSelectable(false);
    // The first axis stays off. A fixed bar keeps the second one on even when the rows would fit.
    list.setAxes(kit::Axis::OFF, bar == kit::BarDisplay::FIXED ? kit::Axis::ON : kit::Axis::AUTOMATIC);
    list.setBars(bar, {}, barStyle);
}

void centreRow(const std::vector<Ref<kit::Control>>& labels, double x, double y, double gap) {
    // Starting one gap below zero cancels the gap added after the last label: three labels of 20
    // pixels with a gap of 5 give -5 + 3 * 25 = 70.
    double width = -scaleValue(gap);
    // Widths count only after validate, so this pass must finish before the first label is placed.
    for (const auto& label : labels) label->validate(), width += label->width() + scaleValue(gap);
    double left = std::trunc(scaleValue(x) - width / 2);
    for (const auto& label : labels) {
        setPosition(*label, left, scaleValue(y));
        left += label->width() + scaleValue(gap);
    }
}

}  // namespace poker
