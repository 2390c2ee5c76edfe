// Runs the buy menu: keeps its offers fresh, starts the purchases, and offers a promotion to who leaves without one.
#pragma once

#include "poker/popups/PopupParams.h"
#include "poker/store/StoreSystem.h"
#include "poker/store/menu/BuyChipsStatusView.h"

namespace poker {

// Keeps the state of one opened buy menu: the parameters it was opened with, which stay fixed, and
// flags that start out false. It fills and blocks the offers through its BuyChipsStatusView.
class BuyChipsMediator : public PopupOf<BuyChipsStatusView> {
public:
    // The view leaves room for six rows above the VIP panel, and PriceListItem has chip pictures
    // for positions 0 to 5, so a larger count needs changes in both.
    static constexpr std::size_t BUY_MENU_ITEMS_COUNT = 6;

    explicit BuyChipsMediator(BuyChipsPopupParamsVO params) : params_(std::move(params)) {}

protected:
    Ref<BuyChipsStatusView> makeView() override;
    void initialize() override;
    void closeHandler() override;

private:
    bool hasCustomMenu() const;
    std::vector<BuyMenuItemDataVO> items() const;
    void updateData();
    // Blocks and dims the rows alone; the rest of the menu keeps taking touches.
    void onPricesExpired() { view_->setListEnabled(false); }

    bool buy(const Ref<const PokerPriceVO>& price, const std::string& reason);
    void onBuy(const BuyMenuItemDataVO& item);
    void onVipButtonClick();
    void onStatusButtonClick();
    void onBuyComplete();
    void unlock() { isLocked_ = false; }
    void offerPromo();

    const BuyChipsPopupParamsVO params_;
    bool isActionMenu_ = false, isLocked_ = false, hasPressedBuy_ = false;
    loop::Timer unlocks_;
    Inject<StoreSystem> storeSystem_;
    Inject<IVipClubSystem> vipClubSystem_;
    Inject<IDataModelReader> dataModel_;
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
