// The player's face and level.
#pragma once

#include "poker/core/files/ICoreLoaderFacade.h"
#include "poker/lobby/controlpanel/CircleProgressBar.h"
#include "poker/model/DataModel.h"
#include "poker/model/IVipClubSystem.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/widgets/UserIcon.h"

namespace poker {

// Raises "triggered" with what was tapped.
class UserInfoComponent : public display::Container {
public:
    // ControlPanelView sends these strings to the tracker as the place the profile was opened
    // from, so changing them changes the tracked data.
    static constexpr std::string_view AVATAR = "top_panel_avatar", LEVEL = "top_panel_level";

    void init() override;
    // Needs the ring that init() makes, so it must not be called earlier. The level label follows
    // through showLevel(), not from here.
    void setProgress(double progress, int level, bool animate = false) { ring_->setProgress(level, progress, animate); }
    void updateUserInfo();

private:
    void showLevel(int level);
    void onPhoto(const Ref<Picture>& photo);

    Ref<UserIcon> icon_;
    Ref<MLabel> level_;
    Ref<CircleProgressBar> ring_;
    Inject<IDataModelReader> dataModel_;
    Inject<ICoreLoaderFacade> loader_;
    Inject<IVipClubSystem> vipClubSystem_;
};

}  // namespace poker
