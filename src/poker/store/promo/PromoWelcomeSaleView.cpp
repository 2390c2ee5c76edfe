/*
 * Lays out the sale that multiplies the chips: pictures and benefits on the left, the sum and the
 * price on a panel on the right. One layout serves several sales; the multiplier, the picture and
 * the key of the benefits come from sale_.
 */
#include "poker/store/promo/PromoWelcomeSaleView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

display::Grid tiled(double first, double middle) {
    display::Grid grid = display::Grid::three(first, middle);
    grid.tiled = true;
    return grid;
}

// The styles go by PromoWelcomeSaleBaseView, not by the name of this class.
std::string saleStyle(std::string_view name) { return "PromoWelcomeSaleBaseView." + std::string(name); }

}  // namespace

void PromoWelcomeSaleView::build() {
    initBg("popups/promo/bg-big-violet", tiled(22, 47), {.width = 856});
    addBgDecoration("popups/promo-welcome-sale/image", {}, {.x = -36, .y = -36});
    addBgDecoration("popups/promo/bg-mini", tiled(14, 14), {.x = 433, .y = 18, .width = 400});
    // This texture depends on the sale and is not in ASSETS, which lists just the shared ones.
    addBgDecoration(sale_.picture, {}, {.x = 100, .y = 190});
    for (const double y : {34, 244})
        addBgDecoration("popups/promo-welcome-sale/line", display::Grid::three(3, 2), {.x = 461, .y = y, .width = 343});
    initCloseButton("base-popup-view-close-button-action-style", display::Point{-4, 4});

    addLine({20, 400}, Strings::getString(sale_.benefits), saleStyle("BENEFITS_LABEL_STYLE"), 386);
    constexpr Column COLUMN{461, 343};
    addLine(COLUMN, Strings::getString("promo_welcome_sale_multiply_your_bankroll"), saleStyle("INCREASE_LABEL_STYLE"),
            36);
    // The first factor is derived from the total: 300000 chips at a multiplier of 3 read "100000 x
    // 3 =", and the next line gives the 300000.
    addLine(COLUMN, fill("{0} x {1} =", numberToString(price_->amount / sale_.multiplier), sale_.multiplier),
            saleStyle("EQUATION_LABEL_STYLE"), 250);
    addLine(COLUMN, numberToString(price_->amount), saleStyle("AMOUNT_CHIPS_LABEL_STYLE"), 280);
    addLine(COLUMN, chipsWord(), saleStyle("CHIPS_LABEL_STYLE"), 336);
    addStatusPoints(COLUMN, 374);
    addLine(COLUMN, Strings::getString("promo_welcome_offer_for_only_label"), saleStyle("FOR_ONLY_LABEL_STYLE"), 396);
    // The tap area reaches beyond the button: from (503, 450) it spans x 443 to 823 and y 100 to
    // 540, most of the panel.
    addBuyButton(fill(Strings::getString("promo_buy_btn"), moneyToString(price_->price)), {503, 450, 260, 65},
                 {-60, -350, 380, 440});
}

}  // namespace poker
