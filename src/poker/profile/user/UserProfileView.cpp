/*
 * Fills a titled popup with one player's profile. The popup first comes up with its title and a
 * waiting animation; updateUserInfo then puts the panels on the content layer, and the profile's
 * user type decides which control panel and which hints go with them.
 */
#include "poker/profile/user/UserProfileView.h"

#include "poker/layout/IPositions.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/HintsContainer.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

// UserControlPanel is the fallback, so a type added to the enum later would get the panel of a
// stranger until it has a branch here.
Ref<ControlPanel> controlsFor(const Ref<const UsersProfilePopupParamsVO>& profile) {
    if (profile->userType == UserType::I) return make<PlayerControlPanel>(profile);
    if (profile->userType == UserType::FRIEND) return make<FriendControlPanel>(profile);
    return make<UserControlPanel>(profile);
}

// The hints share one x and differ in height. A friend matches neither branch and gets an empty
// list.
HintsDataVO hintsFor(UserType type) {
    HintsDataVO hints;
    const auto add = [&](double y, std::string_view key) {
        hints.hintsItemDataVOs.push_back({270, y, Strings::getString(key)});
    };
    if (type == UserType::I) {
        add(338, "PROFILE_HINT_RESPECT");
        add(375, "PROFILE_HINT_REPORT");
        add(420, "PROFILE_HINT_CHANGE_AVATAR");
        add(480, "PROFILE_HINT_CHANGE_NAME");
    }
    if (type == UserType::OTHER) add(480, "PROFILE_HINT_MUTE");
    return hints;
}

}  // namespace

// One of each atlas.
std::vector<std::string_view> UserProfileView::assets() {
    return {"popups/user-profile/base-info/board-avatar", "popups/status-info/progress/progress-empty"};
}

void UserProfileView::initializePopup() {
    BaseTitlePurpleStylePopupView::initializePopup();
    setTitle(Strings::getString("profile_title"));
    titleY_ = userProfileViewTitleYPos();
    initWaitingAnimationMC();
}

// Panels are added and none is taken away, so a second call would lay a second set over the first.
// The profile must not be null, though parseUsersProfile can return null: its type is read here at
// once.
void UserProfileView::updateUserInfo(const Ref<const UsersProfilePopupParamsVO>& profile) {
    baseInfoPanel_ = addPiece(*contentLayer_, make<BaseInfoPanel>(profile));
    controlPanel_ = addPiece(*contentLayer_, controlsFor(profile));
    extendsInfoPanel_ = addPiece(*contentLayer_, make<ExtendsInfoPanel>(profile), {.x = 292, .y = 86});
    // Added last, so that the hints lie above the panels.
    addPiece(*contentLayer_, make<HintsContainer>(hintsFor(profile->userType)));
}

}  // namespace poker
