/*
 * Draws the bracelet and gold bar counts of a profile and, for the user's own one, a toggle for
 * showing the bracelet and a button to the tournaments. Neither control changes anything by
 * itself: both bubble an event for the mediator to handle. Without a bracelet the toggle is
 * locked, and a tap on it brings up a hint that a timer hides again.
 */
#include "poker/profile/user/TournamentsPanel.h"

#include "poker/profile/user/UserProfileControlEventType.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tournaments/BarsPanel.h"

namespace poker {

NeedBraceletHint::NeedBraceletHint() {
    addImage(*this, "popups/profile/need_bracelet_bg");
    addLabel(*this, Strings::getString("YOU_NEED_WIN_BRACELET"), "NEED_BRACELET_HINT_LABEL", {.y = 17, .width = 206},
             190);
    // The hint lies over the panel, so it lets touches through to what is beneath it.
    setTouchable(false);
    hide();
}

void NeedBraceletHint::show() {
    setVisible(true);
    hides_.after(1500, on(this, &NeedBraceletHint::hide));
}

void TournamentsPanel::initialize() {
    const bool isOwn = profile_->userType == UserType::I;
    const std::string folder = "popups/user-profile/extension-info/";
    addImage(*this, folder + "bg-light-for-braslets", {.y = 120});
    addImage(*this, folder + (profile_->braceletsCount > 0 ? "bracelet-on" : "bracelet-off"), {.x = 64, .y = 80});
    centreRow({addLabel(*this, Strings::getString("PROFILE_BRACELETS") + ":", "LABEL_MULLER_BOLD_24_FFAA00_CENTER"),
               addLabel(*this, std::to_string(profile_->braceletsCount), "LABEL_MULLER_EXTRA_BOLD_24_FFFFFF_CENTER")},
              isOwn ? 102 : 255, 253);

    const auto bars = make<BarsPanel>();
    bars->setHaveBars(profile_->goldBarsCount);
    // The two ratios differ slightly: 49 across becomes 41 and 35 down becomes 30.
    bars->setScaleX(41.0 / 49), bars->setScaleY(30.0 / 35);
    addPiece(*this, bars, {.x = 46, .y = 300});
    centreRow({addLabel(*this, Strings::getString("PROFILE_GOLD_BARS"), "LABEL_MULLER_BOLD_22_FFAA00_CENTER"),
               addLabel(*this, std::to_string(profile_->goldBarsCount), "LABEL_MULLER_EXTRA_BOLD_27_FFFFFF_LEFT")},
              252, 337);
    if (isOwn) addOwnControls();
    else
        addLabel(*this, Strings::getString("PROFILE_WIN_10_GOLDEN_BARS"), "LABEL_MULLER_BOLD_18_904BCC_CENTER",
                 {.y = 386, .width = 507}, 490);
}

void TournamentsPanel::addOwnControls() {
    addLabel(*this, Strings::getString("PROFILE_SHOW_BRACELET"), "LABEL_MULLER_EXTRA_BOLD_24_FFFFFF_LEFT",
             {.x = 304, .y = 253}, 195);
    ButtonFactory::prepare(showButton_, on(this, &TournamentsPanel::onShow), "",
                           "TOURNAMENTS_PANEL_BRACELETS_SHOW_BUTTON_STYLE");
    // The sound is taken off while the saved choice is set, or opening the profile could play it
    // as if the user had tapped. It is put back right after.
    showButton_->setChangedSoundId("");
    showButton_->setSelected(profile_->showBracelets);
    showButton_->setChangedSoundId("ZRpoker_markers");
    // With no bracelets a tap does not flip the button, and onShow() takes isToggle() as the sign
    // to show the hint instead.
    showButton_->setToggle(profile_->braceletsCount > 0);
    addPiece(*this, showButton_, {.x = 266, .y = 250});

    ButtonFactory::prepare(openButton_, bubbling(UserProfileControlEventType::EVENT_OPEN_TOURNAMENTS),
                           Strings::getString("tournaments_panel_open_tournaments"),
                           "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE");
    addPiece(*this, openButton_, {.x = 137, .y = 377, .width = 234});
    // Added last, so that it lies above the other pieces.
    addPiece(*this, hint_, {.x = 149, .y = 144});
}

void TournamentsPanel::onShow() {  // a toggle flips right after this
    // The selection still holds the state before the tap, so its opposite is sent: a tap on a
    // selected button sends false.
    if (showButton_->isToggle())
        bubble(UserProfileControlEventType::EVENT_CHANGE_SHOW_BRACELET, !showButton_->isSelected());
    else hint_->show();
}

}  // namespace poker
