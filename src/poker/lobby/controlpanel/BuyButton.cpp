/*
 * Puts a sticker on the buy button: a loaded picture, or "+N%" on a background, or nothing when
 * the customization has no buy label. BuyButton fills it before the base init and again on
 * onLabelUpdate(). Each layout then passes on the down state, so the sticker sinks together with
 * the button.
 */
#include "poker/lobby/controlpanel/BuyButton.h"

#include "platform/base/Numbers.h"
#include "poker/assets/AssetID.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void BuyButtonActionLabelComponent::update() {
    removeChildren(true);
    parts_.clear();
    loader_ = nullptr;
    const Ref<const CustomizationVO> custom = dataModel_->customizationVO;
    if (!custom || !custom->buyLabel) return;
    const Point back{place_.bgX, place_.bgY};

    // A picture id wins over the percents: this branch returns before the event is read. The empty
    // image holds the place until the loader has something to show.
    if (const std::string picture = custom->buyLabelId.value_or(""); !picture.empty()) {
        const auto image =
            ImageFactory::create(DynamicTextureFactory::getTextureEmpty(place_.bgWidth, place_.bgHeight));
        add(image, back);
        loader_ = make<ImageLoader>(image,
                                    urlFactory_->getLobbyDiscountLabelImageUrl(std::string(place_.bgPrefix) + picture));
        return loader_->load();
    }
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    if (!event) return;  // no percents to promise
    add(ImageFactory::createByTextureId(AssetID::CONTROL_PANEL_LOBBY_PERCENT_BTN_BG_TEXTURE), back);
    const auto label = LabelFactory::createMLabel("+" + base::numberText(event->profit) + "%", place_.labelStyle);
    label->setWidth(place_.labelWidth);
    label->setRotation(place_.labelRotate);
    add(label, {place_.labelX, place_.labelY});
}

void BuyButtonActionLabelComponent::add(const Ref<display::DisplayObject>& part, Point position) {
    setPosition(*part, position.x, position.y);
    parts_.push_back({part, position});
    addChild(part);
}

void BuyButtonActionLabelComponent::setPressed(bool isPressed) {
    // Counts from the stored place, not the current one, so repeated calls don't add up: with y 10
    // and offsetY 2 a pressed part is at 12 however often this runs.
    for (const Part& part : parts_) part.view->setY(part.position.y + (isPressed ? place_.offsetY : 0));
}

void BuyButton::init() {
    onLabelUpdate();
    addChild(actionLabel_);
    MButton::init();
}

void BuyButton::layoutContent() {
    MButton::layoutContent();
    actionLabel_->setPressed(isDownState());
    addChild(actionLabel_);  // stays on top of new skins and texts
}

}  // namespace poker
