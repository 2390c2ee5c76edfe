/*
 * Builds a row's pieces once in initialize and fills them in draw, which setData asks for by
 * marking the data as invalid. Both forms of the amount exist from the start and draw shows the
 * one that fits, so a row can take another offer without being rebuilt. A tap sends up the offer
 * that setData stored last.
 */
#include "poker/store/menu/PriceListItem.h"

#include "platform/base/Numbers.h"
#include "poker/store/StoreSystem.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr double STICKER_X = -76, STICKER_Y = -38;

Ref<display::Sliced> addLine(display::Container& row, std::string_view id, double edge, const PictureBox& box) {
    return addSliced(row, "popups/buy-menu/menu-positions-line/" + std::string(id), display::Grid::three(edge, 2), box);
}

}  // namespace

void PriceListItem::initialize() {
    setWidth(scaleValue(WIDTH));
    setHeight(scaleValue(HEIGHT));
    addLine(*this, "standart-bg-positions", 19, {.width = WIDTH});
    normalAmount_ = addPiece(*this, make<NormalAmountChipsComponent>(), {.x = 8});
    actionAmount_ = addPiece(*this, make<ActionAmountChipsComponent>(profit_), {.x = 8});
    addLine(*this, "x-bonus-line", 9, {.x = 210, .y = 18, .width = 75});

    constexpr double BUTTON_X = 618, BUTTON_Y = 10;
    buyButton_ = addButton<MCustomHitAreaButton>(*this, on(this, &PriceListItem::onBuy), "",
                                                 "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE",
                                                 {.x = BUTTON_X, .y = BUTTON_Y, .width = 157}, 140);
    // The area is measured from the button's corner, so -618 and -10 lead back to the row's
    // corner, and the whole 787 by 76 row takes the tap.
    buyButton_->setCustomHitArea(inPixels(display::Rectangle{-BUTTON_X, -BUTTON_Y, WIDTH, HEIGHT}));

    bonus_ = addText(*this, "", "price-list-item-free-chips-style", 210, 24, 75);
    total_ = addText(*this, "",
                     isDiamondStatus_ ? "price-list-item-diamond-total-chips-style-style"
                                      : "price-list-item-total-chips-style-style",
                     296, 12, 200);
    // Begins 4 to the left and is 795 wide, so it sticks out by 4 at both ends.
    highlight_ = addLine(*this, "top-bg-positions", 21, {.x = -4, .y = -4, .width = WIDTH + 8});
    chips_ = addPlaceholder(*this, {.x = 492, .y = 2, .width = 122, .height = 72});
    addPiece(*this, statusPoints_, {.x = 296, .y = 44});
    best_ = addPiece(*this, make<BestValueComponent>(), {.x = STICKER_X, .y = STICKER_Y});
    popular_ = addPiece(*this, make<MostPopularComponent>(), {.x = STICKER_X, .y = STICKER_Y});
    // The stickers lie over the row's left end and would otherwise take taps meant for the
    // button's area.
    for (const auto& sticker : {best_, popular_}) sticker->setTouchable(false);
    mark_ = addWebPicture(*this, "", {.x = STICKER_X, .y = STICKER_Y, .width = 145, .height = 132});
}

void PriceListItem::setData(const BuyMenuItemDataVO& item) {
    item_ = item;
    invalidate(kit::DATA);
}

void PriceListItem::draw() {
    // Without a price, as before the first setData, there is nothing to show.
    if (!item_.pokerPriceVO) return;
    const PokerPriceVO& price = *item_.pokerPriceVO;
    // Either the event's share or the offer's own profit is enough for the form with the old
    // amount struck through.
    const bool isRaised = profit_ > 0 || price.ownProfit > 0;
    normalAmount_->setVisible(!isRaised);
    actionAmount_->setVisible(isRaised);
    isRaised ? actionAmount_->draw(price) : normalAmount_->draw(price);
    // The bonus is what comes on top of the whole, so 0.5 is shown as 1.5.
    bonus_->setText("x " + base::numberText(1 + price.bonus));
    total_->setText(numberToSmartFormat(totalAmount(price, profit_), 15));
    buyButton_->setLabel(moneyToString(price.price));
    // The pictures count against the positions: the top row, 0, gets chips-6 and position 5 gets
    // chips-1. From 6 on the texture is left alone.
    if (item_.listPosition < 6)
        chips_->setTexture(
            inject<AssetsProxy>()->getTexture("popups/buy-menu/chips/chips-" + std::to_string(6 - item_.listPosition)));
    statusPoints_->draw(price);
    drawHighlight(price.best);
}

// The frame and the sticker reach over the neighbours.
void PriceListItem::drawHighlight(int best) {
    // A value of 0 adds no frame or sticker, 1 and 2 choose a sticker, and from 3 up the number
    // itself names a picture on the web. The frame goes with every value above 0.
    enum { MOST_POPULAR = 1, BEST_VALUE, FIRST_MARK };
    highlight_->setVisible(best > 0);
    popular_->setVisible(best == MOST_POPULAR);
    best_->setVisible(best == BEST_VALUE);
    if (best >= FIRST_MARK) mark_->loadFromUrl(urlFactory_->getBuyMenuDiscountMarksImageUrl(best));
    // Adding the row again moves it in front of its siblings, which would otherwise cover what
    // sticks out. Rows are placed by their y, so the new order doesn't shift them.
    if (best > 0 && parent()) parent()->addChild(self(this));
}

}  // namespace poker
