// The first way into the dash game. From then on the lobby shows the settings instead.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/view/WelcomePopupView.h"

namespace poker {

class DashPokerWelcomeMediator : public PopupOf<WelcomePopupView> {
public:
    static constexpr WelcomePage PAGE{
        .title = "rush_poker_title",
        .button = "rush_poker_welcome_button_text",
        .captions = {"rush_poker_welcome_1st_label", "rush_poker_welcome_2nd_label", "rush_poker_welcome_3rd_label"},
        .mark = "popups/rush-poker-welcome/arrow",
        .pictures = "popups/rush-poker-welcome/text-up"};

    explicit DashPokerWelcomeMediator(const DashSettingsPopupParamsVO& params) : callbacks_(params) {}

protected:
    Ref<WelcomePopupView> makeView() override { return make<WelcomePopupView>(PAGE); }
    void initialize() override;

private:
    void onPlay();
    const DashSettingsPopupParamsVO callbacks_;
};

}  // namespace poker
