#include "poker/panel/notices/NoticeView.h"

#include "poker/assets/AssetID.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

Ref<MLabel> NoticeView::addLabel(std::string_view text, std::string_view style, const display::Rectangle& place,
                                 double margin) {
    const auto label = LabelFactory::createMLabel(text, style, place.x, place.y);
    label->setWidth(place.width);
    label->mMaxWidth = place.width - scaleValue(margin);
    addChild(label);
    return label;
}

void NoticeView::draw() {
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
    const auto plate = ImageFactory::createSlicedByTextureId(
        isPhone ? AssetID::PROMO_NOTIFICATION_IPHONE_BG_TEXTURE : AssetID::PROMO_NOTIFICATION_IPAD_BG_TEXTURE,
        display::Grid::three(scaleValue(22), scaleValue(2)));
    plate->setWidth(width);
    setPosition(*image_, icon.x, icon.y);
    setPosition(*button_, button.x, button.y);
    button_->setWidth(button.width);
    button_->setCustomHitArea(display::Rectangle{-button.x, -button.y, width, plate->height()});
    addChild(plate);
    addChild(image_);
    addChild(button_);
}

Ref<MLabel> NotificationOfferView::addText(std::string_view colour, const display::Rectangle& place) {
    const std::string style = "LABEL_MULLER_BOLD_FONT_" + std::string(isPhone_ ? "24_" : "21_");
    return addLabel("", style + std::string(colour) + "_LEFT", place, 5);
}

void NotificationOfferView::setOffer(const Ref<Picture>& picture, std::string_view buttonLabel) {
    image_->setTexture(gpu::Texture::fromBitmap(picture));
    button_->setLabel(buttonLabel);
    invalidate();
}

}  // namespace poker
