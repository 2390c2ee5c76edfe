// The first way into the dash game. From then on the lobby shows the settings instead.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"

namespace poker {

class DashPokerWelcomeMediator : public PopupMediator {
public:
    explicit DashPokerWelcomeMediator(const DashSettingsPopupParamsVO& params);

protected:
    void initialize() override;

private:
    void onPlay();
    DashSettingsPopupParamsVO callbacks_;
};

}  // namespace poker
