/*
 * Shows a text in a fixed box in one of two ways: a font that BitmapFonts knows is composed of
 * glyph pictures, another one is rendered by a TextView. Setters store a value and mark the field;
 * redraw() empties content_ and fills it anew when render() or textBounds() next asks. The
 * invisible hitArea_ holds the size of the box, so width, height and bounds do not depend on the
 * text. The border lives outside content_ and is rebuilt when size or colour is set.
 */
#include "poker/toolkit/text/MTextField.h"

#include "platform/text/Markup.h"
#include "poker/core/screen/Scale.h"
#include "poker/toolkit/controls/TextFit.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

constexpr double FIELD_GUTTER = 2;

// Gives the start of the content within the room: room 50 and height 20 give 2 at the top, 15 in
// the centre and 28 at the bottom. Content larger than the room starts below zero unless it is
// aligned to the top.
double placed(text::VerticalAlign align, double room, double height) {
    if (align == text::VerticalAlign::TOP) return FIELD_GUTTER;
    return align == text::VerticalAlign::CENTER ? (room - height) / 2 : room - height - FIELD_GUTTER;
}

double placed(text::Align align, double room, double width) {
    if (align == text::Align::LEFT) return FIELD_GUTTER;
    return align == text::Align::CENTER ? (room - width) / 2 : room - width - FIELD_GUTTER;
}

}  // namespace

MTextField::MTextField(double width, double height, std::string_view text, std::string_view fontName, double fontSize,
                       std::uint32_t colour, bool bold)
    : text_(text), hitArea_(make<display::Quad>(width, height)) {
    format_.size = fontSize, format_.colour = colour, format_.bold = bold, format_.align = Align::CENTER;
    setFontName(fontName);
    hitArea_->setAlpha(0);
    // Leaves the touches to hitArea_, which covers the whole box even where no letters are.
    content_->setTouchable(false);
    addChild(hitArea_);
    addChild(content_);
}

void MTextField::setFontName(std::string_view name) {
    auto& fonts = text::BitmapFonts::current();
    // Registers the mini font on first use; without it redraw() would find no bitmap font and
    // render the text instead.
    if (name == text::BitmapFont::MINI && !fonts.get(name)) fonts.add(text::BitmapFont::mini());
    change(format_.font, std::string(name));
}

void MTextField::setColor(std::uint32_t colour) {
    change(format_.colour, colour);
    updateBorder();
}

void MTextField::setNativeFilters(const text::Filters& filters) {
    // Judged by the font set at this moment, so choose the font before the filters.
    if (!isRendered()) throw std::logic_error("The TextField.nativeFilters property cannot be used on Bitmap fonts.");
    filters_ = std::make_shared<const text::Filters>(filters);
    requiresRedraw_ = true;
}

void MTextField::setWidth(double width) {
    hitArea_->setWidth(width);
    requiresRedraw_ = true;
    updateBorder();
}

void MTextField::setHeight(double height) {
    hitArea_->setHeight(height);
    requiresRedraw_ = true;
    updateBorder();
}

display::Rectangle MTextField::textBounds() {
    if (requiresRedraw_) redraw();
    return textBounds_;
}

void MTextField::render(const display::RenderState& state) {
    if (requiresRedraw_) redraw();
    Container::render(state);
}

void MTextField::redraw() {
    requiresRedraw_ = false;
    content_->removeChildren(true);
    // Set at each redraw because composeText() takes the clipping away.
    content_->setClipRect(display::Rectangle{0, 0, width(), height()});
    if (const auto font = text::BitmapFonts::current().get(format_.font)) composeText(*font);
    else renderText();
}

void MTextField::renderText() {
    const double scale = scaleValue(1, false);
    std::string shown = html_ ? htmlText_ : text_;
    bool isMarkup = html_;
    text::TextFormat format = format_;
    // Lets the markup follow the same scale as the base size.
    format.markupUnit = scale;
    const auto lines = [&] {
        text::TextFormat scaled = format;
        // The size is in design units, the layout in pixels: with a scale of 2, size 12 is laid
        // out at 24.
        scaled.size *= scale;
        return text::layout(shown, {.format = std::make_shared<const text::TextFormat>(scaled),
                                    .width = width(),
                                    .wrap = true,
                                    .markup = isMarkup});
    };
    // Compares in design units, less a gutter on both sides: at scale 2 a field 200 wide leaves
    // trunc(100 - 4) = 96 for the text.
    const auto isTooLarge = [&](const text::Layout& layout) {
        return layout.textWidth / scale > std::trunc(width() / scale - 2 * FIELD_GUTTER) ||
               layout.textHeight / scale > std::trunc(height() / scale - 2 * FIELD_GUTTER);
    };
    text::Layout layout = lines();
    if (autoScale_ && isTooLarge(layout)) {  // one size for all of it, whatever the HTML says
        // The markup goes first, and the plain text may then fit at its full size. If not, the
        // size falls by 1 at a time but not below SMALLEST_TEXT, so a very long text can stay too
        // large.
        if (isMarkup) shown = text::withoutMarkup(shown), isMarkup = false, layout = lines();
        while (isTooLarge(layout) && format.size - 1 >= SMALLEST_TEXT) --format.size, layout = lines();
    }

    // Taken from the final layout, after any shrinking.
    textBounds_ = {placed(format.align, width(), layout.textWidth), placed(vertical_, height(), layout.textHeight),
                   layout.textWidth, layout.textHeight};
    // Must wait until here: lines() multiplies by the scale itself, and an earlier change would
    // scale twice.
    format.size *= scale;
    const auto view = make<kit::TextView>();
    view->setProperties({.format = std::make_shared<const text::TextFormat>(format),
                         .filters = filters_,
                         .wrap = true,
                         .markup = isMarkup});
    view->setBoxWidth(width());
    view->setText(shown);
    // The view brings its own gutter, so that is taken off: aligned to the top, y is 0. The
    // horizontal alignment is left to the format.
    view->setY(std::trunc(textBounds_.y) - FIELD_GUTTER);
    content_->addChild(view);
}

void MTextField::composeText(const text::BitmapFont& font) {
    const text::BitmapStyle style{.size = format_.size,
                                  .align = format_.align,
                                  .verticalAlign = vertical_,
                                  .shrinks = autoScale_,
                                  .kerning = format_.kerning};
    // Composes text_ even while HTML is switched on.
    for (const text::GlyphQuad& glyph : font.fill(text_, width(), height(), style)) {
        const auto image = ImageFactory::create(glyph.texture);
        image->setColour(format_.colour);
        setPosition(*image, glyph.box.x, glyph.box.y);
        image->setWidth(glyph.box.width), image->setHeight(glyph.box.height);
        content_->addChild(image);
    }
    // Glyphs are not cut at the box, and the bounds measured next may exceed it.
    content_->setClipRect({});
    textBounds_ = content_->getBounds(this);
}

void MTextField::setBorder(bool border) {
    if (border == (border_ != nullptr)) return;
    if (!border) return removeChild(std::exchange(border_, nullptr), true);
    border_ = make<display::Container>();
    addChild(border_);
    updateBorder();
}

void MTextField::updateBorder() {
    if (!border_) return;
    border_->removeChildren(true);
    // The lines are 1 thick and lie inside the box: width 100 puts the right one at x 99.
    const double right = width() - 1, bottom = height() - 1;
    for (const display::Rectangle& line : {display::Rectangle{0, 0, width(), 1},
                                           {right, 0, 1, height()},
                                           {0, bottom, width(), 1},
                                           {0, 0, 1, height()}}) {
        const auto quad = make<display::Quad>(line.width, line.height, format_.colour);
        setPosition(*quad, line.x, line.y);
        border_->addChild(quad);
    }
}

}  // namespace poker
