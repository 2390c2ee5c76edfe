#include "poker/lobby/controlpanel/ChipsInfoComponent.h"

#include "poker/assets/AssetID.h"
#include "poker/lobby/controlpanel/BuyButton.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void ChipsInfoComponent::init() {
    const ChipsInfoDescription& place = inject<IPositions>()->controlPanelDescription.chipsInfoComponent;
    const Handler onTap = on(this, &ChipsInfoComponent::onTap);

    const auto back = ButtonFactory::create(onTap, {}, BG_BUTTON_STYLE);
    setPosition(*back, place.bg.x, place.bg.y);
    addChild(back);

    const auto label = LabelFactory::createMLabel({}, LABEL_STYLE, place.label.x, place.label.y);
    label->mMaxWidth = place.label.mMaxWidth;
    label->applyStyle();
    if (Strings::isJaLocale()) label->setPivotY(label->pivotY() + scaleValue(5));
    addChild(label);
    counter_ = make<PokerChipsCounterController>(make<PokerCounter>(), label);

    const auto buy =
        ButtonFactory::prepare(make<BuyButton>(place.buyButtonActionLabel), onTap, place.buyButton.label, BUTTON_STYLE);
    buy->setAutoFlatten(false);
    buy->mMaxWidth = scaleValue(85);
    setPosition(*buy, place.buyButton.x, place.buyButton.y);
    addChild(buy);
    inject<IDataModelReader>()->addEventListener(DataModelEventType::DAILY_EVENT_UPDATED,
                                                 on(buy.get(), &BuyButton::onLabelUpdate));

    const auto chips = ImageFactory::createByTextureId(AssetID::CONTROL_PANEL_CHIPS_FISH_TEXTURE);
    setPosition(*chips, place.chips.x, place.chips.y);
    addChild(chips);
    Container::init();
}

void ChipsInfoComponent::setChips(double value, bool animate) {
    counter_->counter()->setDuration(animate ? 1 : 0);
    counter_->setValue(std::isnan(value) ? 0 : value);
}

void ChipsInfoComponent::onTap() { emit(kit::TRIGGERED); }

}  // namespace poker
