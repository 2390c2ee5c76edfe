// A message of the operators, with one button.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/view/BasePopupView.h"

namespace poker {

// Has no close button, so BasePopupView does not listen for taps beside it either: its own button
// is the way out.
class MessageBoxView : public BasePopupView {
public:
    static constexpr std::string_view MESSAGE_LABEL_STYLE = "message-label-style";

    const Ref<kit::Label> messageLabel = make<kit::Label>(std::string(MESSAGE_LABEL_STYLE));
    const Ref<MButton> button = make<MButton>();

protected:
    void initialize() override;
    void draw() override;
};

// Reads the notice once, at initialisation; a later one does not change the open popup.
class ServiceNotificationMediator : public PopupOf<MessageBoxView> {
protected:
    void initialize() override;

private:
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
