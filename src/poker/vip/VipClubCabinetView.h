// The members' side of the VIP club: the chips of the day, and in the last days what a longer membership costs.
#pragma once

#include "poker/popups/view/BasePopupView.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/vip/VipClubSystem.h"

namespace poker {

// Shows the membership as it is when the view is built; only the countdown goes on. While there are chips to collect,
// nothing closes it but taking them.
class VipClubCabinetView : public BasePopupView {
public:
    static constexpr std::string_view COLLECT_EVENT = "COLLECT_EVENT";

protected:
    void initialize() override;
    void overlayClickHandler() override;

private:
    Records<PokerPriceVO> offers() const;
    void addOffers(const Records<PokerPriceVO>& offers);
    void addTop();
    void addReward();
    void addCountdown();
    void onUpdateTime();

    Inject<VipClubSystem> vipClubSystem_;
    Inject<IDataModelReader> dataModel_;
    const bool isMember_ = vipClubSystem_->isActive(), hasReward_ = isMember_ && vipClubSystem_->isBonusComplete();
    Ref<kit::Label> countdown_;
};

}  // namespace poker
