// The buy menu: offers of chips, the player's status with its bonus, and the VIP club.
#pragma once

#include "poker/popups/view/BaseTitlePurpleStylePopupView.h"
#include "poker/store/menu/BuyChipsPercentLabelComponent.h"
#include "poker/store/menu/PriceListItem.h"
#include "poker/store/menu/VipPanel.h"

namespace poker {

// The events of its rows and of the club pass through it.
class BuyChipsStatusView : public BaseTitlePurpleStylePopupView {
public:
    static constexpr std::string_view OPEN_STATUS_POPUP = "open_status_popup_event";

    void setDataProvider(const std::vector<BuyMenuItemDataVO>& items, std::size_t statusId, double chipsMultiplier);
    void setListEnabled(bool enabled);  // the rows alone
    void setVipState(const IVipClubSystem& club) { vipPanel_->setVipState(club); }

protected:
    void initializePopup() override;
    void drawPopup() override;
    double titleRoom() const override;

    const Ref<VipPanel> vipPanel_ = make<VipPanel>();

private:
    void addRows(const std::vector<BuyMenuItemDataVO>& items, bool isDiamondStatus);

    const Ref<display::Container> rows_ = make<display::Container>();
    const Ref<display::Container> status_ = make<display::Container>();
    const Ref<BuyChipsPercentLabelComponent> badge_ = make<BuyChipsPercentLabelComponent>();
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
