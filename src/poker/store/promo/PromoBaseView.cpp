#include "poker/store/promo/PromoBaseView.h"

#include "poker/model/records/PriceUtil.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

PromoBaseView::PromoBaseView(Ref<const PromoVO> promo)
    : prices_(PriceUtil::getPriceVOs(promo->priceVOs, PriceSubtype::DEFAULT)), price_(prices_.front()) {}

void PromoBaseView::initialize() {
    build();
    hideDuringAnimation();
}

void PromoBaseView::drawCloseButton() {
    closeBtn_->validate();
    setPosition(*closeBtn_, width() - closeBtn_->width() + scaleValue(closeButtonOffset_.x),
                scaleValue(closeButtonOffset_.y));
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
    const auto button =
        ButtonFactory::create<MCustomHitAreaButton>(on(this, &PromoBaseView::buy), label, "PROMO_BUY_BUTTON_STYLE");
    button->useCurrencyIcon = true;
    button->mMaxWidth = scaleValue(place.width - 20);
    setPosition(*button, scaleValue(place.x), scaleValue(place.y));
    button->setWidth(scaleValue(place.width));
    button->setCustomHitArea(display::Rectangle{scaleValue(touchArea.x), scaleValue(touchArea.y),
                                                scaleValue(touchArea.width), scaleValue(touchArea.height)});
    contentLayer_->addChild(button);
}

// Only Russian players read it in their own language.
std::string chipsWord() { return Strings::getString("promo_chips", Strings::RU_EN_LOCALES()); }

void addCrossedOut(display::Container& parent, const std::string& text, std::string_view style, double middle,
                   double y) {
    const auto label = LabelFactory::createMLabel(text, style, 0, scaleValue(y));
    label->mMaxWidth = scaleValue(180);
    parent.addChild(label);
    label->validate();
    label->setX(std::round(scaleValue(middle) - label->width() / 2));
    const auto line = ImageFactory::createSlicedByTextureId("popups/promo/line", inPixels(display::Grid::three(5, 10)));
    line->setWidth(label->width());
    setPosition(*line, label->x(), label->y() + std::trunc(label->height() / 2) - scaleValue(2));
    parent.addChild(line);
}

}  // namespace poker
