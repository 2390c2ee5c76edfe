/*
 * Lays out one pack of chips with its price and a countdown. The picture fills the top, and the
 * texts run down one column below it to the button, with the timer last.
 */
#include "poker/store/promo/PromoWhaleChipsView.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void PromoWhaleChipsView::build() {
    initBg("popups/promo_vip_chips/bg");
    initCloseButton("base-popup-view-close-button-action-style", display::Point{-20, 20});
    addBgDecoration("popups/promo_vip_chips/fishki", {}, {.x = 60, .y = 16});
    addBgDecoration("popups/promo_vip_chips/line", display::Grid::three(20, 2), {.x = 22, .y = 192, .width = 496});

    // The same left edge and width as the line drawn above, so the texts are centred under it.
    constexpr Column COLUMN{22, 496};
    addLine(COLUMN, Strings::getString("PROMO_BEST_OFFER_TITLE"), "PromoWhaleChipsView.TITLE_LABEL_STYLE", 196);
    addLine(COLUMN, numberToString(price_->amount), "PromoWhaleChipsView.CHIPS_VALUE_LABEL_STYLE", 268);
    addLine(COLUMN, chipsWord(), "PromoWhaleChipsView.CHIPS_LABEL_STYLE", 324);
    addStatusPoints(COLUMN, 364);
    addLine(COLUMN, Strings::getString("promo_welcome_offer_for_only_label"),
            "PromoWhaleChipsView.FOR_ONLY_LABEL_STYLE", 388);
    // The tap area goes up from the button: from (141, 440) it spans x 54 to 474 and y 250 to 550.
    // That takes in the amount at 268 but not the title at 196.
    addBuyButton(moneyToString(price_->price), {141, 440, 257, 65}, {-87, -190, 420, 300});

    addTimer({"left_time_ships_action", "whale-promo-timer-title-text-style", "whale-promo-timer-timer-text-style"},
             {.x = 44, .y = 536, .width = 220});
}

}  // namespace poker
