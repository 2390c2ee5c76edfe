// Runs the puzzle collection: sells its offers and hands out what finished puzzles and the whole collection bring.
#pragma once

#include "poker/core/sound/MuteMusicService.h"
#include "poker/minigames/gacha/GachaView.h"
#include "poker/popups/PopupDefinitions.h"
#include "poker/popups/PopupParams.h"
#include "poker/store/StoreSystem.h"

namespace poker {

// Sits between GachaView, which only emits events, and the services that act on them. The reason
// for the opening is kept, because each purchase and tracking event names it.
class GachaMediator : public PopupOf<GachaView> {
public:
    explicit GachaMediator(const PopupOpening& opening)
        : reason_(opening.params.as<GachaPopupParamsVO>().reason), artwork_(opening.clips) {}

protected:
    // A virtual call cannot reach this from the base constructor, so the bundle is kept in
    // artwork_ until the view is made.
    Ref<GachaView> makeView() override { return make<GachaView>(*artwork_); }
    void initialize() override;

private:
    void openWinPopup(const Ref<const GachaVO>& gacha);
    // Looks the puzzle up again, since its reward may have come with these very pieces.
    // openWinPopup does nothing if it is still unfinished.
    void onPuzzleShown(const Ref<const GachaItemVO>& piece) {
        openWinPopup(dataModel_->getGachaVO(piece->gachaId.value_or("")));
    }
    void buy(const Ref<const PokerPriceVO>& price);
    // Undoes the lock that buy has put on the offers.
    void onPaid() { view_->setEnabled(true); }
    void onPrices() { view_->updateStatusLabels(); }
    void collect();

    const std::string reason_;
    const Ref<clips::Bundle> artwork_;
    Inject<GachaSystem> gachaSystem_;
    Inject<IDataModelReader> dataModel_;
    Inject<StoreSystem> storeSystem_;
    Inject<ServerConnector> serverConnector_;
    Inject<PopupManager> popupManager_;
    Inject<MuteMusicService> muteMusicService_;
};

}  // namespace poker
