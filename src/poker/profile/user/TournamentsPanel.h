// A player's bracelets and gold bars.
#pragma once

#include "platform/loop/Loop.h"
#include "poker/profile/user/UsersProfilePopupParamsVO.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

// Says for a moment that there is no bracelet to show.
class NeedBraceletHint : public display::Container {
public:
    NeedBraceletHint();
    void show();

private:
    void hide() { setVisible(false); }
    loop::Timer hides_;
};

class TournamentsPanel : public kit::Control {
public:
    explicit TournamentsPanel(Ref<const UsersProfilePopupParamsVO> profile) : profile_(std::move(profile)) {}
    void setCanGoToTournament(bool can) { openButton_->setEnabled(can); }

protected:
    void initialize() override;

private:
    void addOwnControls();
    void onShow();

    const Ref<const UsersProfilePopupParamsVO> profile_;
    const Ref<NeedBraceletHint> hint_ = make<NeedBraceletHint>();
    const Ref<MButton> showButton_ = make<MButton>(), openButton_ = make<MButton>();  // of the user's own profile
};

}  // namespace poker
