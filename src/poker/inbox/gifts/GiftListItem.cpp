/*
 * Shows one gift of the shop and turns taps into bubbling events. Each update binds the cell to a
 * TableGiftData, listens for its selection and starts loading its picture; the price is written
 * when the picture has come. The cell never selects the gift itself, it only draws the state found
 * there.
 */
#include "poker/inbox/gifts/GiftListItem.h"

#include "poker/assets/UrlFactory.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

void GiftListItem::initialize() {
    setMeasuredSize(scaleValue(167), scaleValue(164));
    button_ = addButton(*this, {}, "", "gift-list-item-select-button-style", {.x = 24, .width = 143});
    button_->addEventListener(display::TOUCH, on(this, &GiftListItem::onTouch));
    picture_ = addWebPicture(*this, "", {.x = 27, .y = 7, .width = 135, .height = 110});
    picture_->addEventListener(ImageLoader::COMPLETE_LOAD_EVENT, on(this, &GiftListItem::onPicture));
    price_ =
        addButton(*this, {}, "", "gift-list-item-price-label-button-style", {.x = 24, .y = 126, .width = 143}, 120);
    // Taps are read from button_ alone, so the price takes none.
    price_->setTouchable(false);
}

void GiftListItem::update() {
    gift_ = data().as<Ref<TableGiftData>>();
    heard_.follow(gift_, {{kit::CHANGE, on(this, &GiftListItem::showSelected)}});
    showSelected();
    // Clears the price and picture of the gift shown before, which would otherwise stay until the
    // new picture has loaded.
    price_->setLabel("");
    picture_->image()->setTexture(DynamicTextureFactory::getTextureEmpty(1, 1));
    picture_->loadFromUrl(inject<UrlFactory>()->getGiftImageUrl(gift_->tableGiftVO->id.value_or("")));
}

void GiftListItem::onPicture() { price_->setLabel(numberToSmartFormat(gift_->tableGiftVO->price, 3)); }

void GiftListItem::onTouch(display::TouchEvent& event) {
    const display::Touch* touch = event.touch(button_.get(), display::TouchPhase::ENDED);
    // Null while the touch has not ended on the button. The first tap of a double tap counts 1 and
    // selects, the second counts 2 and buys.
    if (touch) bubble(touch->tapCount == 2 ? SELECT_AND_BUY_EVENT : SELECT, gift_);
}

}  // namespace poker
