// The profile of the user, of a friend or of another player.
#pragma once

#include "poker/popups/view/BaseTitlePurpleStylePopupView.h"
#include "poker/profile/user/BaseInfoPanel.h"
#include "poker/profile/user/ControlPanel.h"
#include "poker/profile/user/ExtendsInfoPanel.h"

namespace poker {

// The panels are null until updateUserInfo has run, so whoever connects handlers to them has to do
// it after that call.
class UserProfileView : public BaseTitlePurpleStylePopupView {
public:
    static std::vector<std::string_view> assets();

    void updateUserInfo(const Ref<const UsersProfilePopupParamsVO>& profile);  // once
    // This and the two getters below return references to the view's own members; copy the Ref to
    // keep a panel longer than the view.
    const Ref<BaseInfoPanel>& baseInfoPanel() const { return baseInfoPanel_; }
    const Ref<ControlPanel>& controlPanel() const { return controlPanel_; }
    const Ref<ExtendsInfoPanel>& extendsInfoPanel() const { return extendsInfoPanel_; }

protected:
    void initializePopup() override;

private:
    Ref<BaseInfoPanel> baseInfoPanel_;
    Ref<ControlPanel> controlPanel_;
    Ref<ExtendsInfoPanel> extendsInfoPanel_;
};

}  // namespace poker
