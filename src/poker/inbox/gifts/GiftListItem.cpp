#include "poker/inbox/gifts/GiftListItem.h"

#include "poker/assets/UrlFactory.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

namespace {

Ref<gpu::Texture> noPicture() { return DynamicTextureFactory::getTextureEmpty(scaleValue(135), scaleValue(110)); }

}  // namespace

void GiftListItem::initialize() {
    setMeasuredSize(scaleValue(167), scaleValue(164));
    button_ = ButtonFactory::create({}, "", "gift-list-item-select-button-style");
    button_->addEventListener(display::TOUCH, on(this, &GiftListItem::onTouch));
    addPiece(*this, button_, {.x = 24, .y = 0, .width = 143});

    const auto image = addPiece(*this, ImageFactory::create(noPicture()), {.x = 27, .y = 7});
    picture_ = make<ImageLoader>(image, "");
    picture_->addEventListener(ImageLoader::COMPLETE_LOAD_EVENT, on(this, &GiftListItem::onPicture));

    price_ = ButtonFactory::create({}, "", "gift-list-item-price-label-button-style");
    price_->setTouchable(false);
    price_->mMaxWidth = scaleValue(120);
    addPiece(*this, price_, {.x = 24, .y = 126, .width = 143});
}

void GiftListItem::update() {
    gift_ = data().as<Ref<TableGiftData>>();
    heard_.follow(gift_, {{kit::CHANGE, on(this, &GiftListItem::showSelected)}});
    showSelected();
    price_->setLabel("");
    picture_->image()->setTexture(noPicture());
    picture_->loadFromUrl(inject<UrlFactory>()->getGiftImageUrl(gift_->tableGiftVO->id.value_or("")));
}

void GiftListItem::onPicture() { price_->setLabel(numberToSmartFormat(gift_->tableGiftVO->price, 3)); }

void GiftListItem::onTouch(display::TouchEvent& event) {
    const display::Touch* touch = event.touch(button_.get(), display::TouchPhase::ENDED);
    if (touch) bubble(touch->tapCount == 2 ? SELECT_AND_BUY_EVENT : SELECT, gift_);
}

}  // namespace poker
