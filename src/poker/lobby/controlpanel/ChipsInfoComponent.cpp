/*
 * Lays out the chips number, the buy button and a picture of chips over a background that is a
 * button itself. The constructor builds it all from the layout description, and setChips() then
 * drives the number through the counter.
 */
#include "poker/lobby/controlpanel/ChipsInfoComponent.h"

#include "poker/assets/AssetID.h"
#include "poker/layout/IPositions.h"
#include "poker/store/BuyButton.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

ChipsInfoComponent::ChipsInfoComponent() {
    const ChipsInfoDescription& place = inject<IPositions>()->controlPanelDescription.chipsInfoComponent;
    // Shared by the background and the buy button, so a tap on either raises the same event and
    // listeners can't tell them apart.
    const Handler onTap = emitting(kit::TRIGGERED);
    addAt(*this, ButtonFactory::create(onTap, {}, BG_BUTTON_STYLE), place.bg);

    const auto label = addAt(*this, LabelFactory::createMLabel({}, LABEL_STYLE), place.label);
    label->mMaxWidth = place.label.mMaxWidth;
    label->applyStyle();
    if (Strings::isJaLocale()) label->setPivotY(label->pivotY() + scaleValue(5));
    counter_ = make<PokerChipsCounterController>(make<PokerCounter>(), label);

    const DiscountSticker::Look sticker{place.buyButtonActionLabel, AssetID::CONTROL_PANEL_LOBBY_PERCENT_BTN_BG_TEXTURE,
                                        &UrlFactory::getLobbyDiscountLabelImageUrl};
    const auto buy = ButtonFactory::prepare(make<BuyButton>(sticker), onTap, place.buyButton.label, BUTTON_STYLE);
    buy->mMaxWidth = scaleValue(110);
    addAt(*this, buy, place.buyButton);
    addAt(*this, ImageFactory::createByTextureId(AssetID::CONTROL_PANEL_CHIPS_FISH_TEXTURE), place.chips);
}

void ChipsInfoComponent::setChips(double value, bool animate) {
    // The duration goes in before the value, so that it holds for this very change. A NaN value is
    // shown as 0.
    counter_->counter()->setDuration(animate ? 1 : 0);
    counter_->setValue(std::isnan(value) ? 0 : value);
}

}  // namespace poker
