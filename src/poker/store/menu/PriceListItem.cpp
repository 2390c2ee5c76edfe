#include "poker/store/menu/PriceListItem.h"

#include "platform/base/Numbers.h"
#include "poker/store/StoreSystem.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

constexpr display::Point STICKER{-76, -38};

template <class T> Ref<T> place(display::Container& row, const Ref<T>& part, double x, double y) {
    addPiece(row, part, {.x = x, .y = y});
    return part;
}

Ref<display::Sliced> stretched(std::string_view id, double edge, double width) {
    const auto picture = ImageFactory::createSlicedByTextureId("popups/buy-menu/menu-positions-line/" + std::string(id),
                                                               inPixels(display::Grid::three(edge, 2)));
    picture->setWidth(scaleValue(width));
    return picture;
}

Ref<display::Image> placeholder(double width, double height) {
    return ImageFactory::create(DynamicTextureFactory::getTextureEmpty(scaleValue(width), scaleValue(height)));
}

}  // namespace

void PriceListItem::initialize() {
    setWidth(scaleValue(WIDTH));
    setHeight(scaleValue(HEIGHT));
    place(*this, stretched("standart-bg-positions", 19, WIDTH), 0, 0);
    normalAmount_ = place(*this, make<NormalAmountChipsComponent>(), 8, 0);
    actionAmount_ = place(*this, make<ActionAmountChipsComponent>(profit_), 8, 0);
    place(*this, stretched("x-bonus-line", 9, 75), 210, 18);

    constexpr display::Point BUTTON{618, 10};
    buyButton_ = place(*this,
                       ButtonFactory::create<MCustomHitAreaButton>(on(this, &PriceListItem::onBuy), "",
                                                                   "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE"),
                       BUTTON.x, BUTTON.y);
    buyButton_->setWidth(scaleValue(157));
    buyButton_->mMaxWidth = scaleValue(140);
    buyButton_->setCustomHitArea(display::Rectangle{-scaleValue(BUTTON.x), -scaleValue(BUTTON.y), width(), height()});

    bonus_ = addText(*this, "", "price-list-item-free-chips-style", 210, 24, 75);
    total_ = addText(*this, "",
                     isDiamondStatus_ ? "price-list-item-diamond-total-chips-style-style"
                                      : "price-list-item-total-chips-style-style",
                     296, 12, 200);
    highlight_ = place(*this, stretched("top-bg-positions", 21, WIDTH + 8), -4, -4);
    chips_ = place(*this, placeholder(122, 72), 492, 2);
    place(*this, statusPoints_, 296, 44);
    best_ = place(*this, make<BestValueComponent>(), STICKER.x, STICKER.y);
    popular_ = place(*this, make<MostPopularComponent>(), STICKER.x, STICKER.y);
    for (const auto& sticker : {best_, popular_}) sticker->setTouchable(false);
    mark_ = make<ImageLoader>(place(*this, placeholder(145, 132), STICKER.x, STICKER.y), "");
}

void PriceListItem::setData(const BuyMenuItemDataVO& item) {
    item_ = item;
    invalidate(kit::DATA);
}

void PriceListItem::draw() {
    if (!item_.pokerPriceVO) return;
    const PokerPriceVO& price = *item_.pokerPriceVO;
    const bool isRaised = profit_ > 0 || price.ownProfit > 0;
    normalAmount_->setVisible(!isRaised);
    actionAmount_->setVisible(isRaised);
    isRaised ? actionAmount_->draw(price) : normalAmount_->draw(price);
    bonus_->setText("x " + base::numberText(1 + price.bonus));
    total_->setText(numberToSmartFormat(totalAmount(price, profit_), 15));
    buyButton_->setLabel(moneyToString(price.price));
    if (item_.listPosition < 6)
        chips_->setTexture(
            inject<AssetsProxy>()->getTexture("popups/buy-menu/chips/chips-" + std::to_string(6 - item_.listPosition)));
    statusPoints_->draw(price);
    drawHighlight(price.best);
}

// The frame and the sticker reach over the neighbours.
void PriceListItem::drawHighlight(int best) {
    enum { MOST_POPULAR = 1, BEST_VALUE, FIRST_MARK };
    highlight_->setVisible(best > 0);
    popular_->setVisible(best == MOST_POPULAR);
    best_->setVisible(best == BEST_VALUE);
    if (best >= FIRST_MARK) mark_->loadFromUrl(urlFactory_->getBuyMenuDiscountMarksImageUrl(best));
    if (best > 0 && parent()) parent()->addChild(self(this));
}

void PriceListItem::onBuy() { bubble(kit::TRIGGERED, item_); }

}  // namespace poker
