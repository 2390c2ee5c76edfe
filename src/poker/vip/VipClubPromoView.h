// What the VIP club offers to those who are no members.
#pragma once

#include "poker/model/records/Prices.h"
#include "poker/popups/view/BaseTitlePurpleStylePopupView.h"

namespace poker {

class VipClubPromoView : public BaseTitlePurpleStylePopupView {
public:
    explicit VipClubPromoView(Ref<const PokerPriceVO> price) : price_(std::move(price)) {}
    Ref<MButton> buyButton;  // once it is on the stage

protected:
    void initializePopup() override;

private:
    void addPictures();
    void addTexts();
    void addRibbon();

    const Ref<const PokerPriceVO> price_;
};

}  // namespace poker
