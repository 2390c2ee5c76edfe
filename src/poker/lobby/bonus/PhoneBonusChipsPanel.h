// The hourly bonus on phones: a strip with a bar.
#pragma once

#include "poker/lobby/bonus/BonusChipsPanel.h"
#include "poker/toolkit/pictures/ProgressBars.h"

namespace poker {

class PhoneBonusChipsPanel : public BonusChipsPanel {
public:
    using BonusChipsPanel::BonusChipsPanel;

protected:
    void initialize() override;
    void refresh() override;

private:
    Ref<MProgressBarBase> bar_;
    Ref<kit::Label> step_;
};

}  // namespace poker
