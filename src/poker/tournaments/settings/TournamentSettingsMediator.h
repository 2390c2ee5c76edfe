// Chooses a sit-and-go: how many seats, and which of the stakes on offer.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/table/PokerModel.h"
#include "poker/table/kinds/Catalogues.h"
#include "poker/tournaments/settings/TournamentSettingsView.h"

namespace poker {

class TournamentSettingsMediator : public PopupOf<TournamentSettingsView> {
public:
    explicit TournamentSettingsMediator(const TournamentSettingsPopupParamsVO& params) : callbacks_(params) {}

protected:
    void initialize() override;

private:
    int startIndex() const;
    void onSlider();
    void update();
    void updateState();
    void onAction();
    bool isCovered() const { return currentSngManagerVO_ && dataModel_->chips >= currentSngManagerVO_->price; }

    const TournamentSettingsPopupParamsVO callbacks_;
    Ref<TableOfSngManagers> tableOfSngManagers_;
    std::vector<BuyinRake> buyinRakeList_;  // what the slider runs over
    int index_ = 0;
    Ref<const SngManagerVO> currentSngManagerVO_;  // none: the server offers no such tournament
    Inject<PokerModel> pokerModel_;
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
