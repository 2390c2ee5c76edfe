// Introduces the journey, once ever, above its popup.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/popups/view/WelcomePopupView.h"

namespace poker {

// Gives the general welcome view the journey's page and closes it on the start button.
class StarsJourneyWelcomeMediator : public PopupOf<WelcomePopupView> {
public:
    // Public and constant, because the wiring takes the asset list from the same page that
    // makeView shows, so both change together.
    static constexpr WelcomePage PAGE{
        .title = "sj_welcome_title",
        .button = "sj_welcome_button_text",
        .captions = {"sj_welcome_1st_label", "sj_welcome_2nd_label", "sj_welcome_3rd_label"},
        .mark = "popups/star-missions/star",
        .pictures = "popups/stars-journey-welcome/image"};

protected:
    Ref<WelcomePopupView> makeView() override { return make<WelcomePopupView>(PAGE); }
    void initialize() override;
};

}  // namespace poker
