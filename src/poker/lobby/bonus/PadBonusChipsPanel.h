// The hourly bonus on tablets: a dial that fills round the button.
#pragma once

#include "poker/lobby/bonus/BonusChipsPanel.h"
#include "poker/lobby/controlpanel/CircleProgressBar.h"

namespace poker {

class PadBonusChipsPanel : public BonusChipsPanel {
public:
    using BonusChipsPanel::BonusChipsPanel;

protected:
    void initialize() override;
    void refresh() override;

private:
    void onButtonState();

    Ref<CircleProgressBar> dial_;
    Ref<kit::Label> stepChips_, stepTime_, amount_;
};

}  // namespace poker
