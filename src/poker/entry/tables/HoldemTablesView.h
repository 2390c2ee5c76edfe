// The choice of a cash table: stake, seats and speed.
#pragma once

#include "poker/entry/tables/HoldemTablesBlindsInfo.h"
#include "poker/entry/tables/HoldemTablesGrid.h"
#include "poker/entry/tables/HoldemTablesSliderGroup.h"
#include "poker/entry/tables/HoldemTablesXPProgressBar.h"
#include "poker/popups/view/BaseTitlePurpleStylePopupView.h"
#include "poker/toolkit/widgets/PurpleStylePreferenceToggle.h"

namespace poker {

// Shows what its mediator tells it.
class HoldemTablesView : public BaseTitlePurpleStylePopupView {
public:
    static constexpr std::string_view ACTION_EVENT = "action_event";  // play, or buy chips first
    HoldemTablesView();

    const Ref<HoldemTablesBlindsInfo> blindsInfo;
    const Ref<HoldemTablesGrid> grid;
    const Ref<HoldemTablesXPProgressBar> progressBar;
    const Ref<MButton> actionButton;
    const Ref<HoldemTablesSliderGroup> slider;
    const Ref<PurpleStylePreferenceToggle> playersToggle, speedToggle;

protected:
    void initializePopup() override;
    void drawPopup() override;
};

}  // namespace poker
