// Opens the jackpot slot, counts the spins that wait there, and blinks when the user has time for one.
#pragma once

#include "poker/assets/catalogue/TextureFiles.h"
#include "poker/toolkit/controls/ControlPanelButton.h"
#include "poker/toolkit/pictures/LoadingGAFAnimation.h"

namespace poker {

class TopGameSlotButton : public ControlPanelButton {
public:
    TopGameSlotButton();
    ClassNames styleClasses() const override { return {"TopGameSlotButton", "ControlPanelButton"}; }
    void init() override;
    double animationTime() const { return animationTime_; }  // when it last had a reason to blink

protected:
    void initialize() override { setAutoFlatten(false); }
    void layoutContent() override;

private:
    void onFold();

    const Ref<LoadingGAFAnimation> blink_ = make<LoadingGAFAnimation>(GAFAssets::SLOT_BUTTON_BLINK_ANI);
    double animationTime_ = -std::numeric_limits<double>::infinity();
};

}  // namespace poker
