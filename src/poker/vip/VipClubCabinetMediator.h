// Pays the member his chips of the day and sells him more days.
#pragma once

#include "poker/popups/PopupParams.h"
#include "poker/store/StoreSystem.h"
#include "poker/vip/VipClubCabinetView.h"

namespace poker {

// Keeps what one opening of the members' popup needs: why it was opened, whether a purchase has
// begun, and the services it calls. The reason goes with the tracked events and on to a popup that
// replaces this one.
class VipClubCabinetMediator : public PopupOf<VipClubCabinetView> {
public:
    explicit VipClubCabinetMediator(const VipClubPopupVO& params) : reason_(params.reason) {}

protected:
    void initialize() override;
    void hideNotify() override;

private:
    void onState();
    void onCollect();
    void onBuy(const Ref<const PokerPriceVO>& price);
    void track(std::string_view event, Value params = Value::map()) const;

    const std::string reason_;
    // Set by the first purchase and not reset while this popup lives.
    bool isBuying_ = false;

    Inject<IDataModelReader> dataModel_;
    Inject<PopupManager> popupManager_;
    Inject<ServerConnector> serverConnector_;
    Inject<StoreSystem> storeSystem_;
    Inject<VipClubSystem> vipClubSystem_;
};

}  // namespace poker
