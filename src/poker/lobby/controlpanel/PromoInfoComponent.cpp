/*
 * Shows the promotion button in one of two looks and fades from one to the other. Both looks are
 * built hidden, and both get every countdown text and pressed shift, so a switch needs no more
 * than the fade. A look first appears when setPromoPriorityType() is called.
 */
#include "poker/lobby/controlpanel/PromoInfoComponent.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/layout/IPositions.h"
#include "poker/model/records/Store.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/format/Durations.h"

namespace poker {

PromoInfoComponent::PromoInfoComponent() {
    // Has to be set before create(), which places the timers by it.
    timerY_ = scaleValue(inject<IPositions>()->controlPanelDescription.promoInfoComponent.iPhoneStyle ? 46 : 32);
    normal_ = create(BUTTON_STYLE, LABEL_STYLE);
    trigger_ = create(TRIGGER_BUTTON_STYLE, TRIGGER_LABEL_STYLE);
    for (const Kind* kind : {&normal_, &trigger_}) addChild(kind->button);
    // The timers go in after both buttons, so that neither button covers them.
    for (const Kind* kind : {&normal_, &trigger_}) addChild(kind->timer);
}

PromoInfoComponent::Kind PromoInfoComponent::create(std::string_view buttonStyle, std::string_view timerStyle) {
    const auto button =
        ButtonFactory::create(emitting(kit::TRIGGERED), Strings::getString("control_panel_promo_btn"), buttonStyle);
    button->addEventListener(MButton::STATE_CHANGED, on(this, &PromoInfoComponent::onStateChanged));
    button->setAutoFlatten(false);
    button->mMaxWidth = scaleValue(108);
    button->setVisible(false);
    // Lays the button out now, because the timer takes its width below; the width limit must
    // already be set.
    button->validate();
    const auto timer = LabelFactory::create("", timerStyle, 0, timerY_);
    timer->setWidth(button->width());
    timer->setVisible(false);
    return {button, timer};
}

void PromoInfoComponent::onStateChanged(const std::string& state) {
    // Down adds 2 to the resting place, so 46 becomes 48 before scaling. Both timers move,
    // whichever button changed.
    const double y = timerY_ + (state == kit::nameOf(kit::ButtonState::DOWN) ? scaleValue(2) : 0);
    normal_.timer->setY(y), trigger_.timer->setY(y);
}

void PromoInfoComponent::setRemainingTime(double seconds) {
    const std::string time = countdownText(seconds);
    normal_.timer->setText(time), trigger_.timer->setText(time);
}

void PromoInfoComponent::setPromoPriorityType(std::string_view type) {
    if (!changes(priorityType_, type)) return;
    // Any type other than NORMAL gets the trigger look.
    const bool isNormal = type == PromoPriorityType::NORMAL;
    fade(normal_, isNormal);
    fade(trigger_, !isNormal);
}

// An earlier fade ends here, or its end would hide what shows again.
void PromoInfoComponent::fade(const Kind& kind, bool isShown) {
    for (display::DisplayObject* part : std::initializer_list<display::DisplayObject*>{&*kind.button, &*kind.timer}) {
        motion::mainClock().removeTweens(part);
        // A part that fades in must be visible from the start, while one that fades out is hidden
        // only when the tween completes, or the fade could not be seen.
        if (isShown) part->setVisible(true);
        motion::animate(part, ANIMATION_TIME)
            .to(display::ALPHA, isShown ? 1 : 0)
            .onComplete(on(part, &display::DisplayObject::setVisible).with(isShown));
    }
}

}  // namespace poker
