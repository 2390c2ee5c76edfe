/*
 * Lays a star-shaped progress bar under the missions button and keeps the two in step. Each state
 * change of the button calls followButton, which gives the bar the matching place and picture.
 */
#include "poker/panel/top/TopGameMissionsButtonComponent.h"

#include "poker/assets/AssetID.h"
#include "poker/layout/IPositions.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

TopGameMissionsButtonComponent::TopGameMissionsButtonComponent() {
    const MissionsButtonExtra& look = inject<IPositions>()->gameScreenMissionsButtonDisplayInfo.extra;
    const SliderArea area{scaleValue(look.sliderY), scaleValue(look.sliderHeight), scaleValue(look.sliderWidth)};
    bar_ = make<MMissionStarProgressBar>(AssetID::GAME_TOP_PANEL_MISSIONS_BTN_BG_BG_TEXTURE, look.sliderUpTextureId,
                                         look.sliderDownTextureId, look.sliderOverTextureId, area);
    button_ = ButtonFactory::create(emitting(kit::TRIGGERED), {}, STYLE);
    button_->addEventListener(MButton::STATE_CHANGED, on(this, &TopGameMissionsButtonComponent::followButton));
    // The bar goes in first so that it lies below the button and shows through it.
    addChild(bar_);
    addChild(button_);
    // No state change has come yet, so the bar gets its first look here.
    followButton();
}

void TopGameMissionsButtonComponent::setEnabled(bool enabled) {
    Control::setEnabled(enabled);
    button_->setEnabled(enabled);
}

void TopGameMissionsButtonComponent::followButton() {
    const double shift = inject<IPositions>()->gameScreenMissionsButtonDisplayInfo.extra.sliderShiftDown;
    // The shift is set, not added, so the bar returns to 0 on release.
    bar_->setY(button_->isDownState() ? scaleValue(shift, false) : 0);
    // Down is asked first, so a button that is both pressed and hovered shows the pressed picture.
    if (button_->isDownState()) bar_->setDown();
    else if (button_->isOverState()) bar_->setOver();
    else bar_->setUp();
}

}  // namespace poker
