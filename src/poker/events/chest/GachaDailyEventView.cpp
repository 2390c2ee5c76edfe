/*
 * Lays out the steps, the countdown and three items for sale, and passes prices and button states
 * on to the items. The popup counts as ready only when the pictures of the steps are loaded too,
 * so their completion calls showWhenReady again.
 */
#include "poker/events/chest/GachaDailyEventView.h"

#include "poker/store/menu/PriceListItemParts.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {
constexpr double STEPS_X = 31, STEPS_Y = -36, ITEMS_X = 38, ITEMS_Y = 244;
}

void GachaDailyEventView::build() {
    steps_ = make<GachaPicturesItem>();
    steps_->addEventListener(GachaPicturesItem::LOADING_COMPLETE_EVENT, on(this, &GachaDailyEventView::showWhenReady));
    addPiece(*contentLayer_, steps_, {.x = STEPS_X, .y = STEPS_Y});
    addCountdown(*addLine(12, 690), "LABEL_MULLER_EXTRA_BOLD_37_FFFFFF_LEFT");
    // exchange hands out the old x and moves it on by one width: 38, 298, 558.
    for (double x = ITEMS_X; auto& item : items_) {
        item = addPiece(*contentLayer_, make<PurchaseItem>(),
                        {.x = std::exchange(x, x + PurchaseItem::WIDTH), .y = ITEMS_Y});
        item->setVisible(false);
    }
    // A child of the last item, so it stays hidden along with it.
    const auto sticker = addPiece(*items_.back(), make<BestValueComponent>(), {.x = 180, .y = -6});
    sticker->setTouchable(false);
    sticker->setScale(0.7);
}

void GachaDailyEventView::setPriceVO(std::size_t index, const Ref<const PokerPriceVO>& price, const ChestBonus& bonus) {
    // Products beyond the third have no slot and are ignored.
    if (index >= items_.size()) return;
    items_[index]->setVisible(true);
    items_[index]->setPokerPriceVO(price, bonus);
}

void GachaDailyEventView::setEnabledBuyButtons(bool enabled) {
    for (const auto& item : items_) item->buyButton->setEnabled(enabled);
}

}  // namespace poker
