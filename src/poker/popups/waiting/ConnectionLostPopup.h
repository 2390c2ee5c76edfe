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

    ClassNames styleClasses() const override { return {"ConnectionLostView", "BasePopupView", "BaseView"}; }
    const Ref<MButton>& button() const { return button_; }
    void setMessage(std::string_view message);

protected:
    void initialize() override;
    void draw() override;

private:
    Ref<MLabel> label_;
    Ref<MButton> button_ = make<MButton>();
    std::string message_;
};

class ConnectionLostMediator : public PopupMediator {
public:
    explicit ConnectionLostMediator(const ConnectionLostPopupParamsVO& params)
        : PopupMediator(make<ConnectionLostView>()), restore_(params.tryRestoreConnectionAction) {}

protected:
    void initialize() override;

private:
    void onButton();

    Handler restore_;
};

}  // namespace poker
