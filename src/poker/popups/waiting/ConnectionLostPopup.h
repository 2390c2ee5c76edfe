// Tells the player that the connection is gone. It stays until the game has found the servers again.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class ConnectionLostView : public BasePopupView {
public:
    static constexpr std::string_view LABEL_STYLE = "poker.view.popup.view.ConnectionLostView-LABEL_STYLE";

    const Ref<MButton> button = make<MButton>();
    void setMessage(std::string_view message);

protected:
    void initialize() override;
    void draw() override;

private:
    const Ref<MLabel> message_ = make<MLabel>();
};

class ConnectionLostMediator : public PopupOf<ConnectionLostView> {
public:
    explicit ConnectionLostMediator(const ConnectionLostPopupParamsVO& params)
        : restore_(params.tryRestoreConnectionAction) {}

protected:
    void initialize() override;

private:
    void onButton();

    const Handler restore_;
};

}  // namespace poker
