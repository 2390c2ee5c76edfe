/*
 * Picks the slot button's skin by whether a slot event is on, at the start and at each change of
 * state.
 */
#include "poker/lobby/buttons/LobbySlotButton.h"

#include "poker/core/screen/Scale.h"

namespace poker {

void SlotBadge::draw() {
    BigBadge::draw();
    // Needs the drawn width: 80 wide at scale 1 puts the pivot at 70, leaving 10 to the right.
    setPivotX(width() - scaleValue(10));
}

void LobbySlotButton::init() {
    slotEventsSystem_->addEventListener(ISlotEventsSystem::CHANGE_SLOT_EVENT_STATE,
                                        on(this, &LobbySlotButton::chooseStyle));
    chooseStyle();
    ControlPanelButton::init();
}

void LobbySlotButton::chooseStyle() {
    setStyleName(slotEventsSystem_->enabled() ? "poker.view.screens.LobbyScreen-NEW_YEAR_JACKPOT_SLOT_BUTTON_STYLE"
                                              : "poker.view.screens.LobbyScreen-JACKPOT_SLOT_BUTTON_STYLE");
}

}  // namespace poker
