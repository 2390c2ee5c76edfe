// Explains the way to a bracelet in three pictures.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/popups/view/BasePopupView.h"

namespace poker {

class BraceletTournamentsInfoView : public BasePopupView {
public:
    // The name is shared by the view, which emits it, and the mediator, which listens for it.
    static constexpr std::string_view TRY_BUTTON_CLICK_EVENT = "TRY_BUTTON_CLICK_EVENT";
    static std::vector<std::string_view> getAssets() { return {"popups/bracelet-tournaments-info/panel"}; }

    Ref<MButton> tryButton;

protected:
    void initialize() override;
};

class BraceletTournamentsInfoMediator : public PopupOf<BraceletTournamentsInfoView> {
protected:
    void initialize() override;

private:
    // Starts no tournament itself: it tracks the tap and closes the popup, unless that is already
    // leaving.
    void onTry();
};

}  // namespace poker
