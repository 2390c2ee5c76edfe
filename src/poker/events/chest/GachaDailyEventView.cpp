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
    const auto time = LabelFactory::createMLabel("", "LABEL_MULLER_EXTRA_BOLD_37_FFFFFF_LEFT");
    addLine(12, 690)->addChild(time);
    countDownOn(time);
    for (std::size_t i = 0; i < items_.size(); ++i) {
        items_[i] = make<PurchaseItem>();
        place(*items_[i], {.x = ITEMS_X + PurchaseItem::WIDTH * static_cast<double>(i), .y = ITEMS_Y});
        items_[i]->setVisible(false);
        contentLayer_->addChild(items_[i]);
    }
    const auto sticker = make<BestValueComponent>();
    sticker->setTouchable(false);
    sticker->setScale(0.7);
    place(*sticker, {.x = 180, .y = -6});
    items_.back()->addChild(sticker);
}

void GachaDailyEventView::setPriceVO(std::size_t index, const Ref<const PokerPriceVO>& price, const ChestBonus& bonus) {
    if (index >= items_.size()) return;
    items_[index]->setVisible(true);
    items_[index]->setPokerPriceVO(price, bonus);
}

void GachaDailyEventView::setEnabledBuyButtons(bool enabled) {
    for (const auto& item : items_) item->buyButton->setEnabled(enabled);
}

}  // namespace poker
