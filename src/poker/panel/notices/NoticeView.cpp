/*
 * Sizes a notice by its contents and builds the common body of the offers: plate, picture, texts
 * and a button that reacts over the whole plate. Subclasses add their texts with addText after
 * construction, hand over picture and button label with setOffer, and say in click what a touch
 * does.
 */
#include "poker/panel/notices/NoticeView.h"

#include "poker/assets/AssetID.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

void NoticeView::draw() {
    // Child controls settle their own sizes first; otherwise calculateSize would measure them as
    // they were before.
    for (std::size_t i = 0; i < numChildren(); ++i)
        if (const auto control = std::dynamic_pointer_cast<kit::Control>(getChildAt(i))) control->validate();
    const display::Point size = calculateSize();
    setMeasuredSize(size.x, size.y);
    BaseView::draw();
}

NotificationOfferView::NotificationOfferView(double width, bool isPhone, const display::Rectangle& icon,
                                             const display::Rectangle& button, std::string_view buttonStyle)
    : isPhone_(isPhone),
      image_(ImageFactory::create(DynamicTextureFactory::getTextureEmpty(icon.width, icon.width))),
      button_(ButtonFactory::create<MCustomHitAreaButton>(on(this, &NotificationOfferView::click), "", buttonStyle)) {
    // Added first, so that it lies beneath the picture and the button.
    const auto plate = addSliced(
        *this, isPhone ? AssetID::PROMO_NOTIFICATION_IPHONE_BG_TEXTURE : AssetID::PROMO_NOTIFICATION_IPAD_BG_TEXTURE,
        display::Grid::three(22, 2));
    plate->setWidth(width);
    addAt(*this, image_, icon);
    addAt(*this, button_, button);
    button_->setWidth(button.width);
    button_->mMaxWidth = button.width - scaleValue(12);
    // The area counts from the button's own corner. For a button at 200, 30 it starts at -200,
    // -30, the corner of the plate.
    button_->setCustomHitArea(display::Rectangle{-button.x, -button.y, width, plate->height()});
}

Ref<MLabel> NotificationOfferView::addText(std::string_view colour, const display::Rectangle& place) {
    // The pieces make the name of a style: FFAA00 on a phone gives
    // LABEL_MULLER_BOLD_FONT_24_FFAA00_LEFT. A new colour needs a style of that name in both
    // sizes.
    const std::string style = "LABEL_MULLER_BOLD_FONT_" + std::string(isPhone_ ? "24_" : "21_");
    return addLabelAt(*this, "", style + std::string(colour) + "_LEFT", place, 5);
}

void NotificationOfferView::setOffer(const Ref<Picture>& picture, std::string_view buttonLabel) {
    image_->setTexture(gpu::Texture::fromBitmap(picture));
    button_->setLabel(buttonLabel);
    // Picture and label may change the size, so the notice is measured again.
    invalidate();
}

}  // namespace poker
