// What views are put together from: made, placed and joined in one line. Places and sizes are design units.
#pragma once

#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

class ImageLoader;

template <class T> Ref<T> addPiece(display::Container& parent, const Ref<T>& piece, const PictureBox& box = {}) {
    place(*piece, box);
    parent.addChild(piece);
    return piece;
}

// At a place of the layout: x and y, already in pixels.
template <class T, class Place = display::Point>
Ref<T> addAt(display::Container& parent, const Ref<T>& piece, const Place& place) {
    setPosition(*piece, place.x, place.y);
    parent.addChild(piece);
    return piece;
}
// As wide as its place, in pixels. Its text shrinks until it leaves the margin free.
template <class Place = display::Rectangle> Ref<MLabel> addLabelAt(display::Container& parent, std::string_view text,
                                                                   std::string_view style, const Place& place,
                                                                   double margin = 0) {
    const auto label = LabelFactory::createMLabel(text, style);
    label->setWidth(place.width);
    label->mMaxWidth = place.width - scaleValue(margin);
    return addAt(parent, label, place);
}

// Their text shrinks to the largest width.
Ref<MLabel> addLabel(display::Container& parent, std::string_view text, std::string_view style,
                     const PictureBox& box = {}, double maxWidth = 0);
template <class B = MButton> Ref<B> addButton(display::Container& parent, const Handler& listener,
                                              std::string_view label, std::string_view style,
                                              const PictureBox& box = {}, double maxWidth = 0) {
    const auto button = ButtonFactory::create<B>(listener, label, style);
    if (maxWidth > 0) button->mMaxWidth = scaleValue(maxWidth);
    return addPiece(parent, button, box);
}
Ref<display::Image> addImage(display::Container& parent, std::string_view textureId, const PictureBox& box = {});
Ref<display::Sliced> addSliced(display::Container& parent, std::string_view textureId, const display::Grid& grid,
                               const PictureBox& box = {});
// Shows nothing until a picture has come; the box says its size. With an address, its loader waits to be told.
Ref<display::Image> addPlaceholder(display::Container& parent, const PictureBox& box);
Ref<ImageLoader> addWebPicture(display::Container& parent, std::string_view url, const PictureBox& box);

// A label that is never wider than its place.
template <class L = MLabel> Ref<L> addText(display::Container& parent, std::string_view text, std::string_view style,
                                           double x, double y, double width) {
    const auto label = LabelFactory::create<L>(text, style);
    if constexpr (std::same_as<L, MLabel>) label->mMaxWidth = scaleValue(width);
    return addPiece(parent, label, {.x = x, .y = y, .width = width});
}

// Rows to read, not to choose from. A fixed bar takes room beside them, a floating one comes when it is needed.
Ref<MList> makeList(kit::List::RowFactory makeRow, kit::BarDisplay bar,
                    std::string_view barStyle = MList::SCROLL_BAR_STYLE);
void setRows(kit::List& list, kit::List::RowFactory makeRow, kit::BarDisplay bar, std::string_view barStyle);

// In the middle of a width, which is in pixels. Controls are measured first.
template <class T> void centre(T& piece, double width, std::optional<double> y = {}) {
    if constexpr (std::derived_from<T, kit::Control>) piece.validate();
    piece.setX(std::trunc((width - piece.width()) / 2));
    if (y) piece.setY(scaleValue(*y));
}
// In the middle of a height that begins at top, both in pixels.
template <class T> void centreInHeight(T& piece, double height, double top = 0) {
    if constexpr (std::derived_from<T, kit::Control>) piece.validate();
    piece.setY(std::trunc(top + (height - piece.height()) / 2));
}
// One behind the other, with their joint middle at x.
void centreRow(const std::vector<Ref<kit::Control>>& labels, double x, double y, double gap = 0);

}  // namespace poker
