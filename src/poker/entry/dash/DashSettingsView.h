// Blinds and buy-in of the chosen stake, a slider over all stakes, and the balance. Its button raises "triggered".
#pragma once

#include "poker/popups/view/BaseMarkedTitlePopupView.h"
#include "poker/toolkit/widgets/SliderGroup.h"

namespace poker {

class DashSettingsView : public BaseMarkedTitlePopupView {
public:
    DashSettingsView();
    void showStake(double bigBlind);
    void showAction(bool isCovered);

    const Ref<SliderGroup> sliderGroup = make<SliderGroup>();
    const Ref<MButton> actionBtn;
    const Ref<kit::Label> playerChips;

protected:
    void draw() override;

private:
    class BlindsInfo;

    const Ref<BlindsInfo> blindsInfo_;
};

}  // namespace poker
