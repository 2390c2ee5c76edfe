// The way to the slot machine, with the number of spins that wait there.
#pragma once

#include "poker/minigames/ISlotEventsSystem.h"
#include "poker/toolkit/controls/ControlPanelButton.h"

namespace poker {

// Grows to the left: the next button would cover what stands out on the right.
class SlotBadge : public BigBadge {
protected:
    void draw() override;
};

// Dresses up while a slot event runs.
class LobbySlotButton : public ControlPanelButton {
public:
    LobbySlotButton() : ControlPanelButton(make<SlotBadge>(), inject<IPositions>()->slotBadgeDescription, 10) {}
    ClassNames styleClasses() const override { return {"LobbySlotButton", "ControlPanelButton"}; }
    void init() override;

private:
    void chooseStyle();

    Inject<ISlotEventsSystem> slotEventsSystem_;
};

}  // namespace poker
