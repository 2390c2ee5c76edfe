// A question with two answers. Who asks says what happens.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/view/BasePurpleStylePopupView.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class DialogMessageBoxView : public BasePurpleStylePopupView {
public:
    const Ref<MLabel> messageLabel = make<MLabel>();
    const Ref<MButton> yesButton = make<MButton>(), noButton = make<MButton>();

protected:
    void initializePopup() override;
    void drawPopup() override;
};

class DialogMessageBoxMediator : public PopupOf<DialogMessageBoxView> {
public:
    explicit DialogMessageBoxMediator(DialogMessageBoxPopupParamsVO params) : params_(std::move(params)) {}
    void free() override;  // also when the game takes it away

protected:
    void initialize() override;
    void hideNotify() override;

private:
    void answer(Handler answer);
    void tellClosed() { std::exchange(params_.closeFunction, {})(); }

    DialogMessageBoxPopupParamsVO params_;
};

}  // namespace poker
