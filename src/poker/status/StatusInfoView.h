// Explains the statuses: the player's own, the way to the next one, and what each of them brings.
#pragma once

#include "poker/popups/view/BasePurpleStylePopupView.h"
#include "poker/status/CardsStatusesPanel.h"
#include "poker/status/FinalStatusPanel.h"
#include "poker/status/MStatusInfoProgressBar.h"
#include "poker/status/StatusesTable.h"
#include "poker/toolkit/counters/Counter.h"

namespace poker {

class StatusInfoView : public BasePurpleStylePopupView {
public:
    explicit StatusInfoView(const std::string& openingReason) : table_(make<StatusesTable>(openingReason)) {}
    void setStatusInfoViewData(const StatusInfoViewData& status);  // points run from those shown to the new ones

protected:
    void initializePopup() override;

private:
    void showProgress();

    const Ref<CardsStatusesPanel> cards_ = make<CardsStatusesPanel>();
    const Ref<FinalStatusPanel> final_ = make<FinalStatusPanel>();
    const Ref<display::Container> way_ = make<display::Container>();  // to the next status
    const Ref<MStatusInfoProgressBar> progress_ = make<MStatusInfoProgressBar>(
        "popups/status-info/progress/progress-empty", "popups/status-info/progress/progress-purple");
    Ref<MLabel> percentage_, caption_, points_;
    const Ref<StatusesTable> table_;
    const Ref<PokerTimerCounter> counter_ = make<PokerTimerCounter>();
    double wayLength_ = 0;  // in points
};

}  // namespace poker
