/*
 * Shows one product with its chest, amount, status points and price button. init creates the
 * labels, so it must run before setPokerPriceVO fills them. A tap bubbles the stored price up to
 * whoever listens on the view, so the item itself knows nothing of buying.
 */
#include "poker/events/chest/PurchaseItem.h"

#include "poker/popups/view/BasePurpleStylePopupView.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void PurchaseItem::init() {
    addChild(bonus_);
    amount_ = addText(*this, "", "LABEL_MULLER_BLACK_30_FFFFFF_CENTER", 0, 206, WIDTH);
    points_ = addText(*this, "", "LABEL_MULLER_BOLD_18_55E200_CENTER", 0, 240, WIDTH);
    ButtonFactory::prepare(buyButton, on(this, &PurchaseItem::onTap), "", BasePurpleStylePopupView::GREEN);
    addPiece(*this, buyButton, {.x = (WIDTH - 231) / 2, .y = 268, .width = 231});
    Container::init();
}

void PurchaseItem::setPokerPriceVO(const Ref<const PokerPriceVO>& price, const ChestBonus& bonus) {
    // Kept for onTap; until then a tap would send a null price.
    price_ = price;
    amount_->setText(numberToSmartFormat(price->amount, 15));
    points_->setText(fill(Strings::getString("buy_menu_status_points"), numberToString(price->statusPoints)));
    buyButton->setLabel(fill(Strings::getString("promo_buy_btn"), moneyToString(price->price)));
    bonus_->show(bonus);
}

}  // namespace poker
