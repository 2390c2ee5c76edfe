/*
 * Shows a title and, to its right, the time that setTime() rewrites; init() has to run first,
 * since it creates the label that setTime() writes to.
 */
#include "poker/store/promo/PromoTimer.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"

namespace poker {

void PromoTimer::init() {
    const auto title = addLabel(*this, Strings::getString(design_.title) + ":", design_.titleStyle,
                                {.width = design_.titleWidth}, design_.titleWidth.value_or(0));
    // Measures the text now, because the time is placed by the title's width.
    title->validate();
    time_ = addPiece(*this, LabelFactory::create("", design_.timeStyle, title->width() + scaleValue(10)));
    Container::init();
}

void PromoTimer::setTime(double seconds) { time_->setText(convertMilliseconds(seconds * 1000)); }

}  // namespace poker
