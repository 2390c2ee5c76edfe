/*
 * Gives the promotions' popups their offer and the pieces they are built from. The final
 * initialize calls the design's build, which adds lines, a buy button and perhaps a timer to
 * contentLayer_. Later the popup is changed from outside through setRemainingTime and
 * setContentEnabled, and a tap on the button sends BUY with price_.
 */
#include "poker/store/promo/PromoBaseView.h"

#include "poker/model/records/PriceUtil.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

// There must be at least one regular offer, as front() has no meaning on an empty list;
// PromoMediator::open checks this beforehand. The header must declare prices_ before price_,
// because members are initialized in that order.
PromoBaseView::PromoBaseView(Ref<const PromoVO> promo)
    : prices_(PriceUtil::getPriceVOs(promo->priceVOs, PriceSubtype::DEFAULT)), price_(prices_.front()) {}

void PromoBaseView::initialize() {
    build();
    hideDuringAnimation();
}

Ref<MLabel> PromoBaseView::addLine(const Column& column, const std::string& text, std::string_view style, double y) {
    return addText(*contentLayer_, text, style, column.x, y, column.width);
}

void PromoBaseView::addStatusPoints(const Column& column, double y) {
    addLine(column, fill(Strings::getString("buy_menu_status_points"), numberToString(price_->statusPoints)),
            "LABEL_MULLER_BOLD_18_55E200_CENTER", y);
}

void PromoBaseView::addBuyButton(const std::string& label, const display::Rectangle& place,
                                 const display::Rectangle& touchArea) {
    addPromoButton(*contentLayer_, emitting(BUY, price_), label, place, touchArea);
}

void PromoBaseView::addTimer(const TimerLook& look, const PictureBox& box) {
    const auto title =
        addLabel(*contentLayer_, Strings::getString(look.title) + ":", look.titleStyle, box, box.width.value_or(0));
    // The clock stands 10 behind the title's end, so the title is measured first. The clock itself
    // is empty until setRemainingTime fills it.
    title->validate();
    time_ = addPiece(*contentLayer_, LabelFactory::create("", look.timeStyle), {.y = box.y});
    time_->setX(title->x() + title->width() + scaleValue(10));
}

void PromoBaseView::setRemainingTime(double seconds) {
    // A design that never calls addTimer has no clock, hence the test. The formatter takes
    // milliseconds, so 90 seconds go in as 90000.
    if (time_) time_->setText(convertMilliseconds(seconds * 1000));
}

// Only Russian players read it in their own language.
std::string chipsWord() { return Strings::getString("promo_chips", Strings::RU_EN_LOCALES()); }

void addCrossedOut(display::Container& parent, const std::string& text, std::string_view style, double middle,
                   double y) {
    const auto label = addLabel(parent, text, style, {.y = y}, 180);
    label->validate();
    // Centres the text by hand, since its own width is also needed for the line: at a scale of 1,
    // a text 100 wide with its middle at 200 starts at 150.
    label->setX(std::round(scaleValue(middle) - label->width() / 2));
    const auto line = addSliced(parent, "popups/promo/line", display::Grid::three(5, 10));
    line->setWidth(label->width());
    setPosition(*line, label->x(), label->y() + std::trunc(label->height() / 2) - scaleValue(2));
}

void addPromoButton(display::Container& parent, const Handler& buy, const std::string& label,
                    const display::Rectangle& place, const display::Rectangle& touchArea) {
    const auto button =
        addButton<MCustomHitAreaButton>(parent, buy, label, "PROMO_BUY_BUTTON_STYLE",
                                        {.x = place.x, .y = place.y, .width = place.width}, place.width - 20);
    button->useCurrencyIcon = true;
    // The area is given in design units like the place, and is turned into pixels for the button.
    button->setCustomHitArea(inPixels(touchArea));
}

}  // namespace poker
