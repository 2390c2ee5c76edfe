// The stake and its prizes, a slider over all stakes, and the number of seats. Its button raises "triggered".
#pragma once

#include "poker/popups/view/BasePopupView.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/widgets/PreferenceToggle.h"
#include "poker/toolkit/widgets/SliderGroup.h"

namespace poker {

class TournamentSettingsView : public BasePopupView {
public:
    TournamentSettingsView();
    void showStake(double buyin, double fee);
    void showPrizes(const std::vector<double>& amounts, bool isTwoPlaces);
    void showAction(bool isCovered);

    const Ref<SliderGroup> sliderGroup = make<SliderGroup>();
    const Ref<PreferenceToggle> playersToggle;  // 5 or 9
    const Ref<MButton> actionBtn;

protected:
    void initialize() override;
    void draw() override;

private:
    class PrizesInfo;

    const Ref<PrizesInfo> prizesInfo_;
    const Ref<MLabel> stakeHeader_, stake_;
};

}  // namespace poker
