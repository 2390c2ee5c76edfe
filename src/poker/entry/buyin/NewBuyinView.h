// The amount between its bounds, the balance, two standing options and the way to the seat.
#pragma once

#include "platform/kit/Callout.h"
#include "poker/entry/buyin/BaseBuyinMediator.h"
#include "poker/popups/view/BaseTitlePurpleStylePopupView.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

// Joins the popup frame with the controls that the shared mediator knows, so the same buy-in logic
// can drive this design and the classic one.
class NewBuyinView : public BaseTitlePurpleStylePopupView, public BuyinControls {
public:
    static constexpr std::string_view ACTION_BUTTON_STYLE = "poker.view.popup.view.NewBuyinView-ACTION_BUTTON_STYLE",
                                      HINT_BUTTON = "NEW_BUYIN_HINT_BUTTON", HINT_BALLOON = "NEW_BUYIN_HINT_BALLOON";

    NewBuyinView();
    void showBounds(double minimum, double maximum) override;
    void showAmount(double amount, bool isCovered) override;
    void showAction(bool isCovered) override;
    void showTimeLeft(unsigned seconds, bool isCovered) override;
    void dispose() override;

    // Declared here and not in BuyinControls, because the classic design has no such option;
    // NewRebuyMediator reaches it through its own view type.
    Ref<PreferenceToggle> autoTopOffCheck;
    std::array<Ref<MButton>, 2> hintButtons;  // of auto-rebuy and auto-top-off

protected:
    void initializePopup() override;
    void drawPopup() override;

private:
    class BuyinInfo;
    // The place must be 0 or 1, as it indexes hintButtons.
    Ref<PreferenceToggle> addOption(std::size_t place, std::string_view title);
    // Leads to another drawPopup(), which centres the balance row again.
    void onBalanceResized() { invalidate(); }
    void onHint(Event& event);
    void closeHint();

    const Ref<BuyinInfo> buyinInfo_;
    Ref<MLabel> balanceHeader_, timeLeftLbl_;
    Ref<display::DisplayObject> balanceFrame_;
    // Null while no hint is shown.
    Ref<kit::Callout> hint_;
    // Started anew for each hint and cancelled by closeHint().
    loop::Timer hintTimer_;
};

}  // namespace poker
