// Runs the puzzle collection: sells its offers and hands out what finished puzzles and the whole collection bring.
#pragma once

#include "poker/core/sound/MuteMusicService.h"
#include "poker/minigames/gacha/GachaView.h"
#include "poker/popups/PopupDefinitions.h"
#include "poker/popups/PopupParams.h"
#include "poker/store/StoreSystem.h"

namespace poker {

class GachaMediator : public PopupMediator {
public:
    explicit GachaMediator(const PopupOpening& opening)
        : reason_(opening.params.as<GachaPopupParamsVO>().reason), view_(make<GachaView>(*opening.clips)) {}
    void init() override;

protected:
    void initialize() override;

private:
    void openWinPopup(const Ref<const GachaVO>& gacha);
    void onPuzzleShown(const Ref<const GachaItemVO>& piece) {
        openWinPopup(dataModel_->getGachaVO(piece->gachaId.value_or("")));
    }
    void buy(const Ref<const PokerPriceVO>& price);
    void onPaid() { view_->setEnabled(true); }
    void onPrices() { view_->updateStatusLabels(); }
    void collect();

    const std::string reason_;
    const Ref<GachaView> view_;
    Inject<GachaSystem> gachaSystem_;
    Inject<IDataModelReader> dataModel_;
    Inject<StoreSystem> storeSystem_;
    Inject<ServerConnector> serverConnector_;
    Inject<PopupManager> popupManager_;
    Inject<MuteMusicService> muteMusicService_;
};

}  // namespace poker
