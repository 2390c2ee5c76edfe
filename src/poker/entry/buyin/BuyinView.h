// The classic design: one golden frame with the amount, the balance, and a large button that also tells the time left.
#pragma once

#include "poker/entry/buyin/BaseBuyinMediator.h"
#include "poker/popups/view/BasePopupView.h"

namespace poker {

class BuyinView : public BasePopupView, public BuyinControls {
public:
    static constexpr std::string_view BUYIN_TITLE_STYLE = "buyin-view-buyin-title-style",
                                      REBUY_LEFT_BUTTON_STYLE = "buyin-view-rebuy-left-button-style",
                                      REBUY_RIGHT_BUTTON_STYLE = "buyin-view-rebuy-right-button-style",
                                      ACTION_BUTTON_STYLE = "poker.view.popup.view.BuyinView-ACTION_BUTTON_STYLE";

    BuyinView();
    void showBounds(double minimum, double maximum) override;
    void showAmount(double amount, bool isCovered) override;
    void showAction(bool isCovered) override;
    void showTimeLeft(unsigned seconds, bool isCovered) override;

protected:
    void initialize() override;
    void draw() override;

private:
    class BuyinInfo;

    const Ref<BuyinInfo> buyinInfo_;
};

}  // namespace poker
