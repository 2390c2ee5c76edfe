/*
 * Shows two headers with an amount under each, and centres all four labels in their halves again
 * whenever a text changes.
 */
#include "poker/entry/tables/HoldemTablesBlindsInfo.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void HoldemTablesBlindsInfo::init() {
    place(*this, {.width = 700, .height = 130});
    const auto addHeader = [this](std::string_view key) {
        return addLabel(*this, Strings::getString(key), "HoldemTablesBlindsInfo.HEADER_LABEL_STYLE", {}, 300);
    };
    blindsHeader_ = addHeader("user_table_preferences_blinds");
    buyinHeader_ = addHeader("user_table_preferences_min_max_buyin");
    blinds_ = addLabel(*this, "", "HoldemTablesBlindsInfo.AMOUNT_LABEL_STYLE");
    buyin_ = addLabel(*this, "", "HoldemTablesBlindsInfo.AMOUNT_LABEL_STYLE");
    Control::init();
}

void HoldemTablesBlindsInfo::highlightBuyin(bool highlight) {
    if (!changes(highlight_, highlight)) return;
    // The style is applied again before its format is copied, so that only the colour differs from
    // it, whichever highlight came before.
    buyin_->applyStyle();
    text::TextFormat format = *buyin_->properties().format;
    format.colour = highlight ? 0xF83E35 : 0xFFFFFF;
    buyin_->forgetBaseFormat();
    buyin_->setFormat(format);
}

void HoldemTablesBlindsInfo::draw() {
    const double half = width() / 2;
    for (const auto& [label, isRight, y] :
         {std::tuple(blindsHeader_, false, 0), {blinds_, false, 30}, {buyinHeader_, true, 0}, {buyin_, true, 30}}) {
        label->validate();
        // isRight counts as 0 or 1 and so shifts by one half. With a width of 700, a label of 200
        // stands at 75 on the left and at 425 on the right.
        setPosition(*label, std::trunc(half * isRight + (half - label->width()) / 2), scaleValue(y));
    }
}

}  // namespace poker
