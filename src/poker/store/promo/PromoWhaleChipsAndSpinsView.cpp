/*
 * Lays out a pack of two products with one price. build() puts the two amounts side by side on the
 * left, the price and the button on the right and the countdown at the bottom; addProduct() looks
 * up one part of the pack and draws it, or leaves its place blank.
 */
#include "poker/store/promo/PromoWhaleChipsAndSpinsView.h"

#include "poker/model/records/PriceUtil.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void PromoWhaleChipsAndSpinsView::build() {
    initBg("popups/promo_vip_chips_and_spins/bg");
    initRoundCloseButton({8, -8});
    addLine({60, 708}, Strings::getString("whale_promo_chips_and_spins_title"),
            "PromoWhaleChipsAndSpinsView.TITLE_STYLE", 8);
    // The columns span 40 to 270 and 290 to 520 and lean opposite ways. The status points below
    // are centred at 280, the middle of both.
    addProduct(ProductType::CHIPS, "get_chips", 40, -5);
    addProduct(ProductType::SPINS, "get_spins", 290, 3);
    addLine({83, 394}, fill(Strings::getString("buy_menu_status_points"), numberToString(price_->statusPoints)),
            "LABEL_MULLER_BOLD_30_55E200_CENTER", 278);

    constexpr Column PRICE{578, 200};
    // The place in this text is filled with nothing, because the price has a line of its own
    // below.
    addLine(PRICE, fill(Strings::getString("whale_promo_2_for_only"), ""),
            "PromoWhaleChipsAndSpinsView.PRICE_LABEL_STYLE", 100);
    addLine(PRICE, moneyToString(price_->price), "PromoWhaleChipsAndSpinsView.PRICE_VALUE_LABEL_STYLE", 150);
    addButton(*contentLayer_, emitting(BUY, price_), Strings::getString("vio_promo_buy"),
              "PromoWhaleChipsAndSpinsView.BIG_BUTTON_STYLE", {.x = 562, .y = 250, .width = 230}, 200);

    addTimer({"left_time", "whale-chips-and-spins-promo-timer-title-text-style",
              "whale-chips-and-spins-promo-timer-timer-text-style"},
             {.x = 40, .y = 356});
}

// An amount over its caption, both at a slant. Nothing for a product that the pack lacks.
void PromoWhaleChipsAndSpinsView::addProduct(std::string_view product, std::string_view caption, double x,
                                             double degrees) {
    // The amount comes from the attachment of that product, not from price_->amount.
    const auto part = PriceUtil::getPriceAttachmentVO(*price_, product);
    if (!part) return;
    constexpr double WIDTH = 230;
    // Both labels get the same angle, so the caption stays in line with its amount.
    for (const auto& label :
         {addLine({x, WIDTH}, numberToShortString(part->amount), "PromoWhaleChipsAndSpinsView.VALUE_CHIPS_STYLE", 110),
          addLine({x, WIDTH}, Strings::getString(caption), "PromoWhaleChipsAndSpinsView.LABEL_CHIPS_STYLE", 200)})
        label->setRotation(gradeToRadians(degrees));
}

}  // namespace poker
