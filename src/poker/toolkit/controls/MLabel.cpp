/*
 * Shrinks a label's text to a width and lowers it by half the height it lost. The place asked for
 * and the shift are kept apart, so that either can change without the other.
 */
#include "poker/toolkit/controls/MLabel.h"

#include "poker/toolkit/controls/TextFit.h"
#include "poker/toolkit/format/Colours.h"

namespace poker {

void MLabel::setY(double y) {
    baseY_ = y;
    kit::Label::setY(y + shift_);
}

void MLabel::setShift(double shift) {
    shift_ = shift;
    setY(baseY_);
}

void MLabel::draw() {
    kit::Label::draw();
    if (!properties().format || text().empty()) return;
    // Kept from the first draw, as the label's own format may be a shrunk one later.
    if (!base_) base_ = properties().format;
    const bool isMarkup = properties().markup.value_or(false);
    const auto heightOf = [&](const text::TextFormat& format) {
        return text::layout(text(), {.format = std::make_shared<const text::TextFormat>(format), .markup = isMarkup});
    };
    const text::Layout whole = heightOf(*base_);
    textHeight_ = whole.height;
    const text::TextFormat fit = std::isnan(mMaxWidth) ? *base_ : fitted(text(), *base_, mMaxWidth, isMarkup);
    // A text 30 high that shrinks to 20 moves down by 5.
    const double shift = (whole.textHeight - heightOf(fit).textHeight) / 2;
    if (shift == shift_) return;
    setShift(shift);
    setFormat(fit);
}

void MImage::setBlackout(double ratio) {
    blackout_ = ratio;
    // Tints from white, which leaves the picture's colours alone, towards black.
    setColour(interpolateRGB(0xFFFFFF, 0, ratio));
}

}  // namespace poker
