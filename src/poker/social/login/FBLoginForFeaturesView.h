// What a guest gains when he signs in at the social network, and the button for it.
#pragma once

#include "poker/popups/view/BasePopupView.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class FBLoginForFeaturesView : public BasePopupView {
public:
    static constexpr std::string_view FB_LOGIN_EVENT = "FB_LOGIN_EVENT";

protected:
    void initialize() override;
    void draw() override;

private:
    void onButtonState() { bonus_->setAlpha(connect_->isDownState() ? 0.7 : 1); }

    Ref<MButton> connect_;
    Ref<MLabel> bonus_;  // the button's second line
};

}  // namespace poker
