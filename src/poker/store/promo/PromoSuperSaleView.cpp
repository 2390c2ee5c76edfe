/*
 * Lays out the popup that sells one pack of chips as double the usual amount. build() starts from
 * the background and the close button, then writes its lines of text from top to bottom into one
 * column, and ends with the button that carries the price. The places are fixed numbers, so a line
 * put in between means moving the later ones by hand.
 */
#include "poker/store/promo/PromoSuperSaleView.h"

#include "platform/base/Texts.h"
#include "poker/core/screen/Scale.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void PromoSuperSaleView::build() {
    initBg("popups/promo-super-sale/bg", {}, {.y = 44});
    setHeight(height() + scaleValue(85));  // the button hangs below
    initCloseButton("base-popup-view-close-button-action-style", display::Point{10, 34});

    constexpr std::string_view CAPTION = "PromoSuperSaleView.FOR_ONLY_LABEL_STYLE";
    constexpr Column COLUMN{40, 340};
    addLine(COLUMN, Strings::getString("promo_super_sale_title"), "PromoSuperSaleView.TITLE_LABEL_STYLE", 44);
    addLine(COLUMN, Strings::getString("promo_super_sale_get_on_chips_label"), CAPTION, 238);
    // The two rules enclose the caption, which stands at 238.
    for (const double y : {236, 288})
        addBgDecoration("popups/promo-super-sale/line-color-ffd800", {}, {.x = 60, .y = y});
    // Worked out here from the pack itself: 200000 chips show 100000 crossed out.
    const std::string before = numberToString(price_->amount / 2);
    addCrossedOut(*contentLayer_, fill(Strings::getString("promo_old_price", Strings::RU_EN_LOCALES()), before),
                  "PromoSuperSaleView.OLD_CHIPS_LABEL_STYLE", 210, 296);
    addLine(COLUMN, numberToString(price_->amount), "PromoSuperSaleView.AMOUNT_LABEL_STYLE", 324);
    addLine(COLUMN, base::upperCase(Strings::getPluralString("chips_plural", price_->amount, Strings::RU_EN_LOCALES())),
            "PromoSuperSaleView.CHIPS_LABEL_STYLE", 380);
    addStatusPoints(COLUMN, 418);
    addLine(COLUMN, Strings::getString("promo_welcome_offer_for_only_label"), CAPTION, 438);
    // The second rectangle counts from the button's own corner; here it is just the button.
    addBuyButton(moneyToString(price_->price), {85, 490, 250, 65}, {0, 0, 250, 65});
}

}  // namespace poker
