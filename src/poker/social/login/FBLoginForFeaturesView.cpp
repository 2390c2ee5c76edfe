/*
 * Builds the popup in initialize and leaves the places of the button and its bonus text to draw.
 * That text is a separate label laid over the button, so draw moves it along with the button, and
 * a state listener fades it while the button is down.
 */
#include "poker/social/login/FBLoginForFeaturesView.h"

#include "poker/model/DataModel.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void FBLoginForFeaturesView::initialize() {
    initBg("popups/_stuff/style5/popup-background-3");
    initTitle("base-popup-view-title-label-5-style", Strings::getString("be_social_title"), 25);
    initRoundCloseButton();

    double y = 98;
    for (const std::string_view advantage : {"free_bonuses_text", "extra_benefits_text", "playing_with_friends_text"}) {
        addImage(*contentLayer_, "popups/fb-connect-pop-up/check", {.x = 62, .y = y + 4});
        addText(*contentLayer_, Strings::getString(advantage), "LABEL_HELVETICA_NEUE_FONT_CYR_30_FFFFFF_BOLD_LEFT", 110,
                y, 420);
        // The three rows land at y 98, 146 and 194.
        y += 48;
    }
    connect_ = addButton(*contentLayer_, emitting(FB_LOGIN_EVENT), Strings::getString("connect"),
                         "fb-login-with-add-text-button", {}, 190);
    connect_->addEventListener(MButton::STATE_CHANGED, on(this, &FBLoginForFeaturesView::onButtonState));

    const auto reward = inject<IDataModelReader>()->fbConnectVO();
    // Without a reward the label is still made, only empty, since draw and onButtonState use it
    // unchecked.
    const std::string bonus =
        reward ? fill(Strings::getString("be_social_bonus"), numberToString(reward->defaultPrise)) : "";
    bonus_ = addText(*contentLayer_, bonus, "LABEL_HELVETICA_NEUE_FONT_CYR_20_C8871E_BOLD_CENTER", 0, 0, 232);
    hideDuringAnimation();
}

void FBLoginForFeaturesView::draw() {
    BasePopupView::draw();
    centre(*connect_, width(), 254);
    // Reads the button's place, so the button must be centred first.
    setPosition(*bonus_, connect_->x() + scaleValue(60), connect_->y() + scaleValue(44));
}

}  // namespace poker
