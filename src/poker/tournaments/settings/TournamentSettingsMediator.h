// Chooses a sit-and-go: how many seats, and which of the stakes on offer.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/table/PokerModel.h"
#include "poker/table/kinds/Catalogues.h"

namespace poker {

class TournamentSettingsView;

class TournamentSettingsMediator : public PopupMediator {
public:
    explicit TournamentSettingsMediator(const TournamentSettingsPopupParamsVO& params);

protected:
    void initialize() override;

private:
    TournamentSettingsMediator(const Ref<TournamentSettingsView>& view, const TournamentSettingsPopupParamsVO& params);
    int startIndex() const;
    void onSlider();
    void update();
    void updateState();
    void onAction();
    bool isCovered() const { return currentSngManagerVO_ && dataModel_->chips >= currentSngManagerVO_->price; }

    TournamentSettingsPopupParamsVO callbacks_;
    Ref<TournamentSettingsView> view_;
    Ref<TableOfSngManagers> tableOfSngManagers_;
    std::vector<BuyinRake> buyinRakeList_;  // what the slider runs over
    int index_ = 0;
    Ref<const SngManagerVO> currentSngManagerVO_;  // none: the server offers no such tournament
    Inject<PokerModel> pokerModel_;
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
