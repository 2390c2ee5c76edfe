/*
 * Shows the offer's title, message, status points and buy button, with a countdown beside its
 * caption. setData fills everything for a new offer, and timeoutUpdate then changes only the
 * number. The places come from the layout, and draw centres caption and number as one block.
 */
#include "poker/panel/notices/NotificationPromoView.h"

#include "platform/base/Numbers.h"
#include "poker/layout/IPositions.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Keys.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

// A free function, since the constructor needs the places for its base class before any member
// exists. The result refers into the layout object, which must outlive its use.
const NotificationPromoExtra& promoPlaces() { return inject<IPositions>()->notificationPromoDisplayInfo.extra; }

}  // namespace

NotificationPromoView::NotificationPromoView()
    : NotificationOfferView(promoPlaces(), "notification-promo-buy-button-style"),
      title_(addText("FFAA00", promoPlaces().titleLabelRect)),
      message_(addText("FFFFFF", promoPlaces().messageLabelRect)),
      status_(addText("55E200", promoPlaces().statusLabelRect)),
      timerCaption_(LabelFactory::createMLabel(
          Strings::getString(keys::PROMO_NOTIFICATION_TIME_LEFT),
          isPhone_ ? "LABEL_MULLER_BOLD_FONT_34_FFAA00_CENTER" : "LABEL_MULLER_BOLD_FONT_30_FFAA00_CENTER")),
      timerValue_(LabelFactory::createMLabel(
          "", isPhone_ ? "LABEL_MULLER_BOLD_FONT_40_FFFFFF_CENTER" : "LABEL_MULLER_BOLD_FONT_36_FFFFFF_CENTER")) {
    // A fixed width keeps the block in place while the digits change.
    timerValue_->setWidth(scaleValue(40));
    addChild(timerCaption_);
    addChild(timerValue_);
}

void NotificationPromoView::setData(const std::string& title, const std::string& message, const Ref<Picture>& picture,
                                    double cost, double timerValue, double statusPoints) {
    title_->setText(title);
    message_->setText(message);
    status_->setText(fill(Strings::getString(keys::BUY_MENU_STATUS_POINTS), numberToString(statusPoints)));
    timeoutUpdate(timerValue);
    setOffer(picture, Strings::getString("buy") + "\n" + moneyToString(cost));
}

// This text is also what a click sends as its data, so its format reaches the listeners of
// CLICK_EVENT.
void NotificationPromoView::timeoutUpdate(double timerValue) { timerValue_->setText(base::numberText(timerValue)); }

void NotificationPromoView::draw() {
    const display::Rectangle& place = promoPlaces().timerRect;
    // The caption's width is needed below. In a place 300 wide, a caption of 180 and a value of 40
    // leave 80 free, so the caption starts at 40 and the value at 220.
    timerCaption_->validate();
    const double free = place.width - timerCaption_->width() - timerValue_->width();
    setPosition(*timerCaption_, place.x + free / 2, place.y);
    setPosition(*timerValue_, timerCaption_->x() + timerCaption_->width(), place.y - scaleValue(2));
    NotificationOfferView::draw();
}

}  // namespace poker
