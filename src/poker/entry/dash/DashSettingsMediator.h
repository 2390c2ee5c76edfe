// Chooses the stake of the game that moves its players to a new table for every hand.
#pragma once

#include "poker/entry/dash/DashSettingsView.h"
#include "poker/model/DataModel.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/table/PokerModel.h"
#include "poker/toolkit/counters/CounterTexts.h"

namespace poker {

class DashSettingsMediator : public PopupOf<DashSettingsView> {
public:
    explicit DashSettingsMediator(const DashSettingsPopupParamsVO& params) : callbacks_(params) {}

protected:
    void initialize() override;
    void closeHandler() override;

private:
    void choose(std::size_t index);
    void onSlider();
    void refreshState();
    void onAction();
    void enterOrBuy();
    void setChips(double duration);
    bool isCovered() const { return dataModel_->chips >= currentDashManager_->buyInValue; }

    const DashSettingsPopupParamsVO callbacks_;
    Records<DashManagerVO> dashManagerList_;  // by big blind
    Ref<const DashManagerVO> currentDashManager_;
    Ref<PokerChipsCounterController> counter_;
    Inject<PokerModel> pokerModel_;
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
