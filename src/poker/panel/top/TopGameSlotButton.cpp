/*
 * Makes the slot button blink when the player folds and remembers when that was, so that a tap can
 * be reported together with the time of the last blink.
 */
#include "poker/panel/top/TopGameSlotButton.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/screen/Scale.h"

namespace poker {

// The badge sits further right on phones: 70 instead of 55.
TopGameSlotButton::TopGameSlotButton()
    : ControlPanelButton(make<Badge>(), {inject<IPositions>()->type == "PHONE" ? 70.0 : 55.0, -5}) {}

void TopGameSlotButton::init() {
    const SlotButtonExtra& place = inject<IPositions>()->gameScreenSlotButtonDisplayInfo.extra;
    setPosition(*blink_, place.animationShiftX, place.animationShiftY);
    blink_->setScaleX(place.animationScaleX);
    blink_->setScaleY(place.animationScaleY);
    // The fold arrives through the global dispatcher, so the button needs no link to the table.
    Context::eventDispatcher().addEventListener(GlobalEvents::PLAYER_FOLDER_FOR_SLOT_BUTTON_ANIMATION,
                                                on(this, &TopGameSlotButton::onFold));
    ControlPanelButton::init();
}

void TopGameSlotButton::onFold() {
    blink_->showAnimationTimes(3, 2000);
    // Each fold overwrites the time, so only the latest one counts.
    animationTime_ = loop::now();
}

void TopGameSlotButton::layoutContent() {
    addChild(blink_);  // above a new skin, below the badge
    ControlPanelButton::layoutContent();
}

}  // namespace poker
