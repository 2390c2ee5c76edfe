/*
 * Draws one card with a tilted badge, the old and the new amount, the status points and the price.
 * init() builds it all from the one price record, and a tap sends that record on with
 * PromoBaseView::BUY.
 */
#include "poker/store/promo/PromoWelcomeOfferPriceItem.h"

#include "poker/store/promo/PromoBaseView.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr double ITEM_WIDTH = 250, ITEM_HEIGHT = 420;

std::string itemStyle(std::string_view name) { return "PromoWelcomeOfferPriceItem." + std::string(name); }

}  // namespace

void PromoWelcomeOfferPriceItem::init() {
    addBadge();
    // Leaves a margin of 5 on both sides: 250 - 10 gives 240.
    const auto add = [this](const std::string& text, std::string_view look, double y) {
        addText(*this, text, look, 5, y, ITEM_WIDTH - 10);
    };
    // Takes the percentage back off and rounds to a whole chip: 200000 at a profit of 100 is
    // 200000 / 2, so 100000.
    const double before = std::floor(price_->amount / (1 + price_->profit / 100) + 0.5);
    addCrossedOut(*this, fill(Strings::getString("promo_old_price"), numberToString(before)),
                  itemStyle("OLD_PRICE_LABEL_STYLE"), ITEM_WIDTH / 2, 150);
    add(numberToString(price_->amount), itemStyle("TOTAL_CHIPS_LABEL_STYLE"), 180);
    add(chipsWord(), itemStyle("CHIPS_LABEL_STYLE"), 220);
    add(fill(Strings::getString("buy_menu_status_points"), numberToString(price_->statusPoints)),
        "LABEL_MULLER_BOLD_18_55E200_CENTER", 252);
    add(Strings::getString("promo_welcome_offer_for_only_label"), itemStyle("FOR_ONLY_LABEL_STYLE"), 300);

    constexpr double BUTTON_X = -2, BUTTON_Y = 344;
    // The tap area counts from the button's corner, so the button's offset is taken back: from
    // (-2, 344) it starts at (2, -344) and covers the whole card.
    addPromoButton(*this, bubbling(PromoBaseView::BUY, price_), moneyToString(price_->price),
                   {BUTTON_X, BUTTON_Y, 255, 65}, {-BUTTON_X, -BUTTON_Y, ITEM_WIDTH, ITEM_HEIGHT});
    Container::init();
}

void PromoWelcomeOfferPriceItem::addBadge() {
    const auto add = [this](const std::string& text, std::string_view look, double x, double y) {
        const auto label = addText(*this, text, itemStyle(look), x, y, 75);
        label->mMaxWidth = scaleValue(70);
        // Half of the width of 75, so that the label turns about its middle and not its left edge.
        label->setPivotX(scaleValue(75.0 / 2));
        label->setRotation(gradeToRadians(-15));
    };
    // The lines step right as they go down, to follow the slant: 12 across for 50 down, near 50 *
    // tan(15°), about 13.
    add(Strings::getString("promo_welcome_offer_more_label"), "MORE_CHIPS_LABEL_STYLE", 52, 26);
    add(base::numberText(price_->profit) + "%", "MORE_CHIPS_VALUE_LABEL_STYLE", 57, 46);
    add(Strings::getString("promo_welcome_offer_chips_label"), "MORE_CHIPS_LABEL_STYLE", 64, 76);
}

}  // namespace poker
