// What the VIP club offers to those who are no members.
#pragma once

#include "poker/model/records/Store.h"
#include "poker/popups/view/BaseTitlePurpleStylePopupView.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/vip/VipPictures.h"

namespace poker {

class VipClubPromoView : public BaseTitlePurpleStylePopupView {
public:
    explicit VipClubPromoView(Ref<const PokerPriceVO> price) : price_(std::move(price)) {}
    const Ref<MButton> buyButton = make<MButton>();

protected:
    void initializePopup() override;

private:
    void addPictures();
    void addTexts();
    void addRibbon();
    void onPictures() { setWaitingAnimation(false); }

    const Ref<const PokerPriceVO> price_;
    const Ref<VipPictures> pictures_ = make<VipPictures>();
};

}  // namespace poker
